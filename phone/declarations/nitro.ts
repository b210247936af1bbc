/*
 * Reads generated C++ specs for the members of Nitro hybrid objects. The source file tells which
 * getters and methods are registered, and the header next to it tells what the methods return.
 */
import { globSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import type { Members } from './types.ts';

function readMembers(file: string): Members {
  const source = readFileSync(file, 'utf8');
  const header = readFileSync(file.replace(/cpp$/, 'hpp'), 'utf8');
  const members: Members = {};
  // Inherited members are read first, from the parent's file in the same folder, so that the
  // object's own registrations replace them.
  for (const [, parent] of source.matchAll(/^\s+(Hybrid\w+Spec)::loadHybridMethods\(\);/gm))
    Object.assign(members, readMembers(file.replace(basename(file), `${parent}.cpp`)));
  for (const [, name] of source.matchAll(/registerHybridGetter\("(\w+)"/g))
    members[name] = { kind: 'property' };
  for (const [, name] of source.matchAll(/registerHybridMethod\("(\w+)"/g)) {
    // For `virtual std::shared_ptr<Promise<void>> close(` the member is async and void. Without a
    // match it becomes a plain function that is not void.
    const result = new RegExp(`virtual (.+?) ${name}\\(`).exec(header)?.[1] ?? '';
    members[name] = {
      kind: result.includes('Promise<') ? 'async' : 'function',
      isVoid: result === 'void' || result.includes('Promise<void>'),
    };
  }
  return members;
}

/** The Nitro hybrid objects of one package, from their generated C++ interfaces. */
export const readHybridObjects = (root: string): [string, Members][] =>
  globSync(`${root}/nitrogen/generated/shared/c++/Hybrid*Spec.cpp`).map((file) => [
    basename(file).replace(/^Hybrid|Spec\.cpp$/g, ''),
    readMembers(file),
  ]);
