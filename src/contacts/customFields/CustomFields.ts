import type { CustomField } from '../../database/models/CustomField';
import { getRawRecord } from '../../database/recordHelpers';

/** The types of the fields that an account defines for its contacts, as the service spells them. */
export const CustomFields = {
  CURRENCY: 'Currency',
  DATE: 'Date',
  DAY_OF_WEEK: 'DayOfWeek',
  EMAIL: 'Email',
  MONTH: 'Month',
  MULTI_SELECT: 'MultiSelect',
  NUMBER_DECIMAL: 'NumberDecimal',
  NUMBER_WHOLE: 'Number',
  PERCENT: 'Percent',
  PHONE: 'Phone',
  RADIO: 'Radio',
  SELECT: 'Select',
  STATE: 'State',
  TEXT: 'Text',
  TEXT_AREA: 'TextArea',
  USER: 'User',
  WEBSITE: 'Website',
  YEAR: 'Year',
  YES_NO: 'YesNo',
} as const;

export const MAX_YEAR_LENGTH = 4;

export const YES_NO_OPTIONS = [
  { label: 'Yes', value: '1' },
  { label: 'No', value: '0' },
];

type StoredValue = { customField_id: string | null; value: string | null };

/** Every field of the account with the contact's value, which is empty where it has none. */
export function buildCustomFields(
  contactValues?: readonly StoredValue[] | null,
  customFields?: readonly CustomField[] | null,
) {
  if (!contactValues || !customFields) return [];
  return customFields.map((field) => ({
    ...getRawRecord(field)!,
    id: field.id,
    value: contactValues.find(({ customField_id }) => customField_id === field.id)?.value || '',
  }));
}

export type CustomFieldWithValue = ReturnType<typeof buildCustomFields>[number];
