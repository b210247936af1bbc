import { planHistory, runHistory } from './runHistory';
import { shrinkHistory } from './shrinkHistory';

const SEEDS = process.env.HISTORY_SEEDS?.split(',').map(Number) ?? [1, 2, 3, 4, 5];

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
});
afterEach(() => jest.restoreAllMocks());

test.each(SEEDS)('history %i ends as its users expect', async (seed) => {
  const plan = planHistory(seed);
  const outcome = await runHistory(plan);
  if (outcome.problems.length === 0) return;
  const { problems, log } = await shrinkHistory(plan, outcome);
  throw new Error([...problems, '', ...log].join('\n'));
});
