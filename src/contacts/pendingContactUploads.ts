import { pendingUploadsFor, type PendingUpload } from '../database/pendingUploads';
import { formatTransactionalPhoneNumber } from '../formatting/transactionalNumber';
import type { ContactEntry } from './contactEntries';

type Text = string | null | undefined;
const plain = (texts: Text[] = []) => texts.map((text) => text?.trim().toLowerCase() ?? '');
/** An entry that was emptied is sent, but may not come back. */
const filled = (texts: string[] = []) => texts.filter(Boolean);

type Content = [names: string[], emailAddresses: string[], numbers: string[], addresses: string[]];

/** Comparable, however the service writes numbers and blanks back. */
const contentOf = (contact: ContactEntry): Content => {
  const { givenName, middleName, familyName, jobTitle, company, website } = contact;
  return [
    plain([givenName, middleName, familyName, jobTitle, company?.companyName, website]),
    filled(plain(contact.emailAddresses?.map(({ email }) => email))),
    filled(contact.phoneNumbers?.map(({ number }) => formatTransactionalPhoneNumber(number))),
    filled(plain(contact.addresses?.map(({ line1 }) => line1))),
  ];
};

const fingerprint = (contact: ContactEntry): string => JSON.stringify(contentOf(contact));

/** By local id. */
export const pendingContactUploads = pendingUploadsFor('contact', fingerprint);

/** Whether the upload can have created the contact. */
const canHaveCreated = (note: PendingUpload, { id, dateCreated }: ContactEntry): boolean =>
  (dateCreated ?? '') >= note.earliestArrival && !note.otherIds?.includes(Number(id));

/** Whether a contact from the service matches an upload that got no response. */
export const hasArrivedAs = (note: PendingUpload, contact: ContactEntry): boolean =>
  canHaveCreated(note, contact) && fingerprint(contact) === note.fingerprint;

/**
 * The same for a contact that a colleague has edited since: of its name all that was sent is left, and a number or an
 * e-mail address.
 */
export function hasArrivedAndChanged(note: PendingUpload, contact: ContactEntry): boolean {
  if (!canHaveCreated(note, contact)) return false;
  const [sentNames, ...sent] = JSON.parse(note.fingerprint) as Content;
  const [names, ...arrived] = contentOf(contact);
  const [keepsGivenName, , keepsFamilyName] = sentNames.map((name, index) => !name || name === names[index]);
  const shares = (list: 0 | 1) => sent[list].some((text) => arrived[list].includes(text));
  return keepsGivenName && keepsFamilyName && (shares(0) || shares(1));
}
