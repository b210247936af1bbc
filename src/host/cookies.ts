import { Networking } from 'react-native';

/** Clears the cookies of web views and of requests, which share one store. */
export const clearCookies = (): void => Networking.clearCookies(() => {});
