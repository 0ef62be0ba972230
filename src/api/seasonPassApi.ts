import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';
import type { PurchaseReward } from './paymentApi';
import type { EarlierOrder } from './selfcareApi';

/** A package of data, minutes and messages as the service sells it. */
export interface SeasonPassProduct {
  /** Who may buy it: 0 every line, 1 prepaid lines, 2 postpaid lines. */
  allowplan: number;
  /** In RM. */
  amount: number | string;
  idproduct: string;
  prodcode: string;
  proddesc: string;
  /** Its first letter is the type of the package. */
  groupof?: string;
  /** "Data" in GB, "Airtime" in minutes, "SMS" in messages. */
  counter?: SeasonPassCounter | SeasonPassCounter[];
  addon?: { description: string } | { description: string }[];
  gift?: { description: string } | { description: string }[];
  /** From when to when a happy hour lasts, and what may pay for it. */
  promoStart?: string;
  promoEnd?: string;
  payusing?: string | number;
}

export interface SeasonPassCounter {
  spcounterdesc: 'Data' | 'Airtime' | 'SMS';
  counterval: number | string;
}

/** What airtime or an e-wallet pays for; the service knows what the package costs. */
export interface SeasonPassOrder {
  amount: number | string;
  idProduct: string;
  prodCode?: string;
  /** Airtime: the line that gets the package and pays. E-wallet: the line that pays. */
  msisdn: string;
  description?: string;
  isHappyHour?: 0 | 1;
  currency?: 'MYR';
  [more: string]: unknown;
}

/** The order for the offer of a happy hour, which the airtime of the line pays that gets it. */
export interface HappyHourOrder {
  /** One of `actionCodes`. */
  action: number;
  amount: number | string;
  currency: 'MYR';
  description: string;
  idproduct: string;
  prodcode: string;
  is_happy_hour: true;
  qty: 1;
  gst: string;
  gstCharge: string;
  msisdn: string;
  subscriptionId?: string;
  subsname?: string;
  /** An empty field of the address is sent as "null". */
  postalAddr: string;
  postCode: string;
  city: string;
  user_id?: string;
  email?: string;
}

/** Data, minutes and messages that one line gives to another. */
export interface QuotaShareOrder {
  amount: 0;
  currency: 'MYR';
  description: string;
  msisdn: string;
  subsName?: string;
  /** In GB. */
  data: number;
  /** In minutes. */
  voice: number;
  sms: number;
  destMsisdn: string;
}

/** What a package or a share has moved. */
interface QuotaMoved {
  idcounterHist: string | number;
  /** When, as the service writes it. */
  transOn: string;
  /** The other number; empty for a package of the line's own. */
  receipient?: string;
  /** In RM. */
  amount?: number | string;
  /** In MB. */
  Data?: number | string;
  Sms?: number | string;
  /** In minutes. */
  Voice?: number | string;
}
export type SeasonPassPurchase = QuotaMoved & { prodCode: string };
export type SeasonPassTransfer = QuotaMoved;

type Products = ApiAnswer & { data?: { Product?: SeasonPassProduct | SeasonPassProduct[] } };

/** Some answers come in an older form beside the newer one: a `code`, and the same list further in. */
export interface SeasonPassService {
  /** "success" with a true `status`; 24084. */
  getSeasonPassProductInfo(request?: object): Promise<Products>;
  /** "success" with a true `status`; 24250. */
  getSeasonPassHappyHour(
    request?: object,
  ): Promise<Products & { data?: { data?: { Product?: SeasonPassProduct[] } } }>;
  /** 8003 = bought, 8004 = refused. With `others` 1 the package goes to `destMsisdn`. */
  seasonPassEwallet(
    order: SeasonPassOrder & { others?: 1; destMsisdn?: string },
  ): Promise<ApiAnswer & { reward?: PurchaseReward }>;
  /** The earlier order for a card or a bank to pay: 24092 with the inner `status` 1 = created. */
  SeasonPassIPay(
    order: EarlierOrder & { idProduct: string },
  ): Promise<
    ApiAnswer & { data?: { status: number; message?: string; data?: { orderno: string } } }
  >;
  /** 8002 or 24311 = bought, 8001 = refused. */
  seasonPassAirTime(
    order: (SeasonPassOrder | HappyHourOrder) & { pin: string; access_token?: string },
  ): Promise<
    ApiAnswer & { data?: { status?: boolean; message?: string }; reward?: PurchaseReward }
  >;
  /** 8007 = given; the refusal stands in `transferSp`. */
  seasonPassTransferWithoutPin(
    order: QuotaShareOrder & { pin: string },
  ): Promise<ApiAnswer & { transferSp?: { message?: string } }>;
  /** 8201 = the validity is being extended. */
  purchaseValidity(request: {
    month: 6 | 12;
    msisdn: string;
    access_token?: string;
  }): Promise<ApiAnswer & { data?: { message?: string } }>;
  /** A true `status` with what a line has bought. */
  getSeasonPassPurchaseHistory(request: {
    msisdn: string;
  }): Promise<ApiAnswer & { data?: SeasonPassPurchase[] }>;
  /** "success" with a true `status` and what a line has given away. */
  getSeasonPassTransferHistory(request: {
    msisdn: string;
  }): Promise<ApiAnswer & { data?: SeasonPassTransfer[] }>;
}

export const seasonPassApi = service<SeasonPassService>('seasonpass', AppConfig.apiUrl);
