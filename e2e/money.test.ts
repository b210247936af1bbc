/*
 * Follows a contact's quotes and invoices through list, editor, payment, sending and deletion,
 * comparing what the page shows with what the service holds. All tests share one signed-in session
 * and run in order: new invoices are numbered from 2047 on, and later tests use invoices and open
 * screens that earlier ones left. Moving, skipping or adding a test that saves an invoice
 * therefore shifts the numbers expected after it. Faults are set on the service for a limited
 * number of requests, so the next attempt goes through.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { Modals } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { dispatch, drive, getState, press, readRows, tab, until, untilStill } from './steps.ts';
import { workflowsOf } from './workflows.ts';

let session: Session;
let page: Page;

/**
 * The helpers take a function because the page is assigned only in the before hook, after this
 * line has run.
 */
const { button, goBack, see, tap } = controlsOf(() => page);
const { addInvoiceLine } = workflowsOf(() => page);
const bakery = () => bakeryOf(session.service);
/**
 * Newest means added last, as the values come in insertion order. It is looked up at each call, so
 * call it after the save has shown its result.
 */
const newestInvoice = () => [...bakery().invoices.values()].at(-1)!;
/**
 * This changes only what the app believes about its connection; the service stays reachable.
 */
const setOnline = (isNetworkConnected: boolean) =>
  dispatch(page, { type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected });

async function startInvoice(): Promise<void> {
  await press(page, 'Add an invoice');
  await tap('Add an invoice');
}

before(async () => {
  session = await openSignedIn({
    prepare: (service) => {
      const { contacts, details } = bakeryOf(service);
      // The tests look for this first name in the app's sentences, such as the one saying who will
      // be invoiced.
      Object.assign(contacts.get(1001)!, { givenName: 'Abby', familyName: 'Aaron' });
      details.accountConfig!.editionName = 'Orva Mobile Edition';
    },
  });
  page = session.page;
  await tab(page, 'Contacts').click();
  await page.locator('[data-testid^=contactsRecyclerItem]').getByText('Abby Aaron').click();
  await tap('Money');
});
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('the list and the details show the service’s sums, and looking changes nothing', async () => {
  await see('$1,265.63, Quote #312');
  await session.shot('money-list');
  await tap('$1,265.63, Quote #312');
  await see('Lemon and elderflower.');
  await see('Send confirmation');
  await session.shot('money-quote');
  await goBack();
  await tap('$1,322.63, Invoice #2043');
  // The sums belong together: 1,222.00 and 100.63 make the 1,322.63 of the list, and taking off
  // 420.00 leaves 902.63.
  for (const amount of ['$1,222.00', '$100.63', '$420.00', '$902.63']) await see(amount);
  await session.shot('money-invoice');
  await press(page, 'Edit');
  await see('Send your first mobile invoice');
  await session.shot('money-explainer');
  await tap('Send your first mobile invoice');
  await see('$57.00');
  await session.shot('money-editor-stored');
  // Kept to compare after the items list has been opened and closed, which must not alter the
  // stored lines.
  const lines = (await getState(page)).invoices.invoiceItems;
  await press(page, 'Add a line item');
  await see('Sourdough loaf');
  await session.shot('money-items-stored');
  await press(page, 'Done');
  await button('Next').waitFor();
  assert.deepEqual((await getState(page)).invoices.invoiceItems, lines);
  await press(page, 'Cancel');
  await see('Invoice number');
  // This looks at the requests of the whole session so far, so it holds only while no earlier test
  // saves an invoice.
  assert.ok(!session.service.control.requests.some(({ body }) => body.includes('createOrUpdateInvoice')));
  await goBack();
});

