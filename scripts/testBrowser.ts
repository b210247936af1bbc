import { spawnSync } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { buildBundle, ROOT } from './build.ts';
import { findChromium } from './chromium.ts';

// Build once, before the test files run in parallel.
findChromium();
buildBundle('web');
buildBundle('gallery');

// Each file keeps about one and a half cores busy: its browser and its service.
const concurrency = Math.max(2, Math.floor(availableParallelism() / 1.5));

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
