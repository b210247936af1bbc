import { spawnSync } from 'node:child_process';
import { buildBundle, ROOT } from './build.ts';
import { findChromium } from './chromium.ts';

// Build once, before the test files run in parallel.
findChromium();
buildBundle('web');
buildBundle('gallery');

const files = process.argv.slice(2);
const run = spawnSync(
  'node',
  ['--test', '--test-concurrency=3', '--test-force-exit', ...(files.length > 0 ? files : ['e2e/*.test.ts'])],
  {
    cwd: ROOT,
    stdio: 'inherit',
  },
);
process.exit(run.status ?? 1);
