import { chromium, type Browser, type Page } from 'playwright-core';
import { signIn } from '../e2e/signIn.ts';
import { startService } from '../service/index.ts';
import { buildBundle } from '../scripts/build.ts';
import { findChromium } from '../scripts/chromium.ts';
import { compare, type Result } from './measure.ts';

type StoreControls = { orvaHost: { store: { dispatch: (action: object) => void } } };

const openPage = async (browser: Browser): Promise<Page> =>
  (await browser.newContext({ viewport: { width: 390, height: 844 } })).newPage();

/** From the request of the page until a text stands on it. */
async function timeToText(page: Page, url: string, text: string): Promise<number> {
  const start = performance.now();
  await page.goto(url, { waitUntil: 'commit' });
  await page.getByText(text, { exact: true }).first().waitFor();
  return performance.now() - start;
}

/** The same in a browser that knows nothing of the page yet. */
async function coldTimeToText(browser: Browser, url: string, text: string): Promise<number> {
  const page = await openPage(browser);
  const time = await timeToText(page, url, text);
  await page.context().close();
  return time;
}

/** A page whose next start leads to the tabs without a question. */
async function openSignedIn(browser: Browser, url: string): Promise<Page> {
  const page = await openPage(browser);
  await timeToText(page, url, 'Log in');
  await page.evaluate(() => {
    localStorage.setItem('orva.permissions', '{"notifications":"granted"}');
    (globalThis as unknown as StoreControls).orvaHost.store.dispatch({ type: 'PERMISSIONS_PRIMED' });
  });
  await signIn(page);
  await page.getByText('Tasks', { exact: true }).first().waitFor();
  return page;
}

export async function measureStartUp(): Promise<Result[]> {
  const app = await startService({ port: 0, staticFolder: buildBundle('web') });
  const empty = await startService({ port: 0, staticFolder: buildBundle('empty') });
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const cold = await compare(
      'first drawn screen against an empty page',
      2,
      7,
      () => coldTimeToText(browser, app.url, 'Log in'),
      () => coldTimeToText(browser, empty.url, 'Empty'),
    );
    const signedIn = await openSignedIn(browser, app.url);
    const blank = await openPage(browser);
    const warm = await compare(
      'tabs after a warm start against an empty page',
      2,
      7,
      async () => {
        // The start before this one is still fetching.
        await signedIn.waitForTimeout(1000);
        return timeToText(signedIn, app.url, 'Tasks');
      },
      () => timeToText(blank, empty.url, 'Empty'),
    );
    return [cold, warm];
  } finally {
    await browser.close();
    await Promise.all([app.close(), empty.close()]);
  }
}
