/*
 * Records which stack holds which screen and turns those tables into paths of route names, read
 * from the root stack down to the target. A target may live in several stacks, so a lookup gives a
 * list of paths, and the caller picks the first one that fits the navigators in place. The tables
 * are plain data and nothing here looks at the navigation state. Moving a screen to another stack
 * therefore means changing its table, or the paths will lead to the wrong navigator.
 */
import { Modals, RouteNames, Tabs, TABS_SCREEN, type RouteName, type TabName } from './routes';

/**
 * Spread into both settings tabs, so a screen added here gets a path through each of them. The
 * settings screen itself is left out because each tab places it separately, first in one and
 * second in the other.
 */
const settingsScreens: RouteName[] = [
  RouteNames.ABOUT,
  RouteNames.AUTO_REPLIES,
  RouteNames.BLOCKED_NUMBERS,
  RouteNames.BUSINESS_LINE,
  RouteNames.BUSINESS_LINE_NUMBER,
  RouteNames.CALLER_ID_SETTINGS,
  RouteNames.CALLER_VERIFICATION_FORM,
  RouteNames.CALLER_VERIFICATION_SETTINGS,
  RouteNames.CALLING_SETTINGS,
  RouteNames.CALL_AUTO_REPLIES,
  RouteNames.CALL_ROUTING,
  RouteNames.CALL_SOUNDS,
  RouteNames.CHANGE_NUMBER,
  RouteNames.CURRENT_USER_DETAILS,
  RouteNames.DELETE_APP,
  RouteNames.DESKTOP_ACCESS,
  RouteNames.DEVELOPER_TOOLS,
  RouteNames.EDIT_CALL_FORWARDING,
  RouteNames.EXPERIMENTS,
  RouteNames.FEATURE_FLAGS,
  RouteNames.FUNCTIONS,
  RouteNames.ORVA_BUSINESS_CARD,
  RouteNames.ORVA_BUSINESS_LINE,
  RouteNames.LEARN_BASICS,
  RouteNames.LEARN_SUPPORT,
  RouteNames.LOGS,
  RouteNames.MESSAGING_SETTINGS,
  RouteNames.METADATA,
  RouteNames.NOTIFICATION_PREFERENCES,
  RouteNames.NOTIFICATION_SOUNDS,
  RouteNames.PHONE_NUMBER_SETTINGS,
  RouteNames.SHARE_ORVA,
  RouteNames.SIRI,
  RouteNames.SNOOZE_PREFERENCES,
  RouteNames.SNOOZE_PREFERENCES_CHOOSE_TIME,
  RouteNames.SUPPORT,
  RouteNames.TRUSTED_NUMBER_MANAGEMENT,
  RouteNames.VOICEMAIL_GREETING,
  RouteNames.VOICEMAIL_GREETING_LIST,
  RouteNames.WHATS_NEW_LIST,
];

/** The screens of each tab's stack; a stack starts with its first one. */
export const tabScreens: Record<TabName, RouteName[]> = {
  [Tabs.COMMUNICATION]: [RouteNames.COMMUNICATION, RouteNames.CALL_DETAILS],
  [Tabs.CONTACTS]: [
    RouteNames.CONTACTS,
    RouteNames.CONTACT_RECORD,
    RouteNames.CONTACT_DETAILS,
    RouteNames.CONTACT_NOTES,
    RouteNames.CONTACT_NOTE_DETAILS,
    RouteNames.CONTACT_TASKS,
    RouteNames.CONTACT_EMAILS,
    RouteNames.CONTACT_EMAIL_DETAILS,
    RouteNames.CONTACT_APPOINTMENTS,
    RouteNames.CONTACT_APPOINTMENT_DETAILS,
    RouteNames.CONTACT_CALLS,
    RouteNames.CONTACT_CALL_DETAILS,
    RouteNames.CONTACT_MONEY,
    RouteNames.CONTACT_MONEY_DETAIL,
    RouteNames.CONTACT_COMMS,
    RouteNames.CONTACT_TAGS,
    RouteNames.CAMPAIGN_WEB_VIEW,
  ],
  [Tabs.DIALER]: [RouteNames.DIALER],
  [Tabs.PIPELINES]: [RouteNames.PIPELINES],
  [Tabs.APPOINTMENTS]: [RouteNames.APPOINTMENTS, RouteNames.APPOINTMENTS_DETAIL, RouteNames.LEARN_SUPPORT],
  [Tabs.TASKS]: [RouteNames.TASKS],
  [Tabs.MORE]: [RouteNames.SETTINGS, ...settingsScreens],
  // Its hub leads to the appointments, which most accounts have no tab for.
  [Tabs.NEWNAVMORE]: [
    RouteNames.NEW_NAV_MORE,
    RouteNames.SETTINGS,
    ...settingsScreens,
    RouteNames.APPOINTMENTS,
    RouteNames.APPOINTMENTS_DETAIL,
  ],
};

