/*
 * Keeps the state of the signed-in account's details: loading progress, feature flags, snoozes,
 * the account check and the deletion of the account. Each handler returns only the fields it
 * changes, so whatever it leaves out stays as it was. A load moves from PENDING to SUCCESS or
 * FAILURE, and both outcomes stamp the time. Snooze ends come from the user's own changes as well
 * as from the service, and snoozeEndingAt reconciles the two.
 */
import dayjs from 'dayjs';
import { SnoozeActions } from '../businessLine/callSettings/snooze/SnoozeActions';
import { PhoneAccountActions } from '../businessLine/PhoneAccountActions';
import { appProvisioningActions } from '../signUp/appProvisioningActions';
import { patchReducer } from '../state/patchReducer';
import { SessionActions } from '../state/SessionActions';
import type { AccountDetails, NightlySnooze, PhoneAccount, PhoneLineDetails } from '../state/sessionTypes';
import { AccountDetailsActions } from './AccountDetailsActions';
import { UserActions } from './UserActions';

export interface SnoozeSettings {
  utcEndTime?: string | null;
  endTime?: string | null;
  endWindow?: number | null;
}

export interface AccountDetailsState {
  /**
   * Stays in place while a reload runs or after it fails, since PENDING and FAILURE don't touch
   * it. Check isLoaded to learn whether the last load succeeded.
   */
  details: AccountDetails | null;
  /**
   * Null means that no list is known, which differs from an empty one: removing a flag from null
   * is reported as a failure.
   */
  featureFlags: string[] | null;
  /** Set by the developer tools; suppresses age-based reloads until the next full load. */
  featureFlagsOverridden?: boolean;
  errors: string[] | null;
  isLoading: boolean;
  isLoaded: boolean;
  /** Local time with offset of the last start, success or failure of a load. */
  updatedTime: string | null;
  hasAccount?: boolean;
  isCheckingAccount: boolean;
  isMobileSignup: boolean;
  stash?: { companyName: string };
  snoozeSettings: SnoozeSettings | null;
  nightlySnoozeSettings: NightlySnooze | null;
  /**
   * The two deletion fields are read together: both undefined before any attempt, true and false
   * while it runs, false and true after success, false and false after a failure.
   */
  isDeletingAccount?: boolean;
  isDeletingAccountSuccessful?: boolean;
}

interface Failure {
  errors: string[];
}

/**
 * Loading counts as under way from the start, before any PENDING has arrived.
 */
export const initialAccountDetails: AccountDetailsState = {
  details: null,
  featureFlags: [],
  errors: null,
  isLoading: true,
  isLoaded: false,
  updatedTime: null,
  isCheckingAccount: false,
  isMobileSignup: false,
  snoozeSettings: null,
  nightlySnoozeSettings: null,
};

/**
 * Explicit undefined values are needed because a patch that merely lacks these keys would leave
 * the old ones standing.
 */
const noDeletion = { isDeletingAccount: undefined, isDeletingAccountSuccessful: undefined };
const now = () => dayjs().format();
const unique = (flags: string[]) => [...new Set(flags)];

/** The snooze that the service reports. The stored window and text stay only if they describe the same end. */
function snoozeEndingAt(
  utcEndTime: string | null | undefined,
  stored: SnoozeSettings | null,
): SnoozeSettings | null {
  if (!utcEndTime) return null;
  // Compares instants, not texts: 10:00Z and 12:00+02:00 on the same day are equal, so a stored
  // endWindow of 30 survives. With no stored end, Date.parse('') gives NaN, which equals nothing,
  // and the stored values are dropped.
  const isSameEnd = Date.parse(utcEndTime) === Date.parse(stored?.utcEndTime ?? '');
  // Spreading false adds nothing. The service's text comes last and so replaces the stored
  // spelling of the same instant.
  return { ...(isSameEnd && stored), utcEndTime };
}

