/*
 * Runs the app's money actions against a local test service and checks both sides: the app's
 * tables and state, and the service's own records. A test starts the app with one contact's
 * invoices loaded, then sets faults through service.control or edits the service's state directly,
 * as a colleague would. It dispatches an action and waits for one of the listed outcomes. Much of
 * it concerns saves whose answer is lost, where a repeated try must neither fail for good nor
 * store anything twice.
 */
import { startApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import type * as ContactsWriter from '../contacts/contactsWriter';
import type * as Database from '../database/recordHelpers';
import type { TableName } from '../database/recordTypes';
import type * as Loader from './editor/loadInvoice';
import type * as Notes from '../tasks/notes/saveNote';
import { sleep } from '../utils/timing';
import { AppActions } from '../state/AppActions';
import { InvoiceActions } from './InvoiceActions';
import { toLines } from './invoiceLines';
import type { InvoiceLine } from './moneyTypes';
import { ProductActions } from './ProductActions';
import { QuoteActions } from './QuoteActions';

const CONTACT = { contactId: 1001 };
const OTHER_CONTACT = { contactId: 1003 };
const WEDDING = 2043;
/**
 * Both ways a list can end. A run that waits for both returns the type that came, so a failure
 * shows up as a wrong value and not as a timeout.
 */
const LISTED = [InvoiceActions.LIST_REMOTE_SUCCESS, InvoiceActions.LIST_FAIL];
const PRODUCTS_LISTED = [ProductActions.LIST_REMOTE_SUCCESS, ProductActions.LIST_FAIL];

let service: Service;
beforeEach(async () => {
  service = await startForTests();
});
// Requests may still be under way when a test body ends. Waiting for quiet first keeps them from
// running into a closed service.
afterEach(async () => {
  await untilQuiet(service);
  await service.close();
});

/**
 * Looks the account up on every call, because beforeEach replaces the service and a kept reference
 * would point to the previous one.
 */
const bakery = () => service.state.accounts.get('harborbakery')!;

/**
 * Stores the contacts before the first invoice fetch, since an invoice is tied to its contact
 * through the contact's row. A test that calls this therefore begins with the invoices of contact
 * 1001 already in the tables and one invoiceList request already sent.
 */
async function start() {
  const app = await startApp(service);
  app.setConnected(true);
  await app
    .load<typeof ContactsWriter>('contacts/contactsWriter')
    .createOrUpdateContacts([...bakery().contacts.values()], 'remote');
  const rows = <Name extends TableName>(tableName: Name) =>
    app.load<typeof Database>('database/recordHelpers').getRecords({ tableName }).fetch();
  await app.run(InvoiceActions.fetch(CONTACT), ...LISTED);
  return {
    ...app,
    rows,
    // The default sort compares numbers as text, which gives the numeric order here because the
    // ids all have four digits.
    invoiceIds: async () => (await rows('Invoices')).map(({ invoiceId }) => invoiceId).sort(),
    // Returns the invoice as it was when the editor opened. Tests pass it back as base, so that a
    // save can tell the user's changes from a colleague's.
    open: async (id: number) =>
      (await app.load<typeof Loader>('money/editor/loadInvoice').loadInvoice('1001', id)).stored!,
  };
}

// The counts are invoices, items, payments and item taxes. The second fetch of contact 1001 must
// leave 5, 11, 3 and 3. Fetching contact 1003 replaces them with 1, 2, 0 and 0, so no item,
// payment or tax link may outlive its invoice.
test('a second fetch doubles nothing, and another contact’s fetch takes the invoices with all their rows', async () => {
  const app = await start();
  const count = () =>
    Promise.all(
      (['Invoices', 'MoneyItems', 'Payments', 'MoneyItemTaxes'] as const).map(
        async (table) => (await app.rows(table)).length,
      ),
    );
  await app.run(InvoiceActions.fetch(CONTACT), ...LISTED);
  expect(await count()).toEqual([5, 11, 3, 3]);
  await app.run(InvoiceActions.fetch(OTHER_CONTACT), ...LISTED);
  expect(await count()).toEqual([1, 2, 0, 0]);
});

// An error answer and an empty list must not be confused: after the refusals five invoices and
// five products remain, whereas contact 1010, who has no invoices, leaves the table empty.
test('a refused list is a failure and keeps the tables; an empty one empties them', async () => {
  const app = await start();
  await app.run(ProductActions.fetch(), ...PRODUCTS_LISTED);
  service.control.fail(
    { contains: 'invoiceList', errorStatus: 400 },
    { contains: 'productList', errorStatus: 400 },
  );
  expect(await app.run(InvoiceActions.fetch(CONTACT), ...LISTED)).toBe(InvoiceActions.LIST_FAIL);
  expect(await app.run(ProductActions.fetch(), ...PRODUCTS_LISTED)).toBe(ProductActions.LIST_FAIL);
  expect([await app.invoiceIds(), await app.rows('Products')].map(({ length }) => length)).toEqual([5, 5]);
  // Lifts the faults, or the next list would be refused too and the table would keep its five
  // rows.
  service.control.clear();
  await app.run(InvoiceActions.fetch({ contactId: 1010 }), ...LISTED);
  expect(await app.invoiceIds()).toEqual([]);
});

test('a slow list of one contact does not replace the newer list of another', async () => {
  const app = await start();
  // A request for invoiceList was already sent by start(), so the loop below waits for the new one
  // only if the recorded requests are emptied first.
  service.control.clear();
  service.control.fail({ contains: '"contactId":1001', delayMs: 400 });
  app.dispatch(InvoiceActions.fetch(CONTACT));
  // Makes sure the slow request has reached the service before the second fetch starts; otherwise
  // the two could arrive in the other order.
  while (!service.control.requests.some(({ body }) => body.includes('invoiceList')))
    await new Promise((resolve) => setTimeout(resolve, 5));
  await app.run(InvoiceActions.fetch(OTHER_CONTACT), ...LISTED);
  // Outlasts the 400 ms delay, so the late answer for contact 1001 has had time to do its damage.
  // Only 2046, the invoice of contact 1003, may be left.
  await new Promise((resolve) => setTimeout(resolve, 700));
  expect(await app.invoiceIds()).toEqual([2046]);
});

test('saving a stored invoice unchanged keeps its lines, fractions, taxes and sums', async () => {
  const app = await start();
  // Compares just the product lines and the two sums; lines of another type are left out of the
  // comparison.
  const summary = () => {
    const { items, total, totalDue } = bakery().invoices.get(WEDDING)!;
    return { lines: items!.filter(({ type }) => type === 'Product'), total, totalDue };
  };
  // The summary refers to the service's live objects, so without a copy a change made by the save
  // could alter both sides of the comparison.
  const before = structuredClone(summary());
  const items = toLines((await app.open(WEDDING)).items);
  await app.run(
    InvoiceActions.update({ ...CONTACT, invoiceId: WEDDING, items }),
    InvoiceActions.UPDATE_SUCCESS,
  );
  expect(summary()).toEqual(before);
  // Pins the starting sums, so that the comparison above cannot pass on an invoice with other
  // figures. Total and amount due differ by 420.00, and that difference must survive the save as
  // well.
  expect(before).toMatchObject({ total: 1322.63, totalDue: 902.63 });
});

// Covers a three-way merge: the base the editor opened, the lines the user sends and what the
// service holds by then.
test('an edit keeps what a colleague adds before and during it, and a repeated try doubles nothing', async () => {
  const app = await start();
  const invoice = bakery().invoices.get(WEDDING)!;
  const colleagueAdds = (id: number, name: string) =>
    invoice.items!.push({ id, name, type: 'Product', price: 3, quantity: 1, cost: 0 });
  const stored = () => bakery().invoices.get(WEDDING)!;
  const names = () => stored().items!.flatMap(({ name, type }) => (type === 'Product' ? [name] : []));
  const before = names();

  // Added before the invoice is opened, so Delivery is in the base and among the lines that the
  // user sends back. Candles comes after the opening and is known only to the service.
  colleagueAdds(9001, 'Delivery');
  const base = await app.open(WEDDING);
  const [first, ...others] = toLines(base.items);
  const sparkler = { productId: null, name: 'Sparkler', description: null, price: 2, quantity: 4 };
  colleagueAdds(9002, 'Candles');
  invoice.notes = 'Ring the bell';

  // Sends the notes exactly as they were in the base, which counts as no change, so the
  // colleague's new notes have to win.
  const save = (items: InvoiceLine[]) =>
    app.run(
      InvoiceActions.update({ ...CONTACT, base, invoiceId: WEDDING, notes: base.notes, items }),
      InvoiceActions.UPDATE_SUCCESS,
      InvoiceActions.UPDATE_FAIL,
    );
  // The service carries out this save and only its answer is lost, so Sparkler is already stored
  // when the second try begins.
  service.control.fail({ contains: 'createOrUpdateInvoice', times: 1, loseAnswer: true });
  expect(await save([{ ...first, quantity: 9 }, ...others, sparkler])).toBe(InvoiceActions.UPDATE_FAIL);
  // The second try leaves out the first line and raises Sparkler from 4 to 5. The retry has to
  // recognise the stored Sparkler as its own.
  expect(await save([...others, { ...sparkler, quantity: 5 }])).toBe(InvoiceActions.UPDATE_SUCCESS);
  // The line the user removed is gone, Sparkler appears once, and Candles stays although neither
  // try mentioned it.
  expect(names()).toEqual([...before.slice(1), 'Delivery', 'Sparkler', 'Candles']);
  expect(stored().notes).toBe('Ring the bell');
});

test.each([
  ['refused', { errorStatus: 400 }],
  ['unanswered', { drop: true }],
])('a %s save fails and keeps the stored invoice', async (_name, fault) => {
  const app = await start();
  const onSettled = jest.fn();
  service.control.fail({ contains: 'createOrUpdateInvoice', ...fault });
  await app.run(
    InvoiceActions.update({ ...CONTACT, invoiceId: WEDDING, items: [] }, false, onSettled),
    InvoiceActions.UPDATE_FAIL,
  );
  // The callback must run exactly once, with null, so that its caller is not left waiting after a
  // failure.
  expect(onSettled.mock.calls).toEqual([[null]]);
  expect(await app.invoiceIds()).toContain(WEDDING);
});

test('a new invoice whose response is lost is found, or updated by the next try', async () => {
  const app = await start();
  const [product] = bakery().products;
  const line = {
    name: product.productName!,
    description: null,
    price: '4',
    quantity: '2',
    productId: product.id,
  };
  // The kid identifies the draft across tries: the same value means the same new invoice, another
  // value a different one.
  const save = (kid: string, quantity: string) =>
    app.run(
      InvoiceActions.update({ ...CONTACT, kid, items: [{ ...line, quantity }] }),
      InvoiceActions.UPDATE_SUCCESS,
      InvoiceActions.UPDATE_FAIL,
    );
  const lost = { contains: 'createOrUpdateInvoice', times: 1, loseAnswer: true };
  // The service starts with six invoices, and a Map keeps insertion order, so slice(6) leaves the
  // ones created by this test.
  const created = () => [...bakery().invoices.values()].slice(6).map(({ items }) => items![0].quantity);

  // Only the answer to the save is lost here. The app can still look the invoice up in the list,
  // so this try counts as a success.
  service.control.fail(lost);
  expect(await save('first', '2')).toBe(InvoiceActions.UPDATE_SUCCESS);
  expect(created()).toEqual([2]);

  // A list request left over from the first save could use up the one-time invoiceList fault, so
  // the service has to be quiet before it is set.
  await untilQuiet(service);
  service.control.fail(lost, { contains: 'invoiceList', times: 1, drop: true });
  // With the lookup dropped as well, the app cannot know that the invoice exists and must report a
  // failure. The next try with the same kid then updates it: the quantities are 2 and 5, with no
  // third invoice holding 3.
  expect(await save('second', '3')).toBe(InvoiceActions.UPDATE_FAIL);
  expect(await save('second', '5')).toBe(InvoiceActions.UPDATE_SUCCESS);
  expect(created()).toEqual([2, 5]);
});

test('a new invoice that a colleague has changed before its response got through is saved once, with both changes', async () => {
  const app = await start();
  const items = [{ name: 'Cake', description: null, price: '9', quantity: '1', productId: null }];
  const save = (quantity: string) => {
    const dueDate = new Date('2026-04-01T09:13:07.123Z');
    const draft = { ...CONTACT, kid: 'changed', dueDate, items: [{ ...items[0], quantity }] };
    return app.run(InvoiceActions.update(draft), InvoiceActions.UPDATE_SUCCESS, InvoiceActions.UPDATE_FAIL);
  };
  const before = bakery().invoices.size;
  // The invoice is created, but neither the answer nor the lookup gets through, so the app is left
  // without its id.
  service.control.fail(
    { contains: 'createOrUpdateInvoice', times: 1, loseAnswer: true },
    { contains: 'invoiceList', times: 1, drop: true },
  );
  expect(await save('1')).toBe(InvoiceActions.UPDATE_FAIL);
  const created = [...bakery().invoices.values()].at(-1)!;
  // The colleague changes the price from 9 to 6 while the app still takes the invoice for unsaved.
  created.items = created.items!.map((item) => ({ ...item, price: 6 }));

  // This try is dropped, so what the app learned about the invoice on the way must still serve the
  // third try.
  service.control.fail({ contains: 'createOrUpdateInvoice', times: 1, drop: true });
  expect(await save('2')).toBe(InvoiceActions.UPDATE_FAIL);
  expect(await save('2')).toBe(InvoiceActions.UPDATE_SUCCESS);
  expect(bakery().invoices.size).toBe(before + 1);
  const { items: saved } = [...bakery().invoices.values()].at(-1)!;
  // One line holds both changes: the price 6 from the colleague and the quantity 2 that the user
  // raised from 1.
  expect(toLines(saved).map(({ price, quantity }) => [price, quantity])).toEqual([[6, 2]]);
});

test('an invoice and a note for a new contact wait for its upload, but not after that has failed', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const app = await start();
  const { getContactById, mergeContacts } = app.load<typeof ContactsWriter>('contacts/contactsWriter');
  // Merged as a local contact, so the service does not know Piet yet and has no id for the note or
  // the invoice to refer to.
  const [id] = await mergeContacts([{ givenName: 'Piet' }], 'local');
  const contact = (await getContactById({ id }))!;
  const { saveContactNote } = app.load<typeof Notes>('tasks/notes/saveNote');
  const saveNote = () => saveContactNote(contact, { id: null, body: 'Likes plums', userId: 101 });
  service.control.fail({ contains: 'updateOrCreateContactV2', errorStatus: 500 });
  // The upload fails, so the note must settle with null. The race limits the wait to ten seconds
  // in case it never settles.
  expect(await Promise.race([saveNote(), sleep(10_000)])).toBeNull();
  service.control.clear();
  const items = [{ name: 'Cake', description: null, price: 9, quantity: 1 }];
  const draft = { contact, contactId: contact.contactId, items };
  // Left unawaited on purpose: the invoice and the note below then wait for the contact's upload
  // at the same time.
  const saving = app.run(
    InvoiceActions.update(draft),
    InvoiceActions.UPDATE_SUCCESS,
    InvoiceActions.UPDATE_FAIL,
  );
  await saveNote();
  expect(await saving).toBe(InvoiceActions.UPDATE_SUCCESS);
  // This id was given by the service. The invoice and the note must both carry it, although the
  // contact was read before it had been uploaded.
  const piet = [...bakery().contacts.values()].find(({ givenName }) => givenName === 'Piet')!.id;
  expect([...bakery().invoices.values()].at(-1)!.contactId).toBe(piet);
  expect([...bakery().notes.values()].at(-1)).toMatchObject({ body: 'Likes plums', contactId: piet });
});

