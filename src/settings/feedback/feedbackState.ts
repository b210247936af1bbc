import type { Schema } from '../../generated/operations.generated';
import { patchReducer } from '../../state/patchReducer';

export type Feedback = Schema['SubmitFeedbackInput'];

const types = {
  SUBMIT: 'SUBMIT_FEEDBACK',
  SUBMIT_PENDING: 'SUBMIT_FEEDBACK_PENDING',
  SUBMIT_SUCCESS: 'SUBMIT_FEEDBACK_SUCCESS',
  SUBMIT_FAIL: 'SUBMIT_FEEDBACK_FAIL',
} as const;

export const FeedbackActions = {
  ...types,
  submit: (feedback: Feedback) => ({ type: types.SUBMIT, feedback }),
};

/** The outcome of the last submission. */
export interface FeedbackState {
  isLoading: boolean;
  isLoaded: boolean;
  feedback?: Feedback | null;
  errors: string[] | null;
}

export const feedbackReducer = patchReducer<FeedbackState>(
  { isLoading: false, isLoaded: false, feedback: null, errors: null },
  {
    [types.SUBMIT_PENDING]: () => ({ isLoading: true, isLoaded: false, errors: null }),
    [types.SUBMIT_SUCCESS]: ({ feedback }: FeedbackState) => ({
      isLoading: false,
      isLoaded: true,
      errors: null,
      feedback,
    }),
    [types.SUBMIT_FAIL]: ({ errors }: FeedbackState) => ({ isLoading: false, isLoaded: false, errors }),
  },
);
