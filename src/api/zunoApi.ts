import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';
import type { ZunoReward } from './superAppApi';
import { withoutNulls } from './withoutNulls';

/** An ad as the programme sends it. */
export interface ZunoAdRecord {
  ID: string | number;
  OfferTitle?: string;
  OfferSummary?: string;
  /** The points for watching the ad. */
  CreativeRewardCoins?: number | string;
  CreativeLandingUrl?: string;
  /** JSON texts, which may be empty. */
  MediaCustomProperties?: string;
  OfferLogo?: string;
}

/** The delivery address of a prize. */
export interface PrizeDeliveryAddress {
  address: string;
  address2: string;
  postCode: string;
  state: string;
  voucherName?: string;
  serialNo?: string;
  contactNumber: string;
  name: string;
  email: string;
  voucherId?: string;
}

/** The same address in the form in which the service stores it. */
export interface PrizeDelivery {
  name: string;
  msisdn: string;
  address: string;
  address_2: string;
  email?: string;
  post_code: string;
  state: string;
}

/** `email` is the member's address in the programme. */
interface Member {
  email: string;
}

interface Agreement extends Member {
  agree: true;
}

export interface ZunoService {
  /** A page of ads, counted from 1. Without `endPage` it is the only page. */
  getAds(request: {
    page: number;
    token: string | null;
  }): Promise<ApiAnswer & { data?: ZunoAdRecord[]; page?: number; endPage?: number }>;
  /** The address of an advertiser's page, in `response`. */
  getLandingAddress(request: {
    link?: string;
    is_inside_video: boolean;
  }): Promise<ApiAnswer & { response?: string }>;
  /** Credits the points for an ad that was watched to its end. 8043 = a surprise; the inner text describes it. */
  creditPoints(request: {
    adId: string | number;
    watched: true;
    watchTime: number | string;
  }): Promise<ApiAnswer & { data?: { points?: number; message?: string } }>;
  recordPartialWatch(request: { ad_id: string | number; watch_time: number }): Promise<ApiAnswer>;

  /** A page of the catalogue, counted from 1. */
  getRewards(request: {
    page: number;
  }): Promise<ApiAnswer & { data?: { docs?: ZunoReward[]; totalPages?: number } }>;
  /** Spends points on a reward; `message` is the text to show. */
  redeemReward(request: {
    access_token?: string;
    msisdn?: string;
    reward_id: string;
    reward_name?: string;
    order_from?: string;
  }): Promise<ApiAnswer & { message?: string }>;
  getRewardDetails(request: {
    rewardId?: string;
    name?: string;
  }): Promise<ApiAnswer & { data?: ZunoReward }>;

  /** 8040 = the member has not agreed to see such ads. */
  checkNonHalalAgreement(request: Member): Promise<ApiAnswer>;
  /** `status` false = not recorded. */
  agreeNonHalal(request: Agreement): Promise<ApiAnswer>;
  /** 27013 = the member has accepted the programme's terms, 27012 = not yet. */
  checkTncAgreement(request: Member): Promise<ApiAnswer>;
  /** 27015 = recorded, 27014 = not recorded. */
  agreeOnTnc(request: Agreement): Promise<ApiAnswer>;

  /** 8052 = accepted. */
  addPhysicalRedemptionZUNO(request: PrizeDeliveryAddress): Promise<ApiAnswer>;
  /** 27025 with a true `status` = the prize has a delivery address already. */
  queryPhysicalRedemptionZUNO(request: {
    user_id?: string;
    serial_no?: string;
  }): Promise<ApiAnswer & { data?: PrizeDelivery }>;
}

const clean = withoutNulls();

/** The programme may send a page of ads, or an address, one level deeper: in the `data` of its answer. */
function unwrapped(answer: unknown) {
  const outer = clean(answer) as { data?: object } | undefined;
  const inner = outer?.data;
  const isWrapped = typeof inner === 'object' && ('data' in inner || 'response' in inner);
  return isWrapped ? { ...outer, ...inner } : outer;
}

export const zunoApi = service<ZunoService>('zuno', AppConfig.zunoUrl, 'session', unwrapped);
