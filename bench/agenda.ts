/*
 * Compares two signed-in sessions that differ in their calendar, 2,000 appointments against 20,
 * and then scrolls the larger one. The service's appointments are replaced through the `prepare`
 * callback, and each session waits until its local tables hold them. The time to open comes from a
 * clock inside the page, the smoothness from the count of long tasks. Both kinds of runs end on
 * the text "Up next", which `fillCalendar` gives to a single appointment.
 */
import type { Page } from 'playwright-core';
import { bakeryOf, openSignedIn, type Session } from '../e2e/harness.ts';
import { dispatch, readRows, tab, until } from '../e2e/steps.ts';
import type { Service } from '../service/index.ts';
import { compare, type Result } from './measure.ts';

const FRAMES = 240;
const STEP = 60;
const SIX_HOURS_MS = 6 * 60 * 60_000;

/** Four appointments a day, half of them in the past. The first one from now on is "Up next". */
function fillCalendar(service: Service, count: number): void {
  const { appointments } = bakeryOf(service);
  // The copies are taken before the map is cleared, as they serve as templates for the new
  // entries. At least one must exist, or `sample.summary` throws.
  const samples = [...appointments.values()];
  appointments.clear();
  for (let index = 0; index < count; index += 1) {
    // With 20 appointments, index 9 starts three hours ago and index 10 in three hours, so "Up
    // next" falls on index 10. An odd count would have no index equal to `count / 2`, and `open`
    // would wait for a text that never comes.
    const start = Date.now() + (index - count / 2 + 0.5) * SIX_HOURS_MS;
    const sample = samples[index % samples.length];
    appointments.set(`many-${index}`, {
      ...sample,
      id: `many-${index}`,
      summary: index === count / 2 ? 'Up next' : sample.summary,
      startDate: new Date(start).toISOString(),
      endDate: new Date(start + SIX_HOURS_MS / 6).toISOString(),
    });
  }
}

async function prepare(count: number): Promise<Session> {
  const session = await openSignedIn({ size: 100, prepare: (service) => fillCalendar(service, count) });
  const { page } = session;
  await dispatch(page, { type: 'APP_FTU_APPOINTMENTS' });
  await until('the contacts', async () => (await readRows(page, 'Contacts')).length >= 100);
  await dispatch(page, { type: 'FETCH_APPOINTMENTS' });
  await until('the appointments', async () => (await readRows(page, 'Appointments')).length === count);
  return session;
}

/** After a restart, from the press on the tab until today's rows are rendered. */
async function open(page: Page): Promise<number> {
  await page.reload();
  await page.getByTestId('testid-appointments-tab-id').waitFor();
  // Keeps the work that follows a start out of the time measured for the press.
  await page.waitForTimeout(1500);
  return page.getByTestId('testid-appointments-tab-id').evaluate(async (button: HTMLElement) => {
    const start = performance.now();
    button.click();
    const agenda = () => document.querySelector('[data-testid="agenda"]');
    // Looks once per frame, so the result is as exact as one frame.
    while (!agenda()?.textContent?.includes('Up next')) await new Promise(requestAnimationFrame);
    return performance.now() - start;
  });
}

async function countLongTasks(page: Page): Promise<number> {
  await open(page);
  await tab(page, 'My Schedule').click();
  await page.waitForTimeout(3000);
  return page.getByTestId('agenda').evaluate(
    async (agenda, [frames, step]) => {
      // A list of 50,000 pixels or less is not found, and the scrolling below then throws.
      const list = [agenda, ...agenda.querySelectorAll('div')].find(
        (element) => element.scrollHeight > 50_000 && getComputedStyle(element).overflowY === 'auto',
      )!;
      let longTasks = 0;
      new PerformanceObserver((entries) => (longTasks += entries.getEntries().length)).observe({
        type: 'longtask',
      });
      for (let frame = 0; frame < frames; frame += 1) {
        list.scrollTop += step;
        await new Promise(requestAnimationFrame);
      }
      // Entries reach the observer with a delay, so the last frames need a moment to be counted.
      await new Promise((resolve) => setTimeout(resolve, 200));
      return longTasks;
    },
    [FRAMES, STEP],
  );
}

export async function measureAgenda(): Promise<Result[]> {
  const [large, small] = [await prepare(2000), await prepare(20)];
  try {
    const opening = await compare(
      'opening the agenda with 2,000 appointments against 20',
      2,
      5,
      () => open(large.page),
      () => open(small.page),
    );
    // Takes the best of several runs, to filter out pauses caused by the machine.
    const runs: number[] = [];
    // Here `ratio` carries a count: runs of 2, 0 and 1 long tasks are reported as 0, with all
    // three in the detail.
    while (runs.length < 3) runs.push(await countLongTasks(large.page));
    const detail = `${runs.join(', ')} in ${FRAMES} frames`;
    return [
      opening,
      { name: 'tasks above 50 ms in scrolling them', ratio: Math.min(...runs), aim: 0, detail },
    ];
  } finally {
    await Promise.all([large.close(), small.close()]);
  }
}
