import { REHYDRATE } from 'redux-persist';
import { call, delay, fork, put, take, takeEvery } from 'redux-saga/effects';
import { logError } from '../analytics/logError';
import localDatabase from '../database/localDatabase';

const RESETS = [
  'RESET_CONTACTS_SYNC',
  'RESET_SMS_SYNC',
  'RESET_TASKS_SYNC',
  'RESET_SHAKEN_STIR',
  'RESET_USERS_SYNC',
  'RESET_TIMELINES_SYNC',
];
const REFRESHES = [
  'REFRESH_CONTACTS',
  'REFRESH_TASKS',
  'REFRESH_USERS',
  'REFRESH_TIMELINES',
  'RESET_SHAKEN_STIR',
];

const FILE_IS_KNOWN = 'syncs-match-file';
const UNTIL_STORED = 5_000;

/** Forgets up to where each kind of record was fetched. */
export function* resetSyncsSaga() {
  for (const type of RESETS) yield put({ type });
}

export function* refreshSyncsSaga() {
  yield call(resetSyncsSaga);
  for (const type of REFRESHES) yield put({ type });
}

/**
 * The store may remember cursors of a database file that is gone: replaced, or cleared by the browser. They
 * would keep its records from ever being fetched again, so the first start on a new file forgets them.
 */
export function* matchSyncsToFileSaga() {
  try {
    yield take(REHYDRATE);
    const { localStorage } = localDatabase;
    const isKnown: boolean | undefined = yield call([localStorage, localStorage.get], FILE_IS_KNOWN);
    if (isKnown) return;
    yield call(resetSyncsSaga);
    // Killed before the store has reached the disk, the app does this again.
    yield delay(UNTIL_STORED);
    yield call([localStorage, localStorage.set], FILE_IS_KNOWN, true);
  } catch (error) {
    yield call(logError, 'matchSyncsToFileSaga', error);
  }
}

export function* syncSaga() {
  yield takeEvery('REFRESH_ALL_SYNCS', refreshSyncsSaga);
  yield takeEvery('RESET_ALL_SYNCS', resetSyncsSaga);
  yield fork(matchSyncsToFileSaga);
}
