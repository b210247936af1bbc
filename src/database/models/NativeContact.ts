import { recordModel } from '../recordModel';
import { NativeContactSchema } from '../tables/NativeContact';

export class NativeContact extends recordModel(NativeContactSchema, {
  hasMany: { Addresses: 'contact_id', EmailAddresses: 'contact_id', PhoneNumbers: 'contact_id' },
  children: { addresses: 'Addresses', emailAddresses: 'EmailAddresses', phoneNumbers: 'PhoneNumbers' },
}) {}
