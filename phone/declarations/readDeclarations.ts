/*
 * Gathers what the Expo, TurboModule and Nitro readers find in the linked packages into one JSON
 * file, and serves later calls from it. The autolinking tool says where the packages are, and each
 * reader gets the folders that it understands.
 */
import { execFileSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { makeWhenStale, ROOT } from '../../scripts/build.ts';
import { readTurboModules } from './codegen.ts';
import { readExpoModules } from './kotlin.ts';
import { readHybridObjects } from './nitro.ts';
import type { Declarations } from './types.ts';

/**
 * The folder of the readers is among the sources, so a change to how declarations are read also
 * renews the result.
 */
const SOURCES = ['package-lock.json', 'react-native.config.js', 'modules', 'phone/declarations'];

/**
 * Blocks until the tool ends and throws if it fails. `Result` is the caller's word for the shape
 * of the output; nothing checks it.
 */
const autolink = <Result>(command: string): Result =>
  JSON.parse(
    execFileSync('expo-modules-autolinking', [command, '--platform', 'android', '--json'], {
      cwd: ROOT,
      encoding: 'utf8',
    }),
  ) as Result;

function collect(): Declarations {
  const { modules } = autolink<{ modules: { projects?: { sourceDir: string }[] }[] }>('resolve');
  const { dependencies, reactNativePath } = autolink<{
    dependencies: Record<string, { root: string }>;
    reactNativePath: string;
  }>('react-native-config');
  const projects = modules.flatMap((module) => module.projects ?? []);
  // React Native is reported apart from the dependencies. It goes first, so a dependency's module
  // of the same name replaces its entry in `Object.fromEntries`.
  const roots = [reactNativePath, ...Object.values(dependencies).map(({ root }) => root)];
  return {
    expo: Object.fromEntries(projects.flatMap(({ sourceDir }) => readExpoModules(sourceDir))),
    turbo: Object.fromEntries(roots.flatMap(readTurboModules)),
    nitro: Object.fromEntries(roots.flatMap(readHybridObjects)),
  };
}

/** Reads the native declarations of the packages that the Android build would link. The result is cached. */
export function readDeclarations(): Declarations {
  const fileIn = (folder: string) => join(folder, 'declarations.json');
  const folder = makeWhenStale('android-declarations', { sources: SOURCES }, (target) =>
    writeFileSync(fileIn(target), JSON.stringify(collect(), null, 1)),
  );
  return JSON.parse(readFileSync(fileIn(folder), 'utf8')) as Declarations;
}
