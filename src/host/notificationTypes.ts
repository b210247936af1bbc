/** The action id of a press on the notification itself. */
export const DEFAULT_ACTION = 'default';

/** Comes from outside the app: check each field before use. */
export type NotificationData = Record<string, unknown>;

export interface PushMessage {
  data?: NotificationData;
  /** Absent in a silent message. */
  notification?: { title?: string; body?: string; sound?: string };
  /** The id of the category whose action buttons the notification gets. */
  category?: string;
}

export interface LocalNotification {
  channelId: string;
  title: string;
  body: string;
  /** Comes back with a press. */
  data: NotificationData;
  category?: string;
  color?: string;
  /** A file of `assets/sounds`. From Android 8 on, the channel's sound plays instead. */
  sound?: string;
}

export interface NotificationChannel {
  id: string;
  name: string;
  description: string;
  /** A file of `assets/sounds`. Android keeps the sound that a channel was first created with. */
  sound?: string;
}

export interface NotificationCategory {
  id: string;
  actions: { id: string; title: string; opensApp: boolean }[];
}

export interface NotificationPress {
  notificationId: string;
  actionId: string;
  data: NotificationData;
  /** True when the system showed the notification for a push, false when the app showed it. */
  isPush: boolean;
}

/** A process that was started only for a notification may be stopped once the returned promise has settled. */
export interface NotificationListeners {
  /** The system does not show these: the app does, with `displayNotification`. */
  onForegroundMessage: (message: PushMessage) => unknown;
  /** Silent messages only. Android shows the others itself and hands them to the app when they are pressed. */
  onBackgroundMessage: (message: PushMessage) => unknown;
  onPress: (press: NotificationPress) => unknown;
}
