import { runHistory, type Outcome, type Plan } from './runHistory';

/** Leaves out steps as long as the history still fails. */
export async function shrinkHistory(plan: Plan, failure: Outcome): Promise<Outcome> {
  const rounds = [...plan.rounds];
  let shortest = failure;
  for (const [index, round] of plan.rounds.entries()) {
    for (let size = Math.ceil(round.length / 2); size >= 1; size = size === 1 ? 0 : Math.ceil(size / 2)) {
      for (let start = 0; start < rounds[index].length;) {
        const shorter = rounds.with(index, rounds[index].toSpliced(start, size));
        const outcome = await runHistory({ ...plan, rounds: shorter });
        if (outcome.problems.length === 0) start += size;
        else {
          rounds[index] = shorter[index];
          shortest = outcome;
        }
      }
    }
  }
  return shortest;
}
