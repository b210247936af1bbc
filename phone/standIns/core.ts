/*
 * Sets up the native side that React Native and Expo look for when they start and draw, with fixed
 * answers or small simulations run in Node. `installCore` registers constants and simple modules
 * first, then calls one helper each for the C++ modules, the animations and the `expo` global.
 * Work that must wait goes through `runtime.after` instead of running inside the call. Module
 * state is small: only the animation helper remembers anything between calls, in two maps of its
 * own.
 */
import { randomUUID } from 'node:crypto';
import { createRequire } from 'node:module';
import type { Android } from '../runtime/Android.ts';
import { measuring, type ShadowNode } from '../runtime/Fabric.ts';
import { recorded } from '../runtime/NativeModules.ts';
import { FRAME_MS } from '../runtime/Runtime.ts';
import { EventEmitter, SharedObject, SharedRef } from '../runtime/sharedObjects.ts';
import { WINDOW } from '../runtime/View.ts';

/**
 * One set of insets serves the status bar height, the initial window metrics and the event sent to
 * each safe area provider. Keep it shared, or the app would be told two different layouts.
 */
const INSETS = { top: 24, bottom: 48, left: 0, right: 0 };

/**
 * ES modules have no `require`, so one is made that resolves packages from this file's folder. It
 * throws when the package can't be found.
 */
export const versionOf = (name: string): string =>
  (createRequire(import.meta.url)(`${name}/package.json`) as { version: string }).version;

/**
 * The numbers are the flags of the DOM's `compareDocumentPosition`.
 */
const POSITION = { same: 0, disconnected: 1, contains: 8, containedBy: 16 };

/** Only ancestry is compared, not the order of siblings. */
function compareDocumentPosition(
  { view }: Partial<ShadowNode>,
  { view: other }: Partial<ShadowNode>,
): number {
  // This must come before the equality check: two nodes without a view are both undefined and
  // would otherwise count as the same node.
  if (!view || !other) return POSITION.disconnected;
  if (view === other) return POSITION.same;
  // The result describes the second node as seen from the first. If the first lies on the second's
  // `path`, the second is contained and the answer is 16; the other way round it is 8.
  if (other.path.includes(view)) return POSITION.containedBy;
  return view.path.includes(other) ? POSITION.contains : POSITION.disconnected;
}

/** These are written in C++ and call back at once, so they bypass `modules.turbo`. */
function installCxxModules({ modules, runtime }: Android): void {
  Object.assign(modules.turboModules, {
    NativeReactNativeFeatureFlagsCxx: {},
    NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => queueMicrotask(() => runtime.guard(run)) },
    // The engine's scheduler calls these, also in the background, where the timers are held back.
    NativeIdleCallbacksCxx: {
      // What `runtime.after` returns serves as the handle, which is why `cancelIdleCallback`
      // simply calls the handle it gets. The remaining time is a constant 50, so it doesn't shrink
      // while a callback works.
      requestIdleCallback: (run: (deadline: object) => void) =>
        runtime.after(0, () => run({ didTimeout: false, timeRemaining: () => 50 })),
      cancelIdleCallback: (cancel: () => void) => cancel(),
    },
    NativeDOMCxx: {
      ...measuring,
      compareDocumentPosition,
      linkRootNode: () => ({}),
      isConnected: () => true,
      // Gives undefined for a node without a view or without a parent, where `getChildNodes` gives
      // an empty list.
      getParentNode: ({ view }: Partial<ShadowNode>) => view?.parent?.handle,
      getChildNodes: ({ view }: Partial<ShadowNode>) => view?.children.map(({ handle }) => handle) ?? [],
      // Every node is placed at the origin, so only the size carries information. Unlike the two
      // methods above, this one throws for a node without a view.
      getBoundingClientRect: ({ view }: ShadowNode) => [0, 0, ...view.size],
      getOffset: () => [null, 0, 0],
      setNativeProps() {},
    },
    NativePerformanceCxx: {
      now: () => performance.now(),
      timeOrigin: () => performance.timeOrigin,
      getSupportedPerformanceEntryTypes: () => [],
      reportMark() {},
      reportMeasure() {},
    },
  });
}

/**
 * `values` holds the current value of each node and `running` the function that ends each
 * animation. An animation ends once, either after its frame or through `stopAnimation`, whichever
 * comes first. For example, one that takes a node from 0 to 1 reports `finished: true` and value 1
 * after a frame, but `finished: false` and value 0 if stopped earlier.
 */
