/*
 * Runs the measures of `MEASURES` in the gallery page and turns their figures into results. The
 * page offers them as functions on a global object, under the names listed here. Each gives back
 * both times and their ratio, to which the description and the aim are added.
 */
import { inGallery } from './galleryPage.ts';
import type { Result } from './measure.ts';

type Ratio = { ratio: number; ours: number; plain: number };
/**
 * The keys come from `MEASURES`, whose names stay literal types through `as const`.
 */
type Measures = Record<(typeof MEASURES)[number]['name'], () => Promise<Ratio>>;
type BenchWindow = { orvaHost: { bench: { database: () => Promise<Measures> } } };

const MEASURES = [
  { name: 'measureMerge', what: 'merging 10,000 contacts against the same rows by plain SQL', aim: 5 },
  {
    name: 'measureFirstRows',
    what: 'counting 50,000 contacts and reading the first 50 against the same SQL',
    aim: 2,
  },
  {
    name: 'measureTagMerge',
    what: 'merging 200 tags, one of them on 5,000 contacts, against plain SQL',
    aim: 3,
  },
] as const;

/** Benchmarks the database layer in the browser against the same work in plain SQL. */
export const measureDatabase = (): Promise<Result[]> =>
  inGallery(async (page) => {
    const results: Result[] = [];
    // One after the other, so that no measure runs while another is being timed.
    for (const { name, what, aim } of MEASURES) {
      const { ratio, ours, plain } = await page.evaluate(async (measure) => {
        const { bench } = (globalThis as unknown as BenchWindow).orvaHost;
        // The name arrives as an argument because this function runs in the page and cannot see
        // the loop's variables.
        return (await bench.database())[measure]();
      }, name);
      results.push({
        name: what,
        ratio,
        aim,
        detail: `${ours.toFixed(0)} ms against ${plain.toFixed(0)} ms`,
      });
    }
    return results;
  });
