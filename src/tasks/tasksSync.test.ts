/*
 * Runs the task flows of a started app against a test service and compares both sides after lost,
 * delayed, refused or crossing requests. One service serves all tests, while `start` gives each
 * test its own client. A typical test plans a failure with `service.control.fail`, saves through
 * the client, waits with `settled`, and then compares `atService` with `status` or the rows. The
 * service's account is changed directly to play a colleague or another device. Since the service
 * outlives a test, the hooks must clear planned failures and leftover tasks before a client
 * starts.
 */
import { startApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import type * as Graph from '../api/VTGraphQL';
import type * as ContactsWriter from '../contacts/contactsWriter';
import type * as Database from '../database/recordHelpers';
import type { CurrentUser } from '../state/sessionTypes';
import type * as Form from './edit/taskForm';
import type * as Pending from './pendingTaskUploads';
import type * as Rows from './taskRows';
import type * as Sync from './TasksSync';
import type * as Writer from './tasksWriter';
import type { TaskEntry } from './taskTypes';

const MINUTE = 60_000;

let service: Service;
/**
 * `Date.now` returns this in the tests, so adding to it moves the clock. `new Date()` without an
 * argument does not go through `Date.now` and keeps the real time.
 */
let now: number;

const bakery = () => service.state.accounts.get('harborbakery')!;
const settled = () => untilQuiet(service);

/** The flows on a real store, database and service, as after the start of the process. */
async function start() {
  const app = await startApp(service);
  const { load } = app;
  // Without a time of a full contact sync in the state, `areTasksStale` takes every list as stale
  // and no fetch could end in the cache action.
  app.dispatch({ type: 'FETCH_FULL_CONTACTS_SUCCESS' });
  const { getRecords } = load<typeof Database>('database/recordHelpers');
  const { TasksSync } = load<typeof Sync>('tasks/TasksSync');
  const { createOrUpdateContacts } = load<typeof ContactsWriter>('contacts/contactsWriter');
  // Contacts come before tasks, because a task whose contact is unknown may be held back instead
  // of stored.
  await createOrUpdateContacts([...bakery().contacts.values()], 'remote');
  const rows = async () => getRecords({ tableName: 'Tasks' }).fetch();

  return {
    createOrUpdateContacts,
    contacts: async () => getRecords({ tableName: 'Contacts' }).fetch(),
    ...app,
    state: () => app.getState().tasks,
    rows,
    row: async (title: string) => (await rows()).find((row) => row.title === title),
    read: async (title: string) => {
      const row = (await rows()).find((candidate) => candidate.title === title)!;
      return { ...(await load<typeof Rows>('tasks/taskRows').readTask(row)), kid: row.kid };
    },
    /** Delays the next response, like a slow network. */
    holdList: () => {
      const { VTGraphQL } = load<typeof Graph>('api/VTGraphQL');
      // Bound before the spy is set, so that the mock reaches the real method and does not call
      // itself.
      const query = VTGraphQL.query.bind(VTGraphQL);
      let release = () => undefined as void;
      const isReleased = new Promise<void>((resolve) => (release = resolve));
      const isAnswered = new Promise<void>((resolve) => {
        jest.spyOn(VTGraphQL, 'query').mockImplementationOnce(async (options) => {
          // The answer is taken before the wait. What changes at the service between `isAnswered`
          // and `release` is therefore missing from it, which makes the list an old one.
          const answer = await query(options);
          resolve();
          await isReleased;
          return answer;
        });
      });
      return { isAnswered, release };
    },
    openForm: async (id: string) => {
      const { completeTask, openTaskForm } = load<typeof Form>('tasks/edit/taskForm');
      // User 102 opens the form while the tests' task belongs to 101, so a form that put the
      // current user in would show up as a changed `userId`.
      return completeTask(await openTaskForm({ id }), { id: '102' } as CurrentUser);
    },
    save: (task: TaskEntry) => TasksSync.createOrUpdateTasks([task], false),
    remove: (kid: string) => TasksSync.deleteTasks([kid]),
    push: TasksSync.syncLocalData,
    connect: app.setConnected,
  };
}

type Client = Awaited<ReturnType<typeof start>>;

const FETCH_ENDS = ['LIST_TASKS_REMOTE_UPDATE', 'LIST_TASKS_FAIL', 'LIST_TASKS_REMOTE_CACHE'];
const fetchAll = (client: Client, force = true) => client.run({ type: 'FETCH_TASKS', force }, ...FETCH_ENDS);

const FLOUR = 'Buy flour';
/**
 * A list rather than a single task, so that a duplicate shows up as a second entry. `status` does
 * the same for the rows, and is empty when there is none.
 */
const atService = (title = FLOUR) => [...bakery().tasks.values()].filter((task) => task.title === title);
const status = async (client: Client, title = FLOUR) =>
  (await client.rows()).flatMap((row) => (row.title === title ? row.offlineSyncStatus : []));

let client: Client;

beforeAll(async () => {
  service = await startForTests({ size: 12 });
});
beforeEach(async () => {
  now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  service.control.clear();
  // Only tasks with this title are removed. Others that a test added, deleted or renamed stay so
  // for the next tests, which is why sizes are read from the service and not written as numbers.
  for (const { id } of atService()) bakery().tasks.delete(id);
  client = await start();
  client.connect(true);
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => service.close());

test('the list comes whole, then not again for ten minutes, and what is gone there goes here', async () => {
  await fetchAll(client, false);
  const { size } = bakery().tasks;
  expect(await client.rows()).toHaveLength(size);
  const [gone, changed] = [...bakery().tasks.values()];
  const row = await client.row(gone.title!);
  expect((await row!.contact.fetch())!.contactId).toBe(gone.contact!.id);
  // The Users row of somebody whom the device does not know yet.
  expect((await row!.user.fetch())!.userId).toBe(gone.userId);

  bakery().tasks.delete(gone.id);
  Object.assign(changed, { title: 'Changed', modificationDate: new Date(now).toISOString() });
  await fetchAll(client, false);
  expect(client.log()).toContain('LIST_TASKS_REMOTE_CACHE');
  now += 11 * MINUTE;
  await fetchAll(client, false);
  expect(await client.rows()).toHaveLength(size - 1);
  expect((await client.row('Changed'))?.taskId).toBe(changed.id);
});

test('an answer without a list removes nothing', async () => {
  await fetchAll(client);
  // Were this failure taken for an empty list, the merge would mark all the rows as deleted.
  service.control.fail({ contains: 'taskList', errorStatus: 500, times: 1 });
  await fetchAll(client);
  expect(client.log()).toContain('LIST_TASKS_FAIL');
  expect(await client.rows()).toHaveLength(bakery().tasks.size);
});

test('a task that waited for its contact is stored as its newest copy', async () => {
  const { mergeRemoteTasks } = client.load<typeof Writer>('tasks/tasksWriter');
  // The contacts must not count as fully synced here. The case with contact 88,888 further down
  // leaves the sync of `start` in place, and its row is updated although that contact is unknown.
  client.dispatch({ type: 'RESET_CONTACTS_SYNC' });
  for (const title of ['Old', 'New']) await mergeRemoteTasks([{ id: 1, title, contact: { id: 77_777 } }]);
  expect(await client.rows()).toEqual([]);
  await client.createOrUpdateContacts([{ id: 77_777, givenName: 'Late' }], 'remote');
  expect(await client.rows()).toMatchObject([{ title: 'New' }]);
});

test('completing a task that has no row fails without a connection', async () => {
  client.connect(false);
  // No `kid`, and no row with id 5 in a database that has fetched nothing: `updateTaskSaga` has
  // neither a row to change nor a connection to send over.
  const complete = { type: 'UPDATE_TASK', task: { id: 5, completed: true } };
  expect(await client.run(complete, 'UPDATE_TASK_SUCCESS', 'UPDATE_TASK_FAIL')).toBe('UPDATE_TASK_FAIL');
});

describe('a new task', () => {
  const task = { title: FLOUR, dueDate: new Date('2030-01-02T09:00:00Z'), user: { id: 101 } };

  test('is kept without a connection and reaches the service once, however often it is pushed', async () => {
    client.connect(false);
    // Has no `times`, so it holds until `clear`: even a request sent in spite of the missing
    // connection would not arrive.
    service.control.fail({ drop: true });
    await client.save(task);
    await settled();
    expect([atService(), await client.row(FLOUR)]).toMatchObject([
      [],
      { completed: false, offlineSyncStatus: 'CREATED' },
    ]);

    service.control.clear();
    client.connect(true);
    await Promise.all([client.push(), client.push(), client.push()]);
    await settled();
    await client.push();
    await settled();
    // `toMatchObject` also compares the lengths of arrays, so a second copy from the parallel or
    // the late push would fail here.
    expect(atService()).toMatchObject([{ dueDate: '2030-01-02T09:00:00.000Z', userId: 101 }]);
    expect(await status(client)).toEqual(['SYNCED']);
  });

  const begin = async (fields: TaskEntry = {}) => {
    // The upload is held up for 200 ms and `begin` returns after about 100, so the caller acts
    // while the first request is on its way.
    service.control.fail({ contains: 'UpdateOrCreateTask', delayMs: 200, times: 1 });
    await client.save({ ...task, ...fields });
    await new Promise((resolve) => setTimeout(resolve, 100));
    return (await client.row(FLOUR))!;
  };

  test('that is changed while it is sent goes a second time, as the same one', async () => {
    const { kid } = await begin({ remindTime: 5, contact: { id: bakery().contacts.keys().next().value } });
    // No `opened` is given, so the entry is compared with the row: the missing contact and
    // reminder count as changes too. When the first answer arrives the row differs from what was
    // sent, so `storeUploadedTask` sets the id but leaves the row `UPDATED`, and the second upload
    // changes that task.
    await client.save({ ...task, kid, description: 'Rye' });
    await settled();
    await settled();
    expect(atService()).toMatchObject([{ description: 'Rye', remindTime: null, contact: null }]);
    expect(await status(client)).toEqual(['SYNCED']);
  });

  test('that is deleted while it is sent is deleted there too', async () => {
    const { size } = bakery().tasks;
    const { kid } = await begin();
    // The task has no service id yet. Its emptied row stays `DELETED` while the first answer gives
    // it the id with which the deletion can then be sent; had the row gone at once, the new task
    // would stay at the service.
    await client.remove(kid);
    await settled();
    await settled();
    expect(bakery().tasks.size).toBe(size);
    expect((await client.rows()).filter((row) => row.kid === kid)).toEqual([]);
  });

  test.each([
    ['alone', async () => undefined],
    ['after a fetch', () => fetchAll(client)],
    [
      'after a restart of the flow and an edit',
      async () => {
        const { kid } = (await client.row(FLOUR))!;
        await client.save({ ...task, kid, description: 'Rye' });
      },
    ],
  ])('whose answer was lost is found at the service again, %s', async (_name, meanwhile) => {
    // The service stores the task but the client hears nothing, so one copy there faces a row that
    // is still `CREATED`. A second upload would make a duplicate; the row has to be linked to that
    // copy instead.
    service.control.fail({ contains: 'UpdateOrCreateTask', loseAnswer: true, times: 1 });
    await client.save(task);
    await settled();
    expect([atService().length, await status(client)]).toEqual([1, ['CREATED']]);
    await meanwhile();
    await client.push();
    await settled();
    expect([atService().length, await status(client)]).toEqual([1, ['SYNCED']]);
    expect(atService()[0].description).toBe((await client.row(FLOUR))!.description);
  });

  test.each([
    ['whose response was lost', false, async () => undefined],
    ['that a killed process was sending', true, async () => undefined],
    ['that a killed process was sending, once it has been fetched', true, () => fetchAll(client)],
  ])(
    '%s is found after a colleague has changed it, and keeps both changes',
    async (_name, isKilled, fetch) => {
      service.control.fail({ contains: 'UpdateOrCreateTask', loseAnswer: true, times: 1 });
      await client.save(task);
      await settled();
      const sent = await client.read(FLOUR);
      const { pendingTaskUploads } = client.load<typeof Pending>('tasks/pendingTaskUploads');
      // Puts back the note of the copy that was sent, as a process leaves it that ends before it
      // hears the answer.
      if (isKilled) await pendingTaskUploads.write(sent.kid, sent);
      client.connect(false);
      // Saved while disconnected, so that it cannot be sent before the colleague's change below.
      // Only `completed` differs from the row, so their description is not overwritten.
      await client.save({ ...sent, completed: true });
      client.connect(true);
      const modificationDate = new Date(now + 1000).toISOString();
      Object.assign(atService()[0], { description: 'Rye', modificationDate });
      await fetch();
      await client.push();
      await settled();
      expect(atService()).toMatchObject([{ description: 'Rye', completed: true }]);
      expect(await status(client)).toEqual(['SYNCED']);
    },
  );

  test.each([
    ['of another contact', 1, 101],
    ['that a colleague does', 0, 102],
  ])('that never arrived is not taken for a namesake %s', async (_name, index, userId) => {
    const contacts = [...bakery().contacts.values()];
    // The first case differs in the contact alone and the second in the user alone, as index 0 is
    // the task's own contact. There both ids are equal, and it is the two entries expected at the
    // end that prove the upload.
    const [own, other] = [contacts[0], contacts[index]];
    service.control.fail({ contains: 'UpdateOrCreateTask', drop: true, times: 1 });
    await client.save({ ...task, contact: { id: own.id } });
    await settled();
    const [sample] = bakery().tasks.values();
    const creationDate = new Date(now).toISOString();
    const modificationDate = new Date(now + 1000).toISOString();
    const { description, dueDate } = await client.read(FLOUR);
    const same = { title: FLOUR, description, dueDate: dueDate as string | null };
    bakery().tasks.set(1, {
      ...sample,
      ...same,
      id: 1,
      contact: other,
      userId,
      creationDate,
      modificationDate,
    });
    await client.push();
    await settled();
    expect(atService().map(({ contact }) => contact?.id)).toEqual([other.id, own.id]);
  });

  test('that a former process was sending is not sent again while that request may still arrive', async () => {
    client.connect(false);
    await client.save(task);
    const stored = await client.read(FLOUR);
    await client
      .load<typeof Pending>('tasks/pendingTaskUploads')
      .pendingTaskUploads.write(stored.kid, stored);
    // Two seconds are left of the request's time limit.
    now = new Date().getTime() + MINUTE - 2000;
    client.connect(true);
    // Started but not awaited: the clock stands 58 s ahead of the real time, 60 minus 2, and the
    // run has to wait out the rest. The entry has a `kid`, so the saga goes straight to the
    // upload.
    const ended = client.run({ type: 'UPDATE_TASK', task: stored }, 'UPDATE_TASK_SUCCESS');
    await settled();
    expect(atService()).toEqual([]);
    const [sample] = bakery().tasks.values();
    const arrived = { title: FLOUR, description: null, dueDate: stored.dueDate as string, contact: null };
    // Plays the former request arriving in those last two seconds. The run must find this task;
    // sending its own would make two.
    bakery().tasks.set(1, {
      ...sample,
      ...arrived,
      id: 1,
      userId: 101,
      creationDate: new Date().toISOString(),
    });
    await ended;
    expect([atService().length, await status(client)]).toEqual([1, ['SYNCED']]);
  });

  test('does not reach the account that is opened while the token for its upload is renewed', async () => {
    now += 6 * MINUTE;
    // The renewal takes 300 ms and the account is changed after about 100, so the switch falls
    // between the save and the sending of the upload.
    service.control.fail({ path: '/access-token', delayMs: 300, times: 1 });
    await client.save(task);
    await new Promise((resolve) => setTimeout(resolve, 100));
    const account = { legacyId: 'harborcatering' };
    client.dispatch({ type: 'SESSION_ACCOUNT_SET_SUCCESS', account, isNewAccount: true });
    await client.until('UPDATE_TASK_FAIL', 'UPDATE_TASK_SUCCESS');
    expect(service.control.requests.filter(({ body }) => body.includes('UpdateOrCreateTask'))).toEqual([]);
  });

  test('and its twin, of which one was sent without an answer, are two', async () => {
    service.control.fail({ contains: 'UpdateOrCreateTask', loseAnswer: true, times: 1 });
    await client.save(task);
    await settled();
    // Equal in all fields but without a `kid`, so it becomes a row of its own. The first row may
    // be linked only to the copy whose id no row has yet.
    await client.save(task);
    await settled();
    await fetchAll(client);
    expect([atService().length, await status(client)]).toEqual([2, ['SYNCED', 'SYNCED']]);
  });

  test('that the service refuses stays and goes again', async () => {
    service.control.fail({ contains: 'UpdateOrCreateTask', errorStatus: 500, times: 1 });
    await client.save(task);
    await settled();
    expect(client.log()).toContain('UPDATE_TASK_FAIL');
    expect(await status(client)).toEqual(['CREATED']);
    await client.push();
    await settled();
    expect([atService().length, await status(client)]).toEqual([1, ['SYNCED']]);
  });

  test('for a contact that was written offline waits until the service has that contact', async () => {
    await client.createOrUpdateContacts([{ givenName: 'Eve' }], 'local');
    const eve = (await client.contacts()).find(({ givenName }) => givenName === 'Eve')!;
    await client.save({ ...task, contact: { id: eve.contactId, localId: eve.id } });
    await settled();
    expect(atService()).toEqual([]);
    const [contact] = bakery().contacts.values();
    // Eve takes over a sample contact's id. With both rows left, either could be found by it.
    const sample = (await client.contacts()).find(({ contactId }) => contactId === contact.id)!;
    await eve.db.write(async () => {
      await sample.destroyPermanently();
      await eve.update((row) => Object.assign(row, { contactId: contact.id }));
    });
    // `isAdded` makes `pushWaitingTasksSaga` upload the waiting tasks; a contact update without it
    // does nothing there.
    client.dispatch({ type: 'UPDATE_CONTACT_SUCCESS', isAdded: true });
    await settled();
    expect(atService()).toMatchObject([{ contact: { id: contact.id } }]);
    // The column of a task holds the local id of the contact's row, while `contactId` of a contact
    // is the service's id.
    expect((await client.row(FLOUR))!.contactId).toBe(eve.id);
  });
});

describe('a stored task', () => {
  let task: TaskEntry & { kid: string };
  const atServiceNow = () => bakery().tasks.get(task.id!);
  const row = async () => (await client.rows()).find(({ kid }) => kid === task.kid);

  beforeEach(async () => {
    await client.save({
      title: FLOUR,
      remindTime: 15,
      dueDate: '2030-01-02T09:00:00.000Z',
      contact: { id: bakery().contacts.keys().next().value },
      user: { id: 101 },
    });
    await settled();
    task = await client.read(FLOUR);
  });

  test('that was changed or deleted without a connection is not set back by the list', async () => {
    client.connect(false);
    await client.save({ ...task, dueDate: null });
    await fetchAll(client);
    expect(await row()).toMatchObject({ dueDate: null, offlineSyncStatus: 'UPDATED' });
    await client.remove(task.kid);
    await fetchAll(client);
    // The list still has the task, but the emptied row must stay until the push has deleted it at
    // the service.
    expect(await row()).toMatchObject({ title: null, completed: null, offlineSyncStatus: 'DELETED' });
    client.connect(true);
    await client.push();
    await settled();
    expect([atServiceNow(), await row()]).toEqual([undefined, undefined]);
  });

  test('is at the service what it was after its form was saved without a change', async () => {
    Object.assign(atServiceNow()!, { priority: 3, type: 'CALL', url: 'https://a.example', completed: true });
    Object.assign(atServiceNow()!, {
      modificationDate: new Date().toISOString(),
      completionDate: '2026-01-02T03:04:05.000Z',
    });
    await fetchAll(client);
    const { modificationDate: _before, ...before } = atServiceNow()!;
    const form = await client.openForm((await row())!.id);
    await client.save(form);
    await settled();
    const { modificationDate, ...after } = atServiceNow()!;
    expect(after).toEqual(before);
    expect((await row())!.modificationDate).toBe(modificationDate);
  });

  test('that was ticked while its form was open is saved with what was changed in the form', async () => {
    const form = await client.openForm((await row())!.id);
    // Comes after the form was opened, so the form still holds the task as not completed. Only
    // what was changed in the form may be saved, here the description; saving all its fields would
    // take the tick back.
    await client.save({ ...task, completed: true, opened: task });
    await client.save({ ...form, description: 'Rye' });
    await settled();
    expect(atServiceNow()).toMatchObject({ completed: true, description: 'Rye', remindTime: 15 });
  });

  test.each([
    ['was offline', async () => undefined],
    ['had fetched them', () => fetchAll(client)],
  ])('keeps what a colleague changed while the phone %s', async (_name, meanwhile) => {
    client.connect(false);
    await client.save({ ...task, description: 'Rye', opened: task });
    const [, contact] = bakery().contacts.values();
    const theirs = { title: 'Buy 2 kg of flour', remindTime: 5, contact, userId: 102 };
    Object.assign(atServiceNow()!, theirs, { modificationDate: new Date().toISOString() });
    client.connect(true);
    await meanwhile();
    // `layUnsentOver` keeps the description and the status when the list brings the colleague's
    // copy; without them the push would have nothing to send.
    expect(await row()).toMatchObject({ description: 'Rye', offlineSyncStatus: 'UPDATED' });
    await client.push();
    await settled();
    expect(atServiceNow()).toMatchObject({
      ...theirs,
      contact: { id: contact.id },
      description: 'Rye',
    });
    expect(await row()).toMatchObject({ title: theirs.title, offlineSyncStatus: 'SYNCED' });
  });

  test.each([
    [
      'a contact that the phone never gets',
      { contact: { id: 88_888, firstName: 'X', lastName: '', email: '' } },
    ],
    ['a due date that the phone cannot read', { dueDate: 'next Friday' }],
  ])('with %s is updated here, and keeps that at the service when it is ticked', async (_name, field) => {
    Object.assign(atServiceNow()!, { ...field, description: 'From the web' });
    await fetchAll(client);
    // The copy read here need not show that contact or date. Since only `completed` differs from
    // the row, the upload must not count the gap as a change.
    await client.save({ ...(await client.read(FLOUR)), completed: true });
    await settled();
    expect(await row()).toMatchObject({ description: 'From the web', offlineSyncStatus: 'SYNCED' });
    expect(atServiceNow()).toMatchObject({ ...field, completed: true });
  });

  test('loses contact and reminder at the service when it lost them here', async () => {
    await client.save({ ...task, contact: null, remindTime: null });
    await settled();
    expect(atServiceNow()).toMatchObject({ contact: null, remindTime: null, userId: 101 });
    expect(await row()).toMatchObject({ contactId: null, offlineSyncStatus: 'SYNCED' });
  });

  test('that was deleted, and one that was added, while an old list was on its way stay so', async () => {
    const query = client.holdList();
    const fetched = fetchAll(client);
    // From here the answer is fixed: it still has the task deleted below and lacks the added one.
    // Ids that `mergeTaskList` gets as `newer` are kept from being restored or removed by such an
    // answer.
    await query.isAnswered;
    await client.remove(task.kid);
    await client.save({ title: 'Added' });
    await settled();
    query.release();
    await fetched;
    expect(await row()).toBeUndefined();
    expect(await status(client, 'Added')).toEqual(['SYNCED']);
  });

  test('that somebody else has deleted is given up once it is sent, and its user is told', async () => {
    bakery().tasks.delete(task.id!);
    await client.save({ ...task, title: 'Changed' });
    await settled();
    expect(await row()).toBeUndefined();
    expect(client.getState().snackbar.message).toMatch(/“Changed” has been deleted/);
  });

  test('is completed from a reminder, which knows only its id, also without a connection', async () => {
    client.connect(false);
    // Without a `kid`, the entry is first completed from the row. Sending just these two fields
    // would lose the title and the user, which are checked at the end.
    client.dispatch({
      type: 'UPDATE_TASK',
      task: { id: task.id, completed: true },
      options: { isUnassigningContact: true, isUnassigningReminder: true },
    });
    await settled();
    expect(await row()).toMatchObject({ completed: true, remindTime: 15, offlineSyncStatus: 'UPDATED' });
    client.connect(true);
    await client.push();
    await settled();
    expect(atServiceNow()).toMatchObject({ title: FLOUR, completed: true, userId: 101 });
    expect((await row())!.completionDate).toBe(atServiceNow()!.completionDate);
  });
});
