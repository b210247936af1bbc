/*
 * Provides two live lookups: the people in the newest conversations, and the contact behind an id
 * or a number. For the first, conversations are sorted newest first and flattened into
 * participants before the repeats are removed, so the sort order decides which entry of a repeated
 * number survives.
 */
import { Q } from '@nozbe/watermelondb';
import { catchError, map, of, type Observable } from 'rxjs';
import { getObservableContactById } from '../../contacts/contactsWriter';
import { observeNumberOwner } from '../../contacts/numberOwners';
import { getParsedParticipants } from '../../conversations/participants';
import { queryTimelines } from '../../conversations/timelineLookups';
import type { TimelineParticipant } from '../../conversations/timelineTypes';
import type { Contact } from '../../database/models/Contact';
import { isSupportNumber } from '../../formatting/phoneNumbers';
import type { TransactionalNumber } from '../../formatting/transactionalNumber';
import { logError } from '../../utils/logError';

/** Each number once, at the place of its newest conversation. */
function pickRecent(participants: TimelineParticipant[], limit: number): TimelineParticipant[] {
  // findIndex gives the first position of a number. For the numbers A, B, A the last entry has
  // index 2 but first position 0, so it is dropped.
  const isFirst = (entry: TimelineParticipant, index: number) =>
    participants.findIndex(({ phoneNumber }) => phoneNumber === entry.phoneNumber) === index;
  // The cut comes last, so repeats and support numbers don't use up places. With a limit of 5, ten
  // conversations are read, and the list is shorter if they hold fewer than five different
  // numbers.
  return participants
    .filter((entry, index) => isFirst(entry, index) && !isSupportNumber(entry.phoneNumber))
    .slice(0, limit);
}

/** Reads twice as many conversations as it needs people, since some of them repeat. */
export const observeRecent = (limit: number): Observable<TimelineParticipant[]> =>
  queryTimelines(Q.sortBy('lastElementCreateTime', Q.desc), Q.take(2 * limit))
    .observeWithColumns(['lastElementCreateTime', 'participants'])
    .pipe(
      map((timelines) =>
        pickRecent(
          timelines.flatMap((timeline) => getParsedParticipants(timeline)),
          limit,
        ),
      ),
    );

/**
 * An id of 0 counts as no id and leads to the lookup by number. If that lookup fails, the error is
 * logged and the stream ends with null, so it doesn't pick up later changes.
 */
export function getContactObservable(
  contactId: number,
  phoneNumber?: TransactionalNumber | null,
): Observable<Contact | null> {
  if (contactId) return getObservableContactById({ id: contactId, idField: 'contactId' });
  return observeNumberOwner(phoneNumber, { orDeleted: true }).pipe(
    catchError((error) => {
      logError('getContactObservable error', error);
      return of(null);
    }),
  );
}
