import { chromium, type Browser, type Page } from 'playwright-core';
import { signIn } from '../e2e/signIn.ts';
import { startService } from '../service/index.ts';
import { buildBundle } from '../scripts/build.ts';
import { findChromium } from '../scripts/chromium.ts';
import { compare, type Result } from './measure.ts';

type StoreControls = { orvaHost: { store: { dispatch: (action: object) => void } } };

type Watched = { drawnAt?: number };

const openPage = async (browser: Browser): Promise<Page> =>
  (await browser.newContext({ viewport: { width: 390, height: 844 } })).newPage();

/** Notes in the page itself when a text has been drawn: asking from outside comes up to half a second late. */
const watchFor = (page: Page, text: string) =>
  page.addInitScript((wanted) => {
    const observer = new MutationObserver(() => {
      if (!document.body?.textContent?.includes(wanted)) return;
      observer.disconnect();
      requestAnimationFrame(() => {
        (globalThis as Watched).drawnAt = performance.now();
      });
    });
    observer.observe(document, { childList: true, subtree: true, characterData: true });
  }, text);

/** From the request of the page until the text that is watched for stands on it. */
async function timeToText(page: Page, url: string): Promise<number> {
  await page.goto(url, { waitUntil: 'commit' });
  const drawn = await page.waitForFunction(() => (globalThis as Watched).drawnAt);
  return (await drawn.jsonValue())!;
}

/** The same in a browser that knows nothing of the page yet. */
async function coldTimeToText(browser: Browser, url: string, text: string): Promise<number> {
  const page = await openPage(browser);
  await watchFor(page, text);
  const time = await timeToText(page, url);
  await page.context().close();
  return time;
}

/** A page whose next start leads to the tabs without a question. */
async function openSignedIn(browser: Browser, url: string): Promise<Page> {
  const page = await openPage(browser);
  await page.goto(url);
  await page.getByText('Log in', { exact: true }).waitFor();
  await page.evaluate(() => {
    localStorage.setItem('orva.permissions', '{"notifications":"granted"}');
    (globalThis as unknown as StoreControls).orvaHost.store.dispatch({ type: 'PERMISSIONS_PRIMED' });
  });
  await signIn(page);
  await page.getByText('Tasks', { exact: true }).first().waitFor();
  await watchFor(page, 'Tasks');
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
    await watchFor(blank, 'Empty');
    const warm = await compare(
      'tabs after a warm start against an empty page',
      2,
      7,
      async () => {
        // The start before this one is still fetching.
        await signedIn.waitForTimeout(1000);
        return timeToText(signedIn, app.url);
      },
      () => timeToText(blank, empty.url),
    );
    return [cold, warm];
  } finally {
    await browser.close();
    await Promise.all([app.close(), empty.close()]);
  }
}
