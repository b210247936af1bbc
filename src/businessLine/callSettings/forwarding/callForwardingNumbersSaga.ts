import type { UnknownAction } from 'redux';
import { all, call, put, select, takeEvery } from 'redux-saga/effects';
import { currentOwner, hasLeft } from '../../../api/requestOwner';
import type { CallForwardingNumber, PhoneAccount } from '../../../state/sessionTypes';
import { logError } from '../../../utils/logError';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import {
  createCallForwardingNumber,
  deleteCallForwardingNumber,
  updateCallForwardingNumber,
} from '../../phoneAccountGql';
import { getPhoneAccount } from '../../phoneAccountSelectors';
import { showSaveFailure } from '../showSaveFailure';

type Request = CallForwardingNumber & { type: string };

const showNumber = (updatedCallForwardingNumber: CallForwardingNumber) => ({
  type: PhoneAccountActions.UPDATE_CALL_FORWARDING_NUMBER_PENDING,
  updatedCallForwardingNumber,
});

/** After a failure the number is shown as it was, also offline, and the line is reloaded. Returns whether it was saved. */
function* send(
  failure: string,
  request: () => Promise<boolean>,
  optimistic?: { id: string; action: UnknownAction },
) {
  const owner = currentOwner();
  const line: PhoneAccount | null = yield select(getPhoneAccount);
  const before = line?.details?.callForwardingNumbers?.find(({ id }) => id === optimistic?.id);
  if (optimistic) yield put(optimistic.action);
  try {
    const isSaved: boolean = yield call(request);
    if (!isSaved) throw new Error('The service refused the change');
    return !hasLeft(owner);
  } catch (error) {
    yield call(logError, failure, error);
    if (hasLeft(owner)) return false;
    if (before) yield put(showNumber(before));
    showSaveFailure('callForwarding');
    yield put(PhoneAccountActions.load());
    return false;
  }
}

function* createSaga({ name, phoneNumber }: Request) {
  const isSaved: boolean = yield call(send, 'Unable to create call forwarding number', () =>
    createCallForwardingNumber(name ?? undefined, phoneNumber),
  );
  if (isSaved) yield put({ type: PhoneAccountActions.CREATE_CALL_FORWARDING_NUMBER_COMLPETE });
}

function* updateSaga({ type: _type, ...change }: Request) {
  const { id, name, phoneNumber, enabled, priority } = change;
  yield call(
    send,
    'Unable to update call forwarding number',
    () => updateCallForwardingNumber(id, name, phoneNumber, enabled, priority),
    { id, action: showNumber(change) },
  );
}

function* deleteSaga({ id }: Request) {
  const action = { type: PhoneAccountActions.DELETE_CALL_FORWARDING_NUMBER_PENDING, id };
  yield call(send, 'Unable to delete call forwarding number', () => deleteCallForwardingNumber(id), {
    id,
    action,
  });
}

export function* callForwardingNumbersSaga() {
  yield all([
    takeEvery(PhoneAccountActions.CREATE_CALL_FORWARDING_NUMBER, createSaga),
    takeEvery(PhoneAccountActions.UPDATE_CALL_FORWARDING_NUMBER, updateSaga),
    takeEvery(PhoneAccountActions.DELETE_CALL_FORWARDING_NUMBER, deleteSaga),
  ]);
}
