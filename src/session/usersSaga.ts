import { all, call, delay, put, select, takeEvery, takeLatest, takeLeading } from 'redux-saga/effects';
import type { RootState } from '../state/access';
import { AppActions } from '../state/AppActions';
import type { CurrentUser, ServiceUser } from '../state/sessionTypes';
import { logError } from '../utils/logError';
import { UserActions } from './UserActions';
import {
  getCurrentlyLoggedInUser,
  listLocalUsers,
  listUsers,
  updateUserProfile as sendUserProfile,
} from './usersApi';

const FRESH_FOR = 15 * 60_000;
/** A pull to refresh is seen to do something, however fast the service answers. */
const REFRESH_SHOWS_FOR = 3000;

export const areUsersStale = ({ users }: RootState, now: number): boolean =>
  !users.sync.lastUpdated || now - Date.parse(users.sync.lastUpdated) > FRESH_FOR;

export function* listUsersSaga() {
  yield put({ type: UserActions.LIST_PENDING });
  const isLaunched: boolean = yield select(({ app }: RootState) => app.isLaunched);
  if (isLaunched) {
    try {
      yield call(listLocalUsers);
      yield put({ type: UserActions.LIST_LOCAL_SUCCESS });
    } catch (error) {
      yield call(logError, 'listUsersSaga', error);
      yield put({ type: UserActions.LIST_FAIL, errors: ['error fetching users'] });
    }
  }
  yield put(UserActions.fetch());
}

interface FetchAction {
  type: string;
  force?: boolean;
  /** The least time in milliseconds that the fetch takes. */
  timeToWait?: number;
}

export function* fetchUsersSaga({ force = false, timeToWait = 0 }: FetchAction) {
  yield put({ type: UserActions.LIST_PENDING });
  const start = Date.now();
  const state: RootState = yield select();
  if (!force && !areUsersStale(state, start)) {
    yield put({ type: UserActions.LIST_REMOTE_CACHE });
    return;
  }
  try {
    const users: ServiceUser[] = yield call(listUsers);
    if (timeToWait > 0) yield delay(Math.max(0, timeToWait - (Date.now() - start)));
    yield put({ type: UserActions.LIST_REMOTE_SUCCESS, users });
  } catch (error) {
    yield call(logError, 'fetchUsersSaga', error);
    yield put({ type: UserActions.LIST_FAIL, errors: ['error fetching users from GraphQL'] });
  }
}

export function* refreshUsersSaga() {
  yield put({ type: UserActions.REFRESHING });
  yield put({ ...UserActions.fetch({ force: true }), timeToWait: REFRESH_SHOWS_FOR });
}

export function* fetchCurrentUser() {
  yield put({ type: UserActions.FETCH_CURRENT_PENDING });
  try {
    const currentUser: CurrentUser = yield call(getCurrentlyLoggedInUser);
    yield put({ type: UserActions.FETCH_CURRENT_SUCCESS, currentUser });
  } catch (error) {
    yield call(logError, 'fetchCurrentUser', error);
    yield put({ type: UserActions.FETCH_CURRENT_FAIL, errors: ['error fetching current user from GraphQL'] });
  }
}

export function* updateUserProfile({ userProfile }: ReturnType<typeof UserActions.updateProfile>) {
  yield put({ type: UserActions.UPDATE_PROFILE_PENDING, userProfile });
  try {
    yield call(sendUserProfile, userProfile);
    yield put({ type: UserActions.UPDATE_PROFILE_SUCCESS });
    yield put(UserActions.fetchCurrent());
  } catch (error) {
    yield call(logError, 'updateUserProfile', error);
    yield put({
      type: UserActions.UPDATE_PROFILE_FAIL,
      errors: ['error fetching current user from GraphQL'],
    });
  }
}

/** A sign-up that has just provisioned the account waits for its first profile. */
export function* endProvisioningSaga() {
  const hasProvisioned: boolean | undefined = yield select(({ app }: RootState) => app.hasProvisioned);
  if (!hasProvisioned) return;
  yield put({ type: UserActions.UPDATE_PROFILE_SUCCESS });
  yield put(AppActions.clearInitialProvision());
}

export function* usersSaga() {
  yield all([
    takeEvery(UserActions.LIST, listUsersSaga),
    takeLeading(UserActions.FETCH, fetchUsersSaga),
    takeEvery(UserActions.FETCH_CURRENT, fetchCurrentUser),
    takeEvery(UserActions.FETCH_CURRENT_SUCCESS, endProvisioningSaga),
    takeLatest(UserActions.REFRESH, refreshUsersSaga),
    takeEvery(UserActions.UPDATE_PROFILE, updateUserProfile),
  ]);
}
