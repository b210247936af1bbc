/*
 * Checks that one account leaves nothing behind on the phone when the user signs in to another.
 * `prepare` puts a marker into the first account's records, and the first test leaves more marked
 * text in drafts, unsent changes, feedback and a notification. After the change of account, the
 * tests search for the marker on the screens, in the store, in the browser's storage, in the
 * database and in the requests. The same ids and numbers exist in both accounts, so the marker is
 * what tells their data apart.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import type { Service } from '../service/index.ts';
import { makeLine } from '../service/modules/businessLine/sampleLines.ts';
import { NEW_CUSTOMER } from '../service/modules/conversations/sampleConversations.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { textsSentTo } from './serviceRecords.ts';
import { drive, getState, press, reach, readRows, signIn, until, untilStill, type Row } from './steps.ts';
import { workflowsOf } from './workflows.ts';

// One day, in order: each test goes on from the screen that the one before has left.

/** The marker in every record of the bakery and in all text typed there. The two accounts share ids and numbers. */
const MARK = 'Zebra';
const CUSTOMER = '(503) 555-0231';

let session: Session;
let page: Page;

const { answerAlert, goBack, input, see, tap } = controlsOf(() => page);
const workflows = workflowsOf(() => page);
const { addTask, chooseFromFab, conversationRow, messageInput, openRecord, openTab, sendText } = workflows;
const cateringOf = (service: Service) => service.state.accounts.get('harborcatering')!;
/**
 * Both accounts have a contact with the id 1001. The name is read at the time of the call, so for
 * the bakery it includes the marker.
 */
const nameOfFirstContact = ({ contacts }: ReturnType<typeof bakeryOf>) =>
  `${contacts.get(1001)!.givenName} ${contacts.get(1001)!.familyName}`;

/**
 * Changes the service's data in place. The second account gets a line with its own number and a
 * text from a customer number that the bakery also knows, so both have a conversation that looks
 * alike.
 */
function prepare(service: Service): void {
  const bakery = bakeryOf(service);
  const mark = <Field extends string>(
    records: Iterable<{ [Key in Field]?: string | null }>,
    field: Field,
  ) => {
    // The `&&=` skips null, undefined and empty fields, so no record gains a text it didn't have.
    // 'Wedding cake' becomes 'Zebra Wedding cake'.
    for (const record of records) record[field] &&= `${MARK} ${record[field]}`;
  };
  mark(bakery.contacts.values(), 'givenName');
  mark(bakery.tasks.values(), 'title');
  mark(bakery.notes.values(), 'body');
  mark(bakery.tags, 'name');
  mark(bakery.templates.values(), 'title');
  mark(bakery.appointmentTypes, 'title');
  mark(bakery.products, 'productName');
  mark([bakery.companyProfile], 'companyName');
  const elements = [...bakery.conversations.values()].flatMap((conversation) => conversation.elements);
  mark(
    elements.map(({ data }) => data),
    'message',
  );
  cateringOf(service).line = { ...makeLine('harborbakery'), phoneNumber: '+15035550143' };
  service.play('A text arrives', { from: NEW_CUSTOMER }, 'harborcatering');
}

/**
 * With the g flag, `match` gives null when there is no hit, and that is the expected value.
 * Otherwise it gives each hit with up to 80 characters before and 40 after it, which show where
 * the marker was found.
 */
function assertUnmarked(place: string, content: unknown): void {
  assert.deepEqual(JSON.stringify(content).match(new RegExp(`.{0,80}${MARK}.{0,40}`, 'g')), null, place);
}

/** Covered screens and the values of inputs count too. */
async function assertPageUnmarked(screen: string): Promise<void> {
  await untilStill(page);
  // What is typed into an input changes its value but not the HTML of the page, so drafts would be
  // missed without the second part.
  const content = await page.evaluate(() => [
    document.body.innerHTML,
    ...[...document.querySelectorAll<HTMLInputElement>('input, textarea')].map(({ value }) => value),
  ]);
  assertUnmarked(screen, content);
}

async function assertStorageUnmarked(): Promise<void> {
  assertUnmarked('the store', await getState(page));
  // The spread copies the entries into a plain object, which can be passed out of the page.
  assertUnmarked('the storage', await page.evaluate(() => ({ ...localStorage })));
  const tables = await drive<Row[]>(
    page,
    'records',
    'select',
    "select name from sqlite_master where type = 'table'",
  );
  // Without this, an empty list of tables would let the loop below pass without having looked at
  // anything.
  assert.ok(tables.some(({ name }) => name === 'TimelineElements'));
  // The tables come from the database's own list, so one that is added later is searched as well.
  for (const { name } of tables)
    assertUnmarked(String(name), await drive(page, 'records', 'select', `select * from "${name}"`));
}

/**
 * Works in either account, because the customer has the same number in both.
 */
async function openConversation(): Promise<void> {
  await openTab('Comms', RouteNames.COMMUNICATION);
  await conversationRow(CUSTOMER).click();
  await reach(page, Modals.CONVERSATION);
}

async function openFeedback(): Promise<void> {
  await openTab('Settings', RouteNames.SETTINGS);
  await tap('Give feedback');
  await page.getByTestId('share-feedback-form').waitFor();
}

