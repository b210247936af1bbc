import { call, put, select, takeEvery } from 'redux-saga/effects';
import type { Contact } from '../../database/models/Contact';
import { getFeatureFlags } from '../../flags/featureFlags';
import { logError } from '../../utils/logError';
import { ContactActions } from '../ContactActions';
import { getActivitySummary } from '../contactsGql';
import { getContactById } from '../contactsWriter';
import { ActivitySummaryActions, type ContactIds } from './ActivitySummaryActions';

/** After each of these the summary of the named contact is out of date. */
const CHANGES = [
  ActivitySummaryActions.FETCH,
  'UPDATE_NOTES_SUCCESS',
  'UPDATE_TASK_SUCCESS',
  // Of an appointment.
  'UPDATE_SUCCESS',
  'UPDATE_INVOICE_SUCCESS',
];

interface Change {
  type: string;
  contact?: ContactIds | null;
  contactId?: number | null;
}

export function* fetchActivitySummarySaga({ contact, contactId }: Change) {
  yield put({ type: ActivitySummaryActions.FETCH_ACTIVITY_SUMMARY_PENDING });
  try {
    const stored: Contact | null = contact
      ? null
      : yield call(getContactById, { id: contactId, idField: 'contactId' });
    const featureFlags: string[] = yield select(getFeatureFlags);
    yield call(getActivitySummary, contact ?? { id: stored?.id, contactId: stored?.contactId }, featureFlags);
    yield put({ type: ContactActions.UPDATE_SUCCESS });
    yield put({ type: ActivitySummaryActions.FETCH_ACTIVITY_SUMMARY_SUCCESS });
  } catch (error) {
    yield call(logError, 'fetchActivitySummarySaga', error);
    yield put({
      type: ActivitySummaryActions.FETCH_ACTIVITY_SUMMARY_FAILURE,
      errors: ['error fetching activity summary'],
    });
  }
}

export function* activityFeedSagas() {
  yield takeEvery(CHANGES, fetchActivitySummarySaga);
}
