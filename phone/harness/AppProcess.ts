import { readDeclarations } from '../declarations/readDeclarations.ts';
import { Android, type AndroidOptions } from '../runtime/Android.ts';
import { loadBundle } from '../runtime/bundle.ts';
import type { Runtime } from '../runtime/Runtime.ts';
import { installStandIns, type Device } from '../standIns/index.ts';

const ROOT_NAME = 'orva';

type AppRegistry = { runApplication(name: string, parameters: object): void };

export const bundle = loadBundle();
const declarations = readDeclarations();

/** By the prototype of each context's promises. */
const runtimes = new WeakMap<object, Runtime>();

/** The test runner would fail the test with a stack that points into the bundle, so the app's rejections bypass it. */
function takeOverRejections(): void {
  const others = process.listeners('unhandledRejection').filter(({ name }) => name !== 'routeRejection');
  if (others.length === 0 && process.listenerCount('unhandledRejection') > 0) return;
  process.removeAllListeners('unhandledRejection');
  process.on('unhandledRejection', function routeRejection(reason, promise) {
    const runtime = runtimes.get(Object.getPrototypeOf(promise) as object);
    if (runtime) runtime.report('unhandled rejection', reason);
    else if (others.length > 0) others.forEach((listener) => listener(reason, promise));
    else throw reason;
  });
}

/** The bundle, running over the stand-ins. */
export class AppProcess {
  readonly android: Android;
  readonly device: Device;
  #lastRootTag = 1;

  constructor(options: Omit<AndroidOptions, 'declarations'>) {
    this.android = new Android({ ...options, declarations });
    this.device = installStandIns(this.android);
    runtimes.set(this.android.runtime.realm.Promise.prototype, this.android.runtime);
    takeOverRejections();
  }

  /** Runs the entry script. In the background nothing is rendered, as when a push starts the process. */
  start(): void {
    const { runtime } = this.android;
    runtime.guard(() => bundle.script.runInContext(runtime.realm));
    if (!this.device.lifecycle.isInBackground) this.render(ROOT_NAME);
  }

  /** Renders a component of the `AppRegistry` as a root, over those that are there. */
  render(name: string): void {
    const { runtime } = this.android;
    // React reserves the tags that end in 1 for roots.
    const parameters = runtime.copy({ rootTag: (this.#lastRootTag += 10), initialProps: {}, fabric: true });
    runtime.guard(() => (runtime.realm.RN$AppRegistry as AppRegistry).runApplication(name, parameters));
  }

  load<Exports>(path: string): Exports {
    const id = bundle.moduleIds[path];
    if (id === undefined)
      throw new Error(`${path} is not in the bundle: neither the app nor a probe imports it`);
    return (this.android.runtime.realm.__r as (id: number) => Exports)(id);
  }
}
