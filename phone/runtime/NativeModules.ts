import type { Declarations, Member, Members } from '../declarations/types.ts';
import { asHostObject } from './serializables.ts';
import type { Runtime } from './Runtime.ts';
import { EventEmitter, isReleased, SharedObject } from './sharedObjects.ts';

export type Method = (...args: never[]) => unknown;

/** Members by their native names. An asynchronous function may return its result without a promise. */
export type StandIn = Record<string, unknown>;

type Class = { prototype: StandIn } & StandIn;

const CLASS_BUILT_INS = ['constructor', 'length', 'name', 'prototype'];

/** Stand-ins for functions whose calls only need to be recorded. */
export const recorded = (...names: string[]): StandIn =>
  Object.fromEntries(names.map((name) => [name, () => {}]));

/**
 * Joins stand-ins to what the native code declares. The app sees exactly the declared members: a stand-in for
 * any other is refused, and calling a declared function that has no stand-in is reported.
 */
export class NativeModules {
  readonly turboModules: Record<string, object> = {};
  readonly expoModules: Record<string, EventEmitter> = {};
  /** The Nitro objects that the app can create by name. */
  readonly hybridFactories: Record<string, () => object> = {};
  readonly hybridObjects = new WeakSet<object>();
  /** The arguments of each call, by "Module.function" or "Class.method". */
  readonly calls = new Map<string, unknown[][]>();
  /** What a test has put in place of a stand-in, by the same names. */
  readonly overrides = new Map<string, Method>();
  readonly declarations: Declarations;
  readonly #runtime: Runtime;
  readonly #functionNames = new Set<string>();

  constructor(runtime: Runtime, declarations: Declarations) {
    this.#runtime = runtime;
    this.declarations = declarations;
    Object.keys(declarations.expo).forEach((name) => this.expo(name));
  }

  /** A TurboModule. Its callbacks reach the app in a later task. */
  turbo(name: string, standIn: StandIn = {}): void {
    const module = Object.create(null) as StandIn;
    this.turboModules[name] = this.#bind(module, name, this.declarations.turbo[name], standIn, (argument) =>
      typeof argument === 'function'
        ? (...results: unknown[]) => this.#runtime.later(() => argument(...this.#runtime.copy(results)))
        : argument,
    );
    if (module.getConstants && !standIn.getConstants) module.getConstants = () => ({});
  }

  /** An Expo module. Its classes extend `SharedObject`. */
  expo(name: string, standIn: StandIn = {}): void {
    const module = Object.defineProperty(new EventEmitter(), '__expo_module_name__', { value: name });
    this.expoModules[name] = this.#bind(module, name, this.declarations.expo[name]?.members, standIn);
  }

  /** A new Nitro hybrid object. */
  hybrid(name: string, standIn: StandIn = {}): object {
    const object = Object.assign(Object.create(null) as object, { name, dispose() {} });
    this.#bind(object, name, this.declarations.nitro[name], standIn);
    const hybrid = asHostObject(object);
    this.hybridObjects.add(hybrid);
    return hybrid;
  }

  /** Sends an event of an Expo module. */
  emit(moduleName: string, event: string, payload?: unknown): void {
    if (!this.declarations.expo[moduleName]?.literals.includes(event))
      throw new Error(`The native code of ${moduleName} has no event "${event}"`);
    this.emitFrom(this.expoModules[moduleName], event, payload);
  }

  /** Sends an event of a shared object, such as a player. */
  emitFrom(source: EventEmitter, event: string, payload?: unknown): void {
    this.#runtime.later(() => isReleased(source) || source.emit(event, this.#runtime.copy(payload)));
  }

  hasFunction(name: string): boolean {
    const [owner, member] = name.split('.');
    return this.#functionNames.has(name) || Boolean(this.declarations.nitro[owner]?.[member]);
  }

  #bind<Target extends object>(
    target: Target,
    owner: string,
    members: Members | undefined,
    standIn: StandIn,
    toArgument?: (argument: unknown) => unknown,
  ): Target {
    if (!members) throw new Error(`No linked package declares ${owner}`);
    refuseUndeclared(owner, members, Object.keys(standIn));
    for (const [name, member] of Object.entries(members)) {
      const define = (descriptor: PropertyDescriptor) =>
        Object.defineProperty(target, name, { enumerable: true, configurable: true, ...descriptor });
      if (member.kind === 'property') {
        define({ get: () => this.#runtime.copy(standIn[name]), set: (value) => (standIn[name] = value) });
      } else if (member.kind === 'class') {
        define({ writable: true, value: this.#bindClass(name, member.members ?? {}, standIn[name]) });
      } else {
        define({
          writable: true,
          value: this.#bindFunction(`${owner}.${name}`, member, standIn[name], toArgument),
        });
      }
    }
    return target;
  }

  #bindClass(owner: string, members: Members, standIn: unknown = class extends SharedObject {}): unknown {
    const { prototype } = standIn as Class;
    const ownNames = (object: unknown) =>
      Object.getOwnPropertyNames(object).filter((name) => !CLASS_BUILT_INS.includes(name));
    refuseUndeclared(owner, members, [
      ...ownNames(prototype),
      ...ownNames(standIn).map((name) => `static ${name}`),
    ]);
    for (const [key, member] of Object.entries(members)) {
      if (member.kind === 'property' || member.kind === 'class') continue;
      const name = key.replace('static ', '');
      const holder = name === key ? prototype : (standIn as Class);
      holder[name] = this.#bindFunction(`${owner}.${name}`, member, holder[name]);
    }
    return standIn;
  }

  #bindFunction(
    name: string,
    member: Member,
    standIn: unknown,
    toArgument = (argument: unknown) => argument,
  ): Method {
    const runtime = this.#runtime;
    const { calls, overrides } = this;
    this.#functionNames.add(name);
    return function (this: object | undefined, ...args: unknown[]) {
      if (this && isReleased(this)) throw new runtime.realm.Error(`${name} was called on a released object`);
      if (!calls.has(name)) calls.set(name, []);
      calls.get(name)?.push(args);
      const run = overrides.get(name) ?? (standIn as Method | undefined);
      if (!run && !member.isVoid) runtime.report('no stand-in', `${name} needs one in phone/standIns`);
      const call = () => run?.apply(this, args.map(toArgument) as never[]);
      return member.kind === 'async' ? runtime.promise(call) : runtime.copy(call());
    };
  }
}

function refuseUndeclared(owner: string, members: Members, names: string[]): void {
  const undeclared = names.filter((name) => !members[name]);
  if (undeclared.length > 0)
    throw new Error(`The native code of ${owner} declares no ${undeclared.join(', ')}`);
}