/** The screens of the stack that is shown before sign-in; it starts with its first one. */
export const preLoginScreens: RouteName[] = [
  RouteNames.WELCOME,
  RouteNames.SIGNING,
  RouteNames.CREATE_PASSWORD,
  RouteNames.SIGNUP_PROFILE_TYPE,
  RouteNames.SIGNUP_NAME,
  RouteNames.STANDALONE_CHOOSE_AREA_CODE,
  RouteNames.STANDALONE_CHOOSE_NUMBER,
  RouteNames.STANDALONE_CONFIRM_NUMBER,
  RouteNames.STANDALONE_TRUSTED_NUMBER_SETUP,
  RouteNames.STANDALONE_TRUSTED_NUMBER_CODE_VERIFICATION,
  RouteNames.SEGMENTATION_PERSONAL_REASON,
  RouteNames.SEGMENTATION_BUSINESS_INDUSTRY,
  RouteNames.SEGMENTATION_BUSINESS_EMPLOYEES,
  RouteNames.SEGMENTATION_BUSINESS_AGE,
  RouteNames.SEGMENTATION_BUSINESS_CURRENT_SOLUTION,
  RouteNames.SEGMENTATION_BUSINESS_SELL,
  RouteNames.APP_PREVIEW_PEEK,
  RouteNames.APP_PREVIEW_CALLING,
  RouteNames.APP_PREVIEW_MESSAGING,
  RouteNames.APP_PREVIEW_CONTACTS,
  RouteNames.APP_PREVIEW_AUTOMATION,
  RouteNames.COMMS_PREVIEW_CALLING,
  RouteNames.COMMS_PREVIEW_MESSAGING,
  Modals.COMMUNICATIONS_PREVIEW,
  Modals.ACCOUNT_LIST,
  Modals.HERITAGE,
];

const TABS = [RouteNames.ORVA_APP, TABS_SCREEN];
/**
 * Typed as plain strings so that includes accepts any name, not just a tab's.
 */
const SETTINGS_TABS: string[] = [Tabs.MORE, Tabs.NEWNAVMORE];

/** The ways to a target from the root stack, best first. Only one of the two settings tabs is ever there. */
export function homesOf(name: string): string[][] {
  // A tab is a target itself, so its path ends at the tab. The early return also keeps it from
  // getting the modal path at the end.
  if (name in tabScreens) {
    // The requested settings tab comes first and the other stands in for it: NEWNAVMORE gives
    // NEWNAVMORE, then MORE. Any other tab has no substitute.
    const tabs = SETTINGS_TABS.includes(name)
      ? [name, ...SETTINGS_TABS.filter((tab) => tab !== name)]
      : [name];
    return tabs.map((tab) => [...TABS, tab]);
  }
  // Compares with some because the lists hold RouteName and name is any string, which includes
  // would reject at compile time.
  const inTabs = Object.entries(tabScreens).filter(([, screens]) =>
    screens.some((screen) => screen === name),
  );
  // One path for each tab that has the screen, in the order of tabScreens. LEARN_SUPPORT, for
  // example, gets three: through APPOINTMENTS, MORE and NEWNAVMORE.
  const homes = inTabs.map(([tab]) => [...TABS, tab, name]);
  // Comes after the tabs, so a screen found in both places prefers its tab. ACCOUNT_LIST is in no
  // tab and gets the sign-in path first, then the one under ORVA_APP.
  if (preLoginScreens.some((screen) => screen === name)) homes.push([RouteNames.ORVA_STANDALONE_AUTH, name]);
  // The path of a modal directly under the app, added without checking the name against any table.
  // The list is thus never empty, and an unknown name gets this path too, so a result doesn't
  // prove that the route exists.
  return [...homes, [RouteNames.ORVA_APP, name]];
}
