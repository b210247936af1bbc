/*
 * Plans one history for each seed, runs it and fails with its problems and log if it doesn't end
 * as expected. The environment can choose the seeds, ask for shrinking, or send results to a
 * report.
 */
import { appendFileSync } from 'node:fs';
import { planHistory, runHistory } from './runHistory';
import { shrinkHistory } from './shrinkHistory';

// Set by `npm run histories`.
const { HISTORY_SEEDS, HISTORY_REPORT, HISTORY_SHRINKING_MS } = process.env;
const seeds = HISTORY_SEEDS?.split(',').map(Number) ?? [1, 2, 3, 4, 5];

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
});
afterEach(() => jest.restoreAllMocks());

test.each(seeds)(
  'history %i ends as its users expect',
  async (seed) => {
    const plan = planHistory(seed);
    const outcome = await runHistory(plan);
    const { problems, log } = HISTORY_SHRINKING_MS
      ? await shrinkHistory(plan, outcome, Number(HISTORY_SHRINKING_MS))
      : outcome;
    // With a report, problems are written as one JSON line for the seed and don't fail the test.
    if (HISTORY_REPORT) appendFileSync(HISTORY_REPORT, `${JSON.stringify({ seed, problems, log })}\n`);
    else if (problems.length > 0)
      throw new Error([...problems, '', ...log, `npm run histories -- --seed ${seed}`].join('\n'));
  },
  180_000 + 2 * Number(HISTORY_SHRINKING_MS ?? 0),
);
