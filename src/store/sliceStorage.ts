import { storage } from '../host/storage';
import { logError } from '../utils/logError';
import { isRecord } from '../utils/objects';

type Fields = Record<string, unknown>;

/** Versions before 2.7.0 stored all slices in one text under this key. */
const KEY = 'persist:root';

/** Each slice has its own entry, so that an unreadable one doesn't take the others along. */
const entryOf = (slice: string): string => `${KEY}:${slice}`;

async function readFields(name: string, read: () => Promise<string | null | undefined>): Promise<Fields> {
  try {
    const fields: unknown = JSON.parse((await read()) ?? '{}');
    if (isRecord(fields)) return fields;
    throw new TypeError('It is no record');
  } catch (error) {
    // The parser's message quotes the text, which may hold a draft.
    logError(`The stored ${name} state is unreadable (${(error as Error).name})`);
    return {};
  }
}

const kindOf = (value: unknown): string =>
  Array.isArray(value) ? 'list' : isRecord(value) ? 'record' : typeof value;

/**
 * Gives fields of another kind than their initial value that value. A field that is initially empty may hold anything.
 */
const withKindsOf = (initial: Fields, fields: Fields): Fields =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => {
      const first = initial[name] ?? null;
      if (first === null) return [name, value];
      if (kindOf(value) !== kindOf(first)) return [name, first];
      return [name, isRecord(first) ? withKindsOf(first, value as Fields) : value];
    }),
  );

/** The slices as last written; null until the first write after a start. */
let written: Record<string, unknown> | null = null;

/** What is stored of the slices with these initial values. */
export async function readStoredSlices(initial: Record<string, object>): Promise<Record<string, Fields>> {
  written = null;
  const former = await readFields('former', () => storage.getItem(KEY));
  const slices = await Promise.all(
    Object.entries(initial).map(async ([name, initialFields]) => {
      const fields = await readFields(
        name,
        async () => (await storage.getItem(entryOf(name))) ?? (former[name] as string | undefined),
      );
      return [name, withKindsOf({ ...initialFields }, fields)];
    }),
  );
  return Object.fromEntries(slices);
}

/** Stores the slices that have changed since the last call, all or none of them. */
export async function writeStoredSlices(slices: Record<string, unknown>): Promise<void> {
  const current = { ...slices };
  const changed = Object.entries(current).filter(([name, slice]) => slice !== written?.[name]);
  await storage.setItems(changed.map(([name, slice]) => [entryOf(name), JSON.stringify(slice)]));
  if (!written) await storage.removeItem(KEY);
  written = current;
}
