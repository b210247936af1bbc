import { patchReducer } from '../../state/patchReducer';
import { SessionActions } from '../../state/SessionActions';
import type { NotificationPreference } from './notificationPreferences';
import { notificationPreferencesActions as Actions } from './notificationPreferencesActions';

export interface NotificationsState {
  errors: string[] | null;
  preferences: NotificationPreference[];
}

type Failure = Pick<NotificationsState, 'errors'>;

const initialNotifications: NotificationsState = { errors: null, preferences: [] };

/** A missing key and an empty one both name the sound's entry. */
function replace(preferences: NotificationPreference[], changed: NotificationPreference) {
  const index = preferences.findIndex(({ key }) => (key ?? '') === (changed.key ?? ''));
  return index < 0
    ? [...preferences, changed]
    : preferences.map((entry, at) => (at === index ? changed : entry));
}

export const notifications = patchReducer<NotificationsState>(initialNotifications, {
  [Actions.FETCH_PREFERENCES_SUCCESS]: ({ preferences }: NotificationsState) => ({
    errors: null,
    preferences,
  }),
  [Actions.FETCH_PREFERENCES_FAIL]: ({ errors }: Failure) => ({ errors }),
  [Actions.UPDATE_PREFERENCES_PENDING]: ({ preference }: { preference: NotificationPreference }, state) => ({
    errors: null,
    preferences: replace(state.preferences, preference),
  }),
  [Actions.UPDATE_PREFERENCES_FAIL]: ({ errors }: Failure) => ({ errors }),
  [Actions.UPDATE_PREFERENCES_SUCCESS]: () => ({ errors: null }),
  [SessionActions.LOGOUT_SUCCESS]: () => initialNotifications,
});
