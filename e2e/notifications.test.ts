/*
 * Plays events on the service and follows the notifications that they bring to the screen, the
 * stored row or the task that they should affect. Later tests cover the notification settings and
 * the pages shown in iframes. One session serves them all in a fixed order, so a test starts with
 * the screen, records and permissions that earlier ones left. The checks read three places: the
 * page, the phone's own tables and state, and the service's records.
 */
import assert from 'node:assert/strict';
import { after, before, describe, test } from 'node:test';
import type { Page } from 'playwright-core';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { dispatch, drive, getState, press, reach, readRows, tab, until } from './steps.ts';

let session: Session;
let page: Page;

/**
 * Takes a function rather than the page itself, which is assigned only in the before hook.
 */
const { tapNotification, textWith } = controlsOf(() => page);

/** Lets the event happen, and presses the text in the notification that it brings. */
async function pressAfter(event: string, label: string, fields = {}): Promise<void> {
  // Only a booking takes an address: that of a known client, whose record its cancellation opens.
  const [{ email }] = [...bakeryOf(session.service).contacts.values()].flatMap(
    ({ emailAddresses }) => emailAddresses ?? [],
  );
  // The caller's fields are spread last, so they win over the default address. A payment for a
  // chosen invoice is played with both the email and the invoice.
  session.service.play(event, { email: email ?? '', ...fields });
  await tapNotification(label);
}

before(async () => {
  session = await openSignedIn({ flags: ['omob.8772.pipeline.webview'] });
  page = session.page;
  // Without a registered token a notification has no device to go to. The wait after it lets the
  // first full sync of the contacts end, so that it doesn't run on into the tests.
  await until('the registration', () => bakeryOf(session.service).pushTokens.size);
  await until('the contacts', async () => (await getState(page)).contacts.sync.lastFullSync);
});
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

describe('a notification', () => {
  // Each starts from the screen that the one before has opened. Most name a record that the phone doesn't have yet.
  const cases: [event: string, pressed: string, route: string, shown: string][] = [
    ['A text arrives', 'pick it up at 4', Modals.CONVERSATION, 'Could I pick it up at 4 instead?'],
    ['A lead is captured on the web', 'View Contact', RouteNames.CONTACT_RECORD, 'Nora Whitfield'],
    ['A call is missed', 'Call Back', Modals.NEW_PHONE_CALL, ')555-'],
    [
      'A client books the next free slot',
      'New appointment',
      RouteNames.CONTACT_APPOINTMENT_DETAILS,
      'Cake tasting',
    ],
    ['A call is answered', 'Add a note or task', Modals.POST_CALL, 'Call follow-up'],
    ['A customer pays an invoice', 'View Invoice', RouteNames.CONTACT_MONEY_DETAIL, 'Paid'],
    ['A customer accepts a quote', 'View Quote', RouteNames.CONTACT_MONEY_DETAIL, 'Accepted'],
    ['A voicemail is left', 'Voicemail', Modals.CONVERSATION, 'too late to order a cake'],
    [
      'The client cancels the newest booking',
      'Appointment canceled',
      RouteNames.CONTACT_RECORD,
      'Contact added',
    ],
    ['An in-app message with a link is pushed', 'A tip from Orva', Modals.EDIT_TASK, 'Task'],
  ];
  // The order matters: the cancellation concerns the newest booking, so it comes after the case
  // that makes one.
  for (const [event, pressed, route, shown] of cases) {
    test(`of "${event}" opens ${route}`, async () => {
      await pressAfter(event, pressed);
      // The route alone isn't enough, because several cases share one: a paid invoice and an
      // accepted quote both open the money detail, and only the text tells them apart.
      await reach(page, route);
      await textWith(shown).waitFor();
      // The event "A text arrives" gives the name push-A-text-arrives.
      await session.shot(`push-${event.replaceAll(' ', '-')}`);
    });
  }

  test('of a payment updates an invoice that the phone already has', async () => {
    // An invoice that has been viewed but not paid, so that the change to PAID can be seen.
    const invoice = [...bakeryOf(session.service).invoices.values()].find(
      ({ status }) => status === 'VIEWED',
    )!;
    // Reads the phone's own table anew on each call, not the service's record.
    const stored = async () =>
      (await readRows(page, 'Invoices')).find(({ invoiceId }) => invoiceId === invoice.id);
    // Puts the row on the phone before the payment, so the test covers an update and not a first
    // fetch.
    await dispatch(page, { type: 'FETCH_INVOICE_BY_ID', id: invoice.id });
    await until('the invoice', stored);
    await pressAfter('A customer pays an invoice', 'View Invoice', { invoice: String(invoice.id) });
    await until('the new status', async () => (await stored())?.status === 'PAID');
  });

  test('starts the closed app on a task that it has never fetched', async () => {
    await drive(page, 'notifications', 'closeApp');
    // Added while the app is closed, so the phone can't have fetched it.
    session.service.play('A task is added on the web');
    // The wait is set up before the press that restarts the app; set up afterwards, it could miss
    // the load event.
    const restarted = page.waitForEvent('load');
    await pressAfter("The newest task's reminder is due", 'Order cake boxes');
    await restarted;
    await reach(page, Modals.EDIT_TASK);
    // The title is the value of a text field, which a search for text on the page wouldn't find,
    // so the values themselves are compared.
    await until('the title', () =>
      page
        .getByRole('textbox')
        .evaluateAll((fields) =>
          fields.some((field) => (field as HTMLInputElement).value === 'Order cake boxes'),
        ),
    );
    // Leaves the task, so that the next test doesn't start on it.
    await drive(page, 'navigation', 'back');
  });

  test('completes a task without opening it', async () => {
    await pressAfter("The newest task's reminder is due", 'Mark as Completed');
    // The last task in the service's records is still the one added in the test before. Its
    // reminder is played a second time, and the other action is pressed.
    await until('the completion', () => [...bakeryOf(session.service).tasks.values()].at(-1)?.completed);
  });
});

