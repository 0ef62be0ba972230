import {
  authApi,
  type EmailSignIn,
  type LoginSession,
  type MobileSignIn,
  type ReturnMarkers,
  type SessionUser,
  type SignInAnswer,
} from '#/api/authApi';
import { type ApiAnswer, isUnauthorized } from '#/api/client';
import { lifestyleApi } from '#/api/lifestyleApi';
import { once } from '#/api/once';
import { sessionApi } from '#/api/sessionApi';
import { AppConstants } from '#/config/appConstants';
import { translate } from '#/i18n/i18n';
import { forgetDevice } from '#/platform/push';
import { restartApp } from '#/platform/restart';
import { forgetVisits } from '#/platform/webVisits';
import { isTurnedDown } from '#/utils/answers';
import { briefly } from '#/utils/briefly';
import { codeText, extractExceptionMessage } from '#/utils/messages';
import { NavigationService } from '#/utils/navigationService';
import { hasCode } from '#/utils/values';
import * as actions from './actions';
import { type Action, root } from './actions';
import { endBexaSession, endOthersBexaSession } from './bexaSession';
import { type Effect, takeEvery, takeLatest } from './effects';
import { keepSignOut } from './openSignOut';
import { checkPermission } from './pushAddress';
import { handleMinimarketLogin, handleZunoLogin, handleZunoPointEngineLogin } from './signOns';
import { storage } from './storage';
import { type AppDispatch, getStore, sessionToken } from './store';
import { refreshTokenStep, writeSession } from './tokens';

const { keyChain } = AppConstants;

/** Shown for an account that must set a new password before it can sign in. */
export const upgradeNotice =
  'Welcome back! We have upgraded our Kestrel App Security to ensure you receive the best privacy experience while using our App.';

/** The screen to which the user was going before the sign-in. The first marker that is set decides. */
export function afterSignIn(markers: ReturnMarkers): RouteName {
  if (markers.kestrel || markers.ProductDetail) return 'ProductDetail';
  if (markers.cartScreen) return 'Cart';
  if (markers.ChatList) return 'ChatList';
  if (markers.history) return 'PurchaseHistory';
  if (markers.wishList) return 'wishList';
  return 'SuperAppLoading';
}

/** Saves the answer of a sign-in as the session, on the device and in the store. */
async function openSession(
  session: LoginSession,
  succeeded: (session: LoginSession) => Action,
  dispatch: AppDispatch,
) {
  const { userId, msisdn } = session.user;
  await endOthersBexaSession(userId);
  void writeSession(session);
  void storage.write('token', session.token);
  void storage.writeJson('superToken', session.token);
  if (userId) void storage.write('userId', String(userId));
  if (msisdn) void storage.write('MSISDN', String(msisdn));
  await storage.writeJson(keyChain.tarvoId, session.token);
  dispatch(root.addUserInfo(session));
  dispatch(succeeded(session));
  void openLifestyle();
}

/** Registers the user with the bill-payment market. Repeated until it succeeds once. */
export async function openLifestyle() {
  const userId = getStore()!.getState().auth.login?.user.userId;
  if (!userId || (await storage.read('cookie')) === String(userId)) return;
  await lifestyleApi.checkpoint({ userId, token: sessionToken() }).then(
    () => storage.write('cookie', String(userId)),
    () => {},
  );
}

/** Changes the user's data in the session, on the device and in the store. */
export function amendSession(change: Partial<SessionUser>) {
  const { dispatch, getState } = getStore()!;
  const { login } = getState().auth;
  if (!login) return;
  const user = { ...login.user, ...change };
  if (JSON.stringify(user) === JSON.stringify(login.user)) return;
  const session = { ...login, user };
  void writeSession(session);
  dispatch(actions.loginSuccess(session));
  if (String(user.msisdn) === String(login.user.msisdn)) return;
  void storage.write('MSISDN', String(user.msisdn));
  // Push messages are sent to a number, and the old one may get another owner.
  void checkPermission();
}

