/*
 * Supplies the native side of the animation packages. Worklets write animated props and commands
 * to a node's view through the thread globals, while view events travel the other way, to the
 * handlers that Reanimated registered. The returned control replays a gesture by emitting the
 * state changes that the gesture handler would send.
 */
import type { Android } from '../runtime/Android.ts';
import type { ShadowNode } from '../runtime/Fabric.ts';
import { recorded } from '../runtime/NativeModules.ts';
import { WINDOW, type Props } from '../runtime/View.ts';
import { versionOf } from './core.ts';

type Handler = { worklet: unknown; eventName: string; tag: number };

const GestureState = { BEGAN: 2, ACTIVE: 4, END: 5 };

/** Worklets, Reanimated and the gesture handler. Of the gestures only the one that closes a modal is performed. */
export function installAnimation(android: Android) {
  const { modules, runtime, views, worklets } = android;
  const handlers = new Map<number, Handler>();
  let lastId = 0;

  // The packages compare these with the version of their JavaScript half, so they are looked up
  // and not written out here.
  runtime.realm._WORKLETS_VERSION_CPP = versionOf('react-native-worklets');
  runtime.realm._REANIMATED_VERSION_CPP = versionOf('react-native-reanimated');

  Object.assign(worklets.threadGlobals, recorded('_maybeFlushUIUpdatesQueue', '_setGestureStateSync'), {
    // Updates are merged, so props from earlier operations stay. An operation without a node
    // writes to a throwaway object and has no effect.
    _updateProps: (operations: { shadowNodeWrapper?: ShadowNode; updates: Props }[]) =>
      operations.forEach(({ shadowNodeWrapper: node, updates }) =>
        Object.assign(node?.view.animatedProps ?? {}, updates),
      ),
    // A command is kept as one flat list: 'scrollTo' with [0, 100] becomes ['scrollTo', 0, 100]. A
    // null node is skipped.
    _dispatchCommand: (node: ShadowNode | null, name: string, args: unknown[] = []) =>
      node?.view?.commands.push([name, ...args]),
    // Only the size comes from the view; the position is zero for every node.
    _measure: ({ view }: ShadowNode) => ({
      x: 0,
      y: 0,
      pageX: 0,
      pageY: 0,
      width: view.size[0],
      height: view.size[1],
    }),
  });

  const reanimated = {
    ...recorded(
      'applyCSSAnimations',
      'configureLayoutAnimationBatch',
      'markNodeAsRemovable',
      'registerCSSKeyframes',
      'registerPseudoStyles',
      'runCSSTransition',
      'setCSSEventHandler',
      'setDynamicFeatureFlag',
      'setShouldAnimateExitingForTag',
      'setViewStyle',
      'unmarkNodeAsRemovable',
      'unregisterCSSAnimations',
      'unregisterCSSKeyframes',
      'unregisterCSSTransition',
      'unregisterPseudoStyles',
    ),
    getStaticFeatureFlag: () => false,
    getSettledUpdates: () => [],
    // Ids start at 1, and the returned id is the key that `unregisterEventHandler` needs.
    registerEventHandler(worklet: unknown, eventName: string, tag: number) {
      handlers.set((lastId += 1), { worklet, eventName, tag });
      return lastId;
    },
    unregisterEventHandler: (id: number) => handlers.delete(id),
  };

  // A view's events reach the worklets that listen to them, before they reach React.
  views.on('event', (view, type, payload) => {
    // Handlers are registered under the name of the prop, so 'topScroll' has to become 'onScroll'
    // before the comparison.
    const eventName = type.replace(/^top/, 'on');
    // Goes through a copy, so a worklet that registers or removes a handler doesn't change the
    // current delivery.
    for (const handler of [...handlers.values()])
      if (handler.tag === view.tag && handler.eventName === eventName)
        worklets.runOnUi(handler.worklet, performance.now(), { ...payload, eventName });
  });

  modules.turbo('WorkletsModule', {
    installTurboModule: () => (worklets.install(), true),
    start: () => Boolean(worklets.ui),
  });
  modules.turbo('ReanimatedModule', {
    // The assignment installs the proxy on the global object, and `Boolean` turns the result into
    // the answer true.
    installTurboModule: () => Boolean((runtime.realm.__reanimatedModuleProxy = reanimated as never)),
  });
  modules.turbo('RNGestureHandlerModule', { installUIRuntimeBindings: () => true });

  return {
    /** A downward flick from the top of the modal that was opened last. */
    flickDown() {
      // Each recorded call holds the handler's name, tag and config, in that order. The config's
      // `activeOffsetYEnd` marks a gesture that starts on a downward movement, and the last match
      // is the newest.
      const created = modules.calls.get('RNGestureHandlerModule.createGestureHandler') ?? [];
      const handler = created.findLast(([, , config]) => (config as Props).activeOffsetYEnd);
      if (!handler) throw new Error('No modal takes a downward gesture');
      const { BEGAN, ACTIVE, END } = GestureState;
      const movement = { handlerTag: handler[1], translationX: 0, velocityX: 0 };
      const change = (oldState: number, state: number, translationY: number) =>
        android.emit('onGestureHandlerStateChange', {
          ...movement,
          oldState,
          state,
          translationY,
          velocityY: 2000,
        });
      // The gesture must become active before it can end, so the states go from 2 to 4 and then
      // from 4 to 5. The distance comes with the second change: a window 800 high gives 200.
      change(BEGAN, ACTIVE, 0);
      change(ACTIVE, END, WINDOW.height / 4);
    },
  };
}
