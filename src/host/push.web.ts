/*
 * Derives a push token from the browser's identity and a renewal count in local storage, and
 * receives messages over a socket opened with that token. A renewal raises the count and tells the
 * listeners; the one that `receivePushes` adds closes the socket, whose close handler then
 * connects again with the new token.
 */
import { exposeControls } from './controls';
import { getUniqueId } from './deviceIdentity';
import { getLocalOrigin } from './loopback';
import type { PushMessage } from './notificationTypes';

const RENEWALS_KEY = 'orva.pushTokenRenewals';
const RECONNECT_MS = 2000;

const listeners = new Set<(token: string) => void>();
/**
 * Before the first renewal the item is null, which `Number` turns into 0: the first token ends in
 * -0, the next in -1.
 */
const countRenewals = (): number => Number(localStorage.getItem(RENEWALS_KEY));

export const getPushToken = async (): Promise<string> => `browser-${await getUniqueId()}-${countRenewals()}`;

export const onPushToken = (listener: (token: string) => void): void => void listeners.add(listener);

/** The former token stops working. */
export async function deletePushToken(): Promise<void> {
  // Must come before `getPushToken`, which reads the count, or the listeners would get the former
  // token.
  localStorage.setItem(RENEWALS_KEY, String(countRenewals() + 1));
  const token = await getPushToken();
  listeners.forEach((listener) => listener(token));
}

exposeControls('push', {
  getToken: getPushToken,
  /** Emulates token rotation. */
  renewToken: deletePushToken,
});

/** Browser only: stays connected to the local service, which plays the messaging service too. */
export async function receivePushes(onMessage: (message: PushMessage) => void): Promise<void> {
  let socket: WebSocket | undefined;
  const connect = async () => {
    const token = encodeURIComponent(await getPushToken());
    socket = new WebSocket(`${getLocalOrigin().replace(/^http/, 'ws')}/push?token=${token}`);
    socket.onmessage = ({ data }) => onMessage(JSON.parse(data));
    socket.onclose = () => setTimeout(connect, RECONNECT_MS);
  };
  onPushToken(() => socket?.close());
  await connect();
}
