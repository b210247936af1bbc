/*
 * Declares payments, each with a required `invoice_id`; the dates are kept as text and the amount
 * as a number.
 */
import { defineTable, indexed, number, required, text } from '../columns';

export const PAYMENT_TABLE_NAME = 'Payments';

export const PaymentSchema = defineTable(PAYMENT_TABLE_NAME, {
  paymentId: indexed(required(number)),
  invoice_id: required(text),
  amount: number,
  note: text,
  payDate: text,
  payStatus: text,
  lastUpdated: text,
});
