/*
 * Draws one month as rows of seven days under a line of weekday names. `buildWeeks` decides the
 * date and type of each cell, `LOOKS` turns the type into colors, and `Day` reports a press
 * together with that type. The component keeps no selection of its own: a press shows only once
 * the parent passes a new `currentDate`.
 */
import dayjs from 'dayjs';
import { useMemo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Pressable from '../../components/Pressable.component';
import { formatLayout } from '../../formatting/dateLocales';
import { translateNode } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography, type TextColorType } from '../../theme/Typography';
import { buildWeeks, type CalendarDay, type DayType } from './calendarGrid';

const DAY_SIZE = 32;
const DOT_SIZE = 5;

/**
 * A type without a `disc` gets no background. `unavailable` and `otherMonth` look alike but stay
 * separate, because the press handler receives the type and can treat them differently.
 */
const LOOKS: Record<DayType, { text: TextColorType; disc?: string }> = {
  current: { text: 'reversed', disc: colors.colorLink },
  today: { text: 'link', disc: colors.colorBlueMuted },
  available: { text: 'normal' },
  unavailable: { text: 'subtle' },
  otherMonth: { text: 'subtle' },
};

interface Props {
  /**
   * Must be the first day of the month, since `buildWeeks` takes its weekday as the offset of the
   * grid.
   */
  monthToRender: Date;
  /**
   * If omitted, today is drawn as the selected day.
   */
  currentDate?: Date;
  /**
   * If omitted, the days of the visible month are available; an empty list makes them unavailable,
   * except the selected day and today.
   */
  availableDates?: Date[];
  markedDates?: Date[];
  /**
   * Defaults to the current month. When it differs from `monthToRender`, the days of the rendered
   * month get the type `otherMonth`.
   */
  visibleMonth?: Date;
  onDayPress: (date: Date, type: DayType) => void;
  trackSource?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * No day is disabled, so the receiver of `onDayPress` has to turn down the types it cannot accept.
 */
function Day({
  date,
  type,
  isMarked,
  onDayPress,
  trackSource,
}: CalendarDay & Pick<Props, 'onDayPress' | 'trackSource'>) {
  const { text, disc } = LOOKS[type];
  const isCurrent = type === 'current';
  // Positive for past days: on the 10th, the 7th gives 3 and the 12th gives -2. Counting from
  // midnight matters because `diff` truncates: from 14:00 on the 10th, the 12th would give -1.
  const dateDiff = dayjs().startOf('day').diff(date, 'day');
  return (
    <Pressable
      accessibilityLabel={formatLayout(date, 'dddd, MMMM D, YYYY')}
      aria-selected={isCurrent}
      onPress={() => onDayPress(date, type)}
      style={styles.cell}
      testID={`calendar-day:${type}`}
      trackId={eventName(AnalyticsEvents.CALENDAR, AnalyticsEvents.DAY)}
      trackMeta={{ dateDiff, hasAppointment: isMarked, source: trackSource, type }}
    >
      <View style={[styles.disc, { backgroundColor: disc }]}>
        <Typography.body2 type={text}>{date.getDate()}</Typography.body2>
        {isMarked && (
          <View style={[styles.dot, { backgroundColor: isCurrent ? colors.colorWhite : colors.colorLink }]} />
        )}
      </View>
    </Pressable>
  );
}

/** One month as a grid of weeks. */
export function Calendar(props: Props) {
  const { monthToRender, availableDates, currentDate, markedDates, visibleMonth } = props;
  const weeks = useMemo(
    () => buildWeeks(monthToRender, availableDates, currentDate, markedDates, visibleMonth),
    [monthToRender, availableDates, currentDate, markedDates, visibleMonth],
  );
  // The translated list needs seven different labels starting with Sunday, because the weeks start
  // there and the labels serve as keys.
  return (
    <View style={props.style}>
      <View style={styles.week}>
        {translateNode('appointments.daysOfWeek').map((label) => (
          <Typography.caption center key={label} style={styles.weekday} type="subtle">
            {label}
          </Typography.caption>
        ))}
      </View>
      {weeks.map(({ startOfWeek, days }) => (
        <View key={startOfWeek.toISOString()} style={styles.week}>
          {days.map((day) => (
            <Day
              {...day}
              key={day.date.getDay()}
              onDayPress={props.onDayPress}
              trackSource={props.trackSource}
            />
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * Labels and cells both have `flex: 1`, which keeps the columns aligned. The dot is positioned
 * absolutely, so a mark does not shift the number.
 */
const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  weekday: { flex: 1, paddingVertical: spacing.s1 },
  cell: { flex: 1, alignItems: 'center', paddingVertical: spacing.s1 },
  disc: {
    width: DAY_SIZE,
    height: DAY_SIZE,
    borderRadius: DAY_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { position: 'absolute', bottom: 2, width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2 },
});
