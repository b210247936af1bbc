import { Q } from '@nozbe/watermelondb';
import { ContactActions } from '../../contacts/ContactActions';
import type { PhoneEntry } from '../../contacts/contactEntries';
import { getParsedPhoneNumbers, getPhoneNumbers, SLOT_COUNTS, slotCode } from '../../contacts/contactSlots';
import { getCollection } from '../../database/recordHelpers';
import { isSameNumber } from '../../formatting/transactionalNumber';
import { dispatch } from '../../state/access';

/** The contact's numbers with the given one in the first slot; null when that would push another one out. */
export function withFirstNumber(stored: PhoneEntry[], number: string): PhoneEntry[] | null {
  const others = getPhoneNumbers(stored).filter((entry) => !isSameNumber(entry.number, number));
  if (others.length >= SLOT_COUNTS.phoneNumbers) return null;
  return [{ extension: null, number, type: null }, ...others].map((entry, index) => ({
    ...entry,
    field: slotCode('phoneNumbers', index),
  }));
}

/** Puts the verified number on the contact that has the user's own e-mail address, if there is one. */
export async function addNumberToUserContact(userEmail: string, number: string): Promise<void> {
  const [contact] = await getCollection('Contacts')
    .query(Q.where('cache_emailAddress', userEmail), Q.take(1))
    .fetch();
  const phoneNumbers = contact && withFirstNumber(getParsedPhoneNumbers(contact), number);
  if (phoneNumbers)
    dispatch(
      ContactActions.createOrUpdateContacts([{ id: contact.id, contactId: contact.contactId, phoneNumbers }]),
    );
}
