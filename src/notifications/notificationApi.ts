/*
 * Wraps the notification service's GraphQL calls. The two device calls turn failure into false, so
 * the caller learns the outcome from the result alone; the two preference calls let errors
 * through, and their callers must catch them.
 */
import { requireField, requireNoErrors } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { getBundleId, PLATFORM } from '../device/appInfo';
import { logError } from '../utils/logError';
import {
  notificationPreferenceListQuery,
  registerDeviceMutation,
  removeDeviceMutation,
  updateNotificationPreferenceMutation,
} from './notifications.graphql';
import type { NotificationPreference } from './preferences/notificationPreferences';

/** Sends the open account's push messages to this device. Resolves to whether the service has accepted that. */
export async function registerDevice({ fcm_token }: { fcm_token?: string | null }): Promise<boolean> {
  // A device without a token, null or empty, sends no request.
  if (!fcm_token) return false;
  // The offset counts minutes east of UTC: for UTC+2 getTimezoneOffset gives -120, so 120 is sent.
  // At UTC the negation gives -0, which the fallback turns into 0.
  const device = {
    fcm_token,
    bundle: getBundleId(),
    platform: PLATFORM.toLowerCase(),
    utc_offset: -new Date().getTimezoneOffset() || 0,
  };
  try {
    // The check stands inside the try, so whatever it throws also ends as false.
    requireNoErrors(await VTGraphQL.mutate({ mutation: registerDeviceMutation, variables: { device } }));
    return true;
  } catch (error) {
    logError('Error Registering Device with Notification Service', error);
    return false;
  }
}

/** Resolves to whether the service has accepted that. */
export async function removeDevice({ fcm_token }: { fcm_token?: string | null }): Promise<boolean> {
  if (!fcm_token) return false;
  try {
    requireNoErrors(
      await VTGraphQL.mutate({ mutation: removeDeviceMutation, variables: { device: { fcm_token } } }),
    );
    return true;
  } catch (error) {
    logError('Error Removing Device from Notification Service', error);
    return false;
  }
}

export async function getNotificationPreferences(): Promise<NotificationPreference[]> {
  const response = await VTGraphQL.query({ query: notificationPreferenceListQuery, fetchPolicy: 'no-cache' });
  // A null list becomes an empty one.
  return requireField(response, 'notificationPreferenceList').notificationPreferences ?? [];
}

export async function updateNotificationPreference(
  preference: NotificationPreference,
): Promise<NotificationPreference> {
  const response = await VTGraphQL.mutate({
    mutation: updateNotificationPreferenceMutation,
    variables: { preference },
  });
  // Callers get the preference from the answer, not the one they passed in.
  return requireField(response, 'updateNotificationPreference');
}
