/*
 * Tells the database layer how invoices, quotes, products and taxes from the service become rows.
 * A merge names the table, the field that identifies a record, the column values, and the parents,
 * children or links that go with it. Invoices and quotes can be stored by themselves through their
 * merges or beneath a contact through contactMoney, and both ways share the same value functions
 * and child descriptions. Taxes have to be stored before invoicesMerge is built, as it needs their
 * local ids.
 */
import type { LocalIds } from '../database/mergePage';
import type { Merge } from '../database/merges';
import { primitivesOf } from '../database/recordHelpers';
import { CONTACT_TABLE_NAME } from '../database/tables/Contact';
import { INVOICE_TABLE_NAME } from '../database/tables/Invoice';
import { MONEY_ITEM_TABLE_NAME } from '../database/tables/MoneyItem';
import { MONEY_ITEM_TAX_TABLE_NAME } from '../database/tables/MoneyItemTax';
import { PAYMENT_TABLE_NAME } from '../database/tables/Payment';
import { PRODUCT_TABLE_NAME } from '../database/tables/Product';
import { PRODUCT_TAX_TABLE_NAME } from '../database/tables/ProductTax';
import { QUOTE_TABLE_NAME } from '../database/tables/Quote';
import { TAX_TABLE_NAME } from '../database/tables/Tax';
import type { RemoteInvoice, RemoteItem, RemoteProduct, RemoteQuote, RemoteTax } from './moneyTypes';

/** The money of a contact, as the service gives it together with the contact. */
export interface ContactMoney {
  invoices?: RemoteInvoice[] | null;
  quotes?: RemoteQuote[] | null;
}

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

const keyOf = ({ id }: { id?: number }) => id;

/**
 * Copies only the listed columns and stores the service's id as invoiceId, so a new column has to
 * be added to INVOICE_COLUMNS to be saved.
 */
const invoiceValues = (invoice: RemoteInvoice) => ({
  ...primitivesOf(invoice, INVOICE_COLUMNS),
  invoiceId: invoice.id,
});
/**
 * The quote list selects no notes or terms, so these values are absent when a quote comes from it.
 * Absent must not be stored as empty, or the list would wipe what a single quote brought.
 */
const quoteValues = (quote: RemoteQuote) => ({ ...primitivesOf(quote, QUOTE_COLUMNS), quoteId: quote.id });
/**
 * A line without a product has no product_id, which is normal for an item typed by hand.
 */
const itemValues = (item: RemoteItem) => ({
  ...primitivesOf(item, ITEM_COLUMNS),
  moneyItemId: item.id,
  product_id: item.product?.id,
});

const contactParent = {
  tableName: CONTACT_TABLE_NAME,
  idField: 'contactId',
  column: 'contact_id',
  idOf: ({ contactId }: RemoteInvoice | RemoteQuote) => contactId,
  whenMissing: 'clear',
} as const;

/**
 * The map leads from a tax's service id, as text, to its local id. contactMoney passes an empty
 * map, so invoices that arrive with a contact get no tax links from here.
 */
const invoiceChildren = (taxIds: LocalIds): Merge<RemoteInvoice, 'Invoices'>['children'] => ({
  items: {
    tableName: MONEY_ITEM_TABLE_NAME,
    parentColumn: 'invoice_id',
    values: itemValues,
    children: {
      orderItemTaxes: {
        tableName: MONEY_ITEM_TAX_TABLE_NAME,
        parentColumn: 'money_item_id',
        // A tax with id 7 is looked up as '7', because a Map does not treat the number and the
        // text as the same key. An unknown tax gives null instead of a link that leads nowhere.
        values: ({ id }) => (taxIds.has(String(id)) ? { tax_id: taxIds.get(String(id)) } : null),
      },
    },
  },
  payments: {
    tableName: PAYMENT_TABLE_NAME,
    parentColumn: 'invoice_id',
    values: (payment) => ({ ...primitivesOf(payment, PAYMENT_COLUMNS), paymentId: payment.id }),
  },
});

/**
 * Quote items share the table of invoice items and are told apart by the parent column, quote_id
 * here and invoice_id there. They get no tax links.
 */
const quoteChildren: Merge<RemoteQuote, 'Quotes'>['children'] = {
  items: { tableName: MONEY_ITEM_TABLE_NAME, parentColumn: 'quote_id', values: itemValues },
};

/** The items' taxes are stored beforehand, so that an item and its links arrive in one write. */
export const invoicesMerge = (taxIds: LocalIds): Merge<RemoteInvoice, 'Invoices'> => ({
  tableName: INVOICE_TABLE_NAME,
  idField: 'invoiceId',
  keyOf,
  values: invoiceValues,
  parents: [contactParent],
  children: invoiceChildren(taxIds),
});

export const quotesMerge: Merge<RemoteQuote, 'Quotes'> = {
  tableName: QUOTE_TABLE_NAME,
  idField: 'quoteId',
  keyOf,
  values: quoteValues,
  parents: [contactParent],
  children: quoteChildren,
};

const storedTaxes = { tableName: TAX_TABLE_NAME, idField: 'taxIdFromCore', keyOf } as const;

/**
 * The caller decides isRootTax for the whole merge, so taxes of different standing need separate
 * merges.
 */
export const taxesMerge = (isRootTax: boolean): Merge<RemoteTax, 'Taxes'> => ({
  ...storedTaxes,
  // Fields that the service leaves out become null. The creator and creation date are written only
  // for a tax that is not stored yet, so later merges leave them as they were.
  values: (tax, stored) => ({
    taxIdFromCore: tax.id,
    isRootTax,
    name: tax.name ?? null,
    rate: tax.rate ?? null,
    modifyUser: tax.modifyUser ?? null,
    lastUpdated: tax.lastUpdated ?? null,
    taxTemplateId: tax.taxTemplateId ?? null,
    ...(!stored && { createUser: tax.createUser, dateCreated: tax.dateCreated }),
  }),
});

/**
 * Default taxes are kept as rows that link product_id to tax_id. The tax itself is found by
 * taxIdFromCore, the same field that taxesMerge uses, so both reach one stored tax.
 */
export const productsMerge: Merge<RemoteProduct, 'Products'> = {
  tableName: PRODUCT_TABLE_NAME,
  idField: 'productId',
  keyOf,
  values: ({ id, productName, productDesc, productPrice }) => ({
    productId: id,
    productName,
    productDesc,
    productPrice,
  }),
  links: {
    defaultTaxes: {
      tableName: PRODUCT_TAX_TABLE_NAME,
      column: 'product_id',
      otherColumn: 'tax_id',
      other: storedTaxes,
    },
  },
};

/** Replaces a contact's invoices and quotes with their items and payments. */
export const contactMoney: NonNullable<Merge<ContactMoney, 'Contacts'>['children']> = {
  invoices: {
    tableName: INVOICE_TABLE_NAME,
    parentColumn: 'contact_id',
    values: invoiceValues,
    children: invoiceChildren(new Map()),
  },
  quotes: {
    tableName: QUOTE_TABLE_NAME,
    parentColumn: 'contact_id',
    values: quoteValues,
    children: quoteChildren,
  },
};
