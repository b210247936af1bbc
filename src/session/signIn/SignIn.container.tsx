import { useIsFocused, useNavigation } from '@react-navigation/native';
import { use, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { logError } from '../../analytics/logError';
import { isCountryAllowed, isPhoneAccountAllowed } from '../../calling/lineChecks';
import KeyboardAvoiding from '../../components/KeyboardAvoiding.component';
import { showAlert } from '../../host/alert';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { setParams } from '../../navigation/setParams';
import { ProvisionContext } from '../../signUp/ProvisionController.component';
import { getEmailError } from '../../signUp/signupValidation';
import { getState } from '../../store/access';
import { createHookFromSelector, useDispatch } from '../../store/hooks';
import { colors } from '../../theme/DesignSystem';
import { AccountDetailsActions } from '../AccountDetailsActions';
import { SessionActions } from '../SessionActions';
import { useApiEnv, useCurrentUser } from '../sessionHooks';
import type { Account } from '../sessionTypes';
import { BioAuthService } from './BioAuthService';
import { ResettableContinuousLogin } from './ContinuousLogin.component';
import SigningScreen from './Signing.screen';
import { canOfferBiometrics, outcomeOfCheck, outcomeOfError } from './signInOutcomes';
import { useBiometrics } from './useBiometrics';
import { useStoreChange } from './useStoreChange';
import WelcomeBackScreenContainer from './WelcomeBack.container';

const SLIDE = { duration: 350, easing: Easing.linear };

const useIsLoggedIn = createHookFromSelector(({ session }) => session.isLoggedIn);
const useIsCheckingAccount = createHookFromSelector(({ accountDetails }) => accountDetails.isCheckingAccount);

/** Two layers side by side: the sign-in form, and the web page that comes in from the right. */
function useWebLayer() {
  const { width } = useWindowDimensions();
  const navigation = useNavigation();
  const [isShown, setIsShown] = useState(false);
  const position = useSharedValue(0);

  const show = (shouldShow: boolean) => {
    setIsShown(shouldShow);
    position.set(withTiming(shouldShow ? 1 : 0, SLIDE));
    setParams(navigation)({ leftAction: () => show(false) })();
  };
  // A hidden page stays loaded, without any height.
  const webStyle = useAnimatedStyle(() => ({
    height: position.value < 0.01 ? 0 : '100%',
    opacity: position.value,
    transform: [{ translateX: width * (1 - position.value) }],
  }));
  const formStyle = useAnimatedStyle(() => ({ transform: [{ translateX: -width * position.value }] }));
  return { isShown, show, webStyle, formStyle };
}

/** Decides between the e-mail form and the welcome-back view, but never because the form's mode alone changed. */
function useWelcomeBack(
  bioType: Parameters<typeof canOfferBiometrics>[0]['bioType'],
  hasCredentials: boolean,
  isNewAccount: boolean,
) {
  const isFocused = useIsFocused();
  const [wasFocused, setWasFocused] = useState(isFocused);
  const [shouldShowEmailSignIn, setShouldShowEmailSignIn] = useState(false);
  const [decided, setDecided] = useState({ reasons: '', isOffered: false });
  if (wasFocused !== isFocused) {
    setWasFocused(isFocused);
    setShouldShowEmailSignIn(false);
  }
  const reasons = [bioType, hasCredentials, shouldShowEmailSignIn].join();
  if (decided.reasons !== reasons) {
    setDecided({
      reasons,
      isOffered: canOfferBiometrics({ bioType, hasCredentials, isNewAccount, shouldShowEmailSignIn }),
    });
  }
  return { shouldShowBioAuth: decided.isOffered, showEmailSignIn: () => setShouldShowEmailSignIn(true) };
}

interface Props {
  /** Whether the user came to sign up. */
  isNewAccount?: boolean;
}

/** Leads from an e-mail address, or one touch, through the service's web page to an account. */
function SignInContainer({ isNewAccount: startsAsNewAccount = false }: Props) {
  const { setProvisionUsername } = use(ProvisionContext);
  const dispatch = useDispatch();
  const apiEnv = useApiEnv() ?? null;
  const currentUser = useCurrentUser();
  const isLoggedIn = useIsLoggedIn();
  const isCheckingAccount = useIsCheckingAccount();
  const biometrics = useBiometrics();
  const webLayer = useWebLayer();
  const [isNewAccount, setIsNewAccount] = useState(startsAsNewAccount);
  const [credentials, setCredentials] = useState<{ username?: string; password?: string }>({});
  const [error, setError] = useState('');
  const [isLoading, setIsLoading] = useState(false);
  const [shouldLogin, setShouldLogin] = useState(false);
  const [toggle, setToggle] = useState(true);
  const { shouldShowBioAuth, showEmailSignIn } = useWelcomeBack(
    biometrics.bioType,
    biometrics.hasCredentials,
    isNewAccount,
  );

  const handleError = (kind: string) => {
    const { event, title, message, showsWebPage } = outcomeOfError(kind);
    setIsLoading(false);
    if (event) Analytics.trackEvent(`${AnalyticsEvents.SIGN_IN} - ${event}`);
    showAlert(translate(title), translate(message));
    if (showsWebPage !== undefined) webLayer.show(showsWebPage);
    // The refused password is gone from the device: one touch no longer signs in.
    setCredentials(({ username }) => ({ username }));
    biometrics.refresh();
  };

  const handleSubmit = (isSigningUp: boolean) => {
    const { username } = credentials;
    if (!username) return;
    const emailError = getEmailError(username);
    setError(emailError || '');
    setIsNewAccount(isSigningUp);
    if (!emailError) dispatch(AccountDetailsActions.checkAccount(username));
  };

  const handleCheckedAccount = () => {
    const { accountDetails, session } = getState();
    const hasAccount = accountDetails.hasAccount === true;
    const { message, next } = outcomeOfCheck({
      isConnected: session.isNetworkConnected === true,
      isNewAccount,
      hasAccount,
      isSignupPossible: isCountryAllowed(),
    });
    if (next === 'webPage') webLayer.show(true);
    if (next === 'createPassword' && setProvisionUsername(credentials.username ?? ''))
      NavigationShortcuts.showCreatePassword();
    Analytics.trackClick(
      `${isNewAccount ? AnalyticsEvents.SIGN_UP : AnalyticsEvents.LOG_IN} - ${AnalyticsEvents.SUBMIT_EMAIL}`,
      {
        source: AnalyticsEvents.USER_EMAIL_SCREEN,
        accountExists: hasAccount,
      },
    );
    setError(message ? translate(message) : '');
  };

  const handleAccounts = (accounts: Account[]) => {
    setIsLoading(false);
    setShouldLogin(false);
    if (accounts.length > 1) NavigationShortcuts.showAccounts({ accounts });
    if (accounts.length === 1) dispatch(SessionActions.setAccount(accounts[0]));
    webLayer.show(false);
    Analytics.trackEvent(`${AnalyticsEvents.SIGN_IN} - ${AnalyticsEvents.LOGIN_SUCCESSFUL}`);
  };

  const biometricAuthentication = async () => {
    try {
      const stored = await BioAuthService.biometricAuthenticate();
      if (!stored) return;
      setToggle((current) => !current);
      if (!stored.username || !stored.password) return biometrics.giveUp();
      setShouldLogin(true);
      setCredentials({ username: stored.username, password: stored.password });
      webLayer.show(true);
      setIsLoading(false);
    } catch (failure) {
      logError('Biometric sign-in failed', failure);
    }
  };

  useStoreChange(
    ({ accountDetails }) => accountDetails.isCheckingAccount,
    (isChecking) => !isChecking && handleCheckedAccount(),
  );
  useStoreChange(({ accounts }) => accounts.entities, handleAccounts);
  // The exchange of the code and the list of accounts run behind the page, which would wait for ever.
  useStoreChange(
    ({ accounts, session }) => session.errors ?? accounts.errors,
    (errors) => webLayer.isShown && Array.isArray(errors) && handleError('serviceFailure'),
  );

  return (
    <KeyboardAvoiding behavior="height" style={styles.screen}>
      <Animated.View style={[styles.webLayer, webLayer.webStyle]}>
        <ResettableContinuousLogin
          apiEnv={apiEnv}
          handleError={handleError}
          password={credentials.password}
          setLoginLoading={setIsLoading}
          setShouldLogin={setShouldLogin}
          shouldLogin={shouldLogin}
          shouldShowWebView={webLayer.isShown}
          showContinuousLogin={webLayer.show}
          toggle={toggle}
          username={credentials.username}
        />
      </Animated.View>
      {webLayer.isShown ? null : shouldShowBioAuth ? (
        <WelcomeBackScreenContainer
          bioAuth={biometricAuthentication}
          bioType={biometrics.bioType}
          isLoading={isLoading}
          isLoggedIn={isLoggedIn}
          showEmailSignIn={showEmailSignIn}
          signInButtonText={biometrics.signInButtonText}
          userName={currentUser?.givenName ?? ''}
        />
      ) : (
        <Animated.View style={[styles.form, webLayer.formStyle]}>
          <SigningScreen
            error={error}
            handleOnUpdate={(username) => {
              setCredentials({ username });
              setError('');
            }}
            handleSubmit={handleSubmit}
            isCheckingAccount={isCheckingAccount}
            isNewAccount={isNewAccount}
            isSignupEnabled={isPhoneAccountAllowed()}
            setIsNewAccount={setIsNewAccount}
            username={credentials.username}
          />
        </Animated.View>
      )}
    </KeyboardAvoiding>
  );
}

export const ContextualWelcomeContainer = routeParams(SignInContainer);

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.colorWhite },
  webLayer: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  form: { flex: 1 },
});
