import { authApi, type LoginSession, type MobileSignIn, type ReturnMarkers } from '#/api/authApi';
import { checkpoint } from '#/api/lifestyleApi';
import { sessionApi } from '#/api/sessionApi';
import { AppConstants } from '#/config/appConstants';
import { translate } from '#/i18n/i18n';
import { restartApp } from '#/platform/restart';
import { codeText, extractExceptionMessage } from '#/utils/messages';
import { NavigationService } from '#/utils/navigationService';
import { hasCode } from '#/utils/values';
import * as actions from './actions';
import { type Action, root } from './actions';
import { type Effect, takeEvery, takeLatest } from './effects';
import { handleMinimarketLogin, handleZunoLogin, handleZunoPointEngineLogin } from './signOns';
import { storage } from './storage';
import type { AppDispatch } from './store';

const { keyChain } = AppConstants;
const upgradeNotice =
  'Welcome back! We have upgraded our Kestrel App Security to ensure you receive the best privacy experience while using our App.';

/** The screen that a person who signed in was heading for; the first marker that is set decides. */
export function afterSignIn(markers: ReturnMarkers): string {
  if (markers.kestrel || markers.ProductDetail) return 'ProductDetail';
  if (markers.cartScreen) return 'Cart';
  if (markers.ChatList) return 'ChatList';
  if (markers.history) return 'PurchaseHistory';
  if (markers.wishList) return 'wishList';
  return 'SuperAppLoading';
}

/** Keeps the answer of a sign-in as the session, on the device and in the store. */
async function openSession(
  session: LoginSession,
  succeeded: (session: LoginSession) => Action,
  dispatch: AppDispatch,
) {
  const { tempPassword: _, ...stored } = session;
  const { userId, msisdn } = session.user;
  checkpoint(userId, session.token).catch(() => {});
  void storage.writeJson('superUser', stored);
  void storage.write('token', session.token);
  void storage.writeJson('superToken', session.token);
  void storage.write('userId', String(userId));
  void storage.write('MSISDN', String(msisdn));
  await storage.writeJson(keyChain.tarvoId, session.token);
  dispatch(root.addUserInfo(session));
  dispatch(succeeded(session));
}

/** Forgets the person: on the device, in the store, and by a fresh start in all that is on screen. */
export async function endSession(dispatch: AppDispatch) {
  const pushToken = await storage.readJson<string>(keyChain.firebase);
  if (pushToken) await sessionApi.removeDeviceToken({ device_token: pushToken }).catch(() => {});

  dispatch(root.updateTARVOIDUserInfo(null));
  dispatch(root.updateKestrelAccountInfo(null));
  dispatch(root.addUserInfo(null));
  dispatch(root.updateUserAvatar(null));
  dispatch(root.updateEventsData(null));
  dispatch(root.updateIsFloatingEventIconShowApi(false));
  await storage.removeSession();
  await restartApp();
}

/** A server's fault is told; a refusal by status, or no answer at all, ends without a dialog. */
function reportFailure(failure: unknown, dispatch: AppDispatch) {
  const status = (failure as { response?: { status?: number } })?.response?.status;
  if (status && (status < 400 || status >= 500)) {
    dispatch(actions.setError(extractExceptionMessage(failure)));
  }
}

interface SignIn<Data> {
  request: (data: Data) => Promise<LoginSession>;
  succeeded: (session: LoginSession) => Action;
  failed: () => Action;
  /** The text for an answer that carries `errors`. */
  refusal?: (data: Data) => string;
}

/** One road for all four ways to sign in. */
function signIn<Data extends object>(way: SignIn<Data>): Effect {
  return async ({ data }, { dispatch, signal }) => {
    const refuse = (text: string) => {
      dispatch(actions.loadingReset());
      dispatch(way.failed());
      dispatch(actions.setError(text));
    };
    const ownAccount = way.succeeded === actions.loginSuccess;

    dispatch(actions.loadingLoad());
    try {
      const session = await way.request(data);
      if (signal.aborted) return;
      if (session.errors?.length) return refuse(translate(way.refusal?.(data) ?? '200'));
      if (ownAccount && session.resetPassword === false) {
        dispatch(actions.loadingReset());
        dispatch(actions.setWarning(upgradeNotice));
        return;
      }
      if (!hasCode(session.message, 7051)) return refuse(codeText(session.message));

      if (ownAccount) dispatch(root.updateFullyLoadedApp());
      const temporary =
        session.user.status === 4 ? { tempPassword: data['password' as never] } : {};
      await openSession({ ...session, kestrel: {}, ...temporary }, way.succeeded, dispatch);
      await handleZunoPointEngineLogin(session);
      await handleZunoLogin(session, dispatch);
      if (ownAccount) await handleMinimarketLogin(session, dispatch);
      else dispatch(actions.loadingReset());
      if (!signal.aborted) NavigationService.navigate(ownAccount ? afterSignIn(data) : 'SuperMain');
    } catch (failure) {
      if (signal.aborted) return;
      dispatch(actions.loadingReset());
      dispatch(way.failed());
      reportFailure(failure, dispatch);
    }
  };
}

const byEmail = (data: object) => 'email' in data && 'password' in data;

const handleLogin = signIn({
  request: (data: MobileSignIn) =>
    (byEmail(data)
      ? authApi.login(data as never)
      : authApi.loginMobile(data)) as Promise<LoginSession>,
  succeeded: actions.loginSuccess,
  failed: actions.loginFail,
  refusal: (data) => (byEmail(data) ? '200' : 'otpLength'),
});

const handleLogout: Effect = async (_, { dispatch }) => {
  const refuse = (text: string) => {
    dispatch(actions.loadingReset());
    dispatch(actions.logoutFail());
    dispatch(actions.setError(text));
  };
  dispatch(actions.loadingLoad());
  try {
    const { errors, message } = await authApi.logoutSuperApp();
    if (errors?.length) return refuse(translate('200'));
    if (!hasCode(message, 7105, 5006)) return refuse(codeText(message));
    await endSession(dispatch);
  } catch (failure) {
    // The server no longer knows the session: the person is signed out already.
    if ((failure as { response?: { status?: number } }).response?.status === 401) {
      return endSession(dispatch);
    }
    dispatch(actions.loadingReset());
    dispatch(actions.logoutFail());
    reportFailure(failure, dispatch);
  }
};

/** After every sign-in, a restored one included, the session is kept without what opens it. */
const keepSession: Effect = async ({ login }, { dispatch }) => {
  const { token: _, refreshToken: __, tempPassword: ___, ...session } = login as LoginSession;
  dispatch(actions.loadingLoad());
  await storage.writeJson(keyChain.userSelfcare, session);
  dispatch(actions.loadingReset());
};

export function watchSession() {
  takeLatest(actions.LOGIN.REQUEST, handleLogin);
  takeEvery(actions.LOGIN.SUCCESS, keepSession);
  takeLatest(actions.LOGIN.RESET, (_, { dispatch }) => endSession(dispatch));
  takeLatest(actions.LOGOUT.REQUEST, handleLogout);
}
