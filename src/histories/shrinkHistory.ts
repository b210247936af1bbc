import { runHistory, type Outcome, type Plan } from './runHistory';

/** Leaves out steps as long as the history still fails, first half of them at once, then fewer. */
export async function shrinkHistory(plan: Plan, failure: Outcome, limitMs: number): Promise<Outcome> {
  if (failure.problems.length === 0) return failure;
  const end = performance.now() + limitMs;
  let { steps } = plan;
  let shortest = failure;
  for (let size = Math.ceil(steps.length / 2); size >= 1; size = size > 1 ? Math.ceil(size / 2) : 0) {
    for (let start = 0; start < steps.length && performance.now() < end;) {
      const fewer = steps.toSpliced(start, size);
      const outcome = await runHistory({ ...plan, steps: fewer });
      if (outcome.problems.length === 0) start += size;
      else [steps, shortest] = [fewer, outcome];
    }
  }
  return shortest;
}
