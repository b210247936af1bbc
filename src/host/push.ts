import {
  addPushTokenListener,
  getDevicePushTokenAsync,
  unregisterForNotificationsAsync,
} from 'expo-notifications';

/** Registers the device for push messages and returns the token by which the service reaches it. */
export const getPushToken = async (): Promise<string> => String((await getDevicePushTokenAsync()).data);

/** Rejects without a connection. The next `getPushToken` makes a new token. */
export const deletePushToken = async (): Promise<void> => {
  await unregisterForNotificationsAsync();
};

export const onPushToken = (listener: (token: string) => void): void => {
  addPushTokenListener(({ data }) => listener(String(data)));
};
