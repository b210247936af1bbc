import { checkOwner, currentOwner } from '../api/requestOwner';
import localDatabase from '../database/localDatabase';

const MOST_AT_ONCE = 20;

const last = new Map<string, Promise<unknown>>();
const waiting: (() => void)[] = [];
let free = MOST_AT_ONCE;

/** An import can bring a thousand contacts. Sent all at once, most would wait so long that they count as failed. */
async function withinLimit<T>(work: () => Promise<T>): Promise<T> {
  if (free > 0) free -= 1;
  else await new Promise<void>((resolve) => waiting.push(resolve));
  try {
    return await work();
  } finally {
    const next = waiting.shift();
    if (next) next();
    else free += 1;
  }
}

/**
 * A change of account empties the tables with a write that may still wait. Behind it no row of the former account
 * is found, which would otherwise go to the next one.
 */
async function afterResets<T>(work: () => Promise<T>): Promise<T | null> {
  const owner = currentOwner();
  if (!owner.isLoggedIn) return null;
  await localDatabase.read(async () => undefined);
  checkOwner(owner);
  return work();
}

/**
 * Runs the works for one record one after the other, and those for different records side by side. Works that
 * still wait when the user signs out are left, and give null.
 */
export function enqueueForRecord<T>(record: string, work: () => Promise<T>): Promise<T | null> {
  const run = () => withinLimit(() => afterResets(work));
  const turn = (last.get(record) ?? Promise.resolve()).then(run, run);
  last.set(record, turn);
  const forget = () => {
    if (last.get(record) === turn) last.delete(record);
  };
  turn.then(forget, forget);
  return turn;
}
