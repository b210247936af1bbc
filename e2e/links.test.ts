/*
 * Checks which screen the app shows for links, shared texts and shortcuts, running the same tests
 * once per set of flags. Each run opens one signed-in session, and its tests share that session in
 * order, so the screens one test leaves open are still there for the next. Links are either
 * dispatched with a payload or handed to the linking driver, and later ones arrive as page
 * addresses that load the app afresh. Closing the session ends with a check that the page raised
 * no errors.
 */
import assert from 'node:assert/strict';
import { after, before, describe, test } from 'node:test';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { dispatch, drive, getState, readRows, reach, until } from './steps.ts';

/**
 * The key goes into the suite's title and the value is the list of flags its session opens with.
 * The empty list also decides which run takes the link screenshots.
 */
const GENERATIONS = { 'the first navigation': [], 'the new navigation': ['omob.8809.new.bottom.nav'] };

for (const [generation, flags] of Object.entries(GENERATIONS)) {
  describe(`links in ${generation}`, () => {
    let session: Session;
    before(async () => {
      session = await openSignedIn({ flags });
      // The tests link to contact 1001 and read the first contact row, so they begin only once a
      // full sync has been recorded in the state.
      await until('the contacts', async () => (await getState(session.page)).contacts.sync.lastFullSync);
    });
    // Closing comes before the assertion, so a page error still fails the run but cannot leave the
    // session open.
    after(async () => {
      await session.close();
      assert.deepEqual(session.pageErrors, []);
    });

    test('each one opens its screen, over whatever the one before has left open', async () => {
      const { page, service } = session;
      const { appointments, invoices, quotes, tasks } = bakeryOf(service);
      const [[appointment], [invoice], [quote], [task]] = [
        [...appointments.values()],
        [...invoices.values()],
        [...quotes.values()],
        [...tasks.values()],
      ] as const;
      // Only an id made of digits will do, because it also serves as the phone number in the
      // post-call and dialer payloads.
      const { timelineId } = await until('a conversation', async () =>
        (await readRows(page, 'Timelines')).find((row) => /^\d+$/.test(String(row.timelineId))),
      );
      // No two neighbouring entries expect the same route. Keep it so when adding one, or a link
      // that does nothing could pass on the screen its predecessor left open.
      const links: [path: string, route: string, payload?: object][] = [
        [`contacts/appointments/${appointment.id}`, RouteNames.CONTACT_APPOINTMENT_DETAILS, { appointment }],
        [`communication/messages/${timelineId}`, Modals.CONVERSATION],
        ['snooze-settings', RouteNames.MESSAGING_SETTINGS],
        ['communications', RouteNames.COMMUNICATION],
        ['contacts/1001', RouteNames.CONTACT_RECORD],
        [`contacts/invoices/${invoice.id}`, RouteNames.CONTACT_MONEY_DETAIL, { invoice }],
        [`messages/${timelineId}/0`, Modals.CONVERSATION],
        ['more/siri', RouteNames.SIRI],
        ['messages/new', Modals.CONVERSATION],
        ['outbound-caller-id', RouteNames.CALLER_VERIFICATION_SETTINGS],
        ['postcall', Modals.POST_CALL, { contactId: 1001, phoneNumber: timelineId }],
        [`contacts/quotes/${quote.id}`, RouteNames.CONTACT_MONEY_DETAIL, { quote }],
        [`tasks/${task.id}`, Modals.EDIT_TASK],
        ['tasks', RouteNames.TASKS],
        ['dialer', Modals.NEW_PHONE_CALL, { query: timelineId }],
        ['tasks/new', Modals.EDIT_TASK],
        // Records that cannot be found lead to their lists.
        ['contacts/5', RouteNames.CONTACTS],
        ['communication/messages/5', RouteNames.COMMUNICATION],
        ['contacts/appointments/none', RouteNames.CONTACTS],
        ['tasks/5', RouteNames.TASKS],
        ['contacts', RouteNames.CONTACTS],
      ];
      for (const [path, route, payload] of links) {
        // A payload can only travel inside the action, so those links bypass the linking driver.
        // The two branches also use different schemes, so both are exercised.
        if (payload)
          await dispatch(page, { type: 'APP_SET_DEEP_LINK_URL', deepLinkUrl: `vantorel://${path}`, payload });
        else await drive(page, 'linking', 'open', `orva://${path}`);
        await reach(page, route);
        // Each run of digits and each other non-word character becomes a hyphen, so ids stay out
        // of the names: contacts/1001 gives link-contacts--.
        if (flags.length === 0) await session.shot(`link-${path.replace(/\W|\d+/g, '-')}`);
      }
    });

    test('a screen that is already open keeps nothing of the former number or contact', async () => {
      const { page } = session;
      // The second pass is the real check, since it meets the dialer that the first pass opened:
      // 15035550122 has to replace 15035550111 and show up as 555-0122.
      for (const digits of ['0111', '0122']) {
        const payload = { query: `1503555${digits}` };
        await dispatch(page, { type: 'APP_SET_DEEP_LINK_URL', deepLinkUrl: 'orva://dialer', payload });
        await page.getByText(`555-${digits}`).filter({ visible: true }).first().waitFor();
      }

      const [{ id, givenName }] = await readRows(page, 'Contacts');
      // What a field holds is its value and not its text, so a text locator would miss it. The
      // callback runs in the page, which is why the name is passed in as an argument.
      const isNameInForm = () =>
        page
          .getByRole('textbox')
          .evaluateAll(
            (fields, name) => fields.some((field) => (field as HTMLInputElement).value === name),
            givenName,
          );
      await dispatch(page, { type: 'MANUAL_ADD_CONTACT_FIRST_TIME_USE' });
      await drive(page, 'navigation', 'navigate', Modals.EDIT_CONTACT_DETAILS, { kid: id });
      // The name has to be seen first, otherwise its absence further down would prove nothing.
      await until("the contact's form", isNameInForm);
      await drive(page, 'quickActions', 'pick', 'add.contact');
      await until('an empty form', async () => !(await isNameInForm()));
    });

    test('a link, a shared text and a shortcut each wait for a cold start', async () => {
      const { page, service } = session;
      // Loading the address starts the app anew, so the link is there before any screen is.
      await page.goto(`${service.url}/?link=orva://contacts/1002`);
      await reach(page, RouteNames.CONTACT_RECORD);
      await page.goto(`${service.url}/?share=See%20you%20at%20four`);
      await reach(page, Modals.CONVERSATION);
      await page.getByText('See you at four').waitFor();
      await page.goto(`${service.url}/?quickAction=add.task`);
      await reach(page, Modals.EDIT_TASK);
      // From here on the app is already running, and the same kinds of input must work without a
      // reload.
      await drive(page, 'quickActions', 'pick', 'add.contact');
      await reach(page, Modals.EDIT_CONTACT_DETAILS);
      await drive(page, 'incomingShare', 'send', 'Or at five');
      await page.getByText('Or at five').waitFor();
    });
  });
}