before(async () => {
  session = await openSignedIn({ size: 5, prepare });
  page = session.page;
  // The last test expects the bakery to have no token left, which proves something only if there
  // was one before.
  await until('the registration', () => bakeryOf(session.service).pushTokens.size);
});
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('the day at the bakery leaves drafts, unsent changes and a notification', async () => {
  const { control, play } = session.service;
  await openRecord(nameOfFirstContact(bakeryOf(session.service)));
  await tap('Notes');
  await see(new RegExp(`^${MARK} Wedding cake`));
  await goBack();

  // Requests with the marker fail from here until `control.clear()`, so what is typed with it
  // stays unsent, while other requests get through.
  control.fail({ contains: MARK, status: 503 });
  await addTask(`${MARK} task`);
  await openTab('Contacts', RouteNames.CONTACTS);
  await chooseFromFab('Enter manually');
  await press(page, 'Try it out');
  await input('First name').fill(`${MARK} contact`);
  await press(page, 'Save');
  await see(`${MARK} contact was added as a new lead.`);
  await press(page, 'Done');

  await openConversation();
  await sendText(`${MARK} text`);
  await see('Message not sent. Tap to retry.');
  await messageInput().fill(`${MARK} draft`);
  await goBack();
  await chooseFromFab('Send a text');
  await messageInput().fill(`${MARK} draft without a recipient`);
  await drive(page, 'navigation', 'back');

  await openFeedback();
  await page.getByTestId('share-feedback-form').fill(`${MARK} feedback`);
  await press(page, 'Done');
  await answerAlert('OK');
  // The form closes before the outcome is known, so the test waits until the store has recorded
  // the failed sending.
  await until('the failure', async () => (await getState(page)).feedback.errors);

  // This push is not tapped, so it is still in the shade when the user signs out.
  play('A text arrives', { from: '15035550400', text: `${MARK} push` });
  await page
    .getByLabel('Notification shade')
    .getByText(/notifications/i)
    .waitFor();

  // Proves that the later tests' checks would find the bakery's data.
  await assert.rejects(assertPageUnmarked('the settings'), assert.AssertionError);
  await assert.rejects(assertStorageUnmarked(), assert.AssertionError);
});

test('the other account opens only once the user has given up the unsent changes', async () => {
  await openTab('Settings', RouteNames.SETTINGS);
  await press(page, 'Sign out');
  await page.getByTestId('log-in-button').waitFor();
  // Ends the failures only after the sign-out, so the bakery's changes are still waiting when the
  // other account signs in. The check of the task below confirms that the open dialog has not
  // removed them yet.
  session.service.control.clear();
  await signIn(page, 'Harbor Catering');
  await page.getByRole('alertdialog', { name: 'Changes not sent yet' }).waitFor();
  assert.ok((await readRows(page, 'Tasks')).some(({ title }) => title === `${MARK} task`));
  await answerAlert('Remove them');
  await conversationRow(CUSTOMER).waitFor();
});

test('nothing of the bakery is on a screen, in a draft or in the shade', async () => {
  assert.deepEqual(await drive(page, 'notifications', 'getShown'), []);
  await assertPageUnmarked('the conversations');
  await openConversation();
  await assertPageUnmarked('a conversation with the same number');
  await press(page, 'Insert a template');
  await assertPageUnmarked('the templates');
  await page.keyboard.press('Escape');
  // Goes to the number that the bakery's customer has too, so the last test can tell which account
  // has sent it.
  await sendText('Hello from the caterer');
  await goBack();
  await chooseFromFab('Send a text');
  await messageInput().waitFor();
  await assertPageUnmarked('a new message');
  await drive(page, 'navigation', 'back');

  await openRecord(nameOfFirstContact(cateringOf(session.service)));
  await tap('Notes');
  // The note begins with the same words in both accounts. The anchor makes the marked one fail, as
  // it would start with the marker.
  await see(/^Wedding cake/);
  await assertPageUnmarked('a contact with the same id');
  await openTab('Tasks', RouteNames.TASKS);
  await workflows.taskRow('Email the tasting menu').waitFor();
  await assertPageUnmarked('the tasks');
  await openFeedback();
  await assertPageUnmarked('the settings and the feedback');
});

test('nothing of it is stored or sent, also after a restart', async () => {
  const { control } = session.service;
  const catering = cateringOf(session.service);
  // Searched before and after the restart, since a new start may load and write stored data again.
  await assertStorageUnmarked();
  page = await session.killAndRestart();
  await openConversation();
  await sendText('And again');
  await until('the second text', () => textsSentTo(catering, NEW_CUSTOMER).includes('And again'));
  await assertPageUnmarked('the restarted app');
  await assertStorageUnmarked();

  assertUnmarked('the requests', control.requests);
  assert.ok(textsSentTo(catering, NEW_CUSTOMER).includes('Hello from the caterer'));
  // The empty list covers two cases: no text of the caterer went out through the bakery, and the
  // marked one that failed in the first test was not sent later.
  assert.deepEqual(textsSentTo(bakeryOf(session.service), NEW_CUSTOMER), []);
  // The registration has moved with the user: none is left at the bakery, and the other account
  // has exactly one, also after the restart.
  assert.deepEqual([bakeryOf(session.service).pushTokens.size, catering.pushTokens.size], [0, 1]);
});
