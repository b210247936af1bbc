/*
 * Answers the operations on taxes, products, invoices and quotes from the collections of the
 * account that the context yields. An invoice write is checked first, then billed, settled and put
 * into the map under its id. The invoice address is added to the copy that goes out, not to the
 * stored record, because it depends on the origin in the context.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { OperationError, type Context } from '../../context.ts';
import { bill, settle } from './billing.ts';

type Invoice = Schema['Invoice'];
type OfContact = { contactId?: number | null };

export const INVOICE_PAGE = '/invoice/';

/**
 * The comparison is strict, so a missing contactId does not mean all rows: undefined finds only
 * rows whose own contactId is undefined, and null only those with null.
 */
export const ofContact = <Row extends OfContact>(rows: Map<number, Row>, contactId?: number | null): Row[] =>
  [...rows.values()].filter((row) => row.contactId === contactId);

const withUrl = (invoice: Invoice, { account, origin }: Context): Invoice => ({
  ...invoice,
  invoiceUrl: `${origin}${INVOICE_PAGE}${account().account.legacyId}/${invoice.id}`,
});

function createOrUpdateInvoice({ invoice }: { invoice: Schema['InvoiceInput'] }, context: Context): Invoice {
  const { contacts, invoices, products } = context.account();
  const { id, items, ...fields } = invoice;
  const stored = id ? invoices.get(id) : undefined;
  if (id && !stored) throw new OperationError(404, 'No such invoice');
  if (!contacts.has(fields.contactId ?? 0)) throw new OperationError(400, 'No such contact');
  // A new line comes without an id and passes. A line with an id must already be in the stored
  // invoice, so on a new invoice, where stored is undefined, a line with id 7 is refused.
  if (items?.some((item) => item.id && !stored?.items?.some((line) => line.id === item.id))) {
    throw new OperationError(400, 'A line belongs to no or another invoice');
  }
  const now = new Date().toISOString();
  // Later spreads win. The defaults hold for a new invoice only, the stored record replaces them,
  // the input replaces that, and the result of bill comes after both, so amounts sent along cannot
  // override what it returns.
  const saved = settle({
    status: 'DRAFT',
    dateCreated: now,
    payments: [],
    ...stored,
    ...fields,
    ...bill(items ?? [], products, () => (context.state.lastId += 1)),
    id: id ?? (context.account().lastInvoiceId += 1),
    lastUpdated: now,
  });
  invoices.set(saved.id, saved);
  return withUrl(saved, context);
}

export const moneyOperations = {
  taxList: (_: unknown, { account }: Context): Schema['TaxList'] => ({ taxes: account().taxes }),

  productList: (_: unknown, { account }: Context): Schema['ProductList'] => ({
    products: account().products,
  }),

  createOrUpdateProduct: ({ product }: { product: Schema['ProductInput'] }, { account, state }: Context) => {
    const saved: Schema['Product'] = { ...product, id: (state.lastId += 1), defaultTaxes: [] };
    account().products.push(saved);
    return saved;
  },

  invoiceList: ({ contactId }: OfContact, context: Context): Schema['InvoiceList'] => ({
    invoices: ofContact(context.account().invoices, contactId).map((invoice) => withUrl(invoice, context)),
  }),

  invoice: ({ invoiceId }: { invoiceId: number }, context: Context): Invoice | null => {
    const invoice = context.account().invoices.get(invoiceId);
    return invoice ? withUrl(invoice, context) : null;
  },

  createOrUpdateInvoice,

  setInvoiceToSent: ({ invoiceId }: { invoiceId: number }, { account }: Context): boolean => {
    const invoice = account().invoices.get(invoiceId);
    // Only a draft changes. An invoice that is already PAID keeps its status, and the answer is
    // still true, since it tells whether the invoice exists.
    if (invoice?.status === 'DRAFT') invoice.status = 'SENT';
    return Boolean(invoice);
  },

  // A paid invoice stays and gives false. An unknown id passes the first test, as undefined is not
  // PAID, and then delete gives false.
  deleteInvoice: ({ id }: { id: number }, { account }: Context): boolean =>
    account().invoices.get(id)?.status !== 'PAID' && account().invoices.delete(id),

  quoteList: ({ contactId }: OfContact, { account }: Context): Schema['QuoteList'] => ({
    quotes: ofContact(account().quotes, contactId),
  }),

  quote: ({ quoteId }: { quoteId: number }, { account }: Context) => account().quotes.get(quoteId),
};
