import { addPushTokenListener, getDevicePushTokenAsync } from 'expo-notifications';

/** Registers the device for push messages and returns the token by which the service reaches it. */
export const getPushToken = async (): Promise<string> => String((await getDevicePushTokenAsync()).data);

export const onPushToken = (listener: (token: string) => void): void => {
  addPushTokenListener(({ data }) => listener(String(data)));
};
