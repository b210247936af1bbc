/*
 * Serves the gallery bundle from a local service, opens it in a phone-sized Chromium page and
 * lends both page and address to the callback.
 */
import { chromium, type Page } from 'playwright-core';
import { startService } from '../service/index.ts';
import { buildBundle } from '../scripts/build.ts';
import { findChromium } from '../scripts/chromium.ts';

/** Opens the gallery, for benchmarks of single components. */
export async function inGallery<Result>(
  measure: (page: Page, url: string) => Promise<Result>,
): Promise<Result> {
  // Port 0 lets the system choose a free port.
  const service = await startService({ port: 0, staticFolder: buildBundle('gallery') });
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await page.goto(service.url);
    // Without `await`, the browser would close while the measure is still running.
    return await measure(page, service.url);
  } finally {
    await browser.close();
    await service.close();
  }
}
