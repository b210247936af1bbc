/*
 * Shows the stored notes of one contact and goes to the contact record when there are none. The
 * rows come from an observed database query, while a dispatched fetch refreshes them and reports
 * through the loading and error fields of the notes slice. Changes of the loading flag, noted
 * during render, tell an empty result from one that hasn't been fetched yet.
 */
import { Q } from '@nozbe/watermelondb';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { getRecords } from '../../database/recordHelpers';
import { NOTE_TABLE_NAME } from '../../database/tables/Note';
import { useObservable, useRecord } from '../../database/useObservable';
import { getContactDisplayName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { useTimeout } from '../../utils/timerHooks';
import { ContactNotesScreen } from './ContactNotes.screen';
import { NoteActions } from './NoteActions';

const RETURN_DELAY_MS = 1000;

/**
 * A plain `observe` emits when rows join or leave the result. Naming `lastUpdated` makes an edit
 * emit too, so the edited note moves to its new place in the order.
 */
const observeNotes = (contactId: string) =>
  getRecords({
    tableName: NOTE_TABLE_NAME,
    queries: [Q.where('contact_id', contactId), Q.sortBy('lastUpdated', Q.desc)],
  }).observeWithColumns(['lastUpdated']);

function ContactNotesScreenContainer({ contactId }: { contactId: string }) {
  const { value: contact } = useRecord('Contacts', contactId);
  const { value: notes = [] } = useObservable(useMemo(() => observeNotes(contactId), [contactId]));
  const notesLoading = useAppSelector(({ notes: slice }) => slice.notesLoading);
  const hasFailed = useAppSelector(({ notes: slice }) => slice.notesErrors !== null);
  const isFocused = useIsFocused();
  const [expandedId, setExpandedId] = useState<string | null>(null);
  const [wasLoading, setWasLoading] = useState(false);
  const [hasFetched, setHasFetched] = useState(false);
  const [hadNotes, setHadNotes] = useState(false);

  // Setting state during render makes React render again before the children do. The comparison
  // with the previous value keeps this from looping: each change of the flag passes here once.
  if (notesLoading !== wasLoading) {
    setWasLoading(notesLoading);
    if (notesLoading) {
      setExpandedId(null);
      setHadNotes(false);
    } else setHasFetched(true);
  }
  // Set again right after a reset if old rows are still there. It stays false only when no row was
  // seen since the load began.
  if (notes.length > 0 && !hadNotes) setHadNotes(true);

  useHeaderActions({ displayName: contact && getContactDisplayName({ contact }) });

  // Undefined while the contact is unread, which holds the fetch back; null when there is no
  // contact record, and then the fetch is still dispatched.
  const serviceId = contact === null ? null : contact?.contactId;
  useEffect(() => {
    if (serviceId !== undefined) dispatch(NoteActions.fetch({ contactId: serviceId }));
  }, [serviceId]);

  // Not while the editor covers the list: the return would close it with the text in it.
  const isEmpty = hasFetched && !notesLoading && notes.length === 0 && isFocused;
  // Fetching another contact's notes removes these.
  const isReplaced = isEmpty && hadNotes;
  // Runs once per replacement: the new load clears `hadNotes`, so if it also ends with no rows,
  // `isReplaced` stays false and the return below takes over instead of another fetch.
  useEffect(() => {
    if (isReplaced && serviceId) dispatch(NoteActions.fetch({ contactId: serviceId }));
  }, [isReplaced, serviceId]);
  const returnToRecord = () => {
    NavigationShortcuts.showContactRecord({ contact: { id: contactId } });
    if (hasFailed) SnackbarUtil.showSnackbar(translate('errors.generic'));
  };
  useTimeout(returnToRecord, isEmpty && !isReplaced ? RETURN_DELAY_MS : null);

  // The placeholder shows only until the first load has ended; later loads keep the list on
  // screen. Selecting the open note again gives null, so one row at most is expanded.
  return (
    <ContactNotesScreen
      expandedId={expandedId}
      noteList={notes}
      notesLoading={!hasFetched}
      onSelect={(id) => setExpandedId((expanded) => (expanded === id ? null : id))}
    />
  );
}

export const ConnectedContactNotes = routeParams(ContactNotesScreenContainer);
