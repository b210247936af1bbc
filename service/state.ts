import type { Schema } from '../src/generated/operations.generated.ts';
import { makeSampleAccounts, type SampleAccount } from './modules/accounts/sampleAccounts.ts';
import { sampleUsers, type SampleUser } from './modules/accounts/sampleUsers.ts';
import { modules } from './modules/index.ts';
import { PushMessaging } from './PushMessaging.ts';
import { seededRandom } from './sample/random.ts';

/** An account's records. Each module declares its own part of them. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface AccountData extends SampleAccount {}

/** The service's in-memory state. */
export type ServiceState = {
  accounts: Map<string, AccountData>;
  users: SampleUser[];
  /** What users changed in their own profiles, by e-mail address. */
  profiles: Map<string, Partial<Schema['CurrentUser']>>;
  /** Who gets the push messages of a device, by its push token. */
  devices: Map<string, string>;
  push: PushMessaging;
  remoteConfig: Record<string, unknown>;
  experiments: unknown[];
  /** Analytics batches received from clients, by data set. */
  events: Record<string, unknown[]>;
  /** Stored uploads by their id. */
  files: Map<string, File>;
  lastId: number;
  /** Lets every module add its part to an account. */
  seedAccount: (sample: SampleAccount) => AccountData;
};

function seedAccount(sample: SampleAccount, size = 1, randomSeed = 0): AccountData {
  const random = seededRandom(randomSeed);
  const account = sample as AccountData;
  for (const { seed } of modules) Object.assign(account, seed?.(account, { now: new Date(), random, size }));
  return account;
}

/** The first account gets the asked number of contacts, the others a handful. */
export function makeState(contactCount: number): ServiceState {
  const accounts = makeSampleAccounts().map((sample, index): [string, AccountData] => [
    sample.account.legacyId,
    seedAccount(sample, index === 0 ? contactCount : Math.min(contactCount, 12), 20_240_101 + index),
  ]);
  return {
    accounts: new Map(accounts),
    users: structuredClone(sampleUsers),
    profiles: new Map(),
    devices: new Map(),
    push: new PushMessaging(),
    remoteConfig: { fullStoryEnabled: false, latestVersionAndroid: '1.0.0', changeOblNumberEnabled: true },
    experiments: [],
    events: {},
    files: new Map(),
    lastId: 1_000_000,
    seedAccount,
  };
}
