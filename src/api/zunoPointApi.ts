import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

interface ZunoPointService {
  /** The points of the signed-in member. */
  getMemberPointsBalance(): Promise<ApiAnswer & { pointAmount?: number }>;
}

export type { ZunoPointService };
export const zunoPointApi = service<ZunoPointService>('zunopoint', `${AppConfig.zunoPoint}/`);
