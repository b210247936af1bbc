import type { Random } from '../../service/sample/random.ts';
import { contacts } from './contactSteps';
import type { RecordKind, Step } from './History';
import { invoices } from './invoiceSteps';
import { FAULTS } from './network';
import { notes } from './noteSteps';
import { tags } from './tagSteps';
import { tasks } from './taskSteps';
import { texts } from './textSteps';

/** To add a kind of record, describe it as one of these. */
export const KINDS: readonly RecordKind[] = [contacts, tasks, texts, notes, invoices, tags];

/** What happens to the phones meanwhile. */
const events: Record<string, Step> = {
  connection: ({ phones }, random) => {
    const phone = random.pick(phones);
    phone.connect(!phone.network.isConnected);
    return `${phone.name} is ${phone.network.isConnected ? 'online' : 'offline'}`;
  },
  fault: ({ phones }, random) => {
    const phone = random.pick(phones);
    phone.network.nextFault = random.pick(FAULTS);
    return `${phone.name}: the next change is ${phone.network.nextFault}`;
  },
  restart: async ({ phones }, random) => {
    const phone = random.pick(phones);
    phone.kill();
    await phone.start();
    return `${phone.name} is killed and started`;
  },
};

const signOut: Step = async ({ phones }, random) => {
  const phone = random.pick(phones);
  // Nobody can sign in without a connection.
  if (!phone.network.isConnected) return null;
  await phone.signOut();
  return `${phone.name} signs out and in`;
};

export const STEPS: Record<string, Step> = Object.fromEntries([
  ...KINDS.flatMap(({ name, steps }) => Object.entries(steps).map(([step, run]) => [`${name}.${step}`, run])),
  ...Object.entries(events),
  ['signOut', signOut],
]);

/** Without records most steps have nothing to do, so that people often add some. */
const weightOf = (name: string): number => (/\.(add|send)$/.test(name) ? 3 : /remove/i.test(name) ? 1 : 2);

/** The steps to choose from. A history is about two kinds of record, since changes of the same one go wrong most. */
export function chooseSteps(random: Random): string[] {
  const kinds = [random.pick(KINDS), random.pick(KINDS)].map(({ name }) => name);
  return Object.keys(STEPS)
    .filter((name) => !name.includes('.') || kinds.includes(name.split('.')[0]))
    .flatMap((name) => Array<string>(weightOf(name)).fill(name));
}
