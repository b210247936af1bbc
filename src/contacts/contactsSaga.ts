/*
 * Runs the contact flows: listing, fetching from the service, local edits, uploads and deletions.
 * A fetch reads the sync state from the store, chooses between all contacts and the changed ones,
 * and follows the cursor page by page until there is nothing more to get. Local edits take another
 * path: they are written to the database first and then pushed, so the push finds them there. The
 * last saga connects the actions to these flows and decides which of them may overlap.
 */
import { all, call, put, select, takeEvery, takeLatest, takeLeading } from 'redux-saga/effects';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { AnalyticsIdentity, IdentityType } from '../analytics/AnalyticsIdentity';
import { eventName } from '../analytics/eventName';
import { requestFlow } from '../api/requestFlow';
import { toPastServiceTime } from '../api/serviceClock';
import { checkContactPermission } from '../device/devicePermissionHelpers';
import { DevicePermissions, type DevicePermission } from '../device/DevicePermissions';
import type { Schema } from '../generated/operations.generated';
import { getIsNetworkConnected } from '../session/sessionSelectors';
import type { RootState } from '../state/access';
import { logError } from '../utils/logError';
import { ContactActions } from './ContactActions';
import { deleteContact, getCustomFields, updateOrCreateContact } from './contactsGql';
import type { ContactsCursor, ContactsSync } from './contactsReducer';
import { ContactsSyncRecords } from './ContactsSyncRecords';
import {
  createOrUpdateContacts,
  getContactsCount,
  mergeContacts,
  softDeleteContacts,
} from './contactsWriter';
import { CustomFieldActions } from './customFields/CustomFieldActions';
import { NativeContacts } from './device/NativeContacts';
import { getRemoteContacts, goesOn, OVERLAP_MS } from './remoteContacts';
import { reportRefusedDeletion, reportRefusedUpload } from './reportRefusals';

/**
 * Within these ten minutes a fetch that isn't forced ends without a request.
 */
const FRESH_FOR_MS = 10 * 60_000;
const FULL_FETCH_EVERY_MS = 30 * 24 * 60 * 60_000;

const selectIsLaunched = ({ app }: RootState) => app.isLaunched;
const selectSync = ({ contacts }: RootState) => contacts.sync;

/** A time as far in the future comes from a clock that was wrong, and is of no more use. */
const isOlderThan = (age: number, time?: string): boolean =>
  !time || Math.abs(Date.now() - Date.parse(time)) > age;

export function* listContactsSaga() {
  yield put({ type: ContactActions.LIST_PENDING });
  const isLaunched: boolean = yield select(selectIsLaunched);
  if (isLaunched) {
    try {
      const count: number = yield call(getContactsCount);
      yield put({ type: ContactActions.LIST_LOCAL_SUCCESS });
      AnalyticsIdentity.identify(IdentityType.CONTACTS_COUNT, count);
    } catch (error) {
      yield call(logError, 'listContactsSaga', error);
      yield put({ type: ContactActions.LIST_FAIL, errors: ['error fetching contacts'] });
    }
  }
  // Reached also before launch and after a failed count, so the fetch from the service does not
  // depend on the local list.
  yield put(ContactActions.fetchRemote());
}

/** A full fetch is due periodically, and whenever contacts are missing locally. */
export function* shouldFetchFullContacts({ lastFullSync, lastUpdated, remoteCount }: ContactsSync) {
  // A remoteCount of 0 or undefined gives nothing to compare with, so it counts as due.
  if (isOlderThan(FULL_FETCH_EVERY_MS, lastFullSync) || !remoteCount) return true;
  // A last fetch that lies in the future by more than the overlap was stamped by a clock running
  // ahead. Changes since then could be missed if that time were used.
  if (lastUpdated && Date.parse(lastUpdated) - Date.now() > OVERLAP_MS) return true;
  try {
    const count: number = yield call(getContactsCount);
    // With 150 contacts at the service, 149 stored ones make a full fetch due, while 150 or more
    // do not. This relies on remoteCount being lowered when contacts are deleted here.
    return count === 0 || count < remoteCount;
  } catch (error) {
    yield call(logError, 'shouldFetchFullContacts', error);
    // Without a count, the costlier answer is chosen, because it can't leave contacts out.
    return true;
  }
}

