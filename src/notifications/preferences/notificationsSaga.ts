/*
 * Turns the preference actions into requests and sends the outcome to the store. Loads and updates
 * share one `PendingChanges`, so both must go through `requests`. An update is put in the store
 * first and then handed to `saveChange`, along with the actions for success, settling and
 * reloading.
 */
import { all, call, put, takeEvery, takeLatest } from 'redux-saga/effects';
import { PendingChanges, saveChange } from '../../api/PendingChanges';
import { requestFlow } from '../../api/requestFlow';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { translate } from '../../i18n/translate';
import { getIsNetworkConnected } from '../../session/sessionSelectors';
import { getState } from '../../state/access';
import { getNotificationPreferences, updateNotificationPreference } from '../notificationApi';
import { notificationPreferencesActions as Actions } from './notificationPreferencesActions';

const requests = new PendingChanges();

/**
 * A falsy result from `requests.load` gives an empty list in place of the success action, so it
 * brings no preferences to the store.
 */
export function* fetchNotificationPreferencesSaga() {
  yield* requestFlow('fetchNotificationPreferencesSaga', {
    pending: { type: Actions.FETCH_PREFERENCES_PENDING },
    request: () => requests.load(getNotificationPreferences),
    success: (current) =>
      current ? { type: Actions.FETCH_PREFERENCES_SUCCESS, preferences: current.result } : [],
    fail: {
      type: Actions.FETCH_PREFERENCES_FAIL,
      errors: ['error fetching notification preferences from GraphQL'],
    },
  });
}

const reportFailure = (): void =>
  SnackbarUtil.showSnackbar(
    translate(getIsNetworkConnected(getState()) ? 'errors.generic' : 'errors.checkConnection'),
  );

export function* updateNotificationPreferenceSaga({
  preference,
}: ReturnType<typeof Actions.updatePreference>) {
  const error = 'error updating notification preferences';
  // Must come before the request: the reducer takes its snapshot on this action, and a later
  // success is written into that snapshot.
  yield put({ type: Actions.UPDATE_PREFERENCES_PENDING, preference });
  const isSaved: boolean | null = yield call(saveChange, requests, {
    error,
    request: () => updateNotificationPreference(preference),
    saved: { type: Actions.UPDATE_PREFERENCES_SUCCESS, preference },
    settled: () => ({ type: Actions.PREFERENCES_SETTLED }),
    reload: Actions.fetchPreferences(),
    report: reportFailure,
  });
  // The result may also be null, which is not recorded as an error; `!isSaved` would treat both
  // alike.
  if (isSaved === false) yield put({ type: Actions.UPDATE_PREFERENCES_FAIL, errors: [error] });
}

/**
 * A new fetch cancels the saga of the previous one, while updates run side by side so that none is
 * cancelled.
 */
export function* notificationsSaga() {
  yield all([
    takeLatest(Actions.FETCH_PREFERENCES, fetchNotificationPreferencesSaga),
    takeEvery(Actions.UPDATE_PREFERENCES, updateNotificationPreferenceSaga),
  ]);
}
