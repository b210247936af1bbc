/*
 * A payment that belongs to an invoice through its invoice_id column.
 */
import { recordModel } from '../recordModel';
import { PaymentSchema } from '../tables/Payment';

export class Payment extends recordModel(PaymentSchema, {
  belongsTo: { Invoices: 'invoice_id' },
  relations: { invoice: 'Invoices' },
}) {}
