export const sleep = (durationMs: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, durationMs));

/** Settles as `work` does, or with the result of `onTimeout` if that takes too long. The work itself goes on. */
export function withTimeLimit<T, Late>(
  work: Promise<T>,
  limitMs: number,
  onTimeout: () => Late,
): Promise<T | Late> {
  let timer: ReturnType<typeof setTimeout>;
  const timeout = new Promise((resolve) => (timer = setTimeout(resolve, limitMs))).then(onTimeout);
  return Promise.race([work, timeout]).finally(() => clearTimeout(timer));
}

/** Resolves no sooner than after `durationMs`, so that a quick refresh is still visible. */
export async function atLeast<T>(durationMs: number, work: Promise<T>): Promise<T> {
  if (durationMs <= 0) return work;
  const [result] = await Promise.all([work, sleep(durationMs)]);
  return result;
}
