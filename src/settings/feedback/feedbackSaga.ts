/*
 * Sends submitted feedback and offers another try when that fails. The watcher starts a separate
 * run for each submit action, and the outcome goes to the reducer, which keeps the draft of a
 * failed run. A user who has left since the start gets no message.
 */
import { takeEvery } from 'redux-saga/effects';
import { requestFlow } from '../../api/requestFlow';
import { currentOwner, hasLeft } from '../../api/requestOwner';
import { requireSuccess } from '../../api/requireField';
import { VTGraphQL } from '../../api/VTGraphQL';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { translate } from '../../i18n/translate';
import { dispatch } from '../../state/access';
import { submitFeedbackMutation } from '../settings.graphql';
import { FeedbackActions, type Feedback } from './feedbackState';

export async function submitFeedback(feedback: Feedback) {
  const response = await VTGraphQL.mutate({ mutation: submitFeedbackMutation, variables: { feedback } });
  return requireSuccess(response, 'submitFeedback');
}

export function* submitFeedbackSaga(action: ReturnType<typeof FeedbackActions.submit>) {
  const owner = currentOwner();
  const isSent = yield* requestFlow('submitFeedbackSaga', {
    pending: { type: FeedbackActions.SUBMIT_PENDING },
    request: () => submitFeedback(action.feedback),
    success: () => ({ type: FeedbackActions.SUBMIT_SUCCESS }),
    fail: {
      type: FeedbackActions.SUBMIT_FAIL,
      errors: ['error submitting feedback'],
      unsent: action.draft,
    },
  });
  if (isSent || hasLeft(owner)) return;
  // Without a promise the saga goes straight on. A retry dispatches the same action, whose promise
  // has already resolved, so a second failure is shown without another wait.
  yield action.thanksClosed;
  const retry = () => void dispatch(action);
  SnackbarUtil.showSnackbar(
    translate('moreScreen.feedbackFailed'),
    retry,
    undefined,
    'long',
    translate('banners.tryAgain'),
  );
}

export function* feedbackSaga() {
  yield takeEvery(FeedbackActions.SUBMIT, submitFeedbackSaga);
}
