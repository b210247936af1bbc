/*
 * Works through the app's task screens and compares three places: the rows on the page, the
 * records the app keeps itself, and the tasks at the service. Most tests make changes while the
 * connection or the answers are missing, then restore them and wait until the three agree. All
 * tests share one session and run in order; a task ticked offline early on is the one taken back
 * later.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { setTimeout as sleep } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { tasksTitled } from './serviceRecords.ts';
import { drive, press, reach, until, untilStill, type Row } from './steps.ts';
import { workflowsOf } from './workflows.ts';

let session: Session;
let page: Page;

/**
 * Takes a function because the page exists only after before() has run.
 */
const { chooseFromFab, taskRow: row } = workflowsOf(() => page);
const atService = (title: string) => tasksTitled(bakeryOf(session.service), title);
/**
 * Reads the app's own records, which hold a task and its offlineSyncStatus even before the service
 * knows of it.
 */
const stored = async (title: string) =>
  ((await drive(page, 'records', 'read', 'Tasks')) as Row[]).filter((task) => task.title === title);

async function openTasks(): Promise<void> {
  await page.getByTestId('testid-tasks-tab-id').click();
  await row('Email the tasting menu').waitFor();
}

/**
 * `finish` runs between typing the title and Save, which lets a caller set further fields while
 * the editor is open.
 */
async function addTask(title: string, finish = async () => {}): Promise<void> {
  await chooseFromFab('Add a task');
  await page.getByRole('textbox', { name: 'Task' }).fill(title);
  await finish();
  await press(page, 'Save');
  await row(title).waitFor();
}

/**
 * The first click opens up the row; the Edit button is then looked for inside that same row, so
 * that another task's button can't be hit.
 */
async function edit(title: string): Promise<void> {
  await row(title).click();
  await row(title).getByText('Edit', { exact: true }).click();
}

before(async () => {
  session = await openSignedIn({ size: 30 });
  page = session.page;
  await openTasks();
});
afterEach(() => session.service.control.clear());
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('tasks stand under their due dates', async () => {
  await row('Try the new rye recipe').waitFor();
  // Matches the headings and just two of the tasks, so other tasks leave no trace in the result:
  // 'Past due' directly before 'Today' does not mean that it is empty. The tabs can show the same
  // words, therefore the last six matches are compared.
  const texts = await page
    .getByText(/^(Past due|Today|Upcoming|No due date|Order vanilla.*|Try the new.*)$/)
    .allInnerTexts();
  assert.deepEqual(texts.slice(-6), [
    'Past due',
    'Today',
    'Order vanilla and parchment paper',
    'Upcoming',
    'No due date',
    'Try the new rye recipe',
  ]);
  await page.getByRole('tab', { name: /^Past due/ }).click();
  await row('Try the new rye recipe').waitFor({ state: 'detached' });
  await row('Email the tasting menu').waitFor();
  // Back to all tasks, as the next test needs the one without a due date.
  await page.getByRole('tab', { name: /^All/ }).click();
  await session.shot('tasks');
});

test('what is done without a connection outlives a reload and reaches the service once', async () => {
  await session.context.setOffline(true);
  await addTask('Buy flour', async () => {
    // A new task is due tomorrow by default. Once the date is removed, the button's name is just
    // 'Due date'.
    await page.getByRole('button', { name: /^Due date, Tomorrow/ }).click();
    // The list has a heading with the same text, so only a visible match is clicked.
    await page.getByText('No due date').filter({ visible: true }).click();
    await page.getByRole('button', { name: 'Due date', exact: true }).waitFor();
  });
  // Edits a task that the service has never seen. The first title must not arrive there later,
  // neither as this task nor as a second one.
  await edit('Buy flour');
  await page.getByRole('textbox', { name: 'Task' }).fill('Buy rye flour');
  await press(page, 'Save');
  await row('Buy rye flour').waitFor();

  await page.getByRole('checkbox', { name: 'Email the tasting menu' }).click();
  await edit('Try the new rye recipe');
  await press(page, 'Delete task');
  await press(page, 'Delete');
  await row('Try the new rye recipe').waitFor({ state: 'detached' });
  await row('Email the tasting menu').waitFor({ state: 'detached' });

  // Let the page load from the service, but not its data.
  session.service.control.fail({ path: '/graphql', drop: true });
  await session.context.setOffline(false);
  await page.reload();
  await page.getByTestId('testid-tasks-tab-id').click();
  await row('Buy rye flour').waitFor();
  // All three changes must come back from the app's own records, since no data request is answered
  // yet.
  assert.equal(await row('Try the new rye recipe').count(), 0);
  assert.equal(await row('Email the tasting menu').count(), 0);
  // The service still has its old state: the new task is absent and the deleted one is present.
  assert.deepEqual([atService('Buy rye flour').length, atService('Try the new rye recipe').length], [0, 1]);

  // Removes the fault while offline, so that when the app sees the connection return, its requests
  // get answers.
  await session.context.setOffline(true);
  session.service.control.clear();
  await session.context.setOffline(false);
  await until('The upload', async () => (await stored('Buy rye flour'))[0].offlineSyncStatus === 'SYNCED');
  await until('The deletion', () => atService('Try the new rye recipe').length === 0);
  await until('The tick', () => atService('Email the tasting menu')[0].completed === true);
  await drive(page, 'store', 'dispatch', { type: 'REFRESH_TASKS' });
  // The checks that follow look for things that must not exist, which gives no condition to wait
  // for. The refresh and the pause give a duplicate time to appear.
  await sleep(1000);
  assert.equal(atService('Buy flour').length, 0);
  // Exactly one task, whose id at the service is the one the app has stored with its record, and
  // whose removed due date arrived as null.
  assert.deepEqual(
    atService('Buy rye flour').map(({ id, dueDate }) => [id, dueDate]),
    [[(await stored('Buy rye flour'))[0].taskId, null]],
  );
  assert.equal((await stored('Buy rye flour')).length, 1);
});

