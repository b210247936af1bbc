import { all, call, put, race, take, takeLatest } from 'redux-saga/effects';
import { requestFlow } from '../../api/requestFlow';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { translate } from '../../i18n/translate';
import { getNotificationPreferences, updateNotificationPreference } from '../notificationApi';
import { notificationPreferencesActions as Actions } from './notificationPreferencesActions';

function* requestPreferences() {
  yield* requestFlow('fetchNotificationPreferencesSaga', {
    pending: { type: Actions.FETCH_PREFERENCES_PENDING },
    request: getNotificationPreferences,
    success: (preferences) => ({ type: Actions.FETCH_PREFERENCES_SUCCESS, preferences }),
    fail: {
      type: Actions.FETCH_PREFERENCES_FAIL,
      errors: ['error fetching notification preferences from GraphQL'],
    },
  });
}

/** A response from before a change would move its switch back, so the request is repeated after the change. */
export function* fetchNotificationPreferencesSaga() {
  const [, change]: unknown[] = yield race([call(requestPreferences), take(Actions.UPDATE_PREFERENCES)]);
  if (!change) return;
  yield take([Actions.UPDATE_PREFERENCES_SUCCESS, Actions.UPDATE_PREFERENCES_FAIL]);
  yield put(Actions.fetchPreferences());
}

export function* updateNotificationPreferenceSaga({
  preference,
}: ReturnType<typeof Actions.updatePreference>) {
  yield* requestFlow('updateNotificationPreferenceSaga', {
    pending: { type: Actions.UPDATE_PREFERENCES_PENDING, preference },
    request: () => updateNotificationPreference(preference),
    success: () => ({ type: Actions.UPDATE_PREFERENCES_SUCCESS }),
    fail: { type: Actions.UPDATE_PREFERENCES_FAIL, errors: ['error updating notification preferences'] },
  });
}

export function* notificationsSaga() {
  yield all([
    // The switch was updated optimistically, so the failure must be reported.
    takeLatest(Actions.UPDATE_PREFERENCES_FAIL, () =>
      SnackbarUtil.showSnackbar(translate('errors.checkConnection')),
    ),
    takeLatest(Actions.FETCH_PREFERENCES, fetchNotificationPreferencesSaga),
    takeLatest(Actions.UPDATE_PREFERENCES, updateNotificationPreferenceSaga),
  ]);
}
