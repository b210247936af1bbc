import NetInfo from '@react-native-community/netinfo';

/** Neither true nor false while the phone has not found out. */
export type NetworkState = { isConnected: boolean | null };

export const getNetworkState = (): Promise<NetworkState> => NetInfo.fetch();

/** Tells of every change; gives the function that ends it. */
export const onNetworkChange = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener(listener);
