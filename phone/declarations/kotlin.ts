/*
 * Finds Expo modules in Kotlin sources by pattern matching, without parsing the language. Comment
 * lines are removed first; then each file that names a module yields its members, its view's props
 * and events, and the string literals of the whole project. Classes are read by the same function
 * as modules, which calls itself on their bodies.
 */
import { globSync, readFileSync } from 'node:fs';
import type { ExpoModule, Member, Members } from './types.ts';

// An Expo module is written either as a definition (`Name("X")`, `AsyncFunction("y") { }`) or with annotations
// (`@ExpoModule("X")`, `@JS suspend fun y()`).
const MODULE_NAME = /(?:\bName\(|@ExpoModule\(\s*(?:name = )?)(?:"(\w+)"|(\w+)[,)])/;
const DEFINED_MEMBER = /\b(Static)?(AsyncFunction|Function|Property|Constant)(?:<[^(]*>)?\(\s*"(\w+)"/g;
const DEFINED_CLASS = /\bClass(?:<(\w+)>)?(?:\(\s*"?(\w+)[^)]*\))?\s*\{/;
const ANNOTATED_MEMBER = /@JS\b(?:\s+@\S+)*\s+(?:\w+ )*?(suspend fun|fun|val|var) (\w+)/g;
const ANNOTATED_CLASS = /@ExpoSharedObject\s+(?:\w+ )*?class (\w+)/;

/**
 * Keywords that are missing here, such as `Property`, `Constant`, `val` and `var`, fall back to
 * 'property' where this is read.
 */
const KINDS: Record<string, Member['kind']> = {
  AsyncFunction: 'async',
  'suspend fun': 'async',
  Function: 'function',
  fun: 'function',
};

const captures = (text: string, pattern: RegExp): string[] =>
  [...text.matchAll(pattern)].map(([, name]) => name);

/** The position after the bracket that closes the one before `start`. */
function endOfBlock(text: string, start: number, [open, close] = '{}'): number {
  // `start` lies just after the opening bracket, hence the depth of 1. In 'a{b}c' with start 2,
  // the depth drops to 0 at index 3 and the result is 4. An unclosed block ends with the text.
  let end = start;
  for (let depth = 1; depth > 0 && end < text.length; end += 1) {
    if (text[end] === open) depth += 1;
    if (text[end] === close) depth -= 1;
  }
  return end;
}

function readMembers(text: string): Members {
  const members: Members = {};
  let rest = text;
  // Each class body is cut out of `rest` once read, or its members would be taken for the module's
  // own below. The cut also ends the loop, since the pattern is not global and searches from the
  // beginning each time.
  for (let match = DEFINED_CLASS.exec(rest); match; match = DEFINED_CLASS.exec(rest)) {
    const start = match.index + match[0].length;
    const end = endOfBlock(rest, start);
    // The name given in brackets wins over the type parameter: `Class<Foo>("Bar")` is stored as
    // Bar, `Class<Foo>` as Foo.
    members[match[2] ?? match[1]] = { kind: 'class', members: readMembers(rest.slice(start, end)) };
    rest = rest.slice(0, match.index) + rest.slice(end);
  }
  for (const [, isStatic, keyword, name] of rest.matchAll(DEFINED_MEMBER))
    members[isStatic ? `static ${name}` : name] = { kind: KINDS[keyword] ?? 'property' };
  for (const [, keyword, name] of rest.matchAll(ANNOTATED_MEMBER))
    members[name] = { kind: KINDS[keyword] ?? 'property' };
  // Takes both `Constants("a" to 1)` and `Constants { ... }`, and keeps the keys that stand before
  // `to`.
  for (const match of rest.matchAll(/\bConstants ?([({])/g)) {
    const start = match.index + match[0].length;
    const block = rest.slice(start, endOfBlock(rest, start, match[1] === '(' ? '()' : '{}'));
    for (const name of captures(block, /"(\w+)" to /g)) members[name] = { kind: 'property' };
  }
  return members;
}

function readAnnotatedClasses(sources: string[]): Members {
  const classes = sources.flatMap((text): [string, Member][] => {
    const name = ANNOTATED_CLASS.exec(text)?.[1];
    return name ? [[name, { kind: 'class', members: readMembers(text) }]] : [];
  });
  return Object.fromEntries(classes);
}

function readName(text: string): string | undefined {
  const [, literal, constant] = MODULE_NAME.exec(text) ?? [];
  // For `Name(TAG)` the name is looked up in the same file, in a line such as `TAG = "X"`.
  return literal ?? (constant && new RegExp(`\\b${constant}(?:: String)? = "(\\w+)"`).exec(text)?.[1]);
}

const readView = (text: string): ExpoModule['view'] => ({
  props: captures(text, /\bProp(?:<[^(]*>)?\(\s*"(\w+)"/g),
  events: captures(text, /\bEvents\(([^)]*)\)/g).flatMap((list) => captures(list, /"(on\w+)"/g)),
});

/** The Expo modules of one Android project. */
export function readExpoModules(folder: string): [string, ExpoModule][] {
  const sources = globSync(`${folder}/src/main/**/*.kt`).map((file) =>
    readFileSync(file, 'utf8').replace(/^\s*(\/\/|\/?\*).*$/gm, ''),
  );
  const literals = [...new Set(sources.flatMap((text) => captures(text, /"(\w+)"/g)))];
  const classes = readAnnotatedClasses(sources);
  return sources.flatMap((text): [string, ExpoModule][] => {
    const name = readName(text);
    if (!name) return [];
    const members = { ...(text.includes('@ExpoModule') && classes), ...readMembers(text) };
    return [[name, { members, literals, view: readView(text) }]];
  });
}
