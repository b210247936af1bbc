/*
 * Builds the navigator for the signed-out part of the app and picks its first screen. On mount it
 * asks BioAuthService whether biometric credentials are stored and shows a blank view until the
 * answer arrives. The wait is needed because a navigator reads its initial route only when it
 * first mounts. The welcome, signing and password screens each have header options of their own,
 * and two account modals are registered beside them.
 */
import type { RouteProp } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { LogBox, StyleSheet, View } from 'react-native';
import HeaderButton from '../../navigation/HeaderButton.component';
import { modalStyle, slideFromRight } from '../../navigation/navigatorOptions';
import ProgressBarHeader from '../../navigation/ProgressBarHeader.component';
import { RouteNames } from '../../navigation/routes';
import { getStandaloneProgressBarPercentage } from '../../signUp/setupProgress';
import { colors } from '../../theme/DesignSystem';
import { AccountListModal, HeritageModal } from '../accounts/accountModals.nav';
import { BioAuthService } from './BioAuthService';
import ContextualCreatePasswordContainer from './CreatePassword.container';
import { ContextualWelcomeContainer } from './SignIn.container';
import { WelcomeContainer } from './Welcome.container';

interface Screen {
  /**
   * A route may have no parameters at all, hence the undefined in the type and the optional
   * chaining where leftAction is read.
   */
  route: RouteProp<Record<string, { leftAction?: () => void } | undefined>>;
}

// Screens hand functions to their headers through route parameters.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

const Stack = createStackNavigator();

const bareHeader: StackNavigationOptions = { title: '', headerShadowVisible: false };

/**
 * The order of the spreads matters: later keys win, so the gesture direction below replaces one
 * that slideFromRight may bring.
 */
const welcomeOptions: StackNavigationOptions = {
  ...slideFromRight,
  ...bareHeader,
  // Returning null suppresses the back button that the stack would otherwise show when another
  // screen lies beneath.
  headerLeft: () => null,
  headerTransparent: true,
  // Coming back from the e-mail form, this card enters at the left edge.
  gestureDirection: 'horizontal-inverted',
};

/**
 * A function rather than a fixed object, because leftAction arrives in the route's parameters
 * after the screen has mounted and the button must pick up the current one.
 */
const signingOptions = ({ route }: Screen): StackNavigationOptions => ({
  ...slideFromRight,
  ...bareHeader,
  headerLeft: () => <HeaderButton onPress={route.params?.leftAction} position="left" type="back-button" />,
});

const createPasswordOptions: StackNavigationOptions = {
  ...modalStyle,
  ...slideFromRight,
  // Replaces the stack's whole header, not just a part of it, so the back button has to be
  // supplied here as well.
  header: () => (
    <ProgressBarHeader
      isStandaloneProgress
      leftButton={{ type: 'back-button', backType: 'back' }}
      percentage={getStandaloneProgressBarPercentage(1)}
    />
  ),
};

/** Every screen that can be reached while nobody is signed in. Later steps of the sign-up add theirs here. */
export function StandaloneAuthStack() {
  const [initialRouteName, setInitialRouteName] = useState<string | null>(null);

  useEffect(() => {
    // Asked once per mount, so credentials stored or removed later don't move the user to another
    // screen. With stored credentials the welcome screen is skipped.
    void BioAuthService.hasBioAuthCredentials().then((hasCredentials) =>
      setInitialRouteName(hasCredentials ? RouteNames.SIGNING : RouteNames.WELCOME),
    );
  }, []);

  // A null route name means that the answer is still pending.
  if (!initialRouteName) return <View style={styles.undecided} />;
  return (
    <Stack.Navigator initialRouteName={initialRouteName} screenOptions={{ keyboardHandlingEnabled: false }}>
      <Stack.Screen component={WelcomeContainer} name={RouteNames.WELCOME} options={welcomeOptions} />
      <Stack.Screen component={ContextualWelcomeContainer} name={RouteNames.SIGNING} options={signingOptions} />
      <Stack.Screen component={ContextualCreatePasswordContainer} name={RouteNames.CREATE_PASSWORD} options={createPasswordOptions} />
      {[AccountListModal, HeritageModal].map(({ name, component, options }) => (
        <Stack.Screen component={component} key={name} name={name} options={options} />
      ))}
    </Stack.Navigator>
  );
}

const styles = StyleSheet.create({ undecided: { width: '100%', height: '100%', backgroundColor: colors.colorWhite } });
