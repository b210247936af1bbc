/*
 * Walks through appointments in a browser, from the first visit, the agenda and booking to
 * canceling, reminders and an account without types, and compares the screens with what reached
 * the service. The tests run in order on one session and build on each other: the first closes the
 * explainer that would otherwise stand in the way of later ones. The time zone tests and the last
 * test replace the session and assign the same two variables, which the helpers read at each call.
 * Many steps wait for the page to be still before they click or measure.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { dispatch, press, pullToRefresh, tab, until, untilStill } from './steps.ts';
import { workflowsOf } from './workflows.ts';

/**
 * Without a name the number has to identify the contact. A search for 555016 must find it despite
 * the hyphens, since its digits 5035550163 contain that run.
 */
const NAMELESS = {
  givenName: null,
  familyName: null,
  phoneNumbers: [{ number: '503-555-0163 #12', field: 'PHONE1', type: 'mobile' }],
};

let session: Session;
let page: Page;

/**
 * The functions read the variable at each call, so these controls keep working after a test has
 * replaced the page.
 */
const { answerAlert, seeSnackbar, textWith } = controlsOf(() => page);
const { showNextMonth } = workflowsOf(() => page);
const rows = (content: string) =>
  page.getByTestId('agenda-appointment').filter({ hasText: content, visible: true });
const slots = () => page.getByTestId('booking-slot').filter({ visible: true });
const atService = () => [...bakeryOf(session.service).appointments.values()];

async function openTab(name: 'Invite' | 'My Schedule'): Promise<void> {
  await page.getByTestId('testid-appointments-tab-id').click();
  await tab(page, name).click();
  await untilStill(page);
}

/**
 * Ends on the contact selection, where pickContact or adding a contact continues. The explainer
 * must have been dismissed before, as no step here closes it.
 */
async function startBooking(type: string): Promise<void> {
  await openTab('Invite');
  await textWith(new RegExp(`^${type} \\| \\d+ min$`)).click();
  await textWith('Book now').click();
  await textWith('Select a contact').waitFor();
  await untilStill(page);
}

/**
 * The index counts contacts with at least one e-mail address, so the nameless contact, whose list
 * is empty, is passed over. The service's own record is returned for comparing ids. An index past
 * the end throws when the address is read.
 */
async function pickContact(index: number) {
  const contact = [...bakeryOf(session.service).contacts.values()].filter(
    ({ emailAddresses }) => emailAddresses?.length,
  )[index];
  const email = contact.emailAddresses![0].email!;
  await page.getByPlaceholder('Search').filter({ visible: true }).fill(email);
  await untilStill(page);
  await textWith(email).click();
  return contact;
}

/**
 * Returns the Confirm button unclicked, so that a test can first set up a failure or a delay, or
 * click it twice.
 */
async function selectFirstSlot(): Promise<Locator> {
  await slots().first().click();
  await untilStill(page);
  return page.getByRole('button', { name: 'Confirm' });
}

before(async () => {
  // Contact 1012 must exist at the service; it loses its name and e-mail addresses, and the
  // calendar test later gives it an address.
  const prepare = (service: Session['service']) =>
    Object.assign(bakeryOf(service).contacts.get(1012)!, { ...NAMELESS, emailAddresses: [] });
  session = await openSignedIn({ size: 40, prepare });
  page = session.page;
});
afterEach(() => session.service.control.clear());
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('the first visit explains appointments, and a type is shared through another app', async () => {
  await page.getByTestId('testid-appointments-tab-id').click();
  await textWith('Put Appointments to work on mobile').waitFor();
  await session.shot('appointments-explainer');
  await press(page, 'Close');
  await textWith('Invitee to call +1 (503) 555-0110').waitFor();
  await session.shot('appointments-invite');

  await textWith('Cake tasting | 60 min').click();
  await session.shot('appointments-invite-sheet');
  await textWith('Send link via other apps').click();
  await page
    .getByRole('alertdialog')
    .getByText(/https:\/\/\S+\/harborbakery-cake-tasting/)
    .waitFor();
  await answerAlert('Cancel');
});

