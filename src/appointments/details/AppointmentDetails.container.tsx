/*
 * Loads one appointment with its type and invitee, and connects them to the details screen. The
 * loaded records are gathered into one object that is spread into the screen and also handed to
 * the actions. All hooks run before the check for a missing appointment, because React needs the
 * same hooks in the same order on every render.
 */
import { useMemo } from 'react';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Page from '../../components/Page.component';
import type { SegmentButton } from '../../components/SegmentButtons.component';
import { showContactBottomSheet } from '../../contacts/sheets/contactInfoSheet';
import { APPOINTMENT_TABLE_NAME } from '../../database/tables/Appointment';
import { useObservable, useRecord } from '../../database/useObservable';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { showRescheduleEmail } from '../appointmentMessages';
import { useInvitee } from '../appointmentQueries';
import { AppointmentDetailsScreen } from './AppointmentDetails.screen';
import { bookAgain, cancel, openLocation, showMessageChoices, showOptions } from './detailActions';

function AppointmentDetailsScreenContainer({ id }: { id?: string }) {
  const appointment = useRecord(APPOINTMENT_TABLE_NAME, id).value;
  // The type hangs off the appointment, so null is observed until that record is there. The
  // trailing fallback turns undefined into the null that the details type expects.
  const appointmentType = useObservable(appointment?.appointmentType ?? null).value ?? null;
  const invitee = useInvitee(appointment?.contact.id);
  const { contact, emailAddresses } = invitee;

  // Listed as a dependency of its own, so a changed flag rebuilds the buttons even if the record
  // is still the same object.
  const isOrvaAppointment = appointment?.isOrvaAppointment;
  const buttons = useMemo(
    (): SegmentButton[] | undefined =>
      appointment && isOrvaAppointment
        ? [
            {
              iconName: 'more_vertical',
              onPress: () => showOptions(appointment, contact),
              trackId: AnalyticsEvents.APPOINTMENT_DETAILS_OVERFLOW,
            },
          ]
        : undefined,
    [appointment, contact, isOrvaAppointment],
  );
  useHeaderActions({ buttons });

  if (!appointment) return <Page />;
  // Has the shape of `AppointmentDetails`, which lets the booking, message and location actions
  // share it.
  const details = { ...invitee, appointment, appointmentType };
  return (
    <AppointmentDetailsScreen
      {...details}
      bookAgain={() => bookAgain(details)}
      cancel={(source) => cancel(appointment, source)}
      followUp={() => showMessageChoices('followUp', details)}
      onContactPress={() =>
        showContactBottomSheet({ contact, trackSource: AnalyticsEvents.APPOINTMENT_DETAILS })
      }
      openLocation={() => openLocation(details)}
      sendReminder={() => showMessageChoices('reminder', details)}
      showReschedule={() => showRescheduleEmail(appointment, contact, emailAddresses)}
    />
  );
}

export const ConnectedAppointmentDetail = routeParams(AppointmentDetailsScreenContainer);
