/** Faults that are known and not mended yet, each by the problem that it shows as. */
const KNOWN_FAULTS: { problem: RegExp; reason: string }[] = [];

export const isKnown = (problem: string): boolean =>
  KNOWN_FAULTS.some((fault) => fault.problem.test(problem));
