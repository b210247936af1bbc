/*
 * Measures how soon the first contacts appear and how long a key press in a search blocks the
 * page. Two sessions, of 50,000 and 60 contacts, are first synchronised in full. A script
 * installed after that runs on each reload and leaves the time of the first row on `window`, where
 * `timeToFirstRow` picks it up. The searches use the large session alone, first in the list and
 * then in the picker, which is opened in between.
 */
import type { Page } from 'playwright-core';
import { openSignedIn, type Session } from '../e2e/harness.ts';
import { drive, getState, press, until } from '../e2e/steps.ts';
import { Modals } from '../src/navigation/routes.ts';
import { compare, median, type Result } from './measure.ts';

const ROW = '[data-testid^="contactsRecyclerItem-"]';
const ROUNDS = 7;
/** Long enough for the reads that follow the first rows of a start or a key press. */
const SETTLING_MS = 2500;
/**
 * Thirty minutes, since the large session has 50,000 contacts to fetch before anything can be
 * measured.
 */
const FETCH_LIMIT_MS = 30 * 60_000;

/** A search field and its rows. */
type Search = { name: string; row: string };

const LIST: Search = { name: 'the list', row: ROW };
const PICKER: Search = { name: 'the picker', row: '[data-testid="contact-picker"] [role="button"]' };

/** Every later start goes to the contacts tab as soon as there is one, and notes when its first row is drawn. */
async function openWithContacts(size: number): Promise<Session> {
  const session = await openSignedIn({ size });
  const { page } = session;
  await until(
    'the full fetch',
    async () => (await getState(page)).contacts.sync.lastFullSync,
    FETCH_LIMIT_MS,
  );
  await page.waitForTimeout(SETTLING_MS);
  // An init script takes effect from the next load on, so the page that is open now stays as it
  // is.
  await page.addInitScript((row) => {
    // The observer fires on many changes; this flag limits the click on the tab to the first time
    // it is found.
    let hasOpened = false;
    const observer = new MutationObserver(() => {
      const tab = document.querySelector<HTMLElement>('[data-testid="contacts bottom tab"]');
      if (tab && !hasOpened) tab.click();
      hasOpened ||= Boolean(tab);
      if (!document.querySelector(row)) return;
      observer.disconnect();
      requestAnimationFrame(() => Object.assign(window, { firstRowAt: performance.now() }));
    });
    // Watches the document itself, as the script runs before the page has built its body.
    observer.observe(document, { childList: true, subtree: true });
  }, ROW);
  return session;
}

async function timeToFirstRow({ page }: Session): Promise<number> {
  await page.reload();
  // The reload has replaced `window`, so a time from an earlier round cannot be read here. The
  // value counts from the start of the navigation.
  const time = await (await page.waitForFunction('window.firstRowAt')).jsonValue();
  await page.waitForTimeout(SETTLING_MS);
  return time as number;
}

/** Types the last letter of the query, and returns the longest task until all is quiet. */
async function typeLastLetter(page: Page, search: Search, query: string): Promise<number> {
  // For "mar" this leaves "ma", and for "m" an empty field. Filling also focuses the field, which
  // the key press below relies on.
  await page.getByPlaceholder('Search contacts').last().fill(query.slice(0, -1));
  await page.waitForTimeout(SETTLING_MS);
  const watch = await page.evaluateHandle((row) => {
    const seen = { hasChanged: false, longestTask: 0 };
    const shown = () => [...document.querySelectorAll(row)].map(({ textContent }) => textContent).join();
    new PerformanceObserver((list) => {
      seen.longestTask = Math.max(seen.longestTask, ...list.getEntries().map(({ duration }) => duration));
    }).observe({ type: 'longtask' });
    // Has to be read before the key is pressed, as any difference from it counts as the reaction
    // to the key.
    const before = shown();
    const follow = () => {
      if (shown() === before) requestAnimationFrame(follow);
      else seen.hasChanged = true;
    };
    follow();
    return seen;
  }, search.row);
  await page.keyboard.press(query.slice(-1));
  await page.waitForFunction((seen) => seen.hasChanged, watch);
  // The first changed row does not end the work. Tasks that follow it, and entries that arrive
  // late, still raise `longestTask` during this wait.
  await page.waitForTimeout(SETTLING_MS / 2);
  return (await watch.jsonValue()).longestTask;
}

async function measureSearch(page: Page, search: Search, name: string, query: string): Promise<Result> {
  const tasks: number[] = [];
  // Each round refills the field without its last letter, so all rounds start from the same query.
  while (tasks.length < ROUNDS) tasks.push(await typeLastLetter(page, search, query));
  return {
    name: `${search.name}: the longest task after ${name}`,
    ratio: median(tasks),
    aim: 100,
    detail: `the median of ${tasks.length} key presses, in ms; 0 is below 50`,
  };
}

export async function measureContacts(): Promise<Result[]> {
  const large = await openWithContacts(50_000);
  const small = await openWithContacts(60);
  try {
    const start = await compare(
      'the first rows of 50,000 contacts against those of 60',
      1.5,
      ROUNDS,
      () => timeToFirstRow(large),
      () => timeToFirstRow(small),
    );
    const { page } = large;
    const measureKeys = async (search: Search, many: string) => {
      await press(page, 'Search');
      return [
        await measureSearch(page, search, 'a key that leaves thousands of matches', many),
        await measureSearch(page, search, 'a key that leaves no match', 'maq'),
      ];
    };
    const list = await measureKeys(LIST, 'm');
    // Moves on to the picker only after both searches of the list are done, since `measureKeys`
    // works on the screen that is open.
    await drive(page, 'navigation', 'navigate', Modals.NEW_PHONE_CALL);
    return [start, ...list, ...(await measureKeys(PICKER, 'mar'))];
  } finally {
    await Promise.all([large.close(), small.close()]);
  }
}
