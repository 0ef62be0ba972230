import { postNotification, type PushPayload, watchPush } from '#/platform/push';
import { root } from '#/store/actions';
import { storage } from '#/store/storage';
import { getStore } from '#/store/store';
import { ask } from '#/utils/dialog';
import { openFromOutside } from './openFromOutside';

/** The route that a message opens. */
export function routeOfPush(dl = '') {
  if (dl.includes('new')) return 'news';
  return dl.includes('miniMarket') ? 'ChatList' : dl;
}

/** A message may name a route that the app doesn't have. It opens nothing then. */
export const openPush = ({ dl, id = '0' }: PushPayload) =>
  void openFromOutside(routeOfPush(dl) as RouteName, { id });

/** Shows a message that the user has opened: its screen, or first its text. */
async function showAlert(message: PushPayload) {
  const route = routeOfPush(message.dl);
  if (route === 'news') return openPush(message);
  if (route === 'ChatList') return;
  const { title, body: text } = message;
  const buttons: [string, string] = ['Open', 'Close'];
  if ((await ask({ title, text, buttons, about: 'app' })) === 0) openPush(message);
}

/** Handles push messages as long as the app runs. `show` draws a message over the screens. */
export function listenToPush(show: (message: PushPayload) => void) {
  const { dispatch, getState } = getStore()!;
  const isLoaded = () => getState().root.fullyLoadedApp;
  /** Keeps the message until the home screen can show it. */
  const park = ({ title, body, action, dl, id }: PushPayload) =>
    dispatch(root.updatePendingNotification({ title, body, action: action ?? dl, id }));

  return watchPush({
    onMessage(message) {
      if (!message.title && !message.body) return;
      if (isLoaded()) show(message);
      else void postNotification(message).catch(() => {});

      const inInbox = routeOfPush(message.dl) === 'Message' && isLoaded();
      if (inInbox || message.dl?.includes('Inbox')) dispatch(root.updateMessageCounters(1));
    },
    onOpened(message) {
      if (isLoaded()) void showAlert(message);
      else park(message);
    },
    async isNew(identifier) {
      if ((await storage.read('openedMessage')) === identifier) return false;
      await storage.write('openedMessage', identifier);
      return true;
    },
  });
}
