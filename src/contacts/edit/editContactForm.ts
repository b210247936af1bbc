/*
 * Turns a contact into sections of editable fields and the edited fields back into a contact. The
 * section builders store what they find in the contact both as original and as value; an edit
 * replaces value, validate adds hints and errors, and getContact compares value with original to
 * collect the changes. adjustFieldsOnContact tidies a contact in place. The definitions at module
 * level are shared by all forms, so they are copied rather than changed.
 */
import equal from 'fast-deep-equal';
import { formatUrl } from '../../device/webAddresses';
import { FieldTypes } from '../../formatting/FieldTypes';
import { translate } from '../../i18n/translate';
import type { ContactEntry } from '../contactEntries';
import { customFieldIsEmpty, deformatCustomField } from '../customFields/customFieldFormatters';
import { CustomFields } from '../customFields/CustomFields';
import { getFieldError, getFieldHint, type CheckedField, type FieldError } from './fieldChecks';

type Values = Record<string, unknown>;

/** One editable value of a contact. */
export interface FormField extends CheckedField {
  label: string;
  /**
   * Identifies the field when the basic form is matched with the full one; derived from the label
   * where it is not given.
   */
  key?: string;
  /** The contact's attribute, or the attribute inside a list entry. */
  valuePath?: string;
  /** The contact's list. */
  dataPath?: string;
  isArray?: boolean;
  /** Picks the entry out of the list, and stands for it where there is none. */
  defaultData?: Values;
  position?: number;
  /**
   * The value before editing. When only updates are wanted, a field that still equals it is left
   * out, custom fields excepted.
   */
  original?: unknown;
  /**
   * The complete entry of a custom field, whose value is just the text; getContact rebuilds the
   * entry from it.
   */
  data?: Values;
  values?: unknown;
  selected?: boolean;
  hint?: string;
  error?: FieldError;
}

export interface FormSection {
  title: string;
  label?: string;
  value?: string;
  isHidden?: boolean;
  selected?: boolean;
  fields: FormField[];
}

export const AdditionalFieldLabels = {
  FACEBOOK: 'Facebook',
  LINKEDIN: 'LinkedIn',
  MIDDLE_NAME: 'Middle name',
  NICK_NAME: 'Nickname',
  SPOUSE_NAME: 'Spouse name',
  SUFFIX: 'Suffix',
  TITLE: 'Title',
  TWITTER: 'Twitter',
} as const;

const { ADDRESS, COMPANY, DATE, EMAIL, OWNER, PHONE, SOCIAL, SUFFIX, TAG, TEXT, TITLE, URL } = FieldTypes;

/**
 * 'Shipping Address' and 'Shipping address' both become 'shipping-address'.
 */
const kebabCase = (label: string): string => label.trim().toLowerCase().replace(/\s+/g, '-');
const plain = (label: string, type: string, valuePath: string): FormField => ({ label, type, valuePath });
/**
 * Describes one entry of a list. defaultData is the pattern to search for, so { field: 'FAX1' }
 * finds the fax in that slot.
 */
const listed = (label: string, type: string, dataPath: string, defaultData: Values): FormField => ({
  label,
  type,
  dataPath,
  defaultData,
  isArray: true,
});
const social = (type: string): FormField => ({
  ...listed(type, SOCIAL, 'socialAccounts', { type }),
  valuePath: 'name',
});

/**
 * Only the billing address is visible from the start; getEditContactSections reveals the others
 * when they hold text.
 */
const addressSection = (title: string, label: string, field: string): FormSection => ({
  title,
  label: title,
  value: title,
  isHidden: field !== 'BILLING',
  fields: [listed(label, ADDRESS, 'addresses', { field })],
});

/**
 * The titles double as lookup keys in fieldsOf. Renaming one here alone would lose the fields that
 * are added there.
 */
