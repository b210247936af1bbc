import { Modals, RouteNames } from './routes';

/**
 * The steps of getting a business number that exist both in the app and in the sign-up, with their route and
 * their position on the progress bar in each.
 */
export const numberFlowSteps = {
  areaCode: {
    app: { route: RouteNames.CHOOSE_AREA_CODE, position: 1 },
    signUp: { route: RouteNames.STANDALONE_CHOOSE_AREA_CODE, position: 4 },
    title: null,
  },
  number: {
    app: { route: RouteNames.CHOOSE_NUMBER, position: 2 },
    signUp: { route: RouteNames.STANDALONE_CHOOSE_NUMBER, position: 5 },
    title: null,
  },
  trustedNumber: {
    app: { route: Modals.TRUSTED_NUMBER_SETUP, position: 3 },
    signUp: { route: RouteNames.STANDALONE_TRUSTED_NUMBER_SETUP, position: 6 },
    title: 'trustedNumberSetup.heading',
  },
  code: {
    app: { route: RouteNames.TRUSTED_NUMBER_CODE_VERIFICATION, position: 4 },
    signUp: { route: RouteNames.STANDALONE_TRUSTED_NUMBER_CODE_VERIFICATION, position: 7 },
    title: 'trustedNumberCodeVerification.heading',
  },
} as const;

export type NumberFlowStep = keyof typeof numberFlowSteps;

type RouteOf<Step extends NumberFlowStep> = (typeof numberFlowSteps)[Step]['app' | 'signUp']['route'];

export const routeOfStep = <Step extends NumberFlowStep>(step: Step, isSignUp?: boolean) =>
  numberFlowSteps[step][isSignUp ? 'signUp' : 'app'].route as RouteOf<Step>;
