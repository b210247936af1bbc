import { createWorkletRuntime, scheduleOnRN, scheduleOnRuntime } from 'react-native-worklets';
import { getAppState, onAppState, type AppStateStatus } from './appState';

const BEAT_MS = 250;

type Handle = ReturnType<typeof setTimeout>;

interface Pending {
  due: number;
  /** Set for a repeating timer. */
  period?: number;
  run: () => void;
}

/**
 * Android pauses JavaScript timers in the background. Timers are therefore tracked here, and a second thread fires
 * the due ones until the app returns.
 */
export function installBackgroundTimers(): void {
  const own = { setTimeout, clearTimeout, setInterval, clearInterval };
  const pending = new Map<Handle, Pending>();

  const fire = (handle: Handle): void => {
    const timer = pending.get(handle);
    if (!timer) return;
    if (timer.period === undefined) {
      pending.delete(handle);
      own.clearTimeout(handle);
    } else {
      timer.due = Date.now() + timer.period;
    }
    timer.run();
  };

  const start =
    (repeats: boolean) =>
    (callback: (...args: unknown[]) => void, delay = 0, ...args: unknown[]) => {
      const handle: Handle = (repeats ? own.setInterval : own.setTimeout)(() => fire(handle), delay);
      pending.set(handle, {
        due: Date.now() + delay,
        period: repeats ? delay : undefined,
        run: () => callback(...args),
      });
      return handle;
    };

  const end = (stop: (handle?: Handle) => void) => (handle?: Handle) => {
    if (handle !== undefined) pending.delete(handle);
    stop(handle);
  };

  Object.assign(globalThis, {
    setTimeout: start(false),
    setInterval: start(true),
    clearTimeout: end(own.clearTimeout),
    clearInterval: end(own.clearInterval),
  });

  const fireDue = () => {
    const due = [...pending].filter(([, timer]) => timer.due <= Date.now());
    due.forEach(([handle]) => fire(handle));
  };
  const clock = createWorkletRuntime({ name: 'background-clock' });
  const followAppState = (state: AppStateStatus) => {
    const isAway = state === 'background';
    scheduleOnRuntime(clock, () => {
      'worklet';
      const scope = globalThis as { beat?: ReturnType<typeof setInterval> };
      clearInterval(scope.beat);
      scope.beat = isAway ? setInterval(() => scheduleOnRN(fireDue), BEAT_MS) : undefined;
    });
  };
  onAppState(followAppState);
  // A process that a push message starts is in the background from the beginning, and sees no change of state.
  followAppState(getAppState());
}
