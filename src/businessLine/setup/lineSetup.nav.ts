/*
 * Describes the routes of the business line setup for three places: modal entries for the app, a
 * list for the sign-up and a list for the settings stacks. Each entry pairs a route name with a
 * function that returns its component and with its header settings. The modal entries compute
 * their header from params, so one route can look different depending on how it was opened. The
 * setup steps pass a position to getBarPercentage or signUpStepOptions, and these positions must
 * follow the order of the flow.
 */
import { Keyboard } from 'react-native';
import { translate } from '../../i18n/translate';
import { getBarPercentage } from '../../navigation/headers/setupProgress';
import { signUpStepOptions, stepHeader } from '../../navigation/headers/stepHeader.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { PlaceholderScreen } from '../../navigation/Placeholder.screen';
import { Modals, RouteNames } from '../../navigation/routes';
import {
  backArrow,
  cancelButton,
  modalEntry,
  stackEntry,
  type HeaderParams,
  type ScreenEntry,
} from '../../navigation/screenEntry.component';
import { colors } from '../../theme/DesignSystem';

/**
 * Adds the flag by which the trusted number steps choose between a header of their own and the
 * progress header.
 */
interface Params extends HeaderParams {
  isModal?: boolean;
}

/**
 * Closes the keyboard before the FAQ opens, so that it does not stay up from the field the user
 * was typing in.
 */
const showFaq = () => {
  Keyboard.dismiss();
  NavigationShortcuts.showOBLFaq();
};

/**
 * First of five positions in the app's progress bar; the sign-up list starts the same flow at 4.
 */
export const MessagingSetupChooseAreaCode = modalEntry(
  RouteNames.CHOOSE_AREA_CODE,
  () => PlaceholderScreen,
  () => ({
    slide: 'fromRight',
    options: stepHeader(getBarPercentage(1), {
      rightButton: {
        type: 'icon',
        name: 'help-circle',
        iconSize: 25,
        iconColor: colors.colorLink,
        onPress: showFaq,
      },
    }),
  }),
);

/**
 * The arrow runs the leftAction supplied through the header params, so the screen can do its own
 * work on the way back. The entry has no progress bar and is also used in the sign-up list.
 */
export const MessagingConfirmNumber = modalEntry(
  RouteNames.STANDALONE_CONFIRM_NUMBER,
  () => PlaceholderScreen,
  ({ leftAction }) => ({
    left: backArrow({ onPress: leftAction }),
    slide: 'fromRight',
    options: { headerTransparent: true },
  }),
);

export const MessagingSetupChooseNumber = modalEntry(
  RouteNames.CHOOSE_NUMBER,
  () => PlaceholderScreen,
  () => ({
    slide: 'fromRight',
    options: stepHeader(getBarPercentage(2)),
  }),
);

/**
 * Opened with isModal, the step slides up with a cancel button and no progress bar. Otherwise it
 * is position 3, slides in from the right and passes an undefined left button.
 */
export const TrustedNumberSetupModal = modalEntry<Params>(
  Modals.TRUSTED_NUMBER_SETUP,
  () => PlaceholderScreen,
  ({ isModal, leftAction }) =>
    isModal
      ? {
          title: translate('trustedNumberSetup.headingModal'),
          left: cancelButton({ onPress: leftAction }),
          slide: 'fromBottom',
        }
      : {
          title: translate('trustedNumberSetup.heading'),
          slide: 'fromRight',
          options: stepHeader(getBarPercentage(3), { leftButton: undefined }),
        },
);

/**
 * The back arrow is present in both cases; isModal only leaves out the progress header of position
 * 4.
 */
export const TrustedNumberCodeVerification = modalEntry<Params>(
  RouteNames.TRUSTED_NUMBER_CODE_VERIFICATION,
  () => PlaceholderScreen,
  ({ isModal }) => ({
    title: translate('trustedNumberCodeVerification.heading'),
    left: backArrow(),
    slide: 'fromRight',
    options: isModal ? undefined : stepHeader(getBarPercentage(4)),
  }),
);

export const UserVerificationReconsiderModal = modalEntry(
  Modals.USER_VERIFICATION_RECONSIDER,
  () => PlaceholderScreen,
  () => ({
    left: cancelButton(),
  }),
);

/**
 * Position 5 ends the app flow, and the left button is set to undefined as in the trusted number
 * step.
 */
export const MessagingSetupConfirmation = modalEntry(
  RouteNames.MESSAGING_SETUP_CONFIRMATION,
  () => PlaceholderScreen,
  () => ({
    title: translate('messagingConfirmation.heading'),
    slide: 'fromRight',
    options: stepHeader(getBarPercentage(5), { leftButton: undefined }),
  }),
);

export const BusinessWebViewModal = modalEntry(
  RouteNames.BUSINESS_WEB_VIEW,
  () => PlaceholderScreen,
  () => ({ left: backArrow() }),
);

/** The same steps as part of the sign-up. */
export const signUpLineScreens: ScreenEntry[] = [
  {
    name: RouteNames.STANDALONE_CHOOSE_AREA_CODE,
    // The sign-up numbers these steps from 4 to 7, and each of the four sets noSwipe.
    getComponent: () => PlaceholderScreen,
    options: signUpStepOptions(4, {
      right: { type: 'icon', name: 'help-circle', iconSize: 25, onPress: showFaq },
      noSwipe: true,
    }),
  },
  {
    name: RouteNames.STANDALONE_CHOOSE_NUMBER,
    getComponent: () => PlaceholderScreen,
    options: signUpStepOptions(5, { left: backArrow(), noSwipe: true, slide: 'fromRight' }),
  },
  {
    name: RouteNames.STANDALONE_TRUSTED_NUMBER_SETUP,
    getComponent: () => PlaceholderScreen,
    options: signUpStepOptions(6, { noSwipe: true, slide: 'fromRight' }),
  },
  {
    name: RouteNames.STANDALONE_TRUSTED_NUMBER_CODE_VERIFICATION,
    getComponent: () => PlaceholderScreen,
    options: signUpStepOptions(7, { left: backArrow(), noSwipe: true, slide: 'fromRight' }),
  },
  MessagingConfirmNumber,
];

/** In both settings stacks. */
export const lineSetupSettingsScreens: ScreenEntry[] = [
  stackEntry(
    RouteNames.ORVA_BUSINESS_LINE,
    () => PlaceholderScreen,
    'messagingAndPhoneScreen.orvaBusinessLine',
  ),
  stackEntry(RouteNames.CHANGE_NUMBER, () => PlaceholderScreen, 'messagingAndPhoneScreen.changeNumber'),
  stackEntry(RouteNames.ORVA_BUSINESS_CARD, () => PlaceholderScreen, 'businessCardScreen.myBusinessCard', {
    headerTitleAllowFontScaling: true,
  }),
  stackEntry(RouteNames.TRUSTED_NUMBER_MANAGEMENT, () => PlaceholderScreen, 'messagingAndPhoneScreen.inout', {
    headerTitleAlign: 'center',
  }),
];
