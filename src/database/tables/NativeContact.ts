/*
 * Declares the native contact columns: name parts, job title and company, with counts in place of
 * the email addresses and phone numbers.
 */
import { defineTable, indexed, number, required, text } from '../columns';

export const NATIVE_CONTACT_TABLE_NAME = 'NativeContacts';

export const NativeContactSchema = defineTable(NATIVE_CONTACT_TABLE_NAME, {
  nativeContactId: indexed(required(text)),
  emailAddressCount: number,
  familyName: text,
  givenName: text,
  jobTitle: text,
  middleName: text,
  sortingName: text,
  company: text,
  phoneNumberCount: number,
});
