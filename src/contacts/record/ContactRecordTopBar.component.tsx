/*
 * Draws a bar pinned over the header, with two overlapping groups at the right that crossfade in
 * the last quarter of the scroll distance. The scroll offset feeds two things: animated styles
 * that set the opacity, and a reaction that flips a React state halfway through the fade. That
 * state decides which group takes taps and is exposed to accessibility, since opacity alone does
 * neither. Presses are passed straight to the callbacks in the props.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedReaction, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Chip from '../../components/Chip.component';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import HeaderButton from '../../navigation/headers/HeaderButton.component';
import { colors, spacing } from '../../theme/DesignSystem';
import { getContactTypeColors, getContactTypeLabel } from '../contactTypeUtils';
import { progress } from './headerGeometry';

/**
 * Enlarges the area that takes taps without changing the layout.
 */
const CHIP_HIT_SLOP = { top: spacing.s1, bottom: spacing.s1, left: spacing.s0, right: spacing.s0 };

interface Props {
  /**
   * Without a type the chip shows the "add to" text instead of a label, unmuted and without a
   * status dot.
   */
  contactType?: string | null;
  /**
   * When false, the call button is left out and the menu button stands alone.
   */
  hasPhoneNumbers: boolean;
  scrollOffsetY: SharedValue<number>;
  makeCall: () => void;
  onAssignContact: () => void;
  showMoreOptions: () => void;
}

/** The back button, and at the right the type chip, which gives way to two buttons as the header collapses. */
export default function ContactRecordTopBar({
  contactType,
  hasPhoneNumbers,
  scrollOffsetY,
  ...actions
}: Props) {
  // Both fades run from offset 186 to 248 and add up to 1: at 217 each group is half visible.
  const chipFade = useAnimatedStyle(() => ({ opacity: 1 - progress(scrollOffsetY.value, 0.75, 1) }));
  const buttonsFade = useAnimatedStyle(() => ({ opacity: progress(scrollOffsetY.value, 0.75, 1) }));

  // The groups differ in width: stacking them alone would leave an invisible call button open to taps.
  const [isCollapsed, setIsCollapsed] = useState(false);
  // The switch happens just past offset 217; exactly there the progress is 0.5, which still counts
  // as expanded.
  useAnimatedReaction(
    () => progress(scrollOffsetY.value, 0.75, 1) > 0.5,
    (now, before) => {
      // This callback runs on the UI thread, so the state setter has to be scheduled on the React
      // Native thread. Comparing with the previous value limits that to real changes instead of
      // each scroll frame. On the first run there is no previous value, so the state is also set
      // once at the start.
      if (now !== before) scheduleOnRN(setIsCollapsed, now);
    },
  );

  return (
    <View style={styles.bar}>
      <HeaderButton backType="back" type="back-button" />
      <Animated.View
        aria-hidden={isCollapsed}
        pointerEvents={isCollapsed ? 'none' : 'auto'}
        style={[styles.group, styles.chip, chipFade]}
      >
        <Pressable
          hitSlop={CHIP_HIT_SLOP}
          onPress={actions.onAssignContact}
          testID="contact-type-button"
          type="opacity"
        >
          <Chip
            backgroundColor={getContactTypeColors(contactType)}
            color={colors.colorGray20}
            hasSlimPadding
            muted={Boolean(contactType)}
            shouldIgnoreHighContrast
            shouldShowStatusDot={Boolean(contactType)}
            text={contactType ? getContactTypeLabel(contactType) : translate('homeScreen.addTo')}
          />
        </Pressable>
      </Animated.View>
      <Animated.View
        aria-hidden={!isCollapsed}
        pointerEvents={isCollapsed ? 'auto' : 'none'}
        style={[styles.group, buttonsFade]}
      >
        {hasPhoneNumbers && (
          <Pressable
            accessibilityLabel={translate('call')}
            onPress={actions.makeCall}
            style={styles.button}
            testID="contact-record-call"
            type="opacity"
          >
            <Icon name="phone" size={20} />
          </Pressable>
        )}
        <Pressable
          accessibilityLabel={translate('more')}
          onPress={actions.showMoreOptions}
          style={styles.button}
          testID="contact-record-more"
          trackId={AnalyticsEvents.CONTACT_RECORD_OVERFLOW}
          type="opacity"
        >
          <Icon name="more_vertical" size={20} />
        </Pressable>
      </Animated.View>
    </View>
  );
}

/**
 * The groups are absolute, so they add nothing to the bar's height and stretch to it through top
 * and bottom. The chip's own right offset overrides the group's because it comes later in the
 * style array.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 20, left: 0, right: 0, flexDirection: 'row' },
  group: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: spacing.s1,
    flexDirection: 'row',
    alignItems: 'center',
  },
  chip: { right: spacing.s3 },
  button: { padding: spacing.s2 },
});