export const editContactSectionDefinitions: FormSection[] = [
  {
    title: 'General',
    fields: [
      plain('First name', TEXT, 'givenName'),
      plain('Last name', TEXT, 'familyName'),
      plain('Company', COMPANY, 'company'),
      plain('Job title', TEXT, 'jobTitle'),
      plain('Assigned to', OWNER, 'user'),
      plain('Tags', TAG, 'tags'),
    ],
  },
  { title: 'Phone and email', fields: [listed('Fax', PHONE, 'faxNumbers', { field: 'FAX1' })] },
  { title: 'Social', fields: [] },
  addressSection('Billing address', 'Billing address', 'BILLING'),
  addressSection('Shipping address', 'Shipping Address', 'SHIPPING'),
  addressSection('Optional address', 'Optional Address', 'OTHER'),
  { title: 'Custom fields', fields: [] },
  {
    title: 'Additional info',
    fields: [plain('Birthday', DATE, 'birthday'), plain('Website', URL, 'website')],
  },
];

const ADDITIONAL_FIELDS: FormField[] = [
  social(AdditionalFieldLabels.LINKEDIN),
  social(AdditionalFieldLabels.FACEBOOK),
  social(AdditionalFieldLabels.TWITTER),
  plain(AdditionalFieldLabels.TITLE, TITLE, 'prefix'),
  plain(AdditionalFieldLabels.SUFFIX, SUFFIX, 'suffix'),
  plain(AdditionalFieldLabels.MIDDLE_NAME, TEXT, 'middleName'),
  plain(AdditionalFieldLabels.NICK_NAME, TEXT, 'preferredName'),
  plain(AdditionalFieldLabels.SPOUSE_NAME, TEXT, 'spouseName'),
].map((field, position) => ({ ...field, key: kebabCase(field.label), position }));

/**
 * Divides the optional fields: social accounts and the spouse's name belong to the additional
 * info, the rest to the general section.
 */
const isGeneral = ({ type, valuePath }: FormField): boolean => type !== SOCIAL && valuePath !== 'spouseName';

/**
 * Returns the shared definition itself, so a caller has to copy it before setting a value.
 */
export const getAdditionalInfoFieldByType = (label: string): FormField | undefined =>
  ADDITIONAL_FIELDS.find((field) => field.label === label);

/**
 * Finds what the contact holds for a field: a plain attribute, or the first list entry that
 * matches all of defaultData. A missing list is treated as an empty one.
 */
function findOriginal(
  contact: ContactEntry,
  { isArray, dataPath, defaultData = {}, valuePath = '' }: FormField,
): unknown {
  if (!isArray || !dataPath) return (contact as Values)[valuePath];
  const entries = ((contact as Values)[dataPath] ?? []) as Values[];
  const isWanted = (entry: Values) =>
    Object.entries(defaultData).every(([name, value]) => entry[name] === value);
  // A found entry is returned as it is, not copied. Without one, the spread makes a new object, so
  // the form does not share the definition's defaultData.
  return entries.find(isWanted) ?? { ...defaultData };
}

const mapContactToFields = (contact: ContactEntry, fields: FormField[]): FormField[] =>
  fields.map((field) => {
    const original = findOriginal(contact, field);
    // For a list entry, original and value start as the same object. An edit must put a new object
    // into value; changing it in place would change original too, and getContact would see no
    // difference.
    return { ...field, key: field.key ?? kebabCase(field.label), original, value: original };
  });

function hasValue(contact: ContactEntry, field: FormField): boolean {
  const original = findOriginal(contact, field);
  // findOriginal gives an object even where the list has no entry, so a list field is judged by
  // the entry's name. That suits the social accounts, the only list fields among the optional
  // ones.
  return Boolean(field.isArray ? (original as Values).name : original);
}

export const buildFieldsFromAdditionalInfoData = (contact: ContactEntry): FormField[] =>
  ADDITIONAL_FIELDS.filter((field) => !isGeneral(field) && hasValue(contact, field));

/** A field for each phone number or e-mail address, and one for a contact that has none. */
function entryFields(
  contact: ContactEntry,
  label: string,
  list: 'phoneNumbers' | 'emailAddresses',
): FormField[] {
  const type = label.toLowerCase();
  // A contact without entries gets the first slot, PHONE1 or EMAIL1, so there is a field to type
  // into.
  const codes = contact[list]?.length ? contact[list].map(({ field }) => field) : [`${label.toUpperCase()}1`];
  // The key counts positions, not slots: entries in PHONE1 and PHONE3 get the keys phone and
  // phone2.
  return codes.map((field, index) => ({
    ...listed(label, type, list, { field }),
    key: index === 0 ? type : `${type}${index + 1}`,
  }));
}

