/*
 * Builds both bundles once and then runs the browser tests, or just the files given as arguments,
 * in a child process whose exit status it passes on.
 */
import { spawnSync } from 'node:child_process';
import { buildBundle, ROOT } from './build.ts';
import { concurrency, findChromium } from './chromium.ts';

// Build once, before the test files run in parallel.
findChromium();
buildBundle('web');
buildBundle('gallery');

const files = process.argv.slice(2);
const run = spawnSync(
  'node',
  [
    '--test',
    `--test-concurrency=${concurrency}`,
    '--test-force-exit',
    ...(files.length > 0 ? files : ['e2e/*.test.ts']),
  ],
  {
    cwd: ROOT,
    stdio: 'inherit',
  },
);
process.exit(run.status ?? 1);
