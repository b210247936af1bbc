/*
 * Runs the shortcuts through the real NavigationService against a fake navigator that records what
 * is dispatched, so a test checks the resulting action and not merely the call. The service's
 * state lives in its module and is shared by the tests: the first needs it without a navigator,
 * the second sets the navigator and the ready flag, and the later ones depend on both. The service
 * dispatches in a later frame, so a test must wait for one before it reads the record.
 */
import { restartApp } from '../host/restart';
import { NavigationService, type TopLevelNavigator } from './NavigationService';
import { NavigationShortcuts as shortcuts } from './NavigationShortcuts';
import { Modals, RouteNames, Tabs, TABS_SCREEN } from './routes';

// The automatic mock counts the calls of `restartApp` and restarts nothing.
jest.mock('../host/restart');

const dispatched: { type: string; payload?: object }[] = [];
const navigator: TopLevelNavigator = {
  dispatch: (action) => dispatched.push(action),
  // The type asks for this method, but NavigationService itself calls just `dispatch` and
  // `getRootState`.
  getCurrentRoute: () => undefined,
  // One flat navigator with every route, so that the requested parameters arrive unchanged.
  getRootState: () => ({
    routeNames: [TABS_SCREEN, ...[Tabs, RouteNames, Modals].flatMap((table) => Object.values(table))],
    routes: [{ name: TABS_SCREEN }],
  }),
};

/**
 * Frame callbacks run in the order of their requests, so this resolves after the actions scheduled
 * before it. Call it after the shortcut, not before.
 */
const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

beforeEach(() => {
  // Emptied in place, because the fake navigator's `dispatch` keeps pushing to this same array.
  dispatched.length = 0;
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

// The order of these first two matters: the service keeps its navigator for the life of the process.
test('asked for before the container exists, it restarts the scripts', () => {
  NavigationService.navigate(RouteNames.CONTACTS);
  expect(restartApp).toHaveBeenCalledTimes(1);
});

test('asked for before the container is ready, it is dropped', async () => {
  NavigationService.setTopLevelNavigator(navigator);
  // The service ignores a null, so the navigator set above stays and the shortcut below causes no
  // second restart.
  NavigationService.setTopLevelNavigator(null);
  shortcuts.showAboutScreen();
  // Readiness is checked when an action is asked for, not when the frame comes, so setting the
  // flag now doesn't bring the dropped action back. It stays set for the tests below.
  NavigationService.isReadyRef.current = true;
  await nextFrame();
  expect(dispatched).toEqual([]);
  // Still the one call from the first test.
  expect(restartApp).toHaveBeenCalledTimes(1);
});

test('actions of one frame are carried out in their order', async () => {
  shortcuts.showAboutScreen();
  NavigationService.back();
  expect(dispatched).toEqual([]);
  await nextFrame();
  expect(dispatched.map(({ type }) => type)).toEqual(['NAVIGATE', 'GO_BACK']);
});

type Opened = { name: string; params?: object };

const contact = { id: 'kid-1' };

// The columns are the test's name, the call, the route expected to open and its parameters, where
// undefined means that none may arrive.
test.each<[string, () => void, string, object | undefined]>([
  [
    'a conversation takes its defaults',
    () => shortcuts.showConversation({ phoneNumber: '5035550100' }),
    Modals.CONVERSATION,
    {
      phoneNumber: '5035550100',
      contactId: -1,
      channel: 'sms',
      message: '',
      paymentData: null,
      invoiceId: null,
      contact: null,
    },
  ],
  [
    'a given null is no absence',
    () => shortcuts.showConversation({ contactId: null }),
    Modals.CONVERSATION,
    { contactId: null },
  ],
  [
    'an e-mail goes to the first address that is not emptied when none is named',
    () =>
      shortcuts.showEmailModal({
        emailAddress: '',
        emailAddresses: [{ email: '' }, { email: 'a@example.com' }],
      }),
    Modals.EMAIL_FORM,
    { emailAddress: 'a@example.com', isSendingVCF: false },
  ],
  [
    'an e-mail without any address',
    () => shortcuts.showEmailModal({}),
    Modals.EMAIL_FORM,
    { emailAddress: '' },
  ],
  [
    'a contact opens above the list',
    () => shortcuts.showContactRecord({ contact }),
    Tabs.CONTACTS,
    { screen: RouteNames.CONTACT_RECORD, params: { kid: 'kid-1' }, initial: false },
  ],
  [
    'a call of a contact stays in the contacts',
    () => shortcuts.showCallDetails({ callLogId: '7', from: 'contacts.contact.calls' }),
    RouteNames.CONTACT_CALL_DETAILS,
    { callLogId: '7' },
  ],
  [
    'any other call',
    () => shortcuts.showCallDetails({ callLogId: '7' }),
    RouteNames.CALL_DETAILS,
    { callLogId: '7' },
  ],
  [
    'a mobile sign-up chooses its area code before the tabs exist',
    () => shortcuts.showChooseAreaCode({ isMobileSignup: true }),
    RouteNames.ORVA_STANDALONE_AUTH,
    {
      screen: RouteNames.STANDALONE_CHOOSE_AREA_CODE,
      params: { isChangingNumber: false, isMobileSignup: true },
    },
  ],
  [
    'a trusted number as a modal, also in a mobile sign-up',
    () => shortcuts.showTrustedNumberSetup({ isMobileSignup: true, showModal: true }),
    Modals.TRUSTED_NUMBER_SETUP,
    { isModal: true },
  ],
  [
    'the end of a mobile sign-up goes on to loading',
    () => shortcuts.showSetupConfirmation({ isMobileSignup: true }),
    RouteNames.ORVA_LOADING,
    { type: 'post-ftu' },
  ],
  [
    'a press event is no parameter',
    () => (shortcuts.showTagsList as (event: object) => void)({ nativeEvent: {} }),
    Modals.TAGS,
    undefined,
  ],
])('%s', async (_name, show, name, params) => {
  show();
  await nextFrame();
  // A navigate action has the name and parameters in the payload itself, a reset has them in
  // `routes`.
  const payload = dispatched[0].payload as Opened & { routes?: Opened[] };
  // The first screen of a start replaces all others.
  const opened = payload.routes?.[0] ?? payload;
  expect(opened.name).toBe(name);
  // Compares just the listed keys, so others may be present, such as the `pop: true` that the
  // service adds for a tab.
  if (params) expect(opened.params).toMatchObject(params);
  else expect(opened.params).toBeUndefined();
});

test('without a contact there is nothing to show, and the log says so', async () => {
  shortcuts.showContactRecord({ contact: null });
  await nextFrame();
  expect(dispatched).toEqual([]);
  expect(console.error).toHaveBeenCalledWith('Cannot show contact record -- No contact provided');
});
