import { exposeControls } from './controls';
import { getUniqueId } from './deviceIdentity';
import type { PushChannel, ShownNotification } from './push';

export type { PushChannel, ShownNotification };

const listeners = new Set<(token: string) => void>();
const channels = new Map<string, PushChannel>();
const shown: ShownNotification[] = [];
let renewals = 0;

exposeControls('push', {
  channels,
  shown: () => shown,
  /** As the messaging service does now and then: the old token reaches nobody any more. */
  renewToken: async () => {
    renewals += 1;
    const token = await getPushToken();
    listeners.forEach((listener) => listener(token));
  },
});

export const getPushToken = async (): Promise<string> => `browser-${await getUniqueId()}-${renewals}`;

export const onPushToken = (listener: (token: string) => void): void => void listeners.add(listener);

export const createPushChannel = async (channel: PushChannel): Promise<void> => {
  channels.set(channel.id, channel);
};

export const deletePushChannel = async (id: string): Promise<void> => {
  channels.delete(id);
};

export const presentNotification = async (notification: ShownNotification): Promise<void> => {
  shown.push(notification);
};
