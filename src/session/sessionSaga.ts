import { REHYDRATE } from 'redux-persist';
import { all, call, put, select, takeEvery, takeLatest, takeLeading } from 'redux-saga/effects';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { FeatureFlagActions } from '../analytics/FeatureFlagActions';
import { getAuthTokens, refreshAuthTokens } from '../api/authApi';
import { clearRefreshToken, readRefreshToken, storeRefreshToken } from '../api/refreshTokenEntry';
import { requestFlow } from '../api/requestFlow';
import type { AuthTokens } from '../api/tokens';
import { VTGraphQL } from '../api/VTGraphQL';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import { SmsActions } from '../conversations/SmsActions';
import { isMobileEdition } from '../flags/featureFlags';
import { clearCookies } from '../host/cookies';
import { NavigationService } from '../navigation/NavigationService';
import { RouteNames } from '../navigation/routes';
import { DeviceActions } from '../notifications/DeviceActions';
import { getState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { SessionActions } from '../state/SessionActions';
import { logError } from '../utils/logError';
import { AccountDetailsActions } from './AccountDetailsActions';
import { AccountListActions } from './AccountListActions';
import {
  accountDetailsSaga,
  checkAccountSaga,
  openAccountSaga,
  removeFeatureFlagSaga,
  updateFeatureFlagsSaga,
} from './accountSagas';
import { deletePushTokenSaga, registerDeviceSaga, removeDeviceSaga } from './deviceSagas';
import { GoogleApiInfoActions } from './GoogleApiInfoActions';
import { getAppConfig, getGoogleApiInfo, listAccounts } from './sessionApi';
import { getSession } from './sessionSelectors';
import type { SessionState } from './sessionState';
import { reconsiderUser, verifyUser } from './usersApi';

/** A storage failure is only logged, so that the calling flow still reports its own outcome. */
function* forgetRefreshToken() {
  try {
    yield call(clearRefreshToken);
  } catch (error) {
    yield call(logError, 'Unable to remove the refresh token', error);
  }
}

export function* fetchAuthTokensSaga({ code, verifier }: ReturnType<typeof SessionActions.fetchAuthTokens>) {
  yield put({ type: SessionActions.FETCH_AUTH_TOKENS_PENDING });
  try {
    const tokens: AuthTokens | undefined = yield call(getAuthTokens, code, verifier);
    if (!tokens) throw new Error('The service gave no tokens');
    const { authToken, authTokenExpiration, refreshToken } = tokens;
    yield call(storeRefreshToken, refreshToken);
    yield put({ type: SessionActions.FETCH_AUTH_TOKENS_SUCCESS, authToken, authTokenExpiration });
    yield put({ type: SessionActions.LOGIN_SUCCESS, token: authToken, tokenExpiration: authTokenExpiration });
  } catch (error) {
    yield call(logError, 'fetchAuthTokensSaga', error);
    yield put({ type: SessionActions.FETCH_AUTH_TOKENS_FAIL, errors: ['error retrieving auth tokens'] });
    yield call(forgetRefreshToken);
  }
}

/** The call itself reports its success and stores the next refresh token. */
export function* refreshAuthTokensSaga({ token }: ReturnType<typeof SessionActions.refreshAuthTokens>) {
  yield put({ type: SessionActions.REFRESH_AUTH_TOKENS_PENDING });
  try {
    const refreshToken: string = token || (yield call(readRefreshToken));
    if (!refreshToken) throw new Error('No refresh token is stored');
    yield call(refreshAuthTokens, refreshToken);
  } catch (error) {
    yield call(logError, 'refreshAuthTokensSaga', error);
    yield put({ type: SessionActions.REFRESH_AUTH_TOKENS_FAIL, errors: ['error refreshing auth tokens'] });
  }
}

export function* loginSuccessSaga() {
  yield* requestFlow('listAccountsSaga', {
    pending: { type: AccountListActions.PENDING },
    request: listAccounts,
    success: (entities) => ({ type: AccountListActions.SUCCESS, entities }),
    fail: { type: AccountListActions.FAIL, errors: ['error fetching accounts'] },
  });
  yield* requestFlow('googleApiInfoSaga', {
    request: getGoogleApiInfo,
    success: (googleApiInfo) => ({ type: GoogleApiInfoActions.SUCCESS, googleApiInfo }),
    fail: { type: GoogleApiInfoActions.FAIL, errors: ['error retrieving googleApiInfo'] },
  });
  const hasConfig = yield* requestFlow('appConfigSaga', {
    request: getAppConfig,
    success: (entries) => ({
      type: SessionActions.APP_CONFIG_SUCCESS,
      appConfig: Object.fromEntries(entries.map(({ key, value }) => [key, value])),
    }),
    fail: { type: SessionActions.APP_CONFIG_FAILURE, errors: ['error retrieving appConfig'] },
  });
  if (hasConfig)
    Analytics.trackDev(AnalyticsEvents.APP_CONFIG_SET, { isStandalone: isMobileEdition(getState()) });
}

const signOutFailed = { type: SessionActions.LOGOUT_FAIL, errors: ['error logging out'] };

export function* logoutSaga({ skipRemoveDevice }: ReturnType<typeof SessionActions.logout>) {
  const { isLoggedIn, token: rejectedToken }: SessionState = yield select(getSession);
  if (skipRemoveDevice && !isLoggedIn) {
    // Remove the rejected tokens without navigating, which would interrupt a sign-in in progress.
    if (rejectedToken) yield put({ type: SessionActions.LOGOUT_SUCCESS });
    yield call(forgetRefreshToken);
    return;
  }
  try {
    // The removal needs the session that the next steps clear. Right after a start it also waits for the token.
    if (!skipRemoveDevice) {
      if (isLoggedIn) yield put({ type: SessionActions.LOGOUT_PENDING });
      yield* removeDeviceSaga(isLoggedIn);
    }
    const { token }: SessionState = yield select(getSession);
    if (!token) yield put(signOutFailed);
    if (!skipRemoveDevice) yield put({ type: SmsActions.CLEAR_MESSAGE_STATES });
    yield put({ type: SessionActions.LOGOUT_SUCCESS });
    VTGraphQL.close();
    // The sheet lies above the navigators and would keep showing the account's data.
    BottomSheetService.dismissBottomSheet();
    yield call(clearRefreshToken);
    NavigationService.navigate(RouteNames.WELCOME);
  } catch (error) {
    yield call(logError, 'logoutSaga', error);
    yield put(signOutFailed);
    yield call(forgetRefreshToken);
  }
  yield call(clearCookies);
  yield put({ type: SmsActions.RESET_SYNC });
  yield put({ type: FeatureFlagActions.CLEAR });
  yield put(AppActions.setLoaded(false));
}

export function* verifyUserSaga({ verifyUserForm }: ReturnType<typeof SessionActions.verifyUser>) {
  yield* requestFlow('verifyUserSaga', {
    pending: { type: SessionActions.VERIFY_USER_PENDING },
    request: () => verifyUser(verifyUserForm),
    success: (vettedUser) => ({ type: SessionActions.VERIFY_USER_SUCCESS, vettedUser }),
    fail: { type: SessionActions.VERIFY_USER_FAIL, error: ['Failed to verify user from GraphQL'] },
  });
}

export function* reconsiderUserSaga({
  reconsiderUserForm,
}: ReturnType<typeof SessionActions.reconsiderUser>) {
  yield* requestFlow('reconsiderUserSaga', {
    pending: { type: SessionActions.RECONSIDER_USER_PENDING },
    request: () => reconsiderUser(reconsiderUserForm),
    success: (reconsideredUser) => {
      Analytics.trackDev(eventName(AnalyticsEvents.USER_VERIFICATION_RECONSIDER, reconsideredUser.status));
      return { type: SessionActions.RECONSIDER_USER_SUCCESS, reconsideredUser };
    },
    fail: { type: SessionActions.RECONSIDER_USER_FAIL, error: ['Error reconsider user from GraphQL'] },
  });
}

/** The session's flows, from the code exchange to the sign-out. */
export function* sessionSaga() {
  yield all([
    takeEvery(AccountDetailsActions.LOAD, accountDetailsSaga),
    takeLatest(DeviceActions.LOAD_FCM_TOKEN, registerDeviceSaga),
    // At a start, too: the process may have ended before there was a connection.
    takeLatest([SessionActions.LOGOUT_SUCCESS, REHYDRATE], deletePushTokenSaga),
    takeEvery(SessionActions.FETCH_AUTH_TOKENS, fetchAuthTokensSaga),
    takeEvery(SessionActions.REFRESH_AUTH_TOKENS, refreshAuthTokensSaga),
    takeEvery(SessionActions.LOGIN_SUCCESS, loginSuccessSaga),
    // A second sign-out that was still waiting for the service would end the next session.
    takeLeading(SessionActions.LOGOUT, logoutSaga),
    takeEvery(AccountDetailsActions.CHECK_ACCOUNT, checkAccountSaga),
    takeEvery(SessionActions.SET_ACCOUNT, openAccountSaga),
    takeEvery(FeatureFlagActions.UPDATE, updateFeatureFlagsSaga),
    takeEvery(FeatureFlagActions.REMOVE, removeFeatureFlagSaga),
    takeEvery(SessionActions.VERIFY_USER, verifyUserSaga),
    takeEvery(SessionActions.RECONSIDER_USER, reconsiderUserSaga),
  ]);
}
