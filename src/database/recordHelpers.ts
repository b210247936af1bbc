import { Q, type Collection, type Model, type Query } from '@nozbe/watermelondb';
import type { Clause } from '@nozbe/watermelondb/QueryDescription';
import { logError } from '../utils/logError';
import localDatabase from './localDatabase';
import type { RecordOf, TableName } from './recordTypes';

export type Id = string | number | null | undefined;
type Scalar = string | number | boolean;

/** Rows linked by a join table: the left-hand service id with its right-hand ones and further columns of each pair. */
export type Relation = Record<string, { ids: Id[] } & Record<string, unknown>>;
type IdMap = Partial<Record<string, string>>;

export function getCollection<Name extends TableName>(tableName: Name): Collection<RecordOf<Name>> {
  if (!tableName) throw new Error(`Must provide a table name. Received "${tableName}"`);
  return localDatabase.get<RecordOf<Name>>(tableName);
}

export const findRecord = async <Name extends TableName>({
  id,
  tableName,
}: {
  id: string;
  tableName: Name;
}) => getCollection(tableName).find(id);

export const getRecords = <Name extends TableName>({
  tableName,
  queries = [],
}: {
  tableName: Name;
  queries?: Clause[];
}) => getCollection(tableName).query(queries);

type ById<Name extends TableName> = {
  id: Id;
  tableName: Name;
  sortField?: string | null;
  sortType?: 'asc' | 'desc';
};

/** By the service's id in `idField`: a query. By local id: a list of one. */
export function getRecordsById<Name extends TableName>(
  request: ById<Name> & { idField: string },
): Query<RecordOf<Name>>;
export function getRecordsById<Name extends TableName>(
  request: ById<Name> & { idField?: string | null },
): Query<RecordOf<Name>> | Promise<RecordOf<Name>[]>;
export function getRecordsById<Name extends TableName>({
  id,
  idField,
  tableName,
  sortField,
  sortType = 'asc',
}: ById<Name> & { idField?: string | null }): Query<RecordOf<Name>> | Promise<RecordOf<Name>[]> {
  if (!idField) return findRecord({ id: String(id), tableName }).then((record) => [record]);
  // A missing id must not match rows that have no service id yet.
  const condition = id ? Q.where(idField, id) : Q.where(idField, Q.oneOf([]));
  return getCollection(tableName).query(condition, ...(sortField ? [Q.sortBy(sortField, sortType)] : []));
}

/**
 * Ids come as numbers, as keys of a map and, for records that the device wrote first, as local ids. A service
 * id is compared in the type of its column; an empty one never matches.
 */
function sortIds(tableName: TableName, idField: string | null | undefined, ids: Id[]) {
  const given = [...new Set(ids)].filter((id) => id !== null && id !== undefined && id !== '' && id !== 0);
  const isNumber = !!idField && localDatabase.schema.tables[tableName].columns[idField]?.type === 'number';
  const remote = isNumber ? given.map(Number).filter((id) => !Number.isNaN(id)) : given.map(String);
  return { remote, local: given.filter((id) => typeof id === 'string') };
}

type Among<Name extends TableName> = { idField?: string | null; tableName: Name; ids?: Id[] };

/** The rows whose service id or local id is among the ids. */
export function getExistingRecords<Name extends TableName>({
  idField,
  tableName,
  ids = [],
}: Among<Name>): Query<RecordOf<Name>> | RecordOf<Name>[] {
  const { remote, local } = sortIds(tableName, idField, ids);
  if (remote.length + local.length === 0) return [];
  const conditions = [Q.where(idField || 'id', Q.oneOf(remote))];
  if (idField && local.length > 0) conditions.push(Q.where('id', Q.oneOf(local)));
  return getCollection(tableName).query(Q.or(conditions));
}