test('a new invoice that never arrived is not taken for a colleague’s with the same lines', async () => {
  const app = await start();
  const items = [{ name: 'Cake', description: null, price: '9', quantity: '1', productId: null }];

  // The request is held for 200 ms and then dropped, so the service never stores this invoice. The
  // sleep of 100 ms below places the colleague's invoice inside that window.
  service.control.fail({ contains: 'createOrUpdateInvoice', times: 1, drop: true, delayMs: 200 });
  const saving = app.run(
    InvoiceActions.update({ ...CONTACT, kid: 'own', title: 'Birthday', items }),
    InvoiceActions.UPDATE_SUCCESS,
    InvoiceActions.UPDATE_FAIL,
  );
  await sleep(100);
  const [sample] = bakery().invoices.values();
  const lines = [{ id: 9001, name: 'Cake', type: 'Product', price: 9, quantity: 1, cost: 0 }];
  const dateCreated = new Date().toISOString();
  // Same contact, same line and a fresh creation date, but another title. The spread of CONTACT
  // comes after the sample so that its contactId replaces the sample's.
  bakery().invoices.set(9000, {
    ...sample,
    ...CONTACT,
    id: 9000,
    title: 'Wedding',
    items: lines,
    dateCreated,
  });
  // Reporting success would tie the user's draft to the colleague's invoice and lose what was
  // typed.
  expect(await saving).toBe(InvoiceActions.UPDATE_FAIL);
});

