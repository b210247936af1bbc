import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { TimelineActions } from '../../conversations/TimelineActions';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { NumberFlow } from '../../navigation/routeParams';
import { dispatch, getState } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { PhoneAccountActions } from '../PhoneAccountActions';
import { getTrustedNumber } from '../phoneAccountSelectors';
import { recordMilestone } from './milestones';
import { provisionNumber } from './numbersGql';

export interface NumberChoice {
  phoneNumber: string;
  vanityName?: string | null;
  isFromPool: boolean;
  isVanity: boolean;
}

const choiceEvent = (name: string) => eventName(AnalyticsEvents.CHOOSE_PHONE_NUMBER, name);

/** Claims the number and opens the next step. Rejects when the account did not get it. */
export async function registerPhoneNumber(
  { phoneNumber, vanityName, isFromPool, isVanity }: NumberChoice,
  flow: NumberFlow,
): Promise<void> {
  // Two event names end in a space; the analytics reports depend on that spelling.
  Analytics.trackClick(choiceEvent(`${AnalyticsEvents.CONFIRM} `));
  const { hasAcceptedTOS, acceptedVersion } = getState().app.stash ?? {};
  const line = await provisionNumber(
    phoneNumber,
    hasAcceptedTOS || flow.areTermsAccepted,
    isFromPool,
    acceptedVersion || flow.termsVersion,
    vanityName,
  ).catch(() => null);
  if (line && hasAcceptedTOS && acceptedVersion) dispatch(AppActions.updateAndClearStashedTermsInfo());

  if (!line?.phoneNumber) {
    Analytics.trackEvent(choiceEvent(`${AnalyticsEvents.NUMBER_PROVISIONED} ${AnalyticsEvents.FAILURE}`), {
      isVanity,
    });
    throw new Error('The number was not provisioned');
  }

  const { isChangingNumber = false, isMobileSignup } = flow;
  const isSetupComplete = isChangingNumber && Boolean(getTrustedNumber(getState()));
  dispatch(PhoneAccountActions.load());
  dispatch({ type: TimelineActions.FETCH_ELEMENTS, timelineId: 'support' });
  // With an earlier milestone the next start would take the sign-up for unfinished and sign the user out.
  recordMilestone(isSetupComplete ? 'isCallRoutingEnabled' : 'isOBLSetUp');
  Analytics.trackEvent(choiceEvent(`${AnalyticsEvents.NUMBER_PROVISIONED} `), { isVanity });
  if (isSetupComplete) NavigationShortcuts.showPhoneNumberSettings({});
  else
    NavigationShortcuts.showTrustedNumberSetup({
      isChangingNumber,
      isMobileSignup,
      phoneNumber,
      showModal: false,
    });
}