test('the settings turn a kind off, choose a sound, and tell when the system has turned all off', async () => {
  // Preferences are kept per user and then per key. The result is undefined as long as either is
  // missing, so the waits below simply go on.
  const stored = (key: string) =>
    bakeryOf(session.service).notificationPreferences.get('maya@harborbakery.example')?.get(key);
  await drive(page, 'linking', 'open', 'orva://more/notifications');
  await page.getByRole('switch', { name: 'Quotes' }).click();
  await until('the preference', () => stored('quotes')?.isEnabled === false);
  await session.shot('notification-settings');
  // Read once the service has the new value, so the switch is compared with a change that has been
  // stored.
  assert.equal(await page.getByRole('switch', { name: 'Quotes' }).isChecked(), false);
  await drive(page, 'linking', 'open', 'orva://more/notifications/sounds');
  await textWith('Chord').click();
  await until('the sound', () => stored('')?.sound === 'chord');
  await session.shot('notification-sounds');

  await drive(page, 'permissions', 'setAll', 'blocked');
  // Loads the app anew with the link in its address, so it starts on the settings with the
  // permissions already blocked.
  await page.goto(`${session.service.url}/?link=orva://more/notifications`);
  await textWith('Disabled').waitFor();
  await session.shot('notification-settings-off');
});

describe("the service's own pages", () => {
  test('the pipelines load again after a failure, once their tab is shown again', async () => {
    // The tab is shown three times in all: with a dropped connection, with a 401 and, after the
    // loop, without a fault.
    for (const fault of [{ drop: true }, { status: 401 }]) {
      session.service.control.fail({ path: '/zelo', ...fault });
      await tab(page, 'Pipeline').click();
      await textWith('Resource Unavailable').waitFor();
      await press(page, 'OK');
      // The fault is lifted before the tab is left, so nothing but showing the tab again can bring
      // the pipelines back. The visit to Tasks makes the next press a new showing.
      session.service.control.clear();
      await tab(page, 'Tasks').click();
      await reach(page, RouteNames.TASKS);
    }
    await tab(page, 'Pipeline').click();
    await page.getByTestId('pipelines-page').frameLocator('iframe').getByText('Tasting booked').waitFor();
    await session.shot('pipelines');
  });

  test('a link to a foreign page opens outside the app', async () => {
    const pipelines = page.getByTestId('pipelines-page').frameLocator('iframe');
    // Listening starts before the navigation, or the new page could open unnoticed.
    const opened = page.context().waitForEvent('page');
    // The body is the one inside the iframe, so location is the frame's and not the app's.
    await pipelines.locator('body').evaluate(() => location.assign('https://partner.example/offer'));
    await (await opened).close();
    // The pipelines are still in the frame, so the foreign page hasn't taken their place.
    await pipelines.getByText('Tasting booked').waitFor();
  });

  test('a contact is added to a campaign', async () => {
    await drive(page, 'linking', 'open', 'orva://contacts/1003');
    await reach(page, RouteNames.CONTACT_RECORD);
    await press(page, 'More');
    await press(page, 'Add to campaign');
    await page
      .getByTestId('campaigns-page')
      .frameLocator('iframe')
      .getByLabel('Add to Birthday greetings')
      .click();
    // The click in the iframe counts only when the service has the contact of the link above,
    // 1003, in its second campaign.
    await until('the contact in the campaign', () =>
      bakeryOf(session.service).campaigns[1].contactIds.has(1003),
    );
    await session.shot('campaigns');
  });
});
