/*
 * Tests the merging of a user's edits with those of a colleague by playing random sequences of
 * edits and saves against a small model of the service. `store` and `open` convert between the
 * editor's values and the service's invoice, while `edit` and `read` change and look up one place
 * in them. `play` keeps a log of who changed what, and after each successful save compares the
 * service with that log. A separate test covers choosing a tax after a save.
 */
import fc from 'fast-check';
import { chooseTax, toLines, toTaxEntry } from './invoiceLines';
import { keepEdits, layOverCurrent, type InvoiceValues } from './layOverCurrent';
import type { InvoiceLine, RemoteInvoice, RemoteItem } from './moneyTypes';

/** The notes, or the price of a product's line, which is undefined without such a line. */
type Place = 'notes' | number;
/**
 * Undefined stands for something absent: empty notes, or a product without a line.
 */
type Value = number | undefined;
interface Edit {
  place: Place;
  value: Value;
}
/**
 * A save whose response is lost has changed the service although the editor does not know it; a
 * refused one has changed nothing. `meanwhile` holds what the user edits while the save is under
 * way.
 */
type Step =
  | { type: 'user'; edit: Edit }
  | { type: 'colleague'; edit: Edit }
  | { type: 'saved' | 'response lost' | 'refused'; meanwhile: Edit[] };

/**
 * Product ids of the lines that one side alone may add. Since the two differ, both sides cannot
 * add the same product independently.
 */
const [USERS_LINE, COLLEAGUES_LINE] = [3, 4];

const newLine = (productId: number, price: Value): InvoiceLine =>
  ({ productId, name: `Product ${productId}`, description: null, price, quantity: 1 }) as InvoiceLine;

/**
 * One edit can remove, add or reprice a line: undefined removes it, a value for a product without
 * a line adds one, and any other value replaces the price.
 */
function editLines(lines: InvoiceLine[], { place, value }: Edit): InvoiceLine[] {
  if (value === undefined) return lines.filter(({ productId }) => productId !== place);
  if (!lines.some(({ productId }) => productId === place)) return [...lines, newLine(Number(place), value)];
  return lines.map((line) => (line.productId === place ? { ...line, price: value } : line));
}

const edit = (values: InvoiceValues, change: Edit): InvoiceValues =>
  change.place === 'notes'
    ? { ...values, notes: change.value === undefined ? null : String(change.value) }
    : { ...values, items: editLines(values.items, change) };

/**
 * Starts above the ids 1 and 2 of the opening lines, so a generated id cannot collide with theirs.
 */
let lastId = 100;
/**
 * Acts as the service: a line that has an id keeps it, and a line without one gets the next. A
 * line sent twice without its id would therefore be stored twice.
 */
const store = ({ notes, items }: InvoiceValues): RemoteInvoice => ({
  notes,
  items: items.map(({ moneyItemId, productId, type: _type, ...line }) => ({
    ...(line as RemoteItem),
    id: moneyItemId ?? (lastId += 1),
    type: 'Product',
    product: { id: productId! },
  })),
});

const open = ({ notes, items }: RemoteInvoice): InvoiceValues => ({ notes, items: toLines(items) });
/**
 * Brings notes and prices to the same form, so both can be compared with an edit's value. Notes of
 * '0' are a non-empty string and read as 0, while null reads as undefined.
 */
const read = ({ notes, items }: InvoiceValues, place: Place): unknown =>
  place === 'notes'
    ? notes
      ? Number(notes)
      : undefined
    : items.find(({ productId }) => productId === place)?.price;

