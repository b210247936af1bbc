import type { HapticKind } from './haptics';

const milliseconds: Record<HapticKind, number> = {
  impactLight: 8,
  impactMedium: 15,
  impactHeavy: 25,
  keyboardTap: 5,
};

/** Phones' browsers vibrate, desktop ones ignore it; some have no such function. */
export function triggerHaptic(kind: HapticKind): void {
  navigator.vibrate?.(milliseconds[kind]);
}

export function vibrate(): void {
  navigator.vibrate?.(400);
}
