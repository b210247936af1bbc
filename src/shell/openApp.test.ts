/*
 * Checks where `openApp` leads once the app's data is there, still awaited or awaited for too
 * long. Each test describes a situation, builds a store from it and looks at the recorded
 * navigation and at `app.isLoaded`. The first table covers waiting and finished sign-ups, the last
 * one the steps of an unfinished sign-up, where two overlapping calls must act like one.
 */
import { shouldPrimePermissions } from '../device/devicePermissionHelpers';
import { EditionName } from '../flags/featureFlags';
import { NavigationService } from '../navigation/NavigationService';
import { RouteNames } from '../navigation/routes';
import { NotificationService } from '../notifications/NotificationService';
import { initialAccountDetails } from '../session/accountDetailsReducer';
import { initialSession, type SessionState } from '../session/sessionState';
import { verifyUser } from '../session/usersApi';
import { initialAppState, type OnboardingMilestone } from '../state/appReducer';
import { configureStore } from '../store/configureStore';
import { openApp } from './openApp';

// Permissions count as settled by default; the test about them overrides this for a single call.
jest.mock('../device/devicePermissionHelpers', () => ({
  shouldPrimePermissions: jest.fn(async () => false),
}));
jest.mock('../notifications/NotificationService', () => ({
  NotificationService: { init: jest.fn(async () => {}) },
}));
jest.mock('../session/usersApi', () => ({ verifyUser: jest.fn() }));

/**
 * The spy records the target without a mounted navigator, which these tests do not have.
 */
const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});

const line = { phoneNumber: '+15035550100' };
const user = (userRole: string) => ({ ...initialSession.currentUser, id: 'u1', userRole });

interface Situation {
  session?: Partial<SessionState>;
  /** Set for an account whose sign-up began in the app. */
  milestone?: OnboardingMilestone;
}

/**
 * Giving any milestone, even `none`, also selects the mobile-only edition. An empty situation
 * therefore differs from `{ milestone: 'none' }`: the first opens the app, the second waits for
 * the phone account.
 */
function openStore({ session, milestone }: Situation) {
  const editionName = milestone ? EditionName.MobileOnly : 'Another edition';
  const { store } = configureStore({
    accountDetails: { ...initialAccountDetails, details: { accountConfig: { editionName } } },
    app: { ...initialAppState, onboardingMilestone: milestone ?? 'none' },
    session: { ...initialSession, ...session },
  });
  return store;
}

// `mockClear` drops the recorded calls but keeps the implementations, so `navigate` still does
// nothing and `init` still resolves.
beforeEach(() => {
  navigate.mockClear();
  jest.mocked(NotificationService.init).mockClear();
});

// The boolean says whether the wait has timed out, and an undefined target means that no
// navigation may happen yet. A timeout ends the wait for appointment types, but not the one for a
// sign-up's user.
test.each<[string, Situation, boolean, string | undefined]>([
  ['everything is there', {}, false, RouteNames.ORVA_APP],
  ['appointment types are awaited', { session: { isAwaitingAppointmentTypes: true } }, false, undefined],
  [
    'they were awaited for too long',
    { session: { isAwaitingAppointmentTypes: true } },
    true,
    RouteNames.ORVA_APP,
  ],
  ['a sign-up whose phone account is awaited', { milestone: 'none' }, false, undefined],
  ['a sign-up whose user is awaited', { milestone: 'isAppProvisioned' }, false, undefined],
  ['a sign-up whose user is awaited for long', { milestone: 'isAppProvisioned' }, true, undefined],
  ['a finished sign-up', { milestone: 'isCallRoutingEnabled' }, false, RouteNames.ORVA_APP],
  [
    'a line that was finished on another phone',
    {
      milestone: 'isAppProvisioned',
      session: { phoneAccount: { ...line, trustedNumbers: [{ id: '15035550199', confirmed: true }] } },
    },
    false,
    RouteNames.ORVA_APP,
  ],
  [
    'no line, and a user who cannot claim a number',
    {
      milestone: 'isAppProvisioned',
      session: { currentUser: user('USER'), phoneAccountLoaded: true },
    },
    false,
    RouteNames.ORVA_APP,
  ],
])('%s', async (_name, situation, hasTimedOut, target) => {
  const store = openStore(situation);
  await openApp(hasTimedOut);
  // Without a recorded call the optional chain gives undefined, which is just what the waiting
  // cases expect.
  expect(navigate.mock.calls[0]?.[0]).toBe(target);
  // The app counts as loaded only if its main route was the target; a waiting case must leave the
  // flag false.
  expect(store.getState().app.isLoaded).toBe(target === RouteNames.ORVA_APP);
});

// Nothing else is awaited here, so the app would open if the permissions did not come first. It
// must not be marked as loaded yet either.
test('permissions come before the app', async () => {
  jest.mocked(shouldPrimePermissions).mockResolvedValueOnce(true);
  const store = openStore({});
  await openApp(false);
  expect(navigate.mock.calls).toEqual([[RouteNames.PERMISSIONS, undefined]]);
  expect(store.getState().app.isLoaded).toBe(false);
});

// The user is an admin and the phone account counts as loaded, so nothing holds the sign-up back.
// Without a line, a failed or rejected verification still leads to the choice of an area code.
test.each<[string, OnboardingMilestone, SessionState['phoneAccount'], boolean | Error, string | undefined]>([
  ['no line yet', 'isAppProvisioned', null, true, RouteNames.STANDALONE_CHOOSE_AREA_CODE],
  ['a line without a confirmed number', 'isOBLSetUp', line, true, RouteNames.STANDALONE_TRUSTED_NUMBER_SETUP],
  ['not verified and no line', 'isOBLSetUp', null, false, RouteNames.STANDALONE_CHOOSE_AREA_CODE],
  ['no answer and no line', 'none', null, new Error('offline'), RouteNames.STANDALONE_CHOOSE_AREA_CODE],
  ['a device that knows no milestone', 'none', line, true, RouteNames.ORVA_APP],
])('an unfinished sign-up: %s', async (_name, milestone, phoneAccount, answer, target) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const verification = jest.mocked(verifyUser);
  if (answer instanceof Error) verification.mockRejectedValueOnce(answer);
  else verification.mockResolvedValueOnce({ passed: answer } as never);
  openStore({ milestone, session: { currentUser: user('ADMIN'), phoneAccount, phoneAccountLoaded: true } });
  // Two ticks may overlap; verification and navigation must happen once.
  await Promise.all([openApp(false), openApp(false)]);
  expect(verification).toHaveBeenCalledTimes(1);
  // `beforeEach` does not clear this mock, so its count would otherwise carry over into the next
  // case.
  verification.mockClear();
  const [[name, params]] = navigate.mock.calls as [[string, { screen?: string }?]];
  // For a nested route the step is in `params.screen`; for a plain one such as the app itself the
  // route's name is compared.
  expect(params?.screen ?? name).toBe(target);
  // `Number` turns the comparison into 1 or 0: notifications start once when the app opens,
  // despite the two calls, and not at all during sign-up steps.
  expect(NotificationService.init).toHaveBeenCalledTimes(Number(target === RouteNames.ORVA_APP));
});
