/*
 * Simulates push and local notifications, the shade that shows them and the tasks that run on a
 * push. Both kinds pass through `present`, which either fills the shade itself or asks the app's
 * handler, depending on `lifecycle.isInBackground`. In the second case the notification waits in
 * `awaitingHandler` until the app answers with its id. A push also runs the registered tasks,
 * whose names are kept on `disk`. Tests drive it all with the returned controls.
 */
import { randomUUID } from 'node:crypto';
import type { Android } from '../runtime/Android.ts';
import { recorded } from '../runtime/NativeModules.ts';
import type { Permissions } from './permissions.ts';

/**
 * Stands for a press on the notification itself and not on one of its buttons.
 */
const DEFAULT_ACTION = 'expo.modules.notifications.actions.DEFAULT';
const TASK_EVENT = 'TaskManager.executeTask';

type Content = { title?: string; body?: string; data?: object };
type Notification = {
  date: number;
  request: { identifier: string; content: Content; trigger: object | null };
};
type PushMessage = { data: Record<string, string>; notification?: { title: string; body: string } };

function installTasks({ disk: { backgroundTasks }, modules }: Android) {
  modules.expo('ExpoTaskManager', {
    EVENT_NAME: TASK_EVENT,
    isAvailableAsync: () => true,
    isTaskRegisteredAsync: (name: string) => backgroundTasks.has(name),
    ...recorded('notifyTaskFinishedAsync', 'unregisterTaskAsync'),
  });
  modules.expo('ExpoBackgroundNotificationTasksModule', {
    registerTaskAsync: (name: string) => void backgroundTasks.add(name),
    unregisterTaskAsync: (name: string) => void backgroundTasks.delete(name),
  });
  // Every registered task gets its own event with a fresh id but the same data. With no task
  // registered, nothing is emitted.
  return (data: object) => {
    for (const taskName of backgroundTasks) {
      const executionInfo = { eventId: randomUUID(), taskName };
      modules.emitFrom(modules.expoModules.ExpoTaskManager, TASK_EVENT, { data, error: null, executionInfo });
    }
  };
}

/** Push messages, local notifications and their background task. */
export function installNotifications(
  android: Android,
  permissions: Permissions,
  lifecycle: { isInBackground: boolean },
) {
  const { modules } = android;
  const runTasks = installTasks(android);
  const shown = new Map<string, Notification>();
  const awaitingHandler = new Map<string, Notification>();
  // Keeps the latest press, so that an app which wasn't listening yet can still ask for it.
  let lastResponse: object | null = null;

  const create = (
    content: Content,
    trigger: object | null,
    identifier: string = randomUUID(),
  ): Notification => ({
    date: Date.now(),
    request: { identifier, content, trigger },
  });

  /** In the foreground the app's handler decides whether a notification is shown. */
  function present(notification: Notification): void {
    const id = notification.request.identifier;
    // In the background no handler is asked. A push with only data has neither title nor body, so
    // it leaves nothing in the shade.
    if (lifecycle.isInBackground) {
      if (notification.request.content.title || notification.request.content.body)
        shown.set(id, notification);
      return;
    }
    // Stored before the events go out, because the handler's answer brings back only the id.
    awaitingHandler.set(id, notification);
    modules.emit('ExpoNotificationsEmitter', 'onDidReceiveNotification', notification);
    modules.emit('ExpoNotificationsHandlerModule', 'onHandleNotification', { id, notification });
  }

  modules.expo('ExpoNotificationPermissionsModule', permissions.expoFunctions('POST_NOTIFICATIONS'));
  modules.expo('ExpoPushTokenManager', {
    getDevicePushTokenAsync: () => 'sample-push-token',
    ...recorded('unregisterForNotificationsAsync'),
  });
  modules.expo('NotificationsServerRegistrationModule', { getRegistrationInfoAsync: () => null });
  modules.expo('ExpoBadgeModule', { setBadgeCountAsync: () => true });
  modules.expo(
    'ExpoNotificationChannelManager',
    recorded('setNotificationChannelAsync', 'deleteNotificationChannelAsync'),
  );
  modules.expo('ExpoNotificationCategoriesModule', recorded('setNotificationCategoryAsync'));
  modules.expo('ExpoNotificationsEmitter', {
    getLastNotificationResponse: () => lastResponse,
    clearLastNotificationResponse: () => void (lastResponse = null),
  });
  modules.expo('ExpoNotificationsHandlerModule', {
    handleNotificationAsync(id: string, { shouldShowList }: { shouldShowList: boolean }) {
      const notification = awaitingHandler.get(id);
      // An unknown id, or an answer without `shouldShowList`, leaves the shade as it is.
      if (notification && shouldShowList) shown.set(id, notification);
    },
  });
  modules.expo('ExpoNotificationScheduler', {
    // The trigger is only recorded: the notification is presented at once and not at a later time.
    // Reusing an id replaces the earlier notification in the shade.
    scheduleNotificationAsync(id: string, content: Content, trigger: object | null) {
      present(create(content, trigger, id));
      return id;
    },
  });
  modules.expo('ExpoNotificationPresenter', {
    getPresentedNotificationsAsync: () => [...shown.values()],
    dismissNotificationAsync: (id: string) => void shown.delete(id),
    dismissAllNotificationsAsync: () => shown.clear(),
  });

  return {
    /** What the notification shade holds. */
    get shown(): Notification[] {
      return [...shown.values()];
    },
    receivePush(message: PushMessage) {
      // The `null` holds unless the message brings a notification of its own, so the field is
      // there for tasks to read.
      const remoteMessage = { notification: null, ...message };
      // Without a notification the spread adds nothing: `{ data: { a: '1' } }` becomes content
      // with `data` alone.
      present(create({ ...message.notification, data: message.data }, { type: 'push', remoteMessage }));
      // Tasks run in the foreground too, and after the notification was presented.
      runTasks(remoteMessage);
    },
    /** Presses a notification or one of its buttons. Before the start, it is the press that launches the app. */
    press(notification: Notification, actionIdentifier = DEFAULT_ACTION) {
      // A pressed notification leaves the shade, whichever button was used.
      shown.delete(notification.request.identifier);
      // Set before the event, so a listener that asks for the last response gets this one.
      lastResponse = { actionIdentifier, notification };
      modules.emit('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', lastResponse);
    },
    renewToken: (devicePushToken: string) =>
      modules.emit('ExpoPushTokenManager', 'onDevicePushToken', { devicePushToken }),
  };
}