test('the agenda opens on today, and a day of the calendar starts a booking', async () => {
  await openTab('My Schedule');
  const today = (await textWith('Nothing scheduled').boundingBox())!;
  // A row at 180 px passes; one at 640 px would mean that the agenda opened on some other day and
  // merely has today further down.
  assert.ok(today.y > 0 && today.y < 300, `today's row stands at ${today.y}`);
  await textWith(/Call \w+ at \(503\) 555-0177/).waitFor();
  await session.shot('appointments-agenda');

  await press(page, 'Calendar');
  await session.shot('appointments-calendar');
  await press(page, 'Next month');
  await untilStill(page);
  // On the 20th today's row would have the same name.
  const day = new Date().getDate() === 20 ? 21 : 20;
  // The space before and the comma after keep the number to the day of the month: 20 does not
  // match the start of a year such as 2026.
  await page.getByRole('button', { name: new RegExp(` ${day}, `) }).click();
  // Today is empty too, so the chosen day brings the number of such rows to two.
  await until('a second empty day', async () => (await page.getByText('Nothing scheduled').count()) === 2);
  await untilStill(page);
  await page.getByRole('button', { name: new RegExp(`^${day}.*Nothing scheduled`) }).click();
  // The day is kept although the contact first needs an e-mail address.
  await page.getByPlaceholder('Search').filter({ visible: true }).fill('555016');
  await textWith('503-555-0163 #12').waitFor();
  await session.shot('appointments-nameless-contact');
  await textWith('Add email').first().click();
  await page.getByTestId('EMAIL1').fill('orders@example.com');
  await press(page, 'Save');
  await textWith('Baking lesson with Maya Lindqvist').click();
  await press(page, 'Next');
  await slots().first().waitFor();
  const chosen = Number(await page.getByTestId('calendar-day:current').last().textContent());
  // For the 20th, both 20 and 21 are accepted as the day on which the calendar stands.
  assert.ok([day, day + 1].includes(chosen));
  // The next test goes on with this page without a reload, so the screens opened here are left one
  // by one. The last Back button is the one of the topmost screen.
  for (let step = 0; step < 3; step += 1) {
    await page.getByRole('button', { name: 'Back' }).last().click();
    await untilStill(page);
  }
});

test('a first booking is sent once, and its cancellation leads back to the contact', async () => {
  const count = atService().length;
  await startBooking('Cake tasting');
  await session.shot('appointments-book-contact');
  const contact = await pickContact(12);
  await showNextMonth();
  const confirm = await selectFirstSlot();
  await session.shot('appointments-book-time');
  // The answer takes a second, so the second click of the double click falls while the first
  // request is still under way.
  session.service.control.fail({ contains: 'bookAppointment', delayMs: 1000 });
  await confirm.dblclick();
  await seeSnackbar(/^Cake tasting with .* is scheduled\.$/);
  await textWith('Upcoming').waitFor();
  await session.shot('appointments-of-contact');
  // The whole list of new appointments is compared, so a second booking from the double click
  // would fail here, as would one for another contact.
  assert.deepEqual(
    atService()
      .slice(count)
      .map(({ contactId }) => contactId),
    [contact.id],
  );

  await textWith('Cake tasting | 60 minutes').click();
  await textWith('Navigate').waitFor();
  await session.shot('appointments-details');
  await press(page, 'Cancel');
  await answerAlert('Cancel appointment');
  await seeSnackbar('Appointment canceled');
  // The count from before the booking is reached again once the service has dropped the
  // appointment.
  await until('the cancellation', () => atService().length === count);
  await page.getByText('Upcoming').first().waitFor({ state: 'detached' });
});

