/** Faults that are known and not mended yet, each by the problem that it shows as. */
const KNOWN_FAULTS: { problem: RegExp; reason: string }[] = [
  { problem: /: Tag \d+ is back/, reason: 'a phone keeps a tag that was deleted on another one' },
];

export const isKnown = (problem: string): boolean =>
  KNOWN_FAULTS.some((fault) => fault.problem.test(problem));
