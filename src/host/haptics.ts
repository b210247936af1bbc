/*
 * Plays one of Android's haptic effects for each kind of touch, or a plain vibration.
 */
import { AndroidHaptics, performAndroidHapticsAsync } from 'expo-haptics';
import { Vibration } from 'react-native';

export type HapticKind = 'impactLight' | 'impactMedium' | 'impactHeavy' | 'keyboardTap';

const effects: Record<HapticKind, AndroidHaptics> = {
  impactLight: AndroidHaptics.Clock_Tick,
  impactMedium: AndroidHaptics.Context_Click,
  impactHeavy: AndroidHaptics.Long_Press,
  keyboardTap: AndroidHaptics.Keyboard_Tap,
};

/** Haptics are optional: failures are ignored. */
export function triggerHaptic(kind: HapticKind): void {
  // Nobody awaits the promise, so without this catch a failure would surface as an unhandled
  // rejection.
  performAndroidHapticsAsync(effects[kind]).catch(() => {});
}

export const vibrate = (): void => Vibration.vibrate();
