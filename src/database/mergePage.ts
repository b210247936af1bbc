import { Q, type Model } from '@nozbe/watermelondb';
import { logError } from '../utils/logError';
import localDatabase from './localDatabase';
import type { LooseChildren, LooseLink, LooseMerge, LooseParent, Merge } from './merges';
import { PageWrite } from './PageWrite';
import { buildCreateOrUpdateActions } from './recordHelpers';
import type { TableName } from './recordTypes';
import { entriesOf, isEmpty, References, referencesOf, toLinked, toParent } from './References';
import { isDependency, RetryRecords, type Dependency, type SubFeature } from './RetryRecords';
import type { Entries } from './writeStatements';

/** Local ids by the text of the service's id. */
export type LocalIds = Map<string, string>;
type Fields = Record<string, unknown>;
/** What happens to stored rows that a complete list from the service lacks. */
type Missing = 'keep' | 'destroy' | 'markAsDeleted';
/** An item with what it writes and, when it is known already, the row that it goes to. */
type Target = { item: unknown; values: Fields; stored: Model | null };

/** The link to a row that is not stored. Undefined keeps the stored link. */
const MISSING_LINKS = { clear: null, dangle: 'missing', keep: undefined, wait: undefined };

const carries = (item: unknown, field: string) => (item as Fields)[field] !== undefined;

/** The rows below the given parents, and the rows below those. */
async function rowsBelow(
  { tableName, parentColumn, children = {} }: Omit<LooseChildren, 'values'>,
  parentIds: string[],
): Promise<Model[]> {
  if (parentIds.length === 0) return [];
  const query = localDatabase.get(tableName).query(Q.where(parentColumn, Q.oneOf(parentIds)));
  const rows = await localDatabase.fetchUncached(query);
  const ids = rows.map(({ id }) => id);
  const deeper = await Promise.all(Object.values(children).map((child) => rowsBelow(child, ids)));
  return [...rows, ...deeper.flat()];
}

/** An item waits in the retry queue while a row that it cannot do without is not stored. */
function mustWait(merge: LooseMerge, item: unknown, references: References): boolean {
  const missing = referencesOf(merge, item).filter(
    (reference) => reference.whenMissing === 'wait' && !references.find(reference),
  );
  for (const { tableName, id } of missing) {
    RetryRecords.addRetry({
      dependency: tableName as Dependency,
      dependencyId: Number(id),
      subFeature: merge.waitingAs as SubFeature,
      data: item as { id: unknown },
    });
  }
  return missing.length > 0;
}

function parentColumns(
  page: PageWrite,
  parents: LooseParent[],
  item: unknown,
  references: References,
): Fields {
  const columns: Fields = {};
  for (const parent of parents) {
    const { tableName, column, whenNone, whenMissing } = parent;
    const reference = toParent(parent, item);
    const id = Number(reference.id);
    if (isEmpty(reference.id)) {
      if (whenNone === 'clear') columns[column] = null;
    } else {
      columns[column] =
        references.find(reference) ??
        (typeof whenMissing === 'function'
          ? page.placeholder(tableName, id, whenMissing(id))
          : MISSING_LINKS[whenMissing ?? 'keep']);
    }
  }
  return columns;
}

function createChildren(
  page: PageWrite,
  children: Record<string, LooseChildren>,
  item: unknown,
  parentId: string,
): void {
  for (const [field, child] of Object.entries(children)) {
    for (const entry of entriesOf(item, field)) {
      const values = child.values(entry);
      if (!values) continue;
      const id = page.create(child.tableName, values, { [child.parentColumn]: parentId });
      createChildren(page, child.children ?? {}, entry, id);
    }
  }
}

function createLinks(
  page: PageWrite,
  links: Record<string, LooseLink>,
  writtenIds: Map<LooseLink, LocalIds>,
  references: References,
  { item, id }: { item: unknown; id: string },
): void {
  for (const [field, link] of Object.entries(links)) {
    for (const entry of entriesOf(item, field)) {
      const reference = toLinked(link, entry);
      const otherId = writtenIds.get(link)?.get(String(reference.id)) ?? references.find(reference);
      const further = link.values ? link.values(entry) : {};
      if (!otherId || !further) continue;
      page.create(link.tableName, further, { [link.column]: id, [link.otherColumn]: otherId });
    }
  }
}

