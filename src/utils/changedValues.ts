import equal from 'fast-deep-equal';

/**
 * What an edit has to change in any copy of its record. The versions are what was opened, what may have been sent since,
 * and last what there is now. A value that was sent and then changed back counts as changed.
 */
export function changedValues<Values extends object>(
  versions: readonly Values[],
  isSame: (one: unknown, other: unknown) => boolean = equal,
): Partial<Values> {
  const current = versions.at(-1)!;
  const isChanged = ([name, value]: [string, unknown]) =>
    versions.some((version) => !isSame(version[name as keyof Values], value));
  return Object.fromEntries(Object.entries(current).filter(isChanged)) as Partial<Values>;
}
