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

/** A number that a line is registered with as family or friend. */
export interface FnfNumber {
  number: string;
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

/** The earlier way to order a payment; the page `PaymentSecureSite` takes the number that it gets. */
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
  /** The tax invoice of a payment: 24078 with the inner `status` 1. */
  getSelfcareGSTInvoice(request: {
    orderid: string;
  }): Promise<ApiAnswer & { data?: { status?: number | boolean; data?: { url?: string } } }>;
  /** The family and friends of a line: a true `status`. */
  getFnFList(request: { msisdn: string }): Promise<ApiAnswer & { data?: FnfNumber | FnfNumber[] }>;
  /** 24290, a true `status` and another one inside = added. */
  addFnFList(request: FnfChange): Promise<ApiAnswer & { data?: { status?: number | boolean } }>;
  removeFnFList(request: FnfChange): Promise<ApiAnswer>;
}

export const selfcareApi = service<SelfcareService>('selfcare', AppConfig.apiUrl);
