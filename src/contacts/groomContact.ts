import { Q } from '@nozbe/watermelondb';
import localDatabase from '../database/localDatabase';
import type { Company } from '../database/models/Company';
import type { Contact } from '../database/models/Contact';
import { getCollection, getExistingRecords } from '../database/recordHelpers';
import type { Schema } from '../generated/operations.generated';
import { groupBy } from '../utils/groupBy';
import { logError } from '../utils/logError';
import { pick } from '../utils/objects';

type Input = Schema['ContactInput'];
type ContactTable = 'Addresses' | 'EmailAddresses' | 'FaxNumbers' | 'PhoneNumbers' | 'ContactCompany';

/**
 * A stored contact in the service's input shape, plus its local id. Custom values and tags are left out: the phone
 * may never have fetched them, so only their changes are sent (localEdits.ts).
 */
export interface GroomedContact extends Omit<Input, 'id' | 'customFields'> {
  /** The service's id; null for a contact that it does not have yet. */
  id: number | null;
  /** The local id. */
  kid: string;
  sortingName?: string | null;
}

const COLUMNS = [
  'birthday',
  'contactType',
  'dateCreated',
  'familyName',
  'givenName',
  'jobTitle',
  'middleName',
  'preferredName',
  'prefix',
  'sortingName',
  'spouseName',
  'suffix',
  'website',
  'userId',
] as const;

/** A table's rows by the contact that they belong to. */
async function readRows<Name extends ContactTable>(tableName: Name, contactIds: string[]) {
  const query = getCollection(tableName).query(Q.where('contact_id', Q.oneOf(contactIds)));
  const rows = groupBy(await localDatabase.fetchPassing(query), (row) => row._getRaw('contact_id'));
  return (contact: Contact) => rows.get(contact.id) ?? [];
}

async function readCompanies(contacts: Contact[]) {
  const linksOf = await readRows(
    'ContactCompany',
    contacts.map(({ id }) => id),
  );
  const idsOf = (contact: Contact) => linksOf(contact).map((link) => link._getRaw('company_id') as string);
  const companies = await localDatabase.fetchPassing(
    getExistingRecords({ tableName: 'Companies', ids: contacts.flatMap(idsOf) }),
  );
  const byId = new Map(companies.map((company) => [company.id, company]));
  return (contact: Contact) => idsOf(contact).flatMap((id) => byId.get(id) ?? []);
}

function companyOf(contact: Contact, [company]: Company[]): Input['company'] {
  if (company) return { id: company.companyId, companyName: company.companyName };
  // A company that came with a contact from the phone has only a name so far.
  return contact.cache_companyName ? { companyName: contact.cache_companyName } : null;
}

/** Stored contacts with all that goes with them, read with one query for each table. */
export async function groomContacts(contacts: Contact[]): Promise<GroomedContact[]> {
  const ids = contacts.map(({ id }) => id);
  const [addresses, emailAddresses, faxNumbers, phoneNumbers, companies] = await Promise.all([
    readRows('Addresses', ids),
    readRows('EmailAddresses', ids),
    readRows('FaxNumbers', ids),
    readRows('PhoneNumbers', ids),
    readCompanies(contacts),
  ]);
  return contacts.map((contact) => ({
    ...pick(contact, COLUMNS),
    id: contact.contactId,
    kid: contact.id,
    addresses: addresses(contact).map((address) => ({
      ...pick(address, ['line1', 'line2', 'locality', 'region', 'field', 'postalCode', 'countryCode']),
      zipCode: address.postalCode,
    })),
    company: companyOf(contact, companies(contact)),
    emailAddresses: emailAddresses(contact)
      .filter(({ field }) => field)
      .map((entry) => pick(entry, ['email', 'field'])),
    faxNumbers: faxNumbers(contact)
      .filter(({ number }) => number)
      .map(({ number, type }) => ({ number, type, field: 'FAX1' })),
    phoneNumbers: phoneNumbers(contact)
      .filter(({ number }) => number)
      .map((entry) => pick(entry, ['number', 'extension', 'field', 'type'])),
  }));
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
