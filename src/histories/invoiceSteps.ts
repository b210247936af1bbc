/*
 * Describes invoices to `formSteps`, which supplies the steps and the model. The functions here
 * translate between an editor's draft, the app's actions and the invoices at the service, all for
 * the one customer. Price and notes are the fields that change, and the title serves as the name
 * by which an invoice is recognised.
 */
import type { InvoiceDraft, RemoteInvoice, RemoteItem } from '../money/moneyTypes';
import { formSteps } from './formSteps';
import type { Observed } from './model';
import { CUSTOMER } from './noteSteps';

const DUE_IN_MS = 14 * 24 * 60 * 60_000;

type Line = Pick<RemoteItem, 'type' | 'price'>;
type Invoice = Pick<RemoteInvoice, 'id' | 'title' | 'notes'> & { items?: Line[] | null };

/**
 * The price is that of the first product line. Turning it into text makes a number from the
 * service comparable with what was typed.
 */
const observe = ({ id, title, notes, items }: Invoice): Observed => ({
  name: title ?? '',
  id,
  values: { notes: notes ?? '', price: String(items?.find(({ type }) => type === 'Product')?.price ?? '') },
});

export const invoices = formSteps<InvoiceDraft, RemoteInvoice>({
  kind: 'Invoice',
  fields: ['price', 'notes'],
  create: ({ app }, title) => ({
    kid: app.randomUuid(),
    title,
    contactId: CUSTOMER,
    notes: '',
    // Two editors are hardly opened in the same millisecond, as they are in virtual time.
    dueDate: new Date(Date.now() + DUE_IN_MS + Number(title.split(' ')[1])),
    items: [{ name: 'Cake', description: null, price: '9', quantity: '1', productId: null }],
  }),
  open: async ({ app }, id) => {
    // A failed load counts as nothing stored, so the step is skipped instead of breaking the
    // history.
    const { stored } = await app.loadInvoice(String(CUSTOMER), id).catch(() => ({ stored: null }));
    if (!stored) return null;
    const { dueDate, title, notes } = stored;
    return {
      base: stored,
      invoiceId: id,
      contactId: CUSTOMER,
      dueDate,
      title,
      notes,
      items: app.toLines(stored.items),
    };
  },
  read: ({ notes, items }, field) => (field === 'notes' ? (notes ?? '') : String(items[0].price)),
  // Sets the price on all lines, so `read` may look at the first alone.
  type: (draft, field, text) =>
    field === 'notes'
      ? { ...draft, notes: text }
      : { ...draft, items: draft.items.map((line) => ({ ...line, price: text })) },
  save: ({ app }, draft) =>
    new Promise((resolve) => app.dispatch(app.InvoiceActions.update(draft, false, resolve))),
  // Typing went on during the save. The edits are kept, but the draft now builds on the saved
  // invoice and carries its id, so the next save can refer to that invoice.
  goOn: ({ app }, edited, sent, saved) => ({
    ...app.keepEdits(edited, sent, saved),
    base: saved,
    invoiceId: saved.id,
    contactId: CUSTOMER,
  }),
  changeOnWeb: ({ account }, id, field, text) => {
    const invoice = account.invoices.get(id)!;
    if (field === 'notes') invoice.notes = text;
    else
      invoice.items = invoice.items?.map((item) =>
        item?.type === 'Product' ? { ...item, price: Number(text) } : item,
      );
  },
  remove: (phone, invoiceId) =>
    phone.dispatch({ type: 'DELETE_INVOICE', invoice: { contactId: CUSTOMER, invoiceId } }),
  show: (phone) => phone.dispatch({ type: 'FETCH_INVOICES', contact: { contactId: CUSTOMER } }),
  onPhone: (phone) =>
    phone.run(async () => {
      const rows = await phone.app.getRecords({ tableName: 'Invoices' }).fetch();
      // Lines are stored apart from their invoice and have to be fetched for each row.
      return Promise.all(
        rows.map(async ({ invoiceId, title, notes, items }) =>
          observe({ id: invoiceId ?? undefined, title, notes, items: await items.fetch() }),
        ),
      );
    }),
  atService: ({ account }) => [...account.invoices.values()].map(observe),
});
