import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';
import type { PurchaseReward } from './paymentApi';
import type { EarlierOrder } from './selfcareApi';

/** A package of data, minutes and messages. */
export interface SeasonPassProduct {
  /** Who may buy it: 0 every line, 1 prepaid lines, 2 postpaid lines. */
  allowplan: number;
  /** In RM. */
  amount: number | string;
  idproduct: string;
  prodcode: string;
  proddesc: string;
  /** The first letter is the type of the package. */
  groupof?: string;
  /** "Data" in GB, "Airtime" in minutes, "SMS" in messages. */
  counter?: SeasonPassCounter | SeasonPassCounter[];
  addon?: { description: string } | { description: string }[];
  gift?: { description: string } | { description: string }[];
  /** The start and the end of a happy hour, and the ways to pay for it. */
  promoStart?: string;
  promoEnd?: string;
  payusing?: string | number;
}

export interface SeasonPassCounter {
  spcounterdesc: 'Data' | 'Airtime' | 'SMS';
  counterval: number | string;
}

/** An order that is paid from airtime or an e-wallet. The service knows the price of the package. */
export interface SeasonPassOrder {
  amount: number | string;
  idProduct: string;
  prodCode?: string;
  /** With airtime: the line that gets the package and pays. With an e-wallet: the line that pays. */
  msisdn: string;
  description?: string;
  isHappyHour?: 0 | 1;
  currency?: 'MYR';
  [more: string]: unknown;
}

/** The order for a happy-hour offer. The line that gets it pays with its airtime. */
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

/** An entry of the history: a package that a line has bought, or a share that it has given away. */
interface QuotaMoved {
  idcounterHist: string | number;
  /** The date, in the service's own form. */
  transOn: string;
  /** The other number. Empty when the line has bought the package for itself. */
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

export type OneOrMore<Row> = Row | Row[];

/** Packages on sale. `productsOf` reads them, whichever form the service uses. */
export type Products = ApiAnswer & {
  data?: {
    status?: boolean;
    message?: string;
    Product?: OneOrMore<SeasonPassProduct>;
    data?: OneOrMore<SeasonPassProduct> | { Product?: OneOrMore<SeasonPassProduct> };
  };
};

export interface SeasonPassService {
  /** The regular packages: "success" with a true `status`, or 24084. */
  getSeasonPassProductInfo(request?: object): Promise<Products>;
  /** The packages of a happy hour: "success" with a true `status`, or 24250. */
  getSeasonPassHappyHour(request?: object): Promise<Products>;
  /** 8003 = bought, 8004 = refused. With `others` 1 the package goes to `destMsisdn`. */
  seasonPassEwallet(
    order: SeasonPassOrder & { others?: 1; destMsisdn?: string },
  ): Promise<ApiAnswer & { reward?: PurchaseReward }>;
  /** The older order for a payment by card or online banking: 24092 with the inner `status` 1 = created. */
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
  /** 8007 = given. The reason of a refusal is in `transferSp`. */
  seasonPassTransferWithoutPin(
    order: QuotaShareOrder & { pin: string },
  ): Promise<ApiAnswer & { transferSp?: { message?: string } }>;
  /** 8201 = the validity is being extended. */
  purchaseValidity(request: {
    month: 6 | 12;
    msisdn: string;
    access_token?: string;
  }): Promise<ApiAnswer & { data?: { message?: string } }>;
  /** The packages that a line has bought, with a true `status`. */
  getSeasonPassPurchaseHistory(request: {
    msisdn: string;
  }): Promise<ApiAnswer & { data?: SeasonPassPurchase[] }>;
  /** The shares that a line has given away: "success" with a true `status`. */
  getSeasonPassTransferHistory(request: {
    msisdn: string;
  }): Promise<ApiAnswer & { data?: SeasonPassTransfer[] }>;
}

export const seasonPassApi = service<SeasonPassService>('seasonpass', AppConfig.apiUrl);
