import { shouldPrimePermissions } from '../device/devicePermissionHelpers';
import { isMobileEdition } from '../flags/featureFlags';
import { isCallRoutingEnabled, isOrvaPhoneSetUp, isPhoneAccountAllowed } from '../flags/lineChecks';
import { getPlatformConfiguration } from '../flags/platformConfigurations';
import { showStatusBar } from '../host/statusBar';
import { WhatsNew } from '../learning/whatsNew/WhatsNew';
import { NavigationService } from '../navigation/NavigationService';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { RouteNames } from '../navigation/routes';
import { NotificationService } from '../notifications/NotificationService';
import { getCurrentUser, getIsAdmin } from '../session/sessionSelectors';
import { verifyUser } from '../session/usersApi';
import { readCarrier } from '../signUp/readCarrier';
import { isEndOfStandaloneFlow } from '../signUp/signUpState';
import { dispatch, getState } from '../state/access';
import { AppActions } from '../state/AppActions';
import type { OnboardingMilestone } from '../state/appReducer';
import { SessionActions } from '../state/SessionActions';
import { logError } from '../utils/logError';
import { singleFlight } from '../utils/singleFlight';

const WHATS_NEW_DELAY_MS = 1000;

/** Only an administrator can claim a number. Other users get into the app without one. */
function isWithoutRightToClaim(): boolean {
  const user = getCurrentUser(getState());
  return Boolean(user?.id) && !getIsAdmin(getState()) && !isOrvaPhoneSetUp();
}

/** The sign-up ends with a business line, so it can only be unfinished where the user can still get one. */
export const isSignUpUnfinished = (): boolean =>
  isMobileEdition(getState()) &&
  isPhoneAccountAllowed() &&
  isEndOfStandaloneFlow() &&
  !isCallRoutingEnabled() &&
  !isWithoutRightToClaim();

/** The sign-up's milestone according to the account; null if it isn't known yet. */
function reachedMilestone(): OnboardingMilestone | null {
  const { app, session } = getState();
  if (session.phoneAccountLoaded) {
    if (isCallRoutingEnabled()) return 'isCallRoutingEnabled';
    return isOrvaPhoneSetUp() ? 'isOBLSetUp' : 'isAppProvisioned';
  }
  return app.isProvisioned ? 'isAppProvisioned' : null;
}

/** Stores the milestone of a mobile sign-up that this device does not know yet. */
export function findMilestone(): void {
  const { app, session } = getState();
  if (!isMobileEdition(getState()) || !session.token || app.onboardingMilestone !== 'none') return;
  const milestone = reachedMilestone();
  if (milestone) dispatch(AppActions.setOnboardingMilestone(milestone));
}

function enterTabs(): void {
  NavigationService.navigate(RouteNames.ORVA_APP);
  // Waiting links, shortcuts and shared texts follow this action, and must open above the tabs.
  dispatch(AppActions.setLoaded(true));
  NotificationService.init().catch((error) => logError('Unable to set up notifications', error));
}

/** A request that fails counts as a check that was not passed. */
async function hasPassedVerification(): Promise<boolean> {
  try {
    return Boolean((await verifyUser({ carrier: await readCarrier() }))?.passed);
  } catch (error) {
    logError('Unable to verify the user', error);
    return false;
  }
}

/** Sends the user of an unfinished sign-up to its next step. */
async function routeToMilestone(): Promise<void> {
  const milestone = getState().app.onboardingMilestone;
  findMilestone();
  const hasPassed = await hasPassedVerification();
  if ((!hasPassed && !isOrvaPhoneSetUp()) || milestone === 'isAppProvisioned') {
    NavigationShortcuts.showChooseAreaCode({ isMobileSignup: true });
  } else if (milestone === 'isOBLSetUp') {
    const phoneNumber = getState().session.phoneAccount?.phoneNumber;
    NavigationShortcuts.showTrustedNumberSetup({ isMobileSignup: true, phoneNumber, showModal: false });
  } else {
    enterTabs();
  }
}

export function showWhatsNew(): void {
  const { accountDetails, session } = getState();
  const isWanted =
    session.permissionsPrimed && session.lastViewedVersion !== 0 && !accountDetails.details?.isSpaApp;
  if (!isWanted || !getPlatformConfiguration('whatsNew') || !isOrvaPhoneSetUp()) return;
  setTimeout(WhatsNew.showIfUnseen, WHATS_NEW_DELAY_MS);
}

/** Goes on from loading: to the next step of a sign-up, to the permissions, or into the app. */
export const openApp = singleFlight(async (hasTimedOut: boolean): Promise<void> => {
  if (isSignUpUnfinished()) {
    const { app, session } = getState();
    // Only the user's role tells whether this user can set up a line. Who cannot would never get out of the set-up.
    if (!isOrvaPhoneSetUp() && !session.currentUser.id) return;
    // Without a milestone only the phone account tells whether the line is still to be set up.
    if (app.onboardingMilestone === 'none' && !session.phoneAccountLoaded && !hasTimedOut) return;
    return routeToMilestone();
  }
  if (await shouldPrimePermissions()) {
    showStatusBar();
    NavigationShortcuts.showPermissionsPriming();
    return;
  }
  // The appointment types decide whether there is a tab for them. After a failure, stop waiting.
  const { appointments, session } = getState();
  if (session.isAwaitingAppointmentTypes && !appointments.errors && !hasTimedOut) return;
  enterTabs();
  if (session.lastViewedVersion === 0) dispatch(SessionActions.setLastViewVersion(1));
});
