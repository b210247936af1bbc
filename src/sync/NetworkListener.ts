/*
 * Copies the connection state of the device into the session slice of the store. `start` reads the
 * state once and subscribes to later changes. Both paths end in the same handler, which drops
 * repeats before it tracks and dispatches.
 */
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { getNetworkState, onNetworkChange, type NetworkState } from '../host/network';
import { dispatch, getState } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import { logError } from '../utils/logError';

/** Keeps the session's `isNetworkConnected` as the device reports it. */
export class NetworkListener {
  hasStarted = false;
  private unsubscribe: () => void = () => undefined;

  start(): void {
    // Without this, a second start would overwrite the only handle to the earlier subscription,
    // and nothing could end it any more.
    if (this.hasStarted) this.stop();
    getNetworkState()
      .then(this.handleConnectionChange)
      .catch((error) => logError('Unable to read the network state', error));
    this.unsubscribe = onNetworkChange(this.handleConnectionChange);
    this.hasStarted = true;
  }

  stop(): void {
    this.unsubscribe();
    this.hasStarted = false;
  }

  private handleConnectionChange = ({ isConnected }: NetworkState): void => {
    // The comparison is strict, and `isConnected` can be null: a step from null to false passes,
    // and is tracked as a loss.
    if (isConnected === getState().session.isNetworkConnected) return;
    Analytics.trackDev(isConnected ? AnalyticsEvents.NETWORK_CONNECTED : AnalyticsEvents.NETWORK_LOST);
    dispatch({ type: SessionActions.NETWORK_CONNECTION_CHANGED, isNetworkConnected: isConnected });
  };
}
