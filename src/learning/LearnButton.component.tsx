/*
 * Draws the button that leads to the learn cards, with a progress bar and a lightbulb that pulses
 * while cards remain. The done flags come from the app state through useLearnBasics; the button
 * passes them to the bar and derives from them the remaining count, which goes into the tracking
 * data and switches the pulse. The progress bar is exported and takes the flags as a prop, so the
 * course screen can show it too.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import AnimatedProgressBar from '../components/AnimatedProgressBar.component';
import Icon from '../components/Icon.component';
import Pressable from '../components/Pressable.component';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { countDone, LEARN_CARD_IDS, useLearnBasics } from './cards/learnCards';

const CARDS = LEARN_CARD_IDS.length;
const BULB_SIZE = 40;
/**
 * One play is a growing and a shrinking beat of 400 ms, so three plays last 2.4 seconds.
 */
const PLAYS = 3;
const BEAT = { duration: 400 };

type LearnBasics = Record<string, boolean>;

/** How many of the learn cards are done. */
export function LearnProgressBar({
  isOnWhite,
  learnBasics,
}: {
  /**
   * Switches both the bar and its caption to colors that can be read on a white background.
   */
  isOnWhite?: boolean;
  learnBasics: LearnBasics;
}) {
  // countDone goes through the known card ids, so this stays between 0 and CARDS even if the flags
  // hold other keys. With two of the six cards done, the caption gets x 2 and y 6.
  const done = countDone(learnBasics);
  return (
    <View style={styles.progress}>
      {/* The bar moves only with a screen's focus: a new count gets a new bar. */}
      <AnimatedProgressBar
        current={done}
        key={done}
        max={CARDS}
        progressStyle={!isOnWhite && styles.fill}
        style={[styles.track, isOnWhite && styles.lightTrack]}
      />
      <Typography.caption strong type={isOnWhite ? 'brandDark' : 'reversed'}>
        {translate('xOfYComplete', { x: done, y: CARDS })}
      </Typography.caption>
    </View>
  );
}

/** Pulses a few times while learn cards remain. */
function Lightbulb({ isBeckoning }: { isBeckoning: boolean }) {
  const scale = useSharedValue(1);
  useEffect(() => {
    // The sequence ends at the scale it began with, so repeats join without a jump and the bulb
    // rests at its normal size.
    const beat = withSequence(withTiming(1.25, BEAT), withTiming(1, BEAT));
    // Setting a plain 1 replaces a pulse that is still running when the last card gets done. The
    // effect depends on the flag and not on the count, so finishing one of several cards does not
    // start the pulse again.
    scale.set(isBeckoning ? withRepeat(beat, PLAYS) : 1);
  }, [isBeckoning, scale]);
  const beating = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));
  return (
    <View style={styles.bulb}>
      <Animated.View style={beating}>
        <Icon color={colors.colorGreenOrva} name="lightbulb" size={24} />
      </Animated.View>
    </View>
  );
}

interface Props {
  trackMeta?: Record<string, unknown>;
  testID?: string;
}

/** Opens the learn cards and shows the progress. */
export default function LearnBasicsComponent({ trackMeta, testID }: Props) {
  const learnBasics = useLearnBasics();
  // Counts flags that are exactly false. A card without a flag is neither remaining here nor done
  // in the bar.
  const remainingLearnBasicCount = Object.values(learnBasics).filter((isDone) => isDone === false).length;
  return (
    <Pressable
      onPress={NavigationShortcuts.showLearnBasicsScreen}
      style={styles.card}
      testID={testID}
      trackId={AnalyticsEvents.LEARN_MORE}
      trackMeta={{ ...trackMeta, remainingLearnBasicCount }}
      type="opacity"
    >
      <View style={styles.texts}>
        <Typography.subtitle1 strong type="reversed">
          {translate('learnMore.learnBasicsOverhaul')}
        </Typography.subtitle1>
        <LearnProgressBar learnBasics={learnBasics} />
      </View>
      <Lightbulb isBeckoning={remainingLearnBasicCount > 0} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s3,
    padding: spacing.s3,
    borderRadius: 10,
    backgroundColor: colors.colorGreenOrva,
  },
  texts: { flex: 1, gap: spacing.s1 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: spacing.s2 },
  track: { width: 80, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.colorGreen300 },
  lightTrack: { backgroundColor: colors.colorGreenLight },
  fill: { backgroundColor: colors.colorWhite },
  bulb: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BULB_SIZE,
    height: BULB_SIZE,
    borderRadius: 10,
    backgroundColor: colors.colorWhite,
  },
});
