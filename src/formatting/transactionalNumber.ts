import { parsePhoneNumberFromString, type CountryCode } from 'libphonenumber-js';
import { getLocaleCountry } from '../host/localization';
import { getState } from '../state/access';
import { getCountryCode } from './currency';
import {
  getShownCallingCode,
  isCompleteNumber,
  isSupportNumber,
  isWithheldNumber,
  normalizeForeignNumber,
} from './phoneNumbers';

/**
 * The one form in which numbers are compared, and the id of a conversation; for a group, several of them joined by
 * commas. A number from abroad has its calling code but no plus here, so this form must never be read as a written
 * number: `toWrittenNumber` turns it into one.
 */
export type TransactionalNumber = string & { readonly kind: 'transactional number' };

/** A phone number as people write it, with or without a country, punctuation and an extension. */
export type WrittenNumber = string & { readonly kind?: 'written number' };

const LOCAL_LENGTH = 7;
const NATIONAL_LENGTH = 10;

/** Where ten digits are a whole national number, and 1 the country's code. */
const COUNTRIES_WITH_ONE = ['US', 'CA'];

const EXTENSION = /(\d\)?)[\s,;，]*(?:x|ext(?:ensi[oó]n)?|poste|分机|分機)[\s.:：#]*\d+\s*$/i;

/** As in "503-555-0142 #12". The hash of a service code, as in "#31#5035550142", stands in front of the number. */
const HASH_EXTENSION = /^((?:[^\d*＊#]*\d){7,}\)?)[\s,;]*#\s*\d+\s*$/;

/** Behind the pause that a phone's keypad types, as in "503-555-0142,12". More digits are another number. */
const DIALLED_EXTENSION = /^((?:[^\d*＊#,;]*\d){7,}\)?)\s*[,;][\s,;]*\d{1,6}#?\s*$/;

/** Where a number without a calling code belongs. */
export const getNumberCountry = () => (getCountryCode() || getLocaleCountry()) as CountryCode;

export const stripNonNumeric = (value?: unknown): string => String(value ?? '').replace(/[^0-9]/g, '');

/** For an id from the service, the database or a link, which is in transactional form already. */
export const asTransactionalNumber = (id: string): TransactionalNumber => id as TransactionalNumber;

export const withoutExtension = (number: WrittenNumber): WrittenNumber =>
  number.replace(EXTENSION, '$1').replace(HASH_EXTENSION, '$1').replace(DIALLED_EXTENSION, '$1');

/** The calling code of the business line, or else of the account's country. */
function countryPrefix(businessNumber: string): string {
  if (businessNumber) return stripNonNumeric(businessNumber).slice(0, -NATIONAL_LENGTH);
  return COUNTRIES_WITH_ONE.includes(getNumberCountry()) ? '1' : '';
}

function addMissingCodes(typed: string): string {
  const businessNumber = getState().session.phoneAccount?.phoneNumber ?? '';
  const isLocal = typed.length === LOCAL_LENGTH && businessNumber !== '';
  const areaCode = isLocal ? stripNonNumeric(businessNumber).slice(-NATIONAL_LENGTH).slice(0, 3) : '';
  const national = areaCode + typed;
  // Behind a calling code, the zero of "0412 345 678" would make it a number of another country.
  const lacksPrefix = national.length === NATIONAL_LENGTH && !national.startsWith('0');
  return lacksPrefix ? countryPrefix(businessNumber) + national : national;
}

/** Reads a written number. */
export function formatTransactionalPhoneNumber(number?: WrittenNumber | null): TransactionalNumber {
  if (typeof number !== 'string') return asTransactionalNumber('');
  if (isSupportNumber(number)) return asTransactionalNumber('support');
  // With an area code, the digits of a withheld caller would be a stranger's number.
  if (isWithheldNumber(number)) return asTransactionalNumber(number);
  const normalized = normalizeForeignNumber(withoutExtension(number));
  const typed = normalized.replace(/[^0-9＊#]/g, '');
  return asTransactionalNumber(isCompleteNumber(normalized) ? typed : addMissingCodes(typed));
}

/** The same for several numbers that are joined by commas. */
export const formatGroupTransactionalNumbers = (numbers?: WrittenNumber | null): TransactionalNumber =>
  asTransactionalNumber((numbers ?? '').split(',').map(formatTransactionalPhoneNumber).join(','));

/** Whether two written numbers lead to the same phone. An empty one leads nowhere. */
export function isSameNumber(one?: WrittenNumber | null, other?: WrittenNumber | null): boolean {
  const number = formatTransactionalPhoneNumber(one);
  return number !== '' && number === formatTransactionalPhoneNumber(other);
}

/** Whether people of the account's country take these digits for a number of their own. */
function isReadAsDomestic(digits: string): boolean {
  if (formatTransactionalPhoneNumber(digits) !== digits) return false;
  const number = parsePhoneNumberFromString(digits, getNumberCountry());
  if (!number?.isValid()) return false;
  if (number.number === `+${digits}`) return number.countryCallingCode === getShownCallingCode();
  // The parser also takes digits that lack the zero with which the country's people write them.
  return stripNonNumeric(number.formatNational()) === digits;
}

/** The number as it can be shown, called and read again: one from abroad gets its plus. */
export function toWrittenNumber(number?: TransactionalNumber | null): WrittenNumber {
  const text: string = number ?? '';
  const isForeign = /^\d{7,}$/.test(text) && !isWithheldNumber(text) && !isReadAsDomestic(text);
  const complete = isForeign ? parsePhoneNumberFromString(`+${text}`) : null;
  return complete?.isValid() ? complete.number : text;
}
