/*
 * Follows one invoice from a new record through its text, the customer's view and a part payment
 * to paid, and then starts the closed app from a payment's push. The customer's side is played
 * outside the app, by fetching the link in the text and by events in the service, and the app
 * hears of it through notifications that the tests tap. The invoice of the first test is used up
 * to the last one, so the order of the tests is fixed.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { ABBY, addAbby, textsSentTo } from './serviceRecords.ts';
import { drive, press, reach, until } from './steps.ts';
import { workflowsOf } from './workflows.ts';

// One day, in order: each test goes on from the screen that the one before has left.

let session: Session;
let page: Page;

const { goBack, see, tap, tapNotification } = controlsOf(() => page);
const { activityCard, addInvoiceLine, bubble, chooseFromRecordMenu, openRecord } = workflowsOf(() => page);
const bakery = () => bakeryOf(session.service);
/**
 * Reads the map at each call, so a wait on a status sees the current record. The tests use index 0
 * and so rely on her having no other invoice.
 */
const invoices = () => [...bakery().invoices.values()].filter(({ contactId }) => contactId === ABBY.id);
/**
 * The amount is a text: a number such as '5', or 'all' for what is left. It can be called only
 * after the first test has made the invoice, since `invoices()[0]` is undefined before.
 */
const pay = (amount: string) =>
  session.service.play('A customer pays an invoice', { invoice: String(invoices()[0].id), amount });

before(async () => {
  session = await openSignedIn({
    size: 8,
    prepare: (service) => {
      addAbby(bakeryOf(service));
      bakeryOf(service).details.accountConfig!.editionName = 'Orva Mobile Edition';
    },
  });
  page = session.page;
  // Later tests wait for pushes, so a token has to be registered before they begin. A size of 0
  // keeps the wait going.
  await until('the registration', () => bakery().pushTokens.size);
});
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('an invoice is made on the record of a customer and sent as her first text', async () => {
  await openRecord(ABBY.name);
  await chooseFromRecordMenu('invoice');
  await tap('Send your first mobile invoice');
  await addInvoiceLine('Sourdough loaf');
  await press(page, 'Next');
  await see('Abby will be invoiced for $8.75');
  await tap('Text it');
  await reach(page, Modals.CONVERSATION);
  await see(`Invoice #${invoices()[0].id}`);
  await press(page, 'Send');
  await bubble('/invoice/harborbakery/').waitFor();
  await until('the new status', () => invoices()[0].status === 'SENT');
  await goBack();
});

test('she opens the link in the text, and the push shows the invoice as viewed', async () => {
  // The link runs from 'http' to the next white space, and the first element of the match is the
  // whole of it. Fetching it from the test stands for the customer's browser, and the app's page
  // is not involved.
  const [link] = /http\S+/.exec(textsSentTo(bakery(), ABBY.number)[0]!)!;
  assert.match(await (await fetch(link)).text(), /Sourdough loaf: 1 x \$8\.75/);
  await tapNotification('was viewed');
  await reach(page, RouteNames.CONTACT_MONEY_DETAIL);
  await see('Viewed');
});

test('she pays a part while the invoice is open, then the rest; the push shows it as paid', async () => {
  // Of $8.75, the first payment leaves $3.75 due and the second settles that. Nothing is awaited
  // between them, so the open screen has to end up at $0.00 after two changes in quick succession.
  pay('5');
  pay('all');
  await tapNotification('was paid');
  await see('Paid');
  await see('$0.00');
  await session.shot('day-invoice-paid');
});

test('the push of a payment also starts the closed app on the invoice', async () => {
  await drive(page, 'notifications', 'closeApp');
  session.service.play('A customer pays an invoice', { invoice: '2044' });
  // The wait for the load starts before the tap, because the event could otherwise pass before
  // anyone listens for it.
  await Promise.all([page.waitForEvent('load'), tapNotification('View Invoice')]);
  await reach(page, RouteNames.CONTACT_MONEY_DETAIL);
  await see('Paid');
});

test('her record shows the payment; the service has one invoice and one text', async () => {
  await openRecord(ABBY.name);
  await activityCard('money', 'Paid').waitFor();
  // The single row also proves that no second invoice was made on the way.
  assert.deepEqual(
    invoices().map(({ status, total, totalDue }) => [status, total, totalDue]),
    [['PAID', 8.75, 0]],
  );
  assert.equal(textsSentTo(bakery(), ABBY.number).length, 1);
});
