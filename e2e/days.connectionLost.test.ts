/*
 * Plays one day with a failing connection and checks that saved work reaches the service once and
 * failed work is not sent unasked. The route handler in before() decides by the shared outage
 * variable whether a request passes, is cut, hangs, or arrives without an answer. The tests change
 * that variable, act in the app, and compare the app's own database rows with the service's
 * records. Page is replaced at each restart, so helpers read it through a function.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { ABBY, addAbby, contactsNamed, notesOf, tagsOf, tasksTitled, textsSentTo } from './serviceRecords.ts';
import { dispatch, drive, getState, OWNER, press, reach, readRows, readStoredState, until } from './steps.ts';
import { workflowsOf } from './workflows.ts';

// One day, in order: each test goes on from the screen that the one before has left.

const TEXTS = {
  sent: 'Your cake is in the oven',
  unanswered: 'It will be ready at four',
  failed: 'Please bring a cool box',
  interrupted: 'We close at six today',
  draft: 'One more thing about the candles',
};
const NOTE = 'Prefers lemon icing';
const NOT_SENT = 'Message not sent. Tap to retry.';
const DONE_TASK = 'Email the tasting menu';

let session: Session;
let page: Page;
/** While set, only the requests that contain this text reach the service, and no response comes back. */
let outage: { delivers?: string; hangs?: string } | null = null;
let hangingRequests = 0;
/**
 * Collects each token that the requests carry, for the last test to search the logs and the stored
 * state for.
 */
const tokens = new Set<string>();
const consoleLines: string[] = [];

const { goBack, input, see, seeSnackbar } = controlsOf(() => page);
const workflows = workflowsOf(() => page);
const { addNote, addTask, bubble, chooseFromFab, messageInput, openRecord, openTab, sendText, taskRow } =
  workflows;
const bakery = () => bakeryOf(session.service);
const sentTexts = () => textsSentTo(bakery(), ABBY.number);
const setConnected = (isConnected: boolean) => drive(page, 'network', 'setConnected', isConnected);

async function untilSendStatus(message: string, status: string): Promise<void> {
  // Reads the app's own database, so it also works while no request gets through.
  await until(`the status "${status}" of "${message}"`, async () =>
    (await readRows(page, 'TimelineElements')).some(
      (row) => row.message === message && row.sendStatus === status,
    ),
  );
}

async function openConversation(): Promise<void> {
  await openTab('Comms', RouteNames.COMMUNICATION);
  await workflows.conversationRow(ABBY.name).click();
  await reach(page, Modals.CONVERSATION);
}

async function saveContact(name: string, number: string): Promise<void> {
  await input('First name').fill(name);
  await input('Phone').fill(number);
  await press(page, 'Save');
  // This message appears offline as well, so it confirms the local save and says nothing about the
  // upload.
  await see(`${name} was added as a new lead.`);
}

before(async () => {
  session = await openSignedIn({ size: 5, prepare: (service) => addAbby(bakeryOf(service)) });
  page = session.page;
  await dispatch(page, { type: 'TAGS_FTU' });
  session.context.on('console', (line) => consoleLines.push(line.text()));
  // Cut in the browser: after a connection that the service drops, the browser would repeat the request itself.
  await session.context.route('**/graphql', async (route) => {
    const request = route.request();
    // An absent part matches nothing, so an outage of {} cuts every request.
    const holds = (part?: string) => part !== undefined && request.postData()?.includes(part);
    tokens.add(request.headers().authorization.replace('Bearer ', ''));
    if (!outage) return route.continue();
    // The route is neither continued nor aborted, so the app goes on waiting until it is killed.
    if (holds(outage.hangs)) return void (hangingRequests += 1);
    // The service handles the request here, but its response is dropped and the app sees a failed
    // connection.
    if (holds(outage.delivers)) await route.fetch();
    return route.abort();
  });
});
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('the connection breaks between two texts; the second is shown as failed, though it has arrived', async () => {
  // Tags and tasks have to be in the local database before the connection goes, because a later
  // test uses both offline.
  await until('the tags', async () => (await readRows(page, 'Tags')).length);
  await until('the tasks', async () => (await readRows(page, 'Tasks')).length);
  await openRecord(ABBY.name);
  await press(page, 'Text');
  await sendText(TEXTS.sent);
  // The two ids differ once the service's copy has replaced the app's own. Waiting for that keeps
  // the first text out of the outage.
  await until("the service's copy of the text", async () =>
    (await readRows(page, 'TimelineElements')).some(
      ({ kid, message, timelineElementId }) => message === TEXTS.sent && timelineElementId !== kid,
    ),
  );

  outage = { delivers: TEXTS.unanswered };
  await sendText(TEXTS.unanswered);
  await see(NOT_SENT);
  await sendText(TEXTS.failed);
  await untilSendStatus(TEXTS.failed, 'error');
  // Both later texts look failed in the app, but the service has the unanswered one. Only the
  // third never arrived.
  assert.deepEqual(sentTexts(), [TEXTS.sent, TEXTS.unanswered]);
  await goBack();
});

