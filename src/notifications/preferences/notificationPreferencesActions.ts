import type { NotificationPreference } from './notificationPreferences';

const types = {
  FETCH_PREFERENCES: 'FETCH_PREFERENCES',
  FETCH_PREFERENCES_PENDING: 'FETCH_NOTIFICATION_PREFERENCES_PENDING',
  FETCH_PREFERENCES_SUCCESS: 'FETCH_NOTIFICATION_PREFERENCES_SUCCESS',
  FETCH_PREFERENCES_FAIL: 'FETCH_NOTIFICATION_PREFERENCES_FAIL',
  UPDATE_PREFERENCES: 'UPDATE_NOTIFICATION_PREFERENCES',
  UPDATE_PREFERENCES_PENDING: 'UPDATE_NOTIFICATION_PREFERENCES_PENDING',
  UPDATE_PREFERENCES_SUCCESS: 'UPDATE_NOTIFICATION_PREFERENCES_SUCCESS',
  UPDATE_PREFERENCES_FAIL: 'UPDATE_NOTIFICATION_PREFERENCES_FAIL',
  /** No change is waiting for a response any more: the store shows what the service has. */
  PREFERENCES_SETTLED: 'NOTIFICATION_PREFERENCES_SETTLED',
} as const;

export const notificationPreferencesActions = {
  ...types,
  fetchPreferences: () => ({ type: types.FETCH_PREFERENCES }),
  /** With the key and only the fields that change. */
  updatePreference: (preference: NotificationPreference) => ({ type: types.UPDATE_PREFERENCES, preference }),
};
