/*
 * Emulates the address book with one JSON list in `localStorage`. Each operation on the list reads
 * it afresh, and changes write it back whole, so the app and the exposed controls work on the same
 * state, which also survives a reload. Until the first write, reading yields the sample people.
 */
import { exposeControls } from './controls';
import { contactsWithNumber, type DeviceContact } from './deviceContactTypes';
import { askInSystemDialog } from './systemDialog';

const KEY = 'orva.deviceContacts';

/**
 * The samples lack different fields and write their numbers in different styles, so that screens
 * and number matching meet incomplete and uneven records.
 */
const PEOPLE: DeviceContact[] = [
  {
    recordID: '1',
    givenName: 'Amara',
    familyName: 'Lindqvist',
    company: 'Lindqvist Gardens',
    jobTitle: 'Owner',
    emailAddresses: [{ label: 'work', email: 'amara@lindqvist.example' }],
    phoneNumbers: [
      { label: 'Mobile', number: '(415) 555-0117' },
      { label: 'Work', number: '+1 415 555 0118' },
    ],
    postalAddresses: [
      {
        label: 'work',
        street: '12 Alder Lane',
        city: 'Oakland',
        region: 'CA',
        country: 'United States',
        postCode: '94601',
      },
    ],
  },
  {
    recordID: '2',
    givenName: 'Benedikt',
    middleName: 'Jon',
    familyName: 'Okafor',
    emailAddresses: [{ label: 'home', email: 'benedikt@okafor.example' }],
    phoneNumbers: [{ label: 'home', number: '212-555-0164' }],
  },
  {
    recordID: '3',
    givenName: 'Carmela',
    familyName: 'Whitlock',
    phoneNumbers: [{ label: 'mobile', number: '+44 20 7946 0321' }],
  },
  { recordID: '4', company: 'Harbour Print Shop', phoneNumbers: [{ label: 'main', number: '3125550190' }] },
  { recordID: '5', givenName: 'Dmitri', emailAddresses: [{ label: 'other', email: 'dmitri@example.net' }] },
];

function read(): DeviceContact[] {
  const stored = localStorage.getItem(KEY);
  // An emptied address book is stored as "[]", which is a non-empty text, so it stays empty. The
  // samples return once the key is removed, as `reset` does.
  return stored ? JSON.parse(stored) : PEOPLE;
}
const write = (contacts: DeviceContact[]) => localStorage.setItem(KEY, JSON.stringify(contacts));

exposeControls('deviceContacts', { get: read, set: write, reset: () => localStorage.removeItem(KEY) });

/** The address book with one contact changed. Throws if the contact is missing, like the phone's. */
function change({ recordID }: DeviceContact, replace: (found: DeviceContact) => DeviceContact[]): void {
  const contacts = read();
  // Checked before writing, so a failed change leaves the storage as it was.
  if (!contacts.some((contact) => contact.recordID === recordID))
    throw new Error('The contact is not in the address book');
  // `flatMap` lets `replace` return one contact to keep its place or none to remove it: deleting
  // "2" from "1", "2", "3" leaves "1", "3".
  write(contacts.flatMap((contact) => (contact.recordID === recordID ? replace(contact) : contact)));
}

export const getDeviceContacts = async (): Promise<DeviceContact[]> => read();

export const getDeviceContactsByNumber = async (number: string): Promise<DeviceContact[]> =>
  contactsWithNumber(read(), number);

export async function addDeviceContact(contact: DeviceContact): Promise<void> {
  const contacts = read();
  // The new id comes after the spread, so it overrides one that the contact brings. The length
  // tells apart contacts added one after another in the same millisecond: with five stored, the id
  // ends in "-5", then "-6".
  write([...contacts, { ...contact, recordID: `${Date.now()}-${contacts.length}` }]);
}

/**
 * Keys that the given contact lacks keep their stored values. Lists such as `phoneNumbers` are
 * replaced whole, not merged.
 */
export const updateDeviceContact = async (contact: DeviceContact): Promise<void> =>
  change(contact, (found) => [{ ...found, ...contact }]);

export const deleteDeviceContact = async (contact: DeviceContact): Promise<void> => change(contact, () => []);

export async function openDeviceContact({ givenName, familyName, company }: DeviceContact): Promise<void> {
  // Filtering avoids a stray space when one name is missing. The company steps in when both are:
  // sample "4" is shown as "Harbour Print Shop".
  const name = [givenName, familyName].filter(Boolean).join(' ') || company;
  await askInSystemDialog(`Contacts: ${name ?? 'no name'}`, { close: 'Close' });
}
