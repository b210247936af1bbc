/*
 * Defines the table of email addresses, indexed for lookup both by address and by contact.
 */
import { defineTable, indexed, required, text } from '../columns';

export const EMAIL_ADDRESS_TABLE_NAME = 'EmailAddresses';

export const EmailAddressSchema = defineTable(EMAIL_ADDRESS_TABLE_NAME, {
  email: indexed(required(text)),
  field: text,
  contact_id: indexed(required(text)),
});