test('a new invoice adds up everywhere, and double taps and going back make only one', async () => {
  await startInvoice();
  await press(page, 'Add a line item');
  await tap('Birthday cake');
  await page.getByTestId('invoice-item-quantity').fill('3');
  await page.getByTestId('invoice-item-price').fill('60.10');
  // 3 times 60.10 is 180.30. The candles at .50 then bring it to 180.80.
  await see('Total $180.30');
  await press(page, 'Create new item');
  await page.getByTestId('edit-money-item-name').fill('Candles');
  await page.getByRole('textbox', { name: 'Price' }).last().fill('.50');
  await button('Select a sales tax').click();
  await tap('City tax (2.25%)');
  await session.shot('money-new-item');
  // The second click lands while the first is still being handled. The product count at the end
  // shows that only one item was created.
  await button('Done').dblclick();
  await see('Total $180.80');
  await session.shot('money-items');
  await press(page, 'Done');
  await tap('Due date');
  await tap('In 30 days');
  await see(/^In 30 days - /);
  await session.shot('money-editor');
  await button('Next').dblclick();
  await see('Abby will be invoiced for $192.53');
  await session.shot('money-payment');
  await tap('Preview what Abby will see');
  // The candles' 2.25% of 0.50 is 0.01125, shown as $0.01. With the other $11.72 that makes
  // $11.73, and added to 180.80 it gives $192.53.
  for (const amount of ['$11.72', '$0.01', '$180.80', '$11.73', '$192.53']) await see(amount);
  await session.shot('money-preview');
  await press(page, 'Cancel');
  await goBack();
  await see('Edit invoice');
  // Next is pressed a second time for an invoice that has been saved already, which must update it
  // and not create another.
  await press(page, 'Next');
  await see('Abby will be invoiced for $192.53');
  await tap('Send it');
  await press(page, 'Copy');
  await press(page, 'Done');
  await see('$192.53, Invoice #2047');
  // 2047 is the first free number, so a duplicate from the double click or the second Next would
  // show here as a higher one.
  assert.equal(newestInvoice().id, 2047);
  assert.equal(bakery().products.filter(({ productName }) => productName === 'Candles').length, 1);
  assert.match(
    await page.evaluate<string>('orvaHost.share.shared[0]'),
    /^Hi Abby, .*\/invoice\/harborbakery\/2047$/,
  );
});

test('offline or refused, the editor stays with what was entered, and the draft is saved afterwards', async () => {
  await startInvoice();
  await addInvoiceLine('Sourdough loaf');
  await page.getByPlaceholder('Thank you for your business!').fill('Sliced');
  await setOnline(false);
  await press(page, 'Cancel');
  await press(page, 'Save draft');
  await see('Please check your network connection');
  await setOnline(true);
  // The refusal counts for one request only, so Next uses it up and the later draft goes through.
  session.service.control.fail({ contains: 'createOrUpdateInvoice', errorStatus: 400, times: 1 });
  await press(page, 'Next');
  await see(/^Oh no!/);
  await session.shot('money-refused');
  assert.ok(await button('Done').isDisabled());
  await goBack();
  await press(page, 'Cancel');
  await press(page, 'Save draft');
  await see('$8.75, Invoice #2048');
  // The note was typed before both failures, so finding it at the service shows that neither of
  // them lost the entry.
  assert.equal(newestInvoice().notes, 'Sliced');
});

test('an open invoice that another contact’s fetch removed is fetched again, and so is the list', async () => {
  await tap('$1,322.63, Invoice #2043');
  await see('$902.63');
  await dispatch(page, { type: 'FETCH_INVOICES', contact: { contactId: 1003 } });
  // Fetching for contact 1003 replaces the stored rows. 2043 may be among them because the open
  // screen fetches it again, while the other invoices of this contact have to go.
  await until('the replacement', async () =>
    (await readRows(page, 'Invoices')).every(({ invoiceId }) => [2043, 2046].includes(Number(invoiceId))),
  );
  await see('$902.63');
  await press(page, 'Edit');
  await see('Edit invoice');
  await press(page, 'Cancel');
  await goBack();
  await see('$83.69, Invoice #2044');

  // The list is open now, and has to stay.
  const { requests } = session.service.control;
  // Emptied in place, so the constant still refers to the list polled below and earlier requests
  // cannot satisfy the wait.
  requests.length = 0;
  await dispatch(page, { type: 'FETCH_INVOICES', contact: { contactId: 1003 } });
  // The s flag lets the dot cross line breaks between the contact's id and the query name.
  await until('the fetch of this list', () => requests.some(({ body }) => /1001.*invoiceList/s.test(body)));
  await see('$83.69, Invoice #2044');
});