test('a task and a contact are saved, and their uploads get no response', async () => {
  outage = { delivers: 'Order lemons' };
  await addTask('Order lemons');
  // The task must have arrived before outage is changed, or its upload would be cut. The app still
  // does not know that it arrived, and must not create a second one later.
  await until('the task', () => tasksTitled(bakery(), 'Order lemons').length);

  outage = { delivers: 'Aaliyah' };
  await openTab('Contacts', RouteNames.CONTACTS);
  await chooseFromFab('Enter manually');
  await press(page, 'Try it out');
  await saveContact('Aaliyah', '5035550391');
  await until('the contact', () => contactsNamed(bakery(), 'Aaliyah').length);
});

test('offline, contacts and tasks are saved; a note and a tag are reported as failed', async () => {
  outage = {};
  await setConnected(false);
  // This button is on the screen that the previous test has left after saving its contact.
  await press(page, 'Add another contact');
  await saveContact('Aasha', '5035550392');
  await press(page, 'Done');
  await openRecord('Aasha');
  await addTask('Call Aasha back');
  await openTab('Tasks', RouteNames.TASKS);
  await page.getByRole('checkbox', { name: DONE_TASK }).click();
  await taskRow(DONE_TASK).waitFor({ state: 'detached' });

  await openRecord(ABBY.name);
  await workflows.toggleTag('Wedding');
  await seeSnackbar('Please check your network connection');
  await addNote(NOTE);
  await seeSnackbar("This note couldn't be added");
  // The note was refused, so its text has to stay in the input and not be lost.
  assert.equal(await input('Add a note...').inputValue(), NOTE);
  await drive(page, 'navigation', 'back');
});

test('the app is killed during a send, and starts again with all that it showed as saved', async () => {
  outage = { hangs: TEXTS.interrupted };
  // The app has to believe that it is online, or it would not start the request that is to hang.
  // All other requests are still cut.
  await setConnected(true);
  await openConversation();
  await sendText(TEXTS.interrupted);
  await until('the request', () => hangingRequests);
  await messageInput().fill(TEXTS.draft);
  // The draft must be in the stored state before the kill, since what is in memory goes with the
  // page.
  await until('the stored draft', async () => (await readStoredState(page)).includes(TEXTS.draft));
  page = await session.killAndRestart();

  await openTab('Tasks', RouteNames.TASKS);
  await taskRow('Order lemons').waitFor();
  await taskRow('Call Aasha back').waitFor();
  assert.equal(await taskRow(DONE_TASK).count(), 0);
  await openRecord('Aaliyah');
  await openRecord('Aasha');
  await openConversation();
  // No response can come for the interrupted text any more, so the new start has to turn it into a
  // failed one.
  await untilSendStatus(TEXTS.interrupted, 'error');
  await see(NOT_SENT);
  assert.equal(await messageInput().inputValue(), TEXTS.draft);
  await session.shot('day-connection-lost');
});

