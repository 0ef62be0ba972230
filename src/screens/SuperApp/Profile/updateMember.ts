import type { SuperAppUser } from '#/api/authApi';
import type { SubscriberLine } from '#/api/dashboardApi';
import { superAppApi } from '#/api/superAppApi';
import { type MemberProfile, zunoPointApi } from '#/api/zunoPointApi';
import { hasCode } from '#/utils/values';

/** What the points engine keeps of a person, with the identity of their line when there is one. */
function memberProfile(user: SuperAppUser, line: SubscriberLine | undefined): MemberProfile {
  const info = line?.SubscriberInfo ?? {};
  const number = line && String(line.msisdn);
  return {
    source: 'SSO',
    fullName: `${user.firstName ?? ''} ${user.lastName ?? ''}`,
    identityType: info.regType === 'NewNRIC' ? 'mykad' : 'passport',
    identityNumber: info.regId,
    email: user.email,
    mobileNumberCountryCode: number?.slice(0, 2),
    mobileNumber: number?.slice(2),
    tagCode: line?.profile?.TARVO ? 'SUBSCRIBER' : 'NON_SUBSCRIBER',
    correspondenceAddress: {
      addressLine1: info.address,
      addressLine2: info.addressLn2,
      city: info.city,
      postCode: info.postalCode,
      state: info.state,
      country: 'Malaysia',
    },
  };
}

/**
 * Brings the membership up to date with a new name. When nobody answers whether the person has a
 * line, the membership stays as it is, so that no subscriber is written down as a stranger.
 */
export async function updateMember(user: SuperAppUser) {
  const { message, data } = await superAppApi.getSubscriberProfile({ msisdn: user.MSISDN });
  const line = hasCode(message, 8030) ? data?.data : undefined;
  await zunoPointApi.updateMemberProfile({
    userId: user.userId,
    profile: memberProfile(user, line),
  });
}
