import { Q, type Model } from '@nozbe/watermelondb';
import localDatabase from '../database/localDatabase';
import type { Company } from '../database/models/Company';
import type { Contact } from '../database/models/Contact';
import { getCollection, getExistingRecords } from '../database/recordHelpers';
import type { Schema } from '../generated/operations.generated';
import type { TagEntry } from '../tags/tagsMerge';
import { groupBy } from '../utils/groupBy';
import { logError } from '../utils/logError';
import { buildCustomFields } from './customFields/CustomFields';
import { getCustomFields } from './customFields/customFieldsWriter';

type Input = Schema['ContactInput'];
type ContactTable =
  | 'Addresses'
  | 'EmailAddresses'
  | 'FaxNumbers'
  | 'PhoneNumbers'
  | 'ContactCustomFields'
  | 'ContactCompany'
  | 'ContactTags';

/** A stored contact as the service takes it, and beside that what the upload itself needs. */
export interface GroomedContact extends Omit<Input, 'id'> {
  /** The service's id; null for a contact that it does not have yet. */
  id: number | null;
  /** The local id. */
  kid: string;
  sortingName?: string | null;
  /** The service takes them by a request of their own. */
  tags?: TagEntry[];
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

function pick<Source extends object, Key extends keyof Source>(
  source: Source,
  keys: readonly Key[],
): Pick<Source, Key> {
  return Object.fromEntries(keys.map((key) => [key, source[key]])) as Pick<Source, Key>;
}

/** A table's rows by the contact that they belong to. */
async function readRows<Name extends ContactTable>(tableName: Name, contactIds: string[]) {
  const query = getCollection(tableName).query(Q.where('contact_id', Q.oneOf(contactIds)));
  const rows = groupBy(await localDatabase.fetchPassing(query), (row) => row._getRaw('contact_id'));
  return (contact: Contact) => rows.get(contact.id) ?? [];
}

/** The records of a table to which contacts are linked by another one. */
async function readLinked<Name extends 'Companies' | 'Tags'>(
  tableName: Name,
  linksOf: (contact: Contact) => Model[],
  column: string,
  contacts: Contact[],
) {
  const ids = contacts.flatMap((contact) => linksOf(contact).map((link) => link._getRaw(column) as string));
  const records = await localDatabase.fetchPassing(getExistingRecords({ tableName, ids }));
  const byId = new Map(records.map((record) => [record.id, record]));
  return (contact: Contact) =>
    linksOf(contact).flatMap((link) => byId.get(link._getRaw(column) as string) ?? []);
}

function companyOf(contact: Contact, [company]: Company[]): Input['company'] {
  if (company) return { id: company.companyId, companyName: company.companyName };
  // A company that came with a contact from the phone has only a name so far.
  return contact.cache_companyName ? { companyName: contact.cache_companyName } : null;
}

const TAG_COLUMNS = [
  'tagId',
  'name',
  'description',
  'categoryId',
  'categoryName',
  'categoryDescription',
] as const;

/** Stored contacts with all that goes with them, read with one query for each table. */
export async function groomContacts(contacts: Contact[]): Promise<GroomedContact[]> {
  const ids = contacts.map(({ id }) => id);
  const [addresses, emailAddresses, faxNumbers, phoneNumbers, fieldValues, companyLinks, tagLinks] =
    await Promise.all([
      readRows('Addresses', ids),
      readRows('EmailAddresses', ids),
      readRows('FaxNumbers', ids),
      readRows('PhoneNumbers', ids),
      readRows('ContactCustomFields', ids),
      readRows('ContactCompany', ids),
      readRows('ContactTags', ids),
    ]);
  const [customFields, companies, tags] = await Promise.all([
    getCustomFields(),
    readLinked('Companies', companyLinks, 'company_id', contacts),
    readLinked('Tags', tagLinks, 'tag_id', contacts),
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
    customFields: buildCustomFields(fieldValues(contact), customFields).map(({ fid, ...field }) => ({
      ...pick(field, ['customFieldId', 'name', 'type', 'value', 'values']),
      id: fid,
    })),
    emailAddresses: emailAddresses(contact)
      .filter(({ field }) => field)
      .map((entry) => pick(entry, ['email', 'field'])),
    faxNumbers: faxNumbers(contact)
      .filter(({ number }) => number)
      .map(({ number, type }) => ({ number, type, field: 'FAX1' })),
    phoneNumbers: phoneNumbers(contact)
      .filter(({ number }) => number)
      .map((entry) => pick(entry, ['number', 'extension', 'field', 'type'])),
    tags: tags(contact).map((tag) => ({ ...pick(tag, TAG_COLUMNS), id: tag.tagId })),
  }));
}

/** None when the contact can't be read; the log tells why. */
export async function groomContact(contact?: Contact | null): Promise<GroomedContact | null> {
  try {
    if (!contact?.collection) throw new Error('No contact to groom');
    return (await groomContacts([contact]))[0];
  } catch (error) {
    logError('groomContact', error);
    return null;
  }
}
