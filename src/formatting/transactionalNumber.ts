import { getLocaleCountry } from '../host/localization';
import { getState } from '../state/access';
import { getCountryCode } from './currency';
import { isSupportNumber } from './phoneNumbers';

const LOCAL_LENGTH = 7;
const NATIONAL_LENGTH = 10;

/** Where ten digits are a whole national number, and 1 the country's code. */
const COUNTRIES_WITH_ONE = ['US', 'CA'];

export const stripNonNumeric = (value?: unknown): string => String(value ?? '').replace(/[^0-9]/g, '');

/** The calling code of the business line, or else of the account's country. */
function countryPrefix(businessNumber: string): string {
  if (businessNumber) return stripNonNumeric(businessNumber).slice(0, -NATIONAL_LENGTH);
  return COUNTRIES_WITH_ONE.includes(getCountryCode() || getLocaleCountry()) ? '1' : '';
}

/** The one form in which numbers are compared, however they were written. It is also the id of a conversation. */
export function formatTransactionalPhoneNumber(number?: unknown): string {
  if (typeof number !== 'string') return '';
  if (isSupportNumber(number)) return 'support';
  const typed = number.replace(/[^0-9＊#]/g, '');
  const businessNumber = getState().session.phoneAccount?.phoneNumber ?? '';
  const isLocal = typed.length === LOCAL_LENGTH && businessNumber !== '';
  const areaCode = isLocal ? stripNonNumeric(businessNumber).slice(-NATIONAL_LENGTH).slice(0, 3) : '';
  const national = areaCode + typed;
  return national.length === NATIONAL_LENGTH ? countryPrefix(businessNumber) + national : national;
}

/** The same for the id of a conversation, which for a group is several numbers joined by commas. */
export const formatGroupTransactionalNumbers = (timelineId?: string | null): string =>
  (timelineId ?? '').split(',').map(formatTransactionalPhoneNumber).join(',');
