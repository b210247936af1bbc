import { isFreemiumEdition, isMobileEdition } from '../../flags/featureFlags';
import { dispatch, getState } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import type { OnboardingMilestone } from '../../state/appReducer';

/** The editions whose users sign up on the phone, and whose progress through the setup is recorded. */
export const isMobileOrFreemium = (): boolean => isMobileEdition(getState()) || isFreemiumEdition(getState());

export function recordMilestone(milestone: OnboardingMilestone): void {
  if (isMobileOrFreemium()) dispatch(AppActions.setOnboardingMilestone(milestone));
}
