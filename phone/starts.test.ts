/*
 * Checks how the app is left and recovered around its start, from a phone with no account. Exits
 * are counted through the recorded calls to Android's default back handler, so a press that the
 * app handles itself adds nothing.
 */
import assert from 'node:assert/strict';
import type * as AppScreens from '../src/navigation/appScreens.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { Phone } from './harness/Phone.ts';
import { phoneTest } from './harness/phoneTest.ts';
import { enterPassword, signIn } from './harness/signIn.ts';

const countExits = (phone: Phone) => phone.calls('DeviceEventManager.invokeDefaultBackPressHandler').length;

phoneTest('the back key leaves the app on the welcome screen', { account: null }, async (phone) => {
  await phone.tap('log-in-button');
  await phone.reach(RouteNames.SIGNING);
  await phone.pressBack();
  await phone.reach(RouteNames.WELCOME);
  assert.equal(countExits(phone), 0);
  await phone.pressBack();
  assert.equal(countExits(phone), 1);
});

phoneTest(
  'the back key on the accounts signs out, and none is left behind',
  { account: null },
  async (phone) => {
    await enterPassword(phone);
    // Lets the work that follows the sign-in settle before the back key is pressed.
    await phone.idle();
    await phone.pressBack();
    await phone.reach(RouteNames.WELCOME);
    assert.equal(phone.store.getState().session.isLoggedIn, false);
    await phone.pressBack();
    // Had the accounts screen stayed in the history, this press would lead there instead of
    // leaving the app.
    assert.deepEqual([phone.route, countExits(phone)], [RouteNames.WELCOME, 1]);
  },
);

phoneTest('a screen that fails to render shows a way back', { account: null }, async (phone) => {
  // Waits until the app is on screen before its modules are loaded and altered.
  await phone.find('log-in-button');
  const { modals } = phone.load<typeof AppScreens>('src/navigation/appScreens.ts').getScreens();
  // Replaced before the sign-in and before the modal opens, so the navigator picks up the failing
  // component.
  modals.find(({ name }) => name === Modals.EDIT_TASK)!.getComponent = () => () => {
    throw new phone.globals.Error('No such record');
  };
  await signIn(phone);
  phone.expectProblem(/console.error: .*No such record/);
  await phone.open(Modals.EDIT_TASK);
  await phone.find('Whoops...');
  // The component throws again, so the error screen must survive a retry and still offer the way
  // back.
  await phone.tap('Try again');
  await phone.tap('Go back');
  await phone.gone('Whoops...');
  await phone.find('testid-tasks-tab-id');
});
