import { getState, type RootState } from '../state/access';

export const ProfileType = { BUSINESS: 'business', PERSONAL: 'personal' } as const;
export type ProfileType = (typeof ProfileType)[keyof typeof ProfileType];

/** Empty before a choice. */
export const getProfileType = ({ app }: RootState): string => app.profileType;

export const isPersonalApp = (state: RootState): boolean => getProfileType(state) === ProfileType.PERSONAL;

/** True while the sign-up that began in the app still has steps to go. */
export const isEndOfStandaloneFlow = (): boolean =>
  getState().app.onboardingMilestone !== 'isCallRoutingEnabled';
