/*
 * Formats and checks the registration number of a business according to the chosen identifier. One
 * table of placeholders drives the hint, the input's length limit and the places of the dashes, so
 * a new pattern changes all three together.
 */
import { translate } from '../../../i18n/translate';
import { getRegistrationIdenfierOptions } from './verificationOptions';

/**
 * Counts digits without dashes, the form in which the number is stored. Both patterns below hold
 * this many.
 */
const DIGITS = 9;
const DEFAULT_LENGTH = 10;

/**
 * An x stands for one digit. The lengths with dashes are 10 for EIN and 11 for DUNS.
 */
const PLACEHOLDERS: Record<string, string | undefined> = { EIN: 'xx-xxxxxxx', DUNS: 'xx-xxx-xxxx' };

export const getRegistrationNumberPlaceholder = (identifier = ''): string => PLACEHOLDERS[identifier] ?? '';

/** The longest input, dashes included. */
export const getRegistrationNumberLength = (identifier = ''): number =>
  PLACEHOLDERS[identifier]?.length ?? DEFAULT_LENGTH;

/** Groups the digits as the identifier's placeholder does. A dash appears only when digits follow it. */
export function formatRegistrationNumber(digits: string, identifier = ''): string {
  // DUNS splits into groups of 2, 3 and 4. The digits 12345 give 12, 345 and an empty group, which
  // the filter drops, so the result is 12-345.
  const groups = PLACEHOLDERS[identifier]?.split('-');
  if (!groups) return digits;
  let start = 0;
  // The last group takes all remaining digits, so surplus ones stay visible instead of being cut
  // off.
  return groups
    .map(({ length }, index) =>
      digits.slice(start, index === groups.length - 1 ? undefined : (start += length)),
    )
    .filter(Boolean)
    .join('-');
}

/**
 * Without a known identifier there is no error, since there is no rule to check against; canSubmit
 * catches the missing choice. With one, an empty number is an error too.
 */
export function getIdentifierError(digits: string, identifier?: string): string | undefined {
  const option = getRegistrationIdenfierOptions().find(({ value }) => value === identifier);
  return option && digits.length !== DIGITS
    ? translate('validBusinessIdentifier', { identifier: option.label })
    : undefined;
}
