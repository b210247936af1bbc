import { recordModel } from '../recordModel';
import { ContactSchema } from '../tables/Contact';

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
}) {}