test('a contact who is added on the way is the one who is booked', async () => {
  const count = atService().length;
  await startBooking('Order call');
  await textWith('Add contact').click();
  await press(page, 'Try it out');
  await page.getByTestId('first-name').fill('Nadia');
  await page.getByTestId('EMAIL1').fill('nadia@example.com');
  await press(page, 'Save');
  await showNextMonth();
  // The inner await yields the Confirm button, the outer one its click.
  await (await selectFirstSlot()).click();
  await seeSnackbar('Order call with Nadia is scheduled.');
  // Nothing is removed in between, so the new booking lands at the index that equals the former
  // count.
  const { attendees } = await until('the booking', () => atService()[count]);
  assert.equal(attendees![0].email, 'nadia@example.com');
  await textWith('Order call | 15 minutes').click();
  await textWith(/Nadia will call/).waitFor();
  // Anchored, so that the sentence about Nadia calling is not taken for the contact's name.
  await textWith(/^Nadia$/).click();
  await textWith('Contact info').waitFor();
  await session.shot('appointments-contact-info');
  await press(page, 'Close');
  await press(page, 'Send reminder');
  await session.shot('appointments-reminder');
  await textWith('Send a reminder via other apps').click();
  await page
    .getByRole('alertdialog')
    .getByText(/^Just a reminder from Harbor Street Bakery/)
    .waitFor();
  await answerAlert('Cancel');
});

test('a location is checked before it is booked, and a refused booking is reported', async () => {
  await startBooking('Callback');
  await pickContact(1);
  const phone = page.getByPlaceholder("Contact's phone number");
  await phone.fill('12345');
  await phone.press('Enter');
  // The field is emptied some time after Enter. Filling in the next number without this wait could
  // have it wiped as well.
  await until('the emptied field', async () => (await phone.inputValue()) === '');
  await phone.fill('5035550199');
  await phone.press('Enter');
  await session.shot('appointments-book-type');
  await press(page, 'Next');
  const confirm = await selectFirstSlot();
  session.service.control.fail({ contains: 'bookAppointment', errorStatus: 409 });
  await confirm.click();
  await seeSnackbar('The appointment could not be booked. Please try again.');
  // A refused request is recorded too, and its body shows that the typed 5035550199 was sent as
  // (503) 555-0199.
  assert.match(
    session.service.control.requests.find(({ body }) => body.includes('bookAppointment'))!.body,
    /"location":"\(503\) 555-0199"/,
  );
});

test('a swipe cancels an appointment, unless the service refuses', async () => {
  await openTab('My Schedule');
  // Drags the row 290 px to the left, then clicks at x = 350, where the swipe has uncovered its
  // button. The position is measured at each call because the row may have moved since the refused
  // attempt.
  const cancel = async () => {
    const box = (await rows('Venue visit').boundingBox())!;
    await page.mouse.move(350, box.y + 20);
    await page.mouse.down();
    await page.mouse.move(60, box.y + 20, { steps: 10 });
    await page.mouse.up();
    await session.shot('appointments-swipe');
    await page.mouse.click(350, box.y + 20);
    await answerAlert('Confirm');
  };
  // At the bottom the action button would cover the row's buttons.
  await rows('Venue visit').evaluate((row) => row.scrollIntoView({ block: 'center' }));
  await untilStill(page);
  // The rule applies once, so the first cancellation is refused and the same gesture then
  // succeeds.
  session.service.control.fail({ contains: 'DeleteAppointment', errorStatus: 500, times: 1 });
  await cancel();
  await seeSnackbar('The appointment could not be canceled. Please try again.');
  await cancel();
  await rows('Venue visit').waitFor({ state: 'detached' });
});

