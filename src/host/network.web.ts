/*
 * Tells the app whether the browser is online, unless a forced state overrides it. Browser events
 * and the exposed control both end in report, which sends listeners the current state.
 */
import { exposeControls } from './controls';
import type { NetworkState } from './network';

export type { NetworkState };

const listeners = new Set<(state: NetworkState) => void>();
let forced: NetworkState | null = null;

const current = (): NetworkState => forced ?? { isConnected: navigator.onLine };
const report = () => listeners.forEach((listener) => listener(current()));

window.addEventListener('online', report);
window.addEventListener('offline', report);

exposeControls('network', {
  /** Overrides the connection state. Without a value, the browser's state applies again. */
  setConnected: (isConnected?: boolean | null): void => {
    // Null means an unknown connection and is forced like true or false; only undefined lifts the
    // override.
    forced = isConnected === undefined ? null : { isConnected };
    report();
  },
});

export const getNetworkState = async (): Promise<NetworkState> => current();

export function onNetworkChange(listener: (state: NetworkState) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
