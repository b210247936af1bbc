import { call, put, takeEvery } from 'redux-saga/effects';
import { createOnce } from '../../../api/createOnce';
import { currentOwner, hasLeft } from '../../../api/requestOwner';
import { VTGraphQL } from '../../../api/VTGraphQL';
import type { ShakenStirForm } from '../../../state/sessionTypes';
import { logError } from '../../../utils/logError';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { getPhoneAccount } from '../../phoneAccountGql';
import { ShakenStirActions } from './ShakenStirActions';
import { createShakenStirRequestMutation } from './verification.graphql';
import { CallerVerificationStatus } from './verificationStatus';

const { IN_REVIEW, PENDING_REVIEW } = CallerVerificationStatus;

const submitShakenStir = (form: ShakenStirForm): Promise<boolean> =>
  createOnce<boolean>({
    key: 'caller-verification',
    async create(hasArrived) {
      if (hasArrived) return true;
      const { data } = await VTGraphQL.mutate({
        mutation: createShakenStirRequestMutation,
        variables: { form },
      });
      return data?.createShakenStirRequest?.success === true;
    },
    async find() {
      const request = (await getPhoneAccount())?.details?.trustHub?.shakenStir;
      return [IN_REVIEW, PENDING_REVIEW].some((status) => status === request?.status);
    },
  });

function* submitShakenStirSaga({ form }: ReturnType<typeof ShakenStirActions.submitShakenStir>) {
  const owner = currentOwner();
  yield put({ type: ShakenStirActions.SUBMIT_SHAKEN_STIR_PENDING, form, isDraft: true });
  try {
    const isAccepted: boolean = yield call(submitShakenStir, form);
    if (!isAccepted) throw new Error('returned unsuccessful');
    if (hasLeft(owner)) return;
    yield put({ type: ShakenStirActions.SUBMIT_SHAKEN_STIR_SUCCESS });
    yield put(PhoneAccountActions.load());
  } catch (error) {
    yield call(logError, 'unable to submit shaken stir form', error);
    // As text, because the slice is persisted.
    if (!hasLeft(owner)) yield put({ type: ShakenStirActions.SUBMIT_SHAKEN_STIR_FAIL, error: String(error) });
  }
}

export function* trustedProductsSaga() {
  yield takeEvery(ShakenStirActions.SUBMIT_SHAKEN_STIR, submitShakenStirSaga);
}
