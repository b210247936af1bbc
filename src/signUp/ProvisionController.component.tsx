import { useEffect, useMemo, useState, type ReactNode } from 'react';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { KeychainService } from '../api/KeychainService';
import { settings } from '../config/settings';
import { AccountDetailsActions } from '../session/AccountDetailsActions';
import { UserActions } from '../session/UserActions';
import { dispatch, getState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { logError } from '../utils/logError';
import { appProvisioningActions } from './appProvisioningActions';
import { HiddenSignUpPage } from './HiddenSignUpPage.component';
import { ProvisionContext, type Segment, type SignUpValues } from './ProvisionContext';
import { readCarrier } from './readCarrier';
import type { ProfileType } from './signUpState';
import {
  isEmailValid,
  isFirstNameValid,
  isLastNameValid,
  isPasswordValid,
  isTalonValid,
} from './signupValidation';

function clearProvisioningStore(): void {
  dispatch(AccountDetailsActions.clear());
  dispatch(appProvisioningActions.clear());
}

/**
 * The operations work on their own copy of the values, so that a handler can set names and create the account at once.
 */
function createOperations(publish: (values: SignUpValues) => void) {
  let values: SignUpValues = {};
  let isCreating = false;

  const setter =
    <Name extends keyof SignUpValues>(name: Name, isValid: (value: string) => boolean = Boolean) =>
    (value: NonNullable<SignUpValues[Name]>): boolean => {
      if (!isValid(value)) return false;
      values = { ...values, [name]: value };
      publish(values);
      return true;
    };

  function resetProvisioning(): void {
    values = {};
    publish(values);
    clearProvisioningStore();
  }

  async function createAccount({ segment, segmentType }: Segment = {}): Promise<void> {
    const { companyName = '', firstName, lastName, password, profileType, talon, username } = values;
    if (isCreating || !firstName || !lastName || !username || !password || !talon) return;
    isCreating = true;
    // The sign-in by fingerprint reads this entry.
    await KeychainService.setGenericPassword(username, password).catch((error) =>
      logError('Unable to store the credentials', error),
    );
    Analytics.trackEvent(AnalyticsEvents.SIGNUP_USER_INFO_SUBMITTED, { segment, segmentType });
    const edition = settings.signUpEdition;
    dispatch(
      appProvisioningActions.provision({
        carrier: values.carrier ?? null,
        email: username,
        firstName,
        lastName,
        password,
        profileType,
        edition,
        talon,
      }),
    );
    resetProvisioning();
    // Dispatched after the reset, which empties the stash.
    dispatch(UserActions.stashCompanyName(companyName.trim()));
    dispatch(AppActions.setIsOnboarding(true));
    isCreating = false;
  }

  return {
    clearProvisioningStore,
    createAccount,
    resetProvisioning,
    setCarrier: setter('carrier'),
    setProvisionCompanyName: setter('companyName', () => true),
    setProvisionFirstName: setter('firstName', isFirstNameValid),
    setProvisionLastName: setter('lastName', isLastNameValid),
    setProvisionUsername: setter('username', isEmailValid),
    setProvisionPassword: setter('password', isPasswordValid),
    setProvisionProfileType: (type: ProfileType) => {
      dispatch(AppActions.updateProfileType(type));
      return setter('profileType')(type);
    },
    setTalon: setter('talon', () => true),
  };
}

/** Collects the data of a new account across the sign-up screens, in memory only, and requests the account. */
export function ProvisionController({ children }: { children?: ReactNode }) {
  const [values, setValues] = useState<SignUpValues>({});
  const [operations] = useState(() => createOperations(setValues));
  const context = useMemo(() => ({ ...values, ...operations }), [values, operations]);

  useEffect(() => {
    void readCarrier().then((carrier) => carrier && operations.setCarrier(carrier));
  }, [operations]);

  useEffect(() => {
    // A signed-in user's account details are needed for a start without a connection.
    if (getState().session.isLoggedIn) dispatch(appProvisioningActions.clear());
    else clearProvisioningStore();
  }, []);

  return (
    <ProvisionContext value={context}>
      {Boolean(values.username) && (
        <HiddenSignUpPage hasTalon={isTalonValid(values.talon)} onTalon={operations.setTalon} />
      )}
      {children}
    </ProvisionContext>
  );
}
