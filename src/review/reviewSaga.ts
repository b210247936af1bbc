/*
 * Counts what the user does, as input for the decision to ask for a review. `counting` builds a
 * saga for each counter, which works out an amount from the action, adds it to the count in the
 * store and puts the sum back. `reviewSaga` ties these sagas to their action types.
 */
import type { UnknownAction } from 'redux';
import { call, put, select, takeEvery } from 'redux-saga/effects';
import { AppointmentsActions } from '../appointments/AppointmentsActions';
import { ContactActions } from '../contacts/ContactActions';
import { TimelineActions } from '../conversations/TimelineActions';
import type { RootState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { NoteActions } from '../tasks/notes/NoteActions';
import { TaskActions } from '../tasks/TaskActions';
import { logError } from '../utils/logError';
import { isNewConversation } from './newConversation';
import { countOf } from './reviewRules';

type Amount = (action: UnknownAction) => Promise<number> | number;

/**
 * A missing record, or one whose id is missing or empty, counts as new, so saving a record that
 * has an id adds nothing.
 */
const isNew = (record: unknown): boolean => !(record as { id?: string } | undefined)?.id;

/**
 * The count is read only after the amount has arrived, since other actions may raise it during the
 * wait. A count of 4 and an amount of 3 store 7.
 */
function counting(name: string, amountOf: Amount) {
  return function* countUsage(action: UnknownAction) {
    try {
      const amount: number = yield call(amountOf, action);
      if (amount === 0) return;
      const count: number = yield select((state: RootState) => countOf(state.app.usageMetadata, name));
      yield put({ type: AppActions.UPDATE_USAGE_METADATA, [name]: { count: count + amount } });
    } catch (error) {
      // An error that left this forked saga would abort `reviewSaga` and stop its other watchers
      // too.
      yield call(logError, 'reviewSaga', error);
    }
  };
}

/**
 * Adds one for each contact in the action, so an import of three adds 3.
 */
export const trackAddContactSaga = counting('contact', ({ contacts }) =>
  Array.isArray(contacts) ? contacts.length : 0,
);
export const trackOutgoingCallSaga = counting('call', () => 1);
export const trackNewConversationSaga = counting('conversation', async ({ timelineId }) =>
  (await isNewConversation(String(timelineId))) ? 1 : 0,
);
export const trackAddNoteSaga = counting('note', ({ note }) => (isNew(note) ? 1 : 0));
/**
 * `isReviewDue` doesn't look at this counter, so appointments alone never lead to a prompt.
 */
export const trackBookAppointmentSaga = counting('appointment', () => 1);
export const trackAddTaskSaga = counting('task', ({ task }) => (isNew(task) ? 1 : 0));

/** Keeps the usage counters that decide when to ask for a store review. */
export function* reviewSaga() {
  yield takeEvery(ContactActions.CREATE_OR_UPDATE, trackAddContactSaga);
  yield takeEvery(ContactActions.MAKE_CALL, trackOutgoingCallSaga);
  yield takeEvery(TimelineActions.ENTER_TIMELINE, trackNewConversationSaga);
  yield takeEvery(NoteActions.UPDATE, trackAddNoteSaga);
  yield takeEvery(AppointmentsActions.BOOK_APPOINTMENT_SUCCESS, trackBookAppointmentSaga);
  yield takeEvery(TaskActions.UPDATE, trackAddTaskSaga);
}
