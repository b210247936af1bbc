import type { UnknownAction } from 'redux';
import { all, call, put, select, take, takeEvery } from 'redux-saga/effects';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { clearRefreshToken } from '../api/refreshTokenEntry';
import { PhoneAccountActions } from '../businessLine/PhoneAccountActions';
import { showAlert } from '../host/alert';
import { getLocaleCountry } from '../host/localization';
import type { TextKey } from '../i18n/textKeys';
import { translate } from '../i18n/translate';
import { NavigationService } from '../navigation/NavigationService';
import { RouteNames } from '../navigation/routes';
import { NotificationService } from '../notifications/NotificationService';
import { AccountDetailsActions } from '../session/AccountDetailsActions';
import type { RootState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { SessionActions } from '../state/SessionActions';
import { logError } from '../utils/logError';
import { appProvisioningActions as actions } from './appProvisioningActions';
import { provision, sendProvisionHoneycombEvent } from './provisioningApi';

/**
 * True from this phone's request for an account until anybody signs in or out. The account arrives by response, by
 * push or by both, and only the first arrival may sign in. A failed request leaves it set: the response may have
 * been lost while the push is still on its way.
 */
let isSignUpPending = false;

const FAILURE_TEXTS = new Map<unknown, TextKey>([
  ['userAlreadyExists', 'login.accountExists'],
  ['failedToCreateUser', 'login.provisionFailedInvalidUser'],
]);

export function displayProvisioningError(failure: unknown): void {
  showAlert(
    translate('login.provisionFailed'),
    translate(FAILURE_TEXTS.get(failure) ?? 'login.provisionFailedDescription'),
  );
}

export function* provisionAccountSaga({
  payload: { profileType, ...fields },
}: ReturnType<typeof actions.provision>) {
  isSignUpPending = true;
  yield put(actions.pending());
  // The loading screen would report the last session's failure as this account's.
  yield put(PhoneAccountActions.clearErrors());
  NavigationService.navigate(RouteNames.ORVA_LOADING, {
    shouldShowWhatsNew: false,
    type: 'provisioning',
    email: fields.email,
  });
  Analytics.trackEvent(AnalyticsEvents.ACCOUNT_CREATED_PENDING, { profileType });
  const fcmToken: string = yield call(NotificationService.getFcmToken);
  const outcome: Awaited<ReturnType<typeof provision>> = yield call(provision, {
    countryCode: getLocaleCountry(),
    fcmToken,
    ...fields,
  });
  if (isSignUpPending) yield put(outcome);
}

export function* handleProvisioningEventSaga() {
  const { app, session }: RootState = yield select();
  const { appId, error, eventType, jwt } = app.provisioning;
  if (!isSignUpPending) {
    // The reducer treated the late event as a sign-up in progress; undo that.
    yield put(appId && appId === session.account?.legacyId ? actions.success() : actions.clear());
    return;
  }
  if (eventType === 'provisioningUserCreated') return;
  if (appId && jwt) yield put(actions.finish(appId, jwt));
  if (error) yield put(actions.fail(error));
}

export function* finishProvisioningSaga({ appId, jwt }: ReturnType<typeof actions.finish>) {
  if (!isSignUpPending) return;
  isSignUpPending = false;
  try {
    // The new user gets no refresh token. With a former user's, the next request would be sent as that user.
    yield call(clearRefreshToken);
    yield put({ type: SessionActions.LOGIN_SUCCESS, token: jwt });
    // Opening the account may first ask about the unsent records of the former one, and end in a sign-out.
    const [opened]: [UnknownAction] = yield all([
      take([SessionActions.ACCOUNT_SET_SUCCESS, SessionActions.LOGOUT]),
      put(SessionActions.setAccount({ legacyId: appId, name: '', type: 'ORVA' })),
    ]);
    if (opened.type === SessionActions.LOGOUT) return;
    yield put(actions.success());
    yield put(AppActions.setOnboardingMilestone('isAppProvisioned'));
    yield put(AccountDetailsActions.load());
    yield put(AppActions.resetFtu());
    yield put(AppActions.setInitialProvision());
    // The loading screen starts the signed-in services now that the account is open.
    Analytics.trackEvent(AnalyticsEvents.ACCOUNT_CREATED_SUCCESS);
    sendProvisionHoneycombEvent('App provision success', { appId });
  } catch (error) {
    yield call(logError, 'finishProvisioningSaga', error);
    yield put(actions.fail());
    Analytics.trackEvent(AnalyticsEvents.ACCOUNT_CREATED_FAIL);
  }
}

export function provisionFailureSaga({ errors }: ReturnType<typeof actions.fail>): void {
  NavigationService.navigate(RouteNames.WELCOME);
  displayProvisioningError(errors);
  Analytics.trackEvent(eventName(AnalyticsEvents.STANDALONE, AnalyticsEvents.ACCOUNT_CREATED_FAIL));
  sendProvisionHoneycombEvent('App provision failed');
}

export function* provisioningSaga() {
  yield all([
    takeEvery(actions.FINISH, finishProvisioningSaga),
    takeEvery(actions.PROVISIONING_EVENT, handleProvisioningEventSaga),
    takeEvery(actions.PROVISION, provisionAccountSaga),
    takeEvery(actions.FAIL, provisionFailureSaga),
    takeEvery([SessionActions.LOGIN_SUCCESS, SessionActions.LOGOUT], () => {
      isSignUpPending = false;
    }),
  ]);
}
