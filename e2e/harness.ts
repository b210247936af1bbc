import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import {
  chromium,
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  type Page,
} from 'playwright-core';
import { buildBundle, ROOT, type Target } from '../scripts/build.ts';
import { findChromium } from '../scripts/chromium.ts';
import { startService, type Service, type ServiceOptions } from '../service/index.ts';
import { enterApp, skipCoveredScreens, untilStill, WAIT_LIMIT_MS } from './steps.ts';
import { assertClearOfBars, showSystemBars } from './systemBars.ts';
import { setTextSize } from './textSize.ts';

export const PHONE = { width: 390, height: 844 };
const SHOTS = join(ROOT, 'e2e', 'screenshots');

export type Session = {
  browser: Browser;
  context: BrowserContext;
  page: Page;
  service: Service;
  /** Errors that the page threw and nobody caught. */
  pageErrors: string[];
  /** Saves a screenshot, and fails if a control lies under a system bar. */
  shot: (name: string) => Promise<void>;
  /** Ends the page's process without warning, as the system ends an app, and starts the app in a new `page`. */
  killAndRestart: () => Promise<Page>;
  close: () => Promise<void>;
};

interface Options extends ServiceOptions {
  target?: Target;
  path?: string;
  goto?: boolean;
  /** Feature flags beside those of the sample accounts. */
  flags?: readonly string[];
  /** Another window size or time zone. */
  context?: BrowserContextOptions;
  /** The phone's text size setting; 1.3 is Android's large type. */
  textSize?: number;
  /** Changes the sample data before the app sees it. */
  prepare?: (service: Service) => void;
}

export const bakeryOf = (service: Service) => service.state.accounts.get('harborbakery')!;

async function killProcessOf(page: Page): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  const crash = page.waitForEvent('crash');
  // The command gets no response, since its process is gone.
  devTools.send('Page.crash').catch(() => undefined);
  await crash;
  await page.close();
}

/** The sample data counts its days from the service's start, which therefore waits out a day's last three minutes. */
async function passMidnight(): Promise<void> {
  const now = new Date();
  const leftMs = +new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1) - +now;
  if (leftMs < 180_000) await sleep(leftMs + 1000);
}

/** Starts the local service with the built app and opens a browser of a phone's size on it. */
export async function open(options: Options = {}): Promise<Session> {
  const {
    target = 'web',
    path = '/',
    goto = true,
    flags = [],
    context: contextOptions,
    textSize = 1,
    prepare,
    ...serviceOptions
  } = options;
  await passMidnight();
  const service = await startService({ port: 0, staticFolder: buildBundle(target), ...serviceOptions });
  for (const { details } of service.state.accounts.values()) details.featureFlags?.push(...flags);
  prepare?.(service);
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: [
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      '--disable-quic',
      // A generated camera picture and microphone tone, without the browser's own prompt.
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
    ],
  });
  const context = await browser.newContext({
    viewport: PHONE,
    hasTouch: true,
    isMobile: true,
    deviceScaleFactor: 2,
    locale: 'en-US',
    ...contextOptions,
  });
  context.setDefaultTimeout(WAIT_LIMIT_MS);
  const pageErrors: string[] = [];
  const newPage = async () => {
    const page = skipCoveredScreens(await context.newPage());
    await showSystemBars(page);
    if (textSize !== 1) await setTextSize(page, textSize);
    return page.on('pageerror', (error) => pageErrors.push(error.message));
  };
  const session: Session = {
    browser,
    context,
    page: await newPage(),
    service,
    pageErrors,
    shot: async (name) => {
      const { page } = session;
      await untilStill(page);
      mkdirSync(SHOTS, { recursive: true });
      await page.screenshot({ path: join(SHOTS, `${name}.png`) });
      await assertClearOfBars(page, name);
    },
    killAndRestart: async () => {
      await killProcessOf(session.page);
      session.page = await newPage();
      await session.page.goto(service.url);
      return session.page;
    },
    close: async () => {
      await browser.close();
      await service.close();
    },
  };
  if (goto) await session.page.goto(service.url + path);
  return session;
}

/** The same, signed in and on the tabs. */
export async function openSignedIn({
  account,
  ...options
}: Options & { account?: string } = {}): Promise<Session> {
  const session = await open(options);
  await enterApp(session.page, account);
  return session;
}
