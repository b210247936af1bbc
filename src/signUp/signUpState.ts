import { getState } from '../state/access';

export const ProfileType = { BUSINESS: 'business', PERSONAL: 'personal' } as const;
export type ProfileType = (typeof ProfileType)[keyof typeof ProfileType];

/** True while the sign-up that began in the app still has steps to go. */
export const isEndOfStandaloneFlow = (): boolean =>
  getState().app.onboardingMilestone !== 'isCallRoutingEnabled';
