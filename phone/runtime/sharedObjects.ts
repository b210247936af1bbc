/**
 * Provides the event emitter and the shared objects built on it, which carry a number from one
 * module-wide counter. Releasing an object only records it in a module-wide weak set: its
 * listeners stay, and it can still emit.
 */
type Listener = (...args: unknown[]) => void;

/** The base classes that Expo's native core gives to JavaScript. */
export class EventEmitter {
  readonly #listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener): { remove(): void } {
    // A listener added twice is held once, so it runs once for each event.
    this.#listeners.set(name, (this.#listeners.get(name) ?? new Set<Listener>()).add(listener));
    return { remove: () => this.removeListener(name, listener) };
  }

  removeListener(name: string, listener: Listener): void {
    this.#listeners.get(name)?.delete(listener);
  }

  removeAllListeners(name: string): void {
    this.#listeners.delete(name);
  }

  listenerCount(name: string): number {
    return this.#listeners.get(name)?.size ?? 0;
  }

  emit(name: string, ...args: unknown[]): void {
    // The copy lets listeners add or remove others during delivery; such changes count from the
    // next event.
    [...(this.#listeners.get(name) ?? [])].forEach((listener) => listener.apply(this, args));
  }
}

const released = new WeakSet<object>();
let lastId = 0;

export const isReleased = (object: object): boolean => released.has(object);

export class SharedObject extends EventEmitter {
  readonly __expo_shared_object_id__ = (lastId += 1);

  release(): void {
    released.add(this);
  }
}

export class SharedRef extends SharedObject {}
