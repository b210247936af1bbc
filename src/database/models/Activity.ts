/*
 * Activity records, each tied through `contact_id` to the contact it belongs to.
 */
import { recordModel } from '../recordModel';
import { ActivitySchema } from '../tables/Activity';

export class Activity extends recordModel(ActivitySchema, {
  belongsTo: { Contacts: 'contact_id' },
  relations: { contact: 'Contacts' },
}) {}
