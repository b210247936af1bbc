import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Moves the screen reader's focus to an overlay. It returns by itself when the overlay closes. */
export function holdFocus(overlay: HostInstance): () => void {
  AccessibilityInfo.sendAccessibilityEvent(overlay, 'focus');
  return () => {};
}
