import { requestNotificationPermission } from '../device/devicePermissionHelpers';
import { createChannel, deleteChannel } from '../host/notifications';
import { getPushToken, onPushToken } from '../host/push';
import { dispatch } from '../state/access';
import { logError } from '../utils/logError';
import { DeviceActions } from './DeviceActions';

const FORMER_CHANNEL = 'custom_notification_channel';
export const CHANNEL = {
  id: 'orva_notification_channel',
  name: 'Orva Mobile Notifications',
  description: 'Orva Mobile Notifications',
  sound: 'complete.mp3',
};

const keepToken = (fcmToken: string): void => {
  dispatch({ type: DeviceActions.LOAD_FCM_TOKEN, fcmToken });
};

let isFollowingToken = false;

/** Empty when the device has none; then the service is told of no device. */
async function getFcmToken(): Promise<string> {
  try {
    return await getPushToken();
  } catch (error) {
    logError('Error retrieving FCM token', error);
    return '';
  }
}

/** Lets the service reach this device. The session flow registers each token that it is handed. */
async function init(): Promise<void> {
  await requestNotificationPermission();
  keepToken(await getFcmToken());
  if (!isFollowingToken) onPushToken(keepToken);
  isFollowingToken = true;
  deleteChannel(FORMER_CHANNEL).catch((error) =>
    logError('Unable to remove custom notification channel', error),
  );
  await createChannel(CHANNEL);
}

export const NotificationService = { getFcmToken, init };
