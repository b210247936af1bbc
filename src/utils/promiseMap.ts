import { logError } from './logError';

/**
 * Runs the tasks with at most `concurrency` in flight and puts each result in its task's place. It never
 * rejects: a task that fails is logged and leaves its place empty.
 */
export async function promiseMap<T>(
  tasks: (() => Promise<T>)[],
  concurrency: number,
): Promise<(T | undefined)[]> {
  const results: (T | undefined | (() => Promise<T>))[] = tasks;
  const runChain = async (start: number) => {
    for (let index = start; index < tasks.length; index += concurrency) {
      try {
        results[index] = await tasks[index]?.();
      } catch (error) {
        logError('Promise map error', error);
        results[index] = undefined;
      }
    }
  };
  await Promise.all(Array.from({ length: concurrency }, (_, start) => runChain(start)));
  return results as (T | undefined)[];
}
