import { getLocaleCountry } from '../host/localization';
import { getState } from '../state/access';
import { isHeritageEdition } from './featureFlags';
import { getPlatformConfiguration } from './platformConfigurations';

const ALLOWED_COUNTRIES = ['US', 'CA'];

export const isCountryAllowed = (): boolean => ALLOWED_COUNTRIES.includes(getLocaleCountry());

/** Whether the account has its business number. */
export const isOrvaPhoneSetUp = (): boolean => Boolean(getState().session.phoneAccount?.phoneNumber);

/** Whether the account has given up its business number and not chosen another one yet. */
export const hasGivenUpNumber = (): boolean =>
  Boolean(getState().session.phoneAccount?.hasBeenDeleted) && !isOrvaPhoneSetUp();

/** The last account's details survive a sign-out, but must not apply to the next sign-up. */
const isHeritageAccount = (): boolean => getState().session.isLoggedIn && isHeritageEdition(getState());

/** Whether the business line may be used on this device. A line that was set up always may, also between two numbers. */
export const isPhoneAccountAllowed = (): boolean =>
  getPlatformConfiguration('obl') &&
  (isOrvaPhoneSetUp() || hasGivenUpNumber() || (isCountryAllowed() && !isHeritageAccount()));

/** Whether calls go through the line, which requires a verified personal number. */
export const isCallRoutingEnabled = (): boolean =>
  isOrvaPhoneSetUp() &&
  Boolean(getState().session.phoneAccount?.trustedNumbers?.some(({ confirmed }) => confirmed));
