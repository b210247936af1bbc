/*
 * Hosts the e-mail form, the biometric greeting and the service's login page on one screen.
 * useSignIn supplies the credentials, flags and handlers that the three share; the container hands
 * them down and adds the login and account-check flags from the store. The web login stays mounted
 * in a layer of its own, and while that layer is shown neither the form nor the greeting is
 * rendered. A wrapper turns the route parameter into both a prop and a key.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import KeyboardAvoiding from '../../components/KeyboardAvoiding.component';
import { isPhoneAccountAllowed } from '../../flags/lineChecks';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { useAppSelector } from '../../state/hooks';
import { colors } from '../../theme/DesignSystem';
import { useApiEnv, useCurrentUser } from '../sessionHooks';
import { ResettableContinuousLogin } from './ContinuousLogin.component';
import SigningScreen from './Signing.screen';
import { useSignIn } from './useSignIn';
import WelcomeBackScreenContainer from './WelcomeBack.container';

interface Props {
  /** Whether the user came to sign up. */
  isNewAccount?: boolean;
}

/** Shows the e-mail form or greets a returning user, with the service's web page beside them. */
export function ConnectedWelcomeContainer({ isNewAccount: startsAsNewAccount = false }: Props) {
  // The route's choice is only handed in as the starting mode. The form below reads
  // signIn.isNewAccount, which setIsNewAccount changes without touching this prop.
  const signIn = useSignIn(startsAsNewAccount);
  // The header arrow, the animated styles and the choice of content below all read this one
  // object, so they agree on whether the page is shown.
  const { webLayer } = signIn;
  // The back arrow closes the web page. Else it opens the welcome screen, also when the stack started further on.
  useHeaderActions({
    leftAction: () => (webLayer.isShown ? webLayer.show(false) : NavigationShortcuts.showWelcomeScreen()),
  });
  const apiEnv = useApiEnv() ?? null;
  const currentUser = useCurrentUser();
  const isLoggedIn = useAppSelector(({ session }) => session.isLoggedIn);
  const isCheckingAccount = useAppSelector(({ accountDetails }) => accountDetails.isCheckingAccount);

  // The content is chosen in order: nothing beside an open web page, then the greeting if
  // biometric sign-in applies, else the form. A user without a known given name is passed on as an
  // empty name, which the greeting leaves out.
  return (
    <KeyboardAvoiding behavior="height" style={styles.screen}>
      <Animated.View style={[styles.webLayer, webLayer.webStyle]}>
        <ResettableContinuousLogin
          apiEnv={apiEnv}
          handleError={signIn.handleError}
          password={signIn.credentials.password}
          setLoginLoading={signIn.setIsLoading}
          setShouldLogin={signIn.setShouldLogin}
          shouldLogin={signIn.shouldLogin}
          shouldShowWebView={webLayer.isShown}
          showContinuousLogin={webLayer.show}
          toggle={signIn.toggle}
          username={signIn.credentials.username}
        />
      </Animated.View>
      {webLayer.isShown ? null : signIn.shouldShowBioAuth ? (
        <WelcomeBackScreenContainer
          bioAuth={signIn.biometricAuthentication}
          bioType={signIn.biometrics.bioType}
          isLoading={signIn.isLoading}
          isLoggedIn={isLoggedIn}
          showEmailSignIn={signIn.showEmailSignIn}
          signInButtonText={signIn.biometrics.signInButtonText}
          userName={currentUser?.givenName ?? ''}
        />
      ) : (
        <Animated.View style={[styles.form, webLayer.formStyle]}>
          <SigningScreen
            error={signIn.error}
            handleOnUpdate={signIn.typeEmail}
            handleSubmit={signIn.handleSubmit}
            isCheckingAccount={isCheckingAccount}
            isNewAccount={signIn.isNewAccount}
            isSignupEnabled={isPhoneAccountAllowed()}
            setIsNewAccount={signIn.setIsNewAccount}
            username={signIn.credentials.username}
          />
        </Animated.View>
      )}
    </KeyboardAvoiding>
  );
}

// The welcome screen can lie above this one. Choosing the other way there starts the form again.
export const ContextualWelcomeContainer = routeParams(({ isNewAccount = false }: Props) => (
  <ConnectedWelcomeContainer isNewAccount={isNewAccount} key={String(isNewAccount)} />
));

/**
 * The web layer is absolute, so it takes no room from the form, and it sets no height or bottom
 * edge here. The hidden overflow clips whatever moves beyond the screen's bounds.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.colorWhite },
  webLayer: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  form: { flex: 1 },
});
