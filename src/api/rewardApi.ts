import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, post, service } from './client';
import type { ModelItem, RewardVoucher } from './rewardVoucher';

type Flag = boolean | number;
type Amount = string | number;

/** What a line gets from a referral reward, in one of two forms. Data is in MB. */
export interface Grant {
  msisdn?: Amount;
  /** 3 = a pass with an end date. */
  type?: number;
  data?: Amount | { value?: Amount };
  voice?: Amount | { value?: Amount };
  sms?: Amount | { value?: Amount };
  value?: Amount;
}

/** A reward for friends who have signed up. */
export interface AppReward extends ModelItem {
  _id: string;
  /** Set by the app, because vouchers may have an `_id`, too. */
  flag?: 'referral_program';
  name?: string;
  isRedeemed?: Flag;
  isExpired?: Flag;
  createdAt?: Amount;
  redeemedAt?: Amount;
  expiredAt?: Amount;
  /** Shown when there is no `expired`. */
  expiryOn?: Amount;
  expired?: string;
  /** 1 = the reward is redeemed at the address in `apiUrl`. Otherwise the counters of the season passes do it. */
  rewardFrom?: number;
  apiUrl?: string;
  /** "No" or missing = it can't be passed on. */
  transferable?: string;
  /** An object if `rewardFrom` is 1, otherwise JSON text. */
  reward?: Grant | string;
}

export type RewardFilter = 'pending' | 'claimed' | 'expired';

export interface RewardClaim {
  rewardId: string;
  msisdn?: Amount;
  data: Amount;
  voice: Amount;
  sms: Amount;
}

/** The vouchers of a line, unused and used. A single one may come without a list. */
export interface LineVouchers {
  getPending?: RewardVoucher[] | RewardVoucher;
  getExpiredRedeem?: RewardVoucher[] | RewardVoucher;
}

export interface RewardService {
  /** The vouchers of a line: 1 = found. */
  rewardQuery(request: { msisdn: string | number }): Promise<ApiAnswer & { data?: LineVouchers }>;
  /** One page of the user's referral rewards: 9056. */
  getUserAppRewards(request: { userId?: string; page: number; filter: RewardFilter }): Promise<
    ApiAnswer & {
      data?: { docs?: AppReward[]; page?: number; totalPages?: number };
    }
  >;
  /** The terms of a merchant, line by line: 1 = found. */
  rewardTnC(request: { idmerchant: string }): Promise<ApiAnswer & { data?: { tncArr?: string[] } }>;
  /** 1 = redeemed, 0 = refused. Without a status the voucher is redeemed, too, and `serial` is its code. */
  redeemReward(request: {
    msisdn: string | number;
    idvoucher: string;
    voucherValue?: string;
  }): Promise<
    ApiAnswer & {
      data?: { status?: Flag; message?: string; serial?: string; barcodeType?: string };
    }
  >;
  /** 8009 = the amounts were added to the line. */
  redeemSeasonPassCounter(request: RewardClaim): Promise<ApiAnswer>;
  /** Passes a voucher on to another line: 1 = done. */
  transferReward(request: { msisdn: string; idvoucher: string }): Promise<ApiAnswer>;
}

export const rewardApi = service<RewardService>('reward', AppConfig.apiUrl);

/** The service at the address in a referral reward. */
export interface RewardAddress {
  /** 8009, or a true `status` inside = the amounts were added to the line. */
  redeemUserAppRewards(claim: RewardClaim): Promise<ApiAnswer & { data?: { status?: Flag } }>;
}

const originOf = (address: string) => {
  try {
    return new URL(address, globalThis.location?.href).origin;
  } catch {
    return undefined;
  }
};

/** The services that may get the session's token. The address in a record can't add another one. */
const ownServices = [
  AppConfig.apiUrl,
  AppConfig.authUrl,
  AppConfig.notificationUrl,
  AppConfig.zunoUrl,
  AppConfig.zunoPoint,
  AppConfig.biltroApiUrl,
  AppConfig.rewardUrl,
];

/** Whether an address belongs to the operator. Only then may it get the user's token. */
export function isOwnService(address: string) {
  const origin = originOf(address);
  return !!origin && ownServices.map(originOf).includes(origin);
}

/** Redeems a reward at the address in its record. */
export const redeemUserAppRewards = (claim: RewardClaim, address: string) =>
  post<Awaited<ReturnType<RewardAddress['redeemUserAppRewards']>>>(
    address,
    claim,
    isOwnService(address) ? 'session' : 'nobody',
  );
