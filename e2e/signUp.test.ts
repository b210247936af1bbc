/*
 * Takes one browser session through two refused sign-ups, one that succeeds, the setup of a phone
 * line, and a first text and call on it. The tests share the session and page opened once at the
 * start, and each begins on the screen where the one before it stopped, so they need their order
 * and cannot run alone. The helper steps drive the interface, while the assertions mostly read the
 * service's own state and its record of requests.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { Modals } from '../src/navigation/routes.ts';
import { open, type Session } from './harness.ts';
import {
  chooseVariant,
  claimFirstNumber,
  enterCode,
  enterCredentials,
  enterNames,
  field,
  newestAccount,
  PASSWORD,
  requestCode,
  see,
} from './signUpSteps.ts';
import { dispatch, drive, getState, press, readStoredState, tab, until, untilStill } from './steps.ts';

const EMAIL = 'noor@flowers.example';
/**
 * Ten digits without the country code, as typed into the form; the service keys its codes by the
 * number with a 1 in front.
 */
const MOBILE = '5035550199';

let session: Session;
let page: Page;

/**
 * Looks the account up at each call, because the last entry of the service's accounts is the new
 * user's only once provisioning has added it.
 */
const newAccount = () => newestAccount(session.service);
/**
 * Matches plain text in the request body, so an email address or the name of an operation both
 * work as a filter.
 */
const requestsWith = (text: string) =>
  session.service.control.requests.filter(({ body }) => body.includes(text));
const answerSignUps = (how: string) => session.service.play('Sign-ups are answered', { how });

async function dismissRefusal(message: string): Promise<void> {
  await see(page, message);
  await press(page, 'OK');
}

/** A new account has no refresh token, so after a restart its user signs in once. */
async function restartAndSignIn(): Promise<void> {
  // A reload in the middle of a transition could cut off what the last step set in motion, so the
  // page first has to stay unchanged for 300 ms, or 3 seconds go by.
  await untilStill(page);
  await page.reload();
  // The app may start on the welcome screen or directly on the log-in form. The visibility check
  // below does not wait, so one of the two must have appeared before it is asked.
  await page.getByTestId('log-in-button').or(page.getByTestId('testid-email-input')).first().waitFor();
  if (await page.getByTestId('log-in-button').isVisible()) await press(page, 'Log in');
  await page.getByTestId('testid-email-input').fill(EMAIL);
  await press(page, 'Submit email for Log In');
  await page.frameLocator('iframe').locator('#password').fill(PASSWORD);
  await page.frameLocator('iframe').locator('#btn-login').click();
}

before(async () => {
  session = await open({
    size: 1,
    // Pins both questions to a known variant, since the tests look for the industry wording and
    // for particular segment ids.
    prepare: (service) => {
      chooseVariant(service, 'Business Segmentation Screens', 'businessIndustry');
      chooseVariant(service, 'Personal Segmentation Screens', 'personalReason');
    },
  });
  page = session.page;
  await page.getByTestId('log-in-button').waitFor();
  await page.evaluate(() =>
    localStorage.setItem('orva.permissions', '{"notifications":"granted","contacts":"blocked"}'),
  );
  await dispatch(page, { type: 'PERMISSIONS_PRIMED' });
});
// Page errors are compared after closing, so one raised late in the session still fails the run.
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('a blank name is a missing name, and an address that has an account is refused', async () => {
  await enterCredentials(page, 'maya@harborbakery.example');
  await session.shot('sign-up-type');
  await press(page, 'Select Work');
  await field(page, 'First name').fill('  ');
  await field(page, 'Last name').fill('Lindqvist');
  // Two spaces fill the field without counting as a name, so the button stays disabled even though
  // the last name is given.
  assert.ok(await page.getByRole('button', { name: 'Continue' }).filter({ visible: true }).isDisabled());
  await field(page, 'First name').fill('Maya');
  await session.shot('sign-up-name');
  await press(page, 'Continue');
  await see(page, 'describes your industry');
  await session.shot('sign-up-question');
  await press(page, 'Skip');
  // The address is refused only after the question, not on the email form. Closing the alert must
  // lead back to the welcome screen, where the next test presses "Sign up".
  await dismissRefusal('Account already exists for this email');
});

