/*
 * Plays the phone's line and proximity switch for the app's own native module. A test moves the
 * line with `ring`, `pickUp` and `hangUp`; each goes through `report`, which emits an event only
 * while the app listens.
 */
import { LineState } from '../../src/host/phoneTypes.ts';
import type { Android } from '../runtime/Android.ts';
import type { Lifecycle } from './lifecycle.ts';
import type { Permissions } from './permissions.ts';

/** The native module of `modules/orva-phone`. */
export function installTelephony(
  { modules }: Android,
  permissions: Permissions,
  { forgetLaunchLink }: Lifecycle,
) {
  let state: number = LineState.IDLE;
  let isListening = false;
  let isProximityEnabled = false;

  function report(next: number): void {
    // Stored even when nobody listens, so a listener that starts during a call learns of it.
    state = next;
    if (isListening) modules.emit('OrvaPhone', 'onCallState', { state });
  }

  modules.expo('OrvaPhone', {
    setCallStateEnabled(enabled: boolean) {
      const wasListening = isListening;
      // The permission is checked only at this moment: after a later grant, the app must enable
      // listening again.
      isListening = enabled && permissions.describe('READ_PHONE_STATE').granted;
      // Android reports the current state to a new listener.
      if (!wasListening) report(state);
    },
    setProximityEnabled: (enabled: boolean) => void (isProximityEnabled = enabled),
    forgetLaunchIntent: forgetLaunchLink,
  });

  return {
    get isListening() {
      return isListening;
    },
    get isProximityEnabled() {
      return isProximityEnabled;
    },
    ring: () => report(LineState.RINGING),
    pickUp: () => report(LineState.OFFHOOK),
    hangUp: () => report(LineState.IDLE),
  };
}
