import type { PhoneEntry } from '../contacts/contactEntries';
import type { Contact } from '../database/models/Contact';
import { CONTACT_TABLE_NAME } from '../database/tables/Contact';
import { useRecord } from '../database/useObservable';
import { useRows } from '../database/useRows';

/** A contact with the addresses that an invoice can be sent to. */
export interface Recipient {
  contact: Contact;
  emailAddresses: { email?: string | null }[];
  /** Only entries that have a number. */
  phoneNumbers: PhoneEntry[];
}

/** Null while loading, and when the contact is not stored. */
export function useRecipient(id: string | null | undefined): Recipient | null {
  const contact = useRecord(CONTACT_TABLE_NAME, id).value;
  const emailAddresses = useRows(contact?.emailAddresses);
  const phoneNumbers = useRows(contact?.phoneNumbers);
  if (!contact || !emailAddresses || !phoneNumbers) return null;
  return { contact, emailAddresses, phoneNumbers: phoneNumbers.filter(({ number }) => number) };
}
