import { formatAsTyped } from './phoneNumbers';
import { stripNonNumeric } from './transactionalNumber';

const NATIONAL_LENGTH = 10;

/** The star key of our keypads is the full-width asterisk, which survives `formatTransactionalPhoneNumber`. */
export const STAR_KEY = '＊';

export const getCallUrl = (number?: string | null): string => `tel:${stripNonNumeric(number)}`;

/** Whether the text has at least the ten digits of a national number. */
export const isValidPhoneNumber = (number?: string | null): boolean =>
  stripNonNumeric(number).length >= NATIONAL_LENGTH;

export const hasLetter = (text: string): boolean => /[a-z]/i.test(text);

/** Whether the star or hash key is in it, as in ＊67 before a number. */
export const hasServiceCode = (text: string): boolean => /[*＊#]/.test(text);

/** A name or a service code, which must not be formatted as a number. */
export const isFreeText = (text: string): boolean => hasLetter(text) || /[＊#]/.test(text);

const lastDigits = (number?: string | null) => stripNonNumeric(number).slice(-NATIONAL_LENGTH);

/** The type, such as "MOBILE", of the first entry that ends in the same ten digits. */
export const getPhoneNumberType = (
  number: string | null | undefined,
  entries: readonly { number?: string | null; type?: string | null }[],
): string | null | undefined =>
  entries.find((entry) => lastDigits(entry.number) === lastDigits(number))?.type;

/** The text of a field that takes a name or a number. */
export function formatContactQuery(text: string, previous: string): string {
  if (isFreeText(text)) return text;
  const formatted = formatAsTyped(text);
  // Otherwise a deleted bracket or dash would come straight back.
  return formatted === previous ? text : formatted;
}
