/** Concurrent calls share the running call. */
export function singleFlight<Args extends unknown[], Result>(
  run: (...args: Args) => Promise<Result>,
): (...args: Args) => Promise<Result> {
  let current: Promise<Result> | null = null;
  return (...args) => {
    // A caller that joins gets the running call's outcome, even a rejection; its own arguments are
    // ignored.
    current ??= run(...args).finally(() => {
      current = null;
    });
    return current;
  };
}
