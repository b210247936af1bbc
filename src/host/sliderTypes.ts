import type { StyleProp, ViewStyle } from 'react-native';

export type SliderProps = {
  accessibilityLabel: string;
  /** From 0 to `maximumValue`. */
  value: number;
  maximumValue: number;
  /** Called while the user moves the thumb; never for a change of `value`. */
  onValueChange?: (value: number) => void;
  onSlidingComplete?: (value: number) => void;
  minimumTrackTintColor: string;
  maximumTrackTintColor: string;
  thumbTintColor: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
