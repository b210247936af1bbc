import type { Contact } from '../../database/models/Contact';
import { getRecords } from '../../database/recordHelpers';
import { SyncStatus } from '../../database/syncStatus';
import { formatUrl } from '../../device/webAddresses';
import { layOutNumber } from '../../formatting/callNumbers';
import { formatNumberField } from '../../formatting/numberFields';
import { applyTagChanges, diffTags } from '../../tags/tagOptions';
import { pick } from '../../utils/objects';
import { getCustomFields } from '../contactDetailRows';
import type {
  AddressEntry,
  ContactEntry,
  CustomFieldEntry,
  EmailAddressEntry,
  PhoneEntry,
} from '../contactEntries';
import { firstFreeSlot, getParsedTags, type SlottedList } from '../contactSlots';
import { getContactById } from '../contactsWriter';
import { FilterByContactType } from '../contactTypeUtils';
import { deformatCustomField } from '../customFields/customFieldFormatters';
import { buildCustomFields, CustomFields } from '../customFields/CustomFields';
import { replaceByCode, type FormContact, type FormCustomField } from './formContact';

const EMPTY_PHONE: PhoneEntry = { type: null, number: null, extension: null, field: null };
const EMPTY_EMAIL: EmailAddressEntry = { email: null, field: null };

export const emptyAddress = (field: string): AddressEntry => ({
  line1: null,
  line2: null,
  locality: null,
  region: null,
  postalCode: null,
  zipCode: null,
  countryCode: null,
  field,
});

const isInvalidAttribute = (value: unknown): boolean => value === null || value === undefined;

const withoutNulls = <Values extends object>(values: Values): Values =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => !isInvalidAttribute(value))) as Values;

const copies = <Row extends { _raw: object }>(rows: Row[]): Row['_raw'][] =>
  rows.map(({ _raw }) => ({ ..._raw }));

export const defaultContactState = (seed: Partial<FormContact> = {}): FormContact => ({
  contactType: FilterByContactType.LEAD,
  addresses: [emptyAddress('BILLING')],
  customFields: [],
  emailAddresses: [EMPTY_EMAIL],
  faxNumbers: [EMPTY_PHONE],
  phoneNumbers: [EMPTY_PHONE],
  socialAccounts: [],
  tags: [],
  ...withoutNulls(seed),
});

/** A stored contact with everything that its form shows; null when it is gone. */
export async function readContactRecords(kid?: string) {
  const contact: Contact | null = kid ? await getContactById({ id: kid }) : null;
  if (!contact || contact.offlineSyncStatus === SyncStatus.DELETED) return null;
  const [
    addresses,
    emailAddresses,
    faxNumbers,
    phoneNumbers,
    socialAccounts,
    companies,
    storedTags,
    customFieldValues,
    customFields,
    users,
  ] = await Promise.all([
    contact.addresses.fetch(),
    contact.emailAddresses.fetch(),
    contact.faxNumbers.fetch(),
    contact.phoneNumbers.fetch(),
    contact.socialAccounts.fetch(),
    contact.companies.fetch(),
    contact.tags.fetch(),
    contact.customFieldRelations.fetch(),
    getRecords({ tableName: 'CustomFields' }).fetch(),
    getRecords({ tableName: 'Users' }).fetch(),
  ]);
  // A tag that was typed in has no row until it is uploaded.
  const tags = applyTagChanges(copies(storedTags), { added: getParsedTags(contact), removed: [] });
  return {
    contact,
    addresses,
    emailAddresses,
    faxNumbers,
    phoneNumbers,
    socialAccounts,
    companies,
    tags,
    customFieldValues,
    customFields,
    users,
  };
}

export type ContactRecords = NonNullable<Awaited<ReturnType<typeof readContactRecords>>>;

/** Keeps the first e-mail field and one phone field, even when they are empty. */
function stripEmptyOptionalFields(form: FormContact): FormContact {
  const numbered = form.phoneNumbers.filter(({ number }) => number);
  const [firstEmail = EMPTY_EMAIL, ...emails] = form.emailAddresses;
  return withoutNulls({
    ...form,
    emailAddresses: [firstEmail, ...emails.filter(({ email }) => email)],
    phoneNumbers: numbered.length > 0 ? numbered : [form.phoneNumbers.at(-1) ?? EMPTY_PHONE],
    socialAccounts: form.socialAccounts.filter(({ name }) => name),
  });
}

/** The columns that the form takes over unchanged. */
const PLAIN_FIELDS = [
  'id',
  'contactId',
  'contactType',
  'birthday',
  'familyName',
  'givenName',
  'jobTitle',
  'suffix',
  'middleName',
  'preferredName',
  'website',
  'spouseName',
] as const;