/** Removes the user's data from the device and the store, then restarts the app, which clears the screens. */
export async function endSession(dispatch: AppDispatch) {
  const pushToken = await storage.readJson<string>(keyChain.firebase);
  if (pushToken) {
    await briefly(sessionApi.removeDeviceToken({ device_token: pushToken }).catch(() => {}));
    await briefly(forgetDevice());
  }

  dispatch(root.updateTARVOIDUserInfo(null));
  dispatch(root.updateKestrelAccountInfo(null));
  dispatch(root.addUserInfo(null));
  dispatch(root.updateUserAvatar(null));
  dispatch(root.updateEventsData(null));
  dispatch(root.updateIsFloatingEventIconShowApi(false));
  await storage.removeSession();
  await briefly(forgetVisits().catch(() => {}));
  await storage.write('restarted', 'yes');
  await restartApp();
}

/** The user has pressed a button for this, so every failure is shown. */
const reportFailure = (failure: unknown, dispatch: AppDispatch) =>
  void dispatch(actions.setError(extractExceptionMessage(failure) || translate('Error500')));

interface Way {
  request: (data: any) => Promise<SignInAnswer>;
  succeeded: (session: LoginSession) => Action;
  failed: () => Action;
  /** Signs in with the account's own number or password, not through another provider. */
  own?: boolean;
}

const byEmail = (data: object) => 'email' in data && 'password' in data;

const reasonOf = ({ errors }: ApiAnswer) =>
  codeText(errors?.find(({ msg }) => msg)?.msg ?? undefined);

/** The alert for an answer that signs nobody in. Undefined after a success. */
function alertFor(answer: SignInAnswer, data: object, own?: boolean): Action | undefined {
  if (answer.errors?.length) {
    // In an own account only the password or the code can be wrong. For other
    // providers the service sends a text.
    const text = own ? translate(byEmail(data) ? '200' : 'otpLength') : reasonOf(answer);
    return actions.setError(text);
  }
  if (own && answer.resetPassword === false) return actions.setWarning(upgradeNotice);
  if (hasCode(answer.message, 7051)) return undefined;
  // The code was used already, or a newer one has been sent.
  if (hasCode(answer.message, 6112)) return actions.setError(translate('CodeUsed'));
  return actions.setError(codeText(answer.message));
}

/** All four ways to sign in work like this. The busy flag stays on until the next screen opens. */
const signIn =
  ({ request, succeeded, failed, own }: Way): Effect =>
  async ({ data }, { dispatch, signal }) => {
    dispatch(actions.loadingLoad());
    try {
      const answer = await request(data);
      if (signal.aborted) return;
      const alert = alertFor(answer, data, own);
      if (alert) {
        dispatch(actions.loadingReset());
        dispatch(failed());
        dispatch(alert);
        dispatch(actions.setErrorCode(Number(answer.message)));
        return;
      }

      const session = { ...(answer as LoginSession), kestrel: {} };
      if (session.user.status === 4) session.tempPassword = data.password;
      if (own) dispatch(root.updateFullyLoadedApp());
      await openSession(session, succeeded, dispatch);
      void checkPermission();
      const signOns = [handleZunoPointEngineLogin(session), handleZunoLogin(session, dispatch)];
      if (own) signOns.push(handleMinimarketLogin(session, dispatch));
      await briefly(Promise.all(signOns));
      if (signal.aborted) return;
      dispatch(actions.loadingReset());
      // The sign-in's pages must not stay below the next screen: "Back" would lead to a used code.
      NavigationService.held()?.leave('auth');
      NavigationService.navigate(own ? afterSignIn(data) : 'SuperMain');
    } catch (failure) {
      if (signal.aborted) return;
      dispatch(actions.loadingReset());
      dispatch(failed());
      reportFailure(failure, dispatch);
      // The request may have used up its one-time code.
      if (!isTurnedDown(failure)) dispatch(actions.setErrorCode(6112));
    }
  };

