import { Modals, RouteNames, type RouteName } from '../navigation/routes';
import { dispatch, getState } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import { untilState } from '../state/untilState';
import { withTimeLimit } from '../utils/timing';

const WAIT_LIMIT_MS = 5000;

/** Goes on with a sign-in that ended before an account was chosen. Returns the route that leads on. */
export async function resumeSignIn(): Promise<RouteName> {
  const { token, tokenExpiration } = getState().session;
  // Lists the accounts, and loads what else each sign-in needs.
  dispatch({ type: SessionActions.LOGIN_SUCCESS, token, tokenExpiration });
  await withTimeLimit(
    untilState(({ accounts }) => !accounts.isLoading),
    WAIT_LIMIT_MS,
    () => undefined,
  );
  const { entities } = getState().accounts;
  if (entities.length > 1) return Modals.ACCOUNT_LIST;
  if (entities.length === 0) return RouteNames.ORVA_STANDALONE_AUTH;
  dispatch(SessionActions.setAccount(entities[0]));
  return RouteNames.ORVA_LOADING;
}