/** Child and join rows of stored records whose items carry the field that they come from. */
async function readReplaced({ children = {}, links = {} }: LooseMerge, targets: Target[]): Promise<Model[]> {
  const lists: [string, Omit<LooseChildren, 'values'>][] = [
    ...Object.entries(children),
    ...Object.entries(links).map(
      ([field, { tableName, column }]): [string, Omit<LooseChildren, 'values'>] => [
        field,
        { tableName, parentColumn: column },
      ],
    ),
  ];
  const replaced = lists.map(([field, list]) => {
    const carriers = targets.flatMap(({ item, stored }) =>
      stored && carries(item, field) ? [stored.id] : [],
    );
    return rowsBelow(list, carriers);
  });
  return (await Promise.all(replaced)).flat();
}

/**
 * The first half of a merge: reads all rows that the page touches. Returns the second half, which prepares the
 * changes synchronously.
 */
async function readPage(
  merge: LooseMerge,
  items: unknown[],
  missing: Missing = 'keep',
): Promise<(page: PageWrite) => LocalIds> {
  const { tableName, idField, keyOf, parents = [], children = {}, links = {} } = merge;
  const keyed = items.filter((item) => !isEmpty(keyOf(item)));
  const references = new References();
  await references.read(keyed.flatMap((item) => referencesOf(merge, item)));

  const ready = keyed.filter((item) => !mustWait(merge, item, references));
  const idMap = Object.fromEntries(ready.map((item) => [String(keyOf(item)), item]));
  const request = {
    ids: keyed.map(keyOf),
    idMap,
    tableName,
    remoteIdField: idField,
    isRemote: missing !== 'keep',
  };
  const { toCreate, toUpdate, toDelete } = await buildCreateOrUpdateActions(request);
  const serviceIdOf = (row: Model) => String(row._getRaw(idField) ?? row.id);

  const targets = [
    ...toUpdate.map((stored: Model) => ({ item: idMap[serviceIdOf(stored)] ?? idMap[stored.id], stored })),
    ...toCreate.map((item) => ({ item, stored: null })),
  ].flatMap(({ item, stored }): Target[] => {
    const values = item === undefined ? null : merge.values?.(item, stored);
    return values ? [{ item, values, stored }] : [];
  });
  const replaced = await readReplaced(merge, targets);
  const others = new Map<LooseLink, (page: PageWrite) => LocalIds>();
  for (const [field, link] of Object.entries(links)) {
    const entries = targets.flatMap(({ item }) => entriesOf(item, field));
    if (link.other.values) others.set(link, await readPage(link.other, entries));
  }

  return (page) => {
    const localIds: LocalIds = new Map(toUpdate.map((row: Model) => [serviceIdOf(row), row.id]));
    if (missing !== 'keep') page.remove(toDelete, missing);
    page.remove(replaced);
    const writtenIds = new Map([...others].map(([link, prepare]) => [link, prepare(page)]));
    for (const { item, values, stored } of targets) {
      const row = { ...values, ...parentColumns(page, parents, item, references) };
      if (stored) page.update(stored, row);
      const id = stored?.id ?? page.create(tableName, row);
      localIds.set(String(keyOf(item)), id);
      createChildren(page, children, item, id);
      createLinks(page, links, writtenIds, references, { item, id });
    }
    return localIds;
  };
}

/**
 * Merges a page from the service into the tables. Matching, preparing and the batch run in one database write, so
 * concurrent merges neither duplicate a row nor skip an edit. Items that depend on what is stored come from a function,
 * which runs in the same write, and may add key-value entries to it. Rejects if nothing could be stored.
 */
export async function mergePage<Item, Name extends TableName>(
  merge: Merge<Item, Name>,
  items: readonly Item[] | ((entries: Entries) => Promise<readonly Item[]>) | null | undefined,
  { missing = 'keep' }: { missing?: Missing } = {},
): Promise<LocalIds> {
  // A missing list changes nothing; an empty complete list removes all rows.
  if (!items || (Array.isArray(items) && items.length === 0 && missing === 'keep')) return new Map();
  const { tableName } = merge;
  const localIds = await localDatabase.write(async () => {
    const write = new PageWrite();
    const page = typeof items === 'function' ? await items(write.entries) : items;
    const prepare = await readPage(merge as unknown as LooseMerge, [...page], missing);
    return write.apply(prepare);
  }, `merging ${tableName}`);

  if (isDependency(tableName)) {
    const ids = [...localIds.keys()].map(Number).filter((id) => id > 0);
    await RetryRecords.retry({ dependency: tableName, ids }).catch((error) =>
      logError('Waiting records', error),
    );
  }
  return localIds;
}
