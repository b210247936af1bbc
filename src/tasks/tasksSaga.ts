/*
 * Turns task actions into requests to the service and reports each outcome as a further action. A
 * fetch is skipped while the stored list is fresh; a refresh only dispatches a forced fetch. An
 * update takes one of two paths: an entry without a `kid` whose id has a row is saved through
 * `TasksSync`, whose push then sends it, while another entry is sent from here. A deletion is sent
 * and then followed by an unforced fetch. The update and delete workers catch their errors and end
 * in a failure action.
 */
import type { Action } from 'redux';
import { all, call, put, select, takeEvery, takeLatest, takeLeading } from 'redux-saga/effects';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { requestFlow } from '../api/requestFlow';
import { ContactActions } from '../contacts/ContactActions';
import type { Task } from '../database/models/Task';
import { getIsNetworkConnected } from '../session/sessionSelectors';
import type { RootState } from '../state/access';
import { logError } from '../utils/logError';
import { atLeast } from '../utils/timing';
import { TaskActions } from './TaskActions';
import { reportRefusedDeletion, reportRefusedTask } from './reportRefusals';
import { readTask } from './taskRows';
import { deleteTask, getRemoteTasks, updateOrCreateTask } from './tasksGql';
import { TasksSync } from './TasksSync';
import { getTaskById, isUnassigningStickyField } from './tasksWriter';
import type { TaskEntry } from './taskTypes';

const SHORTEST_REFRESH_MS = 3000;
const FRESH_FOR_MS = 10 * 60_000;

/** Tasks that were fetched before all contacts may be waiting for theirs in memory, and are fetched again. */
const selectFreshSince = ({ contacts, tasks }: RootState) => {
  const [{ lastFullSync }, { lastUpdated }] = [contacts.sync, tasks.sync];
  // Compared as strings, which follows time order for ISO dates in UTC. A list of 09:58 with a
  // contact sync of 10:00 gives undefined and so counts as stale.
  return lastFullSync && lastUpdated && lastUpdated >= lastFullSync ? lastUpdated : undefined;
};

export function* areTasksStale() {
  const freshSince: string | undefined = yield select(selectFreshSince);
  // With the ten-minute limit, at 12:11 a list of 12:00 is stale and one of 12:05 is not.
  return !freshSince || Date.parse(freshSince) < Date.now() - FRESH_FOR_MS;
}

export function* fetchTasksSaga({
  force = false,
  timeToWait = 0,
}: ReturnType<typeof TaskActions.fetchRemote>) {
  yield put({ type: TaskActions.LIST_PENDING });
  const isStale: boolean = yield call(areTasksStale);
  if (!force && !isStale) {
    yield put({ type: TaskActions.LIST_REMOTE_CACHE });
    return;
  }
  yield* requestFlow('fetchTasksSaga', {
    request: () => atLeast(timeToWait, getRemoteTasks()),
    success: () => [{ type: TaskActions.FETCH_REMOTE_SUCCESS }, { type: TaskActions.LIST_REMOTE_UPDATE }],
    fail: { type: TaskActions.LIST_FAIL, errors: ['error fetching tasks from GraphQL'] },
  });
}

export function* refreshTasksSaga() {
  yield put({ type: TaskActions.REFRESHING });
  // Dispatched rather than called, so that it passes `takeLeading`: while a fetch is running, this
  // one is dropped.
  yield put(TaskActions.fetchRemote(true, SHORTEST_REFRESH_MS));
}

function trackOutcome({ id }: TaskEntry, outcome: string): void {
  const change = id ? AnalyticsEvents.EDIT : AnalyticsEvents.ADD;
  Analytics.trackDev(eventName(AnalyticsEvents.TASKS, change, AnalyticsEvents.DONE, outcome));
}

/**
 * A reminder's "mark as complete" carries little but the id. Saving it locally first keeps the other fields, and
 * works offline.
 */
