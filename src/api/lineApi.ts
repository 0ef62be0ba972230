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
}

export const lineApi = service<LineService>('line', AppConfig.apiUrl);
