import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { cancelNotification } from '../host/notifications';
import type { NotificationPress, PushMessage } from '../host/notificationTypes';
import { getState } from '../state/access';
import { untilRehydrated } from '../state/untilState';
import { logError } from '../utils/logError';
import {
  AppointmentActions,
  ContactActions,
  IncomingCallActions,
  InvoiceActions,
  NotificationTypes,
  QuoteActions,
  SmsActions,
  TaskActions,
} from './notificationConstants';
import { handleIntercomNotification, handlersByType } from './notificationHandlers';
import { asObject, asText } from './payloadFields';

const CLICKED_ACTIONS: unknown[] = [
  AppointmentActions.VIEW_APPOINTMENT,
  ContactActions.VIEW_CONTACT,
  ...Object.values(IncomingCallActions),
  InvoiceActions.VIEW_INVOICE,
  QuoteActions.VIEW_QUOTE,
  SmsActions.SET_REMINDER,
];

export function trackNotificationAction(type?: string): void {
  if (type === TaskActions.MARK_AS_COMPLETE)
    Analytics.trackEvent(AnalyticsEvents.PUSH_NOTIFICATION_ACTION_SUBMITTED, { type });
  else if (CLICKED_ACTIONS.includes(type))
    Analytics.trackEvent(AnalyticsEvents.PUSH_NOTIFICATION_ACTION_CLICKED, { type });
}

/** A push names no account, so it counts only while no other account can have sent it. */
function isForThisSession(type?: string): boolean {
  const { app, session } = getState();
  if (
    type === NotificationTypes.PROVISIONING_APP_CREATED ||
    type === NotificationTypes.PROVISIONING_USER_CREATED
  )
    return true;
  return session.isLoggedIn && (type === NotificationTypes.LOCAL_NOTIFICATION || !app.mayGetFormerPushes);
}

/** Never rejects: the system's listeners don't handle errors. */
async function handleNotification(
  data: unknown,
  actionId: string | undefined,
  wasOpened: boolean,
): Promise<void> {
  const payload = asObject(data);
  if (!payload) return;
  try {
    // A notification may have started the process.
    await untilRehydrated();
    const type = asText(payload.type);
    const isInAppMessage = asText(payload.uri)?.includes('intercom');
    if (type && wasOpened && !isInAppMessage) {
      Analytics.trackNotification(type, { type });
      trackNotificationAction(actionId);
    }
    if (isForThisSession(type)) await handlersByType.get(type)?.(payload, actionId, wasOpened);
    if (isInAppMessage) handleIntercomNotification(payload, wasOpened);
  } catch (error) {
    logError('Unable to handle a notification', error);
  }
}

/** A push that has arrived, and that nobody has opened yet. */
export const parseRemoteNotification = ({ data }: PushMessage): Promise<void> =>
  handleNotification(data, undefined, false);

/** A press on a notification or one of its buttons. The host also reports a tapped push this way. */
export async function parseLocalNotification(press: NotificationPress | null): Promise<void> {
  if (!press) return;
  cancelNotification(press.notificationId).catch((error) =>
    logError('Unable to remove a notification', error),
  );
  await handleNotification(press.data, press.actionId, true);
}
