/*
 * Tests how the real store reacts to app actions: deferred links, quick actions, the voice
 * shortcut offer and the stashed terms. Actions are dispatched and the effects read from mocks,
 * spies and the state. One store serves the whole file, so what a test leaves behind reaches the
 * next unless beforeEach undoes it.
 */
import { deepLink } from '../notifications/deepLink';
import { QuickActions } from '../notifications/QuickActions';
import * as siri from '../notifications/siri/SiriFTU.component';
import { acceptTermsAndConditions } from '../session/sessionApi';
import { AppActions } from '../state/AppActions';
import { configureStore } from './configureStore';

// Jest hoists these calls above the imports, so the store is built with the mocks already in
// place.
jest.mock('../notifications/deepLink', () => ({ deepLink: jest.fn() }));
jest.mock('../session/sessionApi', () => ({ acceptTermsAndConditions: jest.fn() }));

const { store } = configureStore();

beforeEach(() => {
  jest.restoreAllMocks();
  // The first test compares the complete call list, so calls from elsewhere must not linger.
  jest.mocked(deepLink).mockReset();
  // Other tests leave the app loaded, and then the link would not have to wait.
  store.dispatch(AppActions.setLoaded(false));
});

test('a link waits until the app is loaded and is carried out once', () => {
  store.dispatch(AppActions.setDeepLinkUrl('orva://tasks', { task: 1 }));
  expect(deepLink).not.toHaveBeenCalled();
  store.dispatch(AppActions.setLoaded(true));
  // Loading a second time must not add another call to the list checked below.
  store.dispatch(AppActions.setLoaded(true));
  expect(jest.mocked(deepLink).mock.calls).toEqual([['orva://tasks', { task: 1 }]]);
  expect(store.getState().app.deepLinkUrl).toBe('');
});

test('a failing handler leaves the flow answering', () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  // The first call throws and later ones do nothing, so the second action shows whether the
  // listener survived the error.
  const handle = jest
    .spyOn(QuickActions, 'handleQuickAction')
    .mockImplementation()
    .mockImplementationOnce(() => {
      throw new Error('no camera');
    });
  store.dispatch(AppActions.setLoaded(true));
  store.dispatch(AppActions.setQuickAction({ type: 'snap' }));
  expect(log).toHaveBeenCalledWith(expect.stringContaining('no camera'));
  store.dispatch(AppActions.setQuickAction({ type: 'add.task' }));
  expect(handle).toHaveBeenLastCalledWith({ type: 'add.task' });
  expect(store.getState().app.quickAction).toBeNull();
});

// The numbers are running totals: 1 after the third message, and still 1 after the fourth. A test
// added before this one that sends messages could shift the count.
test('only the third message offers the voice shortcut', () => {
  const offer = jest.spyOn(siri, 'handleSiriTracking');
  const offered = [1, 2, 3, 4].map(() => {
    store.dispatch({ type: 'SEND_MESSAGE', message: { phoneNumber: '' } });
    return offer.mock.calls.length;
  });
  expect(offered).toEqual([0, 0, 1, 1]);
});

test('the stashed acceptance is sent with its version and goes even when that fails', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const send = jest.mocked(acceptTermsAndConditions).mockRejectedValue(new Error('offline'));
  store.dispatch(AppActions.stashTermsInfo({ hasAcceptedTOS: true }));
  store.dispatch(AppActions.updateAndClearStashedTermsInfo());
  // The rejection is handled asynchronously, so pending callbacks get a turn before the stash is
  // checked.
  await new Promise(process.nextTick);
  expect(send).toHaveBeenCalledWith(true, 'v20190723/OBL_TOS/PP/ORVA_TOU');
  expect(store.getState().app.stash).toBeUndefined();
});
