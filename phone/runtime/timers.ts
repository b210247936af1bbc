/*
 * Gives the realm its timers and animation frames on top of `runtime.after`. They share one series
 * of ids, so each clear function can cancel any of them. While paused, timers that fall due are
 * queued, and resuming hands them to `runtime.later`.
 */
import { FRAME_MS, type Runtime } from './Runtime.ts';

type Callback = (...args: unknown[]) => void;

export interface Timers {
  /** Android holds back the JavaScript thread's timers while the app is in the background. */
  setPaused(isPaused: boolean): void;
}

export function installTimers(runtime: Runtime): Timers {
  const cancellers = new Map<number, () => void>();
  let heldBack: (() => void)[] | null = null;
  let lastId = 0;

  function start(run: () => void, delay: number, repeats: boolean): number {
    const id = (lastId += 1);
    const schedule = () => cancellers.set(id, runtime.after(delay, fire));
    function fire(): void {
      // A timer cleared while it was held back is still in the queue, but its id is gone, so it
      // ends here.
      if (!cancellers.has(id)) return;
      // An interval isn't rescheduled here, so it is held back once however long the pause lasts.
      if (heldBack) return void heldBack.push(fire);
      // This comes before `run`, so a callback can clear its own interval and one that throws
      // doesn't end it.
      if (repeats) schedule();
      else cancellers.delete(id);
      run();
    }
    schedule();
    return id;
  }

  function clear(id: number): void {
    cancellers.get(id)?.();
    cancellers.delete(id);
  }

  const setTimer =
    (repeats: boolean) =>
    (run: Callback, delay = 0, ...args: unknown[]) =>
      start(() => run(...args), delay, repeats);

  Object.assign(runtime.realm, {
    setTimeout: setTimer(false),
    setInterval: setTimer(true),
    requestAnimationFrame: (run: Callback) => start(() => run(performance.now()), FRAME_MS, false),
    clearTimeout: clear,
    clearInterval: clear,
    cancelAnimationFrame: clear,
  });

  return {
    setPaused(isPaused) {
      if (!isPaused) heldBack?.forEach((fire) => runtime.later(fire));
      // Pausing again keeps the timers that are already held back.
      heldBack = isPaused ? (heldBack ?? []) : null;
    },
  };
}
