/*
 * Builds the rows of the settings list as plain properties: an upper group with the profile and
 * the business line, and a lower group from notifications to signing out. Most rows come from one
 * helper that adds the icon, the translated title, the tracking and the action, and a row then
 * overrides what differs by spreading it first. Which rows appear depends on the arguments, on the
 * platform and on whether the line is set up. Rows are built anew at each call, except for the
 * developer tools, which are a constant.
 */
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import type { IconName } from '../components/iconGlyphMap';
import type { ListItemProps } from '../components/listItem/ListItem.component';
import { LeadingIcon, TrailingChevron } from '../components/listItem/ListItemParts';
import { isIOS } from '../device/appInfo';
import { isOrvaPhoneSetUp } from '../flags/lineChecks';
import { getPlatformConfiguration } from '../flags/platformConfigurations';
import { translate, type TextKey } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { showReviewDialog } from '../review/reviewPrompt';

/** The properties of a row in the settings list. */
export type SettingsOption = ListItemProps & { key: string };

const ICON_SIZE = 20;

const look = (icon: IconName): Partial<SettingsOption> => ({
  leading: <LeadingIcon name={icon} size={ICON_SIZE} />,
  trailing: <TrailingChevron />,
});

/**
 * The title is translated at the moment of the call, so a list that is built again shows the
 * language of that time. Properties that a caller writes after spreading the result win over the
 * ones set here.
 */
const option = (
  key: string,
  title: TextKey,
  icon: IconName,
  trackId: string,
  onPress: () => void,
): SettingsOption => ({
  ...look(icon),
  key,
  title: translate(title),
  trackId,
  trackMeta: { source: AnalyticsEvents.SETTINGS },
  onPress,
});

/** Internal, so not translated. */
export const devToolsOption: SettingsOption = {
  ...look('settings'),
  key: 'settings',
  title: 'Developer Tools',
  description: 'Feature Flags, Functions',
  accessibilityLabel: 'Developer Tools',
  trackId: 'Settings - Dev Tools List Item',
  onPress: NavigationShortcuts.showDevTools,
};

const profileOption = (): SettingsOption => ({
  ...option(
    'profile',
    'settingsScreen.myProfile.title',
    'profile',
    AnalyticsEvents.USER_PROFILE,
    NavigationShortcuts.showCurrentUserDetails,
  ),
  description: translate('settingsScreen.myProfile.description'),
  accessibilityLabel: translate('settingsScreen.myProfile.title'),
});

interface BusinessLine {
  /** Whether the account has its business line. */
  isObl: boolean;
  isBusinessLineBadged: boolean;
}

export function businessLineOption({ isObl, isBusinessLineBadged }: BusinessLine): SettingsOption {
  // The chosen prefix serves title and description alike: without a line, the title is
  // "settingsScreen.businessLine.notObl.title". In that case trailing is also set to undefined
  // after the spread, which removes the chevron; with a line, spreading false adds nothing.
  const texts = isObl ? 'settingsScreen.businessLine.obl' : 'settingsScreen.businessLine.notObl';
  return {
    ...option(
      'business-line',
      `${texts}.title`,
      isObl ? 'phone-call' : 'phone',
      AnalyticsEvents.SETTINGS_BUSINESS_LINE,
      NavigationShortcuts.showBusinessLineSetting,
    ),
    ...(!isObl && { trailing: undefined }),
    description: translate(`${texts}.description`),
    accessibilityLabel: translate('settingsScreen.businessLine.obl.title'),
    hasBadge: isBusinessLineBadged,
  };
}

/** Without a line, only phones with a caller directory have something to set. */
export const hasBusinessLineOption = (): boolean => isOrvaPhoneSetUp() || isIOS();

interface MainOptions {
  isDevToolsEnabled: boolean;
  isBusinessLineBadged: boolean;
}

/**
 * The order here is the order on the screen. On iOS the business line's row appears even when no
 * line is set up, and isObl is then false, which selects the other texts and icon.
 */
