import { translate } from '../i18n/translate';
import { layOutNumber } from './callNumbers';
import { formatPhoneNumber, isSupportNumber } from './phoneNumbers';
import type { WrittenNumber } from './transactionalNumber';

type Text = string | null;

/** A stored contact, or whatever else goes by a name: a contact of the phone, a user, somebody in a conversation. */
export interface NamedContact {
  givenName?: Text;
  firstName?: Text;
  middleName?: Text;
  familyName?: Text;
  lastName?: Text;
  company?: { companyName?: Text } | null;
  cache_companyName?: Text;
  /** A list; on a stored contact it is a query, which has to be read first. */
  emailAddresses?: unknown;
}

type PhoneNumbers = readonly { number?: Text }[] | null;
type EmailAddress = { email?: Text; field?: Text };

export function getFullName(person?: NamedContact | null): Text {
  if (!person) return null;
  const { givenName, firstName, middleName, familyName, lastName } = person;
  return [givenName || firstName, middleName, familyName || lastName]
    .map((part) => part?.trim())
    .filter(Boolean)
    .join(' ');
}

/** One name of a stored contact, for where there is little room. */
export function getShortName(contact?: NamedContact | null): Text | undefined {
  const stored = (contact as { _raw?: NamedContact } | null | undefined)?._raw;
  if (!stored) return null;
  const { givenName, firstName, middleName, familyName, lastName } = stored;
  return [givenName, firstName, middleName, familyName, lastName].find(Boolean);
}

/** The main address of a list, or the one of a single person. */
export function getDisplayEmail(emailAddresses?: unknown): string {
  const list = [emailAddresses].flat() as (EmailAddress | null | undefined)[];
  const first = list.find((entry) => entry?.field === 'EMAIL1');
  const main = [first, ...list].find((entry) => entry?.email)?.email;
  return typeof main === 'string' ? main : '';
}

function getNumberName(phoneNumber: WrittenNumber): string {
  if (isSupportNumber(phoneNumber) || phoneNumber === translate('supportScreen.supportNumber'))
    return translate('support.line');
  // Service codes are not formatted as numbers.
  if (/[#＊]/.test(phoneNumber)) return phoneNumber;
  return formatPhoneNumber(phoneNumber, false) ?? '';
}

interface DisplayName {
  contact?: NamedContact | null;
  emailAddresses?: unknown;
  phoneNumber?: WrittenNumber | null;
  isShort?: boolean;
}

/** The name under which screens show a contact, or a number that belongs to none. */
export function getContactDisplayName({
  contact,
  emailAddresses,
  phoneNumber,
  isShort,
}: DisplayName = {}): string {
  const name = isShort ? getShortName(contact) : getFullName(contact);
  const shown = contact && (name || getDisplayEmail(emailAddresses ?? contact.emailAddresses));
  return shown || (phoneNumber ? getNumberName(phoneNumber) : '');
}

/** The display name for a list row, whose numbers and addresses are already loaded. */
export const getRecordContactDisplayName = (
  contact?: NamedContact | null,
  phoneNumbers?: PhoneNumbers,
  emailAddresses?: unknown,
): string =>
  getFullName(contact) || getDisplayEmail(emailAddresses) || layOutNumber(phoneNumbers?.[0]?.number);

export const getCompanyName = (contact?: NamedContact | null): Text | undefined =>
  contact?.company?.companyName || contact?.cache_companyName;

export const getContactSubtitle = (
  contact?: NamedContact | null,
  emailAddresses?: unknown,
  phoneNumbers?: PhoneNumbers,
): string => getCompanyName(contact) || getDisplayEmail(emailAddresses) || phoneNumbers?.[0]?.number || '';

export const onlyHasEmail = (
  contact?: NamedContact | null,
  emailAddresses?: readonly unknown[] | null,
): boolean =>
  !!contact && !contact.givenName && !contact.familyName && !contact.middleName && !!emailAddresses?.length;
