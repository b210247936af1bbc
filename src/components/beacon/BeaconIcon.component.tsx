/*
 * Draws a dot with a circle of the same colour that grows and fades behind it in an endless cycle,
 * and passes presses on to the caller. The animated circle is drawn first, so the dot stays on
 * top.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Pressable from '../Pressable.component';

/**
 * The pulse grows to 2.5 times this, 50 across, without moving anything around it, as a transform
 * doesn't affect layout.
 */
const SIZE = 20;

/** Pauses for a quarter of each cycle before it fades. */
const pulse = {
  animationName: {
    '0%': { opacity: 0.75, transform: [{ scale: 1 }] },
    '25%': { opacity: 0.75 },
    '100%': { opacity: 0, transform: [{ scale: 2.5 }] },
  },
  animationDuration: 2000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-out',
} as const;

type Props = { color: string; onPress: () => void; accessibilityLabel?: string };

/** The pulsing marker of a tip. */
export default function BeaconIcon({ color, onPress, accessibilityLabel }: Props) {
  // With reduced motion set on the device, only the still dot is drawn.
  const isStill = useReducedMotion();
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      hitSlop={12}
      onPress={onPress}
      trackId={AnalyticsEvents.BEACON_PRESS}
    >
      <View style={styles.box}>
        {!isStill && <Animated.View style={[styles.circle, { backgroundColor: color }, pulse]} />}
        <View style={[styles.circle, styles.dot, { backgroundColor: color }]} />
      </View>
    </Pressable>
  );
}

/**
 * Both circles are positioned absolutely and take no room, so the box has to set the size itself.
 */
const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE },
  circle: { position: 'absolute', width: SIZE, height: SIZE, borderRadius: SIZE },
  dot: { opacity: 0.9 },
});
