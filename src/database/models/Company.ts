/*
 * Company records, which reach their contacts through a join table.
 */
import { Q } from '@nozbe/watermelondb';
import { keep, recordModel } from '../recordModel';
import { CompanySchema } from '../tables/Company';
import { CONTACT_TABLE_NAME } from '../tables/Contact';
import { CONTACT_COMPANY_TABLE_NAME } from '../tables/ContactCompany';
import type { Contact } from './Contact';

export class Company extends recordModel(CompanySchema, {
  hasMany: { ContactCompany: 'company_id' },
}) {
  /**
   * Matches contacts that have a join row with this company's id; the join relies on the
   * association that Contact declares for ContactCompany.
   */
  get contacts() {
    return keep(this, 'contacts', () =>
      this.collections
        .get<Contact>(CONTACT_TABLE_NAME)
        .query(Q.on(CONTACT_COMPANY_TABLE_NAME, 'company_id', this.id)),
    );
  }
}