/** The rows that a complete list of the service lacks. Those that never had a service id are not among them. */
function getLocalOnlyRecords<Name extends TableName>({ idField, tableName, ids = [] }: Among<Name>) {
  const { remote, local } = sortIds(tableName, idField, ids);
  const column = idField || 'id';
  return getCollection(tableName).query(
    Q.where(column, Q.notEq(null)),
    Q.where(column, Q.notIn(remote)),
    Q.where('id', Q.notIn(local)),
  );
}

export async function getRecordCount({
  tableName,
  queries = [],
}: {
  tableName?: TableName | null;
  queries?: Clause[];
}) {
  if (!tableName) throw new Error('Must provide a table name');
  return getRecords({ tableName, queries }).fetchCount();
}

const rawValue = (record: Model, column: string) => record._getRaw(column) as string | number | null;

/** Splits a list from the service into creates, updates and deletes. Call it inside the write that uses the records. */
export async function buildCreateOrUpdateActions<Name extends TableName, Item>(request: {
  ids: Id[];
  idMap: Record<string, Item>;
  tableName: Name;
  remoteIdField: string;
  isRemote?: boolean;
}) {
  const { ids, idMap, tableName, remoteIdField, isRemote = false } = request;
  const stored = { idField: remoteIdField, tableName, ids };
  const toUpdate = await localDatabase.fetchUncached(getExistingRecords(stored));
  const missing = { ...idMap };
  for (const record of toUpdate) {
    delete missing[String(rawValue(record, remoteIdField))];
    delete missing[record.id];
  }
  const toDelete = isRemote ? await localDatabase.fetchUncached(getLocalOnlyRecords(stored)) : [];
  return { toCreate: Object.values(missing), toDelete, toUpdate };
}

export function makeRelation(key: Id, list: unknown[] = [], path: string | null = null): Relation {
  const ids = list.map((entry) => (path && (entry as Record<string, unknown> | null)?.[path]) || entry);
  return { [String(key)]: { ids: ids.filter(Boolean) as Id[] } };
}

const isScalar = (value: unknown): value is Scalar => value !== undefined && typeof value !== 'object';

/** Copies primitive values only; null, lists and objects leave the record unchanged. */
export function writePrimitives(source: object, record: object, keys: readonly string[]): void {
  for (const key of keys) {
    const value = (source as Record<string, unknown>)[key];
    if (isScalar(value)) (record as Record<string, unknown>)[key] = value;
  }
}

/** Returns the primitive values among these keys as a new object, for a merge. */
export function primitivesOf<Key extends string>(source: object, keys: readonly Key[]) {
  const values: Partial<Record<Key, Scalar>> = {};
  writePrimitives(source, values, keys);
  return values;
}

/** The first row whose column equals the id, or null; without a column the row of that local id, which must exist. */
export async function getFirstRecord<Name extends TableName>(request: {
  id: Id;
  idField?: string | null;
  tableName: Name;
}): Promise<RecordOf<Name> | null> {
  const [record] = await getRecordsById(request);
  return record ?? null;
}

/** Join rows: the removed records' links go, then each known pair gets its row. */
export async function makeRelationBatches(request: {
  relation?: Relation;
  relationRemovals?: string[];
  leftRemoteLocalIdMap: IdMap;
  rightRemoteLocalIdMap: IdMap;
  leftIdField: string;
  rightIdField: string;
  tableName: TableName;
}): Promise<Model[]> {
  const {
    relation = {},
    relationRemovals = [],
    leftRemoteLocalIdMap,
    rightRemoteLocalIdMap,
    leftIdField,
    rightIdField,
    tableName,
  } = request;
  const removed: Model[] = await getExistingRecords({
    idField: leftIdField,
    tableName,
    ids: relationRemovals,
  });
  const created = Object.entries(relation).flatMap(([leftId, { ids, ...columns }]) =>
    ids.flatMap((rightId) => {
      const left = leftRemoteLocalIdMap[leftId];
      const right = rightRemoteLocalIdMap[String(rightId)];
      if (!left || !right) return [];
      const further: Record<string, unknown> = {};
      const pair = columns[String(rightId)] ?? {};
      writePrimitives(pair, further, Object.keys(pair));
      return [
        getCollection(tableName).prepareCreateFromDirtyRaw({
          ...further,
          [leftIdField]: left,
          [rightIdField]: right,
        }),
      ];
    }),
  );
  return [...removed.map((record) => record.prepareDestroyPermanently()), ...created];
}

