import type { LoginSession } from '#/api/authApi';
import { authorizeWith } from '#/api/client';
import { signOnApi } from '#/api/signOnApi';
import { fromBase64, toBase64 } from '#/utils/base64';
import { together } from '#/utils/together';
import { hasCode } from '#/utils/values';
import {
  getZunoLoginFail,
  getZunoLoginSuccess,
  minimarketLoginFail,
  minimarketLoginSuccess,
  setProgress,
} from './actions';
import { storage } from './storage';
import { type AppDispatch, getStore } from './store';

/** Each of these functions signs the user in to another back end. When one fails, the main sign-in goes on. */

/** Runs once at a time, however many requests wait for it. */
export const handleZunoPointEngineLogin = together(async ({ user }: LoginSession) => {
  const { userId, msisdn, email } = user;
  const answer = await signOnApi
    .loginZunoPointEngine({ userId, msisdn, email })
    .catch(() => undefined);
  const token = answer?.data?.accessToken ?? answer?.accessToken;
  if (token) await storage.write('zunoPointAccessToken', token);
});

export async function handleZunoLogin(
  { token }: Pick<LoginSession, 'token'>,
  dispatch: AppDispatch,
) {
  dispatch(setProgress('Authorizing ZUNO ...'));
  try {
    const { data, message } = await signOnApi.loginZuno({ access_token: token });
    const { email, Hash } = data?.response ?? {};
    if (!hasCode(data?.code, 1807) || !email || !Hash) {
      dispatch(setProgress('Authorizing ZUNO ..!'));
      dispatch(getZunoLoginFail(message));
      return;
    }
    dispatch(setProgress('Authorizing ZUNO ..✔'));
    const signIn = { email: toBase64(email), password: toBase64(Hash) };
    void storage.writeJson('ZUNOEmail', { email: signIn.email });
    void storage.writeJson('ZUNOPassword', { password: signIn.password });
    dispatch(getZunoLoginSuccess(signIn));
  } catch (failure) {
    dispatch(setProgress('Authorizing ZUNO .!!'));
    dispatch(getZunoLoginFail(failure));
  }
}

export async function handleMinimarketLogin({ token, user }: LoginSession, dispatch: AppDispatch) {
  try {
    const answer = await signOnApi.tarvoByPassLogin({
      accessToken: token,
      role: 1,
      notificationStatus: 0,
      notificationKey: '12',
      userId: user.userId,
    });
    if (answer.token) dispatch(minimarketLoginSuccess(answer.token));
  } catch (failure) {
    dispatch(minimarketLoginFail(failure));
  }
}

const signOnOnce = together(handleMinimarketLogin);

/**
 * Returns the mini market's session token. If there is none, as after a restart, it signs in first: once,
 * however many requests wait for it.
 */
export async function marketToken() {
  const { dispatch, getState } = getStore()!;
  const { auth, minimarketAuth } = getState();
  if (!minimarketAuth.token && auth.login) await signOnOnce(auth.login, dispatch);
  return getState().minimarketAuth.token;
}

/** Returns the member's e-mail address in the points programme. Signs them in there first if needed. */
export async function zunoEmail() {
  const { dispatch, getState } = getStore()!;
  const { auth, zunoLoginReducer } = getState();
  if (!zunoLoginReducer.email && auth.login) await handleZunoLogin(auth.login, dispatch);
  return fromBase64(getState().zunoLoginReducer.email);
}

/** Returns the token of the points engine. Signs the user in there first if needed. */
export async function pointsToken() {
  const { login } = getStore()!.getState().auth;
  const kept = await storage.read('zunoPointAccessToken');
  if (kept || !login) return kept;
  await handleZunoPointEngineLogin(login);
  return storage.read('zunoPointAccessToken');
}

async function renewPointsToken(refused: string) {
  if ((await storage.read('zunoPointAccessToken')) === refused) {
    await storage.remove('zunoPointAccessToken');
  }
  return pointsToken();
}

/** Returns a new token when the market refuses the old one. */
function renewMarketToken(refused: string) {
  const { dispatch, getState } = getStore()!;
  if (getState().minimarketAuth.token === refused) dispatch(minimarketLoginSuccess(null));
  return marketToken();
}

/** Tells the API client how to read and renew the tokens of the mini market and the points engine. */
export function watchSignOns() {
  authorizeWith('miniMarket', { read: marketToken, renew: renewMarketToken });
  authorizeWith('pointsEngine', { read: pointsToken, renew: renewPointsToken });
}
