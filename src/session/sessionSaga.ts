import { all, call, delay, put, race, select, takeEvery, takeLeading } from 'redux-saga/effects';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { FeatureFlagActions } from '../analytics/FeatureFlagActions';
import { getAuthTokens, refreshAuthTokens, type AuthTokens } from '../api/authApi';
import { clearRefreshToken, readRefreshToken, storeRefreshToken } from '../api/refreshTokenEntry';
import { VTGraphQL } from '../api/VTGraphQL';
import { isMobileEdition } from '../flags/featureFlags';
import { NavigationService } from '../navigation/NavigationService';
import { RouteNames } from '../navigation/routes';
import { registerDevice, removeDevice } from '../notifications/notificationApi';
import type { RootState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { SessionActions } from '../state/SessionActions';
import type { ReconsideredUser, VettedUser } from '../state/sessionTypes';
import { logError } from '../utils/logError';
import { AccountDetailsActions } from './AccountDetailsActions';
import {
  accountDetailsSaga,
  checkAccountSaga,
  removeFeatureFlagSaga,
  setAccountSaga,
  updateFeatureFlagsSaga,
} from './accountFlows';
import { getAppConfig, getGoogleApiInfo, listAccounts } from './sessionApi';
import { getSession } from './sessionSelectors';
import type { SessionState } from './sessionState';
import { reconsiderUser, verifyUser } from './usersApi';

type Answer<Call extends (...args: never[]) => Promise<unknown>> = Awaited<ReturnType<Call>>;

/** Secure storage that fails must not keep a flow from reporting its own outcome. */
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

function* listAccountsSaga() {
  yield put({ type: 'LIST_ACCOUNTS_PENDING' });
  try {
    const entities: Answer<typeof listAccounts> = yield call(listAccounts);
    yield put({ type: 'LIST_ACCOUNTS_SUCCESS', entities });
  } catch (error) {
    yield call(logError, 'listAccountsSaga', error);
    yield put({ type: 'LIST_ACCOUNTS_FAIL', errors: ['error fetching accounts'] });
  }
}

function* googleApiInfoSaga() {
  try {
    const googleApiInfo: Answer<typeof getGoogleApiInfo> = yield call(getGoogleApiInfo);
    yield put({ type: 'GOOGLE_API_INFO_SUCCESS', googleApiInfo });
  } catch (error) {
    yield call(logError, 'googleApiInfoSaga', error);
    yield put({ type: 'GOOGLE_API_INFO_FAIL', errors: ['error retrieving googleApiInfo'] });
  }
}

function* appConfigSaga() {
  try {
    const entries: Answer<typeof getAppConfig> = yield call(getAppConfig);
    const appConfig = Object.fromEntries(entries.map(({ key, value }) => [key, value]));
    const isStandalone: boolean = yield select(isMobileEdition);
    yield put({ type: SessionActions.APP_CONFIG_SUCCESS, appConfig });
    Analytics.trackDev(AnalyticsEvents.APP_CONFIG_SET, { isStandalone });
  } catch (error) {
    yield call(logError, 'appConfigSaga', error);
    yield put({ type: SessionActions.APP_CONFIG_FAILURE, errors: ['error retrieving appConfig'] });
  }
}

export function* loginSuccessSaga() {
  yield call(listAccountsSaga);
  yield call(googleApiInfoSaga);
  yield call(appConfigSaga);
}

/** How long a sign-out waits for the service to forget the device. */
const REMOVAL_LIMIT = 3000;

const signOutFailed = { type: SessionActions.LOGOUT_FAIL, errors: ['error logging out'] };

export function* logoutSaga({ skipRemoveDevice }: ReturnType<typeof SessionActions.logout>) {
  const { fcmToken, isLoggedIn }: SessionState = yield select(getSession);
  // A request that was refused after the sign-out must not send the next user back to the start.
  if (skipRemoveDevice && !isLoggedIn) return;
  try {
    // The removal needs the session that the next steps clear. Just after a start it also waits for the token.
    if (!skipRemoveDevice && isLoggedIn)
      yield race([call(removeDevice, { fcm_token: fcmToken }), delay(REMOVAL_LIMIT)]);
    const { token }: SessionState = yield select(getSession);
    if (!token) yield put(signOutFailed);
    if (!skipRemoveDevice) yield put({ type: 'CLEAR_MESSAGE_STATES' });
    yield put({ type: SessionActions.LOGOUT_SUCCESS });
    VTGraphQL.close();
    yield call(clearRefreshToken);
    NavigationService.navigate(RouteNames.WELCOME);
  } catch (error) {
    yield call(logError, 'logoutSaga', error);
    yield put(signOutFailed);
    yield call(forgetRefreshToken);
  }
  yield put({ type: 'RESET_SMS_SYNC' });
  yield put({ type: FeatureFlagActions.CLEAR });
  yield put(AppActions.setLoaded(false));
}

export function* registerDeviceSaga() {
  const fcmToken: string | null | undefined = yield select(({ session }: RootState) => session.fcmToken);
  if (!fcmToken) return;
  try {
    yield call(registerDevice, { fcm_token: fcmToken });
    yield put({ type: 'DEVICE_REGISTER_SUCCESS' });
  } catch (error) {
    yield call(logError, 'registerDeviceSaga', error);
    yield put({ type: 'DEVICE_REGISTER_FAIL' });
  }
}

export function* verifyUserSaga({ verifyUserForm }: ReturnType<typeof SessionActions.verifyUser>) {
  yield put({ type: SessionActions.VERIFY_USER_PENDING });
  try {
    const vettedUser: VettedUser | undefined = yield call(verifyUser, verifyUserForm);
    yield put({ type: SessionActions.VERIFY_USER_SUCCESS, vettedUser });
  } catch {
    yield put({ type: SessionActions.VERIFY_USER_FAIL, error: ['Failed to verify user from GraphQL'] });
  }
}

export function* reconsiderUserSaga({
  reconsiderUserForm,
}: ReturnType<typeof SessionActions.reconsiderUser>) {
  yield put({ type: SessionActions.RECONSIDER_USER_PENDING });
  try {
    const reconsideredUser: ReconsideredUser = yield call(reconsiderUser, reconsiderUserForm);
    yield put({ type: SessionActions.RECONSIDER_USER_SUCCESS, reconsideredUser });
    Analytics.trackDev(`${AnalyticsEvents.USER_VERIFICATION_RECONSIDER} - ${reconsideredUser.status}`);
  } catch {
    yield put({ type: SessionActions.RECONSIDER_USER_FAIL, error: ['Error reconsider user from GraphQL'] });
  }
}

/** The signed-in session from the code of the web page to the sign-out. */
export function* sessionSaga() {
  yield all([
    takeEvery(AccountDetailsActions.LOAD, accountDetailsSaga),
    takeEvery('LOAD_FCM_TOKEN', registerDeviceSaga),
    takeEvery(SessionActions.FETCH_AUTH_TOKENS, fetchAuthTokensSaga),
    takeEvery(SessionActions.REFRESH_AUTH_TOKENS, refreshAuthTokensSaga),
    takeEvery(SessionActions.LOGIN_SUCCESS, loginSuccessSaga),
    // A second sign-out that still waited for the service would end the next session.
    takeLeading(SessionActions.LOGOUT, logoutSaga),
    takeEvery(AccountDetailsActions.CHECK_ACCOUNT, checkAccountSaga),
    takeEvery(SessionActions.SET_ACCOUNT, setAccountSaga),
    takeEvery(FeatureFlagActions.UPDATE, updateFeatureFlagsSaga),
    takeEvery(FeatureFlagActions.REMOVE, removeFeatureFlagSaga),
    takeEvery(SessionActions.VERIFY_USER, verifyUserSaga),
    takeEvery(SessionActions.RECONSIDER_USER, reconsiderUserSaga),
  ]);
}
