/*
 * Declares the call settings screens and modals as navigation entries, each joining a route name
 * to a function that returns the component and to the header options. The screens all resolve to
 * PlaceholderScreen, so the entries differ in name and header. Snooze is nested: SnoozeModal is
 * the outer entry, and its component is a stack of its own that holds two more modals. Header
 * callbacks turn the route params into buttons, so titles are translated when a header is built
 * and not when the module is imported.
 */
import { isOrvaPhoneSetUp } from '../../flags/lineChecks';
import { translate } from '../../i18n/translate';
import { createStack } from '../../navigation/createStack';
import { PlaceholderScreen } from '../../navigation/Placeholder.screen';
import { Modals, RouteNames } from '../../navigation/routes';
import {
  cancelButton,
  doneButton,
  modalEntry,
  paramOptions,
  saveButton,
  stackEntry,
  textButton,
  type HeaderParams,
  type ScreenEntry,
} from '../../navigation/screenEntry.component';

interface Params extends HeaderParams {
  /**
   * Optional, so a header built without it passes undefined on as the press handler of the button.
   */
  doneAction?: () => void;
}

/**
 * Stays private to this module and is reached only through SnoozeModal, which registers the whole
 * stack under one route name.
 */
const SnoozeModalNavigator = createStack(
  [
    modalEntry<Params>(
      Modals.SNOOZE_MODAL_MAIN,
      () => PlaceholderScreen,
      (params) => ({
        title: translate('snooze.doNotDisturb'),
        left: cancelButton(),
        right: doneButton(params),
      }),
    ),
    modalEntry<Params>(
      Modals.SNOOZE_MODAL_EDIT_AUTOREPLY,
      () => PlaceholderScreen,
      (params) => ({
        title: translate('autoReplyMessageEditScreen.title'),
        left: cancelButton(),
        right: saveButton(params),
      }),
    ),
  ],
  { cardOverlayEnabled: true, headerMode: 'screen', headerStatusBarHeight: 10 },
);

/**
 * Cancel uses its own text key here, so it is built with textButton and not with cancelButton as
 * in the neighbouring modals.
 */
export const AddCallForwardingNumberModal = modalEntry(
  Modals.ADD_CALL_FORWARDING,
  () => PlaceholderScreen,
  (params) => ({
    title: translate('callForwardingScreen.editHeaderTitle'),
    left: textButton(translate('callForwardingScreen.labels.cancel'), { backType: 'back' }),
    right: doneButton(params, 'back'),
    options: { headerTitleAlign: 'center' },
  }),
);

export const AutoReplyMessageEditModal = modalEntry(
  Modals.AUTO_REPLY_MESSAGE_EDIT,
  () => PlaceholderScreen,
  (params) => ({
    title: translate('autoReplyMessageEditScreen.title'),
    left: cancelButton(),
    right: saveButton(params),
  }),
);

/**
 * Only rightAction is handed to the save button. Other header params of the route do not reach it.
 */
export const CreateVoicemailGreetingModal = modalEntry(
  Modals.CREATE_VOICEMAIL_GREETING,
  () => PlaceholderScreen,
  (params) => ({
    title: translate('messagingAndPhoneScreen.customGreeting'),
    left: cancelButton(),
    right: saveButton({ rightAction: params.rightAction }, 'back'),
  }),
);

/**
 * The trackId comes after the spread, so it wins over a trackId that textButton might return. No
 * left button is set.
 */
export const SnoozeFTUModal = modalEntry<Params>(
  Modals.SNOOZE_FTU,
  () => PlaceholderScreen,
  ({ doneAction }) => ({
    title: translate('snooze.ftu.title'),
    right: {
      ...textButton(translate('done'), { onPress: doneAction, backType: 'back' }),
      trackId: 'close-snooze-ftu-modal',
    },
  }),
);

/**
 * The outer header is hidden because the screens in the nested stack define their own, and two
 * headers would show otherwise. The satisfies check keeps the exact type of the object while
 * testing it against ScreenEntry.
 */
export const SnoozeModal = {
  name: Modals.SNOOZE,
  getComponent: () => SnoozeModalNavigator,
  options: { headerShown: false },
} satisfies ScreenEntry;

/** In both settings stacks. */
export const callSettingsScreens: ScreenEntry[] = [
  stackEntry(RouteNames.AUTO_REPLIES, () => PlaceholderScreen),
  stackEntry(RouteNames.BLOCKED_NUMBERS, () => PlaceholderScreen, 'messagingAndPhoneScreen.blockedNumbers'),
  stackEntry(RouteNames.BUSINESS_LINE_NUMBER, () => PlaceholderScreen, 'settingsBusinessLine.number.title'),
  stackEntry(RouteNames.CALLER_ID_SETTINGS, () => PlaceholderScreen, 'settingsBusinessLine.callerId.title'),
  stackEntry(
    RouteNames.CALLER_VERIFICATION_FORM,
    () => PlaceholderScreen,
    'callerVerificationSettings.verificationForm',
  ),
  stackEntry(
    RouteNames.CALLER_VERIFICATION_SETTINGS,
    () => PlaceholderScreen,
    'callerVerificationSettings.title',
  ),
  stackEntry(RouteNames.CALLING_SETTINGS, () => PlaceholderScreen),
  stackEntry(
    RouteNames.CALL_AUTO_REPLIES,
    () => PlaceholderScreen,
    'settingsBusinessLine.callAutoReply.title',
  ),
  stackEntry(RouteNames.CALL_ROUTING, () => PlaceholderScreen, 'settingsBusinessLine.callRouting.title'),
  stackEntry(RouteNames.CALL_SOUNDS, () => PlaceholderScreen, 'moreScreen.callRingtone'),
  stackEntry(RouteNames.PHONE_NUMBER_SETTINGS, () => PlaceholderScreen),
  stackEntry(
    RouteNames.SNOOZE_PREFERENCES,
    () => PlaceholderScreen,
    'settingsBusinessLine.businessHours.title',
  ),
  stackEntry(
    RouteNames.VOICEMAIL_GREETING,
    () => PlaceholderScreen,
    'messagingAndPhoneScreen.customGreeting',
  ),
  stackEntry(
    RouteNames.VOICEMAIL_GREETING_LIST,
    () => PlaceholderScreen,
    'messagingAndPhoneScreen.voicemailGreeting',
  ),
  stackEntry(
    RouteNames.EDIT_CALL_FORWARDING,
    () => PlaceholderScreen,
    'callForwardingScreen.editHeaderTitle',
    { headerTitleAlign: 'center' },
  ),
  {
    name: RouteNames.BUSINESS_LINE,
    getComponent: () => PlaceholderScreen,
    // A function, so the line check and the translation run when the options are asked for and
    // follow a line that is set up later. With a line the key is
    // 'settingsScreen.businessLine.obl.title', without one
    // 'settingsScreen.businessLine.notObl.title'.
    options: () => ({
      title: translate(`settingsScreen.businessLine.${isOrvaPhoneSetUp() ? 'obl' : 'notObl'}.title`),
      headerTitleAllowFontScaling: false,
    }),
  },
  {
    name: RouteNames.SNOOZE_PREFERENCES_CHOOSE_TIME,
    // The title is taken from the route params, so whoever navigates here supplies it as finished
    // text. An undefined title becomes an empty string.
    getComponent: () => PlaceholderScreen,
    options: paramOptions<HeaderParams>(({ title = '' }) => ({ title, headerTitleAllowFontScaling: false })),
  },
];
