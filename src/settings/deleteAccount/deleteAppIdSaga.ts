import { takeLeading } from 'redux-saga/effects';
import { requestFlow } from '../../api/requestFlow';
import { requireField } from '../../api/requireField';
import { VTGraphQL } from '../../api/VTGraphQL';
import { AccountDetailsActions } from '../../session/AccountDetailsActions';
import { dispatch } from '../../state/access';
import { SessionActions } from '../../state/SessionActions';
import { deleteAppMutation } from '../settings.graphql';

const { DELETE_APP_ID, DELETE_APP_ID_FAIL, DELETE_APP_ID_SUCCESS, START_DELETE_APP_ID } =
  AccountDetailsActions;

export const deleteAppId = (appId: string): void => void dispatch({ type: DELETE_APP_ID, appId });

export async function deleteApp(appId: string) {
  const variables = { subscription: { appId } };
  return requireField(await VTGraphQL.mutate({ mutation: deleteAppMutation, variables }), 'deleteApp');
}

function* deleteAccount({ appId }: { type: string; appId: string }) {
  yield* requestFlow('deleteAppIdSaga', {
    pending: { type: START_DELETE_APP_ID },
    request: () => deleteApp(appId),
    // The flow signs out, since the user may have left the page meanwhile.
    success: () => [{ type: DELETE_APP_ID_SUCCESS }, SessionActions.logout()],
    fail: { type: DELETE_APP_ID_FAIL },
  });
}

export function* deleteAppIdSaga() {
  yield takeLeading(DELETE_APP_ID, deleteAccount);
}
