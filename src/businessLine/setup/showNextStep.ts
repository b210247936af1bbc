import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { routeOfStep, type NumberFlowStep } from '../../navigation/numberFlowSteps';
import type { NumberFlow } from '../../navigation/routeParams';
import { RouteNames } from '../../navigation/routes';
import { dispatch } from '../../state/access';
import type { PhoneAccount } from '../../state/sessionTypes';
import { PhoneAccountActions } from '../PhoneAccountActions';
import { recordMilestone } from './milestones';

/** Keeps the back key from returning to a finished step, which could only fail or wait for ever. */
export function closeFinishedSteps(...steps: NumberFlowStep[]): void {
  NavigationService.removeFromHistory([
    RouteNames.STANDALONE_CONFIRM_NUMBER,
    ...steps.flatMap((step) => [routeOfStep(step), routeOfStep(step, true)]),
  ]);
}

/** Opens the step that a line with a number still lacks. */
export function showNextStep({ phoneNumber, trustedNumbers }: PhoneAccount, flow: NumberFlow): void {
  const { isChangingNumber = false, isMobileSignup } = flow;
  const isVerified = Boolean(trustedNumbers?.some(({ confirmed }) => confirmed));
  dispatch(PhoneAccountActions.load());
  // With an earlier milestone the next start would take the sign-up for unfinished and sign the user out.
  recordMilestone(isVerified ? 'isCallRoutingEnabled' : 'isOBLSetUp');
  if (!isVerified)
    NavigationShortcuts.showTrustedNumberSetup({
      isChangingNumber,
      isMobileSignup,
      phoneNumber,
      showModal: false,
    });
  else if (isChangingNumber) NavigationShortcuts.showPhoneNumberSettings({});
  else NavigationShortcuts.showSetupConfirmation({ isMobileSignup, phoneNumber });
  closeFinishedSteps('areaCode', 'number', ...(isVerified ? (['trustedNumber', 'code'] as const) : []));
}
