import type { Contact } from '../database/models/Contact';
import type { Schema } from '../generated/operations.generated';
import { logError } from '../utils/logError';
import { pick } from '../utils/objects';
import { CONTACT_VALUES } from './contactChanges';
import type { ContactEntry } from './contactEntries';
import { slotCode } from './contactSlots';
import { LISTS } from './entryLists';
import { readStoredContacts } from './storedContacts';

/** A stored contact in the service's input shape, plus its local id and what the upload sends separately. */
export interface GroomedContact
  extends
    Omit<Schema['ContactInput'], 'id' | 'customFields'>,
    Pick<ContactEntry, 'customFields' | 'socialAccounts' | 'tags'> {
  /** The service's id; null for a contact that it does not have yet. */
  id: number | null;
  /** The local id. */
  kid: string;
  sortingName?: string | null;
}

/** Stored contacts with all that goes with them. */
export async function groomContacts(contacts: Contact[]): Promise<GroomedContact[]> {
  const stored = await readStoredContacts(contacts);
  return stored.map((contact, index) => ({
    ...contact,
    id: contacts[index].contactId,
    kid: contacts[index].id,
    dateCreated: contacts[index].dateCreated,
    sortingName: contacts[index].sortingName,
    addresses: contact.addresses.map((address) => ({ ...address, zipCode: address.postalCode })),
    emailAddresses: contact.emailAddresses.filter(({ field }) => field),
    faxNumbers: contact.faxNumbers
      .filter(({ number }) => number)
      .map(({ number, type }, slot) => ({ number, type, field: slotCode('faxNumbers', slot) })),
    phoneNumbers: contact.phoneNumbers.filter(({ number }) => number),
  }));
}

type ContactInput = Schema['ContactInput'];

/** The part of a contact that the service takes. */
export function toContactInput(contact: ContactEntry): ContactInput {
  const { company, userId, ownerId } = contact;
  return {
    ...pick(contact, CONTACT_VALUES),
    dateCreated: contact.dateCreated,
    userId: userId ?? ownerId,
    company: company && { id: Number(company.id) || undefined, companyName: company.companyName },
    addresses: contact.addresses?.map((entry) => pick(entry, LISTS.addresses.columns)),
    emailAddresses: contact.emailAddresses?.map((entry) => pick(entry, LISTS.emailAddresses.columns)),
    faxNumbers: contact.faxNumbers?.map((entry) => pick(entry, LISTS.faxNumbers.columns)),
    phoneNumbers: contact.phoneNumbers?.map((entry) => pick(entry, LISTS.phoneNumbers.columns)),
  };
}

/** Empty if the contact can't be read; the error is logged. */
export async function groomContact(contact?: Contact | null): Promise<GroomedContact | null> {
  try {
    if (!contact?.collection) throw new Error('No contact to groom');
    return (await groomContacts([contact]))[0];
  } catch (error) {
    logError('groomContact', error);
    return null;
  }
}
