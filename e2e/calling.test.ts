/*
 * Takes the app through calls, voicemails and call follow-ups in a browser page, then checks both
 * what the page shows and what the service holds or was asked for. Each test signs in to a session
 * of its own and registers `session.close` for afterwards, so the tests share no state. Events
 * from outside, such as a voicemail or a missed call, are played at the service, while `drive`
 * reaches what lies around the app: navigation, app state, clipboard and sound. Most tests start
 * from `firstCustomer`, whose result ties a contact's number to its identifiers at the service and
 * in the page.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { findConversation, ownersOf } from '../service/modules/conversations/conversations.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { dispatch, drive, press, readRows, refreshContactsUntil, until, untilStill } from './steps.ts';

type Sound = { isPlaying: boolean; position: number };

/**
 * A string must match the whole text of an element; for a regular expression Playwright ignores
 * `exact`. The visibility filter stands before `first()`, so that a hidden element with the same
 * text is passed over rather than waited for.
 */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).first();

const navigate = (page: Page, name: string, params?: object) =>
  drive(page, 'navigation', 'navigate', name, params);

/** Opens the dialer, and copies a number in another app. */
async function openDialer(page: Page): Promise<void> {
  await navigate(page, Modals.NEW_PHONE_CALL);
  // The number is copied between leaving and returning, so the dialer, which is already open, can
  // meet it only when the app becomes active again.
  await drive(page, 'appState', 'set', 'background');
  await drive(page, 'clipboard', 'set', '415.555.0123');
  await drive(page, 'appState', 'set', 'active');
}

/** Without its push, whose notification would cover the header and repeat the texts that the tests look for. */
function leaveVoicemail({ service }: Session, values: Record<string, string>): void {
  // The devices must go before the event is played, since a push needs one to go to. Nothing here
  // puts them back, so the page may have to be told to fetch what arrives.
  service.state.devices.clear();
  service.play('A voicemail is left', values);
}

async function dial(page: Page, keys: string): Promise<void> {
  for (const key of keys) await press(page, key);
}

/**
 * Takes the first owned number whose conversation holds a call, then waits for the page to have
 * that contact too. The result has two identifiers that must not be mixed up: `id` is the key at
 * the service, `kid` the id of the page's own row, which routes expect. At least one such number
 * must exist, or the destructuring throws.
 */
async function firstCustomer({ page, service }: Session) {
  const bakery = bakeryOf(service);
  const hasCall = (number: string) =>
    findConversation(bakery, number)?.elements.some(({ type }) => type === 'call_log');
  const [number, { id, givenName }] = [...ownersOf(bakery)].find(([digits]) => hasCall(digits))!;
  const row = await until('the contact', async () =>
    (await readRows(page, 'Contacts')).find(({ contactId }) => contactId === id),
  );
  return { id, number, kid: row.id, givenName: givenName! };
}

