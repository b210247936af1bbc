/*
 * Answers LIST_MERGE_FIELDS by fetching the categories, with `requestFlow` given the pending,
 * success and fail actions that mergeFieldReducer handles.
 */
import { takeEvery } from 'redux-saga/effects';
import { requestFlow } from '../../api/requestFlow';
import { MergeFieldActions } from './MergeFieldActions';
import { getMergeFieldsByCategory } from './mergeFieldApi';

function* listMergeFieldsSaga() {
  yield* requestFlow('listMergeFieldsSaga', {
    pending: { type: MergeFieldActions.LIST_MERGE_FIELDS_PENDING },
    request: getMergeFieldsByCategory,
    success: (mergeFields) => ({ type: MergeFieldActions.LIST_MERGE_FIELDS_SUCCESS, mergeFields }),
    fail: {
      type: MergeFieldActions.LIST_MERGE_FIELDS_FAIL,
      errors: ['error fetching merge fields from GraphQL'],
    },
  });
}

export function* mergeFieldSaga() {
  // takeEvery doesn't cancel an earlier run, so quick repeats can overlap.
  yield takeEvery(MergeFieldActions.LIST_MERGE_FIELDS, listMergeFieldsSaga);
}