function installAnimated({ modules, runtime }: Android): void {
  type Config = { toValue?: number; iterations?: number };
  const values = new Map<number, number | undefined>();
  const running = new Map<number, (finished: boolean) => void>();
  modules.turbo('NativeAnimatedModule', {
    // An animation takes one frame, unless it loops for ever.
    startAnimatingNode(
      id: number,
      node: number,
      { toValue, iterations }: Config,
      done: (end: object) => void,
    ) {
      // The entry is removed before `done` runs, so a callback that starts a new animation under
      // the same id doesn't lose it.
      running.set(id, (finished) => {
        running.delete(id);
        // A stopped animation leaves the node at the value it had, since no steps in between are
        // computed.
        if (finished) values.set(node, toValue);
        done({ finished, value: values.get(node) });
      });
      // The id is looked up again when the frame is over. After a stop the entry is gone and
      // nothing happens, so `done` isn't called twice. A loop gets no timer and runs until it is
      // stopped.
      if (iterations !== -1) runtime.after(FRAME_MS, () => running.get(id)?.(true));
    },
    stopAnimation: (id: number) => running.get(id)?.(false),
    createAnimatedNode: (node: number, { value }: { value?: number }) => void values.set(node, value),
    setAnimatedNodeValue: (node: number, value: number) => void values.set(node, value),
    getValue: (node: number, done: (value?: number) => void) => done(values.get(node)),
  });
  // Optional in the interface; without it the app makes the calls above one by one.
  Reflect.deleteProperty(modules.turboModules.NativeAnimatedModule, 'queueAndExecuteBatchedOperations');
}

/**
 * View configs are built from `modules.declarations`, so a view that isn't declared there makes
 * `getViewConfig` throw.
 */
function installExpoCore({ modules, runtime }: Android): void {
  runtime.realm.expo = {
    EventEmitter,
    NativeModule: EventEmitter,
    SharedObject,
    SharedRef,
    modules: modules.expoModules,
    uuidv4: randomUUID,
    installOnUIRuntime() {},
    reloadAppAsync: async () => runtime.report('restart', 'The app restarted itself'),
    getViewConfig(moduleName: string) {
      const { props, events } = modules.declarations.expo[moduleName].view;
      // React receives native events under `top` names and maps them to props: `onLoad` is listed
      // as `topLoad` with the registration name `onLoad`. Without an entry here an event would not
      // find its prop.
      return {
        validAttributes: Object.fromEntries(props.map((name) => [name, true])),
        directEventTypes: Object.fromEntries(
          events.map((name) => [name.replace(/^on/, 'top'), { registrationName: name }]),
        ),
      };
    },
  } as never;
}

/** What React Native and Expo need to start and to draw. */
export function installCore(android: Android): void {
  const { modules, runtime, views } = android;
  // Scale and density must agree: Android counts 160 dpi as scale 1, so 480 dpi is scale 3.
  const screen = { width: WINDOW.width, height: WINDOW.height, scale: 3, fontScale: 1, densityDpi: 480 };
  // A version such as `1.2.3` becomes the numbers 1, 2 and 3, since the constants carry numbers
  // and not text.
  const [major, minor, patch] = versionOf('react-native').split('.').map(Number);
  const constants = {
    PlatformConstants: {
      Version: 36,
      Release: '16',
      uiMode: 'normal',
      reactNativeVersion: { major, minor, patch },
    },
    DeviceInfo: { Dimensions: { window: screen, screen }, isEdgeToEdge: true },
    SourceCode: { scriptURL: 'assets://index.android.bundle' },
    I18nManager: { isRTL: false },
    StatusBarManager: { HEIGHT: INSETS.top },
    RNCSafeAreaContext: { initialWindowMetrics: { insets: INSETS, frame: WINDOW } },
  };
  for (const [name, values] of Object.entries(constants)) modules.turbo(name, { getConstants: () => values });

  // Only names are passed for these, without any methods of their own.
  const withoutResults = [
    'BlobModule',
    'DeviceEventManager',
    'DevSettings',
    'FileReaderModule',
    'HeadlessJsTaskSupport',
    'RNSModule',
    'RNSVGRenderableModule',
    'RNSVGSvgViewModule',
    'SoundManager',
    'ToastAndroid',
    'Vibration',
  ];
  withoutResults.forEach((name) => modules.turbo(name));

  // Answers through the callback, before the call returns.
  const answerNo = (done: (isOn: boolean) => void) => done(false);
  modules.turbo('AccessibilityInfo', {
    isReduceMotionEnabled: answerNo,
    isTouchExplorationEnabled: answerNo,
  });
  modules.turbo('Networking', { clearCookies: (done: (hadAny: boolean) => void) => done(true) });
  modules.turbo('Appearance', { getColorScheme: () => 'light' });
  modules.turbo('ExceptionsManager', {
    // Non-fatal errors were already reported through `console.error`.
    reportException: ({ message, isFatal }: { message: string; isFatal: boolean }) =>
      isFatal && runtime.report('fatal error', message),
  });
  modules.expo('ExpoSplashScreen', recorded('preventAutoHideAsync', 'hide', 'hideAsync', 'setOptions'));
  modules.expo('ExpoKeepAwake', recorded('activate', 'deactivate'));

  installCxxModules(android);
  installAnimated(android);
  installExpoCore(android);
  // The provider waits for insets before it draws its children, unless it was given initial ones.
  // Each is therefore sent them on mounting, with the same values as `initialWindowMetrics`, so
  // the layout doesn't shift.
  views.onMount('RNCSafeAreaProvider', (view) =>
    views.send(view, 'topInsetsChange', { insets: INSETS, frame: WINDOW }),
  );
}
