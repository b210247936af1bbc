/*
 * Shows the mark inside a turning ring with a text below it, and paces the checks of its caller.
 * Despite the name, onAnimationFrameEnd is called by timers and not by the drawn animation, and
 * the calls end once isLoaded is true.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Icon from '../components/Icon.component';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { useHasElapsed, useInterval, useTimeout } from '../utils/timerHooks';

/**
 * With a delay of 250, the calls come at about 1000, 1250 and 1500 ms after mounting, and so on.
 */
export const ANIMATION_MINIMUM = 1000;
export const ANIMATION_DELAY = 250;

const TURN = { duration: 1200, easing: Easing.linear };

function Spinner() {
  const turns = useSharedValue(0);
  // Repeats without end from 0 to 1. The jump back can't be seen, as 360 degrees look like 0, and
  // the linear easing keeps the speed even across it.
  useEffect(() => turns.set(withRepeat(withTiming(1, TURN), -1)), [turns]);
  const style = useAnimatedStyle(() => ({ transform: [{ rotate: `${turns.value * 360}deg` }] }));
  return <Animated.View style={[styles.spinner, style]} />;
}

interface Props {
  isLoaded: boolean;
  text?: string;
  /** Called repeatedly until the app has loaded. */
  onAnimationFrameEnd: () => void;
}

export function LoadingScreen({ isLoaded, text, onAnimationFrameEnd }: Props) {
  const isTicking = useHasElapsed(ANIMATION_MINIMUM) && !isLoaded;
  useTimeout(onAnimationFrameEnd, isLoaded ? null : ANIMATION_MINIMUM);
  useInterval(onAnimationFrameEnd, isTicking ? ANIMATION_DELAY : null);

  return (
    <View style={styles.screen} testID="loading">
      <Icon color={colors.colorWhite} name="orva_mark" size={50} />
      <View style={styles.around}>
        <Spinner />
      </View>
      <View style={[styles.around, styles.textArea]}>
        <Typography.body1 allowFontScaling={false} center type="reversed">
          {text}
        </Typography.body1>
      </View>
    </View>
  );
}

/**
 * The textArea's top of 250 replaces the 0 of around and so moves the centre of the text down by
 * 125, which is 50 below the edge of the ring with its radius of 75.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.colorGreenOrva },
  around: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  spinner: {
    width: 150,
    height: 150,
    borderRadius: 75,
    borderWidth: 3,
    borderColor: colors.colorWhite,
    borderTopColor: 'transparent',
  },
  textArea: { top: 250, paddingHorizontal: spacing.s6 },
});
