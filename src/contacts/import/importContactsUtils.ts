/*
 * Prepares address book contacts for the import list and reads display values from them. A list is
 * sorted in place by sorting name, then split into sections by the first letter of that same name,
 * so sorting has to come first. The search and the small getters work on single contacts and turn
 * missing fields into empty strings.
 */
import { ENTRY_NAME as BUSINESS_LINE_ENTRY } from '../../businessLine/OBLContacts';
import type { DeviceContact } from '../../host/deviceContactTypes';
import { translate } from '../../i18n/translate';
import { groupBy } from '../../utils/groupBy';
import { getSortingName } from '../getSortingName';

type Maybe = DeviceContact | null | undefined;

export interface ContactSection {
  key: string;
  title: string;
  data: DeviceContact[];
}

/** Not the entry that the app itself has written for the business line. */
export const isImportable = ({ givenName, familyName }: DeviceContact): boolean =>
  Boolean(givenName || familyName) && givenName !== BUSINESS_LINE_ENTRY;

/** In place, by character code. */
export function sortImportableContactsAlphabetically(contacts: DeviceContact[]): DeviceContact[] {
  // Each sorting name is worked out once here instead of in every comparison. The map is keyed by
  // the contact object itself, so two contacts with equal names keep separate entries.
  const keys = new Map(contacts.map((contact) => [contact, getSortingName(contact)]));
  return contacts.sort((a, b) => (keys.get(a)! < keys.get(b)! ? -1 : 1));
}

const toSection = (key: string, data: DeviceContact[]): ContactSection => ({ key, title: key, data });

function letterOf(contact: DeviceContact): string {
  // "bob" gives "B". "7eleven" gives "7" and "émile" gives "É", both outside A to Z, so they fall
  // under "#".
  const letter = getSortingName(contact).charAt(0).toUpperCase();
  return /[A-Z]/.test(letter) ? letter : '#';
}

/** A section for each letter, then "#". A list with a nameless contact stays in one piece. */
export function buildContactSections(contacts: DeviceContact[]): ContactSection[] {
  if (contacts.some((contact) => !getSortingName(contact))) return [toSection(translate('all'), contacts)];
  const sections = [...groupBy(contacts, letterOf)].map(([letter, data]) => toSection(letter, data));
  // By character code digits sort before letters and "é" after them, so "#" can turn up anywhere
  // among the groups and is moved to the end here.
  return [...sections.filter(({ key }) => key !== '#'), ...sections.filter(({ key }) => key === '#')];
}

/**
 * The space stays when a name is missing: a lone given name "Red" gives "Red " and a contact
 * without names gives " ". Only a missing contact gives an empty string.
 */
export const getContactDisplayName = (contact: Maybe): string =>
  contact ? `${contact.givenName ?? ''} ${contact.familyName ?? ''}` : '';

/** The name, or one of its words, begins with the text. */
export function stringMatchesContactName(contact: DeviceContact, text: string): boolean {
  const name = getContactDisplayName(contact).toLowerCase();
  return [name, ...name.split(' ')].some((part) => part.startsWith(text.toLowerCase()));
}

export const getContactEmailAddress = (contact: Maybe): string => contact?.emailAddresses?.[0]?.email ?? '';
export const getContactPhoneNumber = (contact: Maybe): string => contact?.phoneNumbers?.[0]?.number ?? '';
/**
 * An empty address has to fall through to the phone number, which "??" would not do, as the getter
 * returns '' and not undefined.
 */
export const getContactEmailOrPhoneNumber = (contact: Maybe): string =>
  getContactEmailAddress(contact) || getContactPhoneNumber(contact);

export const transformSelectablesToContacts = (
  contacts: (DeviceContact & { isSelected?: boolean })[],
): DeviceContact[] => contacts.map(({ isSelected: _isSelected, ...contact }) => contact);
