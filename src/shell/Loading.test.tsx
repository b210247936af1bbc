import { act, render, screen } from '@testing-library/react-native';
import { showAlert } from '../host/alert';
import { initialAccountDetails, type AccountDetailsState } from '../session/accountDetailsReducer';
import { configureStore } from '../store/store';
import { LoadingContainer } from './Loading.container';
import { openApp } from './openApp';

jest.mock('../host/alert', () => ({ showAlert: jest.fn() }));
jest.mock('./openApp', () => ({ ...jest.requireActual('./openApp'), openApp: jest.fn(async () => {}) }));
jest.mock('./AppService', () => ({ AppService: { startAuthedServices: jest.fn() } }));
// Nothing of one test's account may come back in the next one's store.
jest.mock('../host/storage', () => ({ storage: { getItem: async () => null, setItem: async () => {} } }));
jest.useFakeTimers();

const openStore = (accountDetails: Partial<AccountDetailsState>) =>
  configureStore({ accountDetails: { ...initialAccountDetails, ...accountDetails } }).store;

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => jest.mocked(openApp).mockClear());

const details = { appName: 'bakery' };

test('feature flags are waited for, but not for ever', async () => {
  openStore({ details });
  await render(<LoadingContainer isNavFocused />);
  await pass(29_000);
  expect(openApp).not.toHaveBeenCalled();
  await pass(2000);
  expect(openApp).toHaveBeenCalledWith(true);
});

test('without account details it never goes on', async () => {
  openStore({});
  await render(<LoadingContainer isNavFocused />);
  await pass(60_000);
  expect(openApp).not.toHaveBeenCalled();
});

test('while another screen covers it, it moves nobody', async () => {
  openStore({ details, featureFlags: ['flag'] });
  const view = await render(<LoadingContainer isNavFocused />);
  await view.rerender(<LoadingContainer isNavFocused={false} />);
  jest.mocked(openApp).mockClear();
  await pass(5000);
  expect(openApp).not.toHaveBeenCalled();
});

test('a failed load is told once, and leads to the sign-in', async () => {
  const store = openStore({ errors: ['error fetching account details'] });
  const dispatch = jest.spyOn(store, 'dispatch').mockImplementation((action) => action);
  await render(<LoadingContainer isNavFocused />);
  await pass(5000);
  expect(showAlert).toHaveBeenCalledTimes(1);
  const [, , [ok] = []] = jest.mocked(showAlert).mock.calls[0];
  ok.onPress?.();
  expect(dispatch).toHaveBeenCalledWith(expect.objectContaining({ type: 'SESSION_LOGOUT' }));
});

test('a new account is told how far it is, up to the last text', async () => {
  openStore({});
  await render(<LoadingContainer email="maya@example.com" isNavFocused type="provisioning" />);
  screen.getByText('Creating your account...');
  await pass(3000);
  screen.getByText('Account created for maya@example.com...');
  await pass(9000);
  screen.getByText('Next up, set up a new business phone number...');
});
