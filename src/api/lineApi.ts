import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** What a postpaid line has used since its last bill. */
export interface UnbilledAmount {
  /** In RM. */
  UnbillAmount?: number;
  /** The tax on it, as a text such as "8%". */
  SST?: string;
}

/** The card that pays a line's bills by itself. */
export interface AutoDebitCard {
  IssuerBank: string;
  CardNumber: string;
  CardHolderName: string;
}

/** Another TARVO number that the person keeps under a name of its own. */
export interface FavouriteNumber {
  SubLineMSISDN: string;
  NickName?: string;
}

interface OfLine {
  msisdn: string;
}

export interface LineService {
  /** The person's favourite numbers, one or a list; "No subline found" when there are none. */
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
  /** Details only with a true `status`. */
  getUnbilledAmountDetail(request: OfLine): Promise<ApiAnswer & { data?: UnbilledAmount }>;
  /** 1 = enrolled; 0 with "no subscription found" = not enrolled. */
  autoDebitSubscriberInfo(
    request: OfLine,
  ): Promise<ApiAnswer & { data?: { AutoDebitSubscriberInfoResult?: AutoDebitCard } }>;
  /** 1 = checked: "Yes" when the line is enrolled. */
  autoDebitCheckSubscriber(
    request: OfLine,
  ): Promise<ApiAnswer & { data?: { AutoDebitSubscriberResult?: string } }>;
  /** Lets the card pay no more bills of the line: 1 = done. */
  autoDebitUnbind(request: OfLine): Promise<ApiAnswer>;
  /** The roaming day of a prepaid line: 1 = it has one; else `data` may still say so. */
  dataRoamingEnquiry(
    request: OfLine,
  ): Promise<ApiAnswer & { data?: { RoamingExpiration?: string; status?: boolean } }>;
  /** Whether a postpaid line gets a roaming day by itself: 1 with "onroam". */
  dataRoamingQueryStatus(request: OfLine): Promise<ApiAnswer & { data?: { roamStatus?: string } }>;
  /** Buys one roaming day; a true `status` means that it was done, as in the next two. */
  dataRoamingSubscribe(request: OfLine): Promise<ApiAnswer>;
  dataRoamingEnable(request: OfLine): Promise<ApiAnswer>;
  dataRoamingDisable(request: OfLine): Promise<ApiAnswer>;
}

export const lineApi = service<LineService>('line', AppConfig.apiUrl);