test('an invoice that a colleague deletes while it is edited is created again, once', async () => {
  const app = await start();
  const base = await app.open(WEDDING);
  const items = toLines(base.items).map((line) => ({ ...line, quantity: 7 }));
  // Deleted after the editor has opened it, so the base and the invoiceId now refer to something
  // the service no longer has.
  bakery().invoices.delete(WEDDING);
  const save = () =>
    app.run(
      InvoiceActions.update({ ...CONTACT, base, invoiceId: WEDDING, title: 'Typed', items }),
      InvoiceActions.UPDATE_SUCCESS,
      InvoiceActions.UPDATE_FAIL,
    );
  // While the list is unavailable the app cannot tell that the invoice is gone, so the first try
  // has to fail.
  service.control.fail({ contains: 'invoiceList', times: 1, drop: true });
  expect(await save()).toBe(InvoiceActions.UPDATE_FAIL);
  // The second try creates the invoice anew and loses the answer, yet must find what it created.
  service.control.fail({ contains: 'createOrUpdateInvoice', times: 1, loseAnswer: true });
  expect(await save()).toBe(InvoiceActions.UPDATE_SUCCESS);
  const created = [...bakery().invoices.values()].filter(({ title }) => title === 'Typed');
  // The expected outer array has one element, which proves that a single invoice was created, with
  // the quantity 7 on each of its lines.
  expect(created.map((invoice) => toLines(invoice.items).map(({ quantity }) => quantity))).toEqual([
    items.map(() => 7),
  ]);
});

