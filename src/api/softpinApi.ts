import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';
import type { WalletAnswer } from './paymentApi';

/** A top-up PIN that the user has bought. */
export interface PurchasedSoftpin {
  _id: string;
  /** 16 digits. Anyone who knows them can redeem the PIN. */
  pinNumber: string;
  serialNumber: string;
  /** Its face value in RM. */
  category: number | string;
  /** In milliseconds since 1970, also in the next field. */
  createdAt: number | string;
  expiredAt?: number | string;
  /** Dates in the form that is shown. */
  newexpireDate?: string;
  redeemedAt?: string;
  sharedAt?: string;
  isShared?: boolean;
  isRedeemed?: boolean;
}

export type SoftpinState = 'active' | 'redeemed' | 'shared' | 'expired';

export interface SoftpinPage {
  docs?: PurchasedSoftpin | PurchasedSoftpin[];
  /** Counted from 1. */
  page: number;
  totalPages: number;
  /** Send it back to get the next page. */
  next?: string;
}

export interface SoftpinRedemption {
  isPhysical: boolean;
  /** The `_id` of a PIN that was bought in the app. */
  softpinPurchaseId?: string;
  /** The line that is topped up. */
  msisdn: string;
  voucherPin: string;
}

export interface SoftpinService {
  /** 8642 = the face values that are sold. */
  getSoftpinCategories(request?: object): Promise<ApiAnswer & { data?: { amount: number }[] }>;
  /**
   * 8219 = a page of the user's PINs. With `filtered` only those that were also shared or, if the
   * state is "shared", also redeemed.
   */
  getPurchasedSoftpin(request: {
    query: { filtered: boolean; msisdn?: string; state: SoftpinState };
    next?: string;
  }): Promise<ApiAnswer & { record?: SoftpinPage }>;
  /** 8056 = redeemed, 8055 = refused. */
  redeemPurchasedSoftpin(request: SoftpinRedemption & { pin: string }): Promise<WalletAnswer>;
}

export const softpinApi = service<SoftpinService>('softpin', AppConfig.apiUrl);
