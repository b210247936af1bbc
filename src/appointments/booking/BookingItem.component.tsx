/*
 * Shows a slot as a button that shrinks when selected to uncover a second one, which confirms the
 * booking. A single animated value between 0 and 1 follows isSelected and drives the width and
 * margin of the confirm area. The caller owns both the selection and the loading state.
 */
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import Pressable from '../../components/Pressable.component';
import { vibrate } from '../../host/haptics';
import { translate } from '../../i18n/translate';
import { colors, spacing, tokens } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

const SELECTION = { duration: 150, easing: Easing.bezier(0.23, 1, 0.32, 1) };
/** In percent of the row. */
const CONFIRM_WIDTH = 25;

interface Props {
  /** Its date, named beside the button that confirms the booking. */
  day: string;
  startTime: string;
  endTime: string;
  isLoading: boolean;
  isSelected: boolean;
  /**
   * Also called when the slot is already selected.
   */
  onSelected: () => void;
  onBookingConfirmed: () => void;
}

/** One free slot. Selected, it makes room for the button that books it. */
export function BookingItem({
  day,
  startTime,
  endTime,
  isLoading,
  isSelected,
  onSelected,
  onBookingConfirmed,
}: Props) {
  const selection = useSharedValue(0);
  // Starts from 0, so a row that is mounted as selected opens with the same animation. A change
  // midway continues from the current value.
  useEffect(() => selection.set(withTiming(Number(isSelected), SELECTION)), [isSelected, selection]);
  // Halfway, at 0.5, the area is 12.5% wide with half its margin. The slot gives up that space
  // because it has flex: 1.
  const confirmArea = useAnimatedStyle(() => ({
    width: `${selection.value * CONFIRM_WIDTH}%`,
    marginLeft: selection.value * spacing.s1,
  }));

  // During a booking the other slots turn grey, while the selected one keeps its colours and shows
  // the spinner.
  const isDisabled = isLoading && !isSelected;
  const textType = isDisabled ? 'subtle' : 'link';
  const confirm = () => {
    vibrate();
    onBookingConfirmed();
  };

  // The confirm button stays mounted at zero width for the animation, so it must be disabled and
  // hidden from screen readers while unselected. Loading disables the slot itself too, so the
  // selection can't change during a booking.
  return (
    <View style={styles.row}>
      <Pressable
        aria-selected={isSelected}
        disabled={isLoading}
        onPress={onSelected}
        style={[styles.slot, isDisabled && styles.disabled]}
        testID="booking-slot"
      >
        <Typography.body1 type={textType}>
          {startTime}
          <Typography.caption type={textType}>{` - ${endTime}`}</Typography.caption>
        </Typography.body1>
        <Typography.body2 type={textType}>{isSelected ? day : translate('bookNow')}</Typography.body2>
      </Pressable>
      <Animated.View aria-hidden={!isSelected} style={[styles.confirmArea, confirmArea]}>
        <Pressable disabled={isLoading || !isSelected} onPress={confirm} style={styles.confirm}>
          {isSelected && isLoading ? (
            <ActivityIndicator color={colors.colorWhite} />
          ) : (
            <Typography.body1 numberOfLines={1} type="reversed">
              {translate('confirm')}
            </Typography.body1>
          )}
        </Pressable>
      </Animated.View>
    </View>
  );
}

/**
 * The hidden overflow clips the confirm label while its area is narrower than the text.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  slot: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing.s3,
    borderRadius: tokens.borderRadius,
    backgroundColor: colors.colorBlueMuted,
  },
  disabled: { backgroundColor: colors.colorGray20 },
  confirmArea: { overflow: 'hidden', borderRadius: tokens.borderRadius, backgroundColor: colors.colorLink },
  confirm: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
