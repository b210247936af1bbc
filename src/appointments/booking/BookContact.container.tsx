/*
 * Lets the user pick, search, add or complete a contact, then opens the step that the booking
 * still needs. The appointment type decides where that leads: a known location goes straight to
 * the day and time, an open one to the type step. A contact without an e-mail address passes
 * through the editor first, which continues to the same place.
 */
import { useDeferredValue, useMemo, useState } from 'react';
import { useLiveQuery } from '../../database/liveQuery';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { ParamsOf } from '../../navigation/routeParams';
import { Modals } from '../../navigation/routes';
import { useObservedAppointmentTypes } from '../appointmentQueries';
import { filterContacts, readBookableContacts, type BookableContact } from './bookableContacts';
import { BookContactScreen } from './BookContact.screen';

type Props = ParamsOf<typeof Modals.APPOINTMENTS_BOOK_CONTACT>;

/** The first step of a booking: for whom it is. */
function BookContactContainer({ bookingLink, startDate, trackSource }: Props) {
  // Undefined until the types have been read. After a failure the step still appears, but without
  // a type, so the type step comes next.
  const { value: types, hasFailed } = useObservedAppointmentTypes();
  const flowType = types?.find((type) => type.bookingLink === bookingLink);
  const contactList = useLiveQuery(CONTACT_TABLE_NAME, readBookableContacts);
  const [query, setQuery] = useState('');
  // Lags behind the typed text, so that the search field keeps up while a long list is filtered.
  const searched = useDeferredValue(query);
  const contacts = useMemo(() => filterContacts(contactList ?? [], searched), [contactList, searched]);

  // A type that leaves its place open asks for it in the type step.
  const isLocationKnown = Boolean(flowType?.location || flowType?.locationType === 'ONLINE_ZOOM');

  // With a contact it edits, without one it adds. The route that follows the editor has to match
  // the choice in onContactSelect.
  const addOrEditContact = (contact?: BookableContact) =>
    NavigationShortcuts.showEditContactDetails({
      additionalEditRequirements: { EMAIL1: { isRequired: true } },
      isScreen: true,
      kid: contact?.id,
      onDoneExtraData: { bookingLink, startDate },
      onDoneRoute: isLocationKnown ? Modals.BOOK_APPOINTMENT : Modals.APPOINTMENTS_BOOK_TYPE,
      title: translate(contact ? 'editContact' : 'addContact'),
    });

  const onContactSelect = (contact: BookableContact) => {
    const booking = { trackSource, bookingLink, contactId: contact.id, startDate };
    if (!contact.cache_emailAddress) addOrEditContact(contact);
    else if (isLocationKnown) NavigationShortcuts.showBookAppointmentModal(booking);
    else NavigationShortcuts.showBookType(booking);
  };

  // The next step depends on the type.
  if (!types && !hasFailed) return null;
  // The field gets the immediate query, not the deferred one that filters the list.
  return (
    <BookContactScreen
      addOrEditContact={addOrEditContact}
      contacts={contacts}
      onContactSelect={onContactSelect}
      query={query}
      setQuery={setQuery}
    />
  );
}

export const ConnectedBookContact = routeParams(BookContactContainer);
