/*
 * Turns a chosen slot into an appointment and hands it to the store. The route parameters name the
 * type and the contact, while useDateStep supplies the days and slots and receives the calendar's
 * events through send. A tap on a slot only sets selectedTime; confirming it runs
 * onBookAppointment, which waits for the contact's upload, dispatches the booking and then leaves
 * the screen. The outcome arrives later, so success is announced by a callback that works without
 * this screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { untilUploaded } from '../../contacts/untilUploaded';
import type { AppointmentType } from '../../database/models/AppointmentType';
import type { Contact } from '../../database/models/Contact';
import { getDeviceTimezone } from '../../device/appInfo';
import { getContactDisplayName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { ParamsOf } from '../../navigation/routeParams';
import type { Modals } from '../../navigation/routes';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { useRunOnce } from '../../utils/useRunOnce';
import type { Slot } from '../appointmentEntries';
import { convertContactsToAttendees, getAppointmentSummary, trimUserName } from '../appointmentHelpers';
import { useAppointmentTypes, useInvitee } from '../appointmentQueries';
import { AppointmentsActions } from '../AppointmentsActions';
import { BookAppointmentScreen } from './BookAppointment.screen';
import { useDateStep } from './useDateStep';

type Props = ParamsOf<typeof Modals.BOOK_APPOINTMENT>;

const showAppointments = ({ id }: Contact) => NavigationShortcuts.showAppointments({ contactId: id });

/**
 * Empty parts are dropped before joining: "Consultation" and "Ann" give "Consultation with Ann",
 * while a type without a title leaves just "Ann".
 */
function showScheduled(type: AppointmentType, contact: Contact): void {
  const title = [trimUserName(type.title), getContactDisplayName({ contact })].filter(Boolean).join(' with ');
  SnackbarUtil.showSnackbar(
    translate('appointments.bookNow.success', { title }),
    () => showAppointments(contact),
    undefined,
    'long',
  );
}

/**
 * Returns false so that a caller can report and give up in one statement.
 */
function reportFailure(): false {
  SnackbarUtil.showSnackbar(translate('appointments.bookingFailed'), undefined, undefined, 'long');
  return false;
}

/** The last step of a booking: its day and time. */
function BookAppointmentContainer({ bookingLink, contactId, location, startDate, trackSource }: Props) {
  const type = useAppointmentTypes().find((candidate) => candidate.bookingLink === bookingLink);
  const { contact, emailAddresses } = useInvitee(contactId);
  // What remains in dateStep must include availableDays, currentDate and hasFailed, because the
  // JSX passes these to the screen in no other way.
  const { fetchDays, send, slots, ...dateStep } = useDateStep(bookingLink ?? '', startDate);
  const navigation = useNavigation();
  // Compared by identity with the listed slots, so a slot rebuilt as a new object with the same
  // times no longer counts as selected.
  const [selectedTime, setSelectedTime] = useState<Slot>();
  const [isBookingAppointment, setIsBookingAppointment] = useState(false);
  useHeaderActions({ subtitle: trimUserName(type?.title) });

  const onBookAppointment = useRunOnce(async ({ start, end }: Slot) => {
    if (!type || !contact) return reportFailure();
    // Set before the wait, so that the rows are locked while the contact uploads.
    setIsBookingAppointment(true);
    // Booked without the service's id, the appointment would belong to nobody.
    const isUploaded = await untilUploaded(contact);
    // The user may have left during the wait. An uploaded contact then ends in a silent false,
    // since nobody is waiting for this booking, whereas a failed upload is reported in either
    // case.
    if (!isUploaded || !navigation.isFocused()) {
      setIsBookingAppointment(false);
      return isUploaded ? false : reportFailure();
    }
    const timeZone = getDeviceTimezone();
    // An empty location from the route also falls back to the type's own, hence || and not ??.
    const appointment = {
      description: type.description,
      summary: getAppointmentSummary(type, contact),
      location: location || type.location,
      start: { dateTime: start, timeZone },
      end: { dateTime: end, timeZone },
      attendees: convertContactsToAttendees([contact], emailAddresses),
    };
    const onBooked = () => showScheduled(type, contact);
    dispatch(AppointmentsActions.bookAppointment(appointment, type.bookingLink, type.calendarId, onBooked));
    // The screen doesn't wait for the service, but only its response tells the outcome.
    NavigationService.popToTop();
    // Comes after popToTop, which clears the booking steps; in the reverse order it could close
    // what this call opens.
    showAppointments(contact);
    Analytics.trackEvent(eventName(AnalyticsEvents.APPOINTMENTS, AnalyticsEvents.BOOK_APPOINTMENT_CONFIRM), {
      durationMinutes: type.durationMinutes,
      locationType: type.locationType,
      source: trackSource,
    });
    return true;
  });

  // Pressing the selected slot again clears the selection, and pressing another one moves it.
  return (
    <BookAppointmentScreen
      {...dateStep}
      availableTimes={slots}
      isBookingAppointment={isBookingAppointment}
      onBookAppointment={onBookAppointment}
      onDayPress={(day, dayType) => send({ kind: 'dayPressed', day, type: dayType })}
      onMonthChange={(month) => send({ kind: 'monthShown', month })}
      onRetry={fetchDays}
      onSelectTime={(slot) => setSelectedTime(slot === selectedTime ? undefined : slot)}
      selectedTime={selectedTime}
    />
  );
}

export const ConnectedBookAppointment = routeParams(BookAppointmentContainer);
