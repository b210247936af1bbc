import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, rmSync, statSync, writeFileSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { LOCAL_SETTINGS } from './localSettings.ts';

export const ROOT = fileURLToPath(new URL('..', import.meta.url));

/** Two people who test at once on one machine each name a folder of their own. */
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

export type Target = 'empty' | 'gallery' | 'web';

const ENTRIES: Record<Target, { sources: string[]; env: Record<string, string> }> = {
  web: { sources: SOURCES, env: {} },
  empty: {
    sources: ['bench/emptyPage.tsx', 'metro.config.js', 'package-lock.json'],
    env: { ORVA_ENTRY: 'empty' },
  },
  gallery: { sources: [...SOURCES, 'gallery'], env: { ORVA_ENTRY: 'gallery' } },
};

function newest(path: string): number {
  if (!existsSync(path)) return 0;
  const stat = statSync(path);
  if (!stat.isDirectory()) return stat.mtimeMs;
  return readdirSync(path).reduce((latest, name) => Math.max(latest, newest(join(path, name))), stat.mtimeMs);
}

/** What the bundle was made from: the newest source and the settings that are written into it. */
function fingerprint(target: Target): string {
  const settings = Object.entries({ ...LOCAL_SETTINGS, ...process.env }).filter(([name]) =>
    name.startsWith('EXPO_PUBLIC_'),
  );
  return JSON.stringify([
    Math.max(...ENTRIES[target].sources.map((path) => newest(join(ROOT, path)))),
    settings.sort(),
  ]);
}

/** Builds the browser bundle, unless the one in dist is made from the present sources. */
export function buildBundle(target: Target): string {
  const folder = join(DIST, target);
  const stamp = join(DIST, `${target}.stamp`);
  const wanted = fingerprint(target);
  if (existsSync(join(folder, 'index.html')) && existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted)
    return folder;
  console.log(`Building the browser bundle "${target}" (about a minute the first time)`);
  rmSync(stamp, { force: true });
  mkdirSync(DIST, { recursive: true });
  const run = spawnSync('expo', ['export', '--platform', 'web', '--output-dir', folder], {
    cwd: ROOT,
    stdio: ['ignore', 'pipe', 'pipe'],
    encoding: 'utf8',
    env: { ...LOCAL_SETTINGS, ...process.env, ...ENTRIES[target].env, EXPO_NO_TELEMETRY: '1', CI: '1' },
  });
  if (run.status !== 0) throw new Error(`The build failed:\n${run.stdout}\n${run.stderr}`);
  writeFileSync(stamp, wanted);
  return folder;
}
