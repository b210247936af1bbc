/*
 * A quote of a contact; its items are the MoneyItems rows that carry its id in quote_id.
 */
import { recordModel } from '../recordModel';
import { QuoteSchema } from '../tables/Quote';

export class Quote extends recordModel(QuoteSchema, {
  hasMany: { MoneyItems: 'quote_id' },
  children: { items: 'MoneyItems' },
  belongsTo: { Contacts: 'contact_id' },
  relations: { contact: 'Contacts' },
}) {}
