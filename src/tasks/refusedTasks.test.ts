/*
 * Checks what the phone keeps, and what it tells the user, when the service refuses or misses a
 * change to a task. Each test starts with one synced task, sets a fault, makes a change and lets
 * it settle, then compares the row and the snackbar texts. In the row, SYNCED means that nothing
 * waits to be sent; CREATED, UPDATED and DELETED mark a change that still does.
 */
import { startApp } from '../../jest/startApp';
import type { Fault } from '../../service/control.ts';
import type { Service } from '../../service/index.ts';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import type * as Snackbars from '../components/overlays/SnackbarUtil';
import type * as Sync from './TasksSync';
import type * as Writer from './tasksWriter';
import type { TaskEntry } from './taskTypes';

const ID = 77;
/**
 * The service's version. EDIT differs in the due date alone, so that date shows which version the
 * phone has kept.
 */
const KEPT = { title: 'Order flour', dueDate: '2030-01-02T09:00:00.000Z' };
const EDIT = { dueDate: '2031-01-02T09:00:00.000Z' };

/**
 * Parts of the snackbar texts, enough to tell the messages apart.
 */
const FORBIDDEN = /permission to edit this task/;
const UNSENT = /didn't accept the task/;
const RESTORED = /back in your list/;

let service: Service;

const tasks = () => service.state.accounts.get('harborbakery')!.tasks;

/** The app with one task of the service. */
async function start() {
  const app = await startApp(service);
  const { TasksSync } = app.load<typeof Sync>('tasks/TasksSync');
  const { getTaskById, mergeRemoteTasks } = app.load<typeof Writer>('tasks/tasksWriter');
  const { SnackbarUtil } = app.load<typeof Snackbars>('components/overlays/SnackbarUtil');
  // Shows nothing, but records the texts for said().
  const said = jest.spyOn(SnackbarUtil, 'showSnackbar').mockImplementation(() => undefined);
  // Read before the map is cleared, as it fills in the fields that KEPT doesn't set.
  const [sample] = tasks().values();
  tasks().clear();
  tasks().set(ID, { ...sample, ...KEPT, id: ID, contact: null });
  app.setConnected(true);
  // Stores the task as if it had been fetched. Only then is there a row whose kid can be read.
  await mergeRemoteTasks([tasks().get(ID)!]);
  const kid = (await getTaskById(ID))!.kid;
  return {
    kid,
    save: (task: TaskEntry) => TasksSync.createOrUpdateTasks([task], false),
    remove: () => TasksSync.deleteTasks([kid]),
    // The change's own requests end first, then a sync gives whatever is still pending another
    // try.
    settle: async () => {
      await untilQuiet(service);
      await TasksSync.syncLocalData();
      await untilQuiet(service);
    },
    // Looks the row up by kid, so that a new task without a service id is found too. The result is
    // undefined once the row is gone.
    row: async (key = kid) => (await getTaskById(key, 'kid'))?._raw,
    said: () => said.mock.calls.map(([text]) => text),
  };
}

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  service = await startForTests();
});
afterEach(async () => {
  jest.restoreAllMocks();
  await service.close();
});

// A 403 brings back the due date of 2030. After a 400 or a 500 the one of 2031 stays, still to be
// sent, and only the 400 is reported.
test.each<[string, Fault, TaskEntry, string, RegExp[]]>([
  ['is taken back if the user may not make it', { errorStatus: 403 }, KEPT, 'SYNCED', [FORBIDDEN]],
  ['is kept if the service does not accept it', { status: 400 }, EDIT, 'UPDATED', [UNSENT]],
  ['is kept without a word during an outage', { errorStatus: 500 }, EDIT, 'UPDATED', []],
])('an edit %s', async (_name, fault, shown, offlineSyncStatus, texts) => {
  const app = await start();
  service.control.fail({ contains: 'UpdateOrCreateTask', ...fault });
  await app.save({ ...tasks().get(ID), ...EDIT, kid: app.kid });
  await app.settle();
  expect(await app.row()).toMatchObject({ ...shown, title: KEPT.title, offlineSyncStatus });
  expect(app.said()).toEqual(texts.map((text) => expect.stringMatching(text)));
});

// A refusal restores the task and says so. A dropped request leaves the row marked as DELETED, so
// that the deletion can be repeated.
test.each<[string, Fault, object, RegExp[]]>([
  [
    'that is refused is taken back',
    { errorStatus: 403 },
    { ...KEPT, offlineSyncStatus: 'SYNCED' },
    [RESTORED],
  ],
  ['is repeated without a word after an outage', { drop: true }, { offlineSyncStatus: 'DELETED' }, []],
])('a deletion %s', async (_name, fault, row, texts) => {
  const app = await start();
  service.control.fail({ contains: 'DeleteTask', ...fault });
  await app.remove();
  await app.settle();
  expect(await app.row()).toMatchObject(row);
  expect(app.said()).toEqual(texts.map((text) => expect.stringMatching(text)));
});

// Both responses end with the row removed and no message. For the 404 the task is first taken from
// the service, so that its state fits the response.
test.each<[string, Fault, boolean]>([
  ['of a task that a colleague has deleted', { errorStatus: 404 }, true],
  ['to which the service responds with false', { denies: true }, false],
])('a deletion %s is no failure', async (_name, fault, isDeleted) => {
  const app = await start();
  if (isDeleted) tasks().delete(ID);
  service.control.fail({ contains: 'DeleteTask', ...fault });
  await app.remove();
  await app.settle();
  expect([await app.row(), app.said()]).toEqual([undefined, []]);
});

test('a new task that is refused stays on the phone, and is reported once', async () => {
  const app = await start();
  service.control.fail({ contains: 'UpdateOrCreateTask', errorStatus: 403 });
  await app.save({ kid: 'new', title: 'Bake' });
  await app.settle();
  // Unlike a refused edit, a new task has no service version to return to, so the row stays as
  // CREATED.
  expect(await app.row('new')).toMatchObject({ title: 'Bake', offlineSyncStatus: 'CREATED' });
  // A single message is expected, although settle() syncs once more after the save.
  expect(app.said()).toEqual([expect.stringMatching(UNSENT)]);
});