const markRequired = (field: FormField, requiredFields: string[]): FormField => ({
  ...field,
  isRequired: requiredFields.includes(String(field.defaultData?.field)),
});

/**
 * These fields bypass findOriginal. Their value and original are the text of the entry, and a copy
 * of the entry is kept in data.
 */
export const mapCustomFields = ({ customFields }: ContactEntry): FormField[] =>
  (customFields ?? []).map((entry) => ({
    label: entry.name ?? '',
    key: kebabCase(entry.name ?? ''),
    isArray: true,
    dataPath: 'customFields',
    type: entry.type,
    values: entry.values,
    original: entry.value,
    value: entry.value,
    data: { ...entry },
    selected: !customFieldIsEmpty(entry.type, entry.value),
  }));

interface Source {
  contact: ContactEntry;
  /** The codes of the entries that must be filled. */
  requiredFields?: string[];
}

function fieldsOf({ title, fields }: FormSection, { contact, requiredFields = [] }: Source): FormField[] {
  if (title === 'Custom fields') return mapCustomFields(contact);
  const emails = entryFields(contact, 'Email', 'emailAddresses').map((field) =>
    markRequired(field, requiredFields),
  );
  // Sections without a line here, such as the addresses, keep the fields of their definition.
  const completed: Record<string, FormField[] | undefined> = {
    General: [
      ...fields,
      ...ADDITIONAL_FIELDS.filter((field) => isGeneral(field) && hasValue(contact, field)),
    ],
    'Phone and email': [...entryFields(contact, 'Phone', 'phoneNumbers'), ...emails, ...fields],
    'Additional info': [...fields, ...buildFieldsFromAdditionalInfoData(contact)],
  };
  return mapContactToFields(contact, completed[title] ?? fields);
}

/**
 * An empty string counts and null does not, so line1 '' shows an address and line1 null alone does
 * not. The slot code is skipped, since it is there even when the address is blank.
 */
const holdsText = (address: unknown): boolean =>
  Object.entries(address as Values).some(([name, value]) => name !== 'field' && typeof value === 'string');

export const getEditContactSections = (source: Source): FormSection[] =>
  editContactSectionDefinitions.map((section) => {
    const fields = fieldsOf(section, source);
    // The test of isHidden has to come first: Social has no fields, and reading fields[0].value
    // there would throw.
    const selected = !section.isHidden || holdsText(fields[0].value);
    return { ...section, fields, selected, isHidden: !selected };
  });

/**
 * Builds the short form as one untitled section. The phone pattern includes the first number: if
 * that sits in PHONE3, no entry matches PHONE1 with it, and the field starts as a new PHONE1 entry
 * holding that number. Without numbers it starts with ''.
 */
export function getEditContactBasicSections({ contact, requiredFields = [] }: Source): FormSection[] {
  const fields = [
    plain(translate('firstName'), TEXT, 'givenName'),
    plain(translate('lastName'), TEXT, 'familyName'),
    listed(translate('phone'), PHONE, 'phoneNumbers', {
      field: 'PHONE1',
      number: contact.phoneNumbers?.[0]?.number ?? '',
    }),
    markRequired(
      listed(translate('email.email'), EMAIL, 'emailAddresses', { field: 'EMAIL1' }),
      requiredFields,
    ),
  ];
  return [{ title: '', fields: mapContactToFields(contact, fields) }];
}

/** Whether a name or the first e-mail address is filled in. */
export const checkRequiredFields = (sections: FormSection[] = []): boolean =>
  sections
    .flatMap(({ fields }) => fields)
    .some(({ valuePath, defaultData, value }) =>
      valuePath === 'givenName' || valuePath === 'familyName'
        ? Boolean((value as string | null | undefined)?.trim())
        : defaultData?.field === 'EMAIL1' && Boolean((value as Values | undefined)?.email),
    );

/**
 * Returns copies with hints and errors and leaves the given sections unchanged. Valid means that a
 * name or the first address is filled in and that no field has an error, fields of hidden sections
 * included.
 */
