/*
 * Declares phone numbers, indexed by contact and by number so that rows can be found from either
 * side.
 */
import { defineTable, indexed, required, text, transactional } from '../columns';

export const PHONE_NUMBER_TABLE_NAME = 'PhoneNumbers';

export const PhoneNumberSchema = defineTable(PHONE_NUMBER_TABLE_NAME, {
  native_contact_id: text,
  contact_id: indexed(required(text)),
  number: indexed(required(text)),
  extension: text,
  field: text,
  type: text,
  transactionalFormat: transactional,
});
