import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { delimiter, join } from 'node:path';

/**
 * How many browser test files run at once, and how many walks in `routes.test.ts`. Each keeps about one and a half
 * cores busy: its browser and its service.
 */
export const concurrency = Math.max(1, Math.floor(availableParallelism() / 1.5));

/** The headless shell comes first: it starts faster and needs far less of the processor. */
const HEADLESS_SHELL = 'chromium-headless-shell';
const NAMES = [HEADLESS_SHELL, 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function onPath(): string | undefined {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  return NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find((file) =>
    existsSync(file),
  );
}

function installFromDebian(): void {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return;
  console.log(`No Chromium found: installing the Debian package "${HEADLESS_SHELL}" for the browser tests`);
  const apt = (...args: string[]) =>
    spawnSync('apt-get', args, {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  apt('update', '-q');
  apt('install', '-y', '-q', '--no-install-recommends', HEADLESS_SHELL);
}

/** The browser of the tests: the one that ORVA_CHROMIUM names, else one on PATH, else Debian's package. */
export function findChromium(): string {
  const named = process.env.ORVA_CHROMIUM;
  if (named) {
    if (existsSync(named)) return named;
    throw new Error(`ORVA_CHROMIUM names a file that does not exist: ${named}`);
  }
  const found = onPath() ?? (installFromDebian(), onPath());
  if (found) return found;
  throw new Error(
    'The browser tests need Chromium: install it (Debian: apt-get install chromium) or set ORVA_CHROMIUM to its file',
  );
}
