import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** A plan or a deal of the store. The order sends back the whole record, with fields that the app does not know. */
export interface OnlineStorePlan {
  proddesc: string;
  amount: number | string;
}

/** The first reload of a prepaid SIM. Goes back whole, too. */
export type OnlineStoreReload = OnlineStorePlan;

/** A number that is still available. */
export interface OnlineStoreNumber {
  msisdn: string;
}

export interface OnlineStoreState {
  StateCode: string;
  name: string;
}

/** In each list another code means success. */
export interface ListAnswer<Entry> extends ApiAnswer {
  data?: { data?: { List?: Entry[] } | Entry[] };
}

export interface OnlineStoreOrderPayload {
  /** 37 = a Kestrel plan, 39 = prepaid. */
  action: 37 | 39;
  currency: 'MYR';
  desc: string;
  /** 2 = card, 999 = online banking. */
  payment_method: 2 | 999;
  is_esim: boolean;
  order: {
    address: string;
    city: string;
    postal_code: string;
    state_code: string;
    language: string;
    email_address: string;
    contact_number: string;
    customer_name: string;
    msisdn: string;
  };
  order_detail: [OnlineStorePlan];
  /** Only with a Kestrel plan. */
  msisdn_list?: [OnlineStoreNumber];
  /** Only with prepaid. */
  recharge?: [OnlineStoreReload];
}

export interface StoreOrderAnswer extends Omit<ApiAnswer, 'message_extra'> {
  /** The address of the gateway page, with a true `status`. */
  url?: string;
  message_extra?: string;
}

/** New SIM cards and eSIMs. Anybody can buy them, so no request sends a token. */
export interface OnlineStoreService {
  /** 15053. */
  getKestrelProductList(): Promise<ListAnswer<OnlineStorePlan>>;
  /** 15043. */
  getEsimKestrelProductList(): Promise<ListAnswer<OnlineStorePlan>>;
  /** 15021. */
  getWelcomeDealProductList(): Promise<ListAnswer<OnlineStorePlan>>;
  /** 15057. */
  getEsimPrepaidProductList(): Promise<ListAnswer<OnlineStorePlan>>;
  /** 26001. */
  getRechargeList(): Promise<ListAnswer<OnlineStoreReload>>;
  /** 15025: "OP" = for prepaid, "PP" = for a Kestrel plan. */
  getMSISDNNumberList(request: {
    package_type: 'OP' | 'PP';
  }): Promise<ListAnswer<OnlineStoreNumber>>;
  /** 15041: the names of devices that support eSIM. */
  getMobileDeviceList(): Promise<ListAnswer<string>>;
  /** 26003. */
  getStates(): Promise<ListAnswer<OnlineStoreState>>;
  createOrderOnlineStore(
    order: OnlineStoreOrderPayload & { returnUrl: string },
  ): Promise<StoreOrderAnswer>;
}

export const onlineStoreApi = service<OnlineStoreService>(
  'onlinestore',
  AppConfig.apiUrl,
  'nobody',
  (answer) => answer,
);
