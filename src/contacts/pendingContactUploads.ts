import { pendingUploadsFor, type PendingUpload } from '../database/pendingUploads';
import { formatTransactionalPhoneNumber } from '../formatting/transactionalNumber';
import type { ContactEntry } from './contactEntries';

type Text = string | null | undefined;
const plain = (texts: Text[] = []) => texts.map((text) => text?.trim().toLowerCase() ?? '');
/** An entry that was emptied is sent, but may not come back. */
const filled = (texts: string[] = []) => texts.filter(Boolean);

/** Tells whether two contacts have the same content, however the service writes numbers and blanks back. */
const fingerprint = (contact: ContactEntry): string => {
  const { givenName, middleName, familyName, jobTitle, company, website } = contact;
  return JSON.stringify([
    plain([givenName, middleName, familyName, jobTitle, company?.companyName, website]),
    filled(plain(contact.emailAddresses?.map(({ email }) => email))),
    filled(contact.phoneNumbers?.map(({ number }) => formatTransactionalPhoneNumber(number))),
    filled(plain(contact.addresses?.map(({ line1 }) => line1))),
  ]);
};

/** By local id. */
export const pendingContactUploads = pendingUploadsFor('contact', fingerprint);

/** Whether a contact from the service matches an upload that got no response. */
export const hasArrivedAs = (note: PendingUpload, contact: ContactEntry): boolean =>
  (contact.dateCreated ?? '') >= note.earliestArrival &&
  !note.otherIds?.includes(Number(contact.id)) &&
  fingerprint(contact) === note.fingerprint;
