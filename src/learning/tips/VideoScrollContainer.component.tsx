/*
 * Lays out tip cards in a sideways row under a header that can fold it, and tracks progress
 * through them. Pressing a card reports it through `setViewed`; the owner passes the record back
 * as `viewedTips`, from which the progress count is derived. Closing a video raises a short-lived
 * flag that tells `AutoBottomSheet` to check whether the new count has a sheet. Height, opacity
 * and the chevron are animated from the open and hidden flags with one shared duration.
 */
import { useState, type ComponentProps } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import AnimatedProgressBar, { ANIMATION_DURATION } from '../../components/AnimatedProgressBar.component';
import Icon from '../../components/Icon.component';
import type { IconName } from '../../components/iconGlyphMap';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { useTimeout } from '../../utils/timerHooks';
import { AutoBottomSheet } from './AutoBottomSheet.component';
import type { Tip } from './tipCards';
import { tipTriggers } from './tipTriggers';
import { VideoToolTip } from './VideoToolTip.component';

/**
 * A value and a type share this name: code compares with `OpenStatus.open`, while props are typed
 * as `'OPEN'` or `'CLOSED'`.
 */
export const OpenStatus = { open: 'OPEN', closed: 'CLOSED' } as const;
type OpenStatus = (typeof OpenStatus)[keyof typeof OpenStatus];

/**
 * Used for the row's own height and for the container's target height. The two must agree, or the
 * open container would cut the cards or leave a gap.
 */
export const VIDEO_OPEN_HEIGHT = 170;
/**
 * The fold motions share this duration, so height, opacity and chevron finish together.
 */
const MOTION = { duration: ANIMATION_DURATION };

interface Props {
  tips?: Tip[];
  viewedTips?: Record<string, boolean>;
  /**
   * Receives an entry for the pressed tip alone, not the whole record.
   */
  setViewed?: (viewed: Record<string, boolean>) => void;
  headerLabel?: string;
  headerIcon?: IconName;
  initState?: OpenStatus;
  shouldShowToggle?: boolean;
  /**
   * Told of the new state after a toggle; the initial state is not reported.
   */
  setOpenStatus?: (status: OpenStatus) => void;
  isContainerHidden?: boolean;
  shouldShowProgress?: boolean;
  /** A shorter list has neither a progress bar nor progress sheets. */
  minimumTipsForGamification?: number;
  /** Ends the row with a card that runs `showKebabMenu`. */
  shouldEnableDismiss?: boolean;
  showKebabMenu?: () => void;
  shouldShowCompleted?: boolean;
  topSpacing?: number;
  navigation?: ComponentProps<typeof AnimatedProgressBar>['navigation'];
}

