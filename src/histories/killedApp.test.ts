/*
 * Kills the app at one database commit after another while it saves a contact or a task, then
 * checks that the phone and the service agree. Each kind supplies the same few operations, so both
 * tests run unchanged for contacts and tasks. A round saves on the phone, kills it, changes
 * another field at the service, restarts and compares both copies. The service is shared by all
 * tests here and keeps its records between them, while each test opens a phone of its own.
 */
import type * as ServiceModule from '../../service/index.ts';
import { seededRandom } from '../../service/sample/random.ts';
import { Phone } from './Phone';
import { Uploads } from './uploads';
import { advance, runIn, startVirtualTime } from './virtualTime';

const MINUTE_MS = 60_000;
const CONTACT_ID = 1001;
/**
 * The service's changes and the phone get their time from this one machine, so their timestamps
 * are comparable.
 */
const machine = { isRunning: true, clockAheadMs: 0 };

let service: ServiceModule.Service;
let stopVirtualTime: () => void;

/** A record as the service and a phone have it: what the user changes, and what a colleague changes. */
interface Copy {
  own?: string | null;
  others?: string | null;
  offlineSyncStatus?: string | null;
}

interface Kind {
  refresh: string;
  save: (phone: Phone, own: string) => Promise<unknown>;
  onPhone: (phone: Phone) => Promise<Copy>;
  atService: () => Copy;
  changeOnWeb: (others: string, time: string) => void;
}

const account = () => service.state.accounts.get('harborbakery')!;
const contact = () => account().contacts.get(CONTACT_ID)!;
/**
 * The first task in the map. Setting an existing key keeps its place, so this still finds the same
 * task after `changeOnWeb` has replaced the object.
 */
const task = () => account().tasks.values().next().value!;

const contactRow = async ({ app }: Phone) =>
  (await app.getRecords({ tableName: 'Contacts' }).fetch()).find(
    ({ contactId }) => contactId === CONTACT_ID,
  )!;
const taskRow = async ({ app }: Phone) =>
  (await app.getRecords({ tableName: 'Tasks' }).fetch()).find(({ taskId }) => taskId === task().id)!;

const kinds: Record<string, Kind> = {
  contact: {
    refresh: 'REFRESH_CONTACTS',
    save: ({ app }, own) => app.saveContacts([{ contactId: CONTACT_ID, jobTitle: own }]),
    onPhone: async (phone) => {
      const { jobTitle, website, offlineSyncStatus } = await contactRow(phone);
      return { own: jobTitle, others: website, offlineSyncStatus };
    },
    atService: () => ({ own: contact().jobTitle, others: contact().website }),
    changeOnWeb: (others, time) => void Object.assign(contact(), { website: others, lastUpdated: time }),
  },
  task: {
    refresh: 'REFRESH_TASKS',
    // Reads the task first, as an editor would, and hands over that opened state together with the
    // edited copy.
    save: async (phone, own) => {
      const opened = await phone.app.readTask(await taskRow(phone));
      await phone.app.TasksSync.createOrUpdateTasks([{ ...opened, description: own, opened }], false);
    },
    onPhone: async (phone) => {
      const { description, url, offlineSyncStatus } = await taskRow(phone);
      return { own: description, others: url, offlineSyncStatus };
    },
    atService: () => ({ own: task().description, others: task().url }),
    changeOnWeb: (others, time) =>
      void account().tasks.set(task().id, { ...task(), url: others, modificationDate: time }),
  },
};

async function openPhone(): Promise<Phone> {
  const phone = new Phone({
    name: 'the phone',
    email: 'maya@harborbakery.example',
    service,
    machine,
    uploads: new Uploads(),
    random: seededRandom(1),
    clockAheadMs: 0,
  });
  await phone.start();
  await advance(5000);
  return phone;
}

/** Starts the app again, and lets it send and fetch all. */
async function restart(phone: Phone, { refresh }: Kind): Promise<void> {
  await phone.start();
  await advance(2 * MINUTE_MS);
  phone.dispatch({ type: refresh });
  await advance(5000);
}

beforeAll(async () => {
  const { startService } = jest.requireActual<typeof ServiceModule>('../../service/index.ts');
  service = await startService({ port: 0, size: 2 });
  stopVirtualTime = startVirtualTime(Date.parse('2026-03-02T09:00:00Z'), 1);
});
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
});
afterEach(() => jest.restoreAllMocks());
afterAll(async () => {
  stopVirtualTime();
  await service.close();
});

test.each(Object.entries(kinds))(
  'a change of a %s arrives or was never made, and takes nothing back, wherever the app is killed',
  async (_name, kind) => {
    const phone = await openPhone();
    let wasKilledEarly = true;
    // Round n kills the app once n more commits have been counted: with 40 commits so far, round 2
    // stops at 42. The rounds end when a minute passes without reaching that count, as the save
    // then ran undisturbed.
    for (let commits = 0; wasKilledEarly; commits += 1) {
      const [own, others] = [`own ${commits}`, `others ${commits}`];
      const end = phone.device.commitCount + commits;
      let isSaved = false;
      phone.begin(async () => {
        await kind.save(phone, own);
        isSaved = true;
      });
      wasKilledEarly = await advance(MINUTE_MS, () => phone.device.commitCount >= end);
      phone.kill();
      // A request that has left still arrives.
      await advance(1000);
      // Read only after the late request has had its second to arrive, so this may already be the
      // new value.
      const former = kind.atService().own;
      kind.changeOnWeb(
        others,
        runIn(machine, () => new Date().toISOString()),
      );
      await restart(phone, kind);

      const copy = await phone.run(() => kind.onPhone(phone));
      // A save that has finished must survive. One that was cut short may be there or not, but the
      // phone's copy decides which, and the service must match it. The web change has to be there
      // in either case.
      const expected = { own: isSaved || copy.own === own ? own : former, others };
      // The commit count is compared only so that a failure shows in which round it happened.
      expect([commits, kind.atService(), copy]).toEqual([
        commits,
        expected,
        { ...expected, offlineSyncStatus: 'SYNCED' },
      ]);
    }
  },
  180_000,
);

test.each(Object.entries(kinds))(
  'a change of a %s is not taken back by an older one that a killed app was sending',
  async (_name, kind) => {
    const phone = await openPhone();
    // The older change is still on its way when the newer one is saved a second later, and lands
    // during the restart.
    phone.network.nextFault = 'slow';
    await phone.run(() => kind.save(phone, 'older'));
    await advance(1000);
    await phone.run(() => kind.save(phone, 'newer'));
    phone.kill();
    await restart(phone, kind);
    const copy = await phone.run(() => kind.onPhone(phone));
    expect([kind.atService().own, copy.own]).toEqual(['newer', 'newer']);
  },
  60_000,
);
