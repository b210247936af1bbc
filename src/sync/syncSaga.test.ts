/*
 * Runs `syncSaga` against a store that records action types and keeps a fixed state. The first
 * tests check which actions the two sync requests lead to, and in what order. The others play
 * several starts of the app over the same database and storage, so each `runFor` depends on what
 * the earlier ones left there.
 */
import { applyMiddleware, legacy_createStore as createStore, type UnknownAction } from 'redux';
import { REHYDRATE } from 'redux-persist';
import createSagaMiddleware from 'redux-saga';
import localDatabase from '../database/localDatabase';
import { announceReset, getRecordsOwner } from '../database/resetRecords';
import { syncSaga } from './syncSaga';

const resets = [
  'RESET_CONTACTS_SYNC',
  'RESET_SMS_SYNC',
  'RESET_TASKS_SYNC',
  'RESET_SHAKEN_STIR',
  'RESET_USERS_SYNC',
  'RESET_TIMELINES_SYNC',
];

/**
 * Without account details the saga sets no user, and without a logged-in session it resets but
 * doesn't refresh. The `appId` becomes the owner of the records.
 */
const state = {
  accountDetails: {},
  app: { storedSessionInfo: { appId: 'bakery' } },
  contacts: { sync: {} },
  session: {},
};

function start() {
  const seen: string[] = [];
  const flows = createSagaMiddleware();
  const store = createStore((_, { type }: UnknownAction) => {
    seen.push(type);
    return state;
  }, applyMiddleware(flows));
  const task = flows.run(syncSaga);
  // Drops the action that Redux itself sends through the reducer when the store is created.
  seen.length = 0;
  return { dispatch: store.dispatch, seen, stop: () => task.cancel() };
}

test.each([
  ['RESET_ALL_SYNCS', resets],
  [
    'REFRESH_ALL_SYNCS',
    [
      ...resets,
      'REFRESH_CONTACTS',
      'REFRESH_TASKS',
      'REFRESH_USERS',
      'REFRESH_TIMELINES',
      'RESET_SHAKEN_STIR',
    ],
  ],
])('%s', (type, expected) => {
  const { dispatch, seen, stop } = start();
  dispatch({ type });
  // The saga middleware passes an action to the reducer before the sagas see it, so the request
  // comes first.
  expect(seen).toEqual([type, ...expected]);
  stop();
});

/** What a start of the app dispatches in that time. */
async function runFor(milliseconds: number) {
  const { dispatch, seen, stop } = start();
  dispatch({ type: REHYDRATE });
  await jest.advanceTimersByTimeAsync(milliseconds);
  stop();
  return seen.slice(1);
}

test('cursors in the store do not outlive the file that they were counted in', async () => {
  jest.useFakeTimers();
  // The saga waits 1,000 ms after the resets before it stores the file's id as known. A start that
  // ends at 500 ms never gets there, so the next one resets again. That one runs for 2,000 ms and
  // stores the id, and the third start finds nothing to do.
  expect(await runFor(500)).toEqual(resets);
  expect(await runFor(2_000)).toEqual(resets);
  expect(await runFor(2_000)).toEqual([]);
  // Another file has another id, or none yet.
  await localDatabase.localStorage.remove('file-id');
  expect(await runFor(2_000)).toEqual(resets);
  jest.useRealTimers();
});

test('an app that was killed while it changed the account removes the former records at its next start', async () => {
  jest.useFakeTimers();
  const addUser = () =>
    localDatabase.write(async () => void (await localDatabase.get('Users').create(() => undefined)), 'test');
  const countUsers = () => localDatabase.get('Users').query().fetchCount();
  // Completes a start, so that the file is known and its records have an owner before the account
  // change begins.
  await runFor(2_000);
  await addUser();
  expect(await getRecordsOwner()).toBe('bakery');
  // Announces the reset without carrying it out, which is the state that a kill leaves. The next
  // start has to finish it.
  await announceReset();
  expect(await getRecordsOwner()).toBeUndefined();
  expect(await runFor(2_000)).toEqual(resets);
  expect(await countUsers()).toBe(0);

  // A finished reset must not run again: rows written after it survive the next start.
  await addUser();
  expect(await runFor(2_000)).toEqual([]);
  expect(await countUsers()).toBe(1);
  jest.useRealTimers();
});
