import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** The costs of a postpaid line since its last bill. */
export interface UnbilledAmount {
  /** In RM. */
  UnbillAmount?: number;
  /** The tax on it, as a text such as "8%". */
  SST?: string;
}

/** The card that pays a line's bills automatically. */
export interface AutoDebitCard {
  IssuerBank: string;
  CardNumber: string;
  CardHolderName: string;
}

/** Another TARVO number that the user has saved under a name. */
export interface FavouriteNumber {
  SubLineMSISDN: string;
  NickName?: string;
}

interface OfLine {
  msisdn: string;
}

export interface LineService {
  /** The user's favourite numbers, one or a list. "No subline found" = none. */
  getSubline(): Promise<
    ApiAnswer & {
      data?: { GetSublinesResult?: { SUBLINES?: FavouriteNumber | FavouriteNumber[] } };
    }
  >;
  /** Changes the name of a favourite: a true `status` with `data` = done. */
  updateSubline(request: {
    ProfileId?: string;
    SubMsisdn: string;
    NickName: string;
  }): Promise<ApiAnswer & { data?: unknown }>;
  removeSubline(request: { SubMsisdn: string }): Promise<ApiAnswer & { data?: unknown }>;
  /** `data` is only there with a true `status`. */
  getUnbilledAmountDetail(request: OfLine): Promise<ApiAnswer & { data?: UnbilledAmount }>;
  /** 1 = enrolled; 0 with "no subscription found" = not enrolled. */
  autoDebitSubscriberInfo(
    request: OfLine,
  ): Promise<ApiAnswer & { data?: { AutoDebitSubscriberInfoResult?: AutoDebitCard } }>;
  /** 1 = checked: "Yes" when the line is enrolled. */
  autoDebitCheckSubscriber(
    request: OfLine,
  ): Promise<ApiAnswer & { data?: { AutoDebitSubscriberResult?: string } }>;
  /** Stops the automatic payment of the line's bills: 1 = done. */
  autoDebitUnbind(request: OfLine): Promise<ApiAnswer>;
  /** The roaming day of a prepaid line: 1 = it has one. With another status, `data` may still have one. */
  dataRoamingEnquiry(
    request: OfLine,
  ): Promise<ApiAnswer & { data?: { RoamingExpiration?: string; status?: boolean } }>;
  /** Whether a postpaid line gets roaming days automatically: 1 with "onroam" = yes. */
  dataRoamingQueryStatus(request: OfLine): Promise<ApiAnswer & { data?: { roamStatus?: string } }>;
  /** Buys one roaming day. A true `status` means success, also in the next two functions. */
  dataRoamingSubscribe(request: OfLine): Promise<ApiAnswer>;
  dataRoamingEnable(request: OfLine): Promise<ApiAnswer>;
  dataRoamingDisable(request: OfLine): Promise<ApiAnswer>;
}

export const lineApi = service<LineService>('line', AppConfig.apiUrl);
