import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';
import type { LineProfileEntry, SubscriberLine } from './dashboardApi';

export interface ServiceTile {
  /** Object-storage key of the tile's picture. */
  icon: string;
  title: string;
  /** A route name, a finance code, or an https address. */
  route: string;
}

interface SuperAppService {
  /** The profile of one line: 8030 = an operator line, 8031 = none. */
  TARVOGetProfileInfoBulk(msisdn: string): Promise<ApiAnswer & { data?: LineProfileEntry }>;
  /** 8030 = found; the record is the `data` inside `data`. */
  getSubscriberProfile(request: {
    msisdn: string;
  }): Promise<ApiAnswer & { data?: { data?: SubscriberLine } }>;
  /** The numbers registered to the signed-in person: 8019 with the inner `status` 1. */
  getMsisdnByNRIC(): Promise<
    ApiAnswer & { data?: { status: number; data?: { msisdn: string }[] } }
  >;
  /** The services on the home, in the order of the answer: 8272. */
  getAllBAPages(request: { sort: 1 }): Promise<ApiAnswer & { results?: { docs: ServiceTile[] } }>;
}

export type { SuperAppService };
export const superAppApi = service<SuperAppService>('superapp', AppConfig.apiUrl);
