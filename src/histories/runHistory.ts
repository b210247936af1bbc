import type * as ServiceModule from '../../service/index.ts';
import { seededRandom } from '../../service/sample/random.ts';
import { WEB, type History } from './History';
import { Phone } from './Phone';
import { KINDS, chooseSteps, STEPS } from './steps';
import { Uploads } from './uploads';
import { advance, runIn, startVirtualTime } from './virtualTime';

const START = Date.parse('2026-03-02T09:00:00Z');
const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
/** Everything heals, and all copies are compared. */
const CHECK = 'check';
const STEPS_BEFORE_CHECK = 16;
const PAUSES = [0, 5, 50, 300, 2000, 20_000, 2 * MINUTE_MS, 12 * MINUTE_MS];

/** A step has a seed of its own, so that it does the same when others are left out. */
export interface Plan {
  seed: number;
  steps: { name: string; seed: number }[];
}

export interface Outcome {
  problems: string[];
  /** What happened, in words. */
  log: string[];
}

export function planHistory(seed: number): Plan {
  const random = seededRandom(seed);
  const names = chooseSteps(random);
  const steps = () =>
    Array.from({ length: STEPS_BEFORE_CHECK }, () => ({
      name: random.pick(names),
      seed: random.below(2 ** 31),
    }));
  return { seed, steps: [...steps(), { name: CHECK, seed }, ...steps()] };
}

/** A phone whose changes have all arrived can't bring back what others replace from now on. */
async function noteArrivals({ expected, phones }: History): Promise<void> {
  for (const kind of KINDS) {
    const records = expected.filter((record) => record.kind === kind.name);
    if (records.length === 0) continue;
    for (const phone of phones)
      if (!(await kind.hasUnsent(phone))) for (const record of records) record.noteArrival(phone.name);
  }
}

/** Everything works again, and the users do what the app asks of them after a failure. */
async function heal({ phones }: History): Promise<void> {
  for (const phone of phones) {
    phone.network.nextFault = null;
    phone.connect(true);
  }
  // What waits is sent by itself, if need be at the next regular time.
  await advance(12 * MINUTE_MS);
  for (let round = 0; round < 2; round += 1)
    for (const phone of phones) for (const kind of KINDS) await kind.heal(phone);
}

/** The service must have what the users expect, and the phones what the service has. */
async function compare(history: History, uploads: Uploads): Promise<string[]> {
  const problems: string[] = [];
  for (const kind of KINDS) {
    const atService = kind.atService(history);
    const onPhones = await Promise.all(history.phones.map((phone) => kind.onPhone(phone)));
    for (const record of history.expected.filter((candidate) => candidate.kind === kind.name)) {
      const copiesOf = (records: typeof atService) => records.filter(({ name }) => name === record.name);
      const note = (place: string, found: string[]) =>
        problems.push(...found.map((problem) => `${place}: ${record.name} ${problem}`));
      const copies = copiesOf(atService);
      record.haveCrossed = uploads.haveCrossed(copies[0]?.id);
      note('the service', record.check(copies));
      record.settle(copies[0]);
      history.phones.forEach(({ name }, index) => note(name, record.check(copiesOf(onPhones[index]))));
    }
  }
  uploads.clear();
  return problems;
}

const clock = () => new Date().toISOString().slice(11, 19);

async function openHistory(seed: number, service: ServiceModule.Service, uploads: Uploads) {
  const random = seededRandom(seed);
  const machine = { isRunning: true, clockAheadMs: 0 };
  const clockAheadMs = random.percent(20) ? HOUR_MS : 0;
  const email = 'maya@harborbakery.example';
  const phones = ['the phone', 'the tablet'].map(
    (name) => new Phone({ name, email, service, machine, uploads, random, clockAheadMs }),
  );
  for (const phone of phones) await phone.start();
  await advance(5000);
  let lastId = 0;
  const history: History = {
    phones,
    account: service.state.accounts.get('harborbakery')!,
    noteWebChange: (id) => {
      const now = runIn(machine, () => Date.now());
      uploads.note(id, WEB, now, now);
      return new Date(now).toISOString();
    },
    expected: [],
    nextId: () => (lastId += 1),
  };
  return { history, log: clockAheadMs > 0 ? ['the phones’ clocks are an hour ahead'] : [] };
}

/** The same plan gives the same history: time, random values and the order of all events depend on the seed alone. */
export async function runHistory({ seed, steps }: Plan): Promise<Outcome> {
  jest.resetModules();
  const { startService } = jest.requireActual<typeof ServiceModule>('../../service/index.ts');
  const service = await startService({ port: 0, size: 2 });
  const stopVirtualTime = startVirtualTime(START, seed);
  const uploads = new Uploads();
  try {
    const { history, log } = await openHistory(seed, service, uploads);
    for (const step of [...steps, { name: CHECK, seed }]) {
      if (step.name === CHECK) {
        await heal(history);
        const problems = await compare(history, uploads);
        if (problems.length > 0) return { problems, log };
        log.push(`${clock()} all agree`);
        continue;
      }
      const random = seededRandom(step.seed);
      await noteArrivals(history);
      const text = await STEPS[step.name](history, random);
      if (!text) continue;
      log.push(`${clock()} ${text}`);
      await advance(random.pick(PAUSES));
    }
    return { problems: [], log };
  } finally {
    stopVirtualTime();
    await service.close();
  }
}
