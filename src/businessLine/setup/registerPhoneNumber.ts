import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { TimelineActions } from '../../conversations/TimelineActions';
import type { NumberFlow } from '../../navigation/routeParams';
import { dispatch, getState } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { getPhoneAccount } from '../phoneAccountGql';
import { getPhoneAccount as getStoredAccount } from '../phoneAccountSelectors';
import { provisionNumber } from './numbersGql';
import { showNextStep } from './showNextStep';

export interface NumberChoice {
  phoneNumber: string;
  vanityName?: string | null;
  isFromPool: boolean;
  isVanity: boolean;
}

const choiceEvent = (name: string) => eventName(AnalyticsEvents.CHOOSE_PHONE_NUMBER, name);

/** Claims the number and opens the next step. Rejects when the account has no number after that. */
export async function registerPhoneNumber(
  { phoneNumber, vanityName, isFromPool, isVanity }: NumberChoice,
  flow: NumberFlow,
): Promise<void> {
  // Two event names end in a space; the analytics reports depend on that spelling.
  Analytics.trackClick(choiceEvent(`${AnalyticsEvents.CONFIRM} `));
  const { hasAcceptedTOS, acceptedVersion } = getState().app.stash ?? {};
  const claimed = await provisionNumber(
    phoneNumber,
    hasAcceptedTOS || flow.areTermsAccepted,
    isFromPool,
    acceptedVersion || flow.termsVersion,
    vanityName,
  ).catch(() => null);
  // The claim may have succeeded although it seems to have failed. Every other number is refused from then on.
  const line = claimed?.phoneNumber
    ? { ...getStoredAccount(getState()), phoneNumber: claimed.phoneNumber }
    : await getPhoneAccount().catch(() => null);
  if ((claimed || line?.phoneNumber) && hasAcceptedTOS && acceptedVersion)
    dispatch(AppActions.updateAndClearStashedTermsInfo());

  if (!line?.phoneNumber) {
    Analytics.trackEvent(choiceEvent(`${AnalyticsEvents.NUMBER_PROVISIONED} ${AnalyticsEvents.FAILURE}`), {
      isVanity,
    });
    throw new Error('The number was not provisioned');
  }

  dispatch({ type: TimelineActions.FETCH_ELEMENTS, timelineId: 'support' });
  Analytics.trackEvent(choiceEvent(`${AnalyticsEvents.NUMBER_PROVISIONED} `), { isVanity });
  showNextStep(line, flow);
}
