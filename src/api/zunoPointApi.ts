import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** A member as the points engine knows them. */
export interface MemberProfile {
  source: 'SSO';
  fullName: string;
  identityType: 'mykad' | 'passport';
  identityNumber?: string;
  email?: string;
  mobileNumberCountryCode?: string;
  mobileNumber?: string;
  tagCode: 'SUBSCRIBER' | 'NON_SUBSCRIBER';
  correspondenceAddress: {
    addressLine1?: string;
    addressLine2?: string;
    city?: string;
    postCode?: string;
    state?: string;
    country: 'Malaysia';
  };
}

/** Somebody at whom points can be spent; "active" marks the usable one. */
export interface PointsMerchant {
  id: string;
  status: string;
}

/** Points spent on a reward: `salesInfo` names it, and the amounts are its points. */
export interface PointsRedemption {
  merchantProfileId?: string;
  externalMemberNumber: string | null;
  transactionCurrency: 'MYR';
  transactionAmount?: number | string;
  sourceChannel: 'SSO';
  salesInfo: {
    salesCurrency: 'MYR';
    salesDate?: string;
    salesAmount?: number | string;
    salesDocumentNumber: string;
    salesRemark: '';
  };
}

export interface ZunoPointService {
  /** The points of the signed-in member. */
  getMemberPointsBalance(): Promise<ApiAnswer & { pointAmount?: number }>;
  getMerchantList(): Promise<ApiAnswer & { results?: PointsMerchant[] }>;
  /** Whatever the answer says, it means that the points are spent; a refusal is an HTTP error. */
  redeemPoints(request: PointsRedemption): Promise<ApiAnswer>;
  updateMemberProfile(request: { userId?: string; profile: MemberProfile }): Promise<ApiAnswer>;
}

export const zunoPointApi = service<ZunoPointService>(
  'zunopoint',
  AppConfig.zunoPoint,
  'pointsEngine',
);