test('a call from the basic dialer, its follow-up, and its log among the calls of the contact', async (context) => {
  const session = await openSignedIn({ size: 30 });
  context.after(session.close);
  const { page, service, shot } = session;
  const { kid, number, givenName } = await firstCustomer(session);

  await openDialer(page);
  await page.getByTestId('phone-dialing:clipboard').click();
  await shown(page, '(415)555-0123').waitFor();
  // The button is held for 600 ms instead of tapped, to empty the field of the pasted number.
  // Digits left behind would stand before those dialled below.
  await page
    .getByRole('button', { name: 'Delete', exact: true })
    .filter({ visible: true })
    .click({ delay: 600 });
  await press(page, 'Search');
  await page.getByRole('textbox').filter({ visible: true }).fill(givenName);
  await shot('calling-basic-search');
  await press(page, 'Dialer');
  // Drops the leading digit: 14155550123 would be keyed in as 4155550123.
  await dial(page, number.slice(1));
  await shot('calling-basic');

  await press(page, 'Call');
  await shown(page, 'Ok, got it').waitFor();
  await shot('calling-tip');
  // The double click tries to start the call twice; the count of `createOutboundCallRoute`
  // requests below must still be one.
  await shown(page, 'Ok, got it').dblclick();
  await press(page, 'Allow');
  await shown(page, '19715550100').waitFor();
  await press(page, 'Answer');
  await press(page, 'Hang up');
  assert.equal(
    service.control.requests.filter(({ body }) => body.includes('createOutboundCallRoute')).length,
    1,
  );

  await page.getByTestId('testid-post-call-title').click();
  await shown(page, 'Went well').click();
  await page.getByRole('textbox', { name: 'Task' }).fill('Send the new price');
  await shot('calling-follow-up');
  await page.getByRole('button', { name: 'Save' }).dblclick();
  await shown(page, 'Your note has been added.').waitFor();
  // Save was double-clicked as well, so a second note with this text would mean that both clicks
  // had saved.
  assert.equal([...bakeryOf(service).notes.values()].filter(({ body }) => body === 'Went well').length, 1);

  leaveVoicemail(session, { from: number });
  await navigate(page, RouteNames.CONTACT_CALLS, { kid, phoneNumber: number });
  // The rows of the messages tab have the same titles, and stay visible until the tab has changed.
  await shown(page, 'Mobile, 12 sec').waitFor();
  // The title looked for next also occurs in the messages tab, so the change of tab has to be over
  // before it can prove anything about the calls tab.
  await untilStill(page);
  await shown(page, 'Outgoing call').waitFor();
  await shown(page, 'Mobile, 12 sec').click();
  await shown(page, 'Call back').waitFor();
  await shot('calling-list');
  await press(page, 'More');
  await shot('calling-list-actions');
  await shown(page, 'View details').click();

  // Gives undefined once the list is empty, which the last step of this test relies on.
  const sound = async () => (await drive<Sound[]>(page, 'sound', 'list'))[0];
  // Waits for a time other than zero: ":12" matches, while the lookahead turns ":00" down.
  await shown(page, /^:(?!00)\d\d$/).waitFor();
  await press(page, 'Play');
  await until('the voicemail to play', async () => (await sound()).position > 1);
  await shot('calling-voicemail');
  await shown(page, 'useful').click();
  await shown(page, 'Feedback submitted').waitFor();
  await drive(page, 'navigation', 'back');
  // Leaving the screen has to remove the sound from the list; a sound that is merely paused would
  // still be there and keep this waiting.
  await until('the sound to be released', async () => !(await sound()));
});

test('the improved dialer, and a recording that cannot be loaded', async (context) => {
  const session = await openSignedIn({ size: 30, flags: ['omob.dialer.improved.enabled'] });
  context.after(session.close);
  const { page, shot } = session;
  const { number, givenName } = await firstCustomer(session);
  const field = page.getByTestId('dialer-number');

  leaveVoicemail(session, { from: number, recording: '/media/missing.m4a' });
  // No push announces the voicemail, because the devices were cleared, so the page is told to
  // fetch.
  await dispatch(page, { type: 'FETCH_TIMELINES' });
  await openDialer(page);
  await page.getByTestId('Phone - Dialer - Recent').first().waitFor();
  await shot('calling-improved');
  await dial(page, '503');
  await shot('calling-improved-matches');
  await press(page, 'Search');
  await page.getByPlaceholder('Search by name').pressSequentially(givenName);
  await shot('calling-improved-search');
  // The last four digits are enough to find the row however the number is punctuated, and the
  // check of the field below compares the same four for that reason.
  await page
    .getByText(new RegExp(number.slice(-4)))
    .filter({ visible: true })
    .first()
    .click();
  await until('the chosen number', async () => (await field.inputValue()).endsWith(number.slice(-4)));
  await shot('calling-improved-chosen');

  await dispatch(page, { type: 'FETCH_TIMELINE_ELEMENTS', timelineId: number });
  // The details screen takes the id of the page's own row, so the voicemail is looked up by its
  // recording path. `String` turns an absent URL into text that cannot contain "missing".
  const { id } = await until('the voicemail', async () =>
    (await readRows(page, 'TimelineElements')).find(({ voicemailUrl }) =>
      String(voicemailUrl).includes('missing'),
    ),
  );
  await navigate(page, RouteNames.CALL_DETAILS, { callLogId: id });
  await shown(page, "This recording couldn't be played.").waitFor();
  await shot('calling-voicemail-failed');
});

