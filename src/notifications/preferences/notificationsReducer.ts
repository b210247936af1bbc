/*
 * Keeps the notification preferences and the latest errors, and shows a change before the service
 * has confirmed it. A pending update sets the current list aside in `saved`, a success writes its
 * change there too, and settling makes `saved` the visible list again, so a change that never
 * succeeded disappears.
 */
import { patchReducer } from '../../state/patchReducer';
import { SessionActions } from '../../state/SessionActions';
import type { NotificationPreference } from './notificationPreferences';
import { notificationPreferencesActions as Actions } from './notificationPreferencesActions';

export interface NotificationsState {
  errors: string[] | null;
  preferences: NotificationPreference[];
  /** The preferences as the service has them, while `preferences` shows changes that are not saved yet. */
  saved?: NotificationPreference[] | null;
}

type Failure = Pick<NotificationsState, 'errors'>;

const initialNotifications: NotificationsState = { errors: null, preferences: [] };

/** A missing key and an empty one both name the sound's entry. */
function replace(preferences: NotificationPreference[], changed: NotificationPreference) {
  const index = preferences.findIndex(({ key }) => (key ?? '') === (changed.key ?? ''));
  // An index of -1 means that no entry has this key, and the change is then added at the end.
  return index < 0
    ? [...preferences, changed]
    : preferences.map((entry, at) => (at === index ? changed : entry));
}

export const notifications = patchReducer<NotificationsState>(initialNotifications, {
  [Actions.FETCH_PREFERENCES_SUCCESS]: ({ preferences }: NotificationsState) => ({
    errors: null,
    preferences,
    saved: null,
  }),
  [Actions.FETCH_PREFERENCES_FAIL]: ({ errors }: Failure) => ({ errors }),
  // The `??` keeps the first snapshot: if A and then B are pending, `saved` still holds the list
  // from before A.
  [Actions.UPDATE_PREFERENCES_PENDING]: ({ preference }: { preference: NotificationPreference }, state) => ({
    errors: null,
    preferences: replace(state.preferences, preference),
    saved: state.saved ?? state.preferences,
  }),
  [Actions.UPDATE_PREFERENCES_FAIL]: ({ errors }: Failure) => ({ errors }),
  // A fetch that succeeds in between sets `saved` to null; it then stays null here.
  [Actions.UPDATE_PREFERENCES_SUCCESS]: (
    { preference }: { preference: NotificationPreference },
    { saved },
  ) => ({
    errors: null,
    saved: saved && replace(saved, preference),
  }),
  [Actions.PREFERENCES_SETTLED]: (_action, { preferences, saved }) => ({
    preferences: saved ?? preferences,
    saved: null,
  }),
  [SessionActions.LOGOUT_SUCCESS]: () => initialNotifications,
});
