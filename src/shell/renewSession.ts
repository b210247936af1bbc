import { renewTokens, type Renewal } from '../api/tokens';
import { dispatch, getState, subscribe } from '../state/access';
import { AppActions } from '../state/AppActions';
import { SessionActions } from '../state/SessionActions';
import { AppService } from './AppService';

const RETRY_INTERVAL_MS = 30_000;

/**
 * Leaves the open app when its session can't continue. Only a rejection by the service signs out; otherwise bootstrap
 * retries the stored session. A rejected session can't unregister the device.
 */
function leaveApp(renewal: Renewal): void {
  dispatch(renewal === 'refused' ? SessionActions.logout(true) : AppActions.setLoaded(false));
}

export const needsSignIn = (renewal: Renewal): boolean => renewal === 'refused' || renewal === 'unreadable';

let stopWaiting: (() => void) | null = null;

/**
 * After a start that didn't reach the service, the app works offline. The online services start as soon as an access
 * token exists; if the service rejects the session, the user signs in again. `firstAttempt` is start-up's own
 * request, which may still be running.
 */
export function renewWhenReachable(firstAttempt: Promise<Renewal>): void {
  stopWaiting?.();
  const ask = async (attempt = renewTokens()) => {
    const renewal = await attempt;
    if (!stopWaiting || !needsSignIn(renewal)) return;
    stopWaiting();
    leaveApp(renewal);
  };

  // The token may have arrived while the route was being chosen; loading then starts the services.
  if (getState().session.token) return;
  void ask(firstAttempt);

  let wasConnected = getState().session.isNetworkConnected;
  const unsubscribe = subscribe(() => {
    const { isLoggedIn, isNetworkConnected, token } = getState().session;
    const isBack = isNetworkConnected && !wasConnected;
    wasConnected = isNetworkConnected;
    if (!isLoggedIn || token) {
      stopWaiting?.();
      if (isLoggedIn) AppService.startAuthedServices();
    } else if (isBack) void ask();
  });
  const timer = setInterval(() => void ask(), RETRY_INTERVAL_MS);
  stopWaiting = () => {
    stopWaiting = null;
    unsubscribe();
    clearInterval(timer);
  };
}
