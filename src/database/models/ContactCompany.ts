/*
 * Joins contacts to companies: a row holds one contact_id and one company_id.
 */
import { recordModel } from '../recordModel';
import { ContactCompanySchema } from '../tables/ContactCompany';

export class ContactCompany extends recordModel(ContactCompanySchema, {
  belongsTo: { Contacts: 'contact_id', Companies: 'company_id' },
}) {}
