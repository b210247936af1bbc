const PARTS_COMPARED = 3;

/** A part that is missing or no number gives NaN; an empty one counts as 0. */
const partAt = (version: string, position: number): number => Number(version.split('.')[position] ?? NaN);

/**
 * Compares two versions by their first three parts. Where only the second lacks a part, the result is
 * `whenSecondEnds`; where only the first does, the opposite.
 */
export function isVersionGreaterThan(first: string, second: string, whenSecondEnds = true): boolean {
  for (let position = 0; position < PARTS_COMPARED; position += 1) {
    const a = partAt(first, position);
    const b = partAt(second, position);
    if (a > b) return true;
    if (b > a) return false;
    if (Number.isNaN(a) !== Number.isNaN(b)) return Number.isNaN(b) ? whenSecondEnds : !whenSecondEnds;
  }
  return false;
}
