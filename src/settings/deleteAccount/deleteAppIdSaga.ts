/*
 * Carries a deletion from the tap to the clean-up on the device. `deleteAppId` dispatches the
 * action, the watcher hands it to `deleteAccount`, and that sends the mutation, announces the
 * reset, signs out and then removes the account's data. A failed mutation ends the run before
 * those later steps.
 */
import { call, put, take, takeLeading } from 'redux-saga/effects';
import { requestFlow } from '../../api/requestFlow';
import { currentOwner, hasLeft } from '../../api/requestOwner';
import { requireNoErrors } from '../../api/requireField';
import { VTGraphQL } from '../../api/VTGraphQL';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { announceReset } from '../../database/resetRecords';
import { translate } from '../../i18n/translate';
import { AccountDetailsActions } from '../../session/AccountDetailsActions';
import { removeAccountData } from '../../session/accountSagas';
import { dispatch } from '../../state/access';
import { SessionActions } from '../../state/SessionActions';
import { logError } from '../../utils/logError';
import { deleteAppMutation } from '../settings.graphql';

const { DELETE_APP_ID, DELETE_APP_ID_FAIL, DELETE_APP_ID_SUCCESS, START_DELETE_APP_ID } =
  AccountDetailsActions;

export const deleteAppId = (appId: string): void => void dispatch({ type: DELETE_APP_ID, appId });

/**
 * Rejects when the request itself fails; an answer that does arrive still has to pass
 * `requireNoErrors`.
 */
export async function deleteApp(appId: string): Promise<void> {
  const variables = { subscription: { appId } };
  requireNoErrors(await VTGraphQL.mutate({ mutation: deleteAppMutation, variables }));
}

function* deleteAccount({ appId }: { type: string; appId: string }) {
  // Taken before the request, so that a failure is not reported once this owner has left.
  const owner = currentOwner();
  const isDeleted = yield* requestFlow('deleteAppIdSaga', {
    pending: { type: START_DELETE_APP_ID },
    request: () => deleteApp(appId),
    success: () => ({ type: DELETE_APP_ID_SUCCESS }),
    fail: { type: DELETE_APP_ID_FAIL },
  });
  if (!isDeleted) {
    if (!hasLeft(owner)) SnackbarUtil.showSnackbar(translate('errors.generic'));
    return;
  }
  // By now the account is deleted, so an error here is only logged and the sign-out still follows.
  try {
    yield call(announceReset);
  } catch (error) {
    yield call(logError, 'The reset could not be announced', error);
  }
  // The flow signs out, since the user may have left the page meanwhile.
  yield put(SessionActions.logout());
  // Removal waits for the sign-out to end, and goes ahead after a failed one too.
  yield take([SessionActions.LOGOUT_SUCCESS, SessionActions.LOGOUT_FAIL]);
  try {
    yield put({ type: SessionActions.ACCOUNT_DELETED });
    yield call(removeAccountData);
  } catch (error) {
    yield call(logError, "Unable to remove the deleted account's records", error);
  }
}

/**
 * `takeLeading` drops further taps until the current run is over, its wait for the sign-out
 * included.
 */
export function* deleteAppIdSaga() {
  yield takeLeading(DELETE_APP_ID, deleteAccount);
}
