const validDependencies = ['Contacts', 'Users'] as const;
const subFeatures = ['Tags', 'Tasks'] as const;

export type Dependency = (typeof validDependencies)[number];
export type SubFeature = (typeof subFeatures)[number];
type Waiting = { id: unknown };
type WaitingLists = Partial<Record<SubFeature, Waiting[]>>;
/** By the parent's table, then by its service id, then by the kind of the waiting records. */
type Retries = Partial<Record<Dependency, Record<string, WaitingLists>>>;
type Writer = (records: never[]) => Promise<unknown>;

const writers: Partial<Record<SubFeature, Writer>> = {};
let retries: Retries = {};

/** The writers import this queue, so they are registered instead of imported. */
export function registerRetryWriter(subFeature: SubFeature, writer: Writer): void {
  writers[subFeature] = writer;
}

export const isDependency = (table: string): table is Dependency =>
  (validDependencies as readonly string[]).includes(table);

const isServiceId = (id: unknown) => typeof id === 'number' && !Number.isNaN(id) && id !== 0;

function check(isValid: boolean, operation: 'addRetry' | 'retry', fault: string): void {
  if (!isValid) throw new Error(`Error in retry.records - ${operation} - ${fault}`);
}

const BAD_DEPENDENCY = 'Bad dependency for CRUD Retry. Consider adding a new value to validDependencies';
const BAD_ID = 'Bad dependencyId for CRUD Retry. Must be a truthy number';
const BAD_DATA = 'Bad data for CRUD Retry. Must be a truthy value';
const BAD_SUB_FEATURE = 'Bad subFeature for CRUD Retry. Consider adding a new value to validDependencies';

/** Takes the records that wait for the given parents off the queue, each record once. */
export function aggregateStoreData(request: {
  toRetry: Retries;
  dependency: Dependency;
  ids: number[];
}): WaitingLists {
  const waiting = request.toRetry[request.dependency] ?? {};
  const found = new Map<string, Map<unknown, Waiting>>();
  for (const id of request.ids) {
    for (const [subFeature, records] of Object.entries(waiting[id] ?? {})) {
      const unique = found.get(subFeature) ?? new Map<unknown, Waiting>();
      for (const record of records) if (!unique.has(record.id)) unique.set(record.id, record);
      found.set(subFeature, unique);
    }
    delete waiting[id];
  }
  return Object.fromEntries([...found].map(([subFeature, unique]) => [subFeature, [...unique.values()]]));
}

/**
 * Records whose parent row is not stored yet, in memory until the parent's writer has stored it. The next
 * full fetch brings back what a restart loses.
 */
export const RetryRecords = {
  addRetry(entry: {
    dependency: Dependency;
    dependencyId: number;
    subFeature: SubFeature;
    data: Waiting;
  }): void {
    const { dependency, dependencyId, subFeature, data } = entry;
    check(isDependency(dependency), 'addRetry', BAD_DEPENDENCY);
    check(isServiceId(dependencyId), 'addRetry', BAD_ID);
    check(Boolean(data?.id), 'addRetry', BAD_DATA);
    check(subFeatures.includes(subFeature), 'addRetry', BAD_SUB_FEATURE);
    const lists = ((retries[dependency] ??= {})[dependencyId] ??= {});
    lists[subFeature] = [...(lists[subFeature] ?? []).filter(({ id }) => id !== data.id), data];
  },

  async retry({ dependency, ids }: { dependency: Dependency; ids: number[] }): Promise<void> {
    check(isDependency(dependency), 'retry', BAD_DEPENDENCY);
    check(ids.every(isServiceId), 'retry', BAD_ID);
    const found = aggregateStoreData({ toRetry: retries, dependency, ids });
    await Promise.all(
      Object.entries(found).map(([subFeature, records]) => {
        const writer = writers[subFeature as SubFeature];
        if (!writer) throw new Error(`Nothing writes the waiting records of ${subFeature}`);
        return writer(records as never[]);
      }),
    );
  },

  getRetries: (): Retries => retries,

  /** For a change of account: the waiting records belong to the former one. */
  reset(): void {
    retries = {};
  },
};
