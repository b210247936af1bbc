import { startActivityAsync } from 'expo-intent-launcher';
import { logError } from '../utils/logError';
import { orvaPhone } from './orvaPhone';
import { followLineState, type CallEvent, type AndroidIntentAction } from './phoneTypes';

const subscriptions = new Set<object>();

const updateRegistration = (): void =>
  void orvaPhone
    ?.setCallStateEnabled(subscriptions.size > 0)
    .catch((error) => logError('Unable to follow the call state', error));

/** Never asks for a permission. Returns the function that unsubscribes. */
export function onCallEvent(listener: (event: CallEvent) => void): () => void {
  if (!orvaPhone) return () => {};
  const follow = followLineState(listener);
  const subscription = orvaPhone.addListener('onCallState', ({ state }) => follow(state));
  subscriptions.add(subscription);
  updateRegistration();
  return () => {
    subscription.remove();
    subscriptions.delete(subscription);
    updateRegistration();
  };
}

/**
 * Hands a "tel:" URL to the phone app. Rejects at once when Android refuses it, but resolves only when the user
 * is back in this app, so don't await it before reporting that the call has started.
 */
export async function openAndroidIntent(action: AndroidIntentAction, url: string): Promise<void> {
  // A listener added before the phone permission was granted could not be registered then.
  updateRegistration();
  await startActivityAsync(action, { data: url });
}

/** While enabled, the screen turns off when the phone is held to the ear. */
export const setProximityEnabled = (enabled: boolean): void =>
  void orvaPhone
    ?.setProximityEnabled(enabled)
    .catch((error) => logError('Unable to switch the proximity sensor', error));
