/*
 * Scrolls two long lists of the gallery by the same distance and compares the work this causes.
 * The browser's own task time gives the ratio between the kit's rows and plain text. Long tasks
 * and blank frames are counted inside the page during the same scrolling, and reported for the
 * kit's list alone.
 */
import type { Page } from 'playwright-core';
import { inGallery } from './galleryPage.ts';
import { compare, type Result } from './measure.ts';

const FRAMES = 240;
const STEP = 60;

/**
 * `busy` is in milliseconds; the other two are counts.
 */
type Scrolling = { busy: number; longTasks: number; blankFrames: number };

/** Scrolls one of the gallery's two lists of 10,000 rows and tells how busy the page was meanwhile. */
async function scroll(page: Page, url: string, example: number): Promise<Scrolling> {
  await page.goto(`${url}/#/longList/${example}`);
  // An address that differs only after the `#` does not load the page again, so the reload is what
  // gives each run a fresh start.
  await page.reload();
  await page
    .getByText(/(Moss|Row) 3$/)
    .first()
    .waitFor();
  // Let the first render settle before scrolling is measured.
  await page.waitForTimeout(500);
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable');
  const readBusy = async () => {
    const { metrics } = await devTools.send('Performance.getMetrics');
    // The metric is a running total in seconds, hence the factor and the difference taken below:
    // 1.2 before and 1.9 after make 700 ms.
    return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value;
  };
  const before = await readBusy();
  const seen = await page.evaluate(
    async ([frames, step]) => {
      // Takes the first div with more than 100,000 pixels of content that does not let it overflow
      // visibly. If there is none, the scrolling below throws.
      const list = [...document.querySelectorAll('div')].find(
        (element) => element.scrollHeight > 100_000 && getComputedStyle(element).overflowY !== 'visible',
      )!;
      let longTasks = 0;
      const observer = new PerformanceObserver((entries) => {
        longTasks += entries.getEntries().length;
      });
      observer.observe({ type: 'longtask' });
      let blankFrames = 0;
      for (let frame = 0; frame < frames; frame += 1) {
        // 240 steps of 60 pixels make 14,400 in total, one step per frame.
        list.scrollTop += step;
        await new Promise(requestAnimationFrame);
        const { bottom, top } = list.getBoundingClientRect();
        // Probes one point at half the height of the list. `contains` is also true for the list
        // itself, so hitting its bare background counts as blank.
        const middle = document.elementFromPoint(120, (top + bottom) / 2);
        // In a gap between rows, the point hits the rows' container or nothing.
        if (!middle || middle.contains(list) || middle.scrollHeight > 1000) blankFrames += 1;
      }
      // Gives the observer time to receive the last entries before it is disconnected.
      await new Promise((resolve) => setTimeout(resolve, 200));
      observer.disconnect();
      return { longTasks, blankFrames };
    },
    [FRAMES, STEP] as const,
  );
  const busy = (await readBusy()) - before;
  await devTools.detach();
  return { ...seen, busy };
}

export const measureLongList = (): Promise<Result[]> =>
  inGallery(async (page, url) => {
    // `compare` receives just the busy time, so the full figures of the kit's runs are kept here.
    // The minimum is later taken for each count separately and may come from different runs.
    const ours: Scrolling[] = [];
    const work = await compare(
      'scrolling 10,000 rows of the kit against rows of plain text',
      3,
      3,
      async () => {
        ours.push(await scroll(page, url, 0));
        return ours.at(-1)!.busy;
      },
      async () => (await scroll(page, url, 1)).busy,
    );
    // Takes the best of several runs, to filter out pauses caused by the machine.
    const count = (field: 'longTasks' | 'blankFrames') => Math.min(...ours.map((run) => run[field]));
    const frames = `in ${FRAMES} frames`;
    return [
      work,
      { name: 'tasks above 50 ms in that scrolling', ratio: count('longTasks'), aim: 0, detail: frames },
      { name: 'blank screens in that scrolling', ratio: count('blankFrames'), aim: 0, detail: frames },
    ];
  });
