import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Moves the screen reader to an overlay. It finds its way back by itself when the overlay goes. */
export function holdFocus(overlay: HostInstance): () => void {
  AccessibilityInfo.sendAccessibilityEvent(overlay, 'focus');
  return () => {};
}
