import { OperationError } from './context.ts';
import type { ServiceState } from './state.ts';

/** Changes the entry that the input names, or adds a new one. */
export function writeEntry<Entry extends { id?: number | null }>(
  list: Entry[],
  input: { id?: number | null },
  state: ServiceState,
): Entry {
  if (!input.id) {
    const created = { ...input, id: (state.lastId += 1) } as Entry;
    list.push(created);
    return created;
  }
  const stored = list.find(({ id }) => id === input.id);
  if (!stored) throw new OperationError(404, 'There is no such entry');
  return Object.assign(stored, input);
}
