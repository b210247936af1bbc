type Copyable = object | string;

const isFrozenRecord = (value: unknown): value is object =>
  ((typeof value === 'object' && value !== null) || typeof value === 'function') && Object.isFrozen(value);

/**
 * A writable copy of a frozen value, such as a response of the service. An array is copied shallowly; members
 * named in `keep` are not copied.
 */
export function unfreeze<T>(value: T, keep: readonly string[] = []): T {
  if (Array.isArray(value)) return [...value] as T;
  if (value instanceof String) return value.toString() as T;
  if (typeof value !== 'object' && typeof value !== 'function') return undefined as T;
  const copy = Object.entries(value as object).map(([name, member]: [string, Copyable | null]) => [
    name,
    !keep.includes(name) && isFrozenRecord(member) ? unfreeze(member, keep) : member,
  ]);
  return Object.fromEntries(copy) as T;
}
