import { VTGraphQL } from '../api/VTGraphQL';
import { getBundleId, PLATFORM } from '../device/appInfo';
import { logError } from '../utils/logError';
import { registerDeviceMutation, removeDeviceMutation } from './notifications.graphql';

/** Sends the open account's push messages to this device. */
export async function registerDevice({ fcm_token }: { fcm_token?: string | null }): Promise<void> {
  if (!fcm_token) return;
  const device = {
    fcm_token,
    bundle: getBundleId(),
    platform: PLATFORM.toLowerCase(),
    utc_offset: -new Date().getTimezoneOffset() || 0,
  };
  try {
    await VTGraphQL.mutate({ mutation: registerDeviceMutation, variables: { device } });
  } catch (error) {
    logError('Error Registering Device with Notification Service', error);
  }
}

/** Resolves when the service has answered or could not be reached. */
export async function removeDevice({ fcm_token }: { fcm_token?: string | null }): Promise<void> {
  if (!fcm_token) return;
  try {
    await VTGraphQL.mutate({ mutation: removeDeviceMutation, variables: { device: { fcm_token } } });
  } catch (error) {
    logError('Error Removing Device from Notification Service', error);
  }
}
