import type { LoginSession } from '#/api/authApi';
import type { SubscriberLine } from '#/api/dashboardApi';
import { sessionApi } from '#/api/sessionApi';
import { AppConstants } from '#/config/appConstants';
import { loadTexts, translate } from '#/i18n/i18n';
import { appVersion, osType } from '#/platform/device';
import { failureText, Refusal } from '#/utils/answers';
import { codeText, failedResponseMessage } from '#/utils/messages';
import { NavigationService } from '#/utils/navigationService';
import { isNo, isYes } from '#/utils/values';
import * as actions from './actions';
import { startupBexaLogin } from './bexaSession';
import { type Effect, takeLatest } from './effects';
import { loadLines } from './lines';
import { checkPermission } from './pushAddress';
import { handleZunoLogin, marketToken } from './signOns';
import { storage } from './storage';
import type { AppDispatch } from './store';

const { keyChain } = AppConstants;

/** Shows the notice of a maintenance that is under way. */
async function tellMaintenance(dispatch: AppDispatch) {
  const { status, data } = await sessionApi.getMaintenance(null);
  if (isYes(status) && data) dispatch(actions.setWarning(data.message.plain));
}

const languages: Record<string, string> = { ENG: 'en', CHN: 'ch' };

/** Switches to the language that the user has chosen, or else to the language of their line. */
async function chooseLanguage(line: SubscriberLine, dispatch: AppDispatch) {
  const chosen = await storage.readJson<string>(keyChain.defaultLanguage);
  const code = chosen ?? languages[line.Language ?? ''];
  if (!code) return;
  await loadTexts(code);
  dispatch(actions.root.updateLanguage(code));
}

async function openFirstScreen({ user }: LoginSession) {
  if (!user.referral_program && !(await storage.read(keyChain.wexo))) {
    await storage.writeJson(keyChain.wexo, true);
    NavigationService.navigate('WEXO');
  } else if (user.has_pin) NavigationService.navigate('HomeSuperApp');
  else NavigationService.navigate('PIN', { setPIN: true });
}

/** Loads what the earlier start screen waits for: the user, their lines and the sign-ons. Reports each step. */
const handleAuthenticator: Effect = async ({ data: options }, { dispatch, getState, signal }) => {
  const tell = (text: string | null) => dispatch(actions.setProgress(text));
  try {
    const token = await storage.readJson<string>(keyChain.tarvoId);
    if (!token) {
      dispatch(actions.authenticatorFail('No token stored.'));
      await tellMaintenance(dispatch).catch(() => {});
      return NavigationService.navigate('SuperAppLoginScreen');
    }
    const kept = await storage.readJson<LoginSession>(keyChain.userSelfcare);
    if (!kept?.user) {
      dispatch(actions.authenticatorFail('No session stored.'));
      return void dispatch(actions.loginReset());
    }
    const session = { ...kept, token };
    dispatch(actions.loginSuccess(session));
    tell(null);

    if (!options?.skipVersion) {
      const { status, data } = await sessionApi.getVersion({
        version: appVersion,
        platform: osType,
      });
      if (isNo(status)) return void dispatch(actions.setAppVersion(data?.latest_version));
    }
    tell('Fetching User Profile ✔');
    const profile = await sessionApi.getProfile({ access_token: token });
    if (!isYes(profile.status) || !profile.data) {
      throw new Refusal(codeText(failedResponseMessage(profile)));
    }
    const { user, kestrel } = profile.data;
    dispatch(actions.root.updateTARVOIDUserInfo({ ...session, user, kestrel }));
    dispatch(actions.root.updateKestrelAccountInfo(kestrel));
    dispatch(actions.root.addUserInfo(user));
    tell('Fetching User Profile ✔✔');
    tell('Fetching Subcriber Profile ✔✔');
    const msisdn = kestrel.number?.msisdn ?? user.MSISDN;
    const { data: found } = await sessionApi.subscriberProfile({ msisdn });
    const line = found?.data;
    if (!line || !isYes(found.status)) {
      return void dispatch(actions.setError(translate('FailedToRetrieveSubscriberProfile')));
    }
    // Only the care line can help with a line that will soon be taken back.
    if (line.State === 'Purged') {
      return void dispatch(actions.setError(translate('ErrorNumberInactive')));
    }
    await loadLines();
    tell('Fetching Subcriber Profile ✔✔✔');
    tell('Authorizing Notification ✔✔✔');
    await checkPermission();
    tell('Authorizing Notification ✔✔✔✔');
    await chooseLanguage(line, dispatch);
    dispatch(actions.getSavedCardsRequest({}));
    tell('Authorizing Minimarket ...');
    await marketToken();
    await startupBexaLogin(dispatch);
    await handleZunoLogin(session, dispatch);
    if (signal.aborted) return;
    dispatch(actions.authenticatorSuccess({ token: getState().auth.token!, login: session }));
    await openFirstScreen(session);
  } catch (failure) {
    const text = failureText(failure);
    dispatch(actions.authenticatorFail(text));
    dispatch(actions.setError(text));
  }
};

export const watchStartup = () => takeLatest(actions.AUTHENTICATOR.LOAD, handleAuthenticator);