async function assertUploadedOnce(): Promise<void> {
  await until('the uploads', async () => {
    const rows = [...(await readRows(page, 'Contacts')), ...(await readRows(page, 'Tasks'))];
    return rows.every(({ offlineSyncStatus }) => offlineSyncStatus === 'SYNCED');
  });
  // Gives one name for each task with this title, so a task uploaded twice would show as two
  // entries. It also shows that the task made offline is tied to the contact made offline.
  const contactsOfTasks = (title: string) =>
    tasksTitled(bakery(), title).map(({ contact }) => contact?.firstName);
  assert.deepEqual(
    {
      contacts: ['Aaliyah', 'Aasha'].map((name) => contactsNamed(bakery(), name).length),
      tasks: ['Order lemons', 'Call Aasha back'].map(contactsOfTasks),
      completed: tasksTitled(bakery(), DONE_TASK).map(({ completed }) => completed),
    },
    { contacts: [1, 1], tasks: [['Abby'], ['Aasha']], completed: [true] },
  );
  // Equal totals show that the app has no second copy of a contact next to the one from the
  // service.
  assert.equal((await readRows(page, 'Contacts')).length, bakery().contacts.size);
}

test('back online, what was saved reaches the service once, and what had failed does not', async () => {
  // The app was already told that it is online, so it goes offline first. Lifting the outage in
  // between makes the change to online the moment when uploads can succeed.
  await setConnected(false);
  outage = null;
  await setConnected(true);
  await assertUploadedOnce();
  // Failed texts wait for a tap, and the refused note and tag are not repeated, so the service
  // still has two texts and neither of the others.
  assert.deepEqual(sentTexts(), [TEXTS.sent, TEXTS.unanswered]);
  assert.deepEqual([notesOf(bakery(), ABBY.id), tagsOf(bakery(), ABBY.id)], [[], []]);
});

test('the retry sends only the texts that never arrived, and another start sends nothing again', async () => {
  const all = [TEXTS.sent, TEXTS.unanswered, TEXTS.failed, TEXTS.interrupted];
  const retries = page.getByRole('button', { name: NOT_SENT });
  // Three texts were shown as failed. The fetch finds the unanswered one at the service, which
  // leaves two notices; a tap before that could send it again.
  await until('the fetch that finds the second text', async () => (await retries.count()) === 2);
  await retries.last().click();
  await until('the first retry', () => sentTexts().length === 3);
  await until('its notice to go', async () => (await retries.count()) === 1);
  await retries.click();
  await until('the second retry', () => sentTexts().length === 4);

  page = await session.killAndRestart();
  await openConversation();
  await assertUploadedOnce();
  // Sorted, because the retries begin with the last notice and the order of arrival differs from
  // that of writing.
  assert.deepEqual(sentTexts().sort(), [...all].sort());
  for (const message of all) assert.equal(await bubble(message).count(), 1, message);
});

test("no log holds a secret, a text or a customer's name, and the stored state holds no secret", async () => {
  const stored = await page.evaluate(() => ({ ...localStorage }));
  const logger = stored['persist:root:logger'];
  const secrets = [OWNER.password, ...tokens];
  const customerData = [...Object.values(TEXTS), NOTE, 'Abby', 'Aaliyah', 'Aasha', ABBY.email, '5035550771'];
  // Returns the parts that were found, so a failed comparison with [] names what has leaked.
  const foundIn = (place: unknown, parts: string[]) =>
    parts.filter((part) => JSON.stringify(place).includes(part));

  // These three checks show that the searches below have something to search: the current token
  // was collected, console lines were caught, and the stored log is the present one.
  assert.ok(tokens.has((await getState(page)).session.token!));
  assert.ok(consoleLines.some((line) => line.startsWith('Unable to send')));
  assert.deepEqual(JSON.parse(logger), (await getState(page)).logger);
  assert.deepEqual(foundIn([logger, consoleLines], [...secrets, ...customerData]), []);
  // The stored state may hold texts and names, since drafts are kept there, so it is searched for
  // secrets only.
  assert.deepEqual(foundIn(stored, secrets), []);
});
