/*
 * Builds the sections of labelled functions that the developer screen lists and runs. Several are
 * made by small factories such as `send`, which are called when the module loads and return the
 * function to run on a press. Action objects passed to `send` are therefore created once and
 * dispatched again on each press. `send` drops what `dispatch` returns, so only errors thrown
 * during the dispatch itself reach the caller.
 */
import type { UnknownAction } from 'redux';
import { KeychainService } from '../api/KeychainService';
import { VTGraphQL } from '../api/VTGraphQL';
import { ShakenStirActions } from '../businessLine/callSettings/verification/ShakenStirActions';
import { PhoneAccountActions } from '../businessLine/PhoneAccountActions';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { resetRecords } from '../database/resetRecords';
import { NavigationShortcuts as show } from '../navigation/NavigationShortcuts';
import { showLocalNotification } from '../notifications/showLocalNotification';
import { showReviewDialog } from '../review/reviewPrompt';
import { appProvisioningActions } from '../signUp/appProvisioningActions';
import { NavigationService } from '../navigation/NavigationService';
import { Modals } from '../navigation/routes';
import { dispatch } from '../state/access';
import { AppActions } from '../state/AppActions';
import { SessionActions } from '../state/SessionActions';
import { showCommunicationTemplatePicker } from '../templates/showCommunicationTemplatePicker';
import { logError } from '../utils/logError';
import { onPingReceviedSubscription } from './devTools.graphql';

/**
 * Keeps the What's New modal in view for 5 seconds before the sign-out.
 */
const SIGN_OUT_DELAY_MS = 5000;
/**
 * Serves only as the last path segment of the deep link in the sample notification.
 */
const SAMPLE_CALL_ID = 'CA0123456789abcdef0123456789abcdef';
/**
 * Each name becomes a field of the action that resets the review metadata, as in `appointment: {
 * count: 0 }`. A kind that is not listed here is not part of that reset.
 */
const USAGE_KINDS = ['appointment', 'call', 'contact', 'conversation', 'messages', 'note', 'task'];

/** A function that dispatches the actions in order; a text stands for an action without a payload. */
const send =
  (...actions: (UnknownAction | string)[]) =>
  () =>
    actions.forEach((action) => dispatch(typeof action === 'string' ? { type: action } : action));

/**
 * Its place among the arguments of `send` matters, as they are dispatched in order: one function
 * resets the onboarding before the sign-out, another after it.
 */
const signOut = SessionActions.logout();
/**
 * The remote environments are each preceded by `signOut`, so the session is ended before the
 * environment changes; `local` switches without signing out. The label `stge` sends the value
 * `stage`.
 */
const switchTo = (apiEnv: string) => ({ type: 'UPDATE_URL', apiEnv });
/**
 * Calling this dispatches nothing yet: `emptyAutoReply('snooze')` returns the function that does
 * so for that one type.
 */
const emptyAutoReply = (autoReplyType: string) =>
  send({ type: PhoneAccountActions.UPDATE_AUTO_REPLY_BODY, autoReplyType, body: '' });
/**
 * `itemAction` does nothing, so choosing a template in the picker has no effect on the caller's
 * side.
 */
const pickTemplate = (type: 'HTML' | 'PLAIN_TEXT') => () =>
  showCommunicationTemplatePicker({ type, itemAction: () => undefined, shouldShowManageLink: true });

/**
 * Returns a function that puts a made-up verification state into the store. Without a status it
 * sends null, which is how the clearing entry works.
 */
function setVerification(status?: string) {
  const shakenStir = status ? { sid: '1', status, errors: [] } : null;
  // Only the approved status also brings a business profile. The numeric key 1 is the string `'1'`
  // at run time, so `currentBusinessSID` finds that profile, which is the same object as
  // `shakenStir`.
  const profile = status === 'twilio-approved' && {
    businessProfiles: { 1: shakenStir },
    currentBusinessSID: '1',
  };
  // For any other status `profile` is false, and spreading false adds no fields. With
  // `pending-review` the action thus holds just its type and `shakenStir`, and says nothing about
  // business profiles.
  return send({ type: ShakenStirActions.UPDATE_SHAKEN_STIR, shakenStir, ...profile });
}

const showWhatsNew = () => NavigationService.navigate(Modals.WHATS_NEW);
/**
 * The two undefined arguments keep the places of optional parameters, as the duration comes
 * fourth.
 */
const showLong = (text: string) => SnackbarUtil.showSnackbar(text, undefined, undefined, 'long');

export const subscribePingSubsciption = () => VTGraphQL.subscribe({ query: onPingReceviedSubscription });

/**
 * Failures are logged in two places: the catch covers the setup of the subscription, the `error`
 * handler what goes wrong once it runs.
 */
async function listenForPing(): Promise<void> {
  try {
    const pings = await subscribePingSubsciption();
    // Shown only after the await has succeeded, so this message means that there is a stream to
    // listen to.
    showLong('Listening Ping Subscription!');
    // `subscribe` returns at once, and the function ends while the pings go on arriving.
    pings.subscribe({
      // A result without data or text does not throw here; the message then ends in `undefined`.
      next: ({ data }) => showLong(`Ping Subscription: ${data?.pingSubscriptionReceived?.text}`),
      error: (error) => logError('The ping subscription ended', error),
    });
  } catch (error) {
    logError('Error listening to subscription', error);
  }
}

