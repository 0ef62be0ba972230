import { AppConfig } from '#/config/appConfig';
import type { PushListeners, PushPayload } from './push';

/**
 * A browser has no push service, so the app asks the stand-in back end for messages. A message that was
 * waiting when the page loaded counts as the one that started the app. A message that arrives while the
 * page is hidden counts as opened when the user returns.
 */

/** A real notification service has no messages for a browser. */
const isStandIn = !process.env.EXPO_PUBLIC_NOTIFICATION_URL;

/** `storage` has the address under this key, too, and removes it with the session. */
const deviceKey = 'superAppFirebaseToken';
const pause = 2000;

let listeners: PushListeners | undefined;
let asking = false;

const isShown = () => document.visibilityState === 'visible';

async function ask(first = true) {
  const device = localStorage.getItem(deviceKey);
  asking = isStandIn && !!device && !!listeners;
  if (!asking) return;

  const wasShown = isShown() && !first;
  const answer = await fetch(`${AppConfig.notificationUrl}push/${device}`).catch(() => undefined);
  if (answer && !answer.ok) return;
  const messages: PushPayload[] = (await answer?.json()) ?? [];
  if (messages.length && !isShown()) {
    await new Promise((back) =>
      document.addEventListener('visibilitychange', back, { once: true }),
    );
  }
  for (const message of messages) {
    if (wasShown) listeners?.onMessage(message);
    else listeners?.onOpened(message);
  }
  setTimeout(() => void ask(false), pause);
}

export function watchPush(on: PushListeners) {
  listeners = on;
  if (!asking) void ask();
  return () => void (listeners = undefined);
}

export async function subscribeToPush(): Promise<string | undefined> {
  if (!isStandIn) return undefined;
  const device = localStorage.getItem(deviceKey) ?? crypto.randomUUID();
  localStorage.setItem(deviceKey, device);
  if (!asking) void ask();
  return device;
}

/** The next user gets another address. */
export const forgetDevice = async () => localStorage.removeItem(deviceKey);

/** Shows a message as a notification of the browser, if the user allows it. */
export async function postNotification(message: PushPayload) {
  if (!('Notification' in window) || Notification.permission !== 'granted') return;
  const notification = new Notification(message.title ?? '', { body: message.body });
  notification.onclick = () => listeners?.onOpened(message);
}

export function handleBackgroundPush() {}