/** An interrupted fetch resumes in its original mode: its cursor is invalid for the other one. */
function* startingPlace(sync: ContactsSync) {
  // A page of 0 or undefined means that no page was completed, so a new start loses nothing.
  if (sync.pagination?.page) return sync.pagination;
  const isFull: boolean = yield call(shouldFetchFullContacts, sync);
  // The overlap is subtracted so that changes close to the last fetch come twice rather than not
  // at all. Null asks for all contacts.
  const updatedSince =
    isFull || !sync.lastUpdated
      ? null
      : new Date(toPastServiceTime(sync.lastUpdated) - OVERLAP_MS).toISOString();
  // Counted before the first page is requested, since afterwards the table would hold contacts
  // from this very fetch.
  const count: number = yield call(getContactsCount);
  return { startedAt: new Date().toISOString(), updatedSince, isFirst: count === 0 };
}

/** Returns whether all contacts were fetched, not only the changed ones. */
function* fetchPages(sync: ContactsSync) {
  let place: ContactsCursor;
  let next: ContactsCursor = yield call(startingPlace, sync);
  // Taken once from the starting cursor, because next is replaced in the loop and all pages have
  // to be asked for in the same mode.
  const { updatedSince } = next;
  // The body runs at least once. Afterwards place is the cursor that was just used and next the
  // one that came back; goesOn needs both to tell whether another page follows.
  do {
    place = next;
    next = yield call(getRemoteContacts, updatedSince, place);
    yield put({ type: ContactActions.LIST_REMOTE_UPDATE, pagination: next, isLocalRecords: true });
  } while (goesOn(next, place));
  return !updatedSince;
}

export function* fetchContactsSaga({ force = false }: { type: string; force?: boolean }) {
  const sync: ContactsSync = yield select(selectSync);
  yield put({ type: ContactActions.LIST_PENDING });
  // Force skips this check alone. As LIST_PENDING has already set isLoading, the early exit has to
  // put an action that resets it.
  if (!force && !isOlderThan(FRESH_FOR_MS, sync.lastUpdated)) {
    yield put({ type: ContactActions.LIST_REMOTE_CACHE });
    return;
  }
  yield* requestFlow('fetchContactsSaga', {
    request: () => fetchPages(sync),
    // FETCH_REMOTE_SUCCESS makes the fetch's start time the new lastUpdated and empties the
    // cursor. The time of the last full fetch is set just when no updatedSince was used. Custom
    // fields are requested last.
    success: (wasFull) => [
      { type: ContactActions.FETCH_REMOTE_SUCCESS },
      ...(wasFull ? [{ type: ContactActions.FETCH_FULL_CONTACTS_SUCCESS }] : []),
      CustomFieldActions.fetch(),
    ],
    fail: { type: ContactActions.LIST_FAIL, errors: ['error fetching contacts from GraphQL'] },
  });
}

export function* refreshContactsSaga() {
  yield put({ type: ContactActions.REFRESHING });
  // If a fetch is already running, this request is dropped, and the end of the running one resets
  // the refreshing flag.
  yield put(ContactActions.fetchRemote(true));
}

/** Writes locally; the push uploads now or when the network is back. */
function* writeThenPush(write: () => Promise<unknown>) {
  try {
    // The push has to wait for the write, as it would otherwise miss the new rows. If the write
    // throws, there is no push.
    yield call(write);
    yield call(ContactsSyncRecords.syncLocalData);
  } catch (error) {
    yield call(logError, 'Contacts could not be written', error);
  }
}

export function* createOrUpdateContactsSaga({
  contacts,
  listener,
}: ReturnType<typeof ContactActions.createOrUpdateContacts>) {
  // With a listener, a failed write goes to its reject and counts as handled, so the push still
  // runs. Without one, the failure reaches writeThenPush, which logs it and skips the push.
  yield call(writeThenPush, () => mergeContacts(contacts, 'local').then(listener?.resolve, listener?.reject));
}

export function* softDeleteContactsSaga({ ids }: ReturnType<typeof ContactActions.softDeleteContacts>) {
  yield call(writeThenPush, () => softDeleteContacts({ ids }));
}