/** The form of a stored contact. The seed's list entries come behind the contact's own; its other values win. */
export function generateFormContact(
  records: ContactRecords,
  seedContact: Partial<FormContact> = {},
): FormContact {
  const { contact, users } = records;
  const shownFields = getCustomFields({
    customFields: buildCustomFields(records.customFieldValues, records.customFields),
    users,
  });
  const form: FormContact = {
    ...pick(contact, PLAIN_FIELDS),
    title: contact.prefix,
    // A company that came from the phone's address book has only its name until it is uploaded.
    company:
      copies(records.companies)[0] ??
      (contact.cache_companyName ? { companyName: contact.cache_companyName } : null),
    user: copies(users).find(({ userId }) => userId === contact.userId),
    addresses: copies(records.addresses),
    customFields: (shownFields ?? []).map(({ customFieldId, fieldName, type, value, values }) => ({
      customFieldId,
      fieldName,
      type,
      value,
      values,
    })),
    emailAddresses: copies(records.emailAddresses),
    faxNumbers: copies(records.faxNumbers),
    phoneNumbers: copies(records.phoneNumbers),
    socialAccounts: copies(records.socialAccounts),
    tags: records.tags,
  };
  const seeded = Object.entries(withoutNulls(seedContact)).map(([name, value]) => {
    const own = form[name as keyof FormContact];
    return [name, Array.isArray(own) ? [...own, ...(value as unknown[])] : value];
  });
  return stripEmptyOptionalFields({ ...form, ...Object.fromEntries(seeded) });
}

const countSet = (entry: object): number => Object.keys(withoutNulls(entry)).length;

/** The filled entries, each in a slot of its own: one without a code gets the first free slot. */
function condenseSlots<Entry extends { field?: string | null }>(list: SlottedList, filled: Entry[]): Entry[] {
  const taken = filled.map(({ field }) => field);
  return filled.map((entry) => {
    if (entry.field) return entry;
    const field = firstFreeSlot(list, taken);
    taken.push(field);
    return { ...entry, field };
  });
}

const condenseNumbers = (list: SlottedList, entries: PhoneEntry[]) =>
  condenseSlots(
    list,
    entries.filter(({ number }) => number),
  );

/** A cleared address stays behind the others: it tells the service to empty its slot. */
function condenseEmailAddresses(entries: EmailAddressEntry[]): EmailAddressEntry[] {
  const filled = condenseSlots(
    'emailAddresses',
    entries.filter(({ email }) => email),
  );
  return [
    ...filled,
    ...entries.filter(
      ({ email, field }) => !email && field && !filled.some((other) => other.field === field),
    ),
  ];
}

function condenseCustomField({ customFieldId, type, value }: FormCustomField): CustomFieldEntry {
  const entry = { customFieldId, type, value };
  deformatCustomField(entry);
  return entry;
}

/** The record to save. */
export function condenseFormState({ title, user, ...form }: FormContact): ContactEntry {
  return withoutNulls({
    ...form,
    // Null would leave the stored birthday as it is.
    birthday: form.birthday === null ? '' : form.birthday,
    familyName: form.familyName?.trim(),
    givenName: form.givenName?.trim(),
    prefix: title,
    userId: user ? user.userId : 0,
    addresses: form.addresses.filter((address) => countSet(address) > 1),
    customFields: form.customFields.map(condenseCustomField).filter(({ value }) => value),
    emailAddresses: condenseEmailAddresses(form.emailAddresses),
    faxNumbers: condenseNumbers('faxNumbers', form.faxNumbers),
    phoneNumbers: condenseNumbers('phoneNumbers', form.phoneNumbers),
    socialAccounts: form.socialAccounts.filter(({ name }) => name),
  });
}

/** An input that is only visited rewrites "1234.5" as "$1,234.50" or "503-555-0142" as "(503) 555-0142". */
function shownValue({ type, value }: FormCustomField) {
  if (type === CustomFields.PHONE) return layOutNumber(value);
  if (type === CustomFields.WEBSITE) return formatUrl(value);
  return formatNumberField(type ?? undefined, value);
}

/** The record to save after an edit, with what the form was opened with, so that only the user's changes are stored. */
export function editToSave(opened: FormContact, edited: FormContact): ContactEntry {
  const customFields = edited.customFields.map((field) => {
    const before = opened.customFields.find(({ customFieldId }) => customFieldId === field.customFieldId);
    return before && shownValue(before) === shownValue(field) ? before : field;
  });
  const website = formatUrl(opened.website) === formatUrl(edited.website) ? opened.website : edited.website;
  return { ...condenseFormState({ ...edited, customFields, website }), opened: condenseFormState(opened) };
}

/**
 * Adds the custom values and tags that arrived between two readings of the contact. Nothing that the user has typed
 * is replaced.
 */
export const addArrived =
  (before: FormContact, after: FormContact) =>
  (form: FormContact): FormContact => {
    const find = ({ customFields }: FormContact, { customFieldId }: FormCustomField) =>
      customFields.find((field) => field.customFieldId === customFieldId);
    const fields = after.customFields.filter((field) => !find(before, field) && !find(form, field)?.value);
    const { added } = diffTags(before.tags, after.tags);
    const tagged =
      added.length > 0 ? { ...form, tags: applyTagChanges(form.tags, { added, removed: [] }) } : form;
    return fields.reduce(
      (result, field) => replaceByCode('customFields', 'customFieldId', field)(result),
      tagged,
    );
  };
