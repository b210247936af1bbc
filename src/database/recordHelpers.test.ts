/*
 * Tests the record helpers against the local database, which is reset and filled with the same
 * three contacts before each test. Ids are the recurring theme: a contact has a local id and
 * perhaps a numeric service id in contactId, and the helpers accept either. The tests follow
 * lookups, the split of a service list, join rows and deletions, mostly by comparing the given
 * names that are found or left.
 */
import { Q, type Query } from '@nozbe/watermelondb';
import localDatabase from './localDatabase';
import type { Contact } from './models/Contact';
import {
  batchDeleteRecord,
  batchDeleteRecords,
  buildCreateOrUpdateActions,
  deleteNonExistentRecords,
  getCollection,
  getExistingRecords,
  getRecordCount,
  getRecords,
  getRecordsById,
  makeRelation,
  makeRelationBatches,
  writePrimitives,
  type Id,
} from './recordHelpers';
import { resetRecords } from './resetRecords';

/** Two contacts that the service knows and one that only the device has. */
let local: Record<string, string>;

beforeEach(async () => {
  await resetRecords();
  await localDatabase.write(async () => {
    const rows = { ann: 101, bo: 102, eve: null };
    const records = Object.entries(rows).map(([givenName, contactId]) =>
      getCollection('Contacts').prepareCreateFromDirtyRaw({ givenName, contactId }),
    );
    // A prepared record has its generated local id already, so the ids can be read before the
    // batch is stored.
    local = Object.fromEntries(records.map((record) => [record.givenName, record.id]));
    await localDatabase.batch(records);
  });
});
afterEach(() => jest.restoreAllMocks());

type Found = Query<Contact> | Promise<Contact[]> | Contact[];
/**
 * Awaiting covers all three forms: a query is thenable, and a plain array passes through.
 */
const names = async (found: Found) => (await found).map(({ givenName }) => givenName);
const remaining = () => names(getRecords({ tableName: 'Contacts' }));

// The text '101' becomes a number because the contactId column is numeric. Empty ids are dropped
// first, so they do not find eve, whose contactId is null.
test.each<[string, () => Id[], string[]]>([
  ['service ids', () => [101, 102], ['ann', 'bo']],
  ['service ids as the keys of a map', () => ['101'], ['ann']],
  ['local ids', () => [local.eve, 101], ['ann', 'eve']],
  ['empty ids, which are no ids', () => [null, undefined, '', 0], []],
  ['no ids', () => [], []],
])('%s find their rows', async (_name, ids, expected) => {
  expect(
    await names(getExistingRecords({ idField: 'contactId', tableName: 'Contacts', ids: ids() })),
  ).toEqual(expected);
});

test('one id finds by its column, by local id, or not at all when it is empty', async () => {
  const tableName = 'Contacts';
  expect(await names(getRecordsById({ id: 102, idField: 'contactId', tableName }))).toEqual(['bo']);
  expect(await names(getRecordsById({ id: local.eve, tableName }))).toEqual(['eve']);
  // A null id must not match eve, who has no service id yet.
  expect(await names(getRecordsById({ id: null, idField: 'contactId', tableName }))).toEqual([]);
  // Without idField the helper uses find, which rejects for an unknown id instead of giving an
  // empty list.
  await expect(getRecordsById({ id: 'nobody', tableName })).rejects.toThrow();
});

test('a complete list splits into new, stored and gone, and spares what the service never had', async () => {
  const split = async (ids: Id[]) => {
    const idMap = Object.fromEntries(ids.map((id) => [String(id), { id }]));
    const actions = await buildCreateOrUpdateActions({
      ids,
      idMap,
      tableName: 'Contacts',
      remoteIdField: 'contactId',
      isRemote: true,
    });
    return [
      actions.toCreate.map(({ id }) => id),
      await names(actions.toUpdate),
      await names(actions.toDelete),
    ];
  };
  // 101 is stored, so ann is updated; 103 is unknown and stays in the map as new; bo's 102 is not
  // in the list. Eve is not deleted, as her service id is null.
  expect(await split([101, 103])).toEqual([[103], ['ann'], ['bo']]);
  // A local id counts as stored too: it takes ann out of the new items and out of the deletions.
  expect(await split([local.ann])).toEqual([[], ['ann'], ['bo']]);
  // An empty list is still a complete one, so every contact with a service id is gone.
  expect(await split([])).toEqual([[], [], ['ann', 'bo']]);
});

test('only what the source really holds is copied', () => {
  const record = { a: 1, b: 'x', c: true, d: 'kept', e: 'kept', f: 'kept', g: 'kept' };
  // 0, the empty text and false are values and get copied. Null, the list, the object and the
  // absent g leave the record as it was.
  writePrimitives({ a: 0, b: '', c: false, d: null, e: [1], f: {} }, record, Object.keys(record));
  expect(record).toEqual({ a: 0, b: '', c: false, d: 'kept', e: 'kept', f: 'kept', g: 'kept' });
});

