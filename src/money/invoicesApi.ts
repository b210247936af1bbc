import { createOnce } from '../api/createOnce';
import { requireField, requireSuccess } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { untilUploaded } from '../contacts/untilUploaded';
import { selectColumn } from '../database/selectRows';
import type { Schema } from '../generated/operations.generated';
import { randomUuid } from '../host/digest';
import { SentMeanwhile } from '../sync/SentMeanwhile';
import { describeLine, toItemInput, toLines } from './invoiceLines';
import { layOverArrived, layOverCurrent } from './layOverCurrent';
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
import { isPaid } from './moneyStatus';
import type { ContactKeys, InvoiceDraft, InvoiceLine, RemoteInvoice, RemoteProduct } from './moneyTypes';
import * as writer from './moneyWriter';

const fetchPolicy = 'no-cache';

type SavedInvoice = RemoteInvoice & { id: number };

// A list that was requested before these records were written neither overwrites nor removes them.
const writtenInvoices = new SentMeanwhile();
const writtenProducts = new SentMeanwhile();
let latestListRequest = 0;

export async function getRemoteTaxes(): Promise<void> {
  const response = await VTGraphQL.query({ query: taxListQuery, fetchPolicy });
  const taxes = response.data?.taxList?.taxes;
  // Users who may not read the tax settings still get their invoices and products.
  if (taxes) await writer.createOrUpdateTaxes(taxes);
}

async function requestInvoices(contactId: number | null) {
  const variables = { contactId, shouldReturnFullInvoice: true };
  const response = await VTGraphQL.query({ query: invoiceListQuery, variables, fetchPolicy });
  return requireField({ data: requireField(response, 'invoiceList') }, 'invoices');
}

/** Afterwards the table holds only this contact's invoices. */
export async function getRemoteInvoices({ contactId }: ContactKeys): Promise<void> {
  if (!contactId) return;
  const request = (latestListRequest += 1);
  await writtenInvoices.during(async (newer) => {
    const invoices = await requestInvoices(contactId);
    const isSuperseded = () => request !== latestListRequest;
    if (isSuperseded()) return;
    await writer.createOrUpdateInvoices(invoices.filter(({ id }) => !newer.has(id)));
    const listed = new Set(invoices.map(({ id }) => id));
    await writer.deleteNonExistentInvoices((id) => isSuperseded() || listed.has(id) || newer.has(id));
  });
}

async function storeInvoice(invoice: SavedInvoice): Promise<RemoteInvoice> {
  writtenInvoices.note(invoice.id);
  await writer.createOrUpdateInvoices([invoice]);
  return invoice;
}

async function requestInvoice(invoiceId: number): Promise<SavedInvoice> {
  const response = await VTGraphQL.query({ query: invoiceByIdQuery, variables: { invoiceId }, fetchPolicy });
  return requireField(response, 'invoice');
}

export const getInvoiceById = async (invoiceId: number): Promise<RemoteInvoice> =>
  storeInvoice(await requestInvoice(invoiceId));

/** Whether somebody has deleted the invoice. A failed request for it looks the same, but then the list still has it. */
async function isDeleted(id: number, contactId: number | null): Promise<boolean> {
  const invoices = contactId ? await requestInvoices(contactId).catch(() => null) : null;
  return invoices !== null && invoices.every((invoice) => invoice.id !== id);
}

const describeLines = (lines: InvoiceLine[]): string => lines.map(describeLine).join();

async function sendInvoice(id: number | undefined, draft: InvoiceDraft): Promise<SavedInvoice> {
  const { base: _base, contact: _contact, invoiceId: _id, kid: _kid, dueDate, items, ...fields } = draft;
  const invoice = {
    ...fields,
    id,
    dueDate: dueDate instanceof Date ? dueDate.toISOString() : dueDate,
    items: items.map(toItemInput),
  };
  const response = await VTGraphQL.mutate({
    mutation: createOrUpdateInvoiceMutation,
    variables: { invoice },
    fetchPolicy,
  });
  return requireField(response, 'createOrUpdateInvoice');
}

/** What was sent since an invoice was opened. If a response is lost, the service may have it already. */
const sentDrafts = new WeakMap<RemoteInvoice, InvoiceDraft[]>();

/** The same for new invoices, by the key of the creation. */
const sentNewDrafts = new Map<string, InvoiceDraft[]>();

/** The proposed due date is the time at which the editor was opened, some days later. Chosen ones are full minutes. */
const hasOwnDueDate = ({ dueDate }: InvoiceDraft, invoice: RemoteInvoice): boolean => {
  const time = new Date(dueDate ?? '').getTime();
  return time % 60_000 > 0 && time === Date.parse(invoice.dueDate ?? '');
};

const hasSameTitleAndLines = (draft: InvoiceDraft, { items, title }: RemoteInvoice): boolean =>
  (!draft.title || title?.trim() === draft.title.trim()) &&
  describeLines(toLines(items)) === describeLines(draft.items);

