import { copyInto, createHermesRealm, type Realm, type Report } from './hermes.ts';

export const FRAME_MS = 16;

/** One process of the app: its JavaScript context, and the work that the native side schedules for it. */
export class Runtime {
  readonly realm: Realm;
  readonly report: Report;
  #pendingWork = 0;
  #isStopped = false;
  readonly #cleanUps = new Set<() => void>();

  constructor(report: Report) {
    this.report = (kind, cause) => void (this.#isStopped || report(kind, cause));
    this.realm = createHermesRealm(this.report);
  }

  /** Whether a request or a native call is pending. */
  get isBusy(): boolean {
    return this.#pendingWork > 0;
  }

  copy<Value>(value: Value): Value {
    return copyInto(this.realm, value);
  }

  /** Calls into the app, and reports what it throws. */
  guard(run: () => unknown): void {
    if (this.#isStopped) return;
    try {
      run();
    } catch (error) {
      this.report('uncaught error', error);
    }
  }

  /** Calls into the app in a task of its own, as native code does. */
  later(run: () => unknown): void {
    this.#pendingWork += 1;
    setImmediate(() => {
      this.#pendingWork -= 1;
      this.guard(run);
    });
  }

  /** Calls into the app after a delay. Returns the function that cancels it. */
  after(delayMs: number, run: () => unknown): () => void {
    if (this.#isStopped) return () => {};
    const cancel = () => {
      clearTimeout(timer);
      this.#cleanUps.delete(cancel);
    };
    const timer = setTimeout(() => {
      cancel();
      this.guard(run);
    }, delayMs);
    this.#cleanUps.add(cancel);
    return cancel;
  }

  /** Runs a native function and hands its result to the app as a promise. After `stop` it never settles. */
  promise(run: () => unknown): Promise<unknown> {
    return new this.realm.Promise((resolve, reject) => {
      if (this.#isStopped) return;
      (async () => run())().then(
        (value) => this.later(() => resolve(this.copy(value))),
        (error) => this.later(() => reject(this.copy(error))),
      );
    });
  }

  /** Keeps the runtime busy until the work is done. Not for dialogs, which wait for the user. */
  track<Result>(work: Promise<Result>): Promise<Result> {
    this.#pendingWork += 1;
    return work.finally(() => (this.#pendingWork -= 1));
  }

  onStop(cleanUp: () => void): void {
    this.#cleanUps.add(cleanUp);
  }

  /** Ends the process without warning, as Android may. */
  stop(): void {
    this.#isStopped = true;
    this.#cleanUps.forEach((cleanUp) => cleanUp());
    this.#cleanUps.clear();
  }
}
