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

export interface ZunoPointService {
  /** The points of the signed-in member. */
  getMemberPointsBalance(): Promise<ApiAnswer & { pointAmount?: number }>;
  updateMemberProfile(request: { userId?: string; profile: MemberProfile }): Promise<ApiAnswer>;
}

export const zunoPointApi = service<ZunoPointService>('zunopoint', `${AppConfig.zunoPoint}/`);
