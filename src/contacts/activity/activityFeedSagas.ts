/*
 * Refetches the activity summary of one contact whenever a matching action arrives. The contact's
 * ids come from the action itself or from its stored row, and the request flow is given the
 * actions that report the start and the outcome. The success action carries no entries, so the
 * state learns just that the fetch ended.
 */
import { takeEvery } from 'redux-saga/effects';
import { requestFlow } from '../../api/requestFlow';
import { AppointmentsActions } from '../../appointments/AppointmentsActions';
import { getFeatureFlags } from '../../flags/featureFlags';
import { InvoiceActions } from '../../money/InvoiceActions';
import { getState } from '../../state/access';
import { NoteActions } from '../../tasks/notes/NoteActions';
import { TaskActions } from '../../tasks/TaskActions';
import { getActivitySummary } from '../contactsGql';
import { getContactById } from '../contactsWriter';
import { ActivitySummaryActions, type ContactIds } from './ActivitySummaryActions';

/** After each of these the summary of the named contact is out of date. */
const CHANGES = [
  ActivitySummaryActions.FETCH,
  NoteActions.UPDATE_SUCCESS,
  TaskActions.UPDATE_SUCCESS,
  AppointmentsActions.UPDATE_SUCCESS,
  InvoiceActions.UPDATE_SUCCESS,
];

interface Change {
  type: string;
  contact?: ContactIds | null;
  contactId?: number | null;
}

/**
 * `contact` wins when both are given and saves the database read. If no row is found for
 * `contactId`, both ids are passed on as undefined.
 */
async function fetchSummary({ contact, contactId }: Change): Promise<void> {
  const stored = contact ? null : await getContactById({ id: contactId, idField: 'contactId' });
  await getActivitySummary(
    contact ?? { id: stored?.id, contactId: stored?.contactId },
    getFeatureFlags(getState()),
  );
}

export function* fetchActivitySummarySaga(change: Change) {
  yield* requestFlow('fetchActivitySummarySaga', {
    pending: { type: ActivitySummaryActions.FETCH_ACTIVITY_SUMMARY_PENDING },
    request: () => fetchSummary(change),
    success: () => ({ type: ActivitySummaryActions.FETCH_ACTIVITY_SUMMARY_SUCCESS }),
    fail: {
      type: ActivitySummaryActions.FETCH_ACTIVITY_SUMMARY_FAILURE,
      errors: ['error fetching activity summary'],
    },
  });
}

export function* activityFeedSagas() {
  // Each matching action starts its own run, and a later one does not cancel an earlier one.
  yield takeEvery(CHANGES, fetchActivitySummarySaga);
}
