import { displayNotification } from '../host/notifications';
import type { PushMessage } from '../host/notificationTypes';
import { colors } from '../theme/DesignSystem';
import { logError } from '../utils/logError';
import { CHANNEL, NotificationTypes } from './notificationConstants';
import { asText } from './payloadFields';

/** The system shows no push while the app is in the foreground, so the app does. */
export function showNotification({ data, notification, category }: PushMessage): void {
  if (!data || !notification) return;
  displayNotification({
    channelId: CHANNEL.id,
    title: asText(notification.title) ?? '',
    body: asText(notification.body) ?? '',
    sound: asText(notification.sound),
    color: colors.colorGreenOrva,
    category,
    data,
  }).catch((error) => logError('Unable to show a notification', error));
}

interface LocalNotification {
  title?: string;
  body?: string;
  /** The link that a press opens. */
  url?: string;
}

export const showLocalNotification = ({ title, body, url = '' }: LocalNotification): void =>
  showNotification({
    notification: { title, body },
    data: { type: NotificationTypes.LOCAL_NOTIFICATION, url },
  });
