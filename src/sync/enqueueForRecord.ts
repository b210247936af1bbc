import { checkOwner, currentOwner } from '../api/requestOwner';
import localDatabase from '../database/localDatabase';

const MOST_AT_ONCE = 20;

const last = new Map<string, Promise<unknown>>();
const waiting: (() => void)[] = [];
let free = MOST_AT_ONCE;

/** Limits concurrency: if a large import were sent at once, most requests would time out. */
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

/** Waits for a queued account reset, so that no row of the former account is uploaded to the next one. */
async function afterResets<T>(work: () => Promise<T>): Promise<T | null> {
  const owner = currentOwner();
  // Between a sign-in and the choice of an account, the stored rows may belong to another user.
  if (!owner.isLoggedIn || !owner.account) return null;
  await localDatabase.read(async () => undefined);
  checkOwner(owner);
  return work();
}

/**
 * Runs jobs serially per record and concurrently across records. Jobs still queued at a sign-out are skipped and
 * resolve to null.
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
