/*
 * A social account row, tied to its contact by contact_id.
 */
import { recordModel } from '../recordModel';
import { SocialAccountSchema } from '../tables/SocialAccount';

export class SocialAccount extends recordModel(SocialAccountSchema, {
  belongsTo: { Contacts: 'contact_id' },
  relations: { contact: 'Contacts' },
}) {}
