/*
 * Turns the outcome of a merge field request into state. Each handler returns all three request
 * values, so a new pending action also replaces old errors with null.
 */
import { patchReducer } from '../../state/patchReducer';
import { IDLE, requestFailed, requestPending, requestSucceeded, type RequestState } from '../requestState';
import { MergeFieldActions } from './MergeFieldActions';
import type { MergeFieldGroup } from './mergeFieldHelpers';

export interface MergeFieldState extends RequestState {
  /**
   * Set only by the success handler, so readers must expect undefined before that.
   */
  categories?: MergeFieldGroup[];
}

export const mergeFieldReducer = patchReducer<MergeFieldState>(IDLE, {
  [MergeFieldActions.LIST_MERGE_FIELDS_PENDING]: requestPending,
  [MergeFieldActions.LIST_MERGE_FIELDS_SUCCESS]: ({ mergeFields }) => ({
    ...requestSucceeded(),
    categories: mergeFields.categories,
  }),
  [MergeFieldActions.LIST_MERGE_FIELDS_FAIL]: requestFailed,
});
