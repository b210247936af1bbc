/*
 * Walks through the settings screens of one signed-in session and checks them against the app's
 * state and the service's records. A test can start from any screen, because open goes back to the
 * settings hub before it follows its rows. Faults are set on the service to see that input
 * survives a failed request and is sent once. The deletion of the account comes last, since it
 * ends the session that the other tests need.
 */
import assert from 'node:assert/strict';
import { join } from 'node:path';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ROOT } from '../scripts/build.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { drive, getState, OWNER, press, until, untilStill } from './steps.ts';

let session: Session;
let page: Page;

const { seeSnackbar, text } = controlsOf(() => page);
/**
 * Looks the record up on each call, so it can be polled; undefined as long as the service has
 * none.
 */
const profile = () => session.service.state.profiles.get('maya@harborbakery.example');

/** From the settings hub through these rows. */
async function open(...rows: string[]): Promise<void> {
  await drive(page, 'navigation', 'navigate', 'settings');
  for (const row of rows) {
    // A click waits for the previous screen to come to rest, so it doesn't land on a row that is
    // still moving.
    await untilStill(page);
    await text(row).click();
  }
}

before(async () => {
  session = await openSignedIn({ flags: ['zelo.devtools.enabled'], size: 10 });
  page = session.page;
});
afterEach(() => session.service.control.clear());
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('the profile is edited with a photo; a wrong address blocks Save, and a failed save can be repeated', async () => {
  await open('My profile');
  await session.shot('settings-profile');
  await press(page, 'Edit');
  await page.getByTestId('title').fill('Head baker');
  await page.getByTestId('companyProfile.email').fill('hello@');
  // Leaving the field brings up the message about the address.
  await page.getByTestId('companyProfile.email').blur();
  await text('Please enter a valid email address').waitFor();
  assert.ok(await page.getByRole('button', { name: 'Save' }).isDisabled());
  await session.shot('settings-profile-invalid');
  await page.getByTestId('companyProfile.email').fill('orders@harborbakery.example');
  await page.getByRole('textbox', { name: 'Address 2' }).fill('Unit 4');
  await session.shot('settings-profile-address');

  await text('Edit').click();
  // The wait is set up before the click that opens the chooser, or the event could be missed.
  const chooser = page.waitForEvent('filechooser');
  await text('Choose from image library').click();
  await (await chooser).setFiles(join(ROOT, 'service/media/bread.jpg'));
  await text('Take a photo').waitFor({ state: 'hidden' });
  await session.shot('settings-profile-editor');

  // Fails a single time, so "Try again" sends the same edits to a working service.
  session.service.control.fail({ contains: 'UpdateUserProfile', errorStatus: 500, times: 1 });
  await press(page, 'Save');
  await seeSnackbar('Your profile could not be saved.');
  await text('Try again').click();
  assert.equal((await until('the update', profile)).title, 'Head baker');
  assert.ok(profile()?.emailSignatureURL);
  const { address2, email, region } = bakeryOf(session.service).companyProfile;
  // The region wasn't edited here, so it shows that saving keeps the fields that were left alone.
  assert.deepEqual([address2, email, region], ['Unit 4', 'orders@harborbakery.example', 'OR']);
  await text('Head baker').waitFor();
  await session.shot('settings-profile-saved');
});

test('failed feedback is reported after the thanks and kept; it is then sent once, with the device', async () => {
  session.service.control.fail({ contains: 'submitFeedback', errorStatus: 500, times: 1 });
  await open('Give feedback');
  await page.getByTestId('share-feedback-form').fill('More cake, please');
  await press(page, 'Done');
  await until('the failure', async () => (await getState(page)).feedback.errors);
  // The app knows of the failure by now, but its snackbar must hold back until the thanks are
  // closed. count doesn't wait, so it reads this very moment.
  assert.equal(
    await page
      .getByTestId('snackbar')
      .getByText(/feedback/i)
      .count(),
    0,
  );
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await page
    .getByTestId('snackbar')
    .getByText(/feedback/i)
    .waitFor();

  await open('Give feedback');
  await session.shot('settings-feedback');
  // The text isn't filled in again: what is sent is what the form kept after the failure. The
  // double click must still leave one entry at the service.
  await page.getByRole('button', { name: 'Done' }).dblclick();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  const { feedback } = bakeryOf(session.service);
  await until('the feedback', () => feedback.length);
  assert.deepEqual(
    feedback.map(({ os, text: sent }) => [os, sent]),
    [['android - 34', 'More cake, please']],
  );
});

