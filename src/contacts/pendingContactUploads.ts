import { pendingUploadsFor, type PendingUpload } from '../database/pendingUploads';
import { formatTransactionalPhoneNumber } from '../formatting/transactionalNumber';
import type { ContactEntry } from './contactEntries';

type Text = string | null | undefined;
const plain = (texts: Text[] = []) => texts.map((text) => text?.trim().toLowerCase() ?? '');

/** Tells whether two contacts have the same content, however the service writes numbers and blanks back. */
const fingerprint = (contact: ContactEntry): string => {
  const { givenName, middleName, familyName, jobTitle, company, website } = contact;
  return JSON.stringify([
    plain([givenName, middleName, familyName, jobTitle, company?.companyName, website]),
    plain(contact.emailAddresses?.map(({ email }) => email)),
    contact.phoneNumbers?.map(({ number }) => formatTransactionalPhoneNumber(number)) ?? [],
    plain(contact.addresses?.map(({ line1 }) => line1)),
  ]);
};

/** By local id. */
export const pendingContactUploads = pendingUploadsFor('contact', fingerprint);

/** Whether a contact from the service matches an upload that got no response. */
export const hasArrivedAs = (note: PendingUpload, contact: ContactEntry): boolean =>
  (contact.dateCreated ?? '') >= note.earliestArrival &&
  !note.otherIds?.includes(Number(contact.id)) &&
  fingerprint(contact) === note.fingerprint;