test('a task whose upload was never answered is not sent as a second one', async () => {
  // Hide the failure from the browser, which would retry the request.
  await page.route('**/graphql', async (route) => {
    // Passes the creation on to the service but drops its answer, so the task exists there while
    // the app sees a failure. Other requests never leave the browser.
    if (route.request().postData()?.includes('UpdateOrCreateTask')) await route.fetch();
    await route.abort();
  });
  await addTask('Order boxes');
  await until('The upload', () => atService('Order boxes').length === 1);
  // The route is removed while offline, so the attempt made on reconnecting is the first that can
  // be answered.
  await session.context.setOffline(true);
  await page.unroute('**/graphql');
  await session.context.setOffline(false);
  await until('The answer', async () => (await stored('Order boxes'))[0].offlineSyncStatus === 'SYNCED');
  assert.equal(atService('Order boxes').length, 1);
  assert.equal(await row('Order boxes').count(), 1);
});

test('completed tasks can be looked at and taken back', async () => {
  await page.getByTestId('Task List Overflow').click();
  await page.getByText('Show completed').click();
  await row('Renew the food safety certificate').waitFor();
  // Completed by the tick made offline in an earlier test.
  assert.equal(atService('Email the tasting menu')[0].completed, true);
  await page.getByRole('checkbox', { name: 'Email the tasting menu' }).click();
  // This view shows completed tasks, so a task taken back leaves it.
  await row('Email the tasting menu').waitFor({ state: 'detached' });
  await until('The change', () => atService('Email the tasting menu')[0].completed === false);
  // The updates in both directions must not have cost the task its contact.
  assert.equal(atService('Email the tasting menu')[0].contact?.firstName, 'Fiona');
});

test('a link to the editor that is already open leaves its Save working', async () => {
  await drive(page, 'linking', 'open', 'orva://tasks/new');
  await page.getByRole('textbox').filter({ visible: true }).first().fill('Call the mill');
  // Opens the same link over the half-filled editor. The typed title has to survive, because Save
  // must send it.
  await drive(page, 'linking', 'open', 'orva://tasks/new');
  // Waits for the transition to end, so that Save is pressed on the screen that stays.
  await untilStill(page);
  await press(page, 'Save');
  await until('The upload', () => atService('Call the mill').length === 1);
});

test("a contact's list that loses its last task waits for the editor above it, then leads back", async () => {
  const title = 'Follow up on the birthday cake';
  // The contact's id comes from the stored task, which is the last one open in that contact's
  // list.
  const [{ contact: contactId, taskId }] = await stored(title);
  await drive(page, 'navigation', 'navigate', RouteNames.CONTACT_TASKS, {
    contactId,
    fromContactRecord: true,
  });
  await press(page, 'Add a task');
  await reach(page, Modals.EDIT_TASK);
  // Completes the task through the store, because the editor covers the list.
  await drive(page, 'store', 'dispatch', { type: 'UPDATE_TASK', task: { id: taskId, completed: true } });
  await until('The completion', () => atService(title)[0].completed === true);
  await untilStill(page);
  // The list below is empty by now, yet the editor must still be on top. Only Cancel uncovers the
  // list, which then gives way to the contact's record.
  assert.equal(await drive(page, 'navigation', 'getRoute'), Modals.EDIT_TASK);
  await press(page, 'Cancel');
  await reach(page, RouteNames.CONTACT_RECORD);
});
