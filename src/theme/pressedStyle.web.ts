import type { ViewStyle } from 'react-native';
import { colors } from './palette';

const tint: ViewStyle = { backgroundColor: `${colors.colorGray70}33` };

/** Browsers know no ripple; a tint answers the finger instead. */
export const pressedStyle = (isPressed: boolean): ViewStyle | undefined => (isPressed ? tint : undefined);
