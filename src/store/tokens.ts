import { accountOf, type LoginSession } from '#/api/authApi';
import { isUnauthorized } from '#/api/client';
import { once, seenSince } from '#/api/once';
import { type RefreshAnswer, sessionOf, type TokenSet } from '#/api/sessionApi';
import { AppConstants } from '#/config/appConstants';
import { isTurnedDown } from '#/utils/answers';
import { isYes } from '#/utils/values';
import { refreshTokenSuccess } from './actions';
import { storage } from './storage';
import { getStore, sessionToken } from './store';

/** Saves the session on the device. The temporary password is only kept in memory. */
export const writeSession = ({ tempPassword: _, ...session }: LoginSession) =>
  storage.writeJson('superUser', session);

/** Replaces the tokens of the open session, on the device and in the store. */
function renewTokens(renewed: TokenSet) {
  const { dispatch, getState } = getStore()!;
  const { login, token } = getState().auth;
  if (!login) return;
  // A service may renew the access token alone.
  const tokens = { ...token, ...renewed };
  dispatch(refreshTokenSuccess(tokens));
  void writeSession(getState().auth.login!);
  void storage.write('token', tokens.accessToken);
  void storage.writeJson('superToken', tokens.accessToken);
  void storage.writeJson(AppConstants.keyChain.tarvoId, tokens);
}

/** The session's token without `renew`: when the check of the session is refused, no other check may start. */
const bareToken = { read: sessionToken };
const sessionCheck = sessionOf(bareToken);
const accountCheck = accountOf(bareToken);

/**
 * Reads the answer to the check, and keeps the new token if there is one. Returns false for a clear no. An answer
 * without a body says nothing.
 */
function takeAnswer(answer: RefreshAnswer | boolean | number | string | null): boolean {
  if (typeof answer !== 'object') return answer === '' || !!answer;
  const { status, data } = answer ?? {};
  const says = [status, data?.status].filter((word) => word !== undefined);
  if (says.length === 2 && says.every(isYes) && data?.data?.accessToken) renewTokens(data.data);
  return says.every(isYes);
}

/** Has the server check the session and renew its token. Resolves to false for a clear no. */
async function renew() {
  const { token } = getStore()!.getState().auth;
  const request = { access_token: token?.accessToken, refresh_token: token?.refreshToken };
  // A service may have renewed the refresh token, too, although its answer was lost. It then takes the old one only
  // for the same request.
  const answer = await once(sessionCheck.refreshToken, request).catch((failure: unknown) => {
    // A service that breaks down has not looked at the session.
    if (!isTurnedDown(failure) || isUnauthorized(failure)) throw failure;
    // Any other refusal says nothing about it.
    return '';
  });
  // Here an empty answer counts, too. The next check must not get it again.
  seenSince(sessionCheck.refreshToken);
  return takeAnswer(answer);
}

/** Checks and renews the session. Resolves to false when it is over, and throws without an answer. */
export async function refreshTokenStep(): Promise<boolean> {
  try {
    if (!(await renew())) return false;
    // The server may have said nothing, or may call a session valid whose token no service takes.
    await accountCheck.getUser();
    return true;
  } catch (failure) {
    if (isUnauthorized(failure)) return false;
    throw failure;
  }
}
