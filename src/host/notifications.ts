/*
 * Connects the app to expo-notifications: it turns incoming pushes and presses into the app's own
 * types, and passes local notifications, channels and categories on to the system. A push can
 * reach both the received listener and the background task, and the task stays silent while the
 * app is active. Presses from the event, the task and the launch go through `takePress`, whose
 * module-wide set lets the first report through and turns repeats into null.
 */
import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  AndroidImportance,
  clearLastNotificationResponse,
  DEFAULT_ACTION_IDENTIFIER,
  deleteNotificationChannelAsync,
  dismissAllNotificationsAsync,
  dismissNotificationAsync,
  getLastNotificationResponse,
  registerTaskAsync,
  scheduleNotificationAsync,
  setNotificationCategoryAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
  type Notification,
  type NotificationResponse,
  type PushNotificationTrigger,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { getAppState } from './appState';
import {
  DEFAULT_ACTION,
  type LocalNotification,
  type NotificationCategory,
  type NotificationChannel,
  type NotificationListeners,
  type NotificationPress,
  type PushMessage,
} from './notificationTypes';

const BACKGROUND_TASK = 'orva-background-notification';

type RemoteMessage = NonNullable<PushNotificationTrigger['remoteMessage']>;

const pushTriggerOf = ({ request: { trigger } }: Notification): PushNotificationTrigger | null =>
  trigger && 'type' in trigger && trigger.type === 'push' ? trigger : null;

function toMessage({ data: fields, notification }: RemoteMessage): PushMessage {
  // `dataString` is added by expo-notifications.
  const { dataString: _dataString, ...data } = fields;
  // A data-only push yields a message without the `notification` key, not one with empty texts.
  if (!notification) return { data };
  const { title, body, sound } = notification;
  return { data, notification: { title: title ?? '', body: body ?? '', sound: sound ?? undefined } };
}

const reportedPresses = new Set<string>();

/** One press can arrive as an event, as a background task and as the launch response. Only the first counts. */
function takePress(response: NotificationResponse | null): NotificationPress | null {
  if (!response) return null;
  const { actionIdentifier, notification } = response;
  // The action is part of the key, as one notification can have several buttons: pressing
  // `markAsComplete` on the notification `local` dated 1 gives `local 1 markAsComplete`.
  const key = `${notification.request.identifier} ${notification.date} ${actionIdentifier}`;
  if (reportedPresses.has(key)) return null;
  reportedPresses.add(key);
  clearLastNotificationResponse();
  return {
    notificationId: notification.request.identifier,
    actionId: actionIdentifier === DEFAULT_ACTION_IDENTIFIER ? DEFAULT_ACTION : actionIdentifier,
    data: notification.request.content.data ?? {},
    isPush: pushTriggerOf(notification) !== null,
  };
}

/** The press that launched the app, unless `onPress` has already reported it. */
export const getLaunchPress = async (): Promise<NotificationPress | null> =>
  takePress(getLastNotificationResponse());

/** Call it once, while the entry script loads: a process that a push has started mounts no component. */
export async function listenToNotifications(listeners: NotificationListeners): Promise<void> {
  const reportPress = (response: NotificationResponse | null) => {
    const press = takePress(response);
    // Returns the listener's result, so that the task can await the work that a press starts.
    return press && listeners.onPress(press);
  };

  setNotificationHandler({
    handleNotification: async (notification) => {
      // With the app in front, a push is left to the app to present, while a notification that the
      // app displayed itself shows and sounds.
      const isLocal = !pushTriggerOf(notification);
      return {
        shouldShowBanner: isLocal,
        shouldShowList: isLocal,
        shouldPlaySound: isLocal,
        shouldSetBadge: false,
      };
    },
  });
  addNotificationReceivedListener((notification) => {
    const message = pushTriggerOf(notification)?.remoteMessage;
    if (message) listeners.onForegroundMessage(toMessage(message));
  });
  addNotificationResponseReceivedListener(reportPress);

  // The task also runs for foreground messages, and for action buttons that don't open the app.
  defineTask<RemoteMessage | NotificationResponse>(BACKGROUND_TASK, async ({ data }) => {
    // The data serves only to tell a press from a message. The response itself is read from Expo,
    // and one already counted gives null, with nothing to await.
    if ('actionIdentifier' in data) await reportPress(getLastNotificationResponse());
    else if (getAppState() !== 'active') await listeners.onBackgroundMessage(toMessage(data));
  });
  // This is the function's first await: handlers and task are in place before it yields, and the
  // task is defined before it is registered under the same name.
  await registerTaskAsync(BACKGROUND_TASK);
}

export async function displayNotification(notification: LocalNotification): Promise<void> {
  const { channelId, category, sound, ...content } = notification;
  // An absent or empty `sound` becomes true, the default sound, and without a category the key is
  // left out altogether.
  await scheduleNotificationAsync({
    content: { ...content, ...(category && { categoryIdentifier: category }), sound: sound || true },
    trigger: { channelId },
  });
}

export const cancelNotification = (id: string): Promise<void> => dismissNotificationAsync(id);

export const cancelAllNotifications = (): Promise<void> => dismissAllNotificationsAsync();

/** The channel's notifications sound and show at once; the user may change that in the system settings. */
export async function createChannel({ id, ...channel }: NotificationChannel): Promise<void> {
  // `importance` comes after the spread, so a value in `channel` could not override it.
  await setNotificationChannelAsync(id, { ...channel, importance: AndroidImportance.HIGH });
}

export const deleteChannel = (id: string): Promise<void> => deleteNotificationChannelAsync(id);

export async function setCategories(categories: NotificationCategory[]): Promise<void> {
  for (const { id, actions } of categories) {
    // Set one after another: a rejection leaves the earlier categories set and the later ones
    // untouched.
    await setNotificationCategoryAsync(
      id,
      actions.map((action) => ({
        identifier: action.id,
        buttonTitle: action.title,
        options: { opensAppToForeground: action.opensApp },
      })),
    );
  }
}
