/*
 * Times the app's database functions against hand-written SQL that does the same work on the same
 * connection. Generated people and tags feed both sides, so the rows are alike from run to run.
 * Each measure brings the tables into a known state, outside the timed part, and leaves the
 * alternation of the two sides to `compare`. The ratio it returns is our best time divided by the
 * best plain one, so 1 means no overhead.
 */
import { Q } from '@nozbe/watermelondb';
import { databaseFile } from '../src/database/localDatabase';
import { mergePage } from '../src/database/mergePage';
import type { Merge } from '../src/database/merges';
import { getCollection } from '../src/database/recordHelpers';
import { resetRecords } from '../src/database/resetRecords';
import { inTransaction } from '../src/database/transaction';
import type { SqlConnection } from '../src/host/sqlConnection';
import { createOrUpdateTags } from '../src/tags/tagsWriter';

type Person = {
  id: number;
  givenName: string;
  familyName: string;
  phoneNumbers: { number: string; field: string }[];
  emailAddresses: { email: string; field: string }[];
};
type Ratio = { ratio: number; ours: number; plain: number };

/**
 * Index 1 of 10,000 gives id 2, "Given 1" and "Family 7919"; index 2 gives "Family 5838". As 7919
 * shares no factor with the counts used here, the family names are distinct and come in scattered
 * order. Given names repeat after 977 people.
 */
const makePeople = (count: number): Person[] =>
  Array.from({ length: count }, (_, index) => ({
    id: index + 1,
    givenName: `Given ${index % 977}`,
    familyName: `Family ${(index * 7919) % count}`,
    phoneNumbers: [{ number: `555 010 ${index}`, field: 'PHONE1' }],
    emailAddresses: [{ email: `person${index}@example.com`, field: 'EMAIL1' }],
  }));

/**
 * Used by the merge and by the hand-written insert alike, so that both sides store the same value
 * to sort by.
 */
const sortingName = ({ givenName, familyName }: Person) => `${givenName}${familyName}`.toLowerCase();

/**
 * The entries of both child lists already have the column names as keys, so their `values` pass
 * them on unchanged.
 */
const people: Merge<Person, 'Contacts'> = {
  tableName: 'Contacts',
  idField: 'contactId',
  keyOf: ({ id }) => id,
  values: (person) => ({
    contactId: person.id,
    givenName: person.givenName,
    familyName: person.familyName,
    sortingName: sortingName(person),
    offlineSyncStatus: 'SYNCED',
  }),
  children: {
    phoneNumbers: { tableName: 'PhoneNumbers', parentColumn: 'contact_id', values: (entry) => entry },
    emailAddresses: { tableName: 'EmailAddresses', parentColumn: 'contact_id', values: (entry) => entry },
  },
};

/**
 * Awaits the work, so the time runs until its promise settles and not just until the call returns.
 */
async function time(work: () => Promise<unknown>): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

/** The best of several interleaved runs, so that machine load affects both sides alike. */
async function compare(
  ours: () => Promise<number>,
  plain: () => Promise<number>,
  runs: number,
): Promise<Ratio> {
  // Infinity lets the first run set both values. The two minima may stem from different runs:
  // plain times of 40, 35 and 50 ms against ours of 120, 90 and 100 ms give 90 / 35, about 2.6.
  // With no runs at all the ratio would be NaN.
  const best = { ours: Infinity, plain: Infinity };
  for (let run = 0; run < runs; run += 1) {
    best.plain = Math.min(best.plain, await plain());
    best.ours = Math.min(best.ours, await ours());
  }
  return { ...best, ratio: best.ours / best.plain };
}

/** The hand-written baseline: a bulk insert, since one call per row is slow. */
const insert = (connection: SqlConnection, table: string, columns: string[], rows: (string | number)[][]) =>
  connection.run(
    `insert into "${table}" ("_status", "_changed", ${columns.map((name) => `"${name}"`)})
     select 'created', '', ${columns.map((_, index) => `value->>${index}`)} from json_each(?)`,
    [JSON.stringify(rows)],
  );

/**
 * Ids are derived from the person's number, such as `c7`, `p7` and `e7`, so child rows can name
 * their contact without reading it back. This holds for one phone number and one address per
 * person, and for tables without these rows, which is why the callers reset first.
 */
async function writeByHand(connection: SqlConnection, list: Person[]): Promise<void> {
  await inTransaction(connection, async () => {
    // The values are picked by their position in the JSON array, so each row must follow the order
    // of the column names. All rows travel as one bound parameter, however many there are.
    await insert(
      connection,
      'Contacts',
      ['id', 'kid', 'contactId', 'givenName', 'familyName', 'sortingName', 'offlineSyncStatus'],
      list.map((person) => [
        `c${person.id}`,
        '',
        person.id,
        person.givenName,
        person.familyName,
        sortingName(person),
        'SYNCED',
      ]),
    );
    await insert(
      connection,
      'PhoneNumbers',
      ['id', 'contact_id', 'number', 'field'],
      list.flatMap(({ id, phoneNumbers }) =>
        phoneNumbers.map(({ number, field }) => [`p${id}`, `c${id}`, number, field]),
      ),
    );
    await insert(
      connection,
      'EmailAddresses',
      ['id', 'contact_id', 'email', 'field'],
      list.flatMap(({ id, emailAddresses }) =>
        emailAddresses.map(({ email, field }) => [`e${id}`, `c${id}`, email, field]),
      ),
    );
  });
}