/** A titled row of tip cards that scrolls sideways. */
export function VideoScrollContainer(props: Props) {
  const {
    headerLabel = '',
    isContainerHidden,
    minimumTipsForGamification = 1,
    navigation,
    shouldShowToggle,
    tips = [],
    viewedTips = {},
  } = props;
  // `initState` is read at the first render only. When it is missing, the row starts closed.
  const [isOpen, setIsOpen] = useState(props.initState === OpenStatus.open);
  // A starting estimate until `onLayout` reports the real header height, which can differ with the
  // font size or the label.
  const [headerHeight, setHeaderHeight] = useState<number>(spacing.s7);
  // Entries that are present but false do not count as viewed.
  const viewedCount = Object.values(viewedTips).filter(Boolean).length;
  // With the default minimum of 1, a list that has tips always qualifies. With a minimum of 3, two
  // tips get neither bar nor sheets. The bar also needs `shouldShowProgress`; the sheets do not.
  const isGamified = tips.length >= minimumTipsForGamification;
  // True for a moment after a video closes. `AutoBottomSheet` reacts when the flag turns on, so it
  // must drop back to false before the next close can be noticed.
  const [hasVideoClosed, setHasVideoClosed] = useState(false);
  // The delay is null while the flag is off, as there is nothing to reset then.
  useTimeout(() => setHasVideoClosed(false), hasVideoClosed ? ANIMATION_DURATION : null);

  // With a measured header of 50, the target is 50 + 170 = 220 when open, 50 when folded and 0
  // when hidden. The container clips its overflow, so the row disappears although its own height
  // stays fixed.
  const height = isContainerHidden ? 0 : headerHeight + (isOpen ? VIDEO_OPEN_HEIGHT : 0);
  const containerMotion = useAnimatedStyle(() => ({
    height: withTiming(height, MOTION),
    opacity: withTiming(isContainerHidden ? 0 : 1, MOTION),
  }));
  // Fades the row along with the fold. The cards stay mounted while closed, and `aria-hidden`
  // takes them out of the accessibility tree.
  const rowMotion = useAnimatedStyle(() => ({ opacity: withTiming(isOpen ? 1 : 0, MOTION) }));
  const chevronMotion = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(isOpen ? '0deg' : '180deg', MOTION) }],
  }));
  // This return has to stay below the hooks. A list that goes from empty to filled would otherwise
  // change the number of hooks between renders, which React does not allow.
  if (tips.length === 0) return null;

  const toggle = () => {
    // The header is pressable in either case, but without a toggle a press leaves the state alone.
    if (!shouldShowToggle) return;
    setIsOpen(!isOpen);
    // `isOpen` still holds the value from before the press here, so an open row reports `CLOSED`.
    props.setOpenStatus?.(isOpen ? OpenStatus.closed : OpenStatus.open);
  };

  return (
    <Animated.View
      aria-hidden={isContainerHidden}
      style={[styles.container, { marginTop: props.topSpacing }, containerMotion]}
    >
      <View onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)} style={styles.header}>
        <Pressable
          aria-expanded={shouldShowToggle ? isOpen : undefined}
          hitSlop={spacing.s3}
          onPress={toggle}
          style={styles.inline}
          trackId={`video-scroll-container-${headerLabel}`}
          type="opacity"
        >
          <Typography.subtitle1 type="subtle">{headerLabel}</Typography.subtitle1>
          <Icon color={colors.colorGreenOrva} name={props.headerIcon} size={16} />
          {shouldShowToggle && (
            <Animated.View style={chevronMotion}>
              <Icon color={colors.colorGray80} name="chevron_up" size={18} />
            </Animated.View>
          )}
        </Pressable>
        {props.shouldShowProgress && isGamified && (
          <View style={styles.inline}>
            <AnimatedProgressBar
              current={viewedCount}
              max={tips.length}
              navigation={navigation}
              style={styles.progress}
            />
            <Typography.body2 style={styles.count} type="brand">
              {translate('xOfY', { x: viewedCount, y: tips.length })}
            </Typography.body2>
          </View>
        )}
      </View>
      <Animated.View aria-hidden={!isOpen} style={[styles.row, rowMotion]}>
        <ScrollView
          contentContainerStyle={styles.cards}
          directionalLockEnabled
          horizontal
          showsHorizontalScrollIndicator={false}
        >
          {tips.map((tip) => (
            <VideoToolTip
              key={tip.id}
              onClose={() => setHasVideoClosed(true)}
              setViewed={props.setViewed}
              shouldShowCompleted={props.shouldShowCompleted}
              tip={tip}
            />
          ))}
          {props.shouldEnableDismiss && (
            <VideoToolTip
              onPress={props.showKebabMenu}
              tip={{
                id: 'dismiss',
                image: { icon: 'more-horizontal', caption: translate('bottomSheet.dismiss') },
              }}
            />
          )}
        </ScrollView>
      </Animated.View>
      {isGamified && (
        <AutoBottomSheet
          navigation={navigation}
          shouldShowBottomSheet={hasVideoClosed}
          triggers={tipTriggers(tips.length)}
          triggerValue={viewedCount}
        />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.s3,
    paddingTop: spacing.s3,
  },
  inline: { flexDirection: 'row', alignItems: 'center', gap: spacing.s0 },
  progress: { width: 68, overflow: 'hidden', borderRadius: spacing.s0 },
  count: { letterSpacing: -0.8 },
  row: { height: VIDEO_OPEN_HEIGHT },
  cards: { gap: spacing.s3, padding: spacing.s3 },
});
