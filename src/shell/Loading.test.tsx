/*
 * Renders the loading container over a store with chosen account details and moves fake time along
 * to see when it opens the app, shows the alert or signs out. AppService is mocked, so no
 * signed-in services start and account data change only when a test dispatches them. Where a test
 * replaces dispatch, the actions are recorded but not reduced, so the state stays as it was
 * opened.
 */
import { act, render, screen } from '@testing-library/react-native';
import { isMobileEdition } from '../flags/featureFlags';
import { isPhoneAccountAllowed } from '../flags/lineChecks';
import { showAlert } from '../host/alert';
import { AccountDetailsActions } from '../session/AccountDetailsActions';
import { initialAccountDetails, type AccountDetailsState } from '../session/accountDetailsReducer';
import { configureStore } from '../store/configureStore';
import { ConnectedLoadingContainer, LoadingContainer } from './Loading.container';
import { openApp } from './openApp';

jest.mock('../host/alert', () => ({ showAlert: jest.fn() }));
// Only openApp is replaced; the container still uses the real isSignUpUnfinished, findMilestone
// and showWhatsNew.
jest.mock('./openApp', () => ({ ...jest.requireActual('./openApp'), openApp: jest.fn(async () => {}) }));
jest.mock('./AppService', () => ({ AppService: { startAuthedServices: jest.fn() } }));
// One test's account must not leak into the next test's store.
jest.mock('../host/storage');
jest.mock('../flags/lineChecks');
jest.mock('../flags/featureFlags', () => ({
  ...jest.requireActual('../flags/featureFlags'),
  isMobileEdition: jest.fn(),
}));
jest.useFakeTimers();

const openStore = (accountDetails: Partial<AccountDetailsState>) =>
  configureStore({ accountDetails: { ...initialAccountDetails, ...accountDetails } }).store;

/**
 * Inside act, React applies the updates that the timers cause before the test goes on.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

// Clears the calls but keeps the implementation, whose promise goOn needs for its catch.
beforeEach(() => jest.mocked(openApp).mockClear());

const details = { appName: 'bakery' };

test('feature flags are waited for, but not for ever', async () => {
  openStore({ details });
  await render(<ConnectedLoadingContainer isNavFocused />);
  await pass(29_000);
  expect(openApp).not.toHaveBeenCalled();
  await pass(1000);
  // The time limit has only just led to a new render; these 500 ms leave room for two more ticks,
  // which see hasTimedOut as true and pass it to openApp.
  await pass(500);
  expect(openApp).toHaveBeenCalledWith(true);
});

test('without account details it never goes on', async () => {
  openStore({});
  await render(<ConnectedLoadingContainer isNavFocused />);
  await pass(30_000);
  // Twice the limit has passed by now, as the limit excuses missing flags but not missing details.
  await pass(30_000);
  expect(openApp).not.toHaveBeenCalled();
});

test('while another screen covers it, it moves nobody', async () => {
  openStore({ details, featureFlags: ['flag'] });
  const view = await render(<ConnectedLoadingContainer isNavFocused />);
  await view.rerender(<ConnectedLoadingContainer isNavFocused={false} />);
  // With flags in the store, mounting may open the app at once. That call is dropped here, so only
  // ticks after the loss of focus count.
  jest.mocked(openApp).mockClear();
  await pass(5000);
  expect(openApp).not.toHaveBeenCalled();
});

test('a failed load is told once, and leads to the sign-in', async () => {
  const store = openStore({ errors: ['error fetching account details'] });
  const dispatch = jest.spyOn(store, 'dispatch').mockImplementation((action) => action);
  await render(<ConnectedLoadingContainer isNavFocused />);
  await pass(5000);
  // About seventeen ticks fit into the five seconds, from 1000 ms on in steps of 250, and all of
  // them find the failure.
  expect(showAlert).toHaveBeenCalledTimes(1);
  const [, , [ok] = []] = jest.mocked(showAlert).mock.calls[0];
  // The sign-out hangs on the button, so the test presses it by hand.
  ok.onPress?.();
  expect(dispatch).toHaveBeenCalledWith(expect.objectContaining({ type: 'SESSION_LOGOUT' }));
});

test('a new account is told how far it is, up to the last text', async () => {
  openStore({});
  await render(<ConnectedLoadingContainer email="maya@example.com" isNavFocused type="provisioning" />);
  screen.getByText('Creating your account...');
  await pass(3000);
  screen.getByText('Account created for maya@example.com...');
  // Twelve seconds in, four changes of text have been due; one that finds no further text leaves
  // the last in place.
  await pass(9000);
  screen.getByText('Next up, set up a new business phone number...');
});

test('the app does not open beneath the failure alert when the details come after all', async () => {
  const store = openStore({ errors: ['error fetching account details'] });
  await render(<ConnectedLoadingContainer isNavFocused />);
  await pass(2000);
  const accountDetails = { ...details, casId: '1', featureFlags: ['flag'] };
  // The first tick, at 1000 ms, has already shown the alert. These details and flags would
  // otherwise be enough to open the app.
  await act(() => store.dispatch({ type: AccountDetailsActions.SUCCESS, accountDetails }));
  await pass(2000);
  expect(openApp).not.toHaveBeenCalled();
});

test.each([
  [true, 1],
  [false, 0],
])(
  'an unfinished mobile sign-up is signed out only where a line is allowed (%s)',
  async (isAllowed, signOuts) => {
    jest.mocked(isPhoneAccountAllowed).mockReturnValue(isAllowed);
    // Holds for a single call, the check made on mounting. LoadingContainer is rendered directly,
    // so the findMilestone effect of the connected one doesn't run.
    jest.mocked(isMobileEdition).mockReturnValueOnce(true);
    const dispatch = jest.spyOn(openStore({ details }), 'dispatch').mockImplementation((action) => action);
    await render(
      <LoadingContainer hasFeatureFlags hasToken isAppLoaded={false} isNavFocused provisioningEventType="" />,
    );
    // Filtered by type, because the same branch also dispatches the reset of the milestone.
    expect(dispatch.mock.calls.filter(([{ type }]) => type === 'SESSION_LOGOUT')).toHaveLength(signOuts);
  },
);
