import equal from 'fast-deep-equal';
import { pick } from '../utils/objects';
import { toLines } from './invoiceLines';
import type { InvoiceDraft, InvoiceLine, RemoteInvoice } from './moneyTypes';

const EDITED_FIELDS = ['dueDate', 'title', 'notes', 'allowPayment', 'allowPaypal'] as const;

/** The edited values that differ from `base`; the others as they are in `current`. */
const layChanges = <Values extends object>(edited: Values, base: object, current: object): Values => {
  const before = new Map(Object.entries(base));
  const now = new Map(Object.entries(current));
  const kept = Object.entries(edited).map(([key, value]) => [
    key,
    equal(value, before.get(key)) ? now.get(key) : value,
  ]);
  return Object.fromEntries(kept) as Values;
};

const byId = (lines: InvoiceLine[]) => new Map(lines.map((line) => [line.moneyItemId, line]));

/**
 * Lays what the user changed since `base` over the invoice as the service has it now, so that a save takes back
 * nothing that was changed there meanwhile. `isOwn` tells the lines that an earlier attempt may have added.
 */
export function layOverCurrent(
  draft: InvoiceDraft,
  base: RemoteInvoice,
  current: RemoteInvoice,
  isOwn: (line: InvoiceLine) => boolean,
): InvoiceDraft {
  const before = byId(toLines(base.items));
  const now = byId(toLines(current.items));
  const edited = draft.items.flatMap((line): InvoiceLine[] => {
    const [known, stored] = [before.get(line.moneyItemId), now.get(line.moneyItemId)];
    if (!known) return [line];
    if (stored) return [layChanges(line, known, stored)];
    // It was removed meanwhile, and returns only if the user changed it.
    return equal(line, known) ? [] : [{ ...line, moneyItemId: undefined }];
  });
  const added = [...now.values()].filter((line) => !before.has(line.moneyItemId) && !isOwn(line));
  return {
    ...draft,
    ...layChanges(pick(draft, EDITED_FIELDS), base, current),
    items: [...edited, ...added],
  };
}
