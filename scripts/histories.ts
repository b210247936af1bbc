/*
 * Deals the seeds out in parts of up to 25, each to a Jest process of its own, with several
 * processes at a time. A process leaves its reports as JSON lines in a temporary folder, and they
 * are printed and counted once it has ended. The workers share the queue of seeds and the totals.
 * The exit code is 1 if anything failed.
 */
import { spawn } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { ROOT } from './build.ts';

/**
 * Runs random histories (see `src/histories`): `--count 2000` many of them, from the seed `--from` on, `--seed 17` one
 * again, which it then tries to shorten if it fails.
 */
const { values } = parseArgs({
  options: {
    count: { type: 'string', default: '100' },
    from: { type: 'string', default: '1' },
    jobs: { type: 'string', default: String(Math.ceil(availableParallelism() / 2)) },
    seed: { type: 'string' },
  },
});

interface Report {
  seed: number;
  problems: string[];
  log: string[];
}

/** A process gets slower with the modules that it has loaded. */
const SEEDS_PER_PROCESS = 25;
const SHRINKING_MS = 5 * 60_000;

const folder = mkdtempSync(join(tmpdir(), 'histories-'));
const first = Number(values.seed ?? values.from);
/**
 * `--seed` wins over `--from` and `--count`. With the defaults this gives 1 to 100, which makes
 * four parts.
 */
const seeds = Array.from({ length: values.seed ? 1 : Number(values.count) }, (_, index) => first + index);
const total = { histories: 0, steps: 0, failed: 0 };

function print({ seed, problems, log }: Report): void {
  total.histories += 1;
  total.steps += log.length;
  if (problems.length === 0) return;
  total.failed += 1;
  console.log([`\nSeed ${seed}`, ...log, ...problems.map((problem) => `  ${problem}`)].join('\n'));
}

async function run(part: number[]): Promise<void> {
  // No seed is in two parts, so the first one makes the file name unique.
  const report = join(folder, `${part[0]}.jsonl`);
  const env = {
    ...process.env,
    HISTORY_SEEDS: part.join(),
    HISTORY_REPORT: report,
    ...(values.seed && { HISTORY_SHRINKING_MS: String(SHRINKING_MS) }),
  };
  const jest = spawn('npx', ['jest', '-i', '--silent', 'src/histories/histories'], {
    cwd: ROOT,
    env,
    stdio: ['ignore', 'ignore', 'pipe'],
  });
  let output = '';
  jest.stderr.on('data', (text) => (output += text));
  // 'close' comes after stderr has ended, unlike 'exit', so `output` is complete by then.
  const code = await new Promise((resolve) => jest.on('close', resolve));
  const lines = existsSync(report) ? readFileSync(report, 'utf8').trim().split('\n') : [];
  for (const line of lines) print(JSON.parse(line) as Report);
  // Counted apart from the reported seeds, so that a process that dies before it reports still
  // fails the run.
  if (code !== 0) {
    total.failed += 1;
    console.log(output);
  }
}

async function runNext(): Promise<void> {
  // `splice` takes the seeds out before the first wait, so two workers never get the same ones.
  while (seeds.length > 0) await run(seeds.splice(0, SEEDS_PER_PROCESS));
}

await Promise.all(Array.from({ length: Number(values.jobs) }, runNext));
rmSync(folder, { recursive: true });
console.log(`\nHistories: ${total.histories}, steps: ${total.steps}, failed: ${total.failed}`);
process.exit(total.failed > 0 ? 1 : 0);
