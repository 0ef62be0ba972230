import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';
import type { WalletAnswer } from './paymentApi';

/** A top-up PIN that somebody has bought. */
export interface PurchasedSoftpin {
  _id: string;
  /** 16 digits: whoever knows them can redeem it. */
  pinNumber: string;
  serialNumber: string;
  /** Its face value in RM. */
  category: number | string;
  /** In milliseconds since 1970, as the next one. */
  createdAt: number | string;
  expiredAt?: number | string;
  /** Dates as they are shown. */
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
  /** Handed back to get the page that follows. */
  next?: string;
}

export interface SoftpinRedemption {
  isPhysical: boolean;
  /** The `_id` of one that was bought here. */
  softpinPurchaseId?: string;
  /** The line that gets its value. */
  msisdn: string;
  voucherPin: string;
}

export interface SoftpinService {
  /** 8642 = the face values that are sold. */
  getSoftpinCategories(request?: object): Promise<ApiAnswer & { data?: { amount: number }[] }>;
  /** 8219 = a page of the person's PINs. `filtered` leaves those that were shared, or redeemed, too. */
  getPurchasedSoftpin(request: {
    query: { filtered: boolean; msisdn?: string; state: SoftpinState };
    next?: string;
  }): Promise<ApiAnswer & { record?: SoftpinPage }>;
  /** 8056 = redeemed, 8055 = refused. */
  redeemPurchasedSoftpin(request: SoftpinRedemption & { pin: string }): Promise<WalletAnswer>;
}

export const softpinApi = service<SoftpinService>('softpin', AppConfig.apiUrl);
