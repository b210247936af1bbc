/*
 * Runs the phone tests in a child process of Node, which receives the bundle prepared here through
 * its environment.
 */
import { spawnSync } from 'node:child_process';
import { readDeclarations } from '../phone/declarations/readDeclarations.ts';
import { prepareBundle } from '../phone/runtime/bundle.ts';
import { ROOT } from './build.ts';

// Build once, before the test files run in parallel.
const env = { ...process.env, ORVA_PREPARED_BUNDLE: JSON.stringify(prepareBundle()) };
readDeclarations();

const given = process.argv.slice(2);
/**
 * Whatever starts with `--` goes to Node, the rest counts as test files. A flag's value must
 * therefore be joined to it, as in `--test-name-pattern=login`.
 */
const flags = given.filter((argument) => argument.startsWith('--'));
const files = given.filter((argument) => !argument.startsWith('--'));
const run = spawnSync(
  'node',
  [
    '--test',
    '--test-concurrency=3',
    '--test-reporter=spec',
    '--disable-warning=ExperimentalWarning',
    ...flags,
    ...(files.length > 0 ? files : ['phone/*.test.ts']),
  ],
  { cwd: ROOT, env, stdio: 'inherit' },
);
// The status is null when a signal ended the child, which counts as a failure.
process.exit(run.status ?? 1);