test('an invoice that is left while its save runs is still there when the save fails', async () => {
  const { control } = session.service;
  // The two seconds leave time to go back before the failure arrives, so it meets an editor that
  // is already in use again.
  control.fail({ contains: 'createOrUpdateInvoice', delayMs: 2000, status: 500, times: 1 });
  await startInvoice();
  await addInvoiceLine('Sourdough loaf');
  await press(page, 'Next');
  await goBack();
  await press(page, 'Cancel');
  await press(page, 'Save draft');
  await see('$8.75, Invoice #2049');
  assert.equal(newestInvoice().id, 2049);
});

test('a price that is corrected while its invoice is saved is the one that is billed', async () => {
  const price = page.getByTestId('invoice-item-price');
  // No error status is given, so this save succeeds, only late. That leaves 1.5 seconds to correct
  // the price while the old one is on its way.
  session.service.control.fail({ contains: 'createOrUpdateInvoice', delayMs: 1500, times: 1 });
  await startInvoice();
  await press(page, 'Add a line item');
  await tap('Birthday cake');
  await price.fill('11500');
  await press(page, 'Done');
  await press(page, 'Next');
  await goBack();
  await press(page, 'Add a line item');
  await price.fill('1150');
  // The late answer has to be in before going on, since it is what could put 11500 back over the
  // corrected price.
  await until('the end of the save', async () => (await getState(page)).invoices.updateInvoicesLoaded);
  await press(page, 'Done');
  await press(page, 'Next');
  // A sum based on 11,500 has two digits before the comma, so it cannot match this pattern.
  await see(/^Abby will be invoiced for \$1,/);
  await press(page, 'Done');
  // Invoices hold lines of other types as well. Comparing the whole list of prices also shows that
  // there is just one product line.
  const lines = newestInvoice().items!.filter(({ type }) => type === 'Product');
  assert.deepEqual(
    lines.map((line) => line.price),
    [1150],
  );
});

