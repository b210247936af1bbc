/*
 * Imitates the native part of the worklets library. Each thread is a separate realm, so functions
 * and values cross over in serialized form and are unpacked for the thread that uses them. The app
 * calls the proxy that `install` sets on the main realm; each created thread gets a proxy of its
 * own. Work that is scheduled goes through `Runtime.later`, and errors caught in a worklet go to
 * the runtime's report.
 */
import { runInContext } from 'node:vm';
import { copyInto, createHermesRealm } from './hermes.ts';
import { FRAME_MS, type Runtime } from './Runtime.ts';
import {
  createSerializers,
  packAsIs,
  serializableOf,
  unpack,
  type Fn,
  type Thread,
} from './serializables.ts';

const MAIN_ID = 1;
const UI_ID = 2;
/**
 * Threads with an id of 3 or more share this kind: id 2 stays 2, whereas id 5 becomes 3.
 */
const WORKER_KIND = 3;

/** The animation thread and other worklet runtimes: contexts of their own that get functions as text. */
export class Worklets {
  /** Further globals of each new thread. */
  readonly threadGlobals: Record<string, unknown> = {};
  readonly #runtime: Runtime;
  readonly #main: Thread;
  readonly #threads = new Map<number, Thread>();
  /**
   * Kept as text until a thread is created. A thread created before they are loaded would run none
   * of them.
   */
  #unpackerSources: string[] = [];

  constructor(runtime: Runtime) {
    this.#runtime = runtime;
    this.#main = runtime.realm as Thread;
    this.#threads.set(MAIN_ID, this.#main);
  }

  install(): void {
    this.#main.__workletsModuleProxy = this.#createModule(this.#main);
  }

  get ui(): Thread {
    // The animation thread is created on first use and then reused.
    return this.#threads.get(UI_ID) ?? this.#createThread(UI_ID, 'UI');
  }

  /** Calls a serialized worklet on the animation thread. */
  runOnUi(worklet: unknown, ...args: unknown[]): void {
    this.#guard(this.ui, () => unpack<Fn>(worklet, this.ui)(...copyInto(this.ui, args)));
  }

  #guard(thread: Thread, run: () => unknown): void {
    try {
      run();
      // These contexts have their own job queue that nothing else empties, so promise callbacks of
      // a worklet run here, right after it.
      (thread.__drainMicrotasks as Fn)();
    } catch (error) {
      this.#runtime.report('error in a worklet', error);
    }
  }

  #createModule(self: Thread) {
    const runtime = this.#runtime;
    // An unknown id falls back to the animation thread.
    const threadOf = (id: number) => this.#threads.get(id) ?? this.ui;
    // Unpacked twice: the worklet for the thread that runs it, then its result for the thread that
    // asked.
    const runNow = (id: number, worklet: unknown) => unpack(unpack<Fn>(worklet, threadOf(id))(), self);
    const runLater = (id: number, worklet: unknown) =>
      runtime.later(() => this.#guard(threadOf(id), () => runNow(id, worklet)));
    return {
      ...createSerializers(self, this.#threads),
      // Three arguments for each unpacker: its code, its location and its source map.
      loadUnpackersWithCode: (...args: string[]) => {
        // With six arguments, this keeps those at indexes 0 and 3.
        this.#unpackerSources = args.filter((_, index) => index % 3 === 0);
      },
      createWorkletRuntime: (name: string, initialize: unknown) => {
        // Starting from `UI_ID` reserves 2 for the animation thread even if it does not exist yet,
        // so the first extra runtime gets 3.
        const runtimeId = Math.max(UI_ID, ...this.#threads.keys()) + 1;
        unpack<Fn>(initialize, this.#createThread(runtimeId, name))();
        return { name, runtimeId };
      },
      scheduleOnUI: (worklets: unknown, argumentLists: unknown) =>
        runtime.later(() => {
          const lists = unpack<unknown[][]>(argumentLists, this.ui);
          // Worklets and argument lists match by index. Each worklet is guarded on its own, so one
          // that throws does not stop the rest of the batch.
          unpack<Fn[]>(worklets, this.ui).forEach((worklet, i) =>
            this.#guard(this.ui, () => worklet(...lists[i])),
          );
        }),
      runOnUISync: (worklet: unknown) => runNow(UI_ID, worklet),
      runOnRuntimeSyncWithId: runNow,
      scheduleOnRuntimeWithId: runLater,
      scheduleOnRuntime: ({ runtimeId }: { runtimeId: number }, worklet: unknown) =>
        runLater(runtimeId, worklet),
      scheduleOnRN: (target: unknown, args: unknown) => {
        // A function of the app cannot be rebuilt from text without losing its closure, so the
        // original is called. A function born in a worklet has no original on the main thread.
        const original = serializableOf(target)?.original;
        if (!original) throw new Error('scheduleOnRN was given a function that was created in a worklet');
        runtime.later(() => original(...(unpack<unknown[] | undefined>(args, this.#main) ?? [])));
      },
      handlePromise: (settle: Fn, value: unknown) =>
        runtime.later(() => (serializableOf(settle)?.original ?? settle)(unpack(value, this.#main))),
      reportFatalErrorOnJS: (message: string) => runtime.report('error in a worklet', message),
      getStaticFeatureFlag: () => false,
      setDynamicFeatureFlag() {},
      getUIRuntimeHolder: () => ({}),
      getUISchedulerHolder: () => ({}),
    };
  }

  #createThread(id: number, name: string): Thread {
    const thread = createHermesRealm(this.#runtime.report) as Thread;
    // Registered before the set-up goes on, so that a lookup of this id finds the thread instead
    // of creating a second one.
    this.#threads.set(id, thread);
    const module = this.#createModule(thread);
    const microtasks: Fn[] = [];
    // The inner guard catches first, so a failing timer or frame callback counts as a worklet
    // error, and the thread's microtasks are drained after each callback.
    const after = (delayMs: number, run: () => unknown) =>
      void this.#runtime.after(delayMs, () => this.#guard(thread, run));
    // Worklet code expects these functions as globals with a leading underscore.
    const serializers = Object.entries(module).filter(([key]) => key.startsWith('createSerializable'));
    Object.assign(
      thread,
      this.threadGlobals,
      Object.fromEntries(serializers.map(([key, run]) => [`_${key}`, run])),
      {
        global: thread,
        __DEV__: false,
        __RUNTIME_KIND: Math.min(id, WORKER_KIND),
        __RUNTIME_NAME: name,
        __workletsModuleProxy: module,
        _WORKLET: true,
        _createSerializableSynchronizable: packAsIs,
        _toString: String,
        _log: console.log,
        performance: { now: () => performance.now() },
        _getAnimationTimestamp: () => performance.now(),
        evalWithSourceUrl: (code: string, filename: string) => runInContext(code, thread, { filename }),
        HermesInternal: { enqueueJob: (task: Fn) => microtasks.push(task) },
        __drainMicrotasks: () => {
          // The length is read again each time, so jobs that a job adds run in the same drain.
          while (microtasks.length > 0) microtasks.shift()?.();
        },
        __nativeRequestAnimationFrame: (run: Fn) => after(FRAME_MS, () => run(performance.now())),
        _scheduleTimeoutCallback: (delayMs: number, handle: number) =>
          after(delayMs, () => (thread.__runTimeoutCallback as Fn)(handle)),
      },
    );
    // Comes last, because the unpackers run at once and may need the globals set above.
    for (const source of this.#unpackerSources) runInContext(`(${source})()`, thread);
    return thread;
  }
}
