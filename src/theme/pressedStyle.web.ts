import type { ViewStyle } from 'react-native';
import { colors } from './palette';

const tint: ViewStyle = { backgroundColor: `${colors.colorGray70}33` };

/** Browsers have no ripple, so tint the pressed control instead. */
export const pressedStyle = (isPressed: boolean): ViewStyle | undefined => (isPressed ? tint : undefined);
