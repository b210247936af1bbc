/*
 * Opens the app against a service that refuses chosen fields and checks that the screens say so
 * instead of looking empty or still loading. Each test has a session of its own, with the refusals
 * ordered while it is prepared, and closes it through its context even when it fails. The tests
 * read a row from the app's own data to get the ids a route needs, go to the route and wait for
 * the failure text. One test then lifts the refusal to see the content load after all.
 */
import { test } from 'node:test';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { openSignedIn, type Session } from './harness.ts';
import { appOf } from './routeWalk.ts';
import { dispatch, drive, pullToRefresh, reach } from './steps.ts';

/**
 * Each text becomes a rule that answers matching requests with status 500 until the rules are
 * cleared. The opening bracket is part of the match: "email(" does not occur in "emailList(", so
 * the body of an e-mail can be refused while the list still loads.
 */
const openRefusing = (...fields: string[]) =>
  openSignedIn({
    prepare: ({ control }) => control.fail(...fields.map((contains) => ({ contains, errorStatus: 500 }))),
  });

const seeFailure = ({ page }: Session) => page.getByText('Oh no!').filter({ visible: true }).waitFor();

/**
 * Waits for the route before looking for the text, because a screen visited earlier shows the same
 * words.
 */
async function assertFailureOn(session: Session, route: string, params?: object): Promise<void> {
  await drive(session.page, 'navigation', 'navigate', route, params);
  await reach(session.page, route);
  await seeFailure(session);
}

test('a list whose first fetch fails says so, and is neither empty nor loading', async (context) => {
  const session = await openRefusing('timelines(', 'timelineElements(', 'emailList(', 'activityFeedSummary(');
  context.after(session.close);
  // The row's id is the app's own key and differs from contactId, by which the service's contact
  // is found. The routes below take the former.
  const { id } = await appOf(session).row('Contacts', ({ contactId }) => contactId === 1001);

  await assertFailureOn(session, RouteNames.COMMUNICATION);
  await assertFailureOn(session, RouteNames.CONTACT_RECORD, { kid: id });
  await assertFailureOn(session, RouteNames.CONTACT_EMAILS, { contact: { id } });
  await assertFailureOn(session, RouteNames.CONTACT_CALLS, { kid: id, phoneNumber: '15035550999' });
});

test('a contact first opened during an outage loads when pulled, and by itself once the service is back', async (context) => {
  const session = await openRefusing('activityFeedSummary(');
  context.after(session.close);
  const { page, service } = session;
  // Counts visible matches only, so the feed of a contact opened earlier cannot stand in for the
  // one on the screen.
  const feed = page.getByText(/^Contact added/).filter({ visible: true });
  const openContact = async (id: number) => {
    const { id: kid } = await appOf(session).row('Contacts', ({ contactId }) => contactId === id);
    await assertFailureOn(session, RouteNames.CONTACT_RECORD, { kid });
  };

  await openContact(1001);
  await session.shot('contact-record-outage');
  // The refusal has to be lifted before the pull, or the new fetch would fail as well.
  service.control.clear();
  await pullToRefresh(page, page.getByText('Oh no!').filter({ visible: true }));
  await feed.waitFor({ timeout: 8000 });

  // The second contact has not been opened yet, so nothing of it was loaded before the outage.
  // This time nobody pulls: after the refusal is lifted the feed must appear without a gesture.
  service.control.fail({ contains: 'activityFeedSummary(', errorStatus: 500 });
  await openContact(1002);
  service.control.clear();
  await feed.waitFor();
});

test('a conversation whose messages cannot be fetched says so', async (context) => {
  const session = await openRefusing('timelineElements(', 'starredElements(');
  context.after(session.close);
  // Picks a conversation that has a name; the second lookup picks one with a starred count above
  // zero.
  const { id } = await appOf(session).row('Timelines', ({ name }) => name);
  await assertFailureOn(session, Modals.CONVERSATION, { timeline_id: id });

  const { id: timeline_id, timelineId } = await appOf(session).row('Timelines', (row) => row.starredCount);
  await assertFailureOn(session, Modals.STARRED_CONVERSATION, { timeline_id, timelineId });
});

test('a failed fetch is not shown as a record without content', async (context) => {
  // Mostly single records are refused here, while the lists that lead to them still load, because
  // the cases need a row to open. The cases share one page and run one after another.
  const session = await openRefusing(
    'appointmentList(',
    'availableDaysList(',
    'email(',
    'quote(',
    'productList',
    'noteList(',
  );
  context.after(session.close);
  const { page } = session;
  const app = appOf(session);
  const { seeSnackbar, tap } = controlsOf(() => page);
  const { id: contactId } = await app.row('Contacts', (row) => row.contactId === 1001);

  await context.test('the agenda', async () => {
    await dispatch(page, { type: 'APP_FTU_APPOINTMENTS' });
    await drive(page, 'navigation', 'navigate', RouteNames.APPOINTMENTS);
    await tap('My Schedule');
    await seeFailure(session);
  });

  await context.test('a contact’s appointments', () =>
    assertFailureOn(session, RouteNames.CONTACT_APPOINTMENTS, { contactId }),
  );

  await context.test('the body of an e-mail', async () => {
    // The list of e-mails is not refused, so this fills the table from which the next line takes a
    // row. Only the request for the body, made by the details screen, fails.
    await dispatch(page, { type: 'FETCH_EMAILS', contactId: 1001 });
    const { id, emailId } = await app.row('Emails');
    await assertFailureOn(session, RouteNames.CONTACT_EMAIL_DETAILS, { id, emailId });
  });

  await context.test('the lines of a quote', async () => {
    // Works like the e-mails: the quotes themselves arrive, and what fails is the request for a
    // single one with its lines.
    await dispatch(page, { type: 'FETCH_QUOTES', contact: { id: contactId, contactId: 1001 } });
    const { id: moneyId } = await app.row('Quotes');
    await assertFailureOn(session, RouteNames.CONTACT_MONEY_DETAIL, { type: 'quote', moneyId, contactId });
  });

  await context.test('the free times of a booking', () =>
    assertFailureOn(session, Modals.BOOK_APPOINTMENT, {
      contactId,
      bookingLink: 'harborbakery-cake-tasting',
    }),
  );

  await context.test('the products for an invoice', () => assertFailureOn(session, Modals.MONEY_ITEMS_LIST));

  // Last, because the snackbar has the text that the other cases look for.
  await context.test('a contact’s notes', async () => {
    // assertFailureOn does not fit here, because the app does not stay on the notes: it tells the
    // failure in the snackbar and ends on the contact's record.
    await drive(page, 'navigation', 'navigate', RouteNames.CONTACT_NOTES, { contactId });
    await seeSnackbar('Oh no!');
    await reach(page, RouteNames.CONTACT_RECORD);
  });
});
