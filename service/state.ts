import { EventEmitter } from 'node:events';
import type { Schema } from '../src/generated/operations.generated.ts';
import { makeSampleAccounts, type SampleAccount } from './sample/accounts.ts';
import { companies, makeContacts, makeTags } from './sample/contacts.ts';
import { seededRandom } from './sample/random.ts';
import { makeTasks } from './sample/tasks.ts';
import { sampleUsers, type SampleUser } from './sample/users.ts';

export type AccountData = SampleAccount & {
  contacts: Map<number, Schema['Contact']>;
  companies: Schema['Company'][];
  tags: Schema['Tag'][];
  tasks: Map<number, Schema['Task']>;
  /** Values of custom fields by contact id, then by custom-field id. */
  customValues: Map<number, Map<number, string>>;
  /** Tells subscriptions of each written contact. */
  writes: EventEmitter;
};

/** Everything that the service remembers while it runs. */
export type ServiceState = {
  accounts: Map<string, AccountData>;
  users: SampleUser[];
  /** What users changed in their own profiles, by e-mail address. */
  profiles: Map<string, Partial<Schema['CurrentUser']>>;
  /** Who gets the push messages of a device, by its push token. */
  devices: Map<string, string>;
  remoteConfig: Record<string, unknown>;
  experiments: unknown[];
  /** Batches that clients sent for measuring, by data set. */
  events: Record<string, unknown[]>;
  /** Stored uploads by their id. */
  files: Map<string, File>;
  lastId: number;
};

/** The first account gets the asked number of contacts, the others a handful. */
export function makeState(contactCount: number): ServiceState {
  const accounts = makeSampleAccounts().map((sample, index): [string, AccountData] => {
    const random = seededRandom(20_240_101 + index);
    const contacts = makeContacts(random, index === 0 ? contactCount : Math.min(contactCount, 12));
    const tags = makeTags(random, contacts.keys());
    const tasks = makeTasks([...contacts.values()], new Date());
    const writes = new EventEmitter().setMaxListeners(0);
    return [
      sample.account.legacyId,
      { ...sample, contacts, tags, tasks, companies: [...companies], customValues: new Map(), writes },
    ];
  });
  return {
    accounts: new Map(accounts),
    users: structuredClone(sampleUsers),
    profiles: new Map(),
    devices: new Map(),
    remoteConfig: { fullStoryEnabled: false, latestVersionAndroid: '1.0.0', changeOblNumberEnabled: true },
    experiments: [],
    events: {},
    files: new Map(),
    lastId: 1_000_000,
  };
}