/** The record's stored values themselves, not a copy. */
export const getRawRecord = <Row extends Model>(record: Row | null | undefined): Row['_raw'] | null =>
  record?._raw ?? null;

export const getRawRecordArray = <Row extends Model>(list: readonly (Row | null)[] | null | undefined) =>
  Array.isArray(list) ? list.map((record: Row | null) => getRawRecord(record)) : null;

async function fetchDescendants(parents: Model[]): Promise<Model[]> {
  if (parents.length === 0) return [];
  const { associations } = parents[0].constructor as typeof Model;
  const ids = parents.map(({ id }) => id);
  const generations = await Promise.all(
    Object.entries(associations).map(async ([table, association]) => {
      if (association.type !== 'has_many') return [];
      const children = await localDatabase.get(table).query(Q.where(association.foreignKey, Q.oneOf(ids)));
      return [...(await fetchDescendants(children)), ...children];
    }),
  );
  return generations.flat();
}

/** Everything below the record, the deepest first. */
export const fetchChildren = (record: Model): Promise<Model[]> => fetchDescendants([record]);

type Removal = { idField?: string | null; action?: boolean; tableName: TableName; deleteChildren?: boolean };

/**
 * Destroys what `find` gives: at once when `action` is set, else as prepared changes for the caller's batch.
 * It never rejects, so that a writer can await it without a guard of its own.
 */
async function destroy(
  find: () => Promise<Model[]>,
  deleteChildren: boolean,
  action: boolean,
): Promise<Model[]> {
  const prepare = async () => {
    const records = await find();
    const descendants = deleteChildren ? await fetchDescendants(records) : [];
    return [...new Set([...records, ...descendants])]
      .filter((record) => !record._preparedState)
      .map((record) => record.prepareDestroyPermanently());
  };
  try {
    if (!action) return await prepare();
    await localDatabase.write(async () => localDatabase.batch(await prepare()), 'batchDeletingRecords');
  } catch (error) {
    logError('Records could not be deleted', error);
  }
  return [];
}

export const batchDeleteRecords = ({
  ids = [],
  idField,
  action = false,
  tableName,
  deleteChildren = false,
}: Removal & { ids?: Id[] }) =>
  destroy(
    async () =>
      ids.length === 1
        ? getRecordsById({ id: ids[0], idField, tableName })
        : getExistingRecords({ idField, tableName, ids }),
    deleteChildren,
    action,
  );

export const batchDeleteRecord = ({ id, ...removal }: Removal & { id: Id }) =>
  batchDeleteRecords({ ...removal, ids: [id] });

export const batchDeleteAllRecords = ({
  action = false,
  tableName,
}: {
  action?: boolean;
  tableName: TableName;
}) => destroy(async () => getRecords({ tableName }), false, action);

/** Deletes the stored records that a complete list lacks. A missing list deletes nothing. */
export async function deleteNonExistentRecords(
  request: Omit<Removal, 'deleteChildren'> & {
    idField: string;
    localObjects: Model[];
    remoteObjects: { id?: Id }[] | null | undefined;
  },
): Promise<Model[]> {
  const { localObjects, remoteObjects, idField, ...removal } = request;
  if (!Array.isArray(remoteObjects)) return [];
  const kept = new Set(remoteObjects.map(({ id }) => String(id)));
  const ids = localObjects.map((record) => rawValue(record, idField)).filter((id) => !kept.has(String(id)));
  return batchDeleteRecords({ ...removal, idField, ids });
}
