/*
 * Defines the table of companies, with companyId held as a number.
 */
import { defineTable, number, text } from '../columns';

export const COMPANY_TABLE_NAME = 'Companies';

export const CompanySchema = defineTable(COMPANY_TABLE_NAME, {
  companyId: number,
  companyName: text,
});
