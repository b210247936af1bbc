import equal from 'fast-deep-equal';

/** A value without what was never filled in: blanks, empty lists and objects of empty fields are no content. */
function contentOf(value: unknown): unknown {
  if (typeof value === 'string') return value.trim() || undefined;
  if (typeof value === 'number') return String(value);
  if (value instanceof Date || typeof value !== 'object') return value;
  const parts = Object.entries(value ?? {})
    .map(([name, part]) => [name, contentOf(part)] as const)
    .filter(([, part]) => part !== undefined);
  return parts.length > 0 ? Object.fromEntries(parts) : undefined;
}

/**
 * Whether two states of a form hold the same input. Fields report their value when they are left, with new objects
 * and trimmed or converted texts, so only the content tells whether the user has changed anything.
 */
export const isSameInput = (one: unknown, other: unknown): boolean =>
  one === other || equal(contentOf(one), contentOf(other));
