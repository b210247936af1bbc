/*
 * Declares the settings screens for notification preferences, notification sounds and Siri as one
 * list of stack entries. Two use the plain stackEntry form; the sounds screen is written out
 * because its header depends on the route's params.
 */
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { translate } from '../i18n/translate';
import HeaderButton from '../navigation/headers/HeaderButton.component';
import { RouteNames } from '../navigation/routes';
import { paramOptions, stackEntry, type ScreenEntry } from '../navigation/screenEntry.component';
import { NotificationsContainer } from './preferences/Notifications.container';
import NotificationSounds from './preferences/NotificationSounds.container';
import { SiriContainer } from './siri/Siri.container';

const NotificationSoundsEntry: ScreenEntry = {
  name: RouteNames.NOTIFICATION_SOUNDS,
  getComponent: () => NotificationSounds,
  options: paramOptions<{ selectedSound: string }>(({ selectedSound }) => ({
    title: translate('moreScreen.notificationTone'),
    // The button reports the selectedSound held in the params at that moment, so the screen has to
    // keep that param current while the user tries out sounds.
    headerLeft: () => (
      <HeaderButton
        backType="back"
        trackId={AnalyticsEvents.SELECT_NOTIFICATION_TONE}
        trackMeta={{ selectedSound }}
        type="back-button"
      />
    ),
  })),
};

export const notificationSettingsScreens: ScreenEntry[] = [
  stackEntry(
    RouteNames.NOTIFICATION_PREFERENCES,
    () => NotificationsContainer,
    'moreScreen.notificationsSounds',
  ),
  NotificationSoundsEntry,
  stackEntry(RouteNames.SIRI, () => SiriContainer, 'moreScreen.siri'),
];
