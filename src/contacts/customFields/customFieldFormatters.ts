/*
 * Turns the stored text of a contact's custom field into what a screen shows, and converts a
 * field's value back to the service's format. Both directions first ask the same check for
 * emptiness, so a value that counts as empty is neither shown nor converted. Display then goes by
 * the field's type through a table of formatters, with number formatting as the fallback.
 */
import type { Users } from '../../database/models/Users';
import { formatUrl } from '../../device/webAddresses';
import { toDecimalText } from '../../formatting/amounts';
import { getDayName, getMonthName } from '../../formatting/calendarNames';
import { getCountryCode } from '../../formatting/currency';
import { formatMediumDate } from '../../formatting/dates';
import { formatNumberField } from '../../formatting/numberFields';
import { getStateName } from '../../formatting/usStates';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { getUserFullName } from '../../session/userHelpers';
import { CustomFields, isDecimal, YES_NO_OPTIONS } from './CustomFields';

type Text = string | null;
type User = Pick<Users, 'userId' | 'givenName' | 'familyName'>;

/** A text, or a value that the screen renders specially: a phone number or chips. */
export type FormattedField = Text | { number: string } | { value: string; values?: Text };

/**
 * For these types "0" means that nothing is chosen. Elsewhere it is a value: a Number field shows
 * it, and for YesNo it means no.
 */
const ZERO_IS_EMPTY: unknown[] = [
  CustomFields.DAY_OF_WEEK,
  CustomFields.MONTH,
  CustomFields.YEAR,
  CustomFields.USER,
];

export const customFieldIsEmpty = (type?: Text, value?: Text): boolean =>
  !value || (value === '0' && ZERO_IS_EMPTY.includes(type));

type Format = (value: string, options?: Text, users?: readonly User[]) => FormattedField;

/**
 * Types without an entry, such as Text or Currency, fall through to `formatNumberField`.
 */
const FORMATS: Record<string, Format | undefined> = {
  [CustomFields.DATE]: (value) => formatMediumDate(value),
  [CustomFields.DAY_OF_WEEK]: (value) => getDayName(value),
  [CustomFields.MONTH]: (value) => getMonthName(value),
  [CustomFields.MULTI_SELECT]: (value, values) => ({ value, values }),
  [CustomFields.PHONE]: (number) => ({ number }),
  [CustomFields.STATE]: (value) => getStateName(`US-${value}`),
  // Stored values are text while `userId` is compared as a number, hence the conversion: "12"
  // finds user 12.
  [CustomFields.USER]: (value, _options, users) =>
    getUserFullName(users?.find(({ userId }) => userId === Number(value))),
  [CustomFields.WEBSITE]: (value) => formatUrl(value),
  // Anything but "1" reads as no. The label is looked up on each call, so it is translated at that
  // moment.
  [CustomFields.YES_NO]: (value) => YES_NO_OPTIONS[value === '1' ? 0 : 1].label,
};

/** Formats a stored value for display; null when there is none. */
export function formatCustomField(
  type?: Text,
  value?: Text,
  options?: Text,
  users?: readonly User[],
): FormattedField {
  // `!value` repeats part of the check so that the compiler knows `value` is a string below.
  if (!value || customFieldIsEmpty(type, value)) return null;
  const format = FORMATS[type ?? ''];
  return format ? format(value, options, users) : formatNumberField(type ?? undefined, value);
}

export function isCustomFieldLink({ type, value }: { type?: Text; value?: Text }): {
  isLink: boolean;
  onPress?: () => void;
} {
  if (type === CustomFields.EMAIL) {
    return { isLink: true, onPress: () => NavigationShortcuts.showEmailModal({ emailAddress: value }) };
  }
  // A website is a link without `onPress`, so the caller has to open it itself.
  return { isLink: type === CustomFields.WEBSITE };
}

/** The digits of an amount however it was written, with its decimal point and its sign. */
export const stripToDecimal = (text?: Text): Text => (text ? toDecimalText(text, getCountryCode()) : null);

/** Converts a field's value to the service's format, in place. */
export function deformatCustomField(field: { type?: Text; value?: Text }): void {
  const { type, value } = field;
  // Empty values stay untouched, so a Month of "0" remains "0" and null remains null.
  if (customFieldIsEmpty(type, value)) return;
  field.value = isDecimal(type) ? stripToDecimal(value) : value?.trim();
}
