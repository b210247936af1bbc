import NetInfo from '@react-native-community/netinfo';

/** Neither true nor false while the phone has not found out. */
export type NetworkState = { isConnected: boolean | null };

export const getNetworkState = (): Promise<NetworkState> => NetInfo.fetch();

/** Subscribes to changes. Returns the unsubscribe function. */
export const onNetworkChange = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener(listener);
