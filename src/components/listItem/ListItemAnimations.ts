import { Easing, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Where the label of a field rests: above its text, or in its place. */
export const FloatingLabelPositions = {
  top: { top: -22, fontSize: 12 },
  normal: { top: 0, fontSize: 14 },
} as const;

type Value = SharedValue<number>;
type Curve = ReturnType<typeof Easing.bezier>;

const LABEL_DURATION_MS = 100;
const labelCurve = Easing.bezier(0.42, 0, 1, 1);
const rowCurve = Easing.bezier(0.22, 0.61, 0.35, 1);

function animate(value: Value, to: number, duration: number, easing: Curve, onComplete?: () => void): void {
  value.value = withTiming(to, { duration, easing }, () => {
    'worklet';
    if (onComplete) scheduleOnRN(onComplete);
  });
}

function moveLabel(position: { top: number; fontSize: number }) {
  return (top: Value, fontSize: Value): void => {
    animate(top, position.top, LABEL_DURATION_MS, labelCurve);
    animate(fontSize, position.fontSize, LABEL_DURATION_MS, labelCurve);
  };
}

type Toggle = {
  /** Runs between 0 (closed) and 1 (open). */
  height: Value;
  toggled: boolean;
  durationIn?: number;
  durationOut?: number;
  onComplete?: () => void;
};

type Collapse = { height: Value; toValue?: number; durationOut?: number; onComplete?: () => void };

/** The timings that rows and floating labels share. Each starts its animation and returns at once. */
export const ListItemAnimations = {
  onFocus: moveLabel(FloatingLabelPositions.top),
  onBlur: moveLabel(FloatingLabelPositions.normal),
  toggleExpanded({ height, toggled, durationIn = 220, durationOut = 220, onComplete }: Toggle): void {
    animate(height, toggled ? 1 : 0, toggled ? durationIn : durationOut, rowCurve, onComplete);
  },
  collapseItem({ height, toValue = 0, durationOut = 320, onComplete }: Collapse): void {
    animate(height, toValue, durationOut, rowCurve, onComplete);
  },
};
