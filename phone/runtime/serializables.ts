/*
 * Moves values between threads, each of which is a realm with its own built-ins. The create
 * functions wrap a value in a serializable, and its `unpack` builds a counterpart in whichever
 * thread asks, so the building waits until a thread reads it. Containers unpack their members into
 * the same thread as themselves. Worklets, remote functions, shareables and synchronizables go
 * through the unpackers on the target thread's global object, so those must be installed before
 * such a value is unpacked there.
 */
import type { Realm } from './hermes.ts';

export type Fn = (...args: unknown[]) => unknown;

/** A value on its way between threads. `unpack` builds it anew in the given one. */
export interface Serializable {
  __serializableRef: true;
  unpack(thread: Thread): unknown;
  /** For a plain function: the function itself, which only its own thread can call. */
  original?: Fn;
}

/** A thread's global object, with the functions that the package installs there. */
export type Thread = Realm & {
  __valueUnpacker(packed: object): unknown;
  __remoteFunctionUnpacker(name?: string): Fn;
  __synchronizableUnpacker(source: Serializable): unknown;
  __shareableHostUnpacker(initial: unknown, decorate: unknown): unknown;
  __shareableGuestUnpacker(hostId: number, source: Serializable, decorate: unknown): unknown;
};

type Synchronizable = Serializable & { value: unknown };

/** The serializables behind the placeholders that other threads get for plain functions. */
const remoteFunctions = new WeakMap<object, Serializable>();

/**
 * Placeholders are looked up first, so a function that came from another thread leads back to its
 * own serializable. Other values come back unchanged and may be of any kind, so callers must test
 * for `unpack`.
 */
export const serializableOf = (value: unknown): Partial<Serializable> | undefined =>
  remoteFunctions.get(value as object) ?? (value as Partial<Serializable> | undefined);

/**
 * A value without `unpack` passes through as it is: 5 stays 5, and null stays null.
 */
export function unpack<Value = unknown>(value: unknown, thread: Thread): Value {
  const source = serializableOf(value);
  return (source?.unpack ? source.unpack(thread) : value) as Value;
}

/** A retained value is built once for each thread, and keeps its identity there. */
function pack(build: Serializable['unpack'], isRetained = false): Serializable {
  // Without retention each call builds again, so two reads in one thread give two distinct
  // objects.
  if (!isRetained) return { __serializableRef: true, unpack: build };
  // `has` decides whether a thread has its value, so a built null or undefined counts too. Nothing
  // is stored when `build` throws, and the next unpack tries again.
  const built = new Map<Thread, unknown>();
  return pack((thread) => {
    if (!built.has(thread)) built.set(thread, build(thread));
    return built.get(thread);
  });
}

/** Worklets pass a native object by reference. They recognise it by its claim to have every property. */
export const asHostObject = <Target extends object>(target: Target): Target =>
  new Proxy(target, { has: () => true });

export const packAsIs = (value?: unknown): Serializable => pack(() => value);

/**
 * The target thread's own `Object` makes the result, so its prototype is the one that code in that
 * thread knows. Only own enumerable string keys cross.
 */
const unpackObject = (fields: object, thread: Thread): object =>
  thread.Object.fromEntries(Object.entries(fields).map(([key, value]) => [key, unpack(value, thread)]));

const unpackList = (items: unknown[], thread: Thread): unknown[] =>
  thread.Array.from(items, (item) => unpack(item, thread));

/**
 * The fields are rebuilt in the target thread before its unpacker gets them, so what a worklet
 * captured belongs to the same thread as the worklet.
 */
const packWorklet = (fields: object, isRetained?: boolean) =>
  pack((thread) => thread.__valueUnpacker(unpackObject(fields, thread)), isRetained);

/** The half of the native worklets module that copies values, as the thread `self` sees it. */
export function createSerializers(self: Thread, threads: Map<number, Thread>) {
  // Reading unpacks the stored value for `self`, while writing stores it still packed. That way
  // one stored value can serve every thread.
  const read = ({ value }: Synchronizable) => unpack(value, self);
  const write = (target: Synchronizable, value: unknown) => void (target.value = value);
  return {
    createSerializableNull: () => packAsIs(null),
    createSerializableUndefined: packAsIs,
    createSerializableBoolean: packAsIs,
    createSerializableString: packAsIs,
    createSerializableNumber: packAsIs,
    createSerializableBigInt: packAsIs,
    createSerializableHostObject: packAsIs,
    createSerializableTurboModuleLike: packAsIs,
    createSerializableWorklet: packWorklet,
    // The error comes from the target thread's constructor, so `instanceof Error` holds there.
    createSerializableError: (_name: string, message: string) => pack((thread) => new thread.Error(message)),
    createSerializableRegExp: (source: string, flags: string) =>
      pack((thread) => new thread.RegExp(source, flags)),
    createSerializableSet: (values: unknown[]) =>
      pack((thread) => new thread.Set(unpackList(values, thread))),
    // Keys and values are parallel lists paired by index: ['a', 'b'] with [1, 2] gives a → 1 and b
    // → 2.
    createSerializableMap: (keys: unknown[], values: unknown[]) =>
      pack(
        (thread) => new thread.Map(keys.map((key, i) => [unpack(key, thread), unpack(values[i], thread)])),
      ),
    createSerializableObject: (fields: object, isRetained?: boolean) =>
      pack((thread) => unpackObject(fields, thread), isRetained),
    createSerializableArray: (items: unknown[], isRetained?: boolean) =>
      pack((thread) => unpackList(items, thread), isRetained),
    // The hash on the source tells a worklet from a plain object, since both arrive here as
    // fields.
    createSerializableLEGACY: (fields: object, source?: { __workletHash?: number }) =>
      source?.__workletHash ? packWorklet(fields) : pack((thread) => unpackObject(fields, thread)),
    createSerializableNonWorkletFunction(original: Fn, name?: string) {
      const source = pack((thread) => {
        if (thread === self) return original;
        const placeholder = thread.__remoteFunctionUnpacker(name);
        // This entry makes the round trip work. A function sent to the UI thread becomes a
        // placeholder there, and when that placeholder comes back, `unpack` finds `source` and
        // returns the original function.
        remoteFunctions.set(placeholder, source);
        return placeholder;
      });
      return Object.assign(source, { original });
    },
    createShareable(hostId: number, initial: unknown, _isEager: boolean, onHost: unknown, onGuest: unknown) {
      // Retained, so each thread keeps a single object for the shareable. The host is looked up at
      // the time of unpacking, and only the host unpacks the initial value; guests get `source` to
      // refer to.
      const source: Serializable = pack(
        (thread) =>
          thread === threads.get(hostId)
            ? thread.__shareableHostUnpacker(unpack(initial, thread), unpack(onHost, thread))
            : thread.__shareableGuestUnpacker(hostId, source, unpack(onGuest, thread)),
        true,
      );
      return source;
    },
    createSynchronizable(value: unknown): Synchronizable {
      // The closure may name `source` before it is assigned because it runs only on unpacking. The
      // value is then added to that same object, so all threads read and write one field.
      const source: Serializable = pack((thread) => thread.__synchronizableUnpacker(source));
      return Object.assign(source, { value });
    },
    synchronizableGetDirty: read,
    synchronizableGetBlocking: read,
    synchronizableSetDirty: write,
    synchronizableSetBlocking: write,
    synchronizableLock() {},
    synchronizableUnlock() {},
    registerCustomSerializable() {},
  };
}
