/*
 * Builds the navigation entries of the business line setup for the app, the sign-up and the
 * settings stacks. The four number steps take their routes and positions from numberFlowSteps and
 * their screens from one shared table, so both flows show the same screens under different routes
 * and headers. The app variant works out its header from the params each time, while the sign-up
 * variant has a fixed one. Screens outside these four steps are declared directly with modalEntry
 * or stackEntry.
 */
import { Keyboard } from 'react-native';
import { translate } from '../../i18n/translate';
import HeaderButton from '../../navigation/headers/HeaderButton.component';
import { getBarPercentage } from '../../navigation/headers/setupProgress';
import { signUpStepOptions, stepHeader } from '../../navigation/headers/stepHeader.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { numberFlowSteps, type NumberFlowStep } from '../../navigation/numberFlowSteps';
import { Modals, RouteNames } from '../../navigation/routes';
import {
  backArrow,
  cancelButton,
  modalEntry,
  stackEntry,
  type HeaderParams,
  type ModalHeader,
  type ScreenEntry,
} from '../../navigation/screenEntry.component';
import { colors } from '../../theme/DesignSystem';
import { BusinessCardContainer } from '../card/BusinessCard.container';
import { ChangeNumberContainer } from '../number/ChangeNumber.container';
import { OrvaBusinessLineContainer } from '../number/OrvaBusinessLine.container';
import TrustedNumberCodeVerificationRoute from '../trustedNumbers/TrustedNumberCodeVerification.container';
import { TrustedNumberManagementEntry } from '../trustedNumbers/trustedNumberManagement.nav';
import TrustedNumberSetupRoute from '../trustedNumbers/TrustedNumberSetup.container';
import { BusinessWebViewContainer } from '../verification/BusinessWebView.container';
import { UserVerificationReconsiderScreen } from '../verification/UserVerificationReconsider.screen';
import ChooseAreaCodeRoute from './ChooseAreaCode.container';
import ChoosePhoneNumberRoute from './ChoosePhoneNumber.container';
import { ConfirmPhoneNumber } from './ConfirmPhoneNumber.screen';
import MessagingSetupConfirmationRoute from './MessagingSetupConfirmation.container';

interface Params extends HeaderParams {
  /** The step was opened on its own and is not part of a setup. */
  isModal?: boolean;
}

/**
 * The Record type makes the compiler demand a screen for each step, so a new NumberFlowStep cannot
 * be added without one. The functions put off reading the component until the entry is used.
 */
const stepScreens: Record<NumberFlowStep, ScreenEntry['getComponent']> = {
  areaCode: () => ChooseAreaCodeRoute,
  number: () => ChoosePhoneNumberRoute,
  trustedNumber: () => TrustedNumberSetupRoute,
  code: () => TrustedNumberCodeVerificationRoute,
};

/**
 * The keyboard is dismissed first because the help button can be pressed while a field has focus.
 */
function showFaq(): void {
  Keyboard.dismiss();
  NavigationShortcuts.showOBLFaq();
}

/**
 * The app passes a link colour; the sign-up passes none and leaves the colour to HeaderButton.
 */
const HelpButton = ({ iconColor }: { iconColor?: string }) => (
  <HeaderButton
    accessibilityLabel={translate('messagingSetupScreen.learnMore')}
    iconColor={iconColor}
    iconSize={25}
    name="help-circle"
    onPress={showFaq}
    type="icon"
  />
);

/** A step in the signed-in app, under the progress bar unless it has a header for being opened on its own. */
function appStep(
  step: NumberFlowStep,
  buttons?: Parameters<typeof stepHeader>[1],
  headerAsModal?: (params: Params) => ModalHeader,
): ScreenEntry {
  // Route and position come from the app half of the step's description; signUpStep reads the
  // other half.
  const { app, title } = numberFlowSteps[step];
  // The modal header is spread last, so its fields replace the defaults. The trusted number step
  // thus changes its title and slides from the bottom, while the code step supplies just an arrow
  // and keeps its title and the slide from the right. A step with isModal but no headerAsModal
  // still gets the progress bar.
  return modalEntry<Params>(app.route, stepScreens[step], (params) => ({
    title: title ? translate(title) : '',
    slide: 'fromRight',
    ...(params.isModal && headerAsModal
      ? headerAsModal(params)
      : { options: stepHeader(getBarPercentage(app.position), buttons) }),
  }));
}

