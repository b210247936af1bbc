import { REHYDRATE } from 'redux-persist';
import { call, delay, fork, put, select, take, takeEvery } from 'redux-saga/effects';
import { ShakenStirActions } from '../businessLine/callSettings/verification/ShakenStirActions';
import { ContactActions } from '../contacts/ContactActions';
import { SmsActions } from '../conversations/SmsActions';
import { TimelineActions } from '../conversations/TimelineActions';
import localDatabase from '../database/localDatabase';
import { finishReset, setRecordsOwner } from '../database/resetRecords';
import { randomUuid } from '../host/digest';
import { storage } from '../host/storage';
import { UserActions } from '../session/UserActions';
import type { RootState } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import { TaskActions } from '../tasks/TaskActions';
import { logError } from '../utils/logError';
import { SyncActions } from './SyncActions';

const RESETS = [
  ContactActions.RESET_SYNC,
  SmsActions.RESET_SYNC,
  TaskActions.RESET_SYNC,
  ShakenStirActions.RESET_SHAKEN_STIR,
  UserActions.RESET_SYNC,
  TimelineActions.RESET_SYNC,
];
const REFRESHES = [
  ContactActions.REFRESH,
  TaskActions.REFRESH,
  UserActions.REFRESH,
  TimelineActions.REFRESH,
  ShakenStirActions.RESET_SHAKEN_STIR,
];

const FILE_ID = 'file-id';
const KNOWN_FILE = 'orva-known-database-file';
const PERSIST_DELAY_MS = 1_000;

/** Resets the sync cursors of all kinds of record. */
export function* resetSyncsSaga() {
  for (const type of RESETS) yield put({ type });
}

export function* refreshSyncsSaga() {
  yield call(resetSyncsSaga);
  for (const type of REFRESHES) yield put({ type });
}

/** A file that was just emptied gets a new id. */
async function getFileId(wasEmptied: boolean): Promise<string> {
  const stored = await localDatabase.localStorage.get<string>(FILE_ID);
  if (stored && !wasEmptied) return stored;
  const created = randomUuid();
  await localDatabase.localStorage.set(FILE_ID, created);
  return created;
}

/**
 * The store may hold cursors for a database file that was replaced or cleared. They would block a refetch, so the
 * first start on a new file resets them.
 */
function* matchSyncsToFileSaga() {
  try {
    yield take(REHYDRATE);
    // Versions before 2.7.0 did not store whose drafts the phone holds.
    const { accountDetails, app }: RootState = yield select();
    const userId = accountDetails.details?.casId;
    if (userId && app.storedSessionInfo && !app.storedSessionInfo.userId)
      yield put({ type: SessionActions.USER_SET, userId });
    // First of all: no record of a former account may be shown or pushed in the present one.
    const wasEmptied: boolean = yield call(finishReset);
    const owner = app.storedSessionInfo?.appId;
    if (owner) yield call(setRecordsOwner, owner);
    const fileId: string = yield call(getFileId, wasEmptied);
    const knownId: string | null = yield call(storage.getItem, KNOWN_FILE);
    if (fileId === knownId) return;
    const { contacts, session }: RootState = yield select();
    // With a recent cursor, the first fetch of this start has ended already without a request.
    const hasCursor = session.isLoggedIn && Boolean(contacts.sync.lastUpdated);
    yield call(hasCursor ? refreshSyncsSaga : resetSyncsSaga);
    // Stored only after the store has persisted the reset, so that a kill can't keep one without the other.
    yield delay(PERSIST_DELAY_MS);
    yield call(storage.setItem, KNOWN_FILE, fileId);
  } catch (error) {
    yield call(logError, 'matchSyncsToFileSaga', error);
  }
}

export function* syncSaga() {
  yield takeEvery(SyncActions.REFRESH_ALL, refreshSyncsSaga);
  yield takeEvery(SyncActions.RESET_ALL, resetSyncsSaga);
  yield fork(matchSyncsToFileSaga);
}
