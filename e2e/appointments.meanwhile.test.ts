/*
 * Drives booking and the agenda in a browser while something changes meanwhile: an upload is held
 * back, a day fills up, a contact is deleted, the connection fails, a client books or the date
 * moves on. The tests share one session and page, and what they change at the service stays for
 * the next, which is why two of them delete an appointment at their end. Failure rules are cleared
 * after each test, and page errors are checked once, after the session has closed.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { RouteNames } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import {
  dispatch,
  drive,
  press,
  readRows,
  refreshContactsUntil,
  tab,
  until,
  untilStill,
  type Row,
} from './steps.ts';
import { workflowsOf } from './workflows.ts';

let session: Session;
let page: Page;

/**
 * The page is handed over as a function because it is first assigned in the before hook, after
 * this line has run.
 */
const { seeSnackbar, textWith } = controlsOf(() => page);
const { showNextMonth } = workflowsOf(() => page);
const rows = (content: string) =>
  page.getByTestId('agenda-appointment').filter({ hasText: content, visible: true });
const slots = () => page.getByTestId('booking-slot').filter({ visible: true });
/**
 * A Map keeps insertion order, so an index equal to an earlier length points at the first
 * appointment added since.
 */
const atService = () => [...bakeryOf(session.service).appointments.values()];

async function startBooking(type: string): Promise<void> {
  await page.getByTestId('testid-appointments-tab-id').click();
  await tab(page, 'Invite').click();
  await textWith(new RegExp(`^${type} \\| \\d+ min$`)).click();
  await textWith('Book now').click();
  await textWith('Select a contact').waitFor();
}

async function addContact(firstName: string): Promise<void> {
  await textWith('Add contact').click();
  await page.getByTestId('first-name').fill(firstName);
  await page.getByTestId('EMAIL1').fill(`${firstName.toLowerCase()}@example.com`);
  await press(page, 'Save');
}

before(async () => {
  session = await openSignedIn({ size: 20 });
  page = session.page;
  // startBooking and addContact have no step that closes a first-use screen, so both actions are
  // dispatched before either helper runs.
  await dispatch(page, { type: 'APP_FTU_APPOINTMENTS' });
  await dispatch(page, { type: 'MANUAL_ADD_CONTACT_FIRST_TIME_USE' });
});
afterEach(() => session.service.control.clear());
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('a contact who is added on the way is asked for the place, and booked once uploaded', async () => {
  const count = atService().length;
  // The test holds the resolver itself, so it decides when the upload may succeed: after Confirm
  // has been pressed and the page has come to rest.
  const { promise: isBooking, resolve: upload } = Promise.withResolvers<void>();
  session.service.control.fail({ contains: 'updateOrCreateContactV2', until: isBooking });
  await startBooking('Callback');
  await addContact('Nadia');
  const phone = page.getByPlaceholder("Contact's phone number");
  await phone.fill('5035550199');
  await phone.press('Enter');
  await press(page, 'Next');
  await showNextMonth();
  await slots().first().click();
  await press(page, 'Confirm');
  // A booking that doesn't wait for the contact's upload would be sent now.
  await untilStill(page);
  upload();
  await seeSnackbar('Callback with Nadia is scheduled.');
  const { id, contactId, location } = await until('the booking', () => atService()[count]);
  assert.equal(bakeryOf(session.service).contacts.get(contactId!)?.givenName, 'Nadia');
  assert.equal(location, '(503) 555-0199');
  // It can be tomorrow, whose agenda is read below.
  bakeryOf(session.service).appointments.delete(id!);
});