/** Merging contacts with phone numbers and e-mail addresses, against the same rows by plain SQL. */
export async function measureMerge({ count = 10_000, runs = 3 } = {}): Promise<Ratio> {
  const connection = await databaseFile.connection;
  // Built once before the runs, which keeps the generation out of both times.
  const list = makePeople(count);
  // The reset comes before the clock starts. It is repeated for each run, since otherwise the
  // second would find the rows of the first and no longer measure a merge into empty tables.
  const onEmpty = (write: () => Promise<unknown>) => async () => {
    await resetRecords();
    return time(write);
  };
  return compare(
    onEmpty(() => mergePage(people, list)),
    onEmpty(() => writeByHand(connection, list)),
    runs,
  );
}

/** Counting the contacts and reading the first in sorted order, against the same SQL by hand. */
export async function measureFirstRows({ count = 50_000, runs = 5 } = {}): Promise<Ratio> {
  const connection = await databaseFile.connection;
  await resetRecords();
  // Written a single time for all runs, as both sides only read. The plain insert serves as a
  // quick way to fill the table.
  await writeByHand(connection, makePeople(count));
  const contacts = getCollection('Contacts');
  const notDeleted = Q.where('offlineSyncStatus', Q.notEq('DELETED'));
  return compare(
    () =>
      time(async () => {
        await contacts.query(notDeleted).fetchCount();
        await contacts.query(notDeleted, Q.sortBy('sortingName'), Q.take(50));
      }),
    () =>
      time(async () => {
        // Repeats by hand what the query above asks for, including the condition on `_status` that
        // WatermelonDB adds to its queries. `is not` also keeps rows whose value is null, where
        // `<>` would drop them.
        const condition = `"offlineSyncStatus" is not 'DELETED' and "_status" is not 'deleted'`;
        await connection.query(`select count(*) from "Contacts" where ${condition}`);
        await connection.query(`select * from "Contacts" where ${condition} order by "sortingName" limit 50`);
      }),
    runs,
  );
}

/**
 * The second tag is on contacts 6 to 10 and the last on 996 to 1,000, so `measureTagMerge` needs
 * at least 1,000 contacts. With 5,000 there are 5,000 + 199 × 5 = 5,995 links.
 */
const TAG_COUNT = 200;

/** The first tag is on every contact, each of the others on five. */
const makeTags = (contactCount: number) =>
  Array.from({ length: TAG_COUNT }, (_, index) => ({
    id: index + 1,
    name: `Tag ${index}`,
    contactIds: Array.from(
      { length: index === 0 ? contactCount : 5 },
      (_entry, place) => index * 5 + place + 1,
    ),
  }));

/** Merging tags with their links and the contacts' copies of them, against the same rows by plain SQL. */
export async function measureTagMerge({ count = 5000, runs = 5 } = {}): Promise<Ratio> {
  const connection = await databaseFile.connection;
  const tags = makeTags(count);
  // Either side adds tags and links and changes the contacts, so each run gets fresh contacts
  // first. Only `write` is timed.
  const onContacts = (write: () => Promise<unknown>) => async () => {
    await resetRecords();
    await writeByHand(connection, makePeople(count));
    return time(write);
  };
  const byHand = () =>
    inTransaction(connection, async () => {
      await insert(
        connection,
        'Tags',
        ['id', 'tagId', 'name'],
        tags.map(({ id, name }) => [`t${id}`, id, name]),
      );
      // Turns the tags' lists of contacts into one row per pair: tag 2 on contact 6 becomes
      // `l2-6`, linking `t2` to `c6`. The `c` ids are those that `writeByHand` gave the contacts.
      const links = tags.flatMap(({ id, contactIds }) =>
        contactIds.map((contactId) => [`l${id}-${contactId}`, `t${id}`, `c${contactId}`]),
      );
      await insert(connection, 'ContactTags', ['id', 'tag_id', 'contact_id'], links);
      // Comes last because it reads the tags and links inserted above. It gathers the tags of each
      // contact into one JSON array; for contact 6 that array holds the tags with the ids 1 and 2.
      await connection.execute(
        `update "Contacts" set "cache_tags" = "tags" from (
           select "contact_id", json_group_array(json_object('id', "tagId", 'name', "name")) as "tags"
           from "ContactTags" join "Tags" on "Tags"."id" = "tag_id" group by "contact_id"
         ) where "contact_id" = "Contacts"."id"`,
      );
    });
  return compare(
    onContacts(() => createOrUpdateTags(tags)),
    onContacts(byHand),
    runs,
  );
}
