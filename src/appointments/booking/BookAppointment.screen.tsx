/*
 * Shows the calendar, the time zone and below them the slots of the current day. It holds no
 * state: days, slots and the selection come in as props, and each press goes back out through a
 * callback. The slot area has three forms, chosen by the number of slots and hasFailed: the list,
 * an error with a retry, or a placeholder.
 */
import { useMemo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Divider from '../../components/Divider.component';
import ErrorPage from '../../components/ErrorPage.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import Page from '../../components/Page.component';
import { APPOINTMENT_SLOTS } from '../../components/PlaceholderLayouts';
import { getDeviceTimezone } from '../../device/appInfo';
import { formatLayout } from '../../formatting/dateLocales';
import { formatLongWithDayDate, formatTime } from '../../formatting/dates';
import { getTimeZoneName } from '../../formatting/timeZones';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import type { Slot } from '../appointmentEntries';
import type { DayType } from '../calendar/calendarGrid';
import { CalendarList } from '../calendar/CalendarList.component';
import { BookingItem } from './BookingItem.component';

interface Props {
  availableDays: Date[];
  /**
   * Empty both while loading and after a failure; hasFailed tells the two apart.
   */
  availableTimes: Slot[];
  currentDate: Date;
  /** The day that the user asked for, if it has no free times. */
  fullDay?: Date;
  /**
   * Has an effect only while there are no slots, so slots already known stay visible after a
   * failed request.
   */
  hasFailed: boolean;
  isBookingAppointment: boolean;
  /**
   * Must be the very object from availableTimes, since the rows compare by identity.
   */
  selectedTime?: Slot;
  onMonthChange: (month: Date) => void;
  onDayPress: (date: Date, type: DayType) => void;
  /**
   * Also called for the slot that is already selected, which leaves it to the caller to toggle.
   */
  onSelectTime: (slot: Slot) => void;
  onRetry: () => void;
  onBookAppointment: (slot: Slot) => void;
}

/** Only North American zones have a long name; the others go by their place. */
function describeTimeZone(date: Date): string {
  // The place is made readable by replacing the underscores: "Europe/Isle_of_Man" becomes
  // "Europe/Isle of Man".
  const timeZoneLong = getTimeZoneName('long', date) || getDeviceTimezone().replaceAll('_', ' ');
  return translate('appointments.timeZoneMessage', {
    timeZoneLong,
    timeZoneShort: getTimeZoneName('short', date),
  });
}

const NoSlots = ({ hasFailed, onRetry }: Pick<Props, 'hasFailed' | 'onRetry'>) =>
  hasFailed ? (
    <ErrorPage onRetry={onRetry} text={translate('errors.generic')} />
  ) : (
    <LoadingPlaceholder type={APPOINTMENT_SLOTS} />
  );

/** Names the day of the slots, which is not always the one that the user asked for. */
const SlotsDay = ({ currentDate, fullDay }: Pick<Props, 'currentDate' | 'fullDay'>) => (
  <View style={styles.day}>
    {fullDay && (
      <Typography.body2 center>
        {translate('appointments.dayFull', { date: formatLongWithDayDate(fullDay) })}
      </Typography.body2>
    )}
    <Typography.body1 accessibilityRole="header" center strong>
      {formatLongWithDayDate(currentDate)}
    </Typography.body1>
  </View>
);

export function BookAppointmentScreen(props: Props) {
  const { availableTimes, currentDate } = props;
  // The name follows the shown slots, which may lie beyond a clock change.
  const zoneTime = availableTimes[0]?.start ?? currentDate.toISOString();
  // Keyed by a string because equal strings keep the memoised name, whereas a new Date for the
  // same moment would compute it again.
  const timeZone = useMemo(() => describeTimeZone(new Date(zoneTime)), [zoneTime]);
  // The inline renderItem is a new function on each render, which makes FlatList redraw its rows
  // when selectedTime or isBookingAppointment changes but the data doesn't. If it were memoised,
  // the list would need extraData. The start serves as the key, so two slots must not share one;
  // mergeSlots keeps one slot for each start.
  return (
    <Page>
      <CalendarList
        availableDates={props.availableDays}
        currentDate={currentDate}
        onDayPress={props.onDayPress}
        onMonthChange={props.onMonthChange}
        trackSource={AnalyticsEvents.BOOK_APPOINTMENT}
      />
      <Divider />
      <Typography.caption center style={styles.timeZone} type="subtle">
        {timeZone}
      </Typography.caption>
      <Divider />
      {availableTimes.length === 0 ? (
        <NoSlots hasFailed={props.hasFailed} onRetry={props.onRetry} />
      ) : (
        <FlatList
          ListHeaderComponent={<SlotsDay currentDate={currentDate} fullDay={props.fullDay} />}
          contentContainerStyle={styles.slots}
          data={availableTimes}
          keyExtractor={({ start }) => start}
          renderItem={({ item }) => (
            <BookingItem
              day={formatLayout(item.start, 'MMM D')}
              endTime={formatTime(item.end)}
              isLoading={props.isBookingAppointment}
              isSelected={item === props.selectedTime}
              onBookingConfirmed={() => props.onBookAppointment(item)}
              onSelected={() => props.onSelectTime(item)}
              startTime={formatTime(item.start)}
            />
          )}
          showsVerticalScrollIndicator={false}
        />
      )}
    </Page>
  );
}

/**
 * Below the day's heading, its own padding adds to the gap of the list, so the first slot stands
 * twice spacing.s1 away.
 */
const styles = StyleSheet.create({
  timeZone: { padding: spacing.s2 },
  day: { gap: spacing.s1, paddingBottom: spacing.s1 },
  slots: { gap: spacing.s1, padding: spacing.s3 },
});
