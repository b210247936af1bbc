/*
 * Runs the side effects of conversations: fetching, refreshing, deleting, renaming, starring and
 * read marks. A fetch puts a pending action, calls a query that stores the records, then puts
 * success with any new cursor, or failure. Those success actions in turn update the badge and send
 * read marks that were kept back. Screens get their outcome through the reducer's flags, and user
 * actions report failures in a snackbar. The effect that watches each action decides whether a
 * repeat is dropped, replaces the running saga or runs beside it.
 */
import { all, call, put, select, takeEvery, takeLatest, takeLeading } from 'redux-saga/effects';
import { requestFlow } from '../api/requestFlow';
import { refusalOf } from '../api/requireField';
import { toPastServiceTime } from '../api/serviceClock';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { ContactActions } from '../contacts/ContactActions';
import type { TextKey } from '../i18n/textKeys';
import { translate } from '../i18n/translate';
import { updateBadgeCount } from '../notifications/updateBadgeCount';
import type { RootState } from '../state/access';
import { isReconnected } from '../state/SessionActions';
import { logError } from '../utils/logError';
import { markRead, markUnread, sendKeptMarks } from './readMarks';
import { TimelineActions } from './TimelineActions';
import { starTimelineElement } from './timelineElementMutation';
import { updateConversationName } from './timelineMutations';
import {
  deleteTimeline,
  deleteTimelines,
  fetchNewElements,
  getRemoteTimelines,
  getRemoteTimelineWithElements,
  getStarredElements,
} from './timelineQueries';
import type { TimelinesState } from './timelinesReducer';

/** The cursor is the device's time at the end of a fetch. The overlap covers the request itself. */
const OVERLAP_MS = 5 * 60_000;

/**
 * Gives the action type that a named creator returns, so a saga's parameters follow the creator. A
 * member that is not a function gives never.
 */
type Action<Name extends keyof typeof TimelineActions> = (typeof TimelineActions)[Name] extends (
  ...args: never[]
) => infer Made
  ? Made
  : never;

const selectTimelines = ({ timelines }: RootState) => timelines;

/** Runs a step whose failure is only logged, and returns whether it succeeded. */
function* attempt(name: string, step: () => Promise<unknown>) {
  // Catching here also keeps the watchers alive: an uncaught error in a forked saga would abort
  // the root saga and all its other watchers.
  try {
    yield call(step);
    return true;
  } catch (error) {
    yield call(logError, name, error);
    return false;
  }
}

/**
 * Where toPastServiceTime gives 12:00:00, the fetch starts from 11:55:00. Records seen twice do no
 * harm, since the merge matches them by id. No cursor gives undefined, which asks for the whole
 * list.
 */
const getStart = (lastUpdated?: string | null): string | undefined =>
  lastUpdated ? new Date(toPastServiceTime(lastUpdated) - OVERLAP_MS).toISOString() : undefined;

async function fetchTimelines({ lastUpdated, formerUpdate }: TimelinesState['sync']): Promise<void> {
  await getRemoteTimelines(getStart(lastUpdated));
  // After a reset the whole list comes without deleted conversations, so a second fetch from the
  // former cursor brings the deletions. If either request rejects, no success is put, and
  // formerUpdate stays for the next try.
  if (!lastUpdated && formerUpdate) await getRemoteTimelines(getStart(formerUpdate));
}

function* fetchTimelinesSaga() {
  // The cursors are read before the pending action and handed to the request, so the fetch works
  // from one consistent pair.
  const { sync, timelinesLoading }: TimelinesState = yield select(selectTimelines);
  if (timelinesLoading) return;
  yield* requestFlow('fetchTimelinesSaga', {
    pending: { type: TimelineActions.FETCH_PENDING },
    request: () => fetchTimelines(sync),
    success: () => ({ type: TimelineActions.FETCH_SUCCESS }),
    fail: { type: TimelineActions.FETCH_FAILURE, error: 'error fetching timelines from GraphQL' },
  });
}

function* updateBadgeSaga() {
  yield* attempt('updateBadgeSaga', updateBadgeCount);
}

function* refreshTimelinesSaga() {
  const { timelinesLoading }: TimelinesState = yield select(selectTimelines);
  // A reset during a running fetch would be lost: that fetch's success sets a new lastUpdated and
  // drops formerUpdate.
  if (timelinesLoading) return;
  // The reset has to come before the fetch, which reads the cursor from the state as it starts.
  // The refreshing flag is cleared by the fetch's success or failure.
  yield put({ type: TimelineActions.RESET_SYNC });
  yield put({ type: TimelineActions.REFRESHING });
  yield put(TimelineActions.fetch());
}

