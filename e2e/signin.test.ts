/*
 * Signs sample users in through the email form, the service's page in an iframe and the touch
 * prompt, and checks what the app shows, stores and asks of the service. The first group opens a
 * new session for each test, so its tests are independent. The second shares one session to
 * explain failures: each test has to end on the email form for the next to start there, and the
 * last one signs in for good. Faults are set on the service's control, and the app's own state and
 * storage are read through the driver.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, describe, test } from 'node:test';
import type { Page } from 'playwright-core';
import type { Fault } from '../service/control.ts';
import { open, type Session } from './harness.ts';
import { drive, getState, press } from './steps.ts';

const MAYA = { email: 'maya@harborbakery.example', password: 'Fresh-bread-1' };
/**
 * Tom goes from his password straight to the tabs, while Maya has to pick one of two accounts
 * first.
 */
const TOM = { email: 'tom@harborbakery.example', password: 'Fresh-bread-2' };

let session: Session;
let page: Page;

/**
 * Replaces the shared session and page, so it must finish before any helper below is used.
 */
async function start(): Promise<void> {
  session = await open();
  page = session.page;
  // The permission prompts have their own tests.
  await drive(page, 'store', 'dispatch', { type: 'PERMISSIONS_PRIMED' });
  await page.evaluate(() =>
    localStorage.setItem('orva.permissions', '{"notifications":"granted","contacts":"blocked"}'),
  );
}

/**
 * Closes first, so errors that surface during the shutdown are compared as well.
 */
async function end(): Promise<void> {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
}

/**
 * These locators are functions because the page variable gets a new value with each session; a
 * locator stored once would stay bound to a closed page.
 */
const emailField = () => page.getByTestId('testid-email-input');
const signInPage = () => page.frameLocator('iframe');
const systemDialog = () => page.getByRole('alertdialog');
const tabs = () => page.getByRole('tablist').first();

async function enterEmail(email: string): Promise<void> {
  await emailField().fill(email);
  await press(page, 'Submit email for Log In');
}

/**
 * Needs the service's page to be open already. After a failed touch sign-in it is used without
 * entering the email again.
 */
async function enterPassword(password: string): Promise<void> {
  await signInPage().locator('#password').fill(password);
  await signInPage().locator('#btn-login').click();
}

async function signInWithTouch(): Promise<void> {
  await press(page, 'Login with biometrics');
  await systemDialog().getByRole('button', { name: 'Touch the sensor' }).click();
}

/**
 * The click names no button, so it works only for alerts with exactly one. The count does not
 * wait, which means the alert has to be gone as soon as the click returns.
 */
async function closeAlert(title: string): Promise<void> {
  await systemDialog().getByText(title).waitFor();
  await systemDialog().getByRole('button').click();
  assert.equal(await systemDialog().count(), 0);
}

/**
 * Signs out through the store rather than the settings screen, then waits for the welcome screen
 * so that a following reload does not interrupt it.
 */
const signOut = async () => {
  await drive(page, 'store', 'dispatch', { type: 'SESSION_LOGOUT' });
  await page.getByTestId('log-in-button').waitFor();
};