/** Plays an invoice that is open in the editor while a colleague edits it too, and checks it after each save. */
function play(steps: Step[]): void {
  let service = store({ notes: '0', items: [1, 2].map((id) => ({ ...newLine(id, 0), moneyItemId: id })) });
  // `base` is the invoice as last confirmed, `draft` is what the editor shows, and `sent` collects
  // the versions of the save attempts since `base`.
  let [base, draft, sent] = [service, open(service), [] as InvoiceValues[]];
  const edited: { user: Edit[]; colleague: Edit[] } = { user: [], colleague: [] };
  const editDraft = (change: Edit) => {
    // An edit to the value that is already there is not logged, as it changes nothing that could
    // be laid over the service's invoice.
    if (read(draft, change.place) === change.value) return;
    draft = edit(draft, change);
    edited.user.push(change);
  };

  // Ends each run with a successful save, so edits after the last generated save are checked too.
  const lastSave: Step = { type: 'saved', meanwhile: [] };
  for (const step of [...steps, lastSave]) {
    if (step.type === 'user') editDraft(step.edit);
    else if (step.type === 'colleague') {
      const { place } = step.edit;
      // What the user has just added is not known to a colleague, and what was removed is not added again.
      const isKnown =
        place === 'notes' || place === COLLEAGUES_LINE || service.items!.some(({ id }) => id === place);
      if (!isKnown) continue;
      service = store(edit(open(service), step.edit));
      edited.colleague.push(step.edit);
    } else {
      const saving = draft;
      // `sent` holds the earlier attempts here; this one is added afterwards. It is added even
      // when refused, so the merge must also cope with versions that did not arrive.
      const merged = layOverCurrent({ ...saving, contactId: null }, base, service, sent);
      sent = [...sent, saving];
      if (step.type !== 'refused') service = store(merged);
      const before = { ...edited };
      // Puts new arrays into `edited`. `before` is a shallow copy that keeps the old ones, so the
      // edits made meanwhile count towards the next save and not this one.
      if (step.type === 'saved') Object.assign(edited, { user: [], colleague: [] });
      step.meanwhile.forEach(editDraft);
      if (step.type !== 'saved') continue;
      // What was changed back while it was saved may count as unchanged, and then has a colleague's value.
      const restored = edited.user.filter(({ place }) => read(draft, place) === read(saving, place));
      // Logs the service's value as the colleague's latest, so the next check accepts either that
      // or the value the user restored.
      edited.colleague = restored.map(({ place }) => ({ place, value: read(open(service), place) }) as Edit);

      for (const place of ['notes', 1, 2, USERS_LINE, COLLEAGUES_LINE] as const) {
        // Takes the last edit of each side. If the user set 2 and the colleague 3, either may win;
        // if one side alone made an edit, its value must be there; without edits the value must
        // still be that of `base`.
        const latest = [before.user, before.colleague].flatMap(
          (edits) => edits.findLast((change) => change.place === place) ?? [],
        );
        const allowed = latest.length > 0 ? latest.map(({ value }) => value) : [read(open(base), place)];
        expect(allowed).toContain(read(open(service), place));
      }
      // A line whose first save lost its response must be recognised on the next attempt, or the
      // product would appear twice.
      expect(new Set(service.items!.map(({ product }) => product?.id)).size).toBe(service.items!.length);
      // Uses the old `saving` and the new `service`, so that edits made during the save survive.
      // The next round then starts from the confirmed invoice with no attempts pending.
      draft = keepEdits(draft, saving, service);
      [base, sent] = [service, []];
    }
  }
}

test('each save leaves what the user and a colleague changed last, whatever became of earlier saves', () => {
  const edits = (ownLine: number) =>
    fc.record({
      place: fc.constantFrom<Place>('notes', 1, 2, ownLine),
      value: fc.option(fc.nat(3), { nil: undefined }),
    });
  const step = fc.oneof(
    fc.record({ type: fc.constant('user' as const), edit: edits(USERS_LINE) }),
    fc.record({ type: fc.constant('colleague' as const), edit: edits(COLLEAGUES_LINE) }),
    fc.record({
      type: fc.constantFrom('saved' as const, 'response lost' as const, 'refused' as const),
      meanwhile: fc.array(edits(USERS_LINE), { maxLength: 2 }),
    }),
  );
  // The fixed seed repeats the same 1000 sequences on each run, so a failure can be reproduced.
  fc.assert(fc.property(fc.array(step, { maxLength: 12 }), play), { seed: 1, numRuns: 1000 });
});

test('the first tax that is chosen after a save replaces the saved ones', () => {
  const [cityTax, stateTax] = [12, 11].map((taxIdFromCore) => toTaxEntry({ taxIdFromCore }));
  const line = newLine(USERS_LINE, 5);
  // The line is sent without an id and comes back with one. Choosing the state tax then has to
  // give that tax alone, not both.
  const sent = { items: [{ ...line, ...chooseTax(line, cityTax) }] };
  const [saved] = keepEdits(sent, sent, store(sent)).items;
  expect(chooseTax(saved, stateTax).orderItemTaxes).toEqual([stateTax]);
});
