import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import { AppState, Platform } from 'react-native';

/** A push message, wherever the service has put its parts. */
export interface PushMessage {
  title?: string;
  body?: string;
  action?: string;
  id?: string;
  /** The word that says which screen the message leads to. */
  dl?: string;
}

export interface PushListeners {
  /** A message came in while the app is in front. */
  onMessage: (message: PushMessage) => void;
  /** The person opened a message of the service, perhaps to start the app. */
  onOpened: (message: PushMessage) => void;
  /** The person opened a notification that the app itself had posted. */
  onLocalOpened: (message: PushMessage) => void;
  /**
   * Whether the message has not been opened before. Android hands over the one that launched the app again
   * when the person comes back after the system has ended the app.
   */
  isNew: (identifier: string) => Promise<boolean>;
}

const text = (value: unknown) => (value == null || value === '' ? undefined : String(value));

const fromService = ({ trigger }: Notifications.NotificationRequest) =>
  (trigger as { type?: string } | null)?.type === 'push';

/** iOS leaves what a message of the service carries in its trigger. */
const contentOf = ({ content, trigger }: Notifications.NotificationRequest): Content => ({
  ...content,
  data: content.data ?? (trigger as { payload?: Content['data'] } | null)?.payload,
});

interface Content {
  title?: unknown;
  body?: unknown;
  data?: Record<string, unknown> | null;
}

function read({ title, body, data }: Content): PushMessage {
  return {
    // Of a message that Android has shown itself only the data comes back.
    title: text(title ?? data?.title),
    body: text(body ?? data?.body),
    action: text(data?.action),
    id: text(data?.id),
    dl: text(data?.dl),
  };
}

/** Shows a message in the phone's own list. Android shows nothing that has no channel. */
export async function postNotification(message: PushMessage, identifier?: string) {
  const { title, body, id: channelId = 'messages' } = message;
  if (Platform.OS === 'android') {
    const importance = Notifications.AndroidImportance.HIGH;
    await Notifications.setNotificationChannelAsync(channelId, { name: channelId, importance });
  }
  await Notifications.scheduleNotificationAsync({
    identifier,
    content: { title, body, data: { ...message }, sound: true },
    trigger: Platform.OS === 'android' ? { channelId } : null,
  });
}

/** Gives the way to stop. */
export function watchPush({ onMessage, onOpened, onLocalOpened, isNew }: PushListeners) {
  // The app shows a message of the service itself while it is in front.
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
    // What started the app is both kept and announced.
    if (request.identifier === latest) return;
    latest = request.identifier;
    if (!(await isNew(latest))) return;
    (fromService(request) ? onOpened : onLocalOpened)(read(contentOf(request)));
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

/** The address of this device for the push service; nothing when the person wants no messages. */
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

/** The address of this device no longer leads here, even when nobody could be told. */
export const forgetDevice = () => Notifications.unregisterForNotificationsAsync().catch(() => {});

const backgroundTask = 'push-message';

interface Arrived {
  /** Absent when the service sent data alone, which no phone shows by itself. */
  notification?: object | null;
  data?: Record<string, unknown>;
  messageId?: string;
}

/** Posts what arrives as data while no screen exists. Called once, as the app's code is loaded. */
export function handleBackgroundPush() {
  TaskManager.defineTask<Arrived>(backgroundTask, async ({ data: arrived }) => {
    const { notification, data, messageId } = arrived ?? {};
    if (notification || !data || 'actionIdentifier' in arrived) return;
    if (AppState.currentState === 'active') return;
    await postNotification(read({ ...data, data }), messageId);
  });
  // Expo Go takes no push messages; the app works without them.
  Notifications.registerTaskAsync(backgroundTask).catch(() => {});
}
