/*
 * Runs `requestFlow` in a real store and checks which of its actions appear when the session
 * changes before the response. The test holds the response's promise, so it decides whether the
 * action or the response comes first.
 */
import { applyMiddleware, combineReducers, legacy_createStore, type UnknownAction } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { sessionReducer } from '../session/sessionReducer';
import { initialSession } from '../session/sessionState';
import { connectStore, type StoreAccess } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import { requestFlow } from './requestFlow';

/** Starts a flow whose response the test gives later. */
function start() {
  const types: string[] = [];
  const flows = createSagaMiddleware();
  // A reducer that serves as a recorder: the prefix keeps Redux's own and the session's actions
  // out of the list.
  const log = (state = null, { type }: UnknownAction) => (type.startsWith('X_') && types.push(type), state);
  const session = { ...initialSession, account: { legacyId: 'bakery' }, isLoggedIn: true };
  const store = legacy_createStore(
    combineReducers({ log, session: sessionReducer }),
    { session } as never,
    applyMiddleware(flows),
  );
  // Must precede the run, since the flow reads its owner through the connected store as it starts.
  connectStore(store as unknown as StoreAccess);
  const response = Promise.withResolvers<void>();
  // Runs synchronously up to the open promise, so `X_PENDING` is recorded and the race is
  // listening when `start` returns.
  const task = flows.run(function* () {
    return yield* requestFlow('x', {
      pending: { type: 'X_PENDING' },
      request: () => response.promise,
      success: () => ({ type: 'X_SUCCESS' }),
      fail: { type: 'X_FAIL' },
    });
  });
  return { dispatch: store.dispatch, done: task.toPromise(), response, types };
}

/**
 * The account is a new object each time; `hasLeft` compares only `legacyId`, so choosing `bakery`
 * again lets the flow go on.
 */
const choose = (legacyId: string) => ({ type: SessionActions.ACCOUNT_SET_SUCCESS, account: { legacyId } });

test.each([
  ['a sign-out', { type: SessionActions.LOGOUT_SUCCESS }, ['X_PENDING']],
  ['another account', choose('catering'), ['X_PENDING']],
  ['the same account again', choose('bakery'), ['X_PENDING', 'X_SUCCESS']],
])('a response after %s', async (_name, action, expected) => {
  const { dispatch, done, response, types } = start();
  dispatch(action);
  // Comes after the action: if that ended the race, the request's branch is already cancelled and
  // this response changes nothing.
  response.resolve();
  expect(await done).toBe(expected.includes('X_SUCCESS'));
  expect(types).toEqual(expected);
});

test('a failed request ends in its failure and does not throw', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const { done, response, types } = start();
  response.reject(new Error('offline'));
  expect(await done).toBe(false);
  expect(types).toEqual(['X_PENDING', 'X_FAIL']);
});
