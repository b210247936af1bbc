import type { Schema } from '../../generated/operations.generated';
import { patchReducer } from '../../state/patchReducer';
import { SessionActions } from '../../state/SessionActions';

export type Feedback = Schema['SubmitFeedbackInput'];

const types = {
  SUBMIT: 'SUBMIT_FEEDBACK',
  SUBMIT_PENDING: 'SUBMIT_FEEDBACK_PENDING',
  SUBMIT_SUCCESS: 'SUBMIT_FEEDBACK_SUCCESS',
  SUBMIT_FAIL: 'SUBMIT_FEEDBACK_FAIL',
} as const;

export const FeedbackActions = {
  ...types,
  /** A failure is shown only after `thanksClosed`: behind the alert it would pass unseen. */
  submit: (feedback: Feedback, thanksClosed?: Promise<void>) => ({
    type: types.SUBMIT,
    feedback,
    thanksClosed,
  }),
};

/** The outcome of the last submission. */
export interface FeedbackState {
  isLoading: boolean;
  isLoaded: boolean;
  /** What could not be sent. The form opens with it again. */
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
    [types.SUBMIT_FAIL]: ({ errors, feedback }: FeedbackState) => ({
      isLoading: false,
      isLoaded: false,
      errors,
      feedback,
    }),
    [SessionActions.LOGOUT]: () => ({ feedback: null }),
  },
);
