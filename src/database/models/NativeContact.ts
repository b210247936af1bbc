/*
 * A contact whose addresses, email addresses and phone numbers are child rows linked by
 * contact_id. Its update methods share one path: they hand replaceChildren the record, the
 * matching children and the new entries, which may be null or left out.
 */
import { recordModel } from '../recordModel';
import { replaceChildren } from '../recordWriters';
import { NativeContactSchema } from '../tables/NativeContact';

export class NativeContact extends recordModel(NativeContactSchema, {
  hasMany: { Addresses: 'contact_id', EmailAddresses: 'contact_id', PhoneNumbers: 'contact_id' },
  children: { addresses: 'Addresses', emailAddresses: 'EmailAddresses', phoneNumbers: 'PhoneNumbers' },
}) {
  updateAddresses(entries?: readonly object[] | null): Promise<void> {
    // The label is a plain string, so it does not follow a rename of the method.
    return replaceChildren(this, 'updateAddresses', this.addresses, entries);
  }

  updateEmailAddresses(entries?: readonly object[] | null): Promise<void> {
    return replaceChildren(this, 'updateEmailAddresses', this.emailAddresses, entries);
  }

  updatePhoneNumbers(entries?: readonly object[] | null): Promise<void> {
    return replaceChildren(this, 'updatePhoneNumbers', this.phoneNumbers, entries);
  }
}
