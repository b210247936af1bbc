import isDeepEqual from 'fast-deep-equal';
import type { SelectOption } from './SelectOption';

const attributeOf = (value: unknown, name: string): unknown =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>)[name] : undefined;

const isSame = (chosen: unknown, value: unknown): boolean =>
  chosen !== undefined && isDeepEqual(chosen, value);

/** Whether an option's value is the current choice, or one of several; `attribute` compares by one property. */
export function matchesChoice(
  choice: SelectOption | null | undefined,
  value: unknown,
  attribute?: string,
): boolean {
  const chosen = choice?.value;
  if (attribute) return isSame(attributeOf(chosen, attribute), attributeOf(value, attribute));
  return Array.isArray(chosen) ? chosen.some((one) => isSame(one, value)) : isSame(chosen, value);
}
