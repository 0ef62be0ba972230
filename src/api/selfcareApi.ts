import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** An event of the operator that payments of an amount can take part in. */
export interface UpsellCampaign {
  camp_id: string;
  title: string;
  desc: string;
  /** The least payment in RM. */
  amount: number;
  /** The `actionCodes` of the payments that it is for. */
  transaction_type: number[];
  media?: { image?: string };
}

interface OfLine {
  access_token?: string;
  msisdn: string | number;
}

export interface SelfcareService {
  /** The campaigns of now, the first of which counts: 21015 with a true `status`. */
  getUpsellCampaign(request: object): Promise<ApiAnswer & { data?: UpsellCampaign[] }>;
  /** Claims the day's free data: 24365 with the inner `status` true. Its text is shown either way. */
  addFreeData(
    request: OfLine,
  ): Promise<ApiAnswer & { data?: { status: boolean; message: string } }>;
  /** What a line has left of it: 24262 with the inner `status` true. */
  dataSubscription(
    request: OfLine,
  ): Promise<ApiAnswer & { data?: { status: boolean; data?: { freeDataBalance: string } } }>;
}

export const selfcareApi = service<SelfcareService>('selfcare', AppConfig.apiUrl);
