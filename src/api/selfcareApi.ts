import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** An event of the operator for payments from a certain amount. */
export interface UpsellCampaign {
  camp_id: string;
  title: string;
  desc: string;
  /** The smallest payment that can take part, in RM. */
  amount: number;
  /** The `actionCodes` of the payments that can take part. */
  transaction_type: number[];
  media?: { image?: string };
}

/** A number that is registered as family or friend of a line. */
export interface FnfNumber {
  number: string;
}

export type FnfNumbers = FnfNumber | FnfNumber[];

/** The same inside a record of its own. */
export interface FnfRecord {
  status?: number | boolean;
  data?: FnfNumbers;
}

export interface FnfChange {
  /** The line whose list changes. */
  msisdn: string;
  fnfNo: string;
}

interface OfLine {
  access_token?: string;
  msisdn: string | number;
}

/** The older way to order a payment. The page `PaymentSecureSite` takes the order number that this returns. */
export interface EarlierOrder {
  /** One of `actionCodes`. */
  action: number;
  msisdn: string;
  amount: number;
  desc: string;
  payment_method: 2 | 999;
  returnUrl: string;
}

export interface SelfcareService {
  /** 24193 with the inner `status` 1 = created. */
  selfCareAddOrder(order: EarlierOrder): Promise<
    ApiAnswer & {
      data?: { status: number; message?: string; data?: { CreateOrderResult: { RefNo: string } } };
    }
  >;
  /** The current campaigns, of which only the first one counts: 21015 with a true `status`. */
  getUpsellCampaign(request: object): Promise<ApiAnswer & { data?: UpsellCampaign[] }>;
  /** Claims the free data of the day: 24365 with the inner `status` true. The text is always shown. */
  addFreeData(
    request: OfLine,
  ): Promise<ApiAnswer & { data?: { status: boolean; message: string } }>;
  /** The free data that a line has left: 24262 with the inner `status` true. */
  dataSubscription(
    request: OfLine,
  ): Promise<ApiAnswer & { data?: { status: boolean; data?: { freeDataBalance: string } } }>;
  /** The tax invoice of a payment: 24078 with the inner `status` 1. */
  getSelfcareGSTInvoice(request: {
    orderid: string;
  }): Promise<ApiAnswer & { data?: { status?: number | boolean; data?: { url?: string } } }>;
  /** A true `status` = the family and friends of a line, in one of three forms. */
  getFnFList(request: {
    access_token?: string;
    msisdn: string;
  }): Promise<ApiAnswer & { data?: FnfNumbers | FnfRecord }>;
  /** 24290, a true `status` and another one inside = added. */
  addFnFList(request: FnfChange): Promise<ApiAnswer & { data?: { status?: number | boolean } }>;
  removeFnFList(request: FnfChange): Promise<ApiAnswer>;
}

export const selfcareApi = service<SelfcareService>('selfcare', AppConfig.apiUrl);
