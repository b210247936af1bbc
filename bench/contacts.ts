import type { Page } from 'playwright-core';
import { openSignedIn, type Session } from '../e2e/harness.ts';
import { drive, getState, press, until } from '../e2e/steps.ts';
import { Modals } from '../src/navigation/routes.ts';
import { compare, median, type Result } from './measure.ts';

type Controls = { orvaHost: { records: { select: (sql: string, values: string[]) => Promise<unknown> } } };

const ROW = '[data-testid^="contactsRecyclerItem-"]';
const ROUNDS = 7;
/** Long enough for the reads that follow the first rows of a start or a key press. */
const SETTLING_MS = 2500;
const FETCH_LIMIT_MS = 30 * 60_000;

/** A search field with its rows, and the SQL that finds them; ?1 is the pattern of the typed text. */
type Search = { name: string; row: string; sql: string };

const LIST: Search = {
  name: 'the list',
  row: ROW,
  sql: `select "id" from "Contacts"
    where lower(ifnull("givenName", '') || ' ' || ifnull("familyName", '')) glob ?1 or lower("cache_companyName") glob ?1
      or lower("cache_emailAddress") glob ?1 or lower("cache_tags") glob ?1
    order by "sortingName" limit 200`,
};
const PICKER: Search = {
  name: 'the picker',
  row: '[data-testid="contact-picker"] [role="button"]',
  sql: `select "id" from "Contacts" where "sortingName" glob ?1
    order by "phoneNumberCount" < 1, "sortingName" limit 40`,
};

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
  await page.addInitScript((row) => {
    let hasOpened = false;
    const observer = new MutationObserver(() => {
      const tab = document.querySelector<HTMLElement>('[data-testid="contacts bottom tab"]');
      if (tab && !hasOpened) tab.click();
      hasOpened ||= Boolean(tab);
      if (!document.querySelector(row)) return;
      observer.disconnect();
      requestAnimationFrame(() => Object.assign(window, { firstRowAt: performance.now() }));
    });
    observer.observe(document, { childList: true, subtree: true });
  }, ROW);
  return session;
}

async function timeToFirstRow({ page }: Session): Promise<number> {
  await page.reload();
  const time = await (await page.waitForFunction('window.firstRowAt')).jsonValue();
  await page.waitForTimeout(SETTLING_MS);
  return time as number;
}

/** Types the last letter of the query. Measures until the rows have changed, and the longest task until all is quiet. */
async function typeLastLetter(page: Page, search: Search, query: string) {
  await page.getByPlaceholder('Search contacts').last().fill(query.slice(0, -1));
  await page.waitForTimeout(SETTLING_MS);
  const watch = await page.evaluateHandle((row) => {
    const seen = { time: 0, longestTask: 0 };
    const shown = () => [...document.querySelectorAll(row)].map(({ textContent }) => textContent).join();
    new PerformanceObserver((list) => {
      seen.longestTask = Math.max(seen.longestTask, ...list.getEntries().map(({ duration }) => duration));
    }).observe({ type: 'longtask' });
    const before = shown();
    const follow = (start: number) => {
      if (shown() === before) requestAnimationFrame(() => follow(start));
      else seen.time = performance.now() - start;
    };
    document.addEventListener('keydown', ({ timeStamp }) => follow(timeStamp), { capture: true, once: true });
    return seen;
  }, search.row);
  await page.keyboard.press(query.slice(-1));
  await page.waitForFunction((seen) => seen.time, watch);
  await page.waitForTimeout(SETTLING_MS / 2);
  return watch.jsonValue();
}

const searchByHand = (page: Page, search: Search, query: string): Promise<number> =>
  page.evaluate(
    async ([sql, pattern]) => {
      const start = performance.now();
      await (globalThis as unknown as Controls).orvaHost.records.select(sql, [pattern]);
      return performance.now() - start;
    },
    [search.sql, `*${query}*`],
  );

async function measureSearch(page: Page, search: Search, name: string, query: string): Promise<Result[]> {
  const tasks: number[] = [];
  const typing = async () => {
    const { time, longestTask } = await typeLastLetter(page, search, query);
    tasks.push(longestTask);
    return time;
  };
  const result = await compare(`${search.name}: ${name} against its SQL by hand`, 2, ROUNDS, typing, () =>
    searchByHand(page, search, query),
  );
  const detail = `the median of ${tasks.length} key presses, in ms; 0 is below 50`;
  return [result, { name: 'the longest task after that key', ratio: median(tasks), aim: 100, detail }];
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
        ...(await measureSearch(page, search, 'a key that leaves thousands of matches', many)),
        ...(await measureSearch(page, search, 'a key that leaves no match', 'maq')),
      ];
    };
    const list = await measureKeys(LIST, 'm');
    await drive(page, 'navigation', 'navigate', Modals.NEW_PHONE_CALL);
    return [start, ...list, ...(await measureKeys(PICKER, 'mar'))];
  } finally {
    await Promise.all([large.close(), small.close()]);
  }
}
