import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import type { TextKey } from '../../i18n/translate';
import { BiometryType } from './BiometryType';

interface AccountCheck {
  isConnected: boolean;
  isNewAccount: boolean;
  hasAccount: boolean;
  isSignupPossible: boolean;
}

interface CheckOutcome {
  message?: TextKey;
  next: 'stay' | 'createPassword' | 'webPage';
}

/** The next step after the account check. */
export function outcomeOfCheck({
  isConnected,
  isNewAccount,
  hasAccount,
  isSignupPossible,
}: AccountCheck): CheckOutcome {
  if (!isConnected) return { message: 'login.noInternet', next: 'stay' };
  if (isNewAccount)
    return hasAccount ? { message: 'login.accountExists', next: 'stay' } : { next: 'createPassword' };
  if (hasAccount) return { next: 'webPage' };
  return {
    message: isSignupPossible ? 'login.noAccountExists' : 'login.noAccountExistsNoSignUp',
    next: 'stay',
  };
}

interface ErrorOutcome {
  event?: string;
  title: TextKey;
  message: TextKey;
  /** Whether the web page is shown afterwards; absent: as before. */
  showsWebPage?: boolean;
}

const incorrect: ErrorOutcome = {
  title: 'login.unsuccessful',
  message: 'login.incorrectEmailOrPassword',
  showsWebPage: true,
};

const signInErrors = {
  passwordExpired: {
    event: AnalyticsEvents.PASSWORD_EXPIRED,
    title: 'login.passwordExpiredTitle',
    message: 'login.passwordExpired',
  },
  noAccounts: {
    event: AnalyticsEvents.NO_ACCOUNT,
    title: 'login.noAccountsFoundTitle',
    message: 'login.noAccountsFound',
  },
  accountLocked: {
    event: AnalyticsEvents.ACCOUNT_LOCKED,
    title: 'login.accountLockedTitle',
    message: 'login.accountLocked',
    showsWebPage: false,
  },
  offline: { title: 'login.offlineTitle', message: 'login.offline' },
  incorrectPassword: { ...incorrect, event: AnalyticsEvents.WRONG_PASSWORD },
  loginFailure: incorrect,
  // The password was right, but the service returned no tokens or no accounts.
  serviceFailure: { title: 'login.unsuccessful', message: 'login.errorLoadingAccount', showsWebPage: false },
} as const satisfies Record<string, ErrorOutcome>;

export type SignInErrorKind = keyof typeof signInErrors;

/** An unknown kind counts as a wrong password. */
export const outcomeOfError = (kind: string): ErrorOutcome =>
  Object.hasOwn(signInErrors, kind) ? signInErrors[kind as SignInErrorKind] : incorrect;

interface ReturningUser {
  bioType: BiometryType;
  isNewAccount: boolean;
  shouldShowEmailSignIn: boolean;
  hasCredentials: boolean;
}

export const canOfferBiometrics = ({
  bioType,
  isNewAccount,
  shouldShowEmailSignIn,
  hasCredentials,
}: ReturningUser) =>
  bioType !== BiometryType.NONE && !isNewAccount && !shouldShowEmailSignIn && hasCredentials;
