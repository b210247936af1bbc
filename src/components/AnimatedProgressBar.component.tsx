/*
 * Draws a progress bar whose fill moves to the current value over one second when the hosting
 * screen gains focus. The shared value starts at the first current, so the first render shows the
 * fill already in place.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { colors, spacing } from '../theme/DesignSystem';

/** For the transitions of screens around the bar. */
export const ANIMATION_DURATION = 300;

const FILL = { duration: 1000, easing: Easing.inOut(Easing.ease) };

type Props = {
  current: number;
  max?: number;
  /** The hosting screen's navigation object: the bar animates when that screen gains focus. */
  navigation?: { addListener: (event: 'focus', listener: () => void) => () => void };
  style?: StyleProp<ViewStyle>;
  progressStyle?: StyleProp<ViewStyle>;
};

export default function AnimatedProgressBar({ current, max = 100, navigation, style, progressStyle }: Props) {
  const progress = useSharedValue(current);
  // An effect event, so that the focus listener reads the latest current without subscribing again
  // whenever it changes.
  const moveToCurrent = useEffectEvent(() => progress.set(withTiming(current, FILL)));
  // The function that addListener returns becomes the effect's cleanup and removes the listener.
  useEffect(() => navigation?.addListener('focus', () => moveToCurrent()), [navigation]);

  // Limits the share to between 0 and 1: 30 of 120 gives 25%, and 150 of 100 stays at 100%.
  const fill = useAnimatedStyle(() => ({
    width: `${Math.min(Math.max(progress.value / max, 0), 1) * 100}%`,
  }));
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemax={max}
      aria-valuemin={0}
      aria-valuenow={current}
      style={[styles.track, style]}
    >
      <Animated.View style={[styles.fill, progressStyle, fill]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { width: '100%', height: spacing.s0, backgroundColor: colors.colorGreenLight },
  fill: { height: '100%', backgroundColor: colors.colorGreenOrva },
});
