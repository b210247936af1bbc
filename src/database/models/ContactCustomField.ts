import { recordModel } from '../recordModel';
import { ContactCustomFieldSchema } from '../tables/ContactCustomField';

export class ContactCustomField extends recordModel(ContactCustomFieldSchema, {
  belongsTo: { Contacts: 'contact_id', CustomFields: 'customField_id' },
}) {}
