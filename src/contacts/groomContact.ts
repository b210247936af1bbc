import type { Schema } from '../api/operations.generated';
import { logError } from '../analytics/logError';
import type { Contact } from '../database/models/Contact';
import type { TagEntry } from '../tags/tagsMerge';
import { buildCustomFields } from './CustomFields';
import { getCustomFields } from './customFieldsWriter';

type Input = Schema['ContactInput'];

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

async function companyOf(contact: Contact): Promise<Input['company']> {
  const [company] = await contact.companies;
  if (company) return { id: company.companyId, companyName: company.companyName };
  // A company that came with a contact from the phone has only a name so far.
  return contact.cache_companyName ? { companyName: contact.cache_companyName } : null;
}

async function customFieldsOf(contact: Contact): Promise<Input['customFields']> {
  const fields = buildCustomFields(await contact.customFieldRelations, await getCustomFields());
  return fields.map(({ fid, ...field }) => ({
    ...pick(field, ['customFieldId', 'name', 'type', 'value', 'values']),
    id: fid,
  }));
}

async function tagsOf(contact: Contact): Promise<TagEntry[]> {
  const fields = [
    'tagId',
    'name',
    'description',
    'categoryId',
    'categoryName',
    'categoryDescription',
  ] as const;
  return (await contact.tags).map((tag) => ({ ...pick(tag, fields), id: tag.tagId }));
}

async function readContact(contact: Contact): Promise<GroomedContact> {
  const [addresses, company, customFields, emailAddresses, faxNumbers, phoneNumbers, tags] =
    await Promise.all([
      contact.addresses,
      companyOf(contact),
      customFieldsOf(contact),
      contact.emailAddresses,
      contact.faxNumbers,
      contact.phoneNumbers,
      tagsOf(contact),
    ]);
  return {
    ...pick(contact, COLUMNS),
    id: contact.contactId,
    kid: contact.id,
    addresses: addresses.map((address) => ({
      ...pick(address, ['line1', 'line2', 'locality', 'region', 'field', 'postalCode', 'countryCode']),
      zipCode: address.postalCode,
    })),
    company,
    customFields,
    emailAddresses: emailAddresses
      .filter(({ field }) => field)
      .map((entry) => pick(entry, ['email', 'field'])),
    faxNumbers: faxNumbers
      .filter(({ number }) => number)
      .map(({ number, type }) => ({ number, type, field: 'FAX1' })),
    phoneNumbers: phoneNumbers
      .filter(({ number }) => number)
      .map((entry) => pick(entry, ['number', 'extension', 'field', 'type'])),
    tags,
  };
}

/** None when the contact can't be read; the log tells why. */
export async function groomContact(contact?: Contact | null): Promise<GroomedContact | null> {
  try {
    if (!contact?.collection) throw new Error('No contact to groom');
    return await readContact(contact);
  } catch (error) {
    logError('groomContact', error);
    return null;
  }
}