function* saveStoredTask(task: TaskEntry) {
  // An entry with a `kid` already comes from a row and must go on to the request. Without this
  // check it would be saved again instead of sent.
  const row: Task | null = task.kid ? null : yield call(getTaskById, task.id);
  if (!row) return false;
  const stored: TaskEntry = yield call(readTask, row);
  // `{ id: 5, completed: true }` over a stored title and reminder keeps both. `opened` is the
  // state before, so only `completed` is recorded as a change.
  yield call(TasksSync.createOrUpdateTasks, [{ ...stored, ...task, opened: stored }], false);
  return true;
}

export function* updateTaskSaga({ task, options = {} }: ReturnType<typeof TaskActions.update>) {
  const contactId = task.contact?.id;
  yield put({ type: TaskActions.UPDATE_PENDING });
  const isConnected: boolean | null = yield select(getIsNetworkConnected);
  try {
    const isSaved: boolean = yield call(saveStoredTask, task);
    // The push that follows sends the whole task and reports it.
    if (isSaved) return;
    // Offline, an entry with a `kid` passes and ends in UPDATE_SUCCESS unsent.
    if (!isConnected && !task.kid) throw new Error('A task without a row needs a connection');
    // The presence of the option counts, not its value: a caller that passes it, even as true,
    // gets false here, and no clearing is asked for.
    const isUnassigningContact: boolean =
      !('isUnassigningContact' in options) && (yield call(isUnassigningStickyField, task, 'contact'));
    const isUnassigningReminder: boolean =
      !('isUnassigningReminder' in options) && (yield call(isUnassigningStickyField, task, 'remindTime'));
    if (isConnected) yield call(updateOrCreateTask, task, isUnassigningContact, isUnassigningReminder);
    yield put({ type: TaskActions.UPDATE_SUCCESS, contactId });
    trackOutcome(task, AnalyticsEvents.SUCCESS);
  } catch (error) {
    yield call(logError, 'updateTaskSaga', error);
    yield call(reportRefusedTask, error, task);
    yield put({ type: TaskActions.UPDATE_FAIL, errors: [error, 'error updating task'] });
    trackOutcome(task, AnalyticsEvents.FAILURE);
  }
}

const trackDeletion = (outcome: string): void =>
  Analytics.trackDev(eventName(AnalyticsEvents.TASKS, AnalyticsEvents.EDIT, AnalyticsEvents.DELETE, outcome));

export function* deleteTaskSaga({ task }: ReturnType<typeof TaskActions.delete>) {
  const isConnected: boolean | null = yield select(getIsNetworkConnected);
  try {
    if (isConnected) yield call(deleteTask, task);
    yield put({ type: TaskActions.UPDATE_SUCCESS });
    yield put(TaskActions.fetchRemote());
    trackDeletion(AnalyticsEvents.SUCCESS);
  } catch (error) {
    yield call(logError, 'deleteTaskSaga', error);
    yield call(reportRefusedDeletion, error);
    yield put({ type: TaskActions.DELETE_FAIL, errors: ['error deleting task'] });
    trackDeletion(AnalyticsEvents.FAILURE);
  }
}

/** Uploads the tasks that were waiting for a new contact's service id. */
function* pushWaitingTasksSaga({ isAdded }: Action & { isAdded?: boolean }) {
  if (!isAdded) return;
  try {
    yield call(TasksSync.syncLocalData);
  } catch (error) {
    // Caught here because an error that leaves a worker would abort the root saga and cancel its
    // other watchers too.
    yield call(logError, 'pushWaitingTasksSaga', error);
  }
}

export function* tasksSaga() {
  yield all([
    takeEvery(TaskActions.DELETE, deleteTaskSaga),
    takeEvery(TaskActions.UPDATE, updateTaskSaga),
    takeLeading(TaskActions.FETCH_REMOTE, fetchTasksSaga),
    takeLatest(TaskActions.REFRESH, refreshTasksSaga),
    takeEvery(ContactActions.UPDATE_SUCCESS, pushWaitingTasksSaga),
  ]);
}
