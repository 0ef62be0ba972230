import { authorizeWith, sessionOver } from '#/api/client';
import { translate } from '#/i18n/i18n';
import { appState, watchAppState } from '#/platform/appState';
import { loginReset } from '#/store/actions';
import { isSignedIn } from '#/store/selectors';
import { getStore, sessionToken } from '#/store/store';
import { refreshTokenStep } from '#/store/tokens';
import { ask } from '#/utils/dialog';
import { paymentsEnded } from '#/utils/onePayment';
import { together } from '#/utils/together';

const interval = 45 * 60 * 1000;

let sessionRefreshTimer: ReturnType<typeof setInterval> | undefined;
/** The session has expired in the background. The user is told when the app comes back. */
let pendingAlert = false;
/** The user is being told. */
let telling = false;

/** Checks the session every 45 minutes. A second call starts no second timer, and a guest needs none. */
export function runTimer() {
  if (!isSignedIn(getStore()!.getState())) return;
  sessionRefreshTimer ??= setInterval(() => void check().catch(() => {}), interval);
}

function stopTimer() {
  clearInterval(sessionRefreshTimer);
  sessionRefreshTimer = undefined;
}

/**
 * Renews the session, once for all who ask at the same time. Resolves to true when it has expired; the user
 * is then told. Fails without an answer, and so does the request that needed the new token.
 */
const check = together(async () => {
  if (!isSignedIn(getStore()!.getState())) return false;
  if (telling || pendingAlert) return true;
  if (await refreshTokenStep()) return false;
  if (appState() === 'active') void refreshTokenAlert();
  else pendingAlert = true;
  return true;
});

/** Tells the user that the session has expired, then ends it, which restarts the app. */
async function refreshTokenAlert() {
  if (telling) return;
  telling = true;
  // Wait for open payments first, or the user would never see how they ended.
  await paymentsEnded();
  await ask({
    kind: 'warning',
    title: translate('Warning'),
    text: translate('SessionExpired'),
    buttons: [translate('OK')],
    about: 'app',
  });
  telling = false;
  stopTimer();
  getStore()!.dispatch(loginReset());
}

/**
 * Tells the user when the session has ended: as soon as a request is refused or, if it expired in the
 * background, when the app comes back.
 */
export function watchSessionTimer() {
  authorizeWith('session', {
    read: sessionToken,
    async renew(refused) {
      // Another request may have brought a new token meanwhile.
      if (sessionToken() === refused && (await check())) throw sessionOver;
      // Some services extend the session and keep its token.
      return sessionToken();
    },
  });
  const stop = watchAppState((state) => {
    if (!pendingAlert || state !== 'active') return;
    pendingAlert = false;
    void refreshTokenAlert();
  });
  return () => {
    stop();
    stopTimer();
  };
}
