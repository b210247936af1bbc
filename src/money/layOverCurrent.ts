import { changedValues } from '../utils/changedValues';
import { pick } from '../utils/objects';
import { describeLine, lineKey, toLines } from './invoiceLines';
import type { InvoiceDraft, InvoiceLine, RemoteInvoice } from './moneyTypes';

const EDITED_FIELDS = ['dueDate', 'title', 'notes', 'allowPayment', 'allowPaypal'] as const;
const LINE_FIELDS = ['name', 'description', 'price', 'quantity', 'orderItemTaxes', 'product'] as const;

/** What the editor can change. */
export type InvoiceValues = Pick<InvoiceDraft, (typeof EDITED_FIELDS)[number] | 'items'>;

const valuesOf = (invoice: RemoteInvoice): InvoiceValues => ({
  ...pick(invoice, EDITED_FIELDS),
  items: toLines(invoice.items),
});

const idOf = (line: InvoiceLine) => line.moneyItemId ?? lineKey(line);
const byId = ({ items }: InvoiceValues) => new Map(items.map((line) => [idOf(line), line]));

const describeProduct = ({ productId, name }: InvoiceLine) => productId ?? name;

/**
 * Gives the lines that an earlier save has added the ids that they have at the service. They keep their keys, since one
 * of them may be open in another screen. `descriptions` tell which line is which, the most exact one first.
 */
function adoptIds(
  versions: readonly InvoiceValues[],
  current: InvoiceValues,
  descriptions: readonly ((line: InvoiceLine) => unknown)[],
): InvoiceValues[] {
  const sent = versions.slice(0, -1).flatMap(({ items }) => items);
  const [known, stored] = [new Set(sent.map(idOf)), byId(current)];
  const added = current.items.filter((line) => !known.has(idOf(line)));
  const ids = new Map<number | string, number | undefined>();
  for (const describe of descriptions)
    for (const line of sent.filter((other) => !stored.has(idOf(other)))) {
      const index = added.findIndex((other) => describe(other) === describe(line));
      if (index >= 0 && !ids.has(idOf(line))) ids.set(idOf(line), added.splice(index, 1)[0].moneyItemId);
    }
  const adopt = (line: InvoiceLine) =>
    ids.has(idOf(line)) ? { ...line, key: lineKey(line), moneyItemId: ids.get(idOf(line)) } : line;
  return versions.map((values) => ({ ...values, items: values.items.map(adopt) }));
}

/** Lays an edit over `current`. Its versions are what was opened, what may have been sent since, and what there is now. */
function layEdit(
  versions: readonly InvoiceValues[],
  current: InvoiceValues,
  descriptions: readonly ((line: InvoiceLine) => unknown)[] = [describeLine],
): InvoiceValues {
  const adopted = adoptIds(versions, current, descriptions);
  const lines = adopted.map(byId);
  const stored = byId(current);
  const edited = adopted.at(-1)!.items.flatMap((line): InvoiceLine[] => {
    const id = idOf(line);
    const known = lines.flatMap((version) => version.get(id) ?? []);
    const changes = changedValues(known.map((version) => pick(version, LINE_FIELDS)));
    const now = stored.get(id);
    if (now) return [{ ...pick(line, ['key']), ...now, ...changes }];
    // A line that was removed meanwhile returns only if the user changed it.
    const isRemoved = lines[0].has(id) && Object.keys(changes).length === 0;
    return isRemoved ? [] : [{ ...line, moneyItemId: undefined }];
  });
  const added = current.items.filter((line) => !lines.some((version) => version.has(idOf(line))));
  return {
    ...pick(current, EDITED_FIELDS),
    ...changedValues(versions.map((version) => pick(version, EDITED_FIELDS))),
    items: [...edited, ...added],
  };
}

/**
 * Lays what the user changed since `base` over the invoice as the service has it now, so that a save takes back
 * nothing that was changed there meanwhile. `sent` are the earlier versions, which may have arrived without a response.
 */
export const layOverCurrent = (
  draft: InvoiceDraft,
  base: RemoteInvoice,
  current: RemoteInvoice,
  sent: readonly InvoiceValues[],
): InvoiceDraft => ({ ...draft, ...layEdit([valuesOf(base), ...sent, draft], valuesOf(current)) });

/** Lays what the user changed while `sent` was saved over the result, from which the editing goes on. */
export const keepEdits = (edited: InvoiceValues, sent: InvoiceValues, saved: RemoteInvoice): InvoiceValues =>
  layEdit([sent, edited], valuesOf(saved));

/**
 * Lays what the user changed since a new invoice was first sent over the invoice that arrived without a response. All its
 * lines have arrived, so one that a colleague has changed is still known by its product.
 */
export const layOverArrived = (
  draft: InvoiceDraft,
  sent: readonly InvoiceValues[],
  arrived: RemoteInvoice,
): InvoiceDraft => ({
  ...draft,
  ...layEdit([...sent, draft], valuesOf(arrived), [describeLine, describeProduct]),
});
