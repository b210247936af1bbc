import type { CustomField } from '../../database/models/CustomField';
import { roundToCents } from '../../formatting/amounts';
import { translate } from '../../i18n/translate';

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

const DECIMAL: unknown[] = [CustomFields.CURRENCY, CustomFields.NUMBER_DECIMAL, CustomFields.PERCENT];
export const isDecimal = (type?: string | null): boolean => DECIMAL.includes(type);

export const MAX_YEAR_LENGTH = 4;

/** The label is a getter, because texts can't be read while a module loads. */
const option = (key: 'yes' | 'no', value: string) => ({
  get label() {
    return translate(key);
  },
  value,
});

export const YES_NO_OPTIONS = [option('yes', '1'), option('no', '0')];

type Definition = Pick<CustomField, 'id' | 'fid' | 'customFieldId' | 'name' | 'type' | 'values'>;
type StoredValue = { customField_id: string | null; value: string | null };

/** The app shows two decimals. With more, a stored "12.345" would be read like a typed one, which can mean thousands. */
const toTwoDecimals = (stored: string): string =>
  stored.replace(/^-?\d*\.\d{3,}$/, (number) => roundToCents(Number(number)).toFixed(2));

/** Every field of the account with the contact's value, which is empty where it has none. */
export function buildCustomFields(
  contactValues?: readonly StoredValue[] | null,
  customFields?: readonly Definition[] | null,
) {
  if (!contactValues || !customFields) return [];
  return customFields.map(({ id, fid, customFieldId, name, type, values }) => {
    const stored = contactValues.find(({ customField_id }) => customField_id === id)?.value || '';
    const value = isDecimal(type) ? toTwoDecimals(stored) : stored;
    return { id, fid, customFieldId, name, type, values, value };
  });
}

export type CustomFieldWithValue = ReturnType<typeof buildCustomFields>[number];
