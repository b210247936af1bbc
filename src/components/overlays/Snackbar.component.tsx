/*
 * Shows the message in the store's snackbar slice, sliding it up and fading it in, then out again.
 * SnackbarUtil decides which entry is in the store and when it is cleared; this component only
 * animates what it finds there. A new entry restarts the animation through the effect, and a
 * cleared one makes the component render nothing. The action button clears the store and then runs
 * the entry's callback.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { translate } from '../../i18n/translate';
import { useAppSelector } from '../../state/hooks';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { VTText } from '../../theme/Typography';
import Pressable from '../Pressable.component';
import { overlayTimings } from './overlayTimings';
import type { SnackbarState } from './snackbarReducer';
import { SnackbarUtil } from './SnackbarUtil';

/**
 * Used for both the way in and the way out, and subtracted from the stay below, which includes the
 * way in.
 */
const MOVE = { duration: 250 };
const HIDDEN_OFFSET = 75;

/** Renders the app's single snackbar. */
export default function Snackbar() {
  const entry = useAppSelector((state) => state.snackbar as SnackbarState);
  const { message, actionText, callback } = entry;
  const { actionColor, backgroundColor, borderRadius, textColor } = useTheme().components.snackbar;

  /** 0 is hidden, 1 is shown. */
  const presence = useSharedValue(0);
  // Each entry is a new object, so that a repeated text animates in again.
  useEffect(() => {
    // A cleared entry needs no animation, because the component renders nothing without a message.
    if (!entry.message) return;
    // The shortest messages animate out as soon as they are in.
    const stay = Math.max(SnackbarUtil.currentDuration - overlayTimings.nextMessage, MOVE.duration);
    // For a duration of 3000 the stay is 2000: in until 250 ms, still for 1750 ms, then out from
    // 2000 to 2250 ms. For 500 the difference is negative, so the stay is raised to 250 and the
    // pause becomes 0. Without that floor the delay would be negative.
    presence.set(withSequence(withTiming(1, MOVE), withDelay(stay - MOVE.duration, withTiming(0, MOVE))));
  }, [entry, presence]);
  // At presence 0.5 the box is half transparent and 37.5 below its place.
  const motion = useAnimatedStyle(() => ({
    opacity: presence.value,
    // The entry outlives its animation; while hidden it must not intercept taps.
    pointerEvents: presence.value > 0 ? 'auto' : 'none',
    transform: [{ translateY: HIDDEN_OFFSET * (1 - presence.value) }],
  }));

  // This return must stay below the hooks, which have to run in the same order on every render.
  if (!message) return null;
  // Closing only clears the store; the queue's timer runs on, so the next message keeps its turn.
  // The callback was taken from the entry at render, so clearing doesn't lose it.
  const pressAction = () => {
    SnackbarUtil.closeSnackbar();
    callback?.();
  };
  return (
    <Animated.View
      accessibilityLiveRegion="polite"
      role="status"
      style={[styles.box, { backgroundColor, borderRadius }, motion]}
      testID="snackbar"
    >
      <View style={styles.message}>
        <VTText numberOfLines={2} style={{ color: textColor }}>
          {message}
        </VTText>
      </View>
      {callback && (
        <View style={styles.action}>
          <Pressable hitSlop={spacing.s2} onPress={pressAction}>
            <VTText center style={{ color: actionColor }}>
              {actionText || translate('view')}
            </VTText>
          </Pressable>
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    margin: spacing.s3,
    padding: spacing.s1,
  },
  message: { flex: 1, flexDirection: 'row', justifyContent: 'flex-start', padding: spacing.s1 },
  action: { flexDirection: 'row', justifyContent: 'flex-end', padding: spacing.s1 },
});
