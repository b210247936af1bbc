/*
 * Keeps the choice of type and location and passes it on to the next step. Events from the screen
 * go through send to chooseType, whose result becomes the new choice and decides whether the
 * header button is enabled. Until the first event, the choice follows from the type that the route
 * names.
 */
import { useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { useRecord } from '../../database/useObservable';
import { getFullName } from '../../formatting/contactNames';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { ParamsOf } from '../../navigation/routeParams';
import type { Modals } from '../../navigation/routes';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { useAppSelector } from '../../state/hooks';
import { useTimeout } from '../../utils/timerHooks';
import { useAppointmentTypes } from '../appointmentQueries';
import { BookTypeScreen } from './BookType.screen';
import { chooseType, selectType, type TypeChoice, type TypeEvent } from './typeChoice';

const ERROR_MS = 600;

type Props = ParamsOf<typeof Modals.APPOINTMENTS_BOOK_TYPE>;

/** The second step of a booking: its type and, where the type leaves that open, its location. */
function BookTypeContainer({ bookingLink: routeLink, contactId, startDate, trackSource }: Props) {
  const appointmentTypes = useAppointmentTypes();
  const contact = useRecord(CONTACT_TABLE_NAME, contactId).value;
  const placesAutoCompleteKey = useAppSelector(({ session }) => session.googleApiInfo?.placesApiKey);
  // Stays undefined until the first event. Until then initial is derived on each render, so a type
  // that loads late is still preselected.
  const [chosen, setChosen] = useState<TypeChoice>();
  const initial = selectType(appointmentTypes.find((type) => type.bookingLink === routeLink));
  const choice = chosen ?? initial;
  useAskBeforeLeaving({ input: choice.location });
  // Builds on the previous state and not on the rendered choice, so that two events before a
  // render don't overwrite each other.
  const send = (event: TypeEvent) => setChosen((before) => chooseType(before ?? initial, event));
  // An error is shown for ERROR_MS, after which the errorShown event is sent.
  useTimeout(() => send({ kind: 'errorShown' }), choice.hasError ? ERROR_MS : null);

  // A type without a link can't be booked, so nothing happens. Without a contact the contact step
  // comes next, and for a type with an open location it opens this step again, then with a
  // contact. Otherwise the location goes along to the choice of day and time.
  const onNext = () => {
    const bookingLink = choice.type?.bookingLink;
    if (!bookingLink) return;
    const booking = { trackSource, bookingLink, startDate };
    if (!contact) return NavigationShortcuts.showBookContact(booking);
    NavigationShortcuts.showBookAppointmentModal({
      ...booking,
      contactId: contact.id,
      location: choice.location,
    });
    Analytics.trackClick(
      eventName(AnalyticsEvents.BOOK_APPOINTMENT, AnalyticsEvents.APPOINTMENT_TYPE_SUBMIT),
    );
  };
  useHeaderActions({
    disabled: !choice.isComplete,
    onRightPress: onNext,
    subtitle: getFullName(contact) ?? '',
  });

  return (
    <BookTypeScreen
      appointmentTypes={appointmentTypes}
      choice={choice}
      placesAutoCompleteKey={placesAutoCompleteKey}
      send={send}
    />
  );
}

export const ConnectedBookType = routeParams(BookTypeContainer);
