import { requireField } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import type { Schema } from '../generated/operations.generated';
import { SentMeanwhile } from '../sync/SentMeanwhile';
import { toItemInput } from './invoiceLines';
import {
  createOrUpdateInvoiceMutation,
  createOrUpdateProductMutation,
  deleteInvoiceMutation,
  invoiceByIdQuery,
  invoiceListQuery,
  productListQuery,
  setInvoiceToSentMutation,
  taxListQuery,
} from './money.graphql';
import type { ContactKeys, InvoiceDraft, RemoteInvoice, RemoteProduct } from './moneyTypes';
import * as writer from './moneyWriter';

const fetchPolicy = 'no-cache';

// A list that was requested before these records were written neither overwrites nor removes them.
const writtenInvoices = new SentMeanwhile();
const writtenProducts = new SentMeanwhile();
let latestListRequest = 0;

export async function getRemoteTaxes(): Promise<void> {
  const answer = await VTGraphQL.query({ query: taxListQuery, fetchPolicy });
  const taxes = answer.data?.taxList?.taxes;
  // Users who may not read the tax settings still get their invoices and products.
  if (taxes) await writer.createOrUpdateTaxes(taxes);
}

/** Afterwards the table holds only this contact's invoices. */
export async function getRemoteInvoices({ contactId }: ContactKeys): Promise<void> {
  if (!contactId) return;
  const request = (latestListRequest += 1);
  await writtenInvoices.during(async (newer) => {
    const variables = { contactId, shouldReturnFullInvoice: true };
    const answer = await VTGraphQL.query({ query: invoiceListQuery, variables, fetchPolicy });
    const invoices = requireField({ data: requireField(answer, 'invoiceList') }, 'invoices');
    const isSuperseded = () => request !== latestListRequest;
    if (isSuperseded()) return;
    await writer.createOrUpdateInvoices(invoices.filter(({ id }) => !newer.has(id)));
    const listed = new Set(invoices.map(({ id }) => id));
    await writer.deleteNonExistentInvoices((id) => isSuperseded() || listed.has(id) || newer.has(id));
  });
}

async function storeInvoice(invoice: RemoteInvoice & { id: number }): Promise<RemoteInvoice> {
  writtenInvoices.note(invoice.id);
  await writer.createOrUpdateInvoices([invoice]);
  return invoice;
}

export async function getInvoiceById(invoiceId: number): Promise<RemoteInvoice> {
  const answer = await VTGraphQL.query({ query: invoiceByIdQuery, variables: { invoiceId }, fetchPolicy });
  return storeInvoice(requireField(answer, 'invoice'));
}

export async function createOrUpdateInvoice(draft: InvoiceDraft): Promise<RemoteInvoice> {
  const { invoiceId, dueDate, items, ...fields } = draft;
  const invoice = {
    ...fields,
    id: invoiceId,
    dueDate: dueDate instanceof Date ? dueDate.toISOString() : dueDate,
    items: items.map(toItemInput),
  };
  const answer = await VTGraphQL.mutate({
    mutation: createOrUpdateInvoiceMutation,
    variables: { invoice },
    fetchPolicy,
  });
  return storeInvoice(requireField(answer, 'createOrUpdateInvoice'));
}

export async function setInvoiceToSent(invoiceId: number): Promise<boolean> {
  const answer = await VTGraphQL.mutate({ mutation: setInvoiceToSentMutation, variables: { invoiceId } });
  return requireField(answer, 'setInvoiceToSent');
}

export async function deleteInvoice(id: number): Promise<void> {
  const answer = await VTGraphQL.mutate({ mutation: deleteInvoiceMutation, variables: { id } });
  if (!requireField(answer, 'deleteInvoice')) throw new Error('The service kept the invoice');
  writtenInvoices.note(id);
  await writer.deleteInvoice(id);
}

export const getRemoteProducts = (): Promise<void> =>
  writtenProducts.during(async (newer) => {
    const answer = await VTGraphQL.query({ query: productListQuery, fetchPolicy });
    const products = requireField({ data: requireField(answer, 'productList') }, 'products');
    await writer.createOrUpdateProducts(products);
    const listed = new Set(products.map(({ id }) => id));
    await writer.deleteNonExistentProducts((id) => listed.has(id) || newer.has(id));
  });

export async function createOrUpdateProduct(product: Schema['ProductInput']): Promise<RemoteProduct> {
  const answer = await VTGraphQL.mutate({
    mutation: createOrUpdateProductMutation,
    variables: { product },
    fetchPolicy,
  });
  const saved = requireField(answer, 'createOrUpdateProduct');
  writtenProducts.note(saved.id);
  await writer.createOrUpdateProducts([saved]);
  return saved;
}
