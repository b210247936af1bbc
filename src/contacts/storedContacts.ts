/*
 * Reads contacts' child rows from the local database in bulk and assembles plain, editable copies.
 * Each child table is queried once for all contacts, and the rows are grouped by contact id, so
 * the final mapping only looks them up. Companies need two steps, because a link table stands
 * between them and the contacts.
 */
import { Q } from '@nozbe/watermelondb';
import localDatabase from '../database/localDatabase';
import type { Company } from '../database/models/Company';
import type { Contact } from '../database/models/Contact';
import { getCollection, getExistingRecords } from '../database/recordHelpers';
import { groupBy } from '../utils/groupBy';
import { pick } from '../utils/objects';
import { CONTACT_VALUES } from './contactChanges';
import { addressPrimitives } from './contactChildren';
import { getParsedTags } from './contactSlots';

/**
 * Only tables with a contact_id column belong here, since readRows filters and groups by it.
 */
type ContactTable =
  | 'Addresses'
  | 'ContactCompany'
  | 'ContactCustomFields'
  | 'EmailAddresses'
  | 'FaxNumbers'
  | 'PhoneNumbers'
  | 'SocialAccounts';

/** A table's rows by the contact that they belong to. */
async function readRows<Name extends ContactTable>(tableName: Name, contactIds: string[]) {
  const query = getCollection(tableName).query(Q.where('contact_id', Q.oneOf(contactIds)));
  const rows = groupBy(await localDatabase.fetchUncached(query), (row) => row._getRaw('contact_id'));
  // Returns a lookup instead of the map, so that a contact without rows gets an empty list and
  // callers can map over it directly.
  return (contact: Contact) => rows.get(contact.id) ?? [];
}

/**
 * The links must be read first, as they supply the company ids for the second query.
 */
async function readCompanies(contacts: Contact[]) {
  const linksOf = await readRows(
    'ContactCompany',
    contacts.map(({ id }) => id),
  );
  const idsOf = (contact: Contact) => linksOf(contact).map((link) => link._getRaw('company_id') as string);
  const companies = await localDatabase.fetchUncached(
    getExistingRecords({ tableName: 'Companies', ids: contacts.flatMap(idsOf) }),
  );
  const byId = new Map(companies.map((company) => [company.id, company]));
  // A link whose company wasn't found is dropped: with links to A and B and only B found, the
  // result is [B]. The order of the links is kept.
  return (contact: Contact) => idsOf(contact).flatMap((id) => byId.get(id) ?? []);
}

/**
 * Takes the first company alone, even if several are linked. The name cached on the contact counts
 * only when no linked company was found.
 */
function companyOf(contact: Contact, [company]: Company[]) {
  if (company) return { id: company.companyId, companyName: company.companyName };
  // A company that came with a contact from the phone has only a name so far.
  return contact.cache_companyName ? { companyName: contact.cache_companyName } : null;
}

/** Stored contacts with all that the user can edit, read with one query for each table. */
export async function readStoredContacts(contacts: Contact[]) {
  // Spares all the queries when there is nothing to look up.
  if (contacts.length === 0) return [];
  const ids = contacts.map(({ id }) => id);
  // The names match the reads by position, so both lists must change together. The reads run side
  // by side, and if one fails the whole call rejects.
  const [addresses, customValues, emailAddresses, faxNumbers, phoneNumbers, socialAccounts, companies] =
    await Promise.all([
      readRows('Addresses', ids),
      readRows('ContactCustomFields', ids),
      readRows('EmailAddresses', ids),
      readRows('FaxNumbers', ids),
      readRows('PhoneNumbers', ids),
      readRows('SocialAccounts', ids),
      readCompanies(contacts),
    ]);
  // The result has the length and order of the input. The code that records unsent changes pairs
  // rows with copies by index and depends on this.
  return contacts.map((contact) => ({
    ...pick(contact, CONTACT_VALUES),
    addresses: addresses(contact).map((entry) => pick(entry, addressPrimitives)),
    company: companyOf(contact, companies(contact)),
    customFields: customValues(contact).map((entry) => pick(entry, ['customFieldId', 'value'])),
    emailAddresses: emailAddresses(contact).map((entry) => pick(entry, ['email', 'field'])),
    faxNumbers: faxNumbers(contact).map((entry) => pick(entry, ['number', 'field', 'type'])),
    phoneNumbers: phoneNumbers(contact).map((entry) => pick(entry, ['number', 'extension', 'field', 'type'])),
    socialAccounts: socialAccounts(contact).map((entry) => pick(entry, ['name', 'type'])),
    tags: getParsedTags(contact),
  }));
}
