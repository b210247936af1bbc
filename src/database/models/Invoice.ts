/*
 * An invoice of a contact; money items and payments point back to it through invoice_id, so a
 * delete with children takes them along.
 */
import { recordModel } from '../recordModel';
import { InvoiceSchema } from '../tables/Invoice';

export class Invoice extends recordModel(InvoiceSchema, {
  hasMany: { MoneyItems: 'invoice_id', Payments: 'invoice_id' },
  children: { items: 'MoneyItems', payments: 'Payments' },
  belongsTo: { Contacts: 'contact_id' },
  relations: { contact: 'Contacts' },
}) {}