async function createInvoice(draft: InvoiceDraft): Promise<SavedInvoice> {
  const key = draft.kid ?? randomUuid();
  const sent = sentNewDrafts.get(key) ?? [];
  const versions = [...sent, draft];
  const created = await createOnce<SavedInvoice>({
    key,
    readKnown: () => selectColumn('Invoices', 'invoiceId'),
    async create(arrived) {
      sentNewDrafts.set(key, versions);
      return sendInvoice(arrived?.id, arrived ? layOverArrived(draft, sent, arrived) : draft);
    },
    async find(isNew) {
      const added = (await requestInvoices(draft.contactId)).filter(({ dateCreated, id }) =>
        isNew(dateCreated, id),
      );
      // A colleague may have changed the lines or the title since.
      const findBy = (matches: typeof hasOwnDueDate) =>
        added.find((invoice) => versions.some((version) => matches(version, invoice)));
      return findBy(hasOwnDueDate) ?? findBy(hasSameTitleAndLines);
    },
  });
  sentNewDrafts.delete(key);
  return created;
}

/** Creates an invoice again that a colleague has deleted while it was edited. */
const recreateInvoice = (id: number, draft: InvoiceDraft): Promise<SavedInvoice> =>
  createInvoice({
    ...draft,
    kid: `instead of ${id}`,
    items: draft.items.map((line) => ({ ...line, moneyItemId: undefined })),
  });

/** Nobody may change what a customer has already paid. */
export class PaidInvoiceError extends Error {}

async function updateInvoice(id: number, draft: InvoiceDraft): Promise<SavedInvoice> {
  const { base } = draft;
  if (!base) return sendInvoice(id, draft);
  const sent = sentDrafts.get(base) ?? [];
  let current: SavedInvoice;
  try {
    current = await requestInvoice(id);
  } catch (error) {
    if (await isDeleted(id, draft.contactId)) return recreateInvoice(id, draft);
    throw error;
  }
  if (isPaid(current.status) && !isPaid(base.status)) {
    await storeInvoice(current);
    throw new PaidInvoiceError('The invoice has been paid meanwhile');
  }
  sentDrafts.set(base, [...sent, draft]);
  return sendInvoice(id, layOverCurrent(draft, base, current, sent));
}

/** An invoice without a contact would belong to nobody. */
async function findContactId({ contact, contactId }: InvoiceDraft): Promise<number> {
  const id = contactId || (contact && (await untilUploaded(contact)) && contact.contactId);
  if (!id) throw new Error('The contact of the invoice has not been uploaded yet');
  return id;
}

export async function createOrUpdateInvoice(draft: InvoiceDraft): Promise<RemoteInvoice> {
  const { invoiceId } = draft;
  if (invoiceId) return storeInvoice(await updateInvoice(invoiceId, draft));
  return storeInvoice(await createInvoice({ ...draft, contactId: await findContactId(draft) }));
}

export async function setInvoiceToSent(invoiceId: number): Promise<void> {
  const response = await VTGraphQL.mutate({ mutation: setInvoiceToSentMutation, variables: { invoiceId } });
  requireSuccess(response, 'setInvoiceToSent');
}

async function requestDeletion(id: number): Promise<void> {
  const response = await VTGraphQL.mutate({ mutation: deleteInvoiceMutation, variables: { id } });
  requireSuccess(response, 'deleteInvoice');
}

export async function deleteInvoice(id: number, contactId: number | null): Promise<void> {
  try {
    await requestDeletion(id);
  } catch (error) {
    // The invoice may be gone all the same: the response was lost, or a colleague has deleted it.
    if (!(await isDeleted(id, contactId))) throw error;
  }
  writtenInvoices.note(id);
  await writer.deleteInvoice(id);
}

async function requestProducts() {
  const response = await VTGraphQL.query({ query: productListQuery, fetchPolicy });
  return requireField({ data: requireField(response, 'productList') }, 'products');
}

export const getRemoteProducts = (): Promise<void> =>
  writtenProducts.during(async (newer) => {
    const products = await requestProducts();
    await writer.createOrUpdateProducts(products);
    const listed = new Set(products.map(({ id }) => id));
    await writer.deleteNonExistentProducts((id) => listed.has(id) || newer.has(id));
  });

async function sendProduct(product: Schema['ProductInput']) {
  const response = await VTGraphQL.mutate({
    mutation: createOrUpdateProductMutation,
    variables: { product },
    fetchPolicy,
  });
  return requireField(response, 'createOrUpdateProduct');
}

export async function createOrUpdateProduct(product: Schema['ProductInput']): Promise<RemoteProduct> {
  const describe = ({ productName, productDesc, productPrice }: Schema['ProductInput']) =>
    JSON.stringify([productName, productDesc || null, productPrice]);
  const saved = await createOnce({
    key: describe(product),
    create: async (arrived) => arrived ?? sendProduct(product),
    // Products have no time of creation, but an older one that is the same serves as well.
    find: async () => (await requestProducts()).find((stored) => describe(stored) === describe(product)),
  });
  writtenProducts.note(saved.id);
  await writer.createOrUpdateProducts([saved]);
  return saved;
}