describe('signing in', () => {
  beforeEach(start);
  afterEach(end);

  test('leads to one of two accounts, lasts over a reload and leaves nothing behind', async () => {
    // Refers to the service's live map, so the checks below see devices come and go without
    // fetching it again.
    const { devices } = session.service.state;
    await press(page, 'Log in');
    await enterEmail(MAYA.email);
    await enterPassword(MAYA.password);
    await page.getByText('Harbor Street Bakery').click();
    await tabs().waitFor();

    await page.reload();
    // Tabs without another sign-in show that the session survived the reload; the single device
    // entry shows that it was not registered twice.
    await tabs().waitFor();
    assert.deepEqual([...devices.values()], [MAYA.email]);

    await signOut();
    await page.getByRole('button', { name: 'Sign up' }).waitFor();
    // Signing out must also unregister the device at the service, not just clear the app's own
    // state.
    assert.equal(devices.size, 0);
    const state = await getState(page);
    const { account, fcmToken, isLoggedIn, token } = state.session!;
    assert.deepEqual(
      [account, fcmToken, isLoggedIn, token, state.accountDetails!.featureFlags],
      [null, null, false, null, null],
    );
    // Only the credentials for biometric sign-in remain.
    assert.deepEqual(await drive(page, 'secureStorage', 'listServices'), ['credentials.default']);

    // The next start opens on the email form, not on the welcome screen that the sign-out itself
    // ended on.
    await page.reload();
    await emailField().waitFor();
  });

  test('takes one touch the second time, whatever signs the password holds', async () => {
    // In effect the password holds both kinds of quotes, one backslash, a closing script tag, a
    // literal ${d}, an accented letter and a line separator. Each could break a value that is
    // pasted unescaped into a script or a page.
    const password = `"a'b\\c</script>\${d}é\u2028`;
    session.service.state.users.find(({ email }) => email === TOM.email)!.password = password;
    await press(page, 'Log in');
    await enterEmail(TOM.email);
    await enterPassword(password);
    await tabs().waitFor();
    // The sensor is switched on while the user is still signed in, before the sign-out and the
    // restart that offers the touch.
    await drive(page, 'biometrics', 'setSensor', 'biometrics');
    await signOut();

    await page.reload();
    await page.getByText('Welcome back').waitFor();
    await press(page, 'Login with biometrics');
    await systemDialog().getByText(`Sign in with ${TOM.email}`).waitFor();
    await systemDialog().getByRole('button', { name: 'Touch the sensor' }).click();
    await tabs().waitFor();
  });

  test('with a stored password that no longer fits tries it once and forgets it', async () => {
    const { control, state } = session.service;
    await press(page, 'Log in');
    await enterEmail(TOM.email);
    await enterPassword(TOM.password);
    await tabs().waitFor();
    await drive(page, 'biometrics', 'setSensor', 'biometrics');
    await signOut();
    // Changes the password at the service only, so the one in the phone's secure storage is now
    // out of date.
    state.users.find(({ email }) => email === TOM.email)!.password = 'Fresh-bread-9';
    // Starts the record of requests afresh, so the count below covers the touch sign-in and not
    // the one typed above.
    control.clear();

    await page.reload();
    await signInWithTouch();
    await closeAlert('Login unsuccessful');
    // One attempt and no more: repeating a password that was refused could lock a real account.
    assert.equal(
      control.requests.filter(({ method, path }) => method === 'POST' && path === '/sign-in').length,
      1,
    );
    assert.deepEqual(await drive(page, 'secureStorage', 'listServices'), []);

    // Only the password is entered, because closing the alert leaves the service's page open. The
    // touch sign-in that follows works only if this new password was stored in place of the old
    // one.
    await enterPassword('Fresh-bread-9');
    await tabs().waitFor();
    await signOut();
    await page.reload();
    await signInWithTouch();
    await tabs().waitFor();
  });

  test('needs no more than the keyboard', async () => {
    const typePassword = async (password: string) => {
      // Typed keys go to whatever has the focus, so this waits for the page to focus its password
      // field by itself; nothing here clicks it.
      await signInPage().locator('#password:focus').waitFor();
      await page.keyboard.type(password);
      await page.keyboard.press('Enter');
    };
    await page.getByTestId('log-in-button').press('Enter');
    await emailField().fill('lena@harborbakery.example');
    await emailField().press('Enter');
    await typePassword('Fresh-bread-3');
    await systemDialog().getByText('Account locked').waitFor();
    // Escape, even twice, must not dismiss the alert, while a single Enter does.
    await page.keyboard.press('Escape');
    await page.keyboard.press('Escape');
    assert.equal(await systemDialog().count(), 1);
    await page.keyboard.press('Enter');
    assert.equal(await systemDialog().count(), 0);

    await emailField().fill(TOM.email);
    await emailField().press('Enter');
    await typePassword(TOM.password);
    await tabs().waitFor();
  });

  test('turns an account without app access away and signs out, each time', async () => {
    await press(page, 'Log in');
    // The second round shows that the first left nothing behind that would change the outcome.
    for (let time = 1; time <= 2; time += 1) {
      await enterEmail('iris@oldmill.example');
      await enterPassword('Fresh-bread-5');
      await page.getByText('Please try logging in to the Heritage app.').waitFor();
      // The loading screen's services also request the account; that must not raise an alert.
      await drive(page, 'store', 'dispatch', { type: 'LOAD_ACCOUNT_DETAILS' });
      // An alert that should not appear gives nothing to wait for, so the test allows the
      // requested account 1.5 seconds to cause one.
      await page.waitForTimeout(1500);
      assert.equal(await systemDialog().count(), 0);
      await press(page, 'Close');
      // Opens the form again, since the next round begins by filling in the email.
      await page.getByTestId('log-in-button').click();
      assert.equal((await getState(page)).session!.isLoggedIn, false);
    }
  });
});

