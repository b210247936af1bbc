import { findPhoneNumbersInText, parsePhoneNumberFromString } from 'libphonenumber-js';
import { formatAsTyped, isCompleteNumber, normalizeForeignNumber } from './phoneNumbers';
import {
  formatTransactionalPhoneNumber,
  getNumberCountry,
  stripNonNumeric,
  toWrittenNumber,
  withoutExtension,
  type WrittenNumber,
} from './transactionalNumber';

const NATIONAL_LENGTH = 10;

/** The star key of our keypads is the full-width asterisk, which survives `formatTransactionalPhoneNumber`. */
export const STAR_KEY = '＊';

/** The digits under the letters A to Z. */
const LETTER_KEYS = '22233344455566677778889999';

const typeLetters = (text: string): string =>
  text.replace(/[a-z]/gi, (letter) => LETTER_KEYS[letter.toUpperCase().charCodeAt(0) - 65]);

/** The phone number in a text such as "Order 12: call Ann, 503-555-0142" or "1-800-FLOWERS". */
export function findNumberIn(text: WrittenNumber): WrittenNumber {
  const number = normalizeForeignNumber(withoutExtension(text)).trim();
  if (/^[\d\s()+./*＊#-]*$/.test(number)) return number;
  const spelled = /^\+?1?[\s(.-]*\d{3}[\s).-]*((?:[a-z\d][\s.-]?){7,})$/i.exec(number)?.[1];
  // The "1-800" of "1-800-FLOWERS" alone is a number in some countries.
  const startsWithWord = spelled !== undefined && hasLetter(spelled[0]);
  const [found] = startsWithWord ? [] : findPhoneNumbersInText(number, getNumberCountry());
  if (found) return found.number.number;
  // Some words are longer than the number that they stand for.
  return spelled ? stripNonNumeric(typeLetters(number)).replace(/^(1?\d{10}).*/, '$1') : number;
}

/** What to dial for a typed or stored number. A service code gets neither area code nor country prefix. */
export function toDialledNumber(text: WrittenNumber): WrittenNumber {
  const number = findNumberIn(text);
  if (hasServiceCode(number)) return number.replace(/[^\d*＊#]/g, '');
  const digits = formatTransactionalPhoneNumber(number);
  // Without its plus, "+1 646 555 0142" would be a local number in Germany.
  const isLocalToo =
    isCompleteNumber(number) &&
    parsePhoneNumberFromString(digits, getNumberCountry())?.number !== `+${digits}`;
  return isLocalToo ? `+${digits}` : toWrittenNumber(digits);
}

export const getCallUrl = (number?: string | null): string => `tel:${stripNonNumeric(number)}`;

/** Whether the text has at least the ten digits of a national number. */
export const isValidPhoneNumber = (number?: string | null): boolean =>
  stripNonNumeric(number).length >= NATIONAL_LENGTH;

export const hasLetter = (text: string): boolean => /[a-z]/i.test(text);

/** Whether the star or hash key is in it, as in ＊67 before a number. */
export const hasServiceCode = (text: string): boolean => /[*＊#]/.test(text);

/** A name, a service code or a number with a pause, which must not be formatted as a number. */
export const isFreeText = (text: string): boolean =>
  hasLetter(text) || hasServiceCode(text) || /[,;]/.test(text);

const lastDigits = (number?: string | null) =>
  stripNonNumeric(normalizeForeignNumber(number ?? '')).slice(-NATIONAL_LENGTH);

/** The type, such as "MOBILE", of the first entry that ends in the same ten digits. */
export const getPhoneNumberType = (
  number: string | null | undefined,
  entries: readonly { number?: string | null; type?: string | null }[],
): string | null | undefined =>
  entries.find((entry) => lastDigits(entry.number) === lastDigits(number))?.type;

/** A number as it is read, in the layout of the account's country. A text that is more than a number stays as it is. */
export const layOutNumber = (text?: string | null): string =>
  text && (isFreeText(text) || hasAddedPlus(text)) ? text : formatAsTyped(normalizeForeignNumber(text ?? ''));

/**
 * Whether the American layout has added the plus, as it does from the eleventh character on. It must go when the text
 * gets shorter again: "+503 5550142" is a number in El Salvador.
 */
const hasAddedPlus = (shown: string): boolean =>
  shown === formatAsTyped(shown.slice(1)) && shown !== formatAsTyped(shown);

const isPastedOver = (text: string, previous: string): boolean =>
  text[1] !== previous[1] && text.at(-1) !== previous.at(-1);

/** The text of a field that takes a name or a number, which keeps what is typed. */
export function formatContactQuery(text: string, previous: string): string {
  const isPlusAdded = hasAddedPlus(previous) && !isPastedOver(text, previous);
  const typed = isPlusAdded ? text.replace('+', '') : text;
  const formatted = isFreeText(typed) ? typed : formatAsTyped(typed);
  // Otherwise a deleted bracket or dash would come straight back.
  return formatted === previous && !isPlusAdded ? text : formatted;
}
