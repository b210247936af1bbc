/*
 * Carries out the create, update and delete actions for forwarding numbers against the service.
 * The three workers go through one helper, which dispatches any pending changes, runs the request
 * by way of the shared line-change saver and reports whether it was saved. Update and delete show
 * their result ahead of the answer, while create announces itself only after success.
 */
import type { UnknownAction } from 'redux';
import { all, call, put, takeEvery } from 'redux-saga/effects';
import { createOnce } from '../../../api/createOnce';
import { isSameNumber } from '../../../formatting/transactionalNumber';
import type { CallForwardingNumber } from '../../../state/sessionTypes';
import { saveLineChange } from '../../lineChanges';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import {
  createCallForwardingNumber,
  deleteCallForwardingNumber,
  getPhoneAccount,
  updateCallForwardingNumber,
} from '../../phoneAccountGql';
import { showSaveFailure } from '../showSaveFailure';

type Request = CallForwardingNumber & { type: string };

/** Returns whether the change was saved. */
function* send(error: string, request: () => Promise<boolean>, ...changes: UnknownAction[]) {
  // The pending changes are dispatched before the request starts, so the store reflects them while
  // the service is still working. The same actions also go to the saver below.
  for (const change of changes) yield put(change);
  const isSaved: boolean | null = yield call(saveLineChange, {
    changes,
    // A request that resolves to false is turned into a thrown error, so a refusal takes the same
    // path as a failed call.
    request: async () => {
      if (!(await request())) throw new Error('The service refused the change');
    },
    error,
    report: () => showSaveFailure('callForwarding'),
  });
  // The saver can also yield null, and the strict comparison counts that as not saved.
  return isSaved === true;
}

/**
 * The key joins number and name, so entries that differ in either are separate creations. To find
 * out whether an earlier attempt arrived, the stored list is searched for the same name and an
 * equivalent number, which tolerates a number written differently.
 */
const createNumber = ({ name, phoneNumber }: Request) =>
  createOnce<boolean>({
    key: `forwarding number ${phoneNumber} ${name}`,
    create: async (hasArrived) => hasArrived || createCallForwardingNumber(name ?? undefined, phoneNumber),
    async find() {
      const stored = (await getPhoneAccount())?.details?.callForwardingNumbers;
      return stored?.some((other) => other.name === name && isSameNumber(other.phoneNumber, phoneNumber));
    },
  });

function* createSaga(action: Request) {
  // No pending change is passed, as the new entry has no id before the service creates it.
  const isSaved: boolean = yield call(send, 'Unable to create call forwarding number', () =>
    createNumber(action),
  );
  if (isSaved) yield put({ type: PhoneAccountActions.CREATE_CALL_FORWARDING_NUMBER_COMLPETE });
}

/**
 * The action type is split off so that it does not end up among the entry's fields. Fields the
 * edit left out reach the request as undefined.
 */
function* updateSaga({ type: _type, ...updatedCallForwardingNumber }: Request) {
  const { id, name, phoneNumber, enabled, priority } = updatedCallForwardingNumber;
  yield call(
    send,
    'Unable to update call forwarding number',
    () => updateCallForwardingNumber(id, name, phoneNumber, enabled, priority),
    { type: PhoneAccountActions.UPDATE_CALL_FORWARDING_NUMBER_PENDING, updatedCallForwardingNumber },
  );
}

function* deleteSaga({ id }: Request) {
  yield call(send, 'Unable to delete call forwarding number', () => deleteCallForwardingNumber(id), {
    type: PhoneAccountActions.DELETE_CALL_FORWARDING_NUMBER_PENDING,
    id,
  });
}

export function* callForwardingNumbersSaga() {
  yield all([
    takeEvery(PhoneAccountActions.CREATE_CALL_FORWARDING_NUMBER, createSaga),
    takeEvery(PhoneAccountActions.UPDATE_CALL_FORWARDING_NUMBER, updateSaga),
    takeEvery(PhoneAccountActions.DELETE_CALL_FORWARDING_NUMBER, deleteSaga),
  ]);
}
