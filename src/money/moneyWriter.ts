/*
 * Mirrors the service's invoices, quotes, products and taxes into the local tables, and looks up
 * single invoices and quotes. Every write here goes through `write`, which queues it on one shared
 * mutex and turns a failure into a log entry, so awaiting a writer tells a caller that the attempt
 * is over, not that it worked. Records to store go as a page to `mergePage`, with a merge
 * definition for their table. Removals gather service ids and hand them to `destroy`. The two
 * lookups at the end do not wait in the queue.
 */
import { mergePage, type LocalIds } from '../database/mergePage';
import { batchDeleteRecords, getFirstRecord, getRecords, type Id } from '../database/recordHelpers';
import { INVOICE_TABLE_NAME } from '../database/tables/Invoice';
import { PRODUCT_TABLE_NAME } from '../database/tables/Product';
import { QUOTE_TABLE_NAME } from '../database/tables/Quote';
import { logError } from '../utils/logError';
import { Mutex } from '../utils/Mutex';
import { invoicesMerge, productsMerge, quotesMerge, taxesMerge } from './moneyMerges';
import type { RemoteInvoice, RemoteProduct, RemoteQuote, RemoteTax } from './moneyTypes';

type Lookup = { id: Id; idField?: string | null };

const mutex = new Mutex();

/**
 * Runs the writes one after another, since some take two transactions. It logs a failure and resolves: these
 * tables only mirror the service, and a save that the service has accepted must not be reported as failed.
 */
async function write(name: string, change: () => Promise<unknown>): Promise<void> {
  // The catch is attached to the promise of this one run, so a failed change ends here as resolved
  // and its caller goes on.
  await mutex.run(change).catch((error) => logError(`Error writing ${name}`, error));
}

const destroy = (
  tableName: typeof INVOICE_TABLE_NAME | typeof PRODUCT_TABLE_NAME,
  idField: string,
  ids: Id[],
) => batchDeleteRecords({ tableName, idField, ids, action: true, deleteChildren: true });

/** The account's own taxes. */
export const createOrUpdateTaxes = (taxes: readonly RemoteTax[]): Promise<void> =>
  write('taxes', () => mergePage(taxesMerge(true), taxes));

export const createOrUpdateInvoices = (invoices: readonly RemoteInvoice[]): Promise<void> =>
  write('invoices', async () => {
    // Flattens twice: invoices to lines, then lines to taxes. Two invoices whose lines hold one
    // and two taxes give one page of three. Missing items or taxes count as none, and repeated
    // taxes are not filtered out here.
    const taxes = invoices.flatMap(({ items }) => items ?? []).flatMap((item) => item.orderItemTaxes ?? []);
    // Taxes go first because the invoice merge is built from the local ids that this step returns.
    // If it throws, the invoices of this call are not written either.
    const taxIds: LocalIds = await mergePage(taxesMerge(false), taxes);
    await mergePage(invoicesMerge(taxIds), invoices);
  });

/** Removes every other invoice, those of other contacts too. */
export const deleteNonExistentInvoices = (isKept: (invoiceId: number) => boolean): Promise<void> =>
  write('invoices', async () => {
    // The read happens inside the queued change, so it also sees what earlier writes in the queue
    // have stored.
    const stored = await getRecords({ tableName: INVOICE_TABLE_NAME }).fetch();
    await destroy(
      INVOICE_TABLE_NAME,
      'invoiceId',
      stored.map(({ invoiceId }) => invoiceId).filter((id) => !isKept(id)),
    );
  });

export const deleteInvoice = (invoiceId: number): Promise<void> =>
  write('invoices', () => destroy(INVOICE_TABLE_NAME, 'invoiceId', [invoiceId]));

export const createOrUpdateQuotes = (quotes: readonly RemoteQuote[]): Promise<void> =>
  write('quotes', () => mergePage(quotesMerge, quotes));

/** A default tax is linked only if it is already stored. */
export const createOrUpdateProducts = (products: readonly RemoteProduct[]): Promise<void> =>
  write('products', () => mergePage(productsMerge, products));

export const deleteNonExistentProducts = (isKept: (productId: number) => boolean): Promise<void> =>
  write('products', async () => {
    // Read within the queue too, so products that an earlier queued write has just stored are also
    // put to `isKept`.
    const stored = await getRecords({ tableName: PRODUCT_TABLE_NAME }).fetch();
    await destroy(
      PRODUCT_TABLE_NAME,
      'productId',
      stored.map(({ productId }) => productId).filter((id) => !isKept(id)),
    );
  });

export const getInvoiceById = (lookup: Lookup) =>
  getFirstRecord({ ...lookup, tableName: INVOICE_TABLE_NAME });

export const getQuoteById = (lookup: Lookup) => getFirstRecord({ ...lookup, tableName: QUOTE_TABLE_NAME });