test('relations take ids from objects and from a bare list, and replace the links of the named records', async () => {
  // The bare 4 has no id property and stands for itself; null is dropped.
  const relation = makeRelation(101, [{ id: 3 }, 4, null, { id: 9 }], 'id');
  expect(relation).toEqual({ 101: { ids: [3, 4, 9] } });
  // 9 has no local counterpart in the right-hand map, so it gets no row.
  const link = async () => {
    const batches = await makeRelationBatches({
      relation,
      relationRemovals: [local.ann],
      leftRemoteLocalIdMap: { 101: local.ann },
      rightRemoteLocalIdMap: { 3: 't3', 4: 't4' },
      leftIdField: 'contact_id',
      rightIdField: 'tag_id',
      tableName: 'ContactTags',
    });
    await localDatabase.batch(batches);
  };
  await localDatabase.write(link);
  // The second run removes the two links of the first before it adds its own; without
  // relationRemovals there would be four.
  await localDatabase.write(link);
  const links = await getRecords({ tableName: 'ContactTags' });
  expect(links.map(({ contact_id, tag_id }) => [contact_id, tag_id])).toEqual([
    [local.ann, 't3'],
    [local.ann, 't4'],
  ]);
});

// A single id with an idField is compared with that column only, so a lone local id deletes
// nothing. Several ids go through getExistingRecords, which matches both kinds. Without an idField
// an unknown id makes find reject, and the deletion logs that instead of failing.
test.each<[string, () => Parameters<typeof batchDeleteRecords>[0], string[], number]>([
  ['one service id', () => ({ ids: [101], idField: 'contactId', tableName: 'Contacts' }), ['bo', 'eve'], 0],
  [
    'one local id is no service id',
    () => ({ ids: [local.ann], idField: 'contactId', tableName: 'Contacts' }),
    ['ann', 'bo', 'eve'],
    0,
  ],
  [
    'several ids of both kinds',
    () => ({ ids: [local.ann, 102], idField: 'contactId', tableName: 'Contacts' }),
    ['eve'],
    0,
  ],
  [
    'an unknown local id, which the log tells',
    () => ({ ids: ['nobody'], tableName: 'Contacts' }),
    ['ann', 'bo', 'eve'],
    1,
  ],
])('deletes by %s', async (_name, request, expected, logged) => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  // With `action` the deletion is already written, so no prepared records come back for a batch.
  expect(await batchDeleteRecords({ ...request(), action: true })).toEqual([]);
  expect(await remaining()).toEqual(expected);
  expect(log).toHaveBeenCalledTimes(logged);
});

test('a record goes with everything below it, the deepest first', async () => {
  await localDatabase.write(async () => {
    // The prepared invoices lend their ids to the money items, so all four rows fit into one
    // batch.
    const invoice = getCollection('Invoices').prepareCreateFromDirtyRaw({ contact_id: local.ann });
    const other = getCollection('Invoices').prepareCreateFromDirtyRaw({ contact_id: local.bo });
    const items = [invoice, other].map(({ id }) =>
      getCollection('MoneyItems').prepareCreateFromDirtyRaw({ invoice_id: id }),
    );
    await localDatabase.batch([invoice, other, ...items]);
  });
  const request = { id: local.ann, tableName: 'Contacts', deleteChildren: true } as const;
  // Without `action` the deletions are only prepared, and the caller has to batch them within its
  // own write.
  await localDatabase.write(async () => {
    const prepared = await batchDeleteRecord(request);
    // The contact itself leads; the order from the deepest up applies to what lies below it.
    expect(prepared.map(({ table }) => table)).toEqual(['Contacts', 'MoneyItems', 'Invoices']);
    await localDatabase.batch(prepared);
  });
  // Bo's invoice and its item remain.
  expect([
    await getRecordCount({ tableName: 'Invoices' }),
    await getRecordCount({ tableName: 'MoneyItems' }),
  ]).toEqual([1, 1]);
});

// With only 101 named, the ids to delete are 102 and eve's null; null is ignored, so just bo goes.
// Ids are compared as texts, which is why '101' keeps ann. An empty list removes ann and bo, a
// missing one stops before any deletion.
test.each<[string, { id: Id }[] | undefined, string[]]>([
  ['a list', [{ id: 101 }], ['ann', 'eve']],
  ['ids as texts', [{ id: '101' }, { id: '102' }], ['ann', 'bo', 'eve']],
  ['an empty list', [], ['eve']],
  ['no list', undefined, ['ann', 'bo', 'eve']],
])('%s of the service leaves the rows that it names', async (_name, remoteObjects, expected) => {
  const localObjects = await getRecords({ tableName: 'Contacts', queries: [Q.sortBy('givenName')] });
  await deleteNonExistentRecords({
    localObjects,
    remoteObjects,
    idField: 'contactId',
    tableName: 'Contacts',
    action: true,
  });
  expect(await remaining()).toEqual(expected);
});

test('a missing table name is told at once', async () => {
  // getCollection throws synchronously and needs a function around it; getRecordCount is async, so
  // the same mistake arrives as a rejection.
  expect(() => getCollection(null as never)).toThrow('Must provide a table name. Received "null"');
  await expect(getRecordCount({})).rejects.toThrow('Must provide a table name');
});
