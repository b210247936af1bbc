/*
 * Converts contacts of the phone's address book into the shapes the app stores.
 * transformDeviceContacts builds entries for an import, transformNativeContacts builds rows for
 * the local mirror, and both use the same helpers for addresses, emails and numbers. Slots are
 * limited, so surplus entries are cut and the rest get field names by position, such as PHONE1 or
 * BILLING. transformRecordNativeContactToPojo goes from a stored mirror row to a new contact. The
 * account's country affects how numbers are written.
 */
import { getCountryCallingCode, isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js';
import type { NativeContact } from '../../database/models/NativeContact';
import { getAbbreviatedCountry } from '../../formatting/countryNames';
import { isCompleteNumber, normalizeForeignNumber } from '../../formatting/phoneNumbers';
import { getNumberCountry } from '../../formatting/transactionalNumber';
import { getStateName } from '../../formatting/usStates';
import type { DeviceContact } from '../../host/deviceContactTypes';
import {
  getAddressesForContact,
  getEmailAddressesByContactId,
  getPhoneNumbersForContact,
} from '../contactChildRows';
import type { AddressEntry, ContactEntry, EmailAddressEntry, PhoneEntry } from '../contactEntries';
import { SLOT_COUNTS } from '../contactSlots';
import { getSortingName } from '../getSortingName';

type DeviceEmail = NonNullable<DeviceContact['emailAddresses']>[number];
type DeviceNumber = NonNullable<DeviceContact['phoneNumbers']>[number];
type DeviceAddress = NonNullable<DeviceContact['postalAddresses']>[number];

const PHONE_TYPES = ['work', 'home', 'mobile', 'other'];
/**
 * Indexed by an address's position in the phone's contact. A fourth address finds no field here,
 * and transformAddress then returns null for it.
 */
const ADDRESS_FIELDS = ['BILLING', 'SHIPPING', 'OTHER'];
const DEFAULT_COUNTRY = 'US';
const AMERICAN_CODE = '1';

export const transformEmail = ({ email }: DeviceEmail, position: number): EmailAddressEntry => ({
  email,
  field: `EMAIL${position}`,
});

/** Elsewhere, an American number without its country code would be a local one. */
function isAmericanAccount(): boolean {
  // A country unknown to the library counts as American, and so does one that shares the calling
  // code 1, such as Canada.
  const country = getNumberCountry();
  return !isSupportedCountry(country) || getCountryCallingCode(country) === AMERICAN_CODE;
}

/** A foreign number keeps its country code. One that can't be parsed, such as a vanity number, stays as written. */
export function transformPhoneNumber({ label, number = '' }: DeviceNumber, position: number): PhoneEntry {
  // The label is compared trimmed and in lower case: 'Mobile ' becomes 'mobile', while 'iPhone' is
  // not in PHONE_TYPES and gives null.
  const type = label?.trim().toLowerCase() ?? '';
  const entry = { field: `PHONE${position}`, type: PHONE_TYPES.includes(type) ? type : null };
  const isAmerican = isAmericanAccount();
  const normalized = normalizeForeignNumber(number);
  // For an account outside the calling code 1, only a complete number is parsed. Otherwise
  // DEFAULT_COUNTRY would be applied to a local number such as '030 1234567'.
  const parsed =
    isAmerican || isCompleteNumber(normalized)
      ? parsePhoneNumberFromString(normalized, DEFAULT_COUNTRY)
      : null;
  if (!parsed?.isPossible()) return { ...entry, number, extension: '' };
  const extension = parsed.ext ?? '';
  // The extension has a field of its own. Left on the parsed number, it would be formatted into
  // the text as well.
  parsed.ext = undefined;
  // With an American account, '+1 415 555 0117 ext. 12' gives '(415) 555-0117' and the extension
  // '12', while a British number stays international. With a German account, the same number gives
  // '+1 415 555 0117'.
  const isNational = isAmerican && parsed.countryCallingCode === AMERICAN_CODE;
  return { ...entry, number: isNational ? parsed.formatNational() : parsed.formatInternational(), extension };
}

/** The region stays as it is written, but American states get their full names. Null for an address without a place. */
export function transformAddress(address: DeviceAddress, field?: string): AddressEntry | null {
  const { street: line1, city: locality, postCode: postalCode } = address;
  // A street, a city or a postal code is enough; a region or a country alone is not.
  if (!field || !(line1 || locality || postalCode)) return null;
  // The service may refuse a contact whose country has no code.
  const countryCode = getAbbreviatedCountry(address.country);
  // Without a country code, the account's own country decides. The check keeps the Italian 'MI'
  // from becoming an American state, while 'OR' in an American address becomes 'Oregon'.
  const isAmerican = (countryCode ?? getNumberCountry()) === DEFAULT_COUNTRY;
  return {
    field,
    line1,
    line2: null,
    locality,
    countryCode,
    postalCode,
    zipCode: postalCode,
    region: (isAmerican && getStateName(`US-${address.region}`)) || address.region,
  };
}

/**
 * The filter runs after the fields are given, so a dropped address leaves a gap: if the first has
 * only a country, the second is still SHIPPING.
 */
const addressesOf = ({ postalAddresses = [] }: DeviceContact): AddressEntry[] =>
  postalAddresses
    .map((address, index) => transformAddress(address, ADDRESS_FIELDS[index]))
    .filter((address) => address !== null);

const emailsOf = ({ emailAddresses = [] }: DeviceContact): EmailAddressEntry[] =>
  emailAddresses.slice(0, SLOT_COUNTS.emailAddresses).map((entry, index) => transformEmail(entry, index + 1));

const numbersOf = (phoneNumbers: DeviceNumber[] = []): PhoneEntry[] =>
  phoneNumbers
    .slice(0, SLOT_COUNTS.phoneNumbers)
    .map((entry, index) => transformPhoneNumber(entry, index + 1));

/**
 * Compares numbers as written, so one number in two notations is kept twice.
 */
const isFirst = ({ number }: DeviceNumber, index: number, list: DeviceNumber[]): boolean =>
  list.findIndex((entry) => entry.number === number) === index;

/** For the import as contacts of the account. */
export const transformDeviceContacts = (
  contacts: (DeviceContact | null | undefined)[],
  shouldIncludeCompany = false,
): ContactEntry[] =>
  contacts.map((contact) => {
    if (!contact) return {};
    const { company, familyName, givenName, jobTitle, middleName, phoneNumbers } = contact;
    // Repeated numbers are removed before the slots are filled, so they take no room from others.
    return {
      addresses: addressesOf(contact),
      company: shouldIncludeCompany && company ? { companyName: company } : null,
      emailAddresses: emailsOf(contact),
      familyName,
      givenName,
      jobTitle,
      middleName,
      phoneNumbers: numbersOf(phoneNumbers?.filter(isFirst)),
    };
  });

/** A contact of the phone as the mirror table takes it. */
export interface MirroredContact {
  id?: string;
  nativeContactId?: string;
  addresses?: AddressEntry[];
  company?: string | null;
  emailAddresses?: EmailAddressEntry[];
  familyName?: string | null;
  givenName?: string | null;
  jobTitle?: string | null;
  middleName?: string | null;
  phoneNumbers?: PhoneEntry[];
  sortingName?: string;
}

/**
 * Unlike the import, this keeps repeated numbers. The recordID becomes the id, which the writer
 * uses as the key when there is no nativeContactId.
 */
export const transformNativeContacts = (contacts: DeviceContact[]): MirroredContact[] =>
  contacts.map((contact) => {
    const { company, familyName, givenName, jobTitle, middleName, phoneNumbers, recordID } = contact;
    return {
      addresses: addressesOf(contact),
      company: company || null,
      emailAddresses: emailsOf(contact),
      familyName,
      givenName,
      jobTitle,
      middleName,
      phoneNumbers: numbersOf(phoneNumbers),
      sortingName: getSortingName(contact),
      id: recordID,
    };
  });

/** A row of the mirror as a new contact of the account. */
export async function transformRecordNativeContactToPojo(row: NativeContact): Promise<ContactEntry> {
  // Child rows are found by the mirror row's own id. Their fields are picked one by one below, so
  // other columns of the mirror don't enter the new contact.
  const [addresses, emailAddresses, phoneNumbers] = await Promise.all([
    getAddressesForContact(row.id),
    getEmailAddressesByContactId(row.id),
    getPhoneNumbersForContact(row.id),
  ]);
  const { givenName, familyName, middleName, jobTitle, sortingName } = row;
  return {
    givenName,
    familyName,
    middleName,
    jobTitle,
    sortingName,
    addresses: addresses.map(({ line1, line2, locality, countryCode, postalCode, region, field }) => ({
      line1,
      line2,
      locality,
      countryCode,
      postalCode,
      region,
      field,
    })),
    emailAddresses: emailAddresses.map(({ email, field }) => ({ email, field })),
    phoneNumbers: phoneNumbers.map(({ number, extension, field, type }) => ({
      number,
      extension,
      field,
      type,
    })),
  };
}
