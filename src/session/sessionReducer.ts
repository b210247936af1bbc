/*
 * Builds the session reducer from four tables of cases, where each case returns only the fields
 * that it changes. A sign-in goes from LOGIN_PENDING to LOGIN_SUCCESS or LOGIN_FAIL, and a
 * sign-out from LOGOUT_PENDING to its own pair. The shared patches signedOut and notLoaded keep
 * those steps in agreement on what a session without a user looks like. Fields that a case doesn't
 * name, such as apiEnv at the sign-out, keep their value.
 */
import { DeviceActions } from '../notifications/DeviceActions';
import { patchReducer, type Patch } from '../state/patchReducer';
import { SessionActions } from '../state/SessionActions';
import type { Account, CurrentUser } from '../state/sessionTypes';
import { GoogleApiInfoActions } from './GoogleApiInfoActions';
import { phoneAccountCases } from './phoneAccountCases';
import { initialSession, type SessionState } from './sessionState';
import { UserActions } from './UserActions';
import { developerCases, verificationCases } from './verificationCases';

interface Failure {
  errors: string[];
}
interface Tokens {
  authToken: string;
  authTokenExpiration: string;
}

/**
 * Shared by the first exchange and by renewals. It leaves isLoggedIn alone, so a token can be
 * present while nobody is signed in.
 */
const storeTokens = ({ authToken, authTokenExpiration }: Tokens) => ({
  token: authToken,
  tokenExpiration: authTokenExpiration,
});

/**
 * Names neither errors nor fcmToken; the cases that spread it decide on those themselves.
 */
const signedOut = {
  account: null,
  isLoggingIn: false,
  isLoggedIn: false,
  isLoggingOut: false,
  token: null,
  tokenExpiration: null,
};

/** Loaded anew in each session. One that expired while the app was closed ends without a sign-out. */
const notLoaded = {
  googleApiInfo: null,
  oplIncomingContactRecordId: null,
  phoneAccount: null,
  phoneAccountLoaded: false,
  savedLineDetails: null,
  typedReplies: {},
  verification: {},
};

/**
 * Gives code that remembers the count a way to notice a newer sign-in. From 4,
 * FETCH_AUTH_TOKENS_PENDING makes it 5 and the LOGIN_SUCCESS that follows makes it 6.
 */
const nextSignIn = ({ signInCount }: SessionState) => ({ signInCount: signInCount + 1 });

