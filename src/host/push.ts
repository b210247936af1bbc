import {
  addPushTokenListener,
  AndroidImportance,
  deleteNotificationChannelAsync,
  getDevicePushTokenAsync,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';

export interface PushChannel {
  id: string;
  name: string;
  description: string;
}

/** Registers the device for push messages and gives the token by which the service reaches it. */
export const getPushToken = async (): Promise<string> => String((await getDevicePushTokenAsync()).data);

export const onPushToken = (listener: (token: string) => void): void => {
  addPushTokenListener(({ data }) => listener(String(data)));
};

/** Notifications of this kind sound and show at once; the user may change that in the system's settings. */
export async function createPushChannel({ id, name, description }: PushChannel): Promise<void> {
  await setNotificationChannelAsync(id, { name, description, importance: AndroidImportance.HIGH });
}

export const deletePushChannel = (id: string): Promise<void> => deleteNotificationChannelAsync(id);

export interface ShownNotification {
  channelId: string;
  title: string;
  body: string;
  data: Record<string, string>;
}

export async function presentNotification({ channelId, ...content }: ShownNotification): Promise<void> {
  await scheduleNotificationAsync({ content, trigger: { channelId } });
}
