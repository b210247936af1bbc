/*
 * Wraps content in a view that moves between its resting state and the hidden state listed for the
 * animation type. A change of visible is first noticed during the render, which keeps the content
 * mounted, and then by an effect, which starts the movement on the shared values. When a value
 * arrives, a callback ends the animating state and tells the parent. Content that is hidden and no
 * longer animating isn't rendered.
 */
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ColorValue } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

export enum AnimationTypes {
  None = 'none',
  Grow = 'grow',
  GrowVertical = 'growVertical',
  Pulse = 'pulse',
  SlideUp = 'slideUp',
  SlideDown = 'slideDown',
  SlideLeft = 'slideLeft',
  SlideRight = 'slideRight',
  Fade = 'fade',
}

const SLIDE = 50;
const FADE_DURATION_MS = 300;
const MOVE_DURATION_MS = 250;

type Moving = 'opacity' | 'translateX' | 'translateY' | 'scaleX' | 'scaleY' | 'height';

/** The animated values of the hidden state. Types that aren't listed don't animate. */
const hiddenAt: Partial<Record<AnimationTypes, Partial<Record<Moving, number>>>> = {
  [AnimationTypes.Fade]: { opacity: 0 },
  [AnimationTypes.SlideUp]: { translateY: SLIDE, opacity: 0 },
  [AnimationTypes.SlideDown]: { translateY: -SLIDE, opacity: 0 },
  [AnimationTypes.SlideLeft]: { translateX: SLIDE, opacity: 0 },
  [AnimationTypes.SlideRight]: { translateX: -SLIDE, opacity: 0 },
  [AnimationTypes.Grow]: { scaleX: 0, scaleY: 0 },
  [AnimationTypes.GrowVertical]: { height: 0 },
};

type Props = {
  /**
   * Takes the enum's string values, so callers can write "slideDown" without importing the enum.
   */
  animation?: `${AnimationTypes}`;
  visible?: boolean;
  animateOnMount?: boolean;
  /** Fixed height of the content, and how far `growVertical` grows. */
  height?: number;
  /** Called once per animated value, so twice for slides and `grow`. */
  onAnimationComplete?: (visible: boolean) => void;
  borderColor?: ColorValue;
  borderRadius?: number;
  children?: ReactNode;
};

/** Animates its content in and out, and keeps it mounted until it is out. */
export default function Animate(props: Props) {
  const {
    animation = 'none',
    visible = true,
    animateOnMount = true,
    height,
    onAnimationComplete,
    children,
  } = props;
  // Undefined for none and pulse. The content then appears and disappears at once and
  // onAnimationComplete isn't called, as there is no value to move.
  const hidden = hiddenAt[animation as AnimationTypes];
  const [isAnimating, setIsAnimating] = useState(Boolean(hidden) && animateOnMount && visible);
  const [wasVisible, setWasVisible] = useState(visible);
  // Set during the render: in an effect, the content would unmount and remount before it animates out.
  if (wasVisible !== visible) {
    setWasVisible(visible);
    setIsAnimating(Boolean(hidden));
  }

  const values = {
    opacity: useSharedValue(1),
    translateX: useSharedValue(0),
    translateY: useSharedValue(0),
    scaleX: useSharedValue(1),
    scaleY: useSharedValue(1),
    height: useSharedValue(height ?? 0),
  };
  const { opacity, translateX, translateY, scaleX, scaleY, height: grown } = values;

  const startLeg = () => {
    const rest: Record<Moving, number> = {
      opacity: 1,
      translateX: 0,
      translateY: 0,
      scaleX: 1,
      scaleY: 1,
      height: height ?? 0,
    };
    const duration = animation === AnimationTypes.Fade ? FADE_DURATION_MS : MOVE_DURATION_MS;
    // Uses visible from the render that started this movement, so the parent learns which
    // direction has ended.
    const complete = () => {
      setIsAnimating(false);
      onAnimationComplete?.(visible);
    };
    for (const name of Object.keys(hidden ?? {}) as Moving[]) {
      const away = hidden?.[name] ?? 0;
      // For slideDown, showing takes translateY from -50 to 0 and opacity from 0 to 1. Hiding
      // swaps the two ends.
      const [from, to] = visible ? [away, rest[name]] : [rest[name], away];
      // A movement replaced by a newer one reports finished as false and is ignored. Otherwise an
      // interrupted entrance would end the animating state and unmount the content in the middle
      // of its exit. The callback runs on the UI thread, so the state change is scheduled back to
      // the React Native thread.
      values[name].set(
        withSequence(
          withTiming(from, { duration }),
          withTiming(to, { duration }, (finished) => {
            if (finished) scheduleOnRN(complete);
          }),
        ),
      );
    }
  };

  // Tells the first run of the effect from later ones. The first moves content that is visible if
  // animateOnMount is set; later ones move it in either direction.
  const isMounted = useRef(false);
  const onVisibility = useEffectEvent(() => {
    if (isMounted.current || (animateOnMount && visible)) startLeg();
    isMounted.current = true;
  });
  // Depends on visible alone. The effect event reads the latest animation and height, so a change
  // of those doesn't start a movement.
  useEffect(() => onVisibility(), [visible]);

  // Without a height prop the shared value rests at 0 and would collapse the view, so the style
  // leaves height out and the content sizes itself.
  const hasHeight = height !== undefined;
  const motion = useAnimatedStyle(() => ({
    opacity: opacity.value,
    ...(hasHeight && { height: grown.value }),
    transform: [
      { translateX: translateX.value },
      { translateY: translateY.value },
      { scaleX: scaleX.value },
      { scaleY: scaleY.value },
    ],
  }));

  if (!isAnimating && !visible) return null;
  // For growVertical the outer view changes height while the inner one keeps its full height, and
  // clipping hides what doesn't fit yet.
  return (
    <Animated.View style={[animation === AnimationTypes.GrowVertical && styles.clipped, motion]}>
      <View style={{ height }}>
        {animation === AnimationTypes.Pulse && (
          <View style={[styles.ring, { borderColor: props.borderColor, borderRadius: props.borderRadius }]} />
        )}
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  ring: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