test('a day that has filled up meanwhile is left with a word, and the confirmation names the next', async () => {
  await startBooking('Cake tasting');
  await textWith(/@/).first().click();
  // This month may have no other free day.
  await showNextMonth();
  // After the month's last free day the calendar would move on to another month.
  const day = page.getByTestId('calendar-day:available').filter({ visible: true }).first();
  // The label is read before the click because the locator is evaluated anew on each use; once
  // this day is full, it would match a different one.
  const label = (await day.getAttribute('aria-label'))!;
  const { appointments } = bakeryOf(session.service);
  const date = new Date(label);
  // The copy lasts 86,400,000 ms, which is 24 hours from the date in the label, and leaves that
  // day without a free slot. The calendar was drawn before and still offers it.
  appointments.set('full', {
    ...appointments.get('appointment-1')!,
    id: 'full',
    startDate: date.toISOString(),
    endDate: new Date(+date + 86_400_000).toISOString(),
  });
  await day.click();
  await textWith(/^No free times left on /).waitFor();
  await slots().first().click();
  await session.shot('appointments-full-day');
  // Both locators must match the same element: the day that was clicked, now marked as
  // unavailable.
  await page.getByRole('button', { name: label }).and(page.getByTestId('calendar-day:unavailable')).waitFor();
  appointments.delete('full');
});

test('the appointments of a contact whom a colleague deletes say so, and do not load forever', async () => {
  await page.reload();
  await page.getByRole('tab').first().waitFor();
  const { contacts } = bakeryOf(session.service);
  // Takes a contact to whom no appointment at the service refers.
  const id = [...contacts.keys()].find((key) => !atService().some(({ contactId }) => contactId === key))!;
  const findRow = (rows: Row[]) => rows.find(({ contactId }) => contactId === id);
  const row = await until('the contact', async () => findRow(await readRows(page, 'Contacts')));
  contacts.delete(id);
  await refreshContactsUntil(page, 'the deletion', (rows) => !findRow(rows));
  // The route takes the row's own id, whereas the row was found by contactId, the key at the
  // service.
  await drive(page, 'navigation', 'navigate', RouteNames.CONTACT_APPOINTMENTS, { contactId: row.id });
  await textWith(/this contact was deleted/).waitFor();
});

test('without a connection the times can be fetched again, and are when it is back', async () => {
  await page.reload();
  session.service.control.fail({ contains: 'availableDaysList', drop: true });
  await startBooking('Baking lesson');
  await textWith(/@/).first().click();
  await press(page, 'Try again');
  await textWith('Try again').waitFor();
  await session.shot('appointments-no-times');
  await drive(page, 'network', 'setConnected', false);
  // The failure is lifted while the app counts as offline, so the slots must come from the
  // connection's return and not from another press.
  session.service.control.clear();
  await drive(page, 'network', 'setConnected', true);
  await slots().first().waitFor();
});

test('the open agenda shows what a client books and cancels', async () => {
  await page.reload();
  await page.getByTestId('testid-appointments-tab-id').click();
  await tab(page, 'My Schedule').click();
  await rows('Flour delivery').waitFor();
  const email = 'new.client@example.com';
  session.service.play('A client books the next free slot', {
    bookingLink: 'harborbakery-order-call',
    email,
  });
  // Nothing reloads or pulls between the client's action and this wait, so the open agenda has to
  // update by itself.
  await rows(email).waitFor();
  session.service.play('The client cancels the newest booking', {});
  await rows(email).waitFor({ state: 'detached' });
});

test('the next morning the agenda has moved on to the new day', async () => {
  const today = new Date();
  // The Date constructor carries an overflowing day into the next month, so this also works on the
  // 31st.
  const tomorrow = new Date(today.getFullYear(), today.getMonth(), today.getDate() + 1, 9, 30);
  await page.clock.install();
  await page.reload();
  await page.getByTestId('testid-appointments-tab-id').click();
  await tab(page, 'My Schedule').click();
  await textWith('Nothing scheduled').waitFor();
  // The clock jumps while the app is in the background, so the new day has to be noticed on its
  // return.
  await drive(page, 'appState', 'set', 'background');
  await page.clock.setSystemTime(tomorrow);
  await drive(page, 'appState', 'set', 'active');
  // At 9:30 an appointment at 10:00 is 30 minutes away, or 29 once the clock has run on a little.
  await textWith(/^Starts in (29|30) min$/).waitFor();
  await untilStill(page);
  await session.shot('appointments-next-morning');
  assert.equal(await page.getByText('Nothing scheduled').count(), 0);
});
