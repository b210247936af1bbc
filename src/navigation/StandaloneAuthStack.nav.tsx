import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { AccountListModal, HeritageModal } from '../session/accounts/accountModals.nav';
import { BioAuthService } from '../session/signIn/BioAuthService';
import ContextualCreatePasswordContainer from '../session/signIn/CreatePassword.container';
import { ContextualWelcomeContainer } from '../session/signIn/SignIn.container';
import { WelcomeContainer } from '../session/signIn/Welcome.container';
import { colors } from '../theme/DesignSystem';
import type { HeaderButtonProps } from './headers/HeaderButton.component';
import ProgressBarHeader from './headers/ProgressBarHeader.component';
import { getStandaloneProgressBarPercentage } from './headers/setupProgress';
import { laterModals } from './laterModals';
import { NavigationShortcuts } from './NavigationShortcuts';
import { cardStyle } from './navigatorOptions';
import { PlaceholderScreen } from './Placeholder.screen';
import { RouteNames, type RouteName } from './routes';
import { backArrow, modalOptions, type ScreenEntry } from './screenEntry.component';

const Stack = createStackNavigator();

const bareHeader: StackNavigationOptions = { title: '', headerShadowVisible: false };

/** The back arrow only runs what the screen has published; until then a press does nothing. */
const ownBackArrow = (options: StackNavigationOptions = {}) =>
  modalOptions(({ leftAction }) => ({
    left: backArrow({ onPress: leftAction }),
    slide: 'fromRight',
    options: { ...bareHeader, ...options },
  }));

interface StepHeader {
  left?: HeaderButtonProps;
  right?: HeaderButtonProps;
  noSwipe?: boolean;
  slide?: 'fromRight';
}

/** The header of a sign-up step is a progress bar that grows from the step before. */
const signUpStep = (
  step: number,
  { left, right, noSwipe, slide }: StepHeader = { left: backArrow(), slide: 'fromRight' },
) =>
  modalOptions(() => ({
    noSwipe,
    slide,
    options: {
      header: () => (
        <ProgressBarHeader
          isStandaloneProgress
          leftButton={left}
          percentage={getStandaloneProgressBarPercentage(step)}
          rightButton={right}
        />
      ),
    },
  }));

const showFaq = () => {
  Keyboard.dismiss();
  NavigationShortcuts.showOBLFaq();
};
const help: HeaderButtonProps = { type: 'icon', name: 'help-circle', iconSize: 25, onPress: showFaq };

/** A step whose screen comes with its capability. */
const later = (name: RouteName, options: ScreenEntry['options']): ScreenEntry => ({
  name,
  getComponent: () => PlaceholderScreen,
  options,
});

const screens: ScreenEntry[] = [
  {
    name: RouteNames.WELCOME,
    getComponent: () => WelcomeContainer,
    // Coming back from the e-mail form, this card enters at the left edge.
    options: modalOptions(() => ({
      slide: 'fromRight',
      options: { ...bareHeader, headerTransparent: true, gestureDirection: 'horizontal-inverted' },
    })),
  },
  { name: RouteNames.SIGNING, getComponent: () => ContextualWelcomeContainer, options: ownBackArrow() },
  {
    name: RouteNames.CREATE_PASSWORD,
    getComponent: () => ContextualCreatePasswordContainer,
    options: signUpStep(1),
  },
  later(RouteNames.SIGNUP_PROFILE_TYPE, signUpStep(2)),
  later(RouteNames.SIGNUP_NAME, signUpStep(3)),
  later(RouteNames.STANDALONE_CHOOSE_AREA_CODE, signUpStep(4, { right: help, noSwipe: true })),
  later(
    RouteNames.STANDALONE_CHOOSE_NUMBER,
    signUpStep(5, { left: backArrow(), noSwipe: true, slide: 'fromRight' }),
  ),
  later(RouteNames.STANDALONE_CONFIRM_NUMBER, ownBackArrow({ headerTransparent: true })),
  later(RouteNames.STANDALONE_TRUSTED_NUMBER_SETUP, signUpStep(6, { noSwipe: true, slide: 'fromRight' })),
  later(
    RouteNames.STANDALONE_TRUSTED_NUMBER_CODE_VERIFICATION,
    signUpStep(7, { left: backArrow(), noSwipe: true, slide: 'fromRight' }),
  ),
  AccountListModal,
  laterModals.PersonalSegmentationScreenModal,
  laterModals.BusinessIndustryScreenModal,
  laterModals.BusinessEmployeesScreenModal,
  laterModals.BusinessAgeScreenModal,
  laterModals.BusinessCurrentSolutionScreenModal,
  laterModals.BusinessSellScreenModal,
  later(
    RouteNames.APP_PREVIEW_PEEK,
    modalOptions(() => ({ left: { type: 'icon', name: 'x', backType: 'back' }, slide: 'fromBottom' })),
  ),
  laterModals.AppPreviewCallingModal,
  laterModals.AppPreviewMessagingModal,
  laterModals.AppPreviewContactsModal,
  laterModals.AppPreviewAutomationModal,
  HeritageModal,
  laterModals.CommsPreviewModal,
  laterModals.CommsPreviewCallingModal,
  laterModals.CommsPreviewMessagingModal,
];

/** Every screen that can be reached while nobody is signed in. */
export function StandaloneAuthStack() {
  const [initialRouteName, setInitialRouteName] = useState<RouteName | null>(null);

  useEffect(() => {
    void BioAuthService.hasBioAuthCredentials().then((hasCredentials) =>
      setInitialRouteName(hasCredentials ? RouteNames.SIGNING : RouteNames.WELCOME),
    );
  }, []);

  if (!initialRouteName) return <View style={styles.undecided} />;
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenOptions={{ cardStyle, headerMode: 'screen', keyboardHandlingEnabled: false }}
    >
      {screens.map(({ name, getComponent, options }) => (
        <Stack.Screen getComponent={getComponent} key={name} name={name} options={options} />
      ))}
    </Stack.Navigator>
  );
}

const styles = StyleSheet.create({
  undecided: { width: '100%', height: '100%', backgroundColor: colors.colorWhite },
});