export const accountDetailsReducer = patchReducer(initialAccountDetails, {
  [AccountDetailsActions.PENDING]: () => ({
    isLoading: true,
    isLoaded: false,
    errors: null,
    updatedTime: now(),
  }),
  [AccountDetailsActions.FAILURE]: ({ errors }: Failure) => ({
    isLoading: false,
    isLoaded: false,
    errors,
    updatedTime: now(),
  }),
  // The flags are split off so that they live in one place only and details never holds a second,
  // ageing copy.
  [AccountDetailsActions.SUCCESS]: ({
    accountDetails: { featureFlags, ...details },
  }: {
    accountDetails: AccountDetails & { featureFlags?: string[] | null };
  }) => ({
    details,
    featureFlags: featureFlags ?? null,
    featureFlagsOverridden: false,
    errors: null,
    isLoading: false,
    isLoaded: true,
    updatedTime: now(),
  }),
  // The optional fields are missing from the initial state, so each must be reset by name or it
  // would outlive the clearing.
  [AccountDetailsActions.CLEAR]: () => ({
    ...initialAccountDetails,
    featureFlagsOverridden: undefined,
    hasAccount: undefined,
    stash: undefined,
    ...noDeletion,
  }),

  // The new flag goes first. With ['A'] stored, adding 'B' gives ['B', 'A']; the saga then sends
  // ['B', 'A', 'B'], and the success handler's unique brings it back to ['B', 'A'].
  UPDATE_FEATURE_FLAGS: ({ featureFlag }: { featureFlag: string }, state) => ({
    featureFlags: unique([featureFlag, ...(state.featureFlags ?? [])]),
  }),
  UPDATE_FEATURE_FLAGS_SUCCESS: ({ featureFlags }: { featureFlags: string[] }) => ({
    featureFlags: unique(featureFlags),
    featureFlagsOverridden: true,
    isLoading: false,
    isLoaded: true,
  }),

  [SessionActions.LOGIN_SUCCESS]: () => ({
    isLoading: false,
    isLoaded: false,
    details: null,
    featureFlags: null,
    ...noDeletion,
  }),
  // Opening the same account again keeps its snoozes; only a new account drops them.
  [SessionActions.ACCOUNT_SET_SUCCESS]: ({ isNewAccount }: { isNewAccount?: boolean }) => ({
    ...noDeletion,
    ...(isNewAccount && { isMobileSignup: false, snoozeSettings: null, nightlySnoozeSettings: null }),
  }),
  [SessionActions.LOGOUT_SUCCESS]: () => ({ featureFlags: null }),

  [AccountDetailsActions.CHECK_ACCOUNT_PENDING]: () => ({ hasAccount: false, isCheckingAccount: true }),
  [AccountDetailsActions.CHECK_ACCOUNT_SUCCESS]: ({ hasAccount }: { hasAccount: boolean }) => ({
    hasAccount,
    isCheckingAccount: false,
  }),
  [AccountDetailsActions.CHECK_ACCOUNT_FAIL]: ({ errors }: Failure) => ({
    hasAccount: false,
    isCheckingAccount: false,
    errors,
  }),

  [UserActions.STASH_COMPANY_NAME]: ({ companyName }: { companyName: string }) => ({
    stash: { companyName },
  }),
  [AccountDetailsActions.CLEAR_STASH]: () => ({ stash: undefined }),

  [SnoozeActions.UPDATE_SNOOZE_SETTINGS]: ({ utcEndTime, endTime, endWindow }: SnoozeSettings) => ({
    snoozeSettings: { utcEndTime, endTime, endWindow },
  }),
  [SnoozeActions.REMOVE_SNOOZE_SETTINGS]: () => ({ snoozeSettings: null }),
  [SnoozeActions.UPDATE_NIGHTLY_SNOOZE_SETTINGS]: ({ nightlySnooze }: { nightlySnooze: NightlySnooze }) => ({
    nightlySnoozeSettings: nightlySnooze,
  }),
  // If an end is stored and details arrived, the service decides, and a missing end there removes
  // the snooze. Otherwise an end from the service is taken over, and without one the stored
  // settings stay, or an empty object if there are none.
  [PhoneAccountActions.LOAD_SUCCESS]: (
    { phoneAccount }: { phoneAccount?: PhoneAccount | null },
    { snoozeSettings },
  ) => {
    const details = phoneAccount?.details;
    return {
      nightlySnoozeSettings: details?.nightlySnooze ?? null,
      snoozeSettings:
        details && snoozeSettings?.utcEndTime
          ? snoozeEndingAt(details.snoozeEndTime, snoozeSettings)
          : (snoozeEndingAt(details?.snoozeEndTime, null) ?? snoozeSettings ?? {}),
    };
  },
  // Null details change nothing. Otherwise the service's answer is final: without an end in it the
  // stored snooze goes, even one that holds no end itself.
  [PhoneAccountActions.CHANGES_SETTLED]: (
    { details }: { details: PhoneLineDetails | null },
    { snoozeSettings },
  ) =>
    details
      ? {
          nightlySnoozeSettings: details.nightlySnooze ?? null,
          snoozeSettings: snoozeEndingAt(details.snoozeEndTime, snoozeSettings),
        }
      : {},

  [appProvisioningActions.SUCCESS]: () => ({ isMobileSignup: true }),
  [AccountDetailsActions.START_DELETE_APP_ID]: () => ({
    isDeletingAccount: true,
    isDeletingAccountSuccessful: false,
  }),
  [AccountDetailsActions.DELETE_APP_ID_SUCCESS]: () => ({
    isDeletingAccount: false,
    isDeletingAccountSuccessful: true,
  }),
  [AccountDetailsActions.DELETE_APP_ID_FAIL]: ({ errors }: Failure) => ({
    errors,
    isDeletingAccount: false,
    isDeletingAccountSuccessful: false,
  }),
});
