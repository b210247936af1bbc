import assert from 'node:assert/strict';
import { setTimeout as sleep } from 'node:timers/promises';
import type { Locator, Page } from 'playwright-core';
import type { RootState } from '../src/state/access.ts';

type Controls = Record<string, Record<string, (...args: unknown[]) => unknown> | undefined>;

export type Row = Record<string, string | number | boolean | null>;

export const OWNER = { email: 'maya@harborbakery.example', password: 'Fresh-bread-1' };

const POLL_MS = 100;

/** How long any step waits for its condition: enough for a busy machine. */
export const WAIT_LIMIT_MS = 60_000;

/**
 * Makes the page's locators skip screens that are covered or slide away, as those by role do anyway. Such screens
 * stay visible to the browser, so a test could fill in a form that was already closed.
 */
export function skipCoveredScreens(page: Page): Page {
  const uncovered = page.locator(':not([aria-hidden=true] *)');
  for (const name of ['getByLabel', 'getByPlaceholder', 'getByTestId', 'getByText'] as const) {
    const find: Page['getByText'] = page[name].bind(page);
    page[name] = (...args: Parameters<typeof find>) => find(...args).and(uncovered);
  }
  return page;
}

export const press = (page: Page, name: string): Promise<void> =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).click();

export const tab = (page: Page, name: string) => page.getByRole('tab').filter({ hasText: name });

/** Drags a list down by one of its first rows, far enough to refresh it. */
export async function pullToRefresh(page: Page, row: Locator): Promise<void> {
  await row.hover();
  const { x, y } = (await row.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x, y + 250, { steps: 5 });
  await page.mouse.up();
}

/** Calls a control of the browser's stand-in for a device service, or of the store. */
export async function drive<Result = unknown>(
  page: Page,
  module: string,
  control: string,
  ...args: unknown[]
): Promise<Result> {
  await page.waitForFunction((name) => (globalThis as { orvaHost?: Controls }).orvaHost?.[name], module);
  return page.evaluate(
    ([name, action, given]) =>
      (globalThis as unknown as { orvaHost: Controls }).orvaHost[name]![action](...given) as Result,
    [module, control, args] as const,
  );
}

export const dispatch = (page: Page, action: object) => drive(page, 'store', 'dispatch', action);

export const getState = (page: Page) => drive<RootState>(page, 'store', 'getState');

export const readRows = (page: Page, table: string) => drive<Row[]>(page, 'records', 'read', table);

/** The texts that a restart of the app reads its store from. */
export const readStoredState = (page: Page): Promise<string> =>
  page.evaluate(() =>
    Object.entries(localStorage)
      .filter(([key]) => key.startsWith('persist:root'))
      .join(),
  );

/** Polls until `read` gives something truthy, and returns that. */
export async function until<T>(
  what: string,
  read: () => T | Promise<T>,
  limitMs = WAIT_LIMIT_MS,
): Promise<NonNullable<T>> {
  for (const end = Date.now() + limitMs; ; await sleep(POLL_MS)) {
    const value = await read();
    if (value) return value;
    assert.ok(Date.now() < end, `${what} did not happen`);
  }
}

/** Refreshes the contacts until they are as wanted. The app ignores a refresh while another fetch runs. */
export const refreshContactsUntil = (page: Page, what: string, isWanted: (contacts: Row[]) => boolean) =>
  until(what, async () => {
    await dispatch(page, { type: 'REFRESH_CONTACTS' });
    return isWanted(await readRows(page, 'Contacts'));
  });

/** Waits until the route is the one on top and its screen is still. */
export async function reach(page: Page, route: string): Promise<void> {
  await until(`the route ${route}`, async () => (await drive(page, 'navigation', 'getRoute')) === route);
  await untilStill(page);
}

/** From the welcome screen through the service's own sign-in page into an account of the sample owner. */
export async function signIn(page: Page, account = 'Harbor Street Bakery'): Promise<void> {
  await press(page, 'Log in');
  await page.getByTestId('testid-email-input').fill(OWNER.email);
  await press(page, 'Submit email for Log In');
  const form = page.frameLocator('iframe');
  await form.locator('#password').fill(OWNER.password);
  await form.locator('#btn-login').click();
  await page.getByText(account).click();
}

/** Signs in past the permissions screen, up to the tabs. */
export async function enterApp(page: Page, account?: string): Promise<void> {
  await page.getByTestId('log-in-button').waitFor();
  // The stand-in for permissions is loaded only when first used, so this writes its storage.
  await page.evaluate(() => {
    const answers = JSON.parse(localStorage.getItem('orva.permissions') ?? '{}');
    localStorage.setItem(
      'orva.permissions',
      JSON.stringify({ notifications: 'granted', contacts: 'blocked', ...answers }),
    );
  });
  await dispatch(page, { type: 'PERMISSIONS_PRIMED' });
  await signIn(page, account);
  await page.getByRole('tab').first().waitFor();
}

/** Starts the app again on a phone with another language, such as "fr-FR". */
export async function setLanguage(page: Page, locale: string): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  const userAgent = await page.evaluate(() => navigator.userAgent);
  await devTools.send('Emulation.setUserAgentOverride', { userAgent, acceptLanguage: locale });
  await page.reload();
}

/** Resolves once the page has not changed for a moment. Endless animations, such as spinners, only delay it. */
export const untilStill = (page: Page): Promise<void> =>
  page.evaluate(
    async ([quietMs, limitMs]) => {
      await document.fonts.ready;
      let changedAt = performance.now();
      const end = changedAt + limitMs;
      const observer = new MutationObserver(() => (changedAt = performance.now()));
      observer.observe(document, { attributes: true, characterData: true, childList: true, subtree: true });
      while (performance.now() < Math.min(changedAt + quietMs, end)) await new Promise(requestAnimationFrame);
      observer.disconnect();
    },
    [300, 3000],
  );

/** Several tabs have this button, and while one of them slides away the browser still finds its own. */
export async function pressFab(page: Page): Promise<void> {
  await untilStill(page);
  await press(page, 'Fab');
}
