import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, rmSync, statSync, writeFileSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { LOCAL_ANDROID_SETTINGS, LOCAL_SETTINGS } from './localSettings.ts';

export const ROOT = fileURLToPath(new URL('..', import.meta.url));

/** ORVA_DIST lets parallel test runs on one machine use separate folders. */
const DIST = process.env.ORVA_DIST ?? join(ROOT, 'dist');

const SOURCES = [
  'src',
  'assets',
  'index.ts',
  'app.json',
  'app.config.ts',
  'babel.config.js',
  'plugins',
  'metro.config.js',
  'package-lock.json',
];

export type Target = 'android' | 'empty' | 'gallery' | 'web';

type Build = { sources: string[]; flags: string[]; settings: Record<string, string>; entry?: string };

const BROWSER = { flags: ['--platform', 'web'], settings: LOCAL_SETTINGS };

const BUILDS: Record<Target, Build> = {
  web: { ...BROWSER, sources: SOURCES },
  empty: {
    ...BROWSER,
    sources: ['bench/emptyPage.tsx', 'metro.config.js', 'package-lock.json'],
    entry: 'empty',
  },
  gallery: { ...BROWSER, sources: [...SOURCES, 'gallery'], entry: 'gallery' },
  // Without bytecode, so that Node can run it.
  android: {
    flags: ['--platform', 'android', '--no-bytecode', '--source-maps'],
    settings: LOCAL_ANDROID_SETTINGS,
    sources: [...SOURCES, 'phone/probes'],
    entry: 'phone',
  },
};

function newest(path: string): number {
  if (!existsSync(path)) return 0;
  const stat = statSync(path);
  if (!stat.isDirectory()) return stat.mtimeMs;
  return readdirSync(path).reduce((latest, name) => Math.max(latest, newest(join(path, name))), stat.mtimeMs);
}

/** Calls `make` with the folder `dist/<name>`, unless it was made from the same sources and settings. */
export function makeWhenStale(
  name: string,
  { sources, settings }: { sources: string[]; settings?: unknown },
  make: (folder: string) => void,
): string {
  const folder = join(DIST, name);
  const stamp = `${folder}.stamp`;
  const wanted = JSON.stringify([Math.max(...sources.map((path) => newest(join(ROOT, path)))), settings]);
  if (existsSync(folder) && existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return folder;
  rmSync(stamp, { force: true });
  mkdirSync(folder, { recursive: true });
  make(folder);
  writeFileSync(stamp, wanted);
  return folder;
}

/** Builds a bundle for the local service, unless the one in dist is up to date. Returns its folder. */
export function buildBundle(target: Target): string {
  const { sources, flags, settings, entry } = BUILDS[target];
  const env = { ...settings, ...process.env };
  const inlined = Object.entries(env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  // `dist/android` is where `npm run bundle:android` puts the bundle for a phone.
  const name = target === 'android' ? 'android-check' : target;
  return makeWhenStale(name, { sources, settings: inlined.sort() }, (folder) => {
    console.log(`Building the bundle "${target}" (about a minute the first time)`);
    const run = spawnSync('expo', ['export', ...flags, '--output-dir', folder], {
      cwd: ROOT,
      stdio: ['ignore', 'pipe', 'pipe'],
      encoding: 'utf8',
      env: { ...env, ORVA_ENTRY: entry, EXPO_NO_TELEMETRY: '1', CI: '1' },
    });
    if (run.status !== 0) throw new Error(`The build failed:\n${run.stdout}\n${run.stderr}`);
  });
}
