/*
 * Connects the call settings routes to their real screens and describes the header each one gets.
 * Modals are exported one by one, while the ordinary screens form the callSettingsScreens list.
 * Plain entries go through stackEntry with a text key, entries with a button on the right through
 * editorEntry, and the two whose title depends on the line through hubEntry. A screen reaches its
 * header button through the route params, which the header callbacks read. Some components serve
 * two routes, such as PhoneNumberSettingsScreen for call routing and for phone number settings, so
 * a change to one of them shows in both places.
 */
import { isOrvaPhoneSetUp } from '../../flags/lineChecks';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { createStack } from '../../navigation/createStack';
import { Modals, RouteNames, type RouteName } from '../../navigation/routes';
import {
  cancelButton,
  confirmButton,
  doneButton,
  modalEntry,
  paramOptions,
  saveButton,
  stackEntry,
  textButton,
  type HeaderParams,
  type ScreenEntry,
} from '../../navigation/screenEntry.component';
import { editorEntry, trashButton } from '../editorEntry';
import { AutoRepliesScreen } from './autoReplies/AutoReplies.screen';
import { AutoReplyMessageEditScreen } from './autoReplies/AutoReplyMessageEdit.screen';
import { CallAutoRepliesScreen } from './autoReplies/CallAutoReplies.screen';
import { BlockedNumbersScreen } from './BlockedNumbers.screen';
import { CallerIdScreen } from './callerId/CallerId.screen';
import { CallSoundsScreen } from './callerId/CallSounds.screen';
import { AddCallForwardingNumber } from './forwarding/AddCallForwardingNumber.screen';
import { EditCallForwardingScreen } from './forwarding/EditCallForwarding.screen';
import { PhoneNumberSettingsScreen } from './forwarding/PhoneNumberSettings.screen';
import { VoicemailGreetingContainer } from './greetings/VoicemailGreeting.container';
import VoicemailGreetingListScreen from './greetings/VoicemailGreetingList.screen';
import { CustomSnoozeChooseTimeScreen } from './hours/CustomSnoozeChooseTime.screen';
import { ScheduledSnoozeScreen } from './hours/ScheduledSnooze.screen';
import { BusinessLineContainer } from './hub/BusinessLine.container';
import { BusinessLineNumberScreen } from './hub/BusinessLineNumber.screen';
import { CallingSettingsScreen } from './hub/CallingSettings.screen';
import { SnoozeScreen } from './snooze/Snooze.screen';
import { SnoozeFTUScreen } from './snooze/SnoozeFTU.screen';
import { CallerVerificationContainer } from './verification/CallerVerification.container';
import { CallerVerificationFormContainer } from './verification/CallerVerificationForm.container';

/**
 * One shape for the params of several routes. A route reads only the fields its own header
 * callback picks, so each field is optional.
 */
interface Params extends HeaderParams {
  /**
   * Read by the header of SnoozeFTUModal alone, as the press handler of its Done button.
   */
  doneAction?: () => void;
  /**
   * The forwarding editor shows its trash button only when this is true. Left out, it counts as
   * false and the header has no button on the right.
   */
  canDeletePhoneNumbers?: boolean;
  /**
   * Hides the options icon of a voicemail greeting. Left out, it counts as false and the icon is
   * shown, so the default greeting has to be marked explicitly.
   */
  isDefault?: boolean;
}

/**
 * Holds the snooze screen and the reply editor that belongs to it, so moving between the two stays
 * inside the snooze modal. Both entries have route names of their own, different from those of the
 * outer modals.
 */
