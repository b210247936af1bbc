/*
 * Replaces the global timer functions with ones that also record each timer and its due time in
 * `pending`. Natively a timer ends in `fire`; in the background a single alarm on the second
 * thread calls `fireDue`, which fires what is due and sets the next alarm. Since both ways go
 * through `fire`, its lookup in `pending` keeps a timeout from running twice.
 */
import { createWorkletRuntime, scheduleOnRN, scheduleOnRuntime } from 'react-native-worklets';
import { getAppState, onAppState, type AppStateStatus } from './appState';

const SHORTEST_WAIT_MS = 250;

type Handle = ReturnType<typeof setTimeout>;

interface Pending {
  due: number;
  /** Set for a repeating timer. */
  period?: number;
  run: () => void;
}

/**
 * Android pauses JavaScript timers in the background. Timers are therefore tracked here, and until the app returns a
 * second thread wakes this one when the next is due.
 */
export function installBackgroundTimers(): void {
  // Taken before the globals are replaced; otherwise the new functions would call themselves.
  const native = { setTimeout, clearTimeout, setInterval, clearInterval };
  const pending = new Map<Handle, Pending>();
  const clock = createWorkletRuntime({ name: 'background-clock' });
  let isInBackground = false;
  let alarmAt = Infinity;

  const fire = (handle: Handle): void => {
    const timer = pending.get(handle);
    if (!timer) return;
    if (timer.period === undefined) {
      // Removed before it runs, so a callback that throws is not tried again at the next alarm.
      pending.delete(handle);
      native.clearTimeout(handle);
    } else {
      timer.due = Date.now() + timer.period;
    }
    timer.run();
  };

  const start =
    (repeats: boolean) =>
    (callback: (...args: unknown[]) => void, delay = 0, ...args: unknown[]) => {
      const handle: Handle = (repeats ? native.setInterval : native.setTimeout)(() => fire(handle), delay);
      const due = Date.now() + delay;
      pending.set(handle, {
        due,
        period: repeats ? delay : undefined,
        run: () => callback(...args),
      });
      // Only an earlier timer moves the alarm: with one set for 5000, a timer due at 2000 resets
      // it and one due at 7000 does not.
      if (isInBackground && due < alarmAt) setAlarm();
      return handle;
    };

  const end = (stop: (handle?: Handle) => void) => (handle?: Handle) => {
    if (handle !== undefined) pending.delete(handle);
    stop(handle);
  };

  Object.assign(globalThis, {
    setTimeout: start(false),
    setInterval: start(true),
    clearTimeout: end(native.clearTimeout),
    clearInterval: end(native.clearInterval),
  });

  function fireDue(): void {
    const due = [...pending].filter(([, timer]) => timer.due <= Date.now());
    try {
      // An error ends the loop. The remaining timers stay in `pending`, and the alarm set below
      // comes back for them. A timer that an earlier callback cleared is skipped by `fire`.
      due.forEach(([handle]) => fire(handle));
    } finally {
      setAlarm();
    }
  }

  function setAlarm(): void {
    const isNeeded = isInBackground && pending.size > 0;
    const now = Date.now();
    // The shortest wait also holds for overdue timers: at 10,000, one due at 10,100 rings at
    // 10,250.
    alarmAt = isNeeded
      ? Math.max(now + SHORTEST_WAIT_MS, Math.min(...[...pending.values()].map(({ due }) => due)))
      : Infinity;
    const waitMs = alarmAt - now;
    scheduleOnRuntime(clock, () => {
      'worklet';
      // The alarm's handle is kept on the second thread's own global object, where the next call
      // finds and clears it.
      const scope = globalThis as { alarm?: ReturnType<typeof setTimeout> };
      clearTimeout(scope.alarm);
      scope.alarm = isNeeded ? setTimeout(() => scheduleOnRN(fireDue), waitMs) : undefined;
    });
  }

  const followAppState = (state: AppStateStatus) => {
    isInBackground = state === 'background';
    setAlarm();
  };
  onAppState(followAppState);
  // A process that a push message starts is in the background from the beginning, and sees no change of state.
  followAppState(getAppState());
}