export function validate(formSections: FormSection[] = [], shouldCheckRequired = false) {
  const sections = formSections.map((section) => ({
    ...section,
    fields: section.fields.map((field) => ({
      ...field,
      hint: getFieldHint(field),
      error: getFieldError(field, shouldCheckRequired),
    })),
  }));
  const hasError = sections.some(({ fields }) => fields.some(({ error }) => error));
  return { sections, isValid: checkRequiredFields(formSections) && !hasError };
}

function customEntryOf({ data, type, value }: FormField): Values {
  // GraphQL's type marker __typename is left out of the rebuilt entry.
  const { __typename, ...entry } = data ?? {};
  const stored = { type, value: value as string | null };
  // Changes stored in place, which is why a separate object is made: '$1,234.50' of a currency
  // field becomes '1234.50', while the form field keeps its text.
  deformatCustomField(stored);
  return { ...entry, value: stored.value };
}

/** The contact that the fields describe. Custom fields are always part of it. */
export function getContact({
  formSections = [],
  onlyUpdates = false,
}: {
  formSections?: FormSection[];
  onlyUpdates?: boolean;
}): ContactEntry {
  const contact: Values = {};
  for (const field of formSections.flatMap(({ fields }) => fields)) {
    const { dataPath, isArray, original, value, valuePath } = field;
    const isCustom = dataPath === 'customFields';
    // Compares by content, so a new object with the same attributes is no change. A changed list
    // holds just its changed entries: of two phones with one edited, that one is returned, with
    // its slot code.
    if (onlyUpdates && !isCustom && equal(value, original)) continue;
    // The list is created with its first entry, so a list without changes is absent rather than
    // empty.
    if (isArray && dataPath)
      ((contact[dataPath] ??= []) as Values[]).push(
        isCustom ? customEntryOf(field) : { ...(value as Values) },
      );
    else if (valuePath) contact[valuePath] = value;
  }
  return contact;
}

/** Copies the basic form's original values into the sections' fields, so that the full form can detect changes. */
export function migrateBasicFieldsOriginalData(basicFields: FormField[], sections: FormSection[]): void {
  const titles = [translate('general'), translate('phoneEmail')];
  const targets = sections.flatMap(({ title, fields }) => (titles.includes(title) ? fields : []));
  for (const { key, original, isRequired } of basicFields) {
    // A basic field with no counterpart under its key is passed over.
    const target = targets.find((field) => field.key === key);
    // If the basic form changed 'Ann' to 'Eve' and the sections were built afterwards, original
    // and value are both 'Eve'. Putting 'Ann' back as original lets getContact report the change.
    // Object.assign ignores a false or undefined source, so an existing isRequired survives.
    if (target) Object.assign(target, { original }, isRequired && { isRequired });
  }
}

/**
 * Made for filter: with 'number' it drops entries whose number is missing, null or ''. A text of
 * spaces is kept.
 */
export const getFieldsWithValue =
  (name: string) =>
  (entry: object): boolean =>
    Boolean((entry as Values)[name]);

/**
 * Numbers from one, so 'PHONE' with index 0 gives 'PHONE1'. It has to follow the filter, or
 * dropped entries would leave gaps.
 */
export const adjustElementsByIndex =
  (prefix: string) =>
  <Entry extends object>(entry: Entry, index: number) => ({ ...entry, field: `${prefix}${index + 1}` });

/** Drops empty entries, renumbers the others and completes web addresses. It changes the contact itself. */
export const adjustFieldsOnContact = (contact: ContactEntry): ContactEntry =>
  Object.assign(contact, {
    emailAddresses: (contact.emailAddresses ?? [])
      .filter(getFieldsWithValue('email'))
      .map(adjustElementsByIndex('EMAIL')),
    phoneNumbers: (contact.phoneNumbers ?? [])
      .filter(getFieldsWithValue('number'))
      .map(adjustElementsByIndex('PHONE')),
    website: formatUrl(contact.website) || null,
    customFields: (contact.customFields ?? []).map((field) =>
      field.type === CustomFields.WEBSITE ? { ...field, value: formatUrl(field.value) } : field,
    ),
    socialAccounts: (contact.socialAccounts ?? []).filter(getFieldsWithValue('name')),
  });
