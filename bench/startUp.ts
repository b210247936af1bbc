import { chromium, type Browser, type Page } from 'playwright-core';
import { signIn } from '../e2e/steps.ts';
import { startService } from '../service/index.ts';
import { buildBundle } from '../scripts/build.ts';
import { findChromium } from '../scripts/chromium.ts';
import { compare, type Result } from './measure.ts';

type StoreControls = { orvaHost: { store: { dispatch: (action: object) => void } } };

const WARM_ROUNDS = 21;
const DRAWN = 'drawn after ';
/** Long enough for all that a start fetches and writes behind its first screen. */
const SETTLING_MS = 1200;

const openPage = async (browser: Browser): Promise<Page> =>
  (await browser.newContext({ viewport: { width: 390, height: 844 } })).newPage();

/**
 * The page itself tells when a text stands on it, laid out and in its face. Asking from outside would come late,
 * and would take the script thread from the start that it measures.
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

/** From the request of the page until the text that is watched for stands on it. */
async function timeToText(page: Page, url: string): Promise<number> {
  const [message] = await Promise.all([
    page.waitForEvent('console', (each) => each.text().startsWith(DRAWN)),
    page.goto(url, { waitUntil: 'commit' }),
  ]);
  return Number(message.text().slice(DRAWN.length));
}

/** The same in a browser that knows nothing of the page yet. */
async function coldTimeToText(browser: Browser, url: string, text: string): Promise<number> {
  const page = await openPage(browser);
  await watchFor(page, text);
  const time = await timeToText(page, url);
  await page.context().close();
  return time;
}

/**
 * The same for a page that was open before. Each start is over and closed before the next begins: an app that is
 * still at work doubles the time of the empty page beside it, and so halves the ratio.
 */
async function warmTimeToText(page: Page, url: string): Promise<number> {
  const time = await timeToText(page, url);
  await close(page, url);
  return time;
}

/** Leaves for a plain file of the same site, so that the browser keeps its process and what it has compiled. */
async function close(page: Page, url: string): Promise<void> {
  await page.waitForTimeout(SETTLING_MS);
  await page.goto(`${url}/metadata.json`);
  await page.waitForTimeout(SETTLING_MS / 4);
}

/** A page whose next start leads to the tabs without a question. */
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
