const last = new Map<string, Promise<unknown>>();

/** Runs the works for one contact one after the other, and those for different contacts side by side. */
export function inTurn<T>(contact: string, work: () => Promise<T>): Promise<T> {
  const turn = (last.get(contact) ?? Promise.resolve()).then(work, work);
  last.set(contact, turn);
  const forget = () => {
    if (last.get(contact) === turn) last.delete(contact);
  };
  turn.then(forget, forget);
  return turn;
}