test('an invoice is deleted from its menu', async () => {
  // This is the draft that the offline test saved.
  await tap('$8.75, Invoice #2048');
  await press(page, 'Overflow menu');
  await session.shot('money-menu');
  await button('Delete').click();
  await until('the deletion', () => !bakery().invoices.has(2048));
  // Invoice 2049 shows the same sum, so the number must be part of the pattern.
  await page.getByRole('button', { name: /^\$8.75, Invoice #2048/ }).waitFor({ state: 'detached' });
});

test('a swipe deletes an invoice, and a refusal is reported', async () => {
  const row = page.getByRole('button', { name: /^\$83.69, Invoice #2044/ });
  // The row's position is measured once and used for every mouse step, so the list must have
  // stopped moving.
  await untilStill(page);
  const { y } = (await row.boundingBox())!;
  await page.mouse.move(350, y + 20);
  await page.mouse.down();
  // The steps spread the 290 pixels over ten moves, so the app sees a drag and not a single jump.
  await page.mouse.move(60, y + 20, { steps: 10 });
  await page.mouse.up();
  await untilStill(page);
  await session.shot('money-swipe');
  session.service.control.fail({ contains: 'deleteInvoice', errorStatus: 400, times: 1 });
  await page.mouse.click(350, y + 20);
  await see(/^Oh no!/);
  // There is no second swipe: the row has to stay open after the refusal, so that the same spot
  // deletes it now.
  await page.mouse.click(350, y + 20);
  await row.waitFor({ state: 'detached' });
  assert.ok(!bakery().invoices.has(2044));
});

/**
 * Asks the service's own record and not the app's. An invoice that is missing there counts as not
 * sent yet.
 */
const untilSent = (id: number) => until('the new status', () => bakery().invoices.get(id)?.status === 'SENT');

/** Begins at the invoice button of a composer and ends back there. */
async function addInvoiceFromComposer(): Promise<number> {
  await press(page, 'Create an invoice');
  await addInvoiceLine('Sourdough loaf');
  await press(page, 'Next');
  // The first Next starts the save, and waiting for the sum makes sure the new invoice is there
  // before its id is read.
  await see('Abby will be invoiced for $8.75');
  await press(page, 'Next');
  return newestInvoice().id!;
}

test('an invoice that was e-mailed is shown as sent, at the latest by Retry', async () => {
  // Only marking the invoice as sent fails, and only once, so the e-mail itself goes out and Retry
  // can finish the rest.
  session.service.control.fail({ contains: 'setInvoiceToSent', errorStatus: 500, times: 1 });
  await tap('$107.47, Invoice #2045');
  await press(page, 'Overflow menu');
  await tap('Send invoice via email');
  await button('Send').waitFor();
  await untilStill(page);
  await session.shot('money-email');
  await press(page, 'Send');
  await see('The invoice could not be marked as sent');
  await press(page, 'Retry');
  await untilSent(2045);
  await untilStill(page);
  await goBack();
  // Looking for the label inside this row keeps other sent invoices from matching. The click opens
  // the invoice, which is where the next test begins.
  await page
    .getByRole('button', { name: /^\$107.47, Invoice #2045/ })
    .getByText('Sent')
    .click();
  await session.shot('money-sent');
});

test('an invoice that was begun in the e-mail composer is sent from it', async () => {
  await press(page, 'Overflow menu');
  await tap('Send invoice via email');
  // The composer was opened for invoice 2045, which is sent already, so the check below has to use
  // the id of the new one.
  const id = await addInvoiceFromComposer();
  await untilStill(page);
  await session.shot('money-email-open');
  await press(page, 'Send');
  await untilSent(id);
});

test('an invoice that was begun in the conversation is sent from it', async () => {
  await press(page, 'Overflow menu');
  await tap('Send invoice via text');
  await tap('Mobile');
  await see('Invoice #2045');
  await session.shot('money-text');
  await press(page, 'Send');
  const id = await addInvoiceFromComposer();
  await see(`Invoice #${id}`);
  await session.shot('money-text-open');
  await press(page, 'Send');
  await untilSent(id);
  // The link is only a part of the message, so a pattern is used, built at run time because the id
  // is not known beforehand.
  await see(new RegExp(`/invoice/harborbakery/${id}`));
});

test('with 1,000 products the items list mounts only the rows in sight, and keeps what was typed', async () => {
  // The products go straight into the service's data. The composer left open by the test before is
  // where the new invoice starts.
  for (let number = 1; number <= 1000; number += 1)
    bakery().products.push({ id: 5000 + number, productName: `Bun ${number}`, productPrice: 2 });
  await press(page, 'Create an invoice');
  await press(page, 'Add a line item');
  await see('Bun 1000');
  await untilStill(page);
  await tap('Bun 1000');
  await page.getByTestId('invoice-item-quantity').fill('3');
  await see('Total $6.00');
  await session.shot('money-items-many');
  assert.ok((await page.getByRole('checkbox', { name: /^Bun/ }).count()) < 100);
  await page.mouse.wheel(0, -200_000);
  await see('Sourdough loaf');
  // The field must really be gone. Only then does the 3 found after scrolling back prove that the
  // quantity is kept outside the row.
  await page.getByTestId('invoice-item-quantity').waitFor({ state: 'detached' });
  await page.mouse.wheel(0, 200_000);
  assert.equal(await page.getByTestId('invoice-item-quantity').inputValue(), '3');
});

test('the next morning an open invoice no longer counts its due date from the day before', async () => {
  const dueDate = page.getByTestId('edit-invoice-due-date');
  // Installed before the reload, so the app runs on the controlled clock from its first line.
  // Nothing after this test has to live with that clock.
  await page.clock.install();
  await page.reload();
  await tab(page, 'Contacts').waitFor();
  await dispatch(page, { type: 'APP_PAYMENTS_FTU' });
  await drive(page, 'navigation', 'navigate', Modals.EDIT_MONEY);
  await dueDate.getByText(/^In 7 days - /).waitFor();
  const tomorrow = new Date();
  // setDate carries over at the end of a month, so the 31st plus one becomes the 1st.
  tomorrow.setDate(tomorrow.getDate() + 1);
  await drive(page, 'appState', 'set', 'background');
  // Setting the time moves the date without firing timers, so the app can notice the new day when
  // it becomes active again.
  await page.clock.setSystemTime(tomorrow);
  await drive(page, 'appState', 'set', 'active');
  await dueDate.getByText(/^In 7 days - /).waitFor({ state: 'detached' });
});