test('a pull fetches what a client has booked, and a past appointment is booked again', async () => {
  const { appointments } = bakeryOf(session.service);
  // The copy exists at the service alone, under an id and a location of its own, so the agenda
  // cannot show Pier 9 before it has fetched again.
  appointments.set('late', { ...appointments.get('appointment-1')!, id: 'late', location: 'Pier 9' });
  // Wheel events go to whatever lies under the mouse, so it has to be over the agenda before the
  // scroll to the top.
  await page.getByTestId('agenda').hover();
  await page.mouse.wheel(0, -5000);
  await untilStill(page);
  await pullToRefresh(page, rows('video.example.com/j/2'));
  await textWith('Loading past appointments...').waitFor();
  await session.shot('appointments-past');
  await rows('Pier 9').click();
  await textWith('Completed').waitFor();
  await session.shot('appointments-completed');
  await press(page, 'Book again');
  await slots().first().waitFor();
});

test('without the service the stored agenda is there after a restart', async () => {
  // Requests to this path are dropped and others still pass, so the page itself can reload while
  // its data has to come from storage.
  session.service.control.fail({ drop: true, path: '/graphql' });
  await page.reload();
  await openTab('My Schedule');
  await rows('Flour delivery').click();
  await textWith('Send reminder').waitFor();
  // A count does not wait, so it follows the wait for another button of the same screen.
  assert.equal(await page.getByRole('button', { name: 'Reschedule' }).count(), 0);
});

// One zone is 10 hours behind UTC and the other 12 or 13 ahead, so a date taken in the wrong zone
// would slip to a neighboring day in one direction or the other.
for (const timezoneId of ['Pacific/Honolulu', 'Pacific/Auckland']) {
  test(`in ${timezoneId} the slot that is booked is the one that was shown`, async () => {
    await session.close();
    session = await openSignedIn({ size: 40, context: { timezoneId } });
    page = session.page;
    // The new session has not seen the explainer, and startBooking would be stuck behind it.
    await dispatch(page, { type: 'APP_FTU_APPOINTMENTS' });
    await startBooking('Cake tasting');
    await pickContact(0);
    await showNextMonth();
    const day = page.getByRole('button').and(page.getByTestId('calendar-day:available')).last();
    const label = await day.getAttribute('aria-label');
    await day.click();
    await untilStill(page);
    const confirm = await selectFirstSlot();
    // A slot reads like "9:00 am - 10:00 am", of which the part before the dash is kept. It is
    // read before Confirm takes the page elsewhere.
    const [time] = (await slots().first().textContent())!.split(' - ');
    await session.shot(`appointments-${timezoneId.split('/')[1]}`);
    const count = atService().length;
    await confirm.click();
    const start = new Date((await until('the booking', () => atService()[count])).startDate);
    // The start is formatted in the browser's zone, not that of the test process, and must give
    // the day's full label, weekday and year included.
    assert.equal(start.toLocaleDateString('en-US', { dateStyle: 'full', timeZone: timezoneId }), label);
    const booked = start.toLocaleTimeString('en-US', { timeStyle: 'short', timeZone: timezoneId });
    // Some ICU data puts a narrow no-break space before AM, so "9:00 AM" gets a plain space and
    // small letters to equal "9:00 am".
    assert.equal(booked.replace(/\s/, ' ').toLowerCase(), time);
  });
}

test('the hub of an account without types opens appointments above itself', async () => {
  await session.close();
  // Emptied before sign-in, so the app never receives an appointment or a type that it could
  // store.
  const prepare = (service: Session['service']) =>
    Object.assign(bakeryOf(service), { appointments: new Map(), appointmentTypes: [], integrations: [] });
  session = await openSignedIn({ flags: ['omob.8809.new.bottom.nav'], prepare, size: 5 });
  page = session.page;
  await page.getByRole('tab').last().click();
  await textWith('Appointments').click();
  await textWith('Put Appointments to work on mobile').waitFor();
  await press(page, 'Close');
  await textWith(/No results found/).waitFor();
  await session.shot('appointments-no-types');
  await tab(page, 'My Schedule').click();
  await textWith('End of list').waitFor();
  await session.shot('appointments-empty');
});
