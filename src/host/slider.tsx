/*
 * Passes its props to the native slider, disabled while `maximumValue` is 0.
 */
import NativeSlider from '@react-native-community/slider';
import type { SliderProps } from './sliderTypes';

export function Slider(props: SliderProps) {
  return <NativeSlider {...props} disabled={props.maximumValue <= 0} />;
}