export const getMainOptions = ({
  isDevToolsEnabled,
  isBusinessLineBadged,
}: MainOptions): SettingsOption[] => [
  ...(isDevToolsEnabled ? [devToolsOption] : []),
  profileOption(),
  ...(hasBusinessLineOption()
    ? [businessLineOption({ isObl: isOrvaPhoneSetUp(), isBusinessLineBadged })]
    : []),
];

interface DesktopAccess {
  /** Whether the hint about it was seen. */
  desktopAccess: boolean;
  setFtuAlert: (alert: string) => void;
}

/**
 * The badge shows as long as desktopAccess is false. The row does not change itself: its badge
 * goes when the list is built again with the new value.
 */
export const desktopOption = ({ desktopAccess, setFtuAlert }: DesktopAccess): SettingsOption => ({
  ...option(
    'desktopAccess',
    'settingsScreen.desktopAccess.title',
    'desktop',
    AnalyticsEvents.DESKTOP_ACCESS,
    () => {
      NavigationShortcuts.showDesktopAccess();
      // Reports the hint under the name "desktopAccess" as soon as the row is pressed, whether or
      // not the user does anything on the screen that opens.
      setFtuAlert('desktopAccess');
    },
  ),
  hasBadge: !desktopAccess,
});

export const shareOption = (): SettingsOption =>
  option(
    'gift',
    'settingsScreen.share.title',
    'gift',
    AnalyticsEvents.SHARE_ORVA_PAGE,
    NavigationShortcuts.showShareOrva,
  );

interface LowerOptions extends DesktopAccess {
  isMobileOrFreemium: boolean;
  logout: () => void;
}

/**
 * The rest parameter gathers desktopAccess and setFtuAlert, which are handed on unchanged to
 * desktopOption.
 */
export function getLowerOptions({ isMobileOrFreemium, logout, ...desktop }: LowerOptions): SettingsOption[] {
  const { ABOUT, ADD_CONTACT, FEEDBACK, IMPORT_CONTACTS, LEARNING_AND_SUPPORT } = AnalyticsEvents;
  const { NOTIFICATION_SETTINGS, RATE_ORVA, SIGN_OUT } = AnalyticsEvents;
  const show = NavigationShortcuts;
  // The fixed rows have the indexes 0 to 6, from notifications to signing out, and the insertions
  // below count on "import" being at 2 and "rss" at 3. A row added or moved among the first four
  // shifts where the optional ones land. Actions wrapped in an arrow function ignore whatever the
  // list passes to onPress.
  const options = [
    option(
      'notifPrefs',
      'settingsScreen.notifications.title',
      'bell_outline',
      NOTIFICATION_SETTINGS,
      show.showNotificationPreferences,
    ),
    option(
      'lightbulb',
      'settingsScreen.support.title',
      'help-circle',
      LEARNING_AND_SUPPORT,
      show.showLearnSupportScreen,
    ),
    option('import', 'settingsScreen.import.title', 'import', eventName(ADD_CONTACT, IMPORT_CONTACTS), () =>
      show.showImportContacts(),
    ),
    option('rss', 'settingsScreen.feedback.title', 'rss', FEEDBACK, () => show.showFeedbackForm()),
    option('rate-orva', 'settingsScreen.rateOrva.title', 'star_outline', RATE_ORVA, () =>
      showReviewDialog(true),
    ),
    option('info-outline', 'settingsScreen.about.title', 'info_outline', ABOUT, show.showAboutScreen),
    {
      ...option('log-out', 'settingsScreen.signOut.title', 'log-out', SIGN_OUT, logout),
      trailing: undefined,
    },
  ];
  // Order matters: the second index depends on the first insertion.
  if (isMobileOrFreemium) options.splice(3, 0, desktopOption(desktop));
  // With the desktop row at 3, index 4 puts sharing right behind it and before "rss". Without that
  // row, "rss" is at 3 itself, so sharing lands between "rss" and "rate-orva".
  if (getPlatformConfiguration('share')) options.splice(4, 0, shareOption());
  return options;
}
