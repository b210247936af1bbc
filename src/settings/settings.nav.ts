import { isOrvaPhoneSetUp } from '../flags/lineChecks';
import { translate, type TextKey } from '../i18n/translate';
import { RouteNames, type RouteName } from '../navigation/routes';
import type { ScreenEntry, StackEntry } from '../navigation/screenEntry.component';
import { AboutContainer } from './About.container';
import { NewNavMore } from './NewNavMore.screen';
import { settingsUserHeader } from './settingsUserHeader.component';
import { SettingsV2 } from './SettingsV2.screen';

type UserParams = Parameters<typeof settingsUserHeader>[0];

/** The first screen of the settings tab. */
export const SettingsEntry: ScreenEntry = {
  name: RouteNames.SETTINGS,
  getComponent: () => SettingsV2,
  options: ({ route }: { route: { params?: UserParams } }) => settingsUserHeader(route.params ?? {}),
};

/** The same screen above the hub of the new navigation, which has the user's header already. */
export const SettingsUnderMoreEntry: ScreenEntry = {
  name: RouteNames.SETTINGS,
  getComponent: () => SettingsV2,
  options: () => ({ title: translate('tabBar.settings') }),
};

/** The first screen of the new navigation's last tab. It draws its header itself. */
export const NewNavMoreEntry: ScreenEntry = {
  name: RouteNames.NEW_NAV_MORE,
  getComponent: () => NewNavMore,
  options: () => ({ title: translate('tabBar.newNavMore') }),
};

/** For accounts without a tab for them. */
export const AppointmentsUnderMoreEntry: StackEntry = {
  name: RouteNames.APPOINTMENTS,
  options: () => ({ title: translate('tabBar.appointments') }),
};

const components: Partial<Record<RouteName, ScreenEntry['getComponent']>> = {
  [RouteNames.ABOUT]: () => AboutContainer,
};

const titles: Partial<Record<RouteName, TextKey>> = {
  [RouteNames.CALL_AUTO_REPLIES]: 'settingsBusinessLine.callAutoReply.title',
  [RouteNames.CALL_ROUTING]: 'settingsBusinessLine.callRouting.title',
  [RouteNames.CALLER_ID_SETTINGS]: 'settingsBusinessLine.callerId.title',
  [RouteNames.WHATS_NEW_LIST]: 'moreScreen.whatsNew',
  [RouteNames.CALLER_VERIFICATION_SETTINGS]: 'callerVerificationSettings.title',
  [RouteNames.CALLER_VERIFICATION_FORM]: 'callerVerificationSettings.verificationForm',
  [RouteNames.MESSAGING_SETTINGS]: 'moreScreen.settingsList.messaging.title',
  [RouteNames.CURRENT_USER_DETAILS]: 'profileInfo',
  [RouteNames.SUPPORT]: 'moreScreen.learningSupport',
  [RouteNames.LEARN_BASICS]: 'moreScreen.learning',
  [RouteNames.LEARN_SUPPORT]: 'moreScreen.support',
  [RouteNames.ABOUT]: 'moreScreen.about',
  [RouteNames.BLOCKED_NUMBERS]: 'messagingAndPhoneScreen.blockedNumbers',
  [RouteNames.ORVA_BUSINESS_LINE]: 'messagingAndPhoneScreen.orvaBusinessLine',
  [RouteNames.CHANGE_NUMBER]: 'messagingAndPhoneScreen.changeNumber',
  [RouteNames.VOICEMAIL_GREETING]: 'messagingAndPhoneScreen.customGreeting',
  [RouteNames.VOICEMAIL_GREETING_LIST]: 'messagingAndPhoneScreen.voicemailGreeting',
  [RouteNames.NOTIFICATION_PREFERENCES]: 'moreScreen.notificationsSounds',
  [RouteNames.NOTIFICATION_SOUNDS]: 'moreScreen.notificationTone',
  [RouteNames.SNOOZE_PREFERENCES]: 'settingsBusinessLine.businessHours.title',
  [RouteNames.CALL_SOUNDS]: 'moreScreen.callRingtone',
  [RouteNames.SIRI]: 'moreScreen.siri',
  [RouteNames.SHARE_ORVA]: 'moreScreen.shareOrva',
  [RouteNames.TRUSTED_NUMBER_MANAGEMENT]: 'messagingAndPhoneScreen.inout',
  [RouteNames.DELETE_APP]: 'deleteAppScreen.title',
  [RouteNames.EDIT_CALL_FORWARDING]: 'callForwardingScreen.editHeaderTitle',
  [RouteNames.ORVA_BUSINESS_CARD]: 'businessCardScreen.myBusinessCard',
  [RouteNames.DESKTOP_ACCESS]: 'moreScreen.desktopAccess',
  [RouteNames.BUSINESS_LINE_NUMBER]: 'settingsBusinessLine.number.title',
};

/** Only we see these: they are not translated. */
const developerTitles: Partial<Record<RouteName, string>> = {
  [RouteNames.DEVELOPER_TOOLS]: 'Developer tools',
  [RouteNames.FEATURE_FLAGS]: 'Feature flags',
  [RouteNames.FUNCTIONS]: 'Functions',
  [RouteNames.EXPERIMENTS]: 'Experiments',
  [RouteNames.LOGS]: 'Logs',
  [RouteNames.METADATA]: 'Metadata',
};

const centred: RouteName[] = [RouteNames.TRUSTED_NUMBER_MANAGEMENT, RouteNames.EDIT_CALL_FORWARDING];

const entry = (name: RouteName, getTitle: () => string): StackEntry => ({
  name,
  getComponent: components[name],
  options: () => ({
    title: getTitle(),
    headerTitleAllowFontScaling: name === RouteNames.ORVA_BUSINESS_CARD,
    ...(centred.includes(name) && { headerTitleAlign: 'center' }),
  }),
});

/** The screens that both settings tabs open, under their headers. */
export const settingsHeaders: StackEntry[] = [
  ...Object.entries(titles).map(([name, key]) => entry(name as RouteName, () => translate(key))),
  ...Object.entries(developerTitles).map(([name, title]) => entry(name as RouteName, () => title)),
  entry(RouteNames.BUSINESS_LINE, () =>
    translate(`settingsScreen.businessLine.${isOrvaPhoneSetUp() ? 'obl' : 'notObl'}.title`),
  ),
  {
    name: RouteNames.SNOOZE_PREFERENCES_CHOOSE_TIME,
    options: ({ route }: { route: { params?: { title?: string } } }) => ({
      title: route.params?.title ?? '',
      headerTitleAllowFontScaling: false,
    }),
  },
];
