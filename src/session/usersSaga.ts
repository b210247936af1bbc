/*
 * Runs the loading of users, the loading of the signed-in user and the saving of the profile.
 * Listing and refreshing both end in a FETCH action, whose saga decides between the list at hand
 * and the service. A saved profile leads to a new fetch of the current user, and that fetch's
 * success in turn starts the end of provisioning. Results travel back to the reducers as actions,
 * mostly through requestFlow.
 */
import { all, call, delay, put, select, takeEvery, takeLatest, takeLeading } from 'redux-saga/effects';
import { requestFlow } from '../api/requestFlow';
import { currentOwner, hasLeft } from '../api/requestOwner';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { translate } from '../i18n/translate';
import { dispatch, type RootState } from '../state/access';
import { AppActions } from '../state/AppActions';
import type { CurrentUser } from '../state/sessionTypes';
import { logError } from '../utils/logError';
import { atLeast } from '../utils/timing';
import { getSession } from './sessionSelectors';
import type { SessionState } from './sessionState';
import { UserActions } from './UserActions';
import {
  applyProfileChanges,
  getCurrentlyLoggedInUser,
  listLocalUsers,
  listUsers,
  updateUserProfile as sendUserProfile,
} from './usersApi';

const FRESH_FOR_MS = 15 * 60_000;
/** A minimum duration, so that a pull to refresh is visible. */
const REFRESH_SHOWS_FOR_MS = 3000;
const RETRY_AFTER_MS = 5000;

/**
 * A list that was never fetched is stale. One fetched at 10:00 is still fresh at 10:15:00.000, as
 * the age must exceed 900,000 ms, and stale a millisecond later.
 */
const areUsersStale = ({ users }: RootState, now: number): boolean =>
  !users.sync.lastUpdated || now - Date.parse(users.sync.lastUpdated) > FRESH_FOR_MS;

export function* listUsersSaga() {
  yield put({ type: UserActions.LIST_PENDING });
  const isLaunched: boolean = yield select(({ app }: RootState) => app.isLaunched);
  if (isLaunched) {
    yield* requestFlow('listUsersSaga', {
      request: listLocalUsers,
      success: () => ({ type: UserActions.LIST_LOCAL_SUCCESS }),
      fail: { type: UserActions.LIST_FAIL, errors: ['error fetching users'] },
    });
  }
  yield put(UserActions.fetch());
}

interface FetchAction {
  type: string;
  force?: boolean;
  /** The least time in milliseconds that the fetch takes. */
  timeToWait?: number;
}

/**
 * LIST_PENDING leaves sync alone, so the age can still be judged after it. On a fresh list
 * LIST_REMOTE_CACHE must follow, or the state would stay loading.
 */
export function* fetchUsersSaga({ force = false, timeToWait = 0 }: FetchAction) {
  yield put({ type: UserActions.LIST_PENDING });

  const state: RootState = yield select();
  if (!force && !areUsersStale(state, Date.now())) {
    yield put({ type: UserActions.LIST_REMOTE_CACHE });
    return;
  }
  yield* requestFlow('fetchUsersSaga', {
    // listUsers starts before atLeast is entered, so the wait runs alongside the request and isn't
    // added to it.
    request: () => atLeast(timeToWait, listUsers()),
    success: (users) => ({ type: UserActions.LIST_REMOTE_SUCCESS, users }),
    fail: { type: UserActions.LIST_FAIL, errors: ['error fetching users from GraphQL'] },
  });
}

/**
 * REFRESHING goes first, because the end of the fetch is what clears it. force skips the age
 * check, which could otherwise end the refresh at once.
 */
export function* refreshUsersSaga() {
  yield put({ type: UserActions.REFRESHING });
  yield put({ ...UserActions.fetch({ force: true }), timeToWait: REFRESH_SHOWS_FOR_MS });
}

/** The sign-in to an account without a line waits for the user, who is therefore requested until known. */
function* requestCurrentUser() {
  for (;;) {
    try {
      return (yield call(getCurrentlyLoggedInUser)) as CurrentUser;
    } catch (error) {
      // The session is read after the failure, so a user who became known in the meantime counts.
      // With a known user the error goes on to requestFlow; without one the loop waits five
      // seconds and asks again.
      const { currentUser }: SessionState = yield select(getSession);
      if (currentUser.id) throw error;
      yield call(logError, 'The current user is requested again', error);
    }
    yield delay(RETRY_AFTER_MS);
  }
}

export function* fetchCurrentUser() {
  yield* requestFlow('fetchCurrentUser', {
    pending: { type: UserActions.FETCH_CURRENT_PENDING },
    request: requestCurrentUser,
    success: (currentUser) => ({ type: UserActions.FETCH_CURRENT_SUCCESS, currentUser }),
    fail: { type: UserActions.FETCH_CURRENT_FAIL, errors: ['error fetching current user from GraphQL'] },
  });
}

export function* updateUserProfile(action: ReturnType<typeof UserActions.updateProfile>) {
  // Taken before the request, so that hasLeft can compare against the owner who started the save.
  const owner = currentOwner();
  const { currentUser, unsavedProfile }: SessionState = yield select(getSession);
  // Changes left over from a failed save go along with the new ones, which win where both set a
  // field. An unsaved title 'A' and a new phone '1' are sent together.
  const userProfile = applyProfileChanges(unsavedProfile ?? {}, action.userProfile);
  const isSaved = yield* requestFlow('updateUserProfile', {
    pending: {
      type: UserActions.UPDATE_PROFILE_PENDING,
      userProfile: applyProfileChanges(currentUser, userProfile),
    },
    // Only the changes are passed on, not the merged profile of the pending action; the API
    // function lays them over the profile that it reads from the service.
    request: () => sendUserProfile(userProfile),
    success: () => [{ type: UserActions.UPDATE_PROFILE_SUCCESS }, UserActions.fetchCurrent()],
    fail: {
      type: UserActions.UPDATE_PROFILE_FAIL,
      errors: ['error fetching current user from GraphQL'],
      unsavedProfile: userProfile,
    },
  });
  // The retry dispatches the original action for whoever is then signed in, so it isn't offered
  // once the owner has left.
  if (isSaved || hasLeft(owner)) return;
  // The editor has closed, and the profile shows the new values as if they were saved.
  const retry = () => void dispatch(action);
  SnackbarUtil.showSnackbar(
    translate('moreScreen.profileFailed'),
    retry,
    undefined,
    'long',
    translate('banners.tryAgain'),
  );
}

/** The first profile of a new account gets the business name that was entered in the sign-up. */
function* endProvisioningSaga() {
  const { accountDetails, app, session }: RootState = yield select();
  if (!app.hasProvisioned) return;
  const companyName = accountDetails.stash?.companyName;
  // Without a user or a company name there is nothing to save, and the success action is put
  // directly.
  yield put(
    session.currentUser && companyName
      ? UserActions.updateProfile({ companyProfile: { companyName } })
      : { type: UserActions.UPDATE_PROFILE_SUCCESS },
  );
  // While hasProvisioned is set, the fetch that follows a successful save would lead back here and
  // save again.
  yield put(AppActions.clearInitialProvision());
}

/**
 * takeLeading drops a FETCH that arrives while another runs. A refresh dropped this way still
 * ends, since the running fetch clears refreshing.
 */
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
