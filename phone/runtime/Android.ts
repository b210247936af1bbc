/*
 * Assembles the native side of one app process around a single `Runtime`: modules, views, worklet
 * threads and timers. The disk is handed in, so it can outlive the process. The constructor puts
 * globals that React Native looks up onto the realm, so it must run before the app's code does.
 */
import type { Declarations } from '../declarations/types.ts';
import type { Disk } from './Disk.ts';
import { Fabric } from './Fabric.ts';
import type { Report } from './hermes.ts';
import { NativeModules } from './NativeModules.ts';
import { Runtime } from './Runtime.ts';
import { installTimers, type Timers } from './timers.ts';
import { Worklets } from './Worklets.ts';

export interface AndroidOptions {
  declarations: Declarations;
  disk: Disk;
  report: Report;
  /** Where the local service really listens. */
  serviceUrl: string;
}

type DeviceEventEmitter = { emit(name: string, payload: unknown): void };

const WARNING_LEVEL = 2;

/** The native side of one process, without its modules. Stand-ins add those. */
export class Android {
  readonly runtime: Runtime;
  readonly modules: NativeModules;
  readonly views: Fabric;
  readonly worklets: Worklets;
  readonly timers: Timers;
  readonly disk: Disk;
  readonly serviceUrl: string;
  readonly #callableModules = new Map<string, () => unknown>();

  constructor({ declarations, disk, report, serviceUrl }: AndroidOptions) {
    this.runtime = new Runtime(report);
    this.modules = new NativeModules(this.runtime, declarations);
    this.views = new Fabric(this.runtime);
    this.worklets = new Worklets(this.runtime);
    this.timers = installTimers(this.runtime);
    this.disk = disk;
    this.serviceUrl = serviceUrl;
    Object.assign(this.runtime.realm, {
      HermesInternal: { hasPromise: () => true, getRuntimeProperties: () => ({}) },
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, get: () => unknown) => this.#callableModules.set(name, get),
      RN$LegacyInterop_UIManager_getConstants: () => ({ ViewManagerNames: [] }),
      __nativeComponentRegistry__hasComponent: () => true,
      nativeModuleProxy: this.modules.turboModules,
      nativePerformanceNow: () => performance.now(),
      nativeLoggingHook: (text: string, level: number) => this.#log(text, level),
    });
    this.#catchUncaughtErrors();
  }

  get hasStarted(): boolean {
    // The app's code registers these modules while it loads, so a first entry means that the code
    // has begun to run.
    return this.#callableModules.size > 0;
  }

  /** Sends an event of a TurboModule, such as `hardwareBackPress`. */
  emit(name: string, payload: unknown = {}): void {
    this.runtime.later(() => {
      // Looked up when the task runs, not when `emit` is called. If nothing is registered by then,
      // the runtime reports an uncaught error.
      const emitter = this.#callableModules.get('RCTDeviceEventEmitter')?.() as DeviceEventEmitter;
      emitter.emit(name, this.runtime.copy(payload));
    });
  }

  /** The app's own handler would hide these errors: it sends them to crash reporting and restarts. */
  #catchUncaughtErrors(): void {
    const report = (error: unknown) => this.runtime.report('uncaught error', error);
    let errorUtils: object | undefined;
    // An accessor catches the assignment of `ErrorUtils` and replaces both report functions before
    // anyone can read the object.
    Object.defineProperty(this.runtime.realm, 'ErrorUtils', {
      get: () => errorUtils,
      set: (value: object) =>
        (errorUtils = Object.assign(value, { reportError: report, reportFatalError: report })),
    });
  }

  #log(text: string, level: number): void {
    if (level < WARNING_LEVEL) return;
    // An error of the app's realm supplies the call stack, and the logged text takes the place of
    // its leading `Error`. The replacement is a function because patterns such as `$&` in a plain
    // string would be expanded. Level 1 is dropped, 2 reports `console.warn` and 3
    // `console.error`.
    const { stack = '' } = new this.runtime.realm.Error();
    this.runtime.report(
      level > WARNING_LEVEL ? 'console.error' : 'console.warn',
      stack.replace('Error', () => text),
    );
  }
}
