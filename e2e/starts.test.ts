/*
 * Kills and restarts the app at successive points of a sign-in and checks which screen the next
 * start leads to, then covers a failed account list, a hanging service and a slow sign-out. Each
 * test has its own session, opened before it and closed after it. Delays on the service hold the
 * app at a chosen step, and the stored state is polled so that a kill comes only after that step
 * was saved.
 */
import assert from 'node:assert/strict';
import { afterEach, beforeEach, test } from 'node:test';
import { open, type Session } from './harness.ts';
import { enterApp, OWNER, press, readStoredState, tab, until } from './steps.ts';

let session: Session;

beforeEach(async () => {
  session = await open();
});
afterEach(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

/**
 * Asks the session for its page at each use, because the session is replaced before each test.
 */
const page = () => session.page;
const see = (text: string) => page().getByText(text).first().waitFor();
const passwordField = () => page().frameLocator('iframe').locator('#password');
const tabs = () => page().getByRole('tab').first().waitFor();

/**
 * Fills in the address without submitting it, so the app can be killed with the form half done;
 * the password step below submits it first.
 */
async function enterEmail(): Promise<void> {
  await press(page(), 'Log in');
  await page().getByTestId('testid-email-input').fill(OWNER.email);
}

async function enterPassword(): Promise<void> {
  await press(page(), 'Submit email for Log In');
  await passwordField().fill(OWNER.password);
  await page().frameLocator('iframe').locator('#btn-login').click();
}

/**
 * Looks for a fragment of the persisted text, such as "isLoggedIn":true, and polls because the
 * store may be written some time after the screen changes.
 */
const untilStored = (part: string) =>
  until(`${part} in the storage`, async () => (await readStoredState(page())).includes(part));

test('killed at any step from the welcome screen to the tabs, the next start leads on', async () => {
  const { control } = session.service;
  await see('Log in');
  await session.killAndRestart();
  await enterEmail();
  await session.killAndRestart();
  await enterEmail();
  await press(page(), 'Submit email for Log In');
  await passwordField().waitFor();
  await session.killAndRestart();

  // Only the first request for the list hangs. The restart sends another, which is answered, so
  // the accounts appear without a second sign-in.
  control.fail({ path: '/graphql', contains: 'accountList', delayMs: 60_000, times: 1 });
  await enterEmail();
  await enterPassword();
  await until('the request', () => control.requests.some(({ body }) => body.includes('accountList')));
  // The request alone is not enough: a kill before the login is stored would send the next start
  // back to the beginning.
  await untilStored('"isLoggedIn":true');
  await session.killAndRestart();
  await see('Harbor Street Bakery');
  await session.shot('start-accounts');
  await session.killAndRestart();

  // No number of times is given here, so the request made after the restart hangs too and the
  // loading screen can be seen.
  control.fail({ path: '/graphql', contains: 'accountDetails', delayMs: 60_000 });
  await page().getByText('Harbor Street Bakery').click();
  await untilStored('"appId":"harborbakery"');
  await session.killAndRestart();
  await page().getByTestId('loading').waitFor();
  control.clear();
  await session.killAndRestart();

  // The permission screen must come back after a kill, since nothing has been answered yet; once
  // access is allowed, the last restart goes straight to the tabs.
  await see('Allow access');
  await session.killAndRestart();
  await press(page(), 'Continue');
  await page().getByRole('alertdialog').getByRole('button', { name: 'Allow', exact: true }).click();
  await tabs();
  await session.killAndRestart();
  await tabs();
});

test('a list of accounts that failed once is asked for at the next start', async () => {
  session.service.control.fail({ path: '/graphql', contains: 'accountList', errorStatus: 500, times: 1 });
  await enterEmail();
  await enterPassword();
  await see('Login unsuccessful');
  // The alert reports a failed login, yet the sign-in itself was kept: the restart shows the
  // accounts without asking for the password.
  await session.killAndRestart();
  await see('Harbor Street Bakery');
  await press(page(), 'Cancel');
  await see('Log in');
});

test('the first start shows the splash while the service hangs', async () => {
  // With no path given the delay applies to all requests. The splash has 3 seconds to appear, far
  // less than the 60 that an answer would take.
  session.service.control.fail({ delayMs: 60_000 });
  await session.killAndRestart();
  await page().getByTestId('bootstrap').waitFor({ timeout: 3000 });
  await session.shot('start-splash');
  session.service.control.clear();
  await see('Log in');
});

test('a sign-out leaves the tabs at once, also when the service is slow', async () => {
  await enterApp(page());
  // Holds back the removal of the device for a minute, while the splash must replace the tabs
  // within 1.5 seconds; the sign-out therefore cannot wait for that answer.
  session.service.control.fail({ path: '/graphql', contains: 'removeDevice', delayMs: 60_000 });
  await tab(page(), 'Settings').click();
  await press(page(), 'Sign out');
  await page().getByTestId('bootstrap').waitFor({ timeout: 1500 });
  await page().getByTestId('log-in-button').or(page().getByTestId('testid-email-input')).first().waitFor();
});
