import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** A member in the form of the points engine. */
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

/** A merchant where points can be spent. Only an "active" one can be used. */
export interface PointsMerchant {
  id: string;
  status: string;
}

/** Points that are spent on a reward. `salesInfo` names the reward, and the amounts are its points. */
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
  /** Every answer means that the points are spent. A refusal is an HTTP error. */
  redeemPoints(request: PointsRedemption): Promise<ApiAnswer>;
  updateMemberProfile(request: { userId?: string; profile: MemberProfile }): Promise<ApiAnswer>;
}

export const zunoPointApi = service<ZunoPointService>(
  'zunopoint',
  AppConfig.zunoPoint,
  'pointsEngine',
);