type ContactSaved = { type: string; isAdded?: boolean; isDeleted?: boolean };

/** The service groups the conversations by contact, so an edit changes none of them. */
function* refreshAfterContactSaga({ isAdded, isDeleted }: ContactSaved) {
  if (isAdded || isDeleted) yield* refreshTimelinesSaga();
}

/** A fetch for another conversation, such as a push's, cuts short the one that an open screen waits for. */
function* resumeElementsSaga() {
  const { activeTimeline, activeCallListTimeline, elementsStates }: TimelinesState =
    yield select(selectTimelines);
  // A fetch that was cut short never put its outcome, so its flag is still true. The conversation
  // that just ended has its flag cleared, because reducers run before sagas, so it is not fetched
  // again in a loop. If both screens wait, the open conversation goes first, and its own end
  // brings the call list's turn.
  const waiting = [activeTimeline, activeCallListTimeline].find(
    (timelineId) => timelineId && elementsStates[timelineId]?.elementsLoading,
  );
  if (waiting) yield put(TimelineActions.fetchElements(waiting));
}

const ELEMENTS_ERROR = 'error fetching timeline elements from GraphQL';

function* fetchElementsSaga({ timelineId }: Action<'fetchElements'>) {
  yield* requestFlow('fetchElementsSaga', {
    pending: { type: TimelineActions.FETCH_ELEMENTS_PENDING, timelineId },
    request: () => fetchNewElements(timelineId),
    // The value is the next cursor that fetchNewElements returned, and the reducer saves it for
    // this conversation.
    success: (lastUpdated) => ({ type: TimelineActions.FETCH_ELEMENTS_SUCCESS, timelineId, lastUpdated }),
    fail: { type: TimelineActions.FETCH_ELEMENTS_FAILURE, timelineId, error: ELEMENTS_ERROR },
  });
}

function* fetchElementPageSaga({ timelineId, pageToken }: Action<'fetchElementPage'>) {
  yield* requestFlow('fetchElementPageSaga', {
    pending: { type: TimelineActions.FETCH_ELEMENT_PAGE_PENDING, timelineId },
    // The cursor is left undefined so that the query applies its page limit and walks back through
    // older elements by token.
    request: () => getRemoteTimelineWithElements(timelineId, undefined, { pageToken }),
    success: () => ({ type: TimelineActions.FETCH_ELEMENT_PAGE_SUCCESS, timelineId }),
    fail: { type: TimelineActions.FETCH_ELEMENT_PAGE_FAILURE, timelineId, error: ELEMENTS_ERROR },
  });
}

function* fetchStarredElementsSaga({ timelineId }: Action<'fetchStarredElements'>) {
  // These actions carry no timeline id, because the reducer keeps one starred status for all
  // conversations.
  yield* requestFlow('fetchStarredElementsSaga', {
    pending: { type: TimelineActions.FETCH_STARRED_ELEMENTS_PENDING },
    request: () => getStarredElements(timelineId),
    success: () => ({ type: TimelineActions.FETCH_STARRED_ELEMENTS_SUCCESS }),
    fail: {
      type: TimelineActions.FETCH_STARRED_ELEMENTS_FAILURE,
      errors: ['error fetching starred elements from GraphQL'],
    },
  });
}

const showSnackbar = (key: TextKey) => SnackbarUtil.showSnackbar(translate(key));

function* deleteTimelineSaga({ timelineId, shouldConfirm }: Action<'delete'>) {
  const isDeleted = yield* attempt('deleteTimelineSaga', () => deleteTimeline(timelineId));
  // Put after success and failure alike, so that the id doesn't stay in the deleting list.
  yield put({ type: TimelineActions.DELETE_ENDED, timelineId });
  if (!isDeleted) yield call(showSnackbar, 'errors.generic');
  else if (shouldConfirm) yield call(showSnackbar, 'conversationList.conversationDeleted');
  // Needed after a failure too, since deleteTimeline may have removed the messages before it
  // rejected.
  yield* updateBadgeSaga();
}

