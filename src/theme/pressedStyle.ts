import type { ViewStyle } from 'react-native';

/** Android draws its own ripple. */
export const pressedStyle = (_isPressed: boolean): ViewStyle | undefined => undefined;