const sessionCases: Record<string, Patch<SessionState>> = {
  // isLoggingIn has to follow the spread, which would otherwise set it back to false.
  [SessionActions.LOGIN_PENDING]: () => ({ ...signedOut, errors: null, isLoggingIn: true }),
  [SessionActions.LOGIN_FAIL]: ({ errors }: Failure) => ({ ...signedOut, errors }),
  // Clears what the former user's session loaded even if no sign-out took place. The push token
  // isn't in the patch and stays, since it belongs to the device.
  [SessionActions.LOGIN_SUCCESS]: (
    {
      token,
      tokenExpiration,
    }: {
      token: string;
      tokenExpiration?: string;
    },
    state,
  ) => ({
    ...notLoaded,
    account: null,
    // Otherwise the profile editor could save the former user's profile over this user's.
    currentUser: initialSession.currentUser,
    unsavedProfile: null,
    errors: null,
    isLoggingIn: false,
    isLoggedIn: true,
    token,
    tokenExpiration: tokenExpiration ?? null,
    ...nextSignIn(state),
  }),
  [SessionActions.LOGOUT_PENDING]: () => ({ isLoggingOut: true }),
  // currentUser and unsavedProfile outlast this step and are replaced at the next LOGIN_SUCCESS.
  [SessionActions.LOGOUT_SUCCESS]: () => ({
    ...signedOut,
    ...notLoaded,
    errors: null,
    fcmToken: null,
  }),
  // A sign-out that fails still ends the session here: the token and the flags go, and only the
  // errors tell the difference. What notLoaded covers stays until the next sign-in.
  [SessionActions.LOGOUT_FAIL]: ({ errors }: Failure) => ({ ...signedOut, errors, fcmToken: null }),
  // Only a new account switches appointments off; otherwise the spread of a false or undefined
  // value adds nothing and the known setting stays.
  [SessionActions.ACCOUNT_SET_SUCCESS]: ({
    account,
    isNewAccount,
  }: {
    account: Account;
    isNewAccount?: boolean;
  }) => ({
    account,
    ...(isNewAccount && { isAppointmentsEnabled: false }),
  }),
  // No belongings leave the beacons as they are, while belongings without beacons empty them.
  [SessionActions.USER_SET]: ({ belongings }: { belongings?: Partial<Pick<SessionState, 'beacons'>> }) =>
    belongings ? { beacons: belongings.beacons ?? {} } : {},
  // From here on, a late renewal for a user who never signed out must not replace the tokens of the next one.
  [SessionActions.FETCH_AUTH_TOKENS_PENDING]: (_action: object, state) => nextSignIn(state),
  [SessionActions.FETCH_AUTH_TOKENS_SUCCESS]: storeTokens,
  // Shown by the sign-in screen; otherwise the web page would stay up forever.
  [SessionActions.FETCH_AUTH_TOKENS_FAIL]: ({ errors }: Failure) => ({ errors }),
  [SessionActions.REFRESH_AUTH_TOKENS_SUCCESS]: storeTokens,
  [SessionActions.NETWORK_CONNECTION_CHANGED]: ({
    isNetworkConnected,
  }: Pick<SessionState, 'isNetworkConnected'>) => ({
    isNetworkConnected,
  }),
  // The order matters: initialSession fills in fields that the present state lacks, the state
  // overrides those defaults, and the action's apiEnv overrides both.
  [SessionActions.BOOTSTRAP]: ({ apiEnv }: Pick<SessionState, 'apiEnv'>, state) => ({
    ...initialSession,
    ...state,
    apiEnv,
  }),
  [SessionActions.SESSION_SET_LAST_VIEWED_VERSION]: ({ version }: { version: number }) => ({
    lastViewedVersion: version,
  }),
  [SessionActions.APP_CONFIG_SUCCESS]: ({ appConfig }: Pick<SessionState, 'appConfig'>) => ({ appConfig }),
  [SessionActions.APP_CONFIG_FAILURE]: ({ errors }: Failure) => ({ errors }),
  [SessionActions.DISMISS_ADD_CONTACT_BANNER]: ({ phoneNumber }: { phoneNumber: string }, state) => ({
    dismissedAddContactBanners: { ...state.dismissedAddContactBanners, [phoneNumber]: true },
  }),
  // Merges on both levels, so dismissing number 2 keeps number 1 of the same type as well as the
  // other types. A type seen for the first time starts from an empty record.
  [SessionActions.DISMISS_BANNER]: (
    { bannerType, phoneNumber }: { bannerType: string; phoneNumber: string },
    { dismissedBanners },
  ) => ({
    dismissedBanners: {
      ...dismissedBanners,
      [bannerType]: { ...dismissedBanners[bannerType], [phoneNumber]: true },
    },
  }),
  [SessionActions.SET_BEACON]: ({ key, value }: { key: string; value: boolean }, state) => ({
    beacons: { ...state.beacons, [key]: value },
  }),
  [SessionActions.RESET_BEACONS]: () => ({ beacons: {} }),
  [SessionActions.SKIP_PERMISSION_PROMPT]: ({
    shouldSkipNextPermissionRequest,
  }: Pick<SessionState, 'shouldSkipNextPermissionRequest'>) => ({ shouldSkipNextPermissionRequest }),
  [SessionActions.PERMISSIOMS_PRIMED]: () => ({ permissionsPrimed: true }),
  [SessionActions.SET_FTU_ALERTS]: ({ payload }: { payload: string }, state) => ({
    ftuAlerts: { ...state.ftuAlerts, [payload]: true },
  }),
  [GoogleApiInfoActions.SUCCESS]: ({ googleApiInfo }: Pick<SessionState, 'googleApiInfo'>) => ({
    googleApiInfo,
  }),
  [DeviceActions.LOAD_FCM_TOKEN]: ({ fcmToken }: Pick<SessionState, 'fcmToken'>, state) => ({
    // The sign-out needs the registered token to stop the account's pushes.
    fcmToken: fcmToken || state.fcmToken,
  }),
  [UserActions.FETCH_CURRENT_SUCCESS]: ({ currentUser }: { currentUser: CurrentUser }) => ({
    currentUser,
    errors: null,
    unsavedProfile: null,
  }),
  [UserActions.FETCH_CURRENT_PENDING]: () => ({ errors: null }),
  [UserActions.FETCH_CURRENT_FAIL]: ({ errors }: Failure) => ({ errors }),
  // Shows the edited profile before the service has answered. UPDATE_PROFILE_FAIL doesn't take it
  // back, but stores the unsaved profile beside it.
  [UserActions.UPDATE_PROFILE_PENDING]: ({ userProfile }: { userProfile: CurrentUser }) => ({
    currentUser: userProfile,
    errors: null,
  }),
  [UserActions.UPDATE_PROFILE_SUCCESS]: () => ({ unsavedProfile: null }),
  [UserActions.UPDATE_PROFILE_FAIL]: ({ unsavedProfile }: Pick<SessionState, 'unsavedProfile'>) => ({
    unsavedProfile,
  }),
};

/**
 * If two tables hold the same action type, the later table replaces the earlier case; the two are
 * not combined.
 */
export const sessionReducer = patchReducer(initialSession, {
  ...sessionCases,
  ...phoneAccountCases,
  ...verificationCases,
  ...developerCases,
});
