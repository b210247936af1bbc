import { chromium, type Browser, type Page } from 'playwright-core';
import { signIn } from '../e2e/steps.ts';
import { startService } from '../service/index.ts';
import { buildBundle } from '../scripts/build.ts';
import { findChromium } from '../scripts/chromium.ts';
import { compare, type Result } from './measure.ts';

type StoreControls = { orvaHost: { store: { dispatch: (action: object) => void } } };

const WARM_ROUNDS = 21;
const DRAWN = 'drawn after ';
/** Long enough for the background fetches and writes of a start to finish. */
const SETTLING_MS = 1200;

const openPage = async (browser: Browser): Promise<Page> =>
  (await browser.newContext({ viewport: { width: 390, height: 844 } })).newPage();

/**
 * The page itself reports when a text is laid out in its font. Polling from outside would be late, and would compete
 * with the measured start for the script thread.
 */
const watchFor = (page: Page, text: string) =>
  page.addInitScript(
    ([wanted, prefix]) => {
      const observer = new MutationObserver(() => {
        if (!document.body?.textContent?.includes(wanted)) return;
        observer.disconnect();
        requestAnimationFrame(async () => {
          document.body.getBoundingClientRect();
          if (document.fonts.status === 'loading') await document.fonts.ready;
          console.debug(`${prefix}${performance.now()}`);
        });
      });
      observer.observe(document, { childList: true, subtree: true, characterData: true });
    },
    [text, DRAWN],
  );

/** Time from the page request until the watched text is visible. */
async function timeToText(page: Page, url: string): Promise<number> {
  const [message] = await Promise.all([
    page.waitForEvent('console', (each) => each.text().startsWith(DRAWN)),
    page.goto(url, { waitUntil: 'commit' }),
  ]);
  return Number(message.text().slice(DRAWN.length));
}

/** Cold start: the browser has nothing cached. */
async function coldTimeToText(browser: Browser, url: string, text: string): Promise<number> {
  const page = await openPage(browser);
  await watchFor(page, text);
  const time = await timeToText(page, url);
  await page.context().close();
  return time;
}

/**
 * Warm start. Each start is settled and closed before the next: an app that is still working would slow the baseline
 * page and flatter the ratio.
 */
async function warmTimeToText(page: Page, url: string): Promise<number> {
  const time = await timeToText(page, url);
  await close(page, url);
  return time;
}

/** Navigates to a static file of the same origin, so that the browser keeps its process and code cache. */
async function close(page: Page, url: string): Promise<void> {
  await page.waitForTimeout(SETTLING_MS);
  await page.goto(`${url}/metadata.json`);
  await page.waitForTimeout(SETTLING_MS / 4);
}

/** A signed-in page whose next start goes straight to the tabs. */
async function openSignedIn(browser: Browser, url: string): Promise<Page> {
  const page = await openPage(browser);
  await page.goto(url);
  await page.getByText('Log in', { exact: true }).waitFor();
  await page.evaluate(() => {
    localStorage.setItem('orva.permissions', '{"notifications":"granted","contacts":"blocked"}');
    (globalThis as unknown as StoreControls).orvaHost.store.dispatch({ type: 'PERMISSIONS_PRIMED' });
  });
  await signIn(page);
  await page.getByText('Tasks', { exact: true }).first().waitFor();
  await close(page, url);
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
      null,
      7,
      () => coldTimeToText(browser, app.url, 'Log in'),
      () => coldTimeToText(browser, empty.url, 'Empty'),
    );
    const signedIn = await openSignedIn(browser, app.url);
    const blank = await openPage(browser);
    await watchFor(blank, 'Empty');
    const warm = await compare(
      'tabs after a warm start against an empty page',
      null,
      WARM_ROUNDS,
      () => warmTimeToText(signedIn, app.url),
      () => warmTimeToText(blank, empty.url),
    );
    return [cold, warm];
  } finally {
    await browser.close();
    await Promise.all([app.close(), empty.close()]);
  }
}