export function* createLocalContactsSaga({
  contacts,
}: ReturnType<typeof ContactActions.createLocalContacts>) {
  const isLaunched: boolean = yield select(selectIsLaunched);
  if (!isLaunched) return;
  yield call(writeThenPush, () => createOrUpdateContacts(contacts, 'local'));
  AnalyticsIdentity.identify(IdentityType.CONTACTS_COUNT, contacts?.length ?? 0);
}

const trackOutcome = (event: string, outcome: string) => Analytics.trackDev(eventName(event, outcome));

export function* updateContactSaga({ contact }: ReturnType<typeof ContactActions.update>) {
  // Decided before the upload, as both the analytics event and isAdded depend on whether the
  // contact had an id at the start.
  const isNew = !contact.id;
  const event = isNew ? AnalyticsEvents.ADD_CONTACT : AnalyticsEvents.EDIT_DETAILS;
  yield put({ type: ContactActions.UPDATE_PENDING });
  const isConnected: boolean | null = yield select(getIsNetworkConnected);
  try {
    if (isConnected) {
      const saved: Schema['Contact'] | null = yield call(updateOrCreateContact, contact);
      // Another push has already uploaded and reported it.
      if (!saved) return;
      yield put({ type: ContactActions.UPDATE_SUCCESS, isAdded: isNew });
    }
    trackOutcome(event, AnalyticsEvents.SUCCESS);
  } catch (error) {
    yield call(logError, 'updateContactSaga', error);
    yield call(reportRefusedUpload, error, contact);
    yield put({ type: ContactActions.UPDATE_FAIL, errors: ['error updating contact'] });
    trackOutcome(event, AnalyticsEvents.FAILURE);
  }
}

export function* deleteContactSaga({ contact }: ReturnType<typeof ContactActions.delete>) {
  yield put({ type: ContactActions.DELETE_PENDING });
  const isConnected: boolean | null = yield select(getIsNetworkConnected);
  try {
    if (isConnected) yield call(deleteContact, contact);
    yield put({ type: ContactActions.UPDATE_SUCCESS, isDeleted: true });
    trackOutcome(AnalyticsEvents.DELETE_CONTACT, AnalyticsEvents.SUCCESS);
  } catch (error) {
    yield call(logError, 'deleteContactSaga', error);
    yield call(reportRefusedDeletion, error);
    yield put({ type: ContactActions.DELETE_FAIL, errors: ['error deleting contact(s)'] });
    trackOutcome(AnalyticsEvents.DELETE_CONTACT, AnalyticsEvents.FAILURE);
  }
}

export function* fetchNativeContactsSaga() {
  const permission: DevicePermission = yield call(checkContactPermission);
  // Not awaited, so the saga ends while the device's contacts are still being read.
  if (permission === DevicePermissions.GRANTED) void NativeContacts.syncNativeContacts();
}

export function* fetchCustomFieldsSaga({ contact }: ReturnType<typeof CustomFieldActions.fetch>) {
  try {
    yield call(getCustomFields, contact);
    yield put({ type: CustomFieldActions.UPDATE });
  } catch (error) {
    yield put({ type: CustomFieldActions.FAIL, errors: ['Could not retreive fields', error] });
  }
}

/**
 * Most actions start a flow of their own, even while another is running. FETCH_REMOTE uses
 * takeLeading, which drops requests during a fetch, so that two loops don't advance the same
 * cursor.
 */
export function* contactsSaga() {
  yield all([
    takeEvery(ContactActions.CREATE_OR_UPDATE, createOrUpdateContactsSaga),
    takeEvery(ContactActions.DELETE, deleteContactSaga),
    takeEvery(ContactActions.SOFT_DELETE, softDeleteContactsSaga),
    takeEvery(ContactActions.LIST, listContactsSaga),
    takeEvery(ContactActions.UPDATE, updateContactSaga),
    takeEvery(CustomFieldActions.FETCH, fetchCustomFieldsSaga),
    takeEvery(ContactActions.FETCH_NATIVE, fetchNativeContactsSaga),
    takeLeading(ContactActions.FETCH_REMOTE, fetchContactsSaga),
    takeLatest(ContactActions.REFRESH, refreshContactsSaga),
    takeEvery(ContactActions.CREATE_LOCAL, createLocalContactsSaga),
  ]);
}