const handleLogin = signIn({
  request: (data: EmailSignIn | MobileSignIn) =>
    byEmail(data)
      ? (authApi.login(data as EmailSignIn) as Promise<SignInAnswer>)
      : once(authApi.loginMobile, data as MobileSignIn),
  succeeded: actions.loginSuccess,
  failed: actions.loginFail,
  own: true,
});

const handleGoogleLogin = signIn({
  request: authApi.googleLogin,
  succeeded: actions.googleLoginSuccess,
  failed: actions.googleLoginFail,
});

const handleAppleLogin = signIn({
  request: authApi.appleLogin,
  succeeded: actions.appleLoginSuccess,
  failed: actions.appleLoginFail,
});

const handleFacebookLogin = signIn({
  request: authApi.facebookLogin,
  succeeded: actions.fbLoginSuccess,
  failed: actions.fbLoginFail,
});

const handleLogout: Effect = async (_, { dispatch }) => {
  /** Signs a dealer out, too: the next user of the phone must not order on the dealer's credit. */
  const leave = async () => {
    await endBexaSession();
    await endSession(dispatch);
  };
  const refuse = (text: string) => {
    dispatch(actions.loadingReset());
    dispatch(actions.logoutFail());
    dispatch(actions.setError(text));
  };
  dispatch(actions.loadingLoad());
  try {
    const answer = await authApi.logoutSuperApp();
    const { errors, message } = answer ?? {};
    if (errors?.length) return refuse(reasonOf(answer));
    if (!hasCode(message, 7105, 5006)) return refuse(codeText(message));
    await leave();
  } catch (failure) {
    // The server no longer knows the session, or can't be reached, or breaks down. The user's data is removed from
    // the phone all the same, and so is the phone's address for push messages.
    const isMissed = !isTurnedDown(failure);
    if (isMissed) await keepSignOut();
    if (isMissed || isUnauthorized(failure)) return leave();
    dispatch(actions.loadingReset());
    dispatch(actions.logoutFail());
    reportFailure(failure, dispatch);
  }
};

/** The user has to sign in again, so the app then opens the sign-in. */
const handleLoginReset: Effect = async (_, { dispatch }) => {
  await storage.write('signInNext', 'yes');
  await endSession(dispatch);
};

/** Runs after every sign-in, also a restored one. Saves the session without its tokens and its password. */
const keepSession: Effect = async ({ login }) => {
  const { token: _, refreshToken: __, tempPassword: ___, ...session } = login as LoginSession;
  await storage.writeJson(keyChain.userSelfcare, session);
};

const handleRefreshToken: Effect = async (_, { dispatch, getState }) => {
  if (!getState().auth.token) {
    const text = 'No token stored.';
    dispatch(actions.refreshTokenFail(text));
    return void dispatch(actions.setError(`Failed to login.\n${text}`));
  }
  dispatch(actions.loadingLoad());
  // Without an answer nothing is known, and the session goes on.
  const isOpen = await refreshTokenStep().catch(() => true);
  dispatch(actions.loadingReset());
  if (!isOpen) dispatch(actions.loginReset());
};

export function watchSession() {
  takeLatest(actions.LOGIN.REQUEST, handleLogin);
  takeLatest(actions.GOOGLELOGIN.REQUEST, handleGoogleLogin);
  takeLatest(actions.APPLELOGIN.REQUEST, handleAppleLogin);
  takeLatest(actions.FBLOGIN.REQUEST, handleFacebookLogin);
  takeEvery(actions.LOGIN.SUCCESS, keepSession);
  takeEvery(actions.REFRESH_TOKEN.REQUEST, handleRefreshToken);
  takeLatest(actions.LOGIN.RESET, handleLoginReset);
  takeLatest(actions.LOGOUT.REQUEST, handleLogout);
}