test('the pages that links and other editions lead to', async () => {
  for (const [route, shown] of [
    ['more.share.orva', 'Share via Orva text'],
    ['more.desktop.access', 'Get desktop access'],
    ['more.messaging.settings', 'Auto-replies'],
  ]) {
    await drive(page, 'navigation', 'navigate', route);
    await text(shown).waitFor();
    await session.shot(`settings-${route}`);
  }
  // Goes on from the messaging settings, the last page that the loop opened.
  await text('Auto-replies').click();
  await page.getByTestId('edit-nightly-snooze-auto-reply').waitFor();
});

test('flags and experiments are overridden, and the log is filtered', async () => {
  await open('Developer Tools', 'Feature Flags', 'omob.smart.messaging.enabled');
  // Reads the flags from the app's state, not from the screen.
  const hasFlag = async () =>
    (await getState(page)).accountDetails.featureFlags?.includes('omob.smart.messaging.enabled');
  assert.ok(await hasFlag());
  await session.shot('settings-flags');
  await press(page, 'Reset feature flags');
  await until('the reset', async () => !(await hasFlag()));

  await open('Developer Tools', 'Experiments', 'businessAge');
  // The reload shows that the choice outlives a restart. The tabs are awaited next, because the
  // app has to be up before it can navigate.
  await page.reload();
  await page.getByRole('tab').first().waitFor();
  await open('Developer Tools', 'Experiments');
  await page.getByRole('radio', { name: 'businessAge', checked: true }).waitFor();
  await session.shot('settings-experiments');

  await open('Developer Tools', 'Metadata');
  // Accepts 10 to 19 contacts; the session was opened with a size of 10.
  await page.getByText(/^Contacts count: 1\d$/).waitFor();
  await session.shot('settings-metadata');

  // Only the second entry holds "status", and only as a key in an object. The filter STATUS must
  // therefore search the data too and ignore case.
  for (const data of [['First'], ['Second', { status: 409 }]]) {
    await drive(page, 'store', 'dispatch', {
      type: 'LOG',
      // The log shows local times.
      log: { date: new Date(2024, 2, 3, 16, 5, 6).toISOString(), level: 'warn', data },
    });
  }
  await open('Developer Tools');
  await session.shot('settings-developer-tools');
  await text('Logs').click();
  await page.getByPlaceholder('Filter').fill('STATUS');
  await text('First').waitFor({ state: 'hidden' });
  // Month 2 is March, since months count from zero. The pattern fixes the 3rd and the seconds, 06,
  // but leaves hour and minutes open.
  await page.getByText(/^\[Mar \drd 2024, \d+:\d\d:06 .m\] warn$/).waitFor();
  await session.shot('settings-log');
});

test('a ping arrives over the WebSocket', async () => {
  await open('Developer Tools', 'Functions', 'Listen for Ping and show Snackbar');
  await session.shot('settings-functions');
  // emit reports whether anyone listens, so it is repeated until the subscription is in place; a
  // single early ping would be lost.
  await until('the subscription', () => bakeryOf(session.service).writes.emit('ping', 'Hello'));
  await seeSnackbar('Ping Subscription: Hello');
});

test('the stored state holds no token or password', async () => {
  const { token } = (await getState(page)).session;
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  // Proves that the state has been stored at all; with an empty storage the checks below would
  // pass without meaning anything.
  assert.ok(stored.includes('harborbakery'));
  assert.ok(!stored.includes(token!) && !stored.includes(OWNER.password));
});

test('an administrator deletes the account and is signed out', async () => {
  await open('About', 'Delete account');
  const button = page.getByRole('button', { name: 'Yes, delete my account' });
  // The button stays disabled until the word is typed. "Delete" is enough, although the label
  // shows capitals.
  assert.ok(await button.isDisabled());
  await page.getByRole('textbox', { name: /Type DELETE/ }).fill('Delete');
  await session.shot('settings-delete');
  await button.click();
  await page.getByTestId('log-in-button').waitFor();
  // The log-in button alone would only prove a sign-out; this checks that the service has dropped
  // the account.
  assert.equal(session.service.state.accounts.has('harborbakery'), false);
});
