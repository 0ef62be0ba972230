import { whenTokenRefused } from '#/api/client';
import { sessionOf } from '#/api/sessionApi';
import { ask } from '#/utils/dialog';
import { paymentsEnded } from '#/hooks/onePayment';
import { translate } from '#/i18n/i18n';
import { appState, watchAppState } from '#/platform/appState';
import { loginReset } from '#/store/actions';
import { isSignedIn } from '#/store/selectors';
import { storage } from '#/store/storage';
import { getStore } from '#/store/store';

/** The question itself may be refused, which must not bring up the same question. */
const askServer = sessionOf({ read: () => getStore()!.getState().auth.token?.accessToken });

const interval = 45 * 60 * 1000;

let sessionRefreshTimer: ReturnType<typeof setInterval> | undefined;
let checking: Promise<boolean> | undefined;
let pendingAlert = false;
let asking = false;

/** Checks the session every 45 minutes; a second call starts no second timer, and a guest has none. */
export function runTimer() {
  if (!isSignedIn(getStore()!.getState())) return;
  sessionRefreshTimer ??= setInterval(() => void check(), interval);
}

function stopTimer() {
  clearInterval(sessionRefreshTimer);
  sessionRefreshTimer = undefined;
}

/** Asks whether the session still lives. Resolves to yes when it is over, and the person is told. */
const check = (): Promise<boolean> =>
  (checking ??= isOver().finally(() => {
    checking = undefined;
  }));

async function isOver() {
  if (!isSignedIn(getStore()!.getState())) return false;
  if (asking || pendingAlert) return true;
  const good = await askServer.refreshToken().catch(() => null);
  // Only a plain no says that the session is over; no answer says nothing.
  if (good || good == null) return false;
  if (appState() === 'active') void refreshTokenAlert();
  else pendingAlert = true;
  return true;
}

async function refreshTokenAlert() {
  if (asking) return;
  asking = true;
  // The restart that follows would take the word of how a payment went with it.
  await paymentsEnded();
  await ask({
    status: 4,
    title: translate('Warning'),
    text: translate('SessionExpired'),
    buttons: [translate('OK')],
  });
  asking = false;
  stopTimer();
  await storage.write('signInNext', 'yes');
  getStore()!.dispatch(loginReset());
}

/**
 * A session that the server has ended is told as soon as a request finds out, and one that expired
 * in the background when the app comes back.
 */
export function watchSessionTimer() {
  whenTokenRefused(check);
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
