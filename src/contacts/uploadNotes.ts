import { formatTransactionalPhoneNumber } from '../calling/transactionalNumber';
import localDatabase from '../database/localDatabase';
import type { ContactEntry } from './contactEntries';

/** What was sent of a new contact, and when. */
export type UploadNote = { sentAt: string; print: string };

const keyOf = (localId: string) => `contact-upload-${localId}`;
type Text = string | null | undefined;
const plain = (texts: Text[] = []) => texts.map((text) => text?.trim().toLowerCase() ?? '');

/** Tells whether two contacts have the same content, however the service writes numbers and blanks back. */
export const printOf = (contact: ContactEntry): string => {
  const { givenName, middleName, familyName, jobTitle, company, website } = contact;
  return JSON.stringify([
    plain([givenName, middleName, familyName, jobTitle, company?.companyName, website]),
    plain(contact.emailAddresses?.map(({ email }) => email)),
    contact.phoneNumbers?.map(({ number }) => formatTransactionalPhoneNumber(number)) ?? [],
    plain(contact.addresses?.map(({ line1 }) => line1)),
  ]);
};

/**
 * A new contact whose upload has begun is noted until the answer is stored. If the answer is lost, with the
 * network or with the app, the service may have the contact all the same, and must not get it again.
 */
export const uploadNotes = {
  read: (localId: string): Promise<UploadNote | undefined> => localDatabase.localStorage.get(keyOf(localId)),

  write: (localId: string, contact: ContactEntry): Promise<void> =>
    localDatabase.localStorage.set(keyOf(localId), {
      sentAt: new Date().toISOString(),
      print: printOf(contact),
    }),

  remove: (localId: string): Promise<void> => localDatabase.localStorage.remove(keyOf(localId)),
};
