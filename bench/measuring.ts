/*
 * Runs two measurements inside the page that inGallery supplies and turns each into a Result. The
 * ratio is the time in milliseconds over LIMIT, so 0.25 ms gives 0.25 against an aim of 1.
 */
import { inGallery } from './galleryPage.ts';
import type { Result } from './measure.ts';

type Measures = {
  measureMiddleware: () => { ours: number; plain: number };
  measureScreenTiming: () => Promise<number>;
};
type BenchWindow = { orvaHost: { bench: { measuring: () => Promise<Measures> } } };

const LIMIT = 1;

/** The overhead of analytics events and screen timing, relative to one millisecond. */
export const measureMeasuring = (): Promise<Result[]> =>
  inGallery(async (page) => {
    const { action, screen } = await page.evaluate(async () => {
      const bench = await (globalThis as unknown as BenchWindow).orvaHost.bench.measuring();
      const { ours, plain } = bench.measureMiddleware();
      // Noise can make the plain run the slower one: ours 2.0 and plain 2.1 give 0, not a negative
      // overhead.
      return { action: Math.max(0, ours - plain), screen: await bench.measureScreenTiming() };
    });
    return [
      { name: 'measuring a dispatched action against 1 ms', time: action },
      { name: 'timing a drawn screen against 1 ms', time: screen },
    ].map(({ name, time }) => ({ name, ratio: time / LIMIT, aim: 1, detail: `${time.toFixed(3)} ms` }));
  });
