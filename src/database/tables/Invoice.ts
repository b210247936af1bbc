/*
 * Defines the table of invoices, looked up by the numeric, indexed invoiceId.
 */
import { defineTable, flag, indexed, number, required, text } from '../columns';

export const INVOICE_TABLE_NAME = 'Invoices';

/**
 * The total, paid and due amounts are separate columns, so changing one doesn't update the others.
 */
export const InvoiceSchema = defineTable(INVOICE_TABLE_NAME, {
  invoiceId: indexed(required(number)),
  allowPayment: flag,
  allowPaypal: flag,
  contact_id: required(text),
  dateCreated: text,
  dueDate: text,
  discountAmount: number,
  discountMethod: text,
  invoiceUrl: text,
  lastUpdated: text,
  notes: text,
  status: text,
  terms: text,
  title: text,
  total: number,
  totalDue: number,
  totalPaid: number,
});
