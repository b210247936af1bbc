/*
 * Submits the caller verification form and reports the result to the reducer. A submission is
 * marked as pending, sent through createOnce under a key made from its content, and ended with a
 * success or failure action. A refusal by the service and a thrown error take the same failure
 * path. The owner noted at the start is compared after the wait, so a result isn't written for a
 * user who has left.
 */
import { call, put, takeEvery } from 'redux-saga/effects';
import { createOnce } from '../../../api/createOnce';
import { currentOwner, hasLeft } from '../../../api/requestOwner';
import { VTGraphQL } from '../../../api/VTGraphQL';
import { getState } from '../../../state/access';
import type { ShakenStir, ShakenStirForm } from '../../../state/sessionTypes';
import { logError } from '../../../utils/logError';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { getPhoneAccount } from '../../phoneAccountGql';
import { ShakenStirActions } from './ShakenStirActions';
import { createShakenStirRequestMutation } from './verification.graphql';
import { CallerVerificationStatus } from './verificationStatus';

const { IN_REVIEW, PENDING_REVIEW } = CallerVerificationStatus;

/**
 * A missing request or status counts as not in review.
 */
const isInReview = (request?: ShakenStir | null): boolean =>
  [IN_REVIEW, PENDING_REVIEW].some((status) => status === request?.status);

/**
 * The status is read before anything is sent. The pending action has run by then, but it keeps an
 * existing status, so this is still the one from before the submission.
 */
const submitShakenStir = (form: ShakenStirForm): Promise<boolean> => {
  // The service doesn't tell what it reviews: an earlier request says nothing about a corrected one.
  const wasInReview = isInReview(getState().trustedProducts.shakenStir);
  // The same form gives the same key, while a corrected form gives another and counts as a new
  // submission.
  return createOnce<boolean>({
    key: `caller verification ${JSON.stringify(form)}`,
    // When an earlier attempt is known to have arrived, the mutation isn't sent again.
    async create(hasArrived) {
      if (hasArrived) return true;
      const { data } = await VTGraphQL.mutate({
        mutation: createShakenStirRequestMutation,
        variables: { form },
      });
      // The strict comparison makes a missing answer count as a refusal.
      return data?.createShakenStirRequest?.success === true;
    },
    // A request found in review proves arrival only if none was in review before; otherwise it
    // could be the earlier one.
    find: async () => !wasInReview && isInReview((await getPhoneAccount())?.details?.trustHub?.shakenStir),
  });
};

function* submitShakenStirSaga({ form }: ReturnType<typeof ShakenStirActions.submitShakenStir>) {
  // Taken before the first wait, while the submitting user is still the current one.
  const owner = currentOwner();
  yield put({ type: ShakenStirActions.SUBMIT_SHAKEN_STIR_PENDING, form, isDraft: true });
  try {
    const isAccepted: boolean = yield call(submitShakenStir, form);
    // Throwing sends a refusal to the catch block, where it is logged and reported like a network
    // error.
    if (!isAccepted) throw new Error('returned unsuccessful');
    if (hasLeft(owner)) return;
    yield put({ type: ShakenStirActions.SUBMIT_SHAKEN_STIR_SUCCESS });
    // Fetches the account, whose response replaces the status that the success action just set.
    yield put(PhoneAccountActions.load());
  } catch (error) {
    // Logged even if the user has left; only the state update depends on the owner.
    yield call(logError, 'unable to submit shaken stir form', error);
    // As text, because the slice is persisted.
    if (!hasLeft(owner)) yield put({ type: ShakenStirActions.SUBMIT_SHAKEN_STIR_FAIL, error: String(error) });
  }
}

export function* trustedProductsSaga() {
  yield takeEvery(ShakenStirActions.SUBMIT_SHAKEN_STIR, submitShakenStirSaga);
}
