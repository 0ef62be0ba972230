import type { SuperAppUser } from '#/api/authApi';
import type { SubscriberLine } from '#/api/dashboardApi';
import { type MemberProfile, zunoPointApi } from '#/api/zunoPointApi';
import { NotALine, readLine } from '#/store/readLine';
import { fullName } from '#/store/selectors';
import { isNo } from '#/utils/values';

/** Returns the user's record for the points engine, with the identity data of the line if there is one. */
function memberProfile(user: SuperAppUser, line: SubscriberLine | undefined): MemberProfile {
  const info = line?.SubscriberInfo ?? {};
  const number = line?.msisdn;
  return {
    source: 'SSO',
    fullName: fullName(user),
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
 * Updates the membership after a change of the name. If the request for the user's line fails, the membership isn't
 * changed, because a subscriber would then be stored as a non-subscriber.
 */
export async function updateMember(user: SuperAppUser) {
  const line = await readLine(user.MSISDN, 'account').catch((failure) => {
    // Only the account or the service can say that the user has no line.
    if (isNo(user.isTarvoUser) || failure instanceof NotALine) return undefined;
    throw failure;
  });
  await zunoPointApi.updateMemberProfile({
    userId: user.userId,
    profile: memberProfile(user, line),
  });
}
