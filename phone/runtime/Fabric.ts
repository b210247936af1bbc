import { EventEmitter } from 'node:events';
import type { Runtime } from './Runtime.ts';
import { asHostObject } from './serializables.ts';
import { View, type Props } from './View.ts';

/** An immutable version of a view, which React builds before it is mounted. */
export type ShadowNode = { view: View; props: Props; children: ShadowNode[] };

type Done = (...numbers: number[]) => void;

const createNode = (view: View, props: Props, children: ShadowNode[]): ShadowNode =>
  asHostObject({ view, props, children });

/**
 * Positions are always zero, as there is no layout. A view that is not mounted yet still has empty
 * props, so it measures 400 by 60.
 */
export const measuring = {
  measure: ({ view }: ShadowNode, done: Done) => done(0, 0, ...view.size, 0, 0),
  measureInWindow: ({ view }: ShadowNode, done: Done) => done(0, 0, ...view.size),
  measureLayout: ({ view }: ShadowNode, _to: ShadowNode, _fail: unknown, done: Done) =>
    done(0, 0, ...view.size),
};

/** The native half of React Native's renderer: a tree of views that takes commits and sends events. */
export class Fabric extends EventEmitter<{
  mount: [View];
  command: [View, string, unknown[]];
  event: [View, string, object];
}> {
  /** The view that has taken the current touch. */
  responder: View | null = null;
  readonly #runtime: Runtime;
  readonly #surfaces = new Map<number, View[]>();
  readonly #mountedNodes = new Map<number, ShadowNode>();
  /**
   * Does nothing until React calls `registerEventHandler`; events sent before that reach only the
   * listeners.
   */
  #dispatch: (handle: unknown, type: string, payload: object) => void = () => {};

  constructor(runtime: Runtime) {
    super();
    // Zero lifts Node's limit, beyond which it would warn of a leak.
    this.setMaxListeners(0);
    this.#runtime = runtime;
    runtime.realm.nativeFabricUIManager = this.#createManager();
  }

  shown(): View[] {
    return [...this.#surfaces.values()].flat().flatMap((root) => root.shown());
  }

  onMount(name: string, listener: (view: View) => void): void {
    this.on('mount', (view) => view.name === name && listener(view));
  }

  /** Sends an event by the name that native code uses, such as `topChange`. */
  send(view: View, type: string, payload: object = {}): void {
    const event = { target: view.tag, ...payload };
    // Listeners on the native side hear the event first and get the original object; the app gets
    // a copy that belongs to its own realm.
    this.emit('event', view, type, event);
    this.#runtime.guard(() => this.#dispatch(view.handle, type, this.#runtime.copy(event)));
  }

  #mount(node: ShadowNode, parent?: View): View {
    const { view } = node;
    const previous = this.#mountedNodes.get(view.tag);
    view.parent = parent;
    // React reuses the node of an unchanged subtree, so the same node means that nothing below it
    // needs mounting. The parent is set before this check because it may differ even then.
    if (previous === node) return view;
    this.#mountedNodes.set(view.tag, node);
    // Must be read before the new props are assigned, since the size is derived from them. It is
    // null on the first mount, which makes the comparison below fail and sends the initial layout
    // event. Later, a height that goes from 60 to 100 turns "400,60" into "400,100" and sends
    // another; an equal size sends none.
    const size = previous && view.props.onLayout ? view.size.join() : null;
    view.props = node.props;
    view.children = node.children.map((child) => this.#mount(child, view));
    if (view.props.onLayout && view.size.join() !== size) {
      const [width, height] = view.size;
      this.#runtime.later(() => this.send(view, 'topLayout', { layout: { x: 0, y: 0, width, height } }));
    }
    // Announced once per tag, in a later task, when the whole commit is in place. Children are
    // queued before their parent.
    if (!previous) this.#runtime.later(() => this.emit('mount', view));
    return view;
  }

  #createManager(): object {
    const withProps = (node: ShadowNode, props: Props) => ({ ...node.props, ...props });
    return {
      ...measuring,
      createNode: (tag: number, name: string, _root: number, props: Props | null, handle: unknown) =>
        createNode(new View(tag, name, handle), props ?? {}, []),
      // The new version starts without children, because React appends them again one by one.
      cloneNodeWithNewChildren: (node: ShadowNode) => createNode(node.view, node.props, []),
      cloneNodeWithNewProps: (node: ShadowNode, props: Props) =>
        createNode(node.view, withProps(node, props), node.children),
      cloneNodeWithNewChildrenAndProps: (node: ShadowNode, props: Props) =>
        createNode(node.view, withProps(node, props), []),
      appendChild: (parent: ShadowNode, child: ShadowNode) => {
        // On Android, a raw string under a view that is not a text component crashes the app, so
        // it is reported here, when the tree is built.
        if (child.view.name === 'RCTRawText' && !parent.view.name.includes('Text'))
          this.#runtime.report('text outside <Text>', JSON.stringify(child.props.text));
        parent.children.push(child);
      },
      createChildSet: () => [],
      appendChildToSet: (set: ShadowNode[], child: ShadowNode) => set.push(child),
      // Replaces all root views of the surface; an empty set leaves it with nothing shown.
      completeRoot: (rootTag: number, set: ShadowNode[]) =>
        this.#surfaces.set(
          rootTag,
          Array.from(set, (node) => this.#mount(node)),
        ),
      registerEventHandler: (dispatch: (handle: unknown, type: string, payload: object) => void) => {
        this.#dispatch = dispatch;
      },
      dispatchCommand: ({ view }: ShadowNode, name: string, args: unknown[]) => {
        // Recorded at once, while listeners hear of the command in a later task.
        view.commands.push([name, ...args]);
        this.#runtime.later(() => this.emit('command', view, name, args));
      },
      setIsJSResponder: ({ view }: ShadowNode, isResponder: boolean) => {
        this.responder = isResponder ? view : null;
      },
      findShadowNodeByTag_DEPRECATED: (tag: number) => this.#mountedNodes.get(tag),
      setNativeProps() {},
      sendAccessibilityEvent() {},
      configureNextLayoutAnimation() {},
      unstable_getCurrentEventPriority: () => 0,
      unstable_DefaultEventPriority: 0,
      unstable_DiscreteEventPriority: 1,
      unstable_ContinuousEventPriority: 2,
      unstable_IdleEventPriority: 3,
    };
  }
}