function* deleteTimelinesSaga({ timelineIds }: Action<'deleteTimelines'>) {
  // The ids are not tracked in the deleting list, so there is nothing to end here, and success
  // shows no message.
  const areDeleted = yield* attempt('deleteTimelinesSaga', () => deleteTimelines(timelineIds));
  if (!areDeleted) yield call(showSnackbar, 'errors.generic');
  yield* updateBadgeSaga();
}

function* markReadSaga({ timelineId, shouldUpdateLocal }: Action<'markRead'>) {
  yield* attempt('markReadSaga', () => markRead(timelineId, shouldUpdateLocal));
}

/**
 * The type is taken out so that element holds only the remaining fields of the action. The error
 * itself is needed to tell a refusal from an outage, which attempt would hide.
 */
function* markUnreadSaga({ type: _type, timelineId, ...element }: Action<'markUnread'>) {
  try {
    yield call(markUnread, timelineId, element);
  } catch (error) {
    yield call(logError, 'markUnreadSaga', error);
    // After an outage it is sent later.
    if (refusalOf(error)) yield call(showSnackbar, 'errors.generic');
  }
}

function* sendKeptMarksSaga() {
  yield* attempt('sendKeptMarksSaga', sendKeptMarks);
}

function* starElementSaga({ timelineId, timelineElementId, starred }: Action<'starTimelineElement'>) {
  const isStored = yield* attempt('starElementSaga', () =>
    starTimelineElement(timelineId, timelineElementId, starred),
  );
  if (!isStored) yield call(showSnackbar, 'errors.generic');
  else if (!starred) yield call(showSnackbar, 'starredElementsList.snackbarText');
  // Runs after either outcome, to bring the stored elements in line with the service. It replaces
  // any element fetch under way, which resumeElementsSaga restarts if a screen waits for it.
  yield put(TimelineActions.fetchElements(timelineId));
}

function* renameSaga({ timelineId, name }: Action<'updateTimelineName'>) {
  // Success needs no fetch or message.
  const isRenamed = yield* attempt('renameSaga', () => updateConversationName(timelineId, name));
  if (isRenamed) return;
  yield call(showSnackbar, 'errors.generic');
  // The name may be saved, and only the response lost.
  yield put(TimelineActions.fetch());
}

/**
 * takeLeading ignores a repeat while its saga runs, so list fetches and kept marks never overlap
 * themselves. takeLatest cancels the running saga, but not the promise it waits for: the records
 * may still be stored, while the cursor stays put and the next fetch covers them again. takeEvery
 * lets deletions, marks and stars of several conversations run side by side.
 */
export function* timelinesSaga() {
  yield all([
    takeLeading(TimelineActions.FETCH, fetchTimelinesSaga),
    // A push fetches only its conversation, whose unread count comes with the elements.
    takeEvery([TimelineActions.FETCH_SUCCESS, TimelineActions.FETCH_ELEMENTS_SUCCESS], updateBadgeSaga),
    takeLeading(
      [TimelineActions.FETCH_SUCCESS, TimelineActions.FETCH_ELEMENTS_SUCCESS, isReconnected],
      sendKeptMarksSaga,
    ),
    takeEvery(TimelineActions.REFRESH, refreshTimelinesSaga),
    takeLatest(ContactActions.UPDATE_SUCCESS, refreshAfterContactSaga),
    takeLatest(TimelineActions.FETCH_ELEMENTS, fetchElementsSaga),
    takeEvery(
      [TimelineActions.FETCH_ELEMENTS_SUCCESS, TimelineActions.FETCH_ELEMENTS_FAILURE],
      resumeElementsSaga,
    ),
    takeLatest(TimelineActions.FETCH_ELEMENT_PAGE, fetchElementPageSaga),
    takeLatest(TimelineActions.FETCH_STARRED_ELEMENTS, fetchStarredElementsSaga),
    takeEvery(TimelineActions.DELETE, deleteTimelineSaga),
    takeEvery(TimelineActions.DELETE_MULTIPLE, deleteTimelinesSaga),
    takeEvery(TimelineActions.MARK_TIMELINE_READ, markReadSaga),
    takeEvery(TimelineActions.MARK_TIMELINE_ELEMENT_UNREAD, markUnreadSaga),
    takeEvery(TimelineActions.STAR_TIMELINE_ELEMENT, starElementSaga),
    takeEvery(TimelineActions.UPDATE_TIMELINE_NAME, renameSaga),
  ]);
}