test('an invoice that its customer pays while it is edited stays as it was paid', async () => {
  const app = await start();
  const base = await app.open(2044);
  const items = toLines(base.items).map((line) => ({ ...line, quantity: 1, price: 1 }));
  service.play('A customer pays an invoice', { invoice: '2044', amount: 'all' });
  // Kept as text because the service's invoice is a live object; the later comparison then shows a
  // change in any field.
  const paid = JSON.stringify(bakery().invoices.get(2044));
  // The base still shows the invoice as unpaid, so the save has to notice the payment in what the
  // service holds now, refuse, and tell the user why.
  const edit = InvoiceActions.update({ ...CONTACT, base, invoiceId: 2044, items });
  expect(await app.run(edit, InvoiceActions.UPDATE_SUCCESS, InvoiceActions.UPDATE_FAIL)).toBe(
    InvoiceActions.UPDATE_FAIL,
  );
  expect(JSON.stringify(bakery().invoices.get(2044))).toBe(paid);
  expect(app.getState().snackbar.message).toMatch(/paid meanwhile/);
});

test('an invoice is marked as sent, and deleted only when the service confirms', async () => {
  const app = await start();
  await app.run(InvoiceActions.setInvoiceToSent(2045, CONTACT), InvoiceActions.LIST_BY_ID_SUCCESS);
  // Marking is followed by a list fetch. Waiting for it keeps its result from being taken for the
  // outcome of the deletions below.
  await app.until(...LISTED);
  expect((await app.rows('Invoices')).find(({ invoiceId }) => invoiceId === 2045)?.status).toBe('SENT');
  // The service does not confirm this deletion, so 2041 must stay in the table while 2045
  // disappears.
  app.dispatch(InvoiceActions.delete({ ...CONTACT, invoiceId: 2041 }));
  await app.run(InvoiceActions.delete({ ...CONTACT, invoiceId: 2045 }), ...LISTED);
  expect(await app.invoiceIds()).toEqual([2041, 2042, 2043, 2044]);
});

