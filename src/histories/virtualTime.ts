import { AsyncLocalStorage } from 'node:async_hooks';
import { seededRandom } from '../../service/sample/random.ts';

/** A process of the app, or the service. Timers, clock and network of the code that runs in it are its own. */
export interface Machine {
  isRunning: boolean;
  clockAheadMs: number;
  fetch?: typeof fetch;
}

interface Timer {
  id: number;
  time: number;
  machine?: Machine;
  run: () => void;
}

type Callback = (...values: unknown[]) => void;

const machines = new AsyncLocalStorage<Machine>();
const real = { Date, setImmediate };
let now = 0;
let lastTimerId = 0;
/** By the order in which they are due. */
let timers: Timer[] = [];

export const runIn = <Result>(machine: Machine, work: () => Result): Result => machines.run(machine, work);

function addTimer(callback: Callback, delayMs = 0, isRepeated: boolean, values: unknown[]) {
  const id = (lastTimerId += 1);
  const machine = machines.getStore();
  const schedule = () => {
    const timer = { id, machine, time: now + Math.max(isRepeated ? 1 : 0, Number(delayMs) || 0), run };
    const position = timers.findLastIndex(({ time }) => time <= timer.time);
    timers.splice(position + 1, 0, timer);
  };
  const run = () => {
    if (isRepeated) schedule();
    callback(...values);
  };
  schedule();
  const handle = { id, ref: () => handle, unref: () => handle, [Symbol.toPrimitive]: () => id };
  return handle;
}

function removeTimer(handle?: { id: number } | number | null): void {
  const id = typeof handle === 'object' ? handle?.id : handle;
  timers = timers.filter((timer) => timer.id !== id);
}

const currentTime = () => now + (machines.getStore()?.clockAheadMs ?? 0);

class VirtualDate extends real.Date {
  constructor(...values: unknown[]) {
    super(...((values.length === 0 ? [currentTime()] : values) as [number]));
  }

  static override now = currentTime;
}

const globals = {
  Date: VirtualDate,
  setTimeout: (callback: Callback, delayMs?: number, ...values: unknown[]) =>
    addTimer(callback, delayMs, false, values),
  setInterval: (callback: Callback, delayMs?: number, ...values: unknown[]) =>
    addTimer(callback, delayMs, true, values),
  setImmediate: (callback: Callback, ...values: unknown[]) => addTimer(callback, 0, false, values),
  clearTimeout: removeTimer,
  clearInterval: removeTimer,
  clearImmediate: removeTimer,
  fetch: (...request: Parameters<typeof fetch>) => {
    const machine = machines.getStore();
    if (!machine?.fetch) throw new Error('Only a phone has a network');
    return machine.fetch(...request);
  },
};

/** Replaces clock, timers, network and random values of this process. Nothing then happens but in `advance`. */
export function startVirtualTime(startTime: number, seed: number): () => void {
  const { random: realRandom } = Math;
  const random = seededRandom(seed);
  Math.random = () => random.below(2 ** 31) / 2 ** 31;
  const replaced = Object.fromEntries(
    Object.keys(globals).map((name) => [name, Reflect.get(globalThis, name)]),
  );
  now = startTime;
  timers = [];
  Object.assign(globalThis, globals);
  return () => {
    Object.assign(globalThis, replaced);
    Math.random = realRandom;
  };
}

/** Lets all that doesn't wait for a timer run to its end. */
const settle = () => new Promise<void>((resolve) => void real.setImmediate(resolve));

/** Lets time pass, until the condition holds if there is one. Returns whether it does. */
export async function advance(ms: number, isDone: () => boolean = () => false): Promise<boolean> {
  const end = now + ms;
  await settle();
  while (!isDone()) {
    const next = timers[0];
    if (!next || next.time > end) {
      now = end;
      return false;
    }
    timers.shift();
    if (next.machine?.isRunning === false) continue;
    now = Math.max(now, next.time);
    if (next.machine) runIn(next.machine, next.run);
    else next.run();
    await settle();
  }
  return true;
}
