import type { ViewStyle } from 'react-native';

/** A raised surface: Android draws the shadow itself. */
export const elevationStyle = (level: number): ViewStyle => ({ elevation: level });