function signUpStep(step: NumberFlowStep, header: Parameters<typeof signUpStepOptions>[1]): ScreenEntry {
  const { route, position } = numberFlowSteps[step].signUp;
  // noSwipe comes after the spread, so a header passed in cannot turn it off.
  return {
    name: route,
    getComponent: stepScreens[step],
    options: signUpStepOptions(position, { ...header, noSwipe: true }),
  };
}

/**
 * The help button is rendered through renderView so that it can carry its own translated
 * accessibility label.
 */
export const MessagingSetupChooseAreaCode = appStep('areaCode', {
  rightButton: { renderView: () => <HelpButton iconColor={colors.colorLink} /> },
});

export const MessagingSetupChooseNumber = appStep('number');

/**
 * The leftAction is the one ConfirmPhoneNumber registers through useHeaderActions, so the arrow
 * also calls findNewNumber before going back. The same entry object serves the sign-up list, where
 * it sits between the number and the trusted number steps.
 */
export const MessagingConfirmNumber = modalEntry(
  RouteNames.STANDALONE_CONFIRM_NUMBER,
  () => ConfirmPhoneNumber,
  ({ leftAction }) => ({
    left: backArrow({ onPress: leftAction }),
    slide: 'fromRight',
    options: { headerTransparent: true },
  }),
);

/**
 * The second argument applies under the progress bar, the third when the step is opened on its
 * own; the two are never combined.
 */
export const TrustedNumberSetupModal = appStep(
  'trustedNumber',
  { leftButton: undefined },
  ({ leftAction }) => ({
    title: translate('trustedNumberSetup.headingModal'),
    left: cancelButton({ onPress: leftAction }),
    slide: 'fromBottom',
  }),
);

/**
 * No buttons are passed for the progress header; the back arrow belongs to the standalone case.
 */
export const TrustedNumberCodeVerification = appStep('code', undefined, () => ({ left: backArrow() }));

/**
 * The position is written out here because this screen is not one of the steps in stepScreens. It
 * has to stay behind the last app position if the steps change.
 */
export const MessagingSetupConfirmation = modalEntry(
  RouteNames.MESSAGING_SETUP_CONFIRMATION,
  () => MessagingSetupConfirmationRoute,
  () => ({
    title: translate('messagingConfirmation.heading'),
    slide: 'fromRight',
    options: stepHeader(getBarPercentage(5), { leftButton: undefined }),
  }),
);

export const UserVerificationReconsiderModal = modalEntry(
  Modals.USER_VERIFICATION_RECONSIDER,
  () => UserVerificationReconsiderScreen,
  () => ({ left: cancelButton() }),
);

export const BusinessWebViewModal = modalEntry(
  RouteNames.BUSINESS_WEB_VIEW,
  () => BusinessWebViewContainer,
  () => ({ left: backArrow() }),
);

/** The same steps as part of the sign-up. */
export const signUpLineScreens: ScreenEntry[] = [
  signUpStep('areaCode', { right: { renderView: () => <HelpButton /> } }),
  signUpStep('number', { left: backArrow(), slide: 'fromRight' }),
  MessagingConfirmNumber,
  signUpStep('trustedNumber', { slide: 'fromRight' }),
  signUpStep('code', { left: backArrow(), slide: 'fromRight' }),
];

/** In both settings stacks. */
export const lineSetupSettingsScreens: ScreenEntry[] = [
  stackEntry(
    RouteNames.ORVA_BUSINESS_LINE,
    () => OrvaBusinessLineContainer,
    'messagingAndPhoneScreen.orvaBusinessLine',
  ),
  stackEntry(RouteNames.CHANGE_NUMBER, () => ChangeNumberContainer, 'messagingAndPhoneScreen.changeNumber'),
  stackEntry(
    RouteNames.ORVA_BUSINESS_CARD,
    () => BusinessCardContainer,
    'businessCardScreen.myBusinessCard',
    {
      headerTitleAllowFontScaling: true,
    },
  ),
  TrustedNumberManagementEntry,
];
