/*
 * Carries out what a tap or a swipe button on an agenda row asks for. The functions run outside
 * React, so they use the store through dispatch and getState, and read the invitee once instead of
 * subscribing.
 */
import { DeviceEventEmitter } from 'react-native';
import { firstValueFrom } from 'rxjs';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { confirm } from '../../device/confirm';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { getCurrentUser } from '../../session/sessionSelectors';
import { dispatch, getState } from '../../state/access';
import { showAppointmentReminderText, showRescheduleEmail } from '../appointmentMessages';
import { observeInvitee } from '../appointmentQueries';
import { AppointmentsActions } from '../AppointmentsActions';
import type { AgendaAppointment } from './agendaQuery';
import { isBookable, type AgendaEntry } from './agendaSections';

/**
 * A tap on a day without an appointment that is not bookable does nothing and is not tracked.
 */
export function openEntry({ appointment, date }: AgendaEntry): void {
  const source = AnalyticsEvents.APPOINTMENT_LIST_ITEM;
  if (appointment) {
    NavigationShortcuts.showAppointmentDetails({ id: appointment.id });
    Analytics.trackClick(AnalyticsEvents.APPOINTMENT_DETAILS, { source });
  } else if (isBookable(date)) {
    // The booking gets a copy of the date, so a change to it cannot reach the list's item.
    NavigationShortcuts.showBookContact({
      trackSource: AnalyticsEvents.APPOINTMENTS,
      startDate: new Date(date),
    });
    Analytics.trackClick(AnalyticsEvents.BOOK_APPOINTMENT, { source });
  }
}

export async function cancelAppointment({
  id,
  appointmentId,
  calendarId,
  softContactId,
}: AgendaAppointment): Promise<void> {
  const isConfirmed = await confirm({
    title: translate('cancelAppointment'),
    message: translate('cancelAppointmentDialog'),
    confirmText: translate('confirm'),
  });
  if (!isConfirmed) return;
  // Passes softContactId, which the appointment itself carries. The local contactId is null if the
  // contact is not stored, and cancelling is offered then too.
  dispatch(AppointmentsActions.delete({ id, appointmentId, calendarId, contactId: softContactId }));
  Analytics.trackClick(AnalyticsEvents.CANCEL_APPOINTMENT, { source: AnalyticsEvents.SWIPE_ACTION });
}

/**
 * firstValueFrom unsubscribes after the first value, so the text is built from one reading of the
 * contact. The event follows only when the message call has resolved; a rejection skips it.
 */
export async function sendReminder(appointment: AgendaAppointment): Promise<void> {
  const { contact, phoneNumbers } = await firstValueFrom(observeInvitee(appointment.contactId));
  await showAppointmentReminderText(appointment, contact, getCurrentUser(getState()), phoneNumbers);
  DeviceEventEmitter.emit('recenterAll');
}

export async function reschedule(appointment: AgendaAppointment): Promise<void> {
  const { contact, emailAddresses } = await firstValueFrom(observeInvitee(appointment.contactId));
  // Not awaited, unlike the reminder text, so the event goes out as soon as this call returns.
  showRescheduleEmail(appointment, contact, emailAddresses);
  DeviceEventEmitter.emit('recenterAll');
}
