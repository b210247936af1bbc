/*
 * Connects the notification settings screen to the store, the device permissions and analytics. It
 * fetches the preferences on mounting, derives the switches and the sound from the same stored
 * list, and sends a toggle back as an update. The screen below it gets plain values and one
 * callback.
 */
import { useEffect } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { checkContactPermission, checkNotificationPermission } from '../../device/devicePermissionHelpers';
import { useIsGranted } from '../../device/useIsGranted';
import { useIsMobileEdition } from '../../flags/useIsMobileEdition';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import {
  getNotificationPreferencesSound,
  mapNotificationPreferencesToDisplay,
} from './notificationPreferences';
import { notificationPreferencesActions } from './notificationPreferencesActions';
import { NotificationsScreen } from './Notifications.screen';

export function NotificationsContainer() {
  const preferences = useAppSelector(({ notifications }) => notifications.preferences);
  // The settings tab fetches them once per start. Another phone of the user may have changed them since.
  useEffect(() => void dispatch(notificationPreferencesActions.fetchPreferences()), []);
  // Some props are filled by hooks right in the JSX, so this return must be reached on each
  // render; an early return above it would change the order of hooks.
  return (
    <NotificationsScreen
      handlePreferenceToggled={(key, isEnabled) => {
        // isEnabled is the wanted new state, and the event reports that same value.
        dispatch(notificationPreferencesActions.updatePreference({ key, isEnabled }));
        Analytics.trackEvent(AnalyticsEvents.NOTIFICATION_TYPE_TOGGLED, { type: key, toggledOn: isEnabled });
      }}
      isContactsEnabled={useIsGranted(checkContactPermission)}
      isMobileOrFreemium={useIsMobileEdition()}
      isNotificationsEnabled={useIsGranted(checkNotificationPermission)}
      preferences={mapNotificationPreferencesToDisplay(preferences)}
      sound={getNotificationPreferencesSound(preferences)}
    />
  );
}