test('an invoice that could not be marked as sent is marked at the next start', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const app = await start();
  bakery().invoices.get(2045)!.status = 'DRAFT';
  // The request is dropped once, so the service keeps DRAFT. The app has to remember the intention
  // and send it again.
  service.control.fail({ contains: 'setInvoiceToSent', drop: true, times: 1 });
  app.dispatch(InvoiceActions.setInvoiceToSent(2045, CONTACT));
  await untilQuiet(service);
  expect(bakery().invoices.get(2045)!.status).toBe('DRAFT');
  // Dispatching LOADED stands for the next start of the app, which is when the remembered request
  // goes out again.
  await app.run({ type: AppActions.LOADED }, InvoiceActions.LIST_BY_ID_SUCCESS);
  expect(bakery().invoices.get(2045)!.status).toBe('SENT');
});

test('a deletion whose response is lost has succeeded', async () => {
  const app = await start();
  // The service has deleted the invoice although the answer is lost. DELETE_FAIL is among the
  // awaited outcomes so that a wrong result ends the run quickly.
  service.control.fail({ contains: 'deleteInvoice', times: 1, loseAnswer: true });
  await app.run(
    InvoiceActions.delete({ ...CONTACT, invoiceId: 2045 }),
    ...LISTED,
    InvoiceActions.DELETE_FAIL,
  );
  expect(app.getState().invoices.invoicesErrors).toBeNull();
  expect(await app.invoiceIds()).not.toContain(2045);
});

