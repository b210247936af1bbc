/*
 * Runs the app from its welcome screen through sign-in, the tabs and sign-out, once for each
 * generation of the navigation, and then restarts a signed-in app under various conditions. Every
 * test opens a session of its own, since many of them change the service's accounts, tokens or
 * configuration. For restarts, the service or the page's routes are prepared first, and then the
 * page is loaded again, which makes the app start with what it has stored.
 */
import assert from 'node:assert/strict';
import { afterEach, beforeEach, describe, test } from 'node:test';
import type { Page } from 'playwright-core';
import { bakeryOf, open, type Session } from './harness.ts';
import { dispatch, drive, press, pressFab, signIn, tab, until } from './steps.ts';

const TAB = '[role=tab]';
const NEW_NAVIGATION = ['omob.8809.new.bottom.nav', 'omob.8772.pipeline.webview'];

let session: Session;
let page: Page;

// Runs before the beforeEach of the signed-in group, which needs the open page.
beforeEach(async () => {
  session = await open();
  page = session.page;
});
afterEach(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

const welcome = () => page.getByTestId('log-in-button').waitFor();

/** Restarts the app. The returned function lists the selectors that have been rendered at any moment since. */
async function restartWatching(selectors: string[]): Promise<() => Promise<string[]>> {
  // An init script runs on each load before the app's own scripts, so it misses nothing of the
  // restart. It has no effect on the page already open, hence the reload below.
  await page.addInitScript((wanted) => {
    const seen = new Set<string>();
    Object.assign(globalThis, { seen });
    // Looks after every batch of changes to the document, so an element that is removed again soon
    // afterwards is still recorded. A check at the end alone would miss it.
    new MutationObserver(() => {
      for (const selector of wanted) if (document.querySelector(selector)) seen.add(selector);
    }).observe(document, { childList: true, subtree: true });
  }, selectors);
  await page.reload();
  return () => page.evaluate(() => [...(globalThis as unknown as { seen: Set<string> }).seen]);
}

async function allowPermissions(): Promise<void> {
  await page.getByText('Allow access').waitFor();
  await session.shot('tour-permissions');
  await press(page, 'Continue');
  // A locator is looked up anew at each use, so the same one serves this prompt and the later one
  // for notifications.
  const allow = page.getByRole('alertdialog').getByRole('button', { name: 'Allow', exact: true });
  await allow.click();
  // The notification permission prompt appears some time after the tabs have opened.
  await page.addLocatorHandler(allow, () => allow.click(), { noWaitAfter: true });
}

/**
 * Waits rather than answering yes or no, and fails by timeout. Screens can have tabs of their own,
 * so one match among all selected tabs is enough; the text may contain more than the name.
 */
const isOpen = async (name: string) => {
  await page.waitForFunction(
    (text) =>
      [...document.querySelectorAll('[role=tab][aria-selected=true]')].some((element) =>
        element.textContent?.includes(text),
      ),
    name,
  );
};

describe('a tour through the app', () => {
  // The two generations differ in the third and fifth tabs. The flags alone switch between them.
  for (const [generation, flags, tabs] of [
    ['old', [], ['Comms', 'Contacts', 'Appointments', 'Tasks', 'Settings']],
    ['new', NEW_NAVIGATION, ['Comms', 'Contacts', 'Pipeline', 'Tasks', 'More']],
  ] as const) {
    test(`with the ${generation} navigation`, async () => {
      // The flags must be on the account before sign-in.
      session.service.state.accounts.get('harborbakery')!.details.featureFlags!.push(...flags);
      await welcome();
      await session.shot('tour-welcome');
      // The explainer of the appointments tab has tests of its own.
      await dispatch(page, { type: 'APP_FTU_APPOINTMENTS' });
      await signIn(page);
      await allowPermissions();

      await tab(page, 'Contacts').waitFor();
      // The last tab list is the bottom one; a screen above it may have another.
      const bottomTabs = await page.getByRole('tablist').last().getByRole('tab').allInnerTexts();
      assert.deepEqual(
        bottomTabs.map((text) => /[A-Z]\w+/.exec(text)?.[0]),
        tabs,
      );
      for (const name of tabs) {
        await tab(page, name).click();
        await isOpen(name);
        await session.shot(`tour-${generation}-${name.toLowerCase()}`);
      }

      await tab(page, 'Tasks').click();
      await pressFab(page);
      await page.getByRole('dialog').getByText('Add a task').click();
      // Lets the menu disappear first, so that the picture shows the editor alone.
      await page.getByRole('dialog').waitFor({ state: 'detached' });
      await session.shot(`tour-${generation}-modal`);
      await press(page, 'Cancel');
      await isOpen('Tasks');

      // Sign out is in the settings, which are the last tab in the old navigation and an entry
      // under More in the new one.
      await tab(page, tabs.at(-1)!).click();
      if (generation === 'new') await press(page, 'Settings');
      await press(page, 'Sign out');
      await welcome();
    });
  }
});

async function showContacts(): Promise<void> {
  await tab(page, 'Contacts').click();
  await page.getByTestId('Adele Dalton').waitFor();
}

describe('a start of a signed-in app', () => {
  beforeEach(async () => {
    await signIn(page);
    await allowPermissions();
    await tab(page, 'Contacts').waitFor();
  });

  test('shows the contacts while the service is silent, and fetches once it has answered', async () => {
    await showContacts();
    // Holds back the three start-up requests until answer() is called. The contacts must appear in
    // between, so they can't depend on those answers.
    const { promise: answered, resolve: answer } = Promise.withResolvers<void>();
    await page.route(/\/(access-token|experiments|remote-config)$/, async (route) => {
      await answered;
      await route.continue();
    });
    await page.reload();
    await showContacts();

    // Starts waiting before the answer is released, or a quick response could be missed.
    const fetched = page.waitForResponse((response) => response.url().endsWith('/graphql') && response.ok());
    answer();
    await fetched;
  });

  test('whose session the service refuses ends at the sign-in without showing the records', async () => {
    // The stored session can no longer be renewed, which the app finds out only on its next start.
    session.service.tokens.expireRefreshTokens();
    const drawn = await restartWatching([TAB]);
    await page.getByTestId('testid-email-input').waitFor();
    await session.shot('tour-refused');
    // An empty list means that the tab bar was not drawn even briefly before the sign-in appeared.
    assert.deepEqual(await drawn(), []);
  });

  test('by a link opens what the link names', async () => {
    await page.goto(`${session.service.url}/?link=orva://tasks`);
    await isOpen('Tasks');
    // No flags are set here, so this is the old navigation, where the link leads to the Settings
    // tab.
    await page.goto(`${session.service.url}/?link=orva://more/notifications`);
    await isOpen('Settings');
  });

  for (const [circumstance, fault] of [
    ['without a connection', { drop: true }],
    ['during an outage', { status: 503 }],
    ['behind a network that answers with a page of its own', { notJson: true }],
  ] as const) {
    test(`${circumstance} opens the phone's records, and what was written goes out once there is an answer`, async () => {
      // The contacts have to be on the phone before the fault begins, as the reload under it can
      // only show what is stored.
      await showContacts();
      session.service.control.fail(fault);
      await page.reload();
      await showContacts();
      const contacts = [{ givenName: 'Aaron', familyName: 'Aardal' }];
      // Written while the service gives no usable answer; the contact must show at once all the
      // same.
      await dispatch(page, { type: 'CREATE_OR_UPDATE_CONTACTS', contacts });
      await page.getByText('Aaron Aardal').waitFor();
      session.service.control.clear();
      // Switching the connection off and on tells the app that it may try again, now that the
      // fault is gone.
      await drive(page, 'network', 'setConnected', false);
      await drive(page, 'network', 'setConnected', true);
      const arrived = () =>
        [...bakeryOf(session.service).contacts.values()].filter(({ givenName }) => givenName === 'Aaron');
      await until('The upload', () => arrived().length);
      // Repeated attempts must not have created the contact twice.
      assert.equal(arrived().length, 1);
    });
  }

  test('that the service no longer answers can only be updated', async () => {
    // Higher than the version of the app under test, which makes the service refuse it.
    session.service.state.remoteConfig.minimumAndroidVersion = '99.0';
    // Test builds skip the version check, so patch the bundle to a release build.
    await page.route('**/index-*.js', async (route) => {
      const response = await route.fetch();
      const script = (await response.text()).replace(/buildTarget:\s*"dev"/, 'buildTarget:"release"');
      // Keeps the status and headers of the real response and exchanges only the script.
      await route.fulfill({ response, body: script });
    });
    // Restarts after both preparations, because the bundle and the configuration are read during
    // the start.
    const drawn = await restartWatching([TAB]);
    await page.getByText('App update required').waitFor();
    await session.shot('tour-unsupported-version');
    assert.deepEqual(await drawn(), []);
  });
});
