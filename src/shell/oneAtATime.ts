/** While a run goes on, further calls share it. */
export function oneAtATime<Args extends unknown[]>(
  run: (...args: Args) => Promise<void>,
): (...args: Args) => Promise<void> {
  let current: Promise<void> | null = null;
  return (...args) => {
    current ??= run(...args).finally(() => {
      current = null;
    });
    return current;
  };
}