/** The developer functions by section and label. Each runs at once, without a confirmation. */
export const functions: Record<string, Record<string, () => unknown>> = {
  'Local database': { 'Reset DB': resetRecords },
  'Bottom Sheets': {
    'Show SMS Communication Template Picker': pickTemplate('PLAIN_TEXT'),
    'Show Email Communication Template Picker': pickTemplate('HTML'),
  },
  Screens: {
    'Show Sign Up': show.showSignupName,
    'Show Profile Type Select': show.showProfileTypeSelect,
    'Show Heritage Screen': show.showHeritageModal,
    'Show App Update Screen': show.showUpdateAppScreen,
    "Show What's New Modal": showWhatsNew,
    'Show Sign Up Name Screen': show.showSignupName,
    'Show Update App Screen': show.showUpdateAppScreen,
    'Show Choose Number Screen': () => show.showChooseAreaCode({ areTermsAccepted: true, termsVersion: '1' }),
    'Show Confirm Number': () =>
      show.showConfirmNumber({
        phoneNumber: '503-555-0199',
        // Resolves without doing anything, so the screen can be tried without a number being
        // claimed by this callback.
        confirmNumber: async () => undefined,
        findNewNumber: () => undefined,
      }),
    'Show Trusted Number Setup Screen': () =>
      show.showTrustedNumberSetup({ showModal: true, isMobileSignup: false, phoneNumber: '5035550199' }),
    'Show Permissions Screen': show.showPermissionsPriming,
    'Show FTU Call Modal': () => show.showCallFTU('15035550199', null, {}, 'Dev Functions'),
    'Show Post Call Screen': () => show.showPostCall({}),
  },
  Segments: {
    'Show Personal Reason screen': show.showSegmentationPersonalReason,
    'Show Business Industry screen': show.showSegmentationBusinessIndustry,
    'Show Business Employees screen': show.showSegmentationBusinessEmployees,
    'Show Business Age screen': show.showSegmentationBusinessAge,
    'Show Business Current Solution screen': show.showSegmentationBusinessCurrentSolution,
    'Show Business Sell screen': show.showSegmentationBusinessSell,
    'Clear segments': send(AppActions.clearProfileSegments()),
  },
  Tips: { 'Reset tips': send(AppActions.RESET_VIEWED_TIPS, AppActions.setOnboardingVideosViewed(false)) },
  Beacons: { 'Reset beacons': send(SessionActions.RESET_BEACONS) },
  'Learn Cards': { 'Reset learn cards': send(AppActions.resetLearnBasicCards()) },
  'Onboarding/Offboarding Flows': {
    'Logout to Onboarding Screen': send(AppActions.resetOnboarding(), signOut),
    'Reset onboarding': send(AppActions.setOnboardingMilestone('isCallRoutingEnabled')),
    "Show What's New Modal and Logout": () => {
      // The modal has to be opened first, while the session still exists.
      showWhatsNew();
      // `send(signOut)` is only built here and is called by the timer. The function itself returns
      // at once, so an error in the delayed dispatch does not reach the code that ran it.
      setTimeout(send(signOut), SIGN_OUT_DELAY_MS);
    },
    'Reset FTU Flags': send(AppActions.resetFtu()),
    'Reset Last Viewed Version': send(SessionActions.setLastViewVersion(0)),
    'Reset keychain credentials': () => KeychainService.resetGenericPassword(),
    'Reset isProvisioned': send(appProvisioningActions.CLEAR),
    'Set isProvisioned': send(appProvisioningActions.SUCCESS),
    'Show Standalone Auth Flow': send(signOut),
    'Show Normal Auth Flow': send(signOut, AppActions.resetOnboarding()),
    'Show Review Dialog': () => showReviewDialog(),
    'Reset Review Metadata': send({
      type: AppActions.UPDATE_USAGE_METADATA,
      ...Object.fromEntries(USAGE_KINDS.map((kind) => [kind, { count: 0 }])),
    }),
  },
  Communication: {
    'Remove Phone Account Locally': send(PhoneAccountActions.removeLocal()),
    'Toggle Phone Account Status': send('DEV_TOGGLE_PHONE_ACCOUNT_STATUS'),
    'Trust Hub Shaken Stir Clear': setVerification(),
    'Trust Hub Shaken Stir Submitted': setVerification('pending-review'),
    'Trust Hub Shaken Stir Rejected': setVerification('twilio-rejected'),
    'Trust Hub Shaken Stir Accepted': setVerification('twilio-approved'),
  },
  Notifications: {
    'Show Local Notification': () => showLocalNotification({ body: 'This is a local notification' }),
    'Show Local Notification with deeplink': () =>
      showLocalNotification({
        body: 'This is a local notification with callLog deeplink',
        url: `orva://communications/calls/${SAMPLE_CALL_ID}`,
      }),
    'Show Bottom Sheet': () => BottomSheetService.showBottomSheet({ renderContent: () => null }),
    'Undismiss All Banners': send('DEV_UNDISMISS_ALL_BANNERS'),
  },
  Subscriptions: { 'Listen for Ping and show Snackbar': listenForPing },
  'BFF Url': {
    local: send(switchTo('local')),
    intg: send(signOut, switchTo('intg')),
    stge: send(signOut, switchTo('stage')),
    prod: send(signOut, switchTo('prod')),
  },
  Session: { 'Break JWT': send('BREAK_JWT'), 'Expire Token': send('EXPIRE_AUTH_TOKEN') },
  'Auto-replies': {
    'Reset missed call auto-reply': emptyAutoReply('fromCall'),
    'Reset snooze auto-reply': emptyAutoReply('snooze'),
    'Reset nightly snooze auto-reply': emptyAutoReply('nightlySnooze'),
  },
};
