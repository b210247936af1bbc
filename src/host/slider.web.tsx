/*
 * Draws the slider as a range input controlled by `value`. Moving the thumb notes its position in
 * `lastMoved` and calls `onValueChange`; releasing it calls `onSlidingComplete` with that
 * position. The colours reach the fixed style rules through the element's own `color` and the
 * `--track` variable.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import type { SliderProps } from './sliderTypes';

/**
 * Inline styles cannot reach the pseudo-elements of track and thumb, hence a style sheet. The
 * margin of -5px centres the thumb on the track: (4 - 14) / 2.
 */
const RULES = `
.host-slider{appearance:none;width:100%;height:20px;margin:0;background:none;cursor:pointer}
.host-slider::-webkit-slider-runnable-track{height:4px;border-radius:2px;background:var(--track)}
.host-slider::-moz-range-track{height:4px;border-radius:2px;background:var(--track)}
.host-slider::-webkit-slider-thumb{appearance:none;width:14px;height:14px;margin-top:-5px;border-radius:50%;background:currentColor}
.host-slider::-moz-range-thumb{width:14px;height:14px;border:0;border-radius:50%;background:currentColor}`;

/** A range input: the package's own browser slider has no keyboard support and exposes no value. */
export function Slider(props: SliderProps) {
  const { accessibilityLabel, value, maximumValue, onValueChange, onSlidingComplete, style, testID } = props;
  const input = useRef<HTMLInputElement>(null);
  const lastMoved = useRef(value);

  // React's `onChange` is the DOM's `input` event; the DOM's `change` event comes when the thumb is released.
  const complete = useEffectEvent(() => onSlidingComplete?.(lastMoved.current));
  useEffect(() => {
    const element = input.current;
    // Attached once, yet `complete` calls the `onSlidingComplete` of the latest render.
    const listener = () => complete();
    element?.addEventListener('change', listener);
    return () => element?.removeEventListener('change', listener);
  }, []);

  // A value of 30 out of 120 gives 25%. Before a length is known, 0 / 0 is NaN, which `|| 0` turns
  // into 0%.
  const filled = `${(value / maximumValue) * 100 || 0}%`;
  // The second colour's stop at 0 lies before the first one's, so the browser moves it up to
  // there: the colours meet in a sharp edge.
  const colors = {
    color: props.thumbTintColor,
    '--track': `linear-gradient(90deg, ${props.minimumTrackTintColor} ${filled}, ${props.maximumTrackTintColor} 0)`,
  };
  return (
    <View style={[{ justifyContent: 'center' }, style]}>
      <style href="host-slider" precedence="default">
        {RULES}
      </style>
      <input
        ref={input}
        aria-label={accessibilityLabel}
        className="host-slider"
        data-testid={testID}
        disabled={maximumValue <= 0}
        max={maximumValue}
        onChange={({ target }) => {
          lastMoved.current = target.valueAsNumber;
          onValueChange?.(lastMoved.current);
        }}
        step="any"
        style={colors}
        type="range"
        value={value}
      />
    </View>
  );
}
