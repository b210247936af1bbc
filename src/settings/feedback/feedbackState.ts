import type { Schema } from '../../generated/operations.generated';
import { patchReducer } from '../../state/patchReducer';
import { SessionActions } from '../../state/SessionActions';

export type Feedback = Schema['SubmitFeedbackInput'];

/** What the user wrote, and where from. The service gets both as one text. */
export type FeedbackDraft = { text: string; reason?: string };

const types = {
  SUBMIT: 'SUBMIT_FEEDBACK',
  SUBMIT_PENDING: 'SUBMIT_FEEDBACK_PENDING',
  SUBMIT_SUCCESS: 'SUBMIT_FEEDBACK_SUCCESS',
  SUBMIT_FAIL: 'SUBMIT_FEEDBACK_FAIL',
} as const;

export const FeedbackActions = {
  ...types,
  /** A failure is shown only after `thanksClosed`: behind the alert it would pass unseen. */
  submit: (feedback: Feedback, draft: FeedbackDraft, thanksClosed?: Promise<void>) => ({
    type: types.SUBMIT,
    feedback,
    draft,
    thanksClosed,
  }),
};

/** The outcome of the last submission. */
export interface FeedbackState {
  isLoading: boolean;
  isLoaded: boolean;
  feedback?: Feedback | null;
  /** What could not be sent. The form opens with it again. */
  unsent: FeedbackDraft | null;
  errors: string[] | null;
}

export const feedbackReducer = patchReducer<FeedbackState>(
  { isLoading: false, isLoaded: false, feedback: null, unsent: null, errors: null },
  {
    [types.SUBMIT_PENDING]: () => ({ isLoading: true, isLoaded: false, errors: null }),
    [types.SUBMIT_SUCCESS]: ({ feedback }: FeedbackState) => ({
      isLoading: false,
      isLoaded: true,
      errors: null,
      unsent: null,
      feedback,
    }),
    [types.SUBMIT_FAIL]: ({ errors, unsent }: FeedbackState) => ({
      isLoading: false,
      isLoaded: false,
      errors,
      unsent,
    }),
    [SessionActions.LOGOUT]: () => ({ unsent: null }),
  },
);