test('calls in a conversation: the bubbles, their sheet, and one voicemail at a time', async (context) => {
  const session = await openSignedIn({ size: 30 });
  context.after(session.close);
  const { page, shot } = session;
  const { number, givenName } = await firstCustomer(session);
  leaveVoicemail(session, { from: number });
  leaveVoicemail(session, { from: number, transcription: '' });
  // With this dispatched, "Call back" leads directly to "Allow", without the "Ok, got it" tip that
  // the first test has to dismiss.
  await dispatch(page, { type: 'APP_FTU_CALL_ENABLED' });
  await page.getByText(givenName).filter({ visible: true }).first().click();

  const playing = async () =>
    (await drive<Sound[]>(page, 'sound', 'list')).filter(({ isPlaying }) => isPlaying);
  const playButtons = page.getByRole('button', { name: 'Play', exact: true });
  await shown(page, '"Transcription unavailable"').waitFor();
  await playButtons.first().click();
  // The locator is resolved anew for each click. Once the first voicemail's button is no longer
  // named "Play", this click lands on the other voicemail, which must silence the first.
  await playButtons.first().click();
  await until('one voicemail to play', async () => (await playing()).length === 1);

  await page.getByText('You missed a call from').filter({ visible: true }).last().click();
  await shot('calling-bubble-sheet');
  await shown(page, 'Call back').click();
  await press(page, 'Allow');
  await shown(page, 'Calling').waitFor();
  // Checked while the call is still on screen, so it is the call that has stopped the voicemail.
  assert.deepEqual(await playing(), []);
  await press(page, 'Hang up');
  await shown(page, 'Call follow-up').waitFor();
  await drive(page, 'navigation', 'back');
  await shown(page, `You called ${givenName}`).waitFor();
  await shot('calling-bubbles');
});

test('a follow-up that is saved the next morning is due the day after, and yesterday is named so', async (context) => {
  const session = await openSignedIn({ size: 30 });
  context.after(session.close);
  const { page, service, shot } = session;
  const { number, kid } = await firstCustomer(session);
  leaveVoicemail(session, { from: number });
  const today = new Date();
  // Local time, with days past the end of the month carried over: on 30 April, `inDays(2, 9)` asks
  // for 32 April and gives 2 May at 9:00.
  const inDays = (days: number, hour: number) =>
    new Date(today.getFullYear(), today.getMonth(), today.getDate() + days, hour);
  // The clock is installed before the reload, so that the app starts under it and `setSystemTime`
  // can later move it to the next day.
  await page.clock.install({ time: today });
  await page.reload();
  await page.getByRole('tab').first().waitFor();
  await navigate(page, Modals.CONVERSATION, { timelineId: number });
  await shown(page, 'Today').waitFor();
  await navigate(page, Modals.POST_CALL, { kid, phoneNumber: number });
  await page.getByRole('textbox', { name: 'Task' }).fill('Send the new price');

  await drive(page, 'appState', 'set', 'background');
  await page.clock.setSystemTime(inDays(1, 10));
  await drive(page, 'appState', 'set', 'active');
  await shot('calling-follow-up-next-morning');
  await press(page, 'Save');
  const task = await until('the task', () =>
    [...bakeryOf(service).tasks.values()].find(({ title }) => title === 'Send the new price'),
  );
  // The form was opened today but saved tomorrow at 10:00. The due time counts from the saving, so
  // it is 9:00 two days from now, not one.
  assert.equal(Date.parse(task.dueDate!), +inDays(2, 9));
  await shown(page, 'Yesterday').waitFor();
  await shot('calling-next-morning');
});

test('a withheld caller is not called back: with an area code, the digits are the number of a stranger', async (context) => {
  const session = await openSignedIn({ size: 30 });
  context.after(session.close);
  const { page, service } = session;
  const BLOCKED = '2562533';
  service.state.devices.clear();
  service.play('A call is missed', { from: BLOCKED });
  await dispatch(page, { type: 'APP_FTU_CALL_ENABLED' });
  await navigate(page, Modals.CONVERSATION, { timelineId: BLOCKED });
  await page.getByText('You missed a call from').filter({ visible: true }).last().click();
  await shown(page, 'Call back').click();
  await shown(page, 'This caller has withheld their number.').waitFor();
  // Means something only after the message has appeared, since by then the tap on "Call back" has
  // been dealt with.
  assert.ok(!service.control.requests.some(({ body }) => body.includes('createOutboundCallRoute')));
});

test('a typed call note stays when a colleague deletes the contact', async (context) => {
  const session = await openSignedIn({ size: 30 });
  context.after(session.close);
  const { page, service } = session;
  const { id: contactId, number, kid } = await firstCustomer(session);
  await navigate(page, Modals.POST_CALL, { kid, phoneNumber: number });
  const note = page.getByTestId('testid-post-call-title');
  await note.fill('Wants it without nuts');
  // Deletes at the service by `id`; the page learns of it through the refresh, where the row is
  // recognised by `kid`.
  bakeryOf(service).contacts.delete(contactId!);
  await refreshContactsUntil(page, 'the deletion', (rows) => !rows.some(({ id }) => id === kid));
  await untilStill(page);
  assert.equal(await note.inputValue(), 'Wants it without nuts');
});
