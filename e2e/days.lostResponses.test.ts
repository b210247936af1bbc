/*
 * Checks that the app neither loses nor doubles a record when the response to a request doesn't
 * arrive. A route in the browser stands between app and service: a test puts a piece of text in
 * `lost` just before an action, and the first request that contains it is carried out but looks
 * failed to the app. `isCutOff` makes the other requests on that route fail without reaching the
 * service. The tests then compare what the user is told with the number of records in the service.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { Modals } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { ABBY, addAbby, notesOf } from './serviceRecords.ts';
import { drive, press, reach, readRows, tab, until, untilStill } from './steps.ts';
import { workflowsOf } from './workflows.ts';

// One day, in order. The service does all that it is asked, but the phone often doesn't hear of it.

const NOTE = 'Prefers lemon icing';

let session: Session;
let page: Page;
/** The next request that contains this text reaches the service, but its response is lost. */
let lost: string | null = null;
/**
 * While this is true, requests on the route are aborted before they reach the service. The one
 * that matches `lost` is the exception and is still delivered.
 */
let isCutOff = false;

const { emailBody, see, seeSnackbar, tap } = controlsOf(() => page);
const { addInvoiceLine, addNote, chooseFromRecordMenu, openRecord, showNextMonth } = workflowsOf(() => page);
const bakery = () => bakeryOf(session.service);
const invoices = () => [...bakery().invoices.values()].filter(({ contactId }) => contactId === ABBY.id);
const emails = () => bakery().emails.filter(({ contactId }) => contactId === ABBY.id);

before(async () => {
  session = await openSignedIn({
    size: 8,
    prepare: (service) => {
      addAbby(bakeryOf(service));
      bakeryOf(service).details.accountConfig!.editionName = 'Orva Mobile Edition';
    },
  });
  page = session.page;
  // Cut in the browser: after a connection that the service drops, the browser would repeat the request itself.
  await session.context.route(/\/(graphql|obl\/)/, async (route) => {
    const request = route.request();
    // Address and body are searched as one text, so `lost` can be the name of an operation in the
    // body or a part of the path.
    const isLost = lost !== null && `${request.url()} ${request.postData()}`.includes(lost);
    if (isLost) {
      // Cleared before the request is awaited, so a repeat that comes in the meantime is not lost
      // as well.
      lost = null;
      // Lets the service do its work. The response is dropped, since the route ends in an abort
      // below.
      await route.fetch();
    }
    return isLost || isCutOff ? route.abort() : route.continue();
  });
});
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('a note is added, and an invoice is saved as one draft', async () => {
  await openRecord(ABBY.name);
  lost = 'UpdateOrCreateNote';
  await addNote(NOTE);
  await seeSnackbar('Your note has been added.');
  // The list has one entry, so a repeat after the lost response has not added the note twice.
  assert.deepEqual(notesOf(bakery(), ABBY.id), [NOTE]);

  await chooseFromRecordMenu('invoice');
  await tap('Send your first mobile invoice');
  await addInvoiceLine('Sourdough loaf');
  lost = 'createOrUpdateInvoice';
  await press(page, 'Next');
  await see('Abby will be invoiced for $8.75');
  assert.equal(invoices().length, 1);
});

test('an e-mail seems to have failed; after a restart it comes back, and is not sent again', async () => {
  await tap('Email it');
  await reach(page, Modals.EMAIL_FORM);
  await emailBody().press('Control+End');
  await page.keyboard.type(' See you soon');
  lost = 'sendEmail';
  // Together with `lost`, this delivers the e-mail once and stops whatever the app tries next. The
  // service then has one e-mail, while the user is told of a failure and the invoice is still a
  // draft.
  isCutOff = true;
  await press(page, 'Send');
  await seeSnackbar('Your email could not be sent.');
  assert.deepEqual([emails().length, invoices()[0].status], [1, 'DRAFT']);
  // The helpers ask for `page` at each use, so this assignment is enough to make them work on the
  // restarted app.
  page = await session.killAndRestart();
  isCutOff = false;

  await openRecord(ABBY.name);
  await press(page, 'Email');
  await emailBody().getByText('See you soon').waitFor();
  await session.shot('day-unsent-email');
  await press(page, 'Send');
  await seeSnackbar('Your email has been sent.');
  await until('the new status', () => invoices()[0].status === 'SENT');
  // The second Send is reported as a success, yet the count stays at 1.
  assert.equal(emails().length, 1);
});

test('an appointment is booked and listed', async () => {
  // Taken before the booking, so that appointments already in the service don't matter and the
  // check is for exactly one more.
  const count = bakery().appointments.size;
  // The app's row has its own `id` beside the service's `contactId`. It is found by the latter,
  // but the booking screen is opened with the former.
  const contact = (await readRows(page, 'Contacts')).find(({ contactId }) => contactId === ABBY.id)!;
  const type = bakery().appointmentTypes.find(({ title }) => title?.startsWith('Cake tasting'))!;
  await drive(page, 'navigation', 'navigate', Modals.BOOK_APPOINTMENT, {
    bookingLink: type.bookingLink,
    contactId: contact.id,
  });
  await showNextMonth();
  await page.getByTestId('booking-slot').first().click();
  await untilStill(page);
  lost = 'bookAppointment';
  await press(page, 'Confirm');
  await seeSnackbar(/^Cake tasting with .* is scheduled\.$/);
  await see('Cake tasting | 60 minutes');
  assert.equal(bakery().appointments.size, count + 1);
});

test('a greeting is uploaded once and chosen', async () => {
  await drive(page, 'permissions', 'set', 'microphone', 'granted');
  await page.reload();
  await tab(page, 'Settings').click();
  await tap('My business line');
  await tap('Voicemail greetings');
  await tap('Add a custom voicemail greeting');
  await press(page, 'Tap to record your voicemail greeting');
  // Waits for one to nine seconds on the counter: '(0:01)' matches and '(0:00)' doesn't, so Stop
  // is not pressed on an empty recording.
  await see(/^\(0:0[1-9]\)$/);
  await press(page, 'Stop');
  // The question mark limits the match to a request with a query after this name, so one to the
  // bare path doesn't use up the loss.
  lost = 'voicemail-greetings?';
  await press(page, 'Save');
  await page.getByRole('radio', { name: 'Use Custom greeting 1', checked: true }).waitFor();
  // Choosing the greeting is a change of its own after the upload, and the line keeps 'default'
  // until it arrives.
  await until('the choice', () => bakery().line.details!.voicemailGreetingId !== 'default');
  // A second upload of the same recording would make it three.
  assert.equal(bakery().greetings.length, 2);
});
