import {
  AsYouType,
  parseIncompletePhoneNumber,
  parsePhoneNumberFromString,
  type CountryCode,
} from 'libphonenumber-js';
import { getCountryCode } from './currency';
import type { WrittenNumber } from './transactionalNumber';

// What the numbers of withheld or missing callers spell on a phone's keypad.
const KEYPAD_WORDS: Record<string, string> = {
  '266696687': 'ANONYMOUS',
  '2562533': 'BLOCKED',
  '7378742833': 'RESTRICTED',
  '86282452253': 'UNAVAILABLE',
  '8656696': 'UNKNOWN',
};

/**
 * Whether the text names its country, so that nothing is missing in front of its digits. Copied numbers may begin with
 * brackets, blanks or the marks of a writing direction.
 */
export const isCompleteNumber = (number: WrittenNumber): boolean => /^[^\p{L}\d]*\+/u.test(number);

/** "0049 170 1234567" with a plus, where "00" is dialled to call abroad. The same for the "011" of Americans. */
function withPlus(number: WrittenNumber): WrittenNumber {
  const complete = number.replace(/^([^\p{L}\d+*＊#]*)0(?:0|11)/u, '$1+');
  if (complete === number) return number;
  const meant = parsePhoneNumberFromString(complete);
  const dialled = parsePhoneNumberFromString(number, getCountryCode() as CountryCode | undefined);
  return meant?.isValid() && meant.number === dialled?.number ? complete : number;
}

/**
 * Gives a number from abroad its plus, and leaves out the zero of "+49 (0) 170 1234567", which is dialled only within
 * the country. Any other text stays as it is.
 */
export function normalizeForeignNumber(text: WrittenNumber): WrittenNumber {
  const number = withPlus(text);
  if (!isCompleteNumber(number) || !/^\D*\d{1,3}\D*0\P{L}*$/u.test(number)) return number;
  const parsed = parsePhoneNumberFromString(number);
  return parsed?.isValid() && !parsed.ext ? parsed.number : number;
}

/** Whether the number stands for a caller whose own number is withheld or missing. */
export const isWithheldNumber = (number: string): boolean => Object.hasOwn(KEYPAD_WORDS, number);

/**
 * A national number has `shortest` to `longest` digits, or one more than `longest` when it begins with the calling
 * code.
 */
const RULES = {
  US: { callingCode: '1', shortest: 10, longest: 10 },
  GB: { callingCode: '44', shortest: 8, longest: 11 },
  AU: { callingCode: '61', shortest: 8, longest: 10 },
} as const;
type Country = keyof typeof RULES;

function accountCountry(): Country {
  const code = getCountryCode();
  return code === 'AU' || code === 'GB' ? code : 'US';
}

/** The calling code after which `formatPhoneNumber` recognises a number without a plus. */
export const getShownCallingCode = (): string => RULES[accountCountry()].callingCode;

/** A text with more than a number in it, such as an extension, stays as it is. */
const international = (number: string, country?: Country): string =>
  parsePhoneNumberFromString(number, country)?.formatInternational() ??
  (/[a-z*#,;]/i.test(number) ? number : parseIncompletePhoneNumber(number));

const withoutParentheses = (national: string, country: Country): string =>
  national.replace('(', '').replace(country === 'US' ? ') ' : ')', country === 'US' ? '-' : '');

const formatFor =
  (country: Country) =>
  (input: unknown, withCountryPrefix = true, withParentheses = true): string => {
    const number = String(input ?? '');
    const digits = number.replace(/[^0-9]/g, '');
    const { callingCode, shortest, longest } = RULES[country];
    if (digits.length < shortest) return number;
    const hasCallingCode = digits.startsWith(callingCode);
    if (digits.length > longest + (hasCallingCode ? 1 : 0)) return international(number);

    const parsed = parsePhoneNumberFromString(number, country);
    // A short number from abroad would read as one of this country without its calling code.
    if (parsed?.countryCallingCode !== callingCode) return international(number);
    const showsPrefix = withCountryPrefix && hasCallingCode;
    if (showsPrefix && country === 'GB') return international(digits.slice(callingCode.length), country);
    const national = parsed.formatNational();
    return (
      (showsPrefix ? `+${callingCode} ` : '') +
      (withParentheses ? national : withoutParentheses(national, country))
    );
  };

export const formatPhoneNumberUS = formatFor('US');
export const formatPhoneNumberGB = formatFor('GB');
export const formatPhoneNumberAU = formatFor('AU');

const FORMATS = { US: formatPhoneNumberUS, GB: formatPhoneNumberGB, AU: formatPhoneNumberAU };

/** A number as people of the account's country write it; null when there is none. */
export function formatPhoneNumber(
  number?: WrittenNumber | null,
  withCountryPrefix = true,
  withParentheses = true,
): string | null {
  if (!number?.trim()) return null;
  if (isWithheldNumber(number)) return KEYPAD_WORDS[number];
  return FORMATS[accountCountry()](number, withCountryPrefix, withParentheses);
}

/** Whether a plus would turn these digits into a number of another country, or of none. */
function isLongNationalNumber(typed: string): boolean {
  if (!/^\d+$/.test(typed)) return false;
  // No calling code begins with 0.
  if (typed.startsWith('0')) return true;
  const national = parsePhoneNumberFromString(typed, getCountryCode() as CountryCode | undefined);
  if (!national?.isValid()) return false;
  const complete = parsePhoneNumberFromString(`+${typed}`);
  return !complete?.isValid() || complete.countryCallingCode !== national.countryCallingCode;
}

/** Letters stay, so that numbers that spell a word can be typed. */
function layOutAmerican(typed: string, isComplete: boolean): string {
  if (typed.length < 4) return typed;
  if (typed.length < 8) return `${typed.slice(0, 3)}-${typed.slice(3)}`;
  if (typed.length < 11) return `(${typed.slice(0, 3)}) ${typed.slice(3, 6)}-${typed.slice(6)}`;
  if (!isComplete && isLongNationalNumber(typed)) return typed;
  const local = typed.slice(-10);
  return `+${typed.slice(-13, -10)} (${local.slice(0, 3)}) ${local.slice(3, 6)}-${local.slice(6)}`;
}

/** What is left is never changed while a number is typed. */
export const withoutLayout = (text: string): string => text.replace(/[\s\p{Cf}\p{Pd}().]/gu, '');

/**
 * The layout of a number while it is being typed. It moves blanks, brackets, dots and hyphens; any other text stays as
 * typed. Only an American layout adds a plus, from the eleventh character on.
 */
export function formatAsTyped(text?: unknown): string {
  if (typeof text !== 'string') return '';
  const country = accountCountry();
  const typed = text.replace(/[^a-z0-9]/gi, '');
  const hasNote = /^\d{10,}[a-z]/i.test(typed);
  const isComplete = isCompleteNumber(text);
  const isAmerican = country === 'US' && (!isComplete || /^1[a-z0-9]{10}$/i.test(typed));
  const formatted = isAmerican
    ? layOutAmerican(typed, isComplete)
    : new AsYouType(country === 'US' ? undefined : country).input(isComplete ? `+${typed}` : text);
  return !hasNote && withoutLayout(formatted).endsWith(withoutLayout(text)) ? formatted : text;
}

/** The layout of a business number that spells a word, stored as "+1" and ten characters. */
export function formatAmericanVanityNumber(name?: string | null, withParentheses = false): string {
  if (!name) return '';
  const [area, exchange, line] = [name.slice(2, 5), name.slice(5, 8), name.slice(8)];
  return withParentheses ? `(${area}) ${exchange}-${line}` : `${area}-${exchange}-${line}`;
}

/** Whether a conversation's "number" is the support team. */
export const isSupportNumber = (value: unknown): boolean =>
  typeof value === 'string' && value.toLowerCase() === 'support';
