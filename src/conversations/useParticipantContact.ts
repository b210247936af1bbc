import { Q } from '@nozbe/watermelondb';
import type { Clause } from '@nozbe/watermelondb/QueryDescription';
import { useMemo } from 'react';
import { switchMap, type Observable } from 'rxjs';
import { observeNumberOwner } from '../contacts/numberOwners';
import type { Contact } from '../database/models/Contact';
import { getCollection } from '../database/recordHelpers';
import { SyncStatus } from '../database/syncStatus';
import { CONTACT_TABLE_NAME } from '../database/tables/Contact';
import { useObservable } from '../database/useObservable';
import type { TimelineParticipant } from './timelineTypes';

const NOT_DELETED = Q.where('offlineSyncStatus', Q.notEq(SyncStatus.DELETED));

/** The first contact that one of the conditions finds, tried in their order, or else the owner of the number. */
function observeFirst(
  [condition, ...others]: Clause[],
  phoneNumber: TimelineParticipant['phoneNumber'],
): Observable<Contact | null> {
  if (!condition) return observeNumberOwner(phoneNumber);
  return getCollection(CONTACT_TABLE_NAME)
    .query(condition, NOT_DELETED)
    .observe()
    .pipe(switchMap(([contact]) => contact?.observe() ?? observeFirst(others, phoneNumber)));
}

/**
 * The contact of a participant, kept current: by its local id, the service's id or the number. Empty values match
 * nothing.
 */
export function useParticipantContact({
  id,
  contactId,
  phoneNumber,
}: TimelineParticipant = {}): Contact | null {
  const source = useMemo(
    () =>
      observeFirst(
        [
          ...(id ? [Q.where('id', id)] : []),
          ...(Number(contactId) > 0 ? [Q.where('contactId', Number(contactId))] : []),
        ],
        phoneNumber,
      ),
    [id, contactId, phoneNumber],
  );
  return useObservable(source).value ?? null;
}
