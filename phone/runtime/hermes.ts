import { constants, createContext } from 'node:vm';

/** The global object of a JavaScript context. */
export type Realm = typeof globalThis & Record<string, unknown>;

export type Report = (kind: string, cause: unknown) => void;

const MISSING_GLOBALS = [
  'AsyncDisposableStack',
  'Atomics',
  'DisposableStack',
  'Float16Array',
  'SharedArrayBuffer',
  'SuppressedError',
  'Temporal',
  'WebAssembly',
];
const INTL_MEMBERS = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'];

// The formats that the language requires: ISO 8601, and what `toString` and `toUTCString` write.
const ISO_DATE = /^([+-]\d{6}|\d{4})(-\d\d(-\d\d)?)?(T\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:\d\d)?)?$/;
const PRINTED_DATE = /^\w{3},? (\w{3} \d\d|\d\d \w{3}) \d{4} \d\d:\d\d:\d\d GMT/;

function removeMissingBuiltIns(realm: Realm): void {
  const missing: [owner: object, names: string[]][] = [
    [realm, MISSING_GLOBALS],
    [realm.Array, ['fromAsync']],
    [realm.Array.prototype, ['toSorted']],
    [realm.ArrayBuffer.prototype, ['resize', 'transfer', 'transferToFixedLength']],
    [realm.RegExp, ['escape']],
    [realm.Intl, Object.getOwnPropertyNames(realm.Intl).filter((name) => !INTL_MEMBERS.includes(name))],
  ];
  for (const [owner, names] of missing) names.forEach((name) => Reflect.deleteProperty(owner, name));
}

/** V8 parses dates such as "March 5, 2024". Hermes silently returns an invalid date. */
function restrictDateParsing(realm: Realm, report: Report): void {
  const { Date: LenientDate } = realm;
  const { parse } = LenientDate;
  const parseStrictly = (text: string): number => {
    const time = parse(text);
    if (Number.isNaN(time) || ISO_DATE.test(text) || PRINTED_DATE.test(text)) return time;
    report('date', new Error(`Hermes reads only ISO dates, not "${text}"`));
    return NaN;
  };
  LenientDate.parse = parseStrictly;
  realm.Date = LenientDate.prototype.constructor = new Proxy(LenientDate, {
    construct(target, args, newTarget) {
      const isText = args.length === 1 && typeof args[0] === 'string';
      return Reflect.construct(target, isText ? [parseStrictly(args[0])] : args, newTarget);
    },
  });
}

/** An empty context with what Hermes has beyond the language, and without what it lacks. */
export function createHermesRealm(report: Report): Realm {
  const realm = createContext(constants.DONT_CONTEXTIFY) as Realm;
  removeMissingBuiltIns(realm);
  restrictDateParsing(realm, report);
  realm.Error.stackTraceLimit = 30;
  return Object.assign(realm, { TextEncoder, TextDecoder, atob, btoa });
}

/** Copies plain data into a realm, as it is when it crosses from native code. Other values pass as they are. */
export function copyInto<Value>(realm: Realm, value: Value): Value {
  if (value instanceof Array) return realm.Array.from(value, (item) => copyInto(realm, item)) as Value;
  if (value instanceof Uint8Array) return new realm.Uint8Array(value) as Value;
  if (value instanceof ArrayBuffer) return new realm.Uint8Array(new Uint8Array(value)).buffer as Value;
  if (value instanceof Error) return Object.assign(new realm.Error(value.message), value);
  if (!value || Object.getPrototypeOf(value) !== Object.prototype) return value;
  const entries = Object.entries(value).map(([key, item]) => [key, copyInto(realm, item)]);
  return realm.Object.fromEntries(entries) as Value;
}