test('a default tax that was taken off a product loses its link', async () => {
  const app = await start();
  await app.run(ProductActions.fetch(), ...PRODUCTS_LISTED);
  expect(await app.rows('ProductTaxes')).toHaveLength(3);
  // The first product had one default tax, so the next list must reduce the links from 3 to 2
  // without any explicit deletion.
  bakery().products[0].defaultTaxes = [];
  await app.run(ProductActions.fetch(), ...PRODUCTS_LISTED);
  expect(await app.rows('ProductTaxes')).toHaveLength(2);
});

test('a new product whose response is lost joins the catalogue and the invoice once', async () => {
  const app = await start();
  service.control.fail({ contains: 'createOrUpdateProduct', times: 1, loseAnswer: true });
  await app.run(
    ProductActions.updateProduct({ productName: 'Tart', productPrice: 4, quantity: 2 }),
    ProductActions.UPDATE_ITEMS_SUCCESS,
    ProductActions.UPDATE_PRODUCT_FAIL,
  );
  // The product joins the open invoice with the quantity the user gave, and the catalogue check
  // below shows that the lost answer did not lead to a second Tart.
  expect(app.getState().invoices.invoiceItems).toMatchObject([{ name: 'Tart', price: 4, quantity: 2 }]);
  expect(bakery().products.filter(({ productName }) => productName === 'Tart')).toHaveLength(1);
});

test('a product that arrives after the editor has closed joins no invoice', async () => {
  const app = await start();
  app.dispatch(ProductActions.updateProduct({ productName: 'Tart', productPrice: 4, quantity: 2 }));
  // Dispatched right after the product, before its answer can arrive, as when the user closes the
  // editor at once.
  app.dispatch(InvoiceActions.resetUpdatedInvoice());
  // No products have been fetched yet, so the first row in this table shows that the new product
  // has arrived. One more quiet wait lets a late addition to the invoice show itself.
  while ((await app.rows('Products')).length === 0) await untilQuiet(service);
  await untilQuiet(service);
  expect(app.getState().invoices.invoiceItems).toBeNull();
});

test('the list of quotes keeps the items and notes that a single quote brought', async () => {
  const app = await start();
  // The single quote is fetched first because only its query selects notes and items. The list
  // that follows lacks both and must leave the stored ones alone.
  await app.run(QuoteActions.fetchById(312), QuoteActions.LIST_BY_ID_SUCCESS);
  await app.run(QuoteActions.fetch(CONTACT), QuoteActions.LIST_REMOTE_SUCCESS);
  const quote = (await app.rows('Quotes')).find(({ quoteId }) => quoteId === 312)!;
  expect([quote.notes, await quote.items.fetchCount()]).toEqual(['Lemon and elderflower.', 3]);
});