describe('a sign-in that fails', () => {
  before(async () => {
    await start();
    await press(page, 'Log in');
  });
  after(end);
  // A fault set without a number of times stays in force, so it would otherwise spill over into
  // the next test.
  beforeEach(() => session.service.control.clear());

  test('says so in the page for a wrong password, and goes on with the right one', async () => {
    await enterEmail(MAYA.email);
    await enterPassword('wrong');
    // A wrong password is reported inside the service's own page, so there is no alert to close,
    // and "Go back" returns to the form.
    await signInPage().getByText('The email address or the password is not right.').waitFor();
    await press(page, 'Go back');
    await emailField().waitFor();
  });

  for (const [name, user, title] of [
    ['a locked account', { email: 'lena@harborbakery.example', password: 'Fresh-bread-3' }, 'Account locked'],
    [
      'an expired password',
      { email: 'raj@harborbakery.example', password: 'Fresh-bread-4' },
      'Password expired',
    ],
  ] as const) {
    test(`explains ${name}`, async () => {
      await enterEmail(user.email);
      await enterPassword(user.password);
      await closeAlert(title);
      // The expired password leaves the user on a further page after the alert, whereas the locked
      // account is back at the form already.
      if (title === 'Password expired') await press(page, 'Go back');
      await emailField().waitFor();
    });
  }

  test('asks for a connection while the phone has none', async () => {
    await drive(page, 'network', 'setConnected', false);
    await enterEmail(MAYA.email);
    await page.getByText('Please connect to the internet and try again.').waitFor();
    // Called without a value this restores the connection, which the remaining tests of the shared
    // session depend on.
    await drive(page, 'network', 'setConnected');
  });

  // The last value tells whether the fault strikes after the password page. Faults on /authorize
  // and /sign-in stop the user before it, so waiting for the password field there would never
  // succeed; the code and the account list are requested only afterwards.
  const faults: [name: string, fault: Fault, needsPassword: boolean][] = [
    ['no way to the service', { path: '/authorize', drop: true }, false],
    ['a page of the network in place of the service', { path: '/authorize', notJson: true }, false],
    ['no sign-in page', { path: '/sign-in', drop: true }, false],
    ['no answer to the code', { path: '/access-token', drop: true }, true],
    ['an answer to the code that is no JSON', { path: '/access-token', notJson: true }, true],
    ['a refused code', { path: '/access-token', status: 400 }, true],
    ['no list of accounts', { path: '/graphql', contains: 'accountList', errorStatus: 500 }, true],
  ];
  for (const [name, fault, needsPassword] of faults) {
    test(`explains ${name} and leads back to the form`, async () => {
      session.service.control.fail(fault);
      await enterEmail(MAYA.email);
      if (needsPassword) await enterPassword(MAYA.password);
      await closeAlert('Login unsuccessful');
      await emailField().waitFor();
    });
  }

  test('is over once the service answers again, however slowly', async () => {
    const { promise: isSeen, resolve: answer } = Promise.withResolvers<void>();
    // The answer to /authorize is held until the promise resolves, which happens only after the
    // progress bar was seen. A fixed delay could end before the check or slow the test down.
    session.service.control.fail({ path: '/authorize', until: isSeen });
    await enterEmail(TOM.email);
    await page.getByRole('progressbar').first().waitFor();
    answer();
    await enterPassword(TOM.password);
    // Ends signed in and not on the form, so a test added after this one would not find its
    // starting point.
    await tabs().waitFor();
  });
});
