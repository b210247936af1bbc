import NetInfo from '@react-native-community/netinfo';

/** Null while the state is unknown. */
export type NetworkState = { isConnected: boolean | null };

export const getNetworkState = (): Promise<NetworkState> => NetInfo.fetch();

/** Subscribes to changes. Returns the unsubscribe function. */
export const onNetworkChange = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener(listener);