test('a personal user gets the personal question, although the hidden page failed at first', async () => {
  answerSignUps('with 500');
  // Only the first request for the hidden page fails; later ones get through, so the refusal
  // expected below has to come from the sign-up itself.
  session.service.control.fail({ path: '/signup', status: 503, times: 1 });
  await enterCredentials(page, 'sam@home.example');
  await enterNames(page, 'Sam', 'Reyes');
  await page.getByTestId('profile-segment:privacy').click();
  await dismissRefusal('No accounts can be created at this time');
});

test('"Sign up" starts a sign-up also when the app opened on the log-in form', async () => {
  // The refused sign-ups left their credentials for the sign-in by fingerprint.
  await page.reload();
  // Leaves the log-in form for the welcome screen, where the credentials step expects its button.
  // The test ends at the choice of the profile type, which the next one continues from.
  await press(page, 'Go back');
  await enterCredentials(page, EMAIL);
});

test('one empty account is created with the business name, although only the push reports it', async () => {
  answerSignUps('by push only');
  await enterNames(page, ' Noor ', 'Haddad', 'Noor Flowers');
  // The double click tries to submit twice; the count of provisioning requests below must still be
  // one.
  await page.getByTestId('profile-segment:legal').dblclick();
  await see(page, 'Find a phone number');
  assert.equal(requestsWith(EMAIL).filter(({ path }) => path === '/provision').length, 1);
  // Polled, because the name may reach the account later than the next screen reaches the user.
  await until('the business name', () => newAccount().companyProfile.companyName === 'Noor Flowers');
  assert.deepEqual(
    [newAccount().contacts.size, newAccount().tasks.size, newAccount().milestone],
    [0, 0, 'isAppProvisioned'],
  );
  // The personal answer comes from Sam's refused sign-up: it outlived both the refusal and the
  // reload, and stands beside the business answer given here.
  assert.deepEqual((await getState(page)).app.profileSegments, [
    'business-industry:legal',
    'personal-reason:privacy',
  ]);
  assert.ok(!(await readStoredState(page)).includes(PASSWORD));
});

test('after a restart it goes on at the step that was reached', async () => {
  await restartAndSignIn();
  await claimFirstNumber(page, '503');
  await see(page, 'Enter your mobile number');

  await restartAndSignIn();
  await requestCode(page, MOBILE);
  await field(page, 'Enter code').waitFor();
});

test('the code can be sent again, and the new one opens the app', async () => {
  // Counts relative to what was sent before, so earlier requests for a code do not matter: with
  // one sent, the wait ends at two.
  const sent = requestsWith('addTrustedNumber').length;
  await page.getByText('Resend code').click();
  await until('the second code', () => requestsWith('addTrustedNumber').length === sent + 1);
  await untilStill(page);
  // The code is read from the account only now, after the second request, and looked up under
  // "15035550199".
  await enterCode(page, newAccount(), MOBILE);
  await tab(page, 'Comms').waitFor();
  await session.shot('sign-up-done');
});

test('the new line sends a text and places a call', async () => {
  await page.getByText('Send yourself a text').click();
  await page.getByTestId('message').filter({ visible: true }).fill('We are open');
  await page.getByTestId('conversationScreen.send').click();
  // The message is searched for in the service's conversations, which shows that it arrived there
  // and not merely on the screen.
  await until('the text', () =>
    JSON.stringify([...newAccount().conversations.values()]).includes('We are open'),
  );
  await untilStill(page);
  await drive(page, 'navigation', 'back');

  await drive(page, 'navigation', 'navigate', Modals.NEW_PHONE_CALL);
  // Each digit is a button of its own on the keypad, so the number takes ten presses.
  for (const key of '4155550123') await press(page, key);
  await press(page, 'Call');
  await page.getByText('Ok, got it').click();
  await press(page, 'Allow');
  await press(page, 'Answer');
  await press(page, 'Hang up');
  assert.equal(requestsWith('createOutboundCallRoute').length, 1);
});
