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

/** Runs the works for one contact one after the other, and those for different contacts side by side. */
export function inTurn<T>(contact: string, work: () => Promise<T>): Promise<T> {
  const run = () => withinLimit(work);
  const turn = (last.get(contact) ?? Promise.resolve()).then(run, run);
  last.set(contact, turn);
  const forget = () => {
    if (last.get(contact) === turn) last.delete(contact);
  };
  turn.then(forget, forget);
  return turn;
}
