import { defineTable, flag, indexed, number, required, text } from '../columns';

export const CONTACT_TABLE_NAME = 'Contacts';

export const ContactSchema = defineTable(CONTACT_TABLE_NAME, {
  kid: indexed(required(text)),
  birthday: text,
  contactId: number,
  contactType: text,
  dateCreated: text,
  emailAddressCount: number,
  familyName: text,
  givenName: text,
  jobTitle: text,
  lastUpdated: text,
  middleName: text,
  offlineSyncStatus: text,
  phoneNumberCount: number,
  preferredName: text,
  prefix: text,
  sortingName: text,
  spouseName: text,
  suffix: text,
  website: text,
  userId: number,
  activityLoaded: flag,
  // Copies of what other tables hold, so that lists draw and search thousands of contacts from this one.
  cache_companyName: text,
  cache_emailAddress: text,
  cache_phoneNumber: text,
  cache_phoneNumbers: text,
  cache_tags: text,
});
