/*
 * Turns one agenda entry into a list row: a day marker, then either the appointment with its times
 * and status, or a line saying that nothing is scheduled. What it shows comes from the joined
 * database row and the props, so a row starts no query while the list scrolls. Taps and swipe
 * buttons are passed on to the agenda's actions. The exported component is memoized, but a new now
 * still renders it again, which keeps the status and the marker of today current.
 */
import dayjs from 'dayjs';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Chip from '../../components/Chip.component';
import ListItem from '../../components/listItem/ListItem.component';
import ListItemSwipeableButton from '../../components/listItem/ListItemSwipeableButton.component';
import { getTypeName } from '../../database/models/Appointment';
import type { AppointmentType } from '../../database/models/AppointmentType';
import { getFullName } from '../../formatting/contactNames';
import { formatLayout } from '../../formatting/dateLocales';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { getAppointmentStatus } from '../appointmentHelpers';
import { isSameDay } from '../calendar/calendarGrid';
import { describeLocation } from '../locationTypes';
import { cancelAppointment, openEntry, reschedule, sendReminder } from './agendaActions';
import type { AgendaAppointment } from './agendaQuery';
import type { AgendaEntry } from './agendaSections';

/**
 * In dayjs notation: 14:05 becomes 2:05pm.
 */
const TIME = 'h:mma';
const BADGE_SIZE = 30;

interface Props {
  entry: AgendaEntry;
  appointmentTypes: AppointmentType[];
  /** Appointments before the agenda's start date are listed without their times. */
  hasTime: boolean;
  now: Date;
}

/**
 * Takes now from the list instead of reading the clock, so that the rows agree on which day is
 * today.
 */
function DayMarker({ date, now }: { date: Date; now: Date }) {
  const isToday = isSameDay(date, now);
  return (
    <View style={styles.marker}>
      <View style={[styles.badge, { backgroundColor: isToday ? colors.colorLink : colors.colorGray20 }]}>
        <Typography.body2 strong type={isToday ? 'reversed' : 'normal'}>
          {date.getDate()}
        </Typography.body2>
      </View>
      <Typography.caption type={isToday ? 'link' : 'subtle'}>{formatLayout(date, 'ddd')}</Typography.caption>
    </View>
  );
}

/**
 * Checks the clock when the buttons are rendered, not the now of the row. Writing to the invitee
 * needs a stored contact and a start that is still ahead; cancelling is offered in any case. For
 * an appointment that began at 10:00, buttons rendered at 10:05 are down to cancel alone.
 */
function renderSwipeButtons(appointment: AgendaAppointment) {
  const trackMeta = { source: AnalyticsEvents.SWIPE_ACTION };
  const canWrite = appointment.contactId !== null && dayjs().isBefore(appointment.startDate);
  // A condition that fails leaves false in the array, which React renders as nothing. The cancel
  // button has no trackId, because cancelAppointment reports the click itself once the user has
  // confirmed.
  return [
    canWrite && (
      <ListItemSwipeableButton
        color={colors.colorLink}
        iconName="send"
        key="remind"
        label={translate('reminderTimes.reminder')}
        onPress={() => sendReminder(appointment)}
        testID="appointment-remind"
        textSmall
        trackId={AnalyticsEvents.CONVERSATION}
        trackMeta={trackMeta}
      />
    ),
    canWrite && (
      <ListItemSwipeableButton
        color={colors.colorGray125}
        iconName="reschedule"
        key="reschedule"
        label={translate('reschedule')}
        onPress={() => reschedule(appointment)}
        testID="appointment-reschedule"
        textSmall
        trackId={AnalyticsEvents.RESCHEDULE_APPOINTMENT}
        trackMeta={trackMeta}
      />
    ),
    <ListItemSwipeableButton
      color={colors.colorDarkRed}
      iconName="calendar_cancel"
      key="cancel"
      label={translate('cancel')}
      onPress={() => cancelAppointment(appointment)}
      testID="appointment-cancel"
      textSmall
    />,
  ];
}

/**
 * Gives the summary and the location a line each. A part that is missing is filtered out, so it
 * leaves no blank line.
 */
function describe(appointment: AgendaAppointment, types: AppointmentType[]): string {
  const { summary, location, givenName, middleName, familyName, cache_emailAddress } = appointment;
  // Finds the appointment's type through its title. If getTypeName returns Demo, the search text
  // is "demo with", which fits a type titled "Demo with Ann" in any letter case. Without a summary
  // no type matches, and among several matches the first one counts.
  const titleStart = summary && `${getTypeName(summary)} with`.toLowerCase();
  const type = types.find(({ title }) => titleStart && title?.toLowerCase().includes(titleStart));
  // Uses || rather than ?? so that an empty name is passed over like a missing one.
  const shortName = givenName || middleName || familyName || cache_emailAddress || '';
  return [summary, describeLocation(location, type, shortName)].filter(Boolean).join('\n');
}

function AgendaRow({ entry, appointmentTypes, hasTime, now }: Props) {
  const { appointment, date, hasDayMarker } = entry;
  const row = {
    leading: hasDayMarker ? <DayMarker date={date} now={now} /> : <View />,
    onPress: () => openEntry(entry),
  };
  // A row without an appointment can still be pressed: openEntry then starts a booking if the day
  // allows one.
  if (!appointment)
    return <ListItem {...row} title={translate('appointments.noAppointmentsToday')} titleType="subtle" />;

  const { contactId, email, startDate, endDate } = appointment;
  const { statusColor, statusText, statusType } = getAppointmentStatus(startDate, endDate, +now);
  // A stored contact is shown by its full name, or by its cached address if that name is empty.
  // Without a contact, the appointment's own email is used, and if that is null too, the title is
  // an empty string.
  const name = contactId ? getFullName(appointment) || appointment.cache_emailAddress : email;
  // The list reuses row components for other entries, so recyclingKey tells ListItem which
  // appointment it now shows. The chip appears for the statuses startsIn and active only.
  return (
    <ListItem
      {...row}
      accessibilityLabel={email ?? undefined}
      description={describe(appointment, appointmentTypes)}
      numberOfLines={2}
      onSwipe={() =>
        Analytics.trackEvent(`${AnalyticsEvents.APPOINTMENTS} ${AnalyticsEvents.LIST_ITEM_SWIPED}`)
      }
      recyclingKey={appointment.id}
      renderRightButtons={() => renderSwipeButtons(appointment)}
      testID="agenda-appointment"
      title={name ?? ''}
      trailingDescription={
        (statusType === 'startsIn' || statusType === 'active') && (
          <Chip color={statusColor} hasRectangularBorder hasSlimPadding isBold text={statusText} />
        )
      }
      trailingTitle={hasTime && `${formatLayout(startDate, TIME)} - ${formatLayout(endDate, TIME)}`}
    />
  );
}

/** A row of the agenda: an appointment, or a day with nothing scheduled. */
export const AppointmentListItem = memo(AgendaRow);

const styles = StyleSheet.create({
  marker: { alignItems: 'center', paddingVertical: spacing.s2 },
  badge: {
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: spacing.s1,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
