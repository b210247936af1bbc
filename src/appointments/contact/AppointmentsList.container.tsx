/*
 * Lists the appointments of one contact from the local database, while a fetch on mount brings
 * that database up to date. The rows come from the observed query, and the store tells whether
 * requests are pending or have failed. From these the component chooses between the list, an error
 * page and leaving for the contact's record. An empty result therefore counts only once nothing is
 * pending.
 */
import { Q } from '@nozbe/watermelondb';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useRef } from 'react';
import ErrorPage from '../../components/ErrorPage.component';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import type { Appointment } from '../../database/models/Appointment';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { useObservable, useRecord } from '../../database/useObservable';
import { getContactDisplayName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch, type RootState } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { useInvitee } from '../appointmentQueries';
import { AppointmentsActions } from '../AppointmentsActions';
import { getAppointments } from '../appointmentsWriter';
import { AppointmentsListScreen } from './AppointmentsList.screen';
import { buildSections } from './contactSections';

const selectIsBusy = ({ appointments }: RootState) =>
  appointments.appointmentsLoading || appointments.isBooking;

const openAppointmentDetails = ({ id }: Appointment) =>
  NavigationShortcuts.showContactAppointmentDetails({ id });

function ContactAppointments({ contactId }: { contactId: string }) {
  const { contact, emailAddresses } = useInvitee(contactId);
  const isDeleted = useRecord(CONTACT_TABLE_NAME, contactId).value === null;
  // `observeWithColumns` also emits when a listed column of a row changes, where a plain `observe`
  // reports only rows that join or leave. The memo keeps one query per contact across renders.
  const { value: appointments } = useObservable(
    useMemo(
      () =>
        getAppointments()
          .extend(Q.where('contact_id', contactId))
          .observeWithColumns(['summary', 'startDate', 'endDate']),
      [contactId],
    ),
  );
  const sections = useMemo(() => buildSections(appointments ?? []), [appointments]);
  useHeaderActions({ displayName: getContactDisplayName({ contact, emailAddresses }) });

  useEffect(() => {
    dispatch(AppointmentsActions.fetch());
  }, []);
  const refresh = () => void dispatch(AppointmentsActions.fetch(true));

  // With no appointments and no pending request, the screen returns to the contact's record.
  const isBusy = useAppSelector(selectIsBusy);
  const hasFailed = useAppSelector((state) => Boolean(state.appointments.appointmentsErrors));
  const isFocused = useIsFocused();
  // Undefined while the query has no value, so the comparisons with 0 do not mistake loading for
  // an empty list.
  const count = appointments?.length;
  // Tells a list that has become empty from one that was empty from the start. The `key` on this
  // component gives each contact a fresh value.
  const hadAppointments = useRef(false);
  useEffect(() => {
    if (count) hadAppointments.current = true;
    // While another screen is on top nothing happens; `isFocused` is a dependency, so the check
    // runs again on return.
    if (count !== 0 || isBusy || !isFocused || !contact) return;
    // A failed fetch does not prove that there are no appointments, so the screen stays and offers
    // a retry. If rows were seen before, their disappearance is proof enough.
    if (hasFailed && !hadAppointments.current) return;
    NavigationShortcuts.showContactRecord({ contact });
    if (hadAppointments.current) SnackbarUtil.showSnackbar(translate('appointmentCanceled'));
  }, [contact, count, hasFailed, isBusy, isFocused]);

  // Comes before the failure check, so a deleted contact gets no retry.
  if (count === 0 && isDeleted && !isBusy)
    return <ErrorPage text={translate('errors.itemDeleted.contact')} />;
  if (count === 0 && hasFailed && !isBusy)
    return <ErrorPage onRetry={refresh} text={translate('errors.generic')} />;
  return <AppointmentsListScreen sections={sections} viewAppointment={openAppointmentDetails} />;
}

// A booking for somebody else opens the same route with another contact.
const AppointmentsListContainer = ({ contactId }: { contactId?: string | null }) => (
  <ContactAppointments contactId={contactId ?? ''} key={contactId} />
);

export const ConnectedAppointmentsList = routeParams(AppointmentsListContainer);
