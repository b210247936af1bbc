/*
 * Connects the host's notification functions to the app. One part gets a push token into the store
 * and sets up the channel and the buttons; the other passes arriving messages and presses to the
 * parsers in NotificationHandler. The listeners don't depend on init having run, while the press
 * that launched the app is fetched separately.
 */
import { untilRequestsEnd } from '../api/runningRequests';
import { requestNotificationPermission } from '../device/devicePermissionHelpers';
import {
  createChannel,
  deleteChannel,
  getLaunchPress,
  listenToNotifications,
  setCategories,
} from '../host/notifications';
import { getPushToken, onPushToken } from '../host/push';
import { translate } from '../i18n/translate';
import { dispatch, getState } from '../state/access';
import { logError } from '../utils/logError';
import { DeviceActions } from './DeviceActions';
import { CATEGORIES, CHANNEL } from './notificationConstants';
import { parseLocalNotification, parseRemoteNotification } from './NotificationHandler';
import { showNotification } from './showLocalNotification';

const FORMER_CHANNEL = 'custom_notification_channel';

const keepToken = (fcmToken: string): void => {
  dispatch({ type: DeviceActions.LOAD_FCM_TOKEN, fcmToken });
};

/**
 * Lasts as long as the module, so running init again reads the token anew but adds no second token
 * listener.
 */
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
  // No await stands between this test and the assignment below, so two overlapping runs cannot
  // both subscribe.
  if (!isFollowingToken) onPushToken(keepToken);
  isFollowingToken = true;
  // Not awaited: a failed removal is logged and does not hold up the new channel.
  deleteChannel(FORMER_CHANNEL).catch((error) =>
    logError('Unable to remove custom notification channel', error),
  );
  const name = translate('notifications.channel');
  const categories = CATEGORIES.map(({ id, actions }) => ({
    id,
    actions: actions.map((button) => ({ ...button, title: translate(`notifications.buttons.${button.id}`) })),
  }));
  // A failure here rejects init, so its caller has to handle it.
  await Promise.all([createChannel({ ...CHANNEL, name, description: name }), setCategories(categories)]);
}

/** Runs while the entry script loads: a process that a push has started mounts no component. */
function createNotificationListeners(): void {
  listenToNotifications({
    onForegroundMessage: (message) => {
      // Only the display is skipped here; the parser makes its own check by type.
      if (!getState().app.mayGetFormerPushes) showNotification(message);
      return parseRemoteNotification(message);
    },
    // Handlers dispatch without awaiting the requests, so the promise given to the host also spans
    // untilRequestsEnd.
    onBackgroundMessage: (message) => parseRemoteNotification(message).then(untilRequestsEnd),
    onPress: (press) => parseLocalNotification(press).then(untilRequestsEnd),
  }).catch((error) => logError('Unable to listen to notifications', error));
}

function loadInitialNotification(): void {
  getLaunchPress()
    .then((press) => press && parseLocalNotification(press))
    .catch((error) => logError('Failed to get initial notification', error));
}

export const NotificationService = {
  createNotificationListeners,
  getFcmToken,
  init,
  loadInitialNotification,
};
