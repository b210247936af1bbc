import { use, useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { isCountryAllowed } from '../../flags/lineChecks';
import { showAlert } from '../../host/alert';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { ProvisionContext } from '../../signUp/ProvisionContext';
import { getEmailError } from '../../signUp/signupValidation';
import { getState } from '../../state/access';
import { useDispatch } from '../../state/hooks';
import { SessionActions } from '../../state/SessionActions';
import type { Account } from '../../state/sessionTypes';
import { logError } from '../../utils/logError';
import { AccountDetailsActions } from '../AccountDetailsActions';
import { BioAuthService } from './BioAuthService';
import { outcomeOfCheck, outcomeOfError } from './signInOutcomes';
import { useBiometrics, useWelcomeBack } from './useBiometrics';
import { useStoreChange } from './useStoreChange';
import { useWebLayer } from './useWebLayer';

/** The state and actions of a sign-in, from the e-mail or biometrics to the account. */
export function useSignIn(startsAsNewAccount: boolean) {
  const { setProvisionUsername } = use(ProvisionContext);
  const dispatch = useDispatch();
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
    if (event) Analytics.trackEvent(eventName(AnalyticsEvents.SIGN_IN, event));
    showAlert(translate(title), translate(message));
    if (showsWebPage !== undefined) webLayer.show(showsWebPage);
    // The rejected password was removed, so biometric sign-in is off.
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
    // The check makes no request and accepts every address. A sign-up detects a taken one when it requests the
    // account.
    const hasAccount = accountDetails.hasAccount === true && !isNewAccount;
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
      eventName(
        isNewAccount ? AnalyticsEvents.SIGN_UP : AnalyticsEvents.LOG_IN,
        AnalyticsEvents.SUBMIT_EMAIL,
      ),
      {
        source: AnalyticsEvents.USER_EMAIL_SCREEN,
        accountExists: hasAccount,
      },
    );
    setError(message ? translate(message) : '');
  };

  const handleAccounts = (accounts: Account[]) => {
    // A sign-up opens its new account itself, while this screen is still in the stack.
    if (isNewAccount || getState().session.account) return;
    setIsLoading(false);
    setShouldLogin(false);
    if (accounts.length > 1) NavigationShortcuts.showAccounts({ accounts });
    if (accounts.length === 1) dispatch(SessionActions.setAccount(accounts[0]));
    webLayer.show(false);
    Analytics.trackEvent(eventName(AnalyticsEvents.SIGN_IN, AnalyticsEvents.LOGIN_SUCCESSFUL));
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

  return {
    biometricAuthentication,
    biometrics,
    credentials,
    error,
    handleError,
    handleSubmit,
    isLoading,
    isNewAccount,
    setIsLoading,
    setIsNewAccount,
    setShouldLogin,
    shouldLogin,
    shouldShowBioAuth,
    showEmailSignIn,
    toggle,
    typeEmail: (username: string) => {
      setCredentials({ username });
      setError('');
    },
    webLayer,
  };
}
