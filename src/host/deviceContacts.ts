/*
 * Translates between the system's address book records and `DeviceContact`. Reading fetches a
 * fixed set of fields for all contacts and renames them, and a search by number filters that full
 * list. Adding and updating share `toPatch` for the way back, while updating, deleting and opening
 * first pass through `existing`, which demands a record id.
 */
import { Contact, ContactField, type ContactPatch, type CreateContactRecord } from 'expo-contacts';
import { startActivityAsync } from 'expo-intent-launcher';
import { contactsWithNumber, type DeviceContact } from './deviceContactTypes';
import { randomUuid } from './digest';
import { saveFile } from './files';

/**
 * Notes and pictures are not requested, so contacts read here come without `note` and
 * `thumbnailPath`.
 */
const FIELDS = [
  ContactField.FULL_NAME,
  ContactField.GIVEN_NAME,
  ContactField.MIDDLE_NAME,
  ContactField.FAMILY_NAME,
  ContactField.COMPANY,
  ContactField.JOB_TITLE,
  ContactField.EMAILS,
  ContactField.PHONES,
  ContactField.ADDRESSES,
] as const;

export async function getDeviceContacts(): Promise<DeviceContact[]> {
  const contacts = await Contact.getAllDetails(FIELDS);
  // `names` carries the fields that are called the same on both sides. `state` stands in where an
  // address has no `region`.
  return contacts.map(({ id, fullName, emails, phones, addresses, ...names }) => ({
    ...names,
    recordID: id,
    displayName: fullName,
    emailAddresses: emails.map(({ label, address }) => ({ label, email: address })),
    phoneNumbers: phones.map(({ label, number }) => ({ label, number })),
    postalAddresses: addresses.map(({ label, street, city, region, state, country, postcode }) => ({
      label,
      street,
      city,
      region: region ?? state,
      country,
      postCode: postcode,
    })),
  }));
}

export const getDeviceContactsByNumber = async (number: string): Promise<DeviceContact[]> =>
  contactsWithNumber(await getDeviceContacts(), number);

/** The address book takes pictures from the device only. Two contacts saved at once must not share a file. */
const pictureOf = ({ thumbnailPath }: DeviceContact) =>
  thumbnailPath?.startsWith('http')
    ? saveFile(thumbnailPath, 'temporary', `${randomUuid()}.png`)
    : (thumbnailPath ?? undefined);

/** Fields that the contact lacks stay as they are in the address book. */
async function toPatch(contact: DeviceContact): Promise<ContactPatch> {
  const {
    givenName,
    middleName,
    familyName,
    company,
    jobTitle,
    note,
    emailAddresses,
    phoneNumbers,
    postalAddresses,
  } = contact;
  // A picture from the web is downloaded while this object is built, so a failed download rejects
  // before the address book is touched.
  return {
    givenName,
    middleName,
    familyName,
    company,
    jobTitle,
    note,
    image: await pictureOf(contact),
    emails: emailAddresses?.map(({ label, email }) => ({ label, address: email })),
    phones: phoneNumbers,
    addresses: postalAddresses?.map(({ postCode, ...address }) => ({ ...address, postcode: postCode })),
  };
}

export async function addDeviceContact(contact: DeviceContact): Promise<void> {
  // A new contact has no earlier values to keep or clear, so null and undefined are left out: a
  // given name with a null note becomes the given name alone. Empty texts and lists stay.
  const fields = Object.entries(await toPatch(contact)).filter(
    ([, value]) => value !== null && value !== undefined,
  );
  await Contact.create(Object.fromEntries(fields) as CreateContactRecord);
}

/**
 * Makes a handle from the id without looking the contact up. The callers are async, so the error
 * reaches them as a rejection.
 */
function existing({ recordID }: DeviceContact): Contact {
  if (!recordID) throw new Error('The contact is not in the address book');
  return new Contact(recordID);
}

/**
 * `existing` runs before `toPatch`, so a contact without an id fails before its picture is
 * downloaded.
 */
export const updateDeviceContact = async (contact: DeviceContact): Promise<void> =>
  existing(contact).patch(await toPatch(contact));

export const deleteDeviceContact = async (contact: DeviceContact): Promise<void> =>
  existing(contact).delete();

/** Shows the contact in the system's own viewer. */
export async function openDeviceContact(contact: DeviceContact): Promise<void> {
  await startActivityAsync('android.intent.action.VIEW', {
    data: `content://com.android.contacts/contacts/${existing(contact).id}`,
  });
}
