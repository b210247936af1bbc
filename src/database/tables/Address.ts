/*
 * Defines the table of postal addresses, indexed by contact_id so one contact's addresses are
 * found quickly.
 */
import { defineTable, indexed, required, text } from '../columns';

export const ADDRESS_TABLE_NAME = 'Addresses';

export const AddressSchema = defineTable(ADDRESS_TABLE_NAME, {
  contact_id: indexed(required(text)),
  line1: text,
  line2: text,
  locality: text,
  region: text,
  field: text,
  postalCode: text,
  countryCode: text,
});
