import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { TimelineActions } from '../../conversations/TimelineActions';
import type { Contact } from '../../database/models/Contact';
import type { EmailAddress } from '../../database/models/EmailAddress';
import type { PhoneNumber } from '../../database/models/PhoneNumber';
import { SyncStatus } from '../../database/syncStatus';
import { useRecord } from '../../database/useObservable';
import { useRows } from '../../database/useRows';
import { getIsNetworkConnected } from '../../session/sessionSelectors';
import { dispatch, getState } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { TagActions } from '../../tags/TagActions';
import { ActivitySummaryActions } from '../activity/ActivitySummaryActions';
import { CustomFieldActions } from '../customFields/CustomFieldActions';

/** A contact with its phone numbers and e-mail addresses. */
export interface ContactRecord {
  contact: Contact;
  emailAddresses: EmailAddress['_raw'][];
  phoneNumbers: PhoneNumber['_raw'][];
}

/** Undefined until all of it is read; null when the contact is deleted, also if the service doesn't know that yet. */
export function useContactRecord(kid?: string): ContactRecord | null | undefined {
  const contact = useRecord('Contacts', kid).value;
  const emailAddresses = useRows(contact?.emailAddresses);
  const phoneNumbers = useRows(contact?.phoneNumbers);
  if (contact === null || contact?.offlineSyncStatus === SyncStatus.DELETED) return null;
  return contact && emailAddresses && phoneNumbers && { contact, emailAddresses, phoneNumbers };
}

/** Requests what the contact list doesn't bring: activity, custom-field values and tags. Returns the reload. */
export function useRecordRequests({ contact, phoneNumbers }: ContactRecord): () => void {
  const { id, contactId } = contact;
  const isOffline = useAppSelector(({ session }) => session.isNetworkConnected === false);
  const isTimelinesLoaded = useAppSelector(({ timelines }) => Boolean(timelines.timelinesLoaded));

  useEffect(() => {
    if (!isTimelinesLoaded) dispatch(TimelineActions.fetch());
  }, [isTimelinesLoaded]);

  const reload = useCallback(() => {
    if (!contactId) return;
    dispatch(ActivitySummaryActions.fetch({ id, contactId }, contactId));
    dispatch(CustomFieldActions.fetch({ id: contactId }));
    dispatch(TagActions.fetchContact({ id, contactId }));
  }, [contactId, id]);

  // The responses write the contact's row, so this depends on values and not on the rows themselves.
  const numbers = phoneNumbers.map(({ number }) => number).join();
  useEffect(() => {
    if (!isOffline) reload();
  }, [isOffline, numbers, reload]);

  // A call or a text that starts here ends on another screen, and belongs in the feed on return.
  const hasBeenCovered = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (hasBeenCovered.current && contactId && getIsNetworkConnected(getState()) !== false)
        dispatch(ActivitySummaryActions.fetch({ id, contactId }, contactId));
      return () => void (hasBeenCovered.current = true);
    }, [contactId, id]),
  );

  return reload;
}
