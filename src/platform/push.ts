import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import { AppState, Platform } from 'react-native';

/** A push message, always in this form, wherever the service has put its parts. */
export interface PushPayload {
  title?: string;
  body?: string;
  action?: string;
  id?: string;
  /** Decides which screen the message opens. */
  dl?: string;
}

export interface PushListeners {
  /** A message has arrived while the app is in front. */
  onMessage: (message: PushPayload) => void;
  /** The user has opened a message. This may have started the app. */
  onOpened: (message: PushPayload) => void;
  /**
   * Resolves to false for a message that was opened before. Android reports the message that launched the
   * app once more, if the system has ended the app and the user comes back.
   */
  isNew: (identifier: string) => Promise<boolean>;
}

const text = (value: unknown) => (value == null || value === '' ? undefined : String(value));

const fromService = ({ trigger }: Notifications.NotificationRequest) =>
  (trigger as { type?: string } | null)?.type === 'push';

/** On iOS the data of a service's message is in its trigger. */
const contentOf = ({ content, trigger }: Notifications.NotificationRequest): Content => ({
  ...content,
  data: content.data ?? (trigger as { payload?: Content['data'] } | null)?.payload,
});

interface Content {
  title?: unknown;
  body?: unknown;
  data?: Record<string, unknown> | null;
}

function read({ title, body, data }: Content): PushPayload {
  return {
    ...data,
    // If Android has shown the message itself, only the data is left.
    title: text(title ?? data?.title),
    body: text(body ?? data?.body),
    action: text(data?.action),
    id: text(data?.id),
    dl: text(data?.dl),
  };
}

/**
 * Android shows nothing without a channel. The phone's settings list each channel as a kind of messages, so all
 * messages share one.
 */
const channelId = 'messages';

async function makeChannel() {
  if (Platform.OS !== 'android') return;
  const importance = Notifications.AndroidImportance.HIGH;
  await Notifications.setNotificationChannelAsync(channelId, { name: 'Messages', importance });
}

/** Shows a message in the phone's notification list. */
export async function postNotification(message: PushPayload, identifier?: string) {
  const { title, body } = message;
  await makeChannel();
  await Notifications.scheduleNotificationAsync({
    identifier,
    content: { title, body, data: { ...message }, sound: true },
    trigger: Platform.OS === 'android' ? { channelId } : null,
  });
}

/** Returns a function that unsubscribes. */
export function watchPush({ onMessage, onOpened, isNew }: PushListeners) {
  void makeChannel().catch(() => {});
  // While the app is in front, it shows the service's messages itself.
  Notifications.setNotificationHandler({
    async handleNotification({ request }) {
      const shown = !fromService(request);
      return {
        shouldShowBanner: shown,
        shouldShowList: shown,
        shouldPlaySound: shown,
        shouldSetBadge: false,
      };
    },
  });

  let latest: string | undefined;
  const open = async ({ notification: { request } }: Notifications.NotificationResponse) => {
    // The message that started the app is both stored and reported.
    if (request.identifier === latest) return;
    latest = request.identifier;
    if (!(await isNew(latest))) return;
    onOpened(read(contentOf(request)));
  };
  const subscriptions = [
    Notifications.addNotificationReceivedListener(({ request }) => {
      if (fromService(request)) onMessage(read(contentOf(request)));
    }),
    Notifications.addNotificationResponseReceivedListener((response) => void open(response)),
  ];
  const launch = Notifications.getLastNotificationResponse();
  if (launch) void open(launch);
  Notifications.clearLastNotificationResponse();
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

const isAllowed = ({ granted, ios }: Notifications.NotificationPermissionsStatus) =>
  granted || ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;

/** Returns the address of this device for the push service. Undefined when the user wants no messages. */
export async function subscribeToPush(topics: string[]): Promise<string | undefined> {
  const allowed =
    isAllowed(await Notifications.getPermissionsAsync()) ||
    isAllowed(await Notifications.requestPermissionsAsync());
  if (!allowed) return undefined;
  const { data } = await Notifications.getDevicePushTokenAsync();
  if (Platform.OS === 'android') {
    await Promise.allSettled(topics.map(Notifications.subscribeToTopicAsync));
  }
  return String(data);
}

/** Makes the device's address for push messages invalid, even when the server could not be told. */
export const forgetDevice = () => Notifications.unregisterForNotificationsAsync().catch(() => {});

const backgroundTask = 'push-message';

interface Arrived {
  /** Missing when the service has sent only data, which no phone shows by itself. */
  notification?: object | null;
  data?: Record<string, unknown>;
  messageId?: string;
}

/** Shows messages that arrive as data while no screen exists. Called once, when the app's code is loaded. */
export function handleBackgroundPush() {
  TaskManager.defineTask<Arrived>(backgroundTask, async ({ data: arrived }) => {
    const { notification, data, messageId } = arrived ?? {};
    if (notification || !data || 'actionIdentifier' in arrived) return;
    if (AppState.currentState === 'active') return;
    await postNotification(read({ ...data, data }), messageId);
  });
  // Expo Go receives no push messages. The app works without them.
  Notifications.registerTaskAsync(backgroundTask).catch(() => {});
}
