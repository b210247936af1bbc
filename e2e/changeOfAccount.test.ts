/*
 * Checks what a sign-out, a change of account and a failed start leave behind in the app. Each
 * test gets a fresh session, which the hooks put into the shared `session` and `page` and close
 * again afterwards. A test ends its first session in some way, goes through `reachWelcome`, and
 * signs in again.
 */
import assert from 'node:assert/strict';
import { afterEach, beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { open, type Session } from './harness.ts';
import {
  dispatch,
  drive,
  enterApp,
  getState,
  press,
  reach,
  readStoredState,
  signIn,
  until,
} from './steps.ts';

let session: Session;
let page: Page;

beforeEach(async () => {
  session = await open();
  page = session.page;
  await enterApp(page);
});

afterEach(async () => {
  // Closing comes first, so a page error that fails the assertion does not leave the session open.
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

/** The stored credentials open the sign-in form, whose back arrow leads to the welcome screen. */
async function reachWelcome(): Promise<void> {
  const logIn = page.getByTestId('log-in-button');
  await logIn.or(page.getByTestId('testid-email-input')).first().waitFor();
  await drive(page, 'navigation', 'navigate', 'standalone.welcome');
  await reach(page, 'standalone.welcome');
}

test('a sign-out closes an open sheet, and another account removes the notifications and the badge', async () => {
  const countNotifications = async () => (await drive<unknown[]>(page, 'notifications', 'getShown')).length;
  await drive(page, 'notifications', 'receive', { data: {}, notification: { title: 'Ada', body: 'Hello' } });
  await until('the notification', countNotifications);
  // The number serves as a marker: the last assertion only asks that it is gone, whatever count
  // the other account brings.
  await dispatch(page, { type: 'UPDATE_BADGE_COUNT', badgeCount: 77 });
  await page.getByRole('tab').filter({ hasText: 'Contacts' }).click();
  await page.getByTestId('Contact List Overflow').click();
  await page.getByText('Sort by').waitFor();

  await dispatch(page, { type: 'SESSION_LOGOUT' });
  await page.getByText('Sort by').waitFor({ state: 'detached' });
  await reachWelcome();
  await signIn(page, 'Harbor Catering');
  await until('the notification to go', async () => (await countNotifications()) === 0);
  assert.notEqual((await getState(page)).app.badgeCount, 77);
});

test('after a start that failed to load the account, the next sign-in opens the app', async () => {
  await dispatch(page, { type: 'CLEAR_ACCOUNT_DETAILS' });
  // The reload must not find the details in storage, or the app would have no need of the request
  // that is made to fail next.
  await until(
    'the details to leave the storage',
    async () => !(await readStoredState(page)).includes('editionName'),
  );
  session.service.control.fail({ path: '/graphql', contains: 'accountDetails', status: 500 });
  await page.reload();
  await page.getByText('Login unsuccessful').waitFor();
  await press(page, 'OK');
  await reachWelcome();

  // The failure stays in force until cleared, and would hit this sign-in too.
  session.service.control.clear();
  await signIn(page);
  await page.getByRole('tab').first().waitFor();
});
