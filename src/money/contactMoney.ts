/*
 * Describes how the invoices and quotes nested in a contact map to table rows. Each level names
 * its table, the column that points to the parent row and a function that picks the row's values,
 * with items and payments hanging below their parent. It is a description only, and nothing is
 * written here.
 */
import type { Merge } from '../database/merges';
import { primitivesOf } from '../database/recordHelpers';
import { INVOICE_TABLE_NAME } from '../database/tables/Invoice';
import { MONEY_ITEM_TABLE_NAME } from '../database/tables/MoneyItem';
import { PAYMENT_TABLE_NAME } from '../database/tables/Payment';
import { QUOTE_TABLE_NAME } from '../database/tables/Quote';

type Entry = { id?: number | null } & Record<string, unknown>;
type MoneyItem = Entry & { product?: { id?: number | null } | null };

/** The money of a contact, as the service gives it together with the contact. */
export interface ContactMoney {
  invoices?: (Entry & { items?: MoneyItem[] | null; payments?: Entry[] | null })[] | null;
  quotes?: (Entry & { items?: MoneyItem[] | null })[] | null;
}

/**
 * Just the names in these lists are passed to primitivesOf, so a new plain column has to be added
 * here to be picked up.
 */
const SHARED_COLUMNS = ['dateCreated', 'lastUpdated', 'notes', 'status', 'terms', 'title', 'total'] as const;
const INVOICE_COLUMNS = [
  ...SHARED_COLUMNS,
  'allowPayment',
  'allowPaypal',
  'dueDate',
  'discountAmount',
  'discountMethod',
  'invoiceUrl',
  'totalDue',
  'totalPaid',
] as const;
const QUOTE_COLUMNS = [...SHARED_COLUMNS, 'quoteDate'] as const;
const ITEM_COLUMNS = ['name', 'description', 'type', 'cost', 'price', 'quantity'] as const;
const PAYMENT_COLUMNS = ['amount', 'note', 'payDate', 'payStatus', 'lastUpdated'] as const;

/**
 * Serves invoices and quotes alike, since both keep their items in one table and differ only in
 * the parent column. The nested product is reduced to its id, which is undefined for an item
 * without a product.
 */
const itemValues = (item: MoneyItem) => ({
  ...primitivesOf(item, ITEM_COLUMNS),
  moneyItemId: item.id,
  product_id: item.product?.id,
});

/** Replaces a contact's invoices and quotes with all that belongs to them. */
export const contactMoney: NonNullable<Merge<ContactMoney, 'Contacts'>['children']> = {
  invoices: {
    tableName: INVOICE_TABLE_NAME,
    parentColumn: 'contact_id',
    // The incoming id is stored as invoiceId, because a record has an `id` of its own that the
    // details page uses separately.
    values: (invoice) => ({ ...primitivesOf(invoice, INVOICE_COLUMNS), invoiceId: invoice.id }),
    children: {
      items: { tableName: MONEY_ITEM_TABLE_NAME, parentColumn: 'invoice_id', values: itemValues },
      payments: {
        tableName: PAYMENT_TABLE_NAME,
        parentColumn: 'invoice_id',
        values: (payment) => ({ ...primitivesOf(payment, PAYMENT_COLUMNS), paymentId: payment.id }),
      },
    },
  },
  quotes: {
    tableName: QUOTE_TABLE_NAME,
    parentColumn: 'contact_id',
    values: (quote) => ({ ...primitivesOf(quote, QUOTE_COLUMNS), quoteId: quote.id }),
    children: { items: { tableName: MONEY_ITEM_TABLE_NAME, parentColumn: 'quote_id', values: itemValues } },
  },
};
