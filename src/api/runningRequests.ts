import { sleep } from '../utils/timing';

/** A flow may read the database before its request, and one request may lead to the next. */
const QUIET_MS = 1000;

const running = new Set<Promise<unknown>>();

export function whileRunning<T>(send: () => Promise<T>): Promise<T> {
  const request = send();
  const end = () => void running.delete(request);
  running.add(request);
  request.then(end, end);
  return request;
}

/**
 * Resolves once no request is running. Android may end a process that a push has started soon after its task, and
 * with it a renewal whose new refresh token is not stored yet.
 */
export async function untilRequestsEnd(): Promise<void> {
  do {
    await Promise.allSettled(running);
    await sleep(QUIET_MS);
  } while (running.size > 0);
}