const SnoozeModalNavigator = createStack(
  [
    modalEntry<Params>(
      Modals.SNOOZE_MODAL_MAIN,
      () => SnoozeScreen,
      (params) => ({
        title: translate('snooze.doNotDisturb'),
        left: cancelButton(),
        right: doneButton(params),
      }),
    ),
    modalEntry<Params>(
      Modals.SNOOZE_MODAL_EDIT_AUTOREPLY,
      () => AutoReplyMessageEditScreen,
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
 * Shares its title with the EDIT_CALL_FORWARDING screen, but that one is a stack entry with a
 * trash button and this one a modal with Cancel and Done.
 */
export const AddCallForwardingNumberModal = modalEntry(
  Modals.ADD_CALL_FORWARDING,
  () => AddCallForwardingNumber,
  (params) => ({
    title: translate('callForwardingScreen.editHeaderTitle'),
    left: textButton(translate('callForwardingScreen.labels.cancel'), { backType: 'back' }),
    right: doneButton(params),
    options: { headerTitleAlign: 'center' },
  }),
);

/**
 * Uses the same screen as the second entry of the snooze stack. The separate route name lets the
 * editor open without the snooze screen beneath it.
 */
export const AutoReplyMessageEditModal = modalEntry(
  Modals.AUTO_REPLY_MESSAGE_EDIT,
  () => AutoReplyMessageEditScreen,
  (params) => ({
    title: translate('autoReplyMessageEditScreen.title'),
    left: cancelButton(),
    right: saveButton(params),
  }),
);

/**
 * VoicemailGreetingContainer also serves the VOICEMAIL_GREETING route in the list below. There the
 * right side holds an options icon, here a save button, so the container has to cope with both
 * headers.
 */
export const CreateVoicemailGreetingModal = modalEntry(
  Modals.CREATE_VOICEMAIL_GREETING,
  () => VoicemailGreetingContainer,
  (params) => ({
    title: translate('messagingAndPhoneScreen.customGreeting'),
    left: cancelButton(),
    right: saveButton(params),
  }),
);

/**
 * The trackId follows the spread so that it replaces one that textButton might set. Pressing Done
 * is given both doneAction and the 'back' type, and doneAction may be undefined.
 */
export const SnoozeFTUModal = modalEntry<Params>(
  Modals.SNOOZE_FTU,
  () => SnoozeFTUScreen,
  ({ doneAction }) => ({
    title: translate('snooze.ftu.title'),
    right: {
      ...textButton(translate('done'), { onPress: doneAction, backType: 'back' }),
      trackId: 'close-snooze-ftu-modal',
    },
  }),
);

/**
 * Registers the nested stack as one route. Its own header is off because the screens inside bring
 * theirs, and with both there would be two bars.
 */
export const SnoozeModal = {
  name: Modals.SNOOZE,
  // Returns a navigator and not a screen, which is what makes the entry a stack within a stack.
  getComponent: () => SnoozeModalNavigator,
  options: { headerShown: false },
} satisfies ScreenEntry;

/** A screen whose title depends on whether the account has its line. */
const hubEntry = (
  name: RouteName,
  getComponent: ScreenEntry['getComponent'],
  withLine: TextKey,
  withoutLine: TextKey,
): ScreenEntry => ({
  name,
  getComponent,
  // Options are a function so that the line check is made again whenever they are asked for. An
  // object would fix the title at import, before the account may be known. For CALLING_SETTINGS, a
  // line gives 'moreScreen.settingsList.calling.title' and no line gives
  // 'messagingAndPhoneScreen.title'.
  options: () => ({
    title: translate(isOrvaPhoneSetUp() ? withLine : withoutLine),
    headerTitleAllowFontScaling: false,
  }),
});

/** In both settings stacks. */
export const callSettingsScreens: ScreenEntry[] = [
  hubEntry(
    RouteNames.BUSINESS_LINE,
    () => BusinessLineContainer,
    'settingsScreen.businessLine.obl.title',
    'settingsScreen.businessLine.notObl.title',
  ),
  hubEntry(
    RouteNames.CALLING_SETTINGS,
    () => CallingSettingsScreen,
    'moreScreen.settingsList.calling.title',
    'messagingAndPhoneScreen.title',
  ),
  stackEntry(RouteNames.AUTO_REPLIES, () => AutoRepliesScreen, 'autoRepliesScreen.title'),
  stackEntry(
    RouteNames.BLOCKED_NUMBERS,
    () => BlockedNumbersScreen,
    'messagingAndPhoneScreen.blockedNumbers',
  ),
  stackEntry(
    RouteNames.BUSINESS_LINE_NUMBER,
    () => BusinessLineNumberScreen,
    'settingsBusinessLine.number.title',
  ),
  stackEntry(RouteNames.CALLER_ID_SETTINGS, () => CallerIdScreen, 'settingsBusinessLine.callerId.title'),
  stackEntry(
    RouteNames.CALLER_VERIFICATION_SETTINGS,
    () => CallerVerificationContainer,
    'callerVerificationSettings.title',
  ),
  stackEntry(
    RouteNames.CALL_AUTO_REPLIES,
    () => CallAutoRepliesScreen,
    'settingsBusinessLine.callAutoReply.title',
  ),
  stackEntry(
    RouteNames.CALL_ROUTING,
    () => PhoneNumberSettingsScreen,
    'settingsBusinessLine.callRouting.title',
  ),
  stackEntry(RouteNames.CALL_SOUNDS, () => CallSoundsScreen, 'moreScreen.callRingtone'),
  stackEntry(
    RouteNames.PHONE_NUMBER_SETTINGS,
    () => PhoneNumberSettingsScreen,
    'messagingAndPhoneScreen.phoneNumberSettings',
  ),
  stackEntry(
    RouteNames.SNOOZE_PREFERENCES,
    () => ScheduledSnoozeScreen,
    'settingsBusinessLine.businessHours.title',
  ),
  stackEntry(
    RouteNames.VOICEMAIL_GREETING_LIST,
    () => VoicemailGreetingListScreen,
    'messagingAndPhoneScreen.voicemailGreeting',
  ),
  editorEntry<Params>(
    RouteNames.CALLER_VERIFICATION_FORM,
    () => CallerVerificationFormContainer,
    'callerVerificationSettings.verificationForm',
    (params) => confirmButton(translate('submit'), params),
  ),
  editorEntry<Params>(
    RouteNames.VOICEMAIL_GREETING,
    () => VoicemailGreetingContainer,
    'messagingAndPhoneScreen.customGreeting',
    ({ isDefault, rightAction }) =>
      isDefault
        ? null
        : {
            type: 'icon',
            name: 'more_vertical',
            accessibilityLabel: translate('settingsBusinessLine.controls.options'),
            onPress: rightAction,
          },
  ),
  editorEntry<Params>(
    RouteNames.EDIT_CALL_FORWARDING,
    () => EditCallForwardingScreen,
    'callForwardingScreen.editHeaderTitle',
    (params) => (params.canDeletePhoneNumbers ? trashButton(params) : null),
    'center',
  ),
  {
    name: RouteNames.SNOOZE_PREFERENCES_CHOOSE_TIME,
    // One screen serves different choices of time, so its title arrives as text in the route
    // params. The default covers only undefined and yields an empty title.
    getComponent: () => CustomSnoozeChooseTimeScreen,
    options: paramOptions<HeaderParams>(({ title = '' }) => ({ title, headerTitleAllowFontScaling: false })),
  },
];
