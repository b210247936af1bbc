import { FieldTypes } from '../../formatting/FieldTypes';
import { normalizeForeignNumber } from '../../formatting/phoneNumbers';
import { WEBSITE_REGEX } from '../../formatting/validationRegexes';
import { translate } from '../../i18n/translate';
import { CustomFields } from '../customFields/CustomFields';

const EMAIL_PATTERN = /^[^\s"(),:;é<>@[\\\]]+@[\w-]+(\.[\w-]+)*\.\w{2,}$/;
const PHONE_PATTERN = /^[0-9]{7,13}$/;
const WEBSITE_PATTERN = new RegExp(WEBSITE_REGEX);

export type FieldError = string | false;

export interface CheckedField {
  type?: string | null;
  /** A text, or the whole entry of an "email" or "phone" field. */
  value?: unknown;
  isRequired?: boolean;
}

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');
const memberOf = (entry: unknown, name: string): string =>
  textOf((entry as Record<string, unknown> | null | undefined)?.[name]);

/** Lowercase letters are kept, so that "ext" makes a number invalid. */
const stripPhone = (text: string): string => normalizeForeignNumber(text).replace(/[^a-z0-9]+/g, '');

const checkUrl = (text: string): FieldError =>
  text !== '' && !WEBSITE_PATTERN.test(text) && translate('validUrl');
const checkEmail = (text: string): FieldError =>
  text !== '' && !EMAIL_PATTERN.test(text) && translate('validEmail');
const checkPhone = (text: string): FieldError =>
  text !== '' && !PHONE_PATTERN.test(text) && translate('validPhone');

/** The text to show under a field whose value is not acceptable. */
export function getFieldError(
  { type, value, isRequired }: CheckedField,
  shouldCheckRequired = false,
): FieldError {
  switch (type) {
    case FieldTypes.URL:
    case CustomFields.WEBSITE:
      return checkUrl(textOf(value));
    case FieldTypes.EMAIL:
      if (shouldCheckRequired && isRequired && !memberOf(value, 'email')) {
        return translate('validEmailToContinue', { action: translate('bookNow').toLowerCase() });
      }
      return checkEmail(memberOf(value, 'email'));
    case CustomFields.EMAIL:
      return checkEmail(textOf(value));
    case FieldTypes.PHONE:
      return checkPhone(stripPhone(memberOf(value, 'number')));
    case CustomFields.PHONE:
      return checkPhone(stripPhone(textOf(value)));
    default:
      return false;
  }
}

/** No field has a hint. */
export const getFieldHint = (_field: CheckedField, _contact?: unknown): string => '';

/** The check of an entry of the form for a scanned card, whose `value` names the attribute that its text goes to. */
export function getSnapContactFormFieldError(entry: {
  type?: string;
  value?: string;
  contactValue?: unknown;
}): FieldError {
  const text = textOf(entry.contactValue);
  if (entry.value === FieldTypes.WEBSITE) return checkUrl(text);
  if (entry.type === FieldTypes.EMAIL) return checkEmail(text);
  const isNumber = entry.type === FieldTypes.PHONE || entry.type === FieldTypes.FAX;
  return isNumber && text !== '' && !PHONE_PATTERN.test(stripPhone(text)) && translate('validPhone');
}
