import { chromium, type Browser } from 'playwright-core';
import { startService } from '../service/index.ts';
import { buildBundle } from '../scripts/build.ts';
import { findChromium } from '../scripts/chromium.ts';
import { compare, type Result } from './measure.ts';

/** From the request of the page until a text stands on it, in a browser that knows nothing of it yet. */
async function timeToText(browser: Browser, url: string, text: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const start = performance.now();
  await page.goto(url, { waitUntil: 'commit' });
  await page.getByText(text, { exact: true }).first().waitFor();
  const time = performance.now() - start;
  await context.close();
  return time;
}

export async function measureStartUp(): Promise<Result[]> {
  const app = await startService({ port: 0, staticFolder: buildBundle('web') });
  const empty = await startService({ port: 0, staticFolder: buildBundle('empty') });
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    return [
      await compare(
        'first drawn screen against an empty page',
        2,
        7,
        () => timeToText(browser, app.url, 'Log in'),
        () => timeToText(browser, empty.url, 'Empty'),
      ),
    ];
  } finally {
    await browser.close();
    await Promise.all([app.close(), empty.close()]);
  }
}
