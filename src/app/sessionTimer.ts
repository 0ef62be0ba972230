import { sessionApi } from '#/api/sessionApi';
import { ask } from '#/hooks/dialog';
import { translate } from '#/i18n/i18n';
import { appState, watchAppState } from '#/platform/appState';
import { loginReset } from '#/store/actions';
import { storage } from '#/store/storage';
import { getStore } from '#/store/store';

const interval = 45 * 60 * 1000;

let sessionRefreshTimer: ReturnType<typeof setInterval> | undefined;
let pendingAlert = false;
let asking = false;

/** Checks the session every 45 minutes; a second call starts no second timer. */
export function runTimer() {
  sessionRefreshTimer ??= setInterval(() => void check(), interval);
}

function stopTimer() {
  clearInterval(sessionRefreshTimer);
  sessionRefreshTimer = undefined;
}

async function check() {
  const good = await sessionApi.refreshToken().catch(() => null);
  // Only a plain no says that the session is over; no answer says nothing.
  if (good || good == null) return;
  if (appState() === 'active') await refreshTokenAlert();
  else if (appState() === 'background') pendingAlert = true;
}

async function refreshTokenAlert() {
  if (asking) return;
  asking = true;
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

/** A session that expired in the background is told when the app comes back. */
export function watchSessionTimer() {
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
