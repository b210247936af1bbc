/*
 * Defines the contact record, the parent to which most other tables here point. Plain child rows
 * hold the contact's id themselves, whereas companies and tags are shared and found through join
 * tables. Reads go through queries kept per record, and writes go either to the contact's own
 * fields or to a whole list of child rows at once.
 */
import { Q } from '@nozbe/watermelondb';
import { keep, recordModel } from '../recordModel';
import { replaceChildren, updateFields, type AttributeChange } from '../recordWriters';
import type { SyncStatus } from '../syncStatus';
import { COMPANY_TABLE_NAME } from '../tables/Company';
import { ContactSchema } from '../tables/Contact';
import { CONTACT_COMPANY_TABLE_NAME } from '../tables/ContactCompany';
import { CONTACT_CUSTOM_FIELD_TABLE_NAME } from '../tables/ContactCustomField';
import { CONTACT_TAG_TABLE_NAME } from '../tables/ContactTag';
import { TAG_TABLE_NAME } from '../tables/Tag';
import type { Company } from './Company';
import type { ContactCustomField } from './ContactCustomField';
import type { Tag } from './Tag';

/**
 * Each table under `children` also needs its key under `hasMany`. Tasks differ from the rest:
 * their column is `contact`, not `contact_id`.
 */
export class Contact extends recordModel(ContactSchema, {
  hasMany: {
    ContactCompany: 'contact_id',
    ContactTags: 'contact_id',
    ContactCustomFields: 'contact_id',
    ActivitySummary: 'contact_id',
    Addresses: 'contact_id',
    Appointments: 'contact_id',
    EmailAddresses: 'contact_id',
    Emails: 'contact_id',
    FaxNumbers: 'contact_id',
    Invoices: 'contact_id',
    Notes: 'contact_id',
    PhoneNumbers: 'contact_id',
    Quotes: 'contact_id',
    SocialAccounts: 'contact_id',
    Tasks: 'contact',
  },
  children: {
    activitySummary: 'ActivitySummary',
    addresses: 'Addresses',
    emails: 'Emails',
    emailAddresses: 'EmailAddresses',
    faxNumbers: 'FaxNumbers',
    invoices: 'Invoices',
    phoneNumbers: 'PhoneNumbers',
    quotes: 'Quotes',
    socialAccounts: 'SocialAccounts',
  },
}) {
  /**
   * Filters companies by their join rows, so it depends on the ContactCompany association that
   * Company declares.
   */
  get companies() {
    return keep(this, 'companies', () =>
      this.collections
        .get<Company>(COMPANY_TABLE_NAME)
        .query(Q.on(CONTACT_COMPANY_TABLE_NAME, 'contact_id', this.id)),
    );
  }

  /**
   * Yields the ContactCustomFields rows themselves, which hold `contact_id`, so a plain condition
   * is enough and no join is needed.
   */
  get customFieldRelations() {
    return keep(this, 'customFieldRelations', () =>
      this.collections
        .get<ContactCustomField>(CONTACT_CUSTOM_FIELD_TABLE_NAME)
        .query(Q.where('contact_id', this.id)),
    );
  }

  get tags() {
    return keep(this, 'tags', () =>
      this.collections.get<Tag>(TAG_TABLE_NAME).query(Q.on(CONTACT_TAG_TABLE_NAME, 'contact_id', this.id)),
    );
  }

  updateRecord(changes: AttributeChange[]) {
    return updateFields(this, changes);
  }

  /**
   * Without a status nothing is written, so null cannot be used to clear a stored one.
   */
  async updateSyncStatus(status?: SyncStatus | null): Promise<void> {
    if (status) await this.updateRecord([{ attribute: 'offlineSyncStatus', value: status }]);
  }

  /**
   * Like the update methods below, hands over the matching child query, whose rows the entries
   * replace. A caller must therefore pass the full list, not just the additions. Emails, invoices
   * and quotes have a child query but no such method here.
   */
  updateActivitySummary(entries?: readonly object[] | null): Promise<void> {
    return replaceChildren(this, 'updateActivitySummary', this.activitySummary, entries);
  }

  updateAddresses(entries?: readonly object[] | null): Promise<void> {
    return replaceChildren(this, 'updateAddresses', this.addresses, entries);
  }

  updateEmailAddresses(entries?: readonly object[] | null): Promise<void> {
    return replaceChildren(this, 'updateEmailAddresses', this.emailAddresses, entries);
  }

  updateFaxNumbers(entries?: readonly object[] | null): Promise<void> {
    return replaceChildren(this, 'updateFaxNumbers', this.faxNumbers, entries);
  }

  updatePhoneNumbers(entries?: readonly object[] | null): Promise<void> {
    return replaceChildren(this, 'updatePhoneNumbers', this.phoneNumbers, entries);
  }

  updateSocialAccounts(entries?: readonly object[] | null): Promise<void> {
    return replaceChildren(this, 'updateSocialAccounts', this.socialAccounts, entries);
  }
}
