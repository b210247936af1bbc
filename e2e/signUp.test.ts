import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { Modals } from '../src/navigation/routes.ts';
import { open, type Session } from './harness.ts';
import { dispatch, drive, getState, press, tab, until, untilStill } from './steps.ts';

const EMAIL = 'noor@flowers.example';
const PASSWORD = 'Tulips-42';

let session: Session;
let page: Page;

const see = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).last().waitFor();
const field = (name: string) => page.getByRole('textbox', { name }).filter({ visible: true });
const newAccount = () => [...session.service.state.accounts.values()].at(-1)!;

async function enterSignUp(email: string): Promise<void> {
  await press(page, 'Sign up');
  await page.getByTestId('testid-email-input').fill(email);
  await page.getByRole('button', { name: /Submit email/ }).click();
  await page.getByTestId('create-password-input').fill(PASSWORD);
  await press(page, 'Continue');
  await page.getByTestId('terms-dialog:agree').click();
  await see('use Orva for?');
  await session.shot('sign-up-type');
  await press(page, 'Select Work');
  await field('First name').fill('  ');
  await field('Last name').fill('Haddad');
  assert.ok(await page.getByRole('button', { name: 'Continue' }).filter({ visible: true }).isDisabled());
  await field('First name').fill(' Noor ');
  await field('Business name').fill('Noor Flowers');
  await session.shot('sign-up-name');
  await press(page, 'Continue');
  await see('describes your industry');
  await session.shot('sign-up-question');
}

/** A new account has no refresh token, so after a restart its user signs in once. */
async function restartAndSignIn(): Promise<void> {
  await untilStill(page);
  await page.reload();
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
    prepare: ({ state }) =>
      state.experiments.push({
        name: 'Business Segmentation Screens',
        variants: ['directToProvisioning', 'businessIndustry'],
        experimentVariant: 1,
        enabled: true,
        version: 2,
      }),
  });
  page = session.page;
  await page.getByTestId('log-in-button').waitFor();
  await page.evaluate(() =>
    localStorage.setItem('orva.permissions', '{"notifications":"granted","contacts":"blocked"}'),
  );
  await dispatch(page, { type: 'PERMISSIONS_PRIMED' });
});
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('an address that has an account is refused', async () => {
  await enterSignUp('maya@harborbakery.example');
  await press(page, 'Skip');
  await see('Account already exists for this email');
  await press(page, 'OK');
});

test('one empty account is created with the business name, although only the push reports it', async () => {
  session.service.play('Sign-ups are answered', { how: 'by push only' });
  await enterSignUp(EMAIL);
  await page.getByTestId('profile-segment:legal').dblclick();
  await see('Find a phone number');
  assert.equal(
    session.service.control.requests.filter(({ path, body }) => path === '/provision' && body.includes(EMAIL))
      .length,
    1,
  );
  await until('the business name', () => newAccount().companyProfile.companyName === 'Noor Flowers');
  assert.deepEqual(
    [newAccount().contacts.size, newAccount().tasks.size, newAccount().milestone],
    [0, 0, 'isAppProvisioned'],
  );
  assert.deepEqual((await getState(page)).app.profileSegments, ['business-industry:legal']);
  assert.ok(!(await page.evaluate(() => localStorage.getItem('persist:root')))!.includes(PASSWORD));
});

test('after a restart it goes on at the step that was reached', async () => {
  await restartAndSignIn();
  await field('Search local area codes').fill('503');
  await press(page, 'Continue');
  await page.getByRole('radio').filter({ visible: true }).first().click();
  await press(page, 'Confirm my number');
  await see('Enter your mobile number');

  await restartAndSignIn();
  await field('Mobile number').fill('5035550199');
  await press(page, 'Send code');
  await field('Enter code').waitFor();
  await field('Enter code').fill(newAccount().verificationCodes.get('15035550199')!);
  await press(page, "Let's go");
  await tab(page, 'Comms').waitFor();
  await session.shot('sign-up-done');
});

test('the new line sends a text and places a call', async () => {
  await page.getByText('Send yourself a text').click();
  await page.getByTestId('message').filter({ visible: true }).fill('We are open');
  await page.getByTestId('conversationScreen.send').click();
  await until('the text', () =>
    JSON.stringify([...newAccount().conversations.values()]).includes('We are open'),
  );
  await untilStill(page);
  await drive(page, 'navigation', 'back');

  await drive(page, 'navigation', 'navigate', Modals.NEW_PHONE_CALL);
  for (const key of '4155550123') await press(page, key);
  await press(page, 'Call');
  await page.getByText('Ok, got it').click();
  await press(page, 'Allow');
  await press(page, 'Answer');
  await press(page, 'Hang up');
  assert.ok(session.service.control.requests.some(({ body }) => body.includes('createOutboundCallRoute')));
});
