/*
 * Holds a custom field entry of a contact and reaches the field's definition through its
 * customField_id.
 */
import { recordModel } from '../recordModel';
import { ContactCustomFieldSchema } from '../tables/ContactCustomField';
import { CUSTOM_FIELD_TABLE_NAME } from '../tables/CustomField';
import type { CustomField } from './CustomField';

export class ContactCustomField extends recordModel(ContactCustomFieldSchema, {
  belongsTo: { Contacts: 'contact_id', CustomFields: 'customField_id' },
}) {
  /** Rejects when the field's definition is gone. */
  get customField(): Promise<CustomField> {
    // The lookup starts anew at each access, and a null id is replaced because find takes a
    // string.
    return this.collections.get<CustomField>(CUSTOM_FIELD_TABLE_NAME).find(this.customField_id ?? '');
  }
}
