import { displayNotification } from '../host/notifications';
import { logError } from '../utils/logError';
import { CHANNEL } from './NotificationService';

interface LocalNotification {
  title?: string;
  body?: string;
  /** The link that a press opens. */
  url?: string;
}

export function showLocalNotification({ title = '', body = '', url = '' }: LocalNotification): void {
  displayNotification({ channelId: CHANNEL.id, title, body, data: { type: 'localNotification', url } }).catch(
    (error) => logError('Unable to show a notification', error),
  );
}
