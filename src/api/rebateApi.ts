import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

export interface RebateAnswer extends ApiAnswer {
  RespData?: {
    ResponseCode?: string;
    ResponseDescription?: string;
    Details?: { Counter?: number };
  };
}

/** The owner's identity-card number. */
interface OfPerson {
  ic_no?: string;
}

export interface RebateService {
  /** "BPR00" = may register, "BPR01" = not eligible, "BPR02" = ask for the status. */
  checkRegistrationEligibility(request: OfPerson): Promise<RebateAnswer>;
  /** "CDB00" = registered, "CDB01" = under review; no code = no record. */
  checkSubscriberStatus(request: OfPerson): Promise<RebateAnswer>;
}

export const rebateApi = service<RebateService>('rebate', AppConfig.apiUrl);
