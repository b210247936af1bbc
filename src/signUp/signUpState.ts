import { getState } from '../state/access';

/** True while the sign-up that began in the app still has steps to go. */
export const isEndOfStandaloneFlow = (): boolean =>
  getState().app.onboardingMilestone !== 'isCallRoutingEnabled';
