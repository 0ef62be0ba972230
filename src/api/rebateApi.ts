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

export interface RebateRegistrationRequest extends OfPerson {
  /** The three pictures, as Base64. */
  front_image: string;
  back_image: string;
  selfie_image: string;
  /** The line that gets the rebate. */
  msisdn: string;
  state: string;
}

export interface RebateFreeBalance {
  /** Starts with the data that is left, in megabytes. */
  freeDataBalance?: string;
  freeDataExpiry?: string;
}

export interface RebateRedemption {
  redeemon: string;
  redeemtype: string;
  msisdn: string;
}

/** The requested data is one level deeper than usual. */
interface Holding<Payload> extends ApiAnswer {
  data?: { data?: Payload };
}

/** 16033 and a status = done, with the text in `message`. Otherwise `data` has the reason. */
export interface RedeemAnswer extends ApiAnswer {
  data?: { message?: string };
}

export interface RebateService {
  /** "BPR00" = may register, "BPR01" = not eligible, "BPR02" = ask for the status. */
  checkRegistrationEligibility(request: OfPerson): Promise<RebateAnswer>;
  /** "CDB00" = registered, "CDB01" = under review; no code = no record. */
  checkSubscriberStatus(request: OfPerson): Promise<RebateAnswer>;
  /** 19045 = found. */
  statesList(): Promise<Holding<{ name: string }[]>>;
  /** 16021 = received. */
  prihatinRegistration(request: RebateRegistrationRequest): Promise<ApiAnswer>;
  /** 16051 = found. */
  checkFreeBalance(
    request: OfPerson & { access_token?: string },
  ): Promise<Holding<RebateFreeBalance>>;
  /** The free data of the day, for registered users. */
  redeemData2GB(request: OfPerson): Promise<RedeemAnswer>;
  /** The same for the number in an event. */
  penjanaRedeemData2GB(request: { msisdn: string }): Promise<RedeemAnswer>;
  /** 16025 and a status = ended. */
  terminateSubscriber(
    request: OfPerson & { msisdn?: string; reason: string },
  ): Promise<
    ApiAnswer & { data?: { RespData?: { ResponseDescription?: string; message?: string } } }
  >;
  /** 16027 = found. */
  getRedeemReportByIc(request: OfPerson): Promise<Holding<RebateRedemption[]>>;
}

export const rebateApi = service<RebateService>('rebate', AppConfig.apiUrl);
