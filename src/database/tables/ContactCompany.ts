/*
 * Defines the link rows that each pair a contact with a company.
 */
import { defineTable, text } from '../columns';

export const CONTACT_COMPANY_TABLE_NAME = 'ContactCompany';

export const ContactCompanySchema = defineTable(CONTACT_COMPANY_TABLE_NAME, {
  contact_id: text,
  company_id: text,
});
