import type { SqlValue } from '../host/sqlConnection';

export type Statement = [sql: string, values: SqlValue[]];
type Value = SqlValue | boolean;
/** As the record database makes them: all rows of a table hold its columns in the same order. */
type Row = { id: string };

const quote = (name: string) => `"${name}"`;
const plain = (value: Value): SqlValue => (typeof value === 'boolean' ? Number(value) : value);

/**
 * The rows as one JSON text with an expression for each column. A column in which all rows agree, as most
 * do in a page from the service, is sent once instead.
 */
function encodeRows(rows: Row[]) {
  const names = Object.keys(rows[0]);
  const lines: Value[][] = rows.map((row) => Object.values(row));
  const [first] = lines;
  const varying = [...first.keys()].filter((column) => lines.some((line) => line[column] !== first[column]));
  const values: SqlValue[] = [JSON.stringify(lines.map((line) => varying.map((column) => line[column])))];
  const expressions = first.map((value, column) => {
    const position = varying.indexOf(column);
    return position < 0 ? `?${values.push(plain(value))}` : `page.value->>${position}`;
  });
  return { names, values, expressions };
}

function encodeCreates(table: string, rows: Row[]): Statement {
  const { names, values, expressions } = encodeRows(rows);
  return [
    `insert into "${table}" (${names.map(quote)}) select ${expressions} from json_each(?1) as page`,
    values,
  ];
}

function encodeUpdates(table: string, rows: Row[]): Statement {
  const { names, values, expressions } = encodeRows(rows);
  const id = expressions[names.indexOf('id')];
  const changes = names
    .map((name, column) => `${quote(name)} = ${expressions[column]}`)
    .filter((_, column) => names[column] !== 'id');
  return [
    `update "${table}" set ${changes} from json_each(?1) as page where "${table}"."id" = ${id}`,
    values,
  ];
}

/** Key-value entries to write. An undefined value removes the entry. */
export type Entries = Record<string, unknown>;

export function encodeEntries(entries: Entries): Statement[] {
  const keys = Object.keys(entries);
  if (keys.length === 0) return [];
  const texts = Object.fromEntries(keys.map((key) => [key, JSON.stringify(entries[key])]));
  return [
    [`delete from "local_storage" where "key" in (select "value" from json_each(?))`, [JSON.stringify(keys)]],
    [
      `insert into "local_storage" ("key", "value") select "key", "value" from json_each(?)`,
      [JSON.stringify(texts)],
    ],
  ];
}

/** What a batch does to the rows of one table. */
export type TableChanges = Record<'created' | 'updated' | 'markedAsDeleted' | 'destroyed', Row[]>;

/**
 * The statements that apply a batch: one for each table and kind of change, whatever the number of rows,
 * since a call for each row is slow on the phone and slower in the browser.
 */
export function encodeChanges(changes: Map<string, TableChanges>): Statement[] {
  const listed = `where "id" in (select value from json_each(?1))`;
  const idsOf = (rows: Row[]): SqlValue[] => [JSON.stringify(rows.map(({ id }) => id))];
  return [...changes].flatMap(([table, { created, updated, markedAsDeleted, destroyed }]) => {
    const statements: (Statement | false)[] = [
      destroyed.length > 0 && [`delete from "${table}" ${listed}`, idsOf(destroyed)],
      markedAsDeleted.length > 0 && [
        `update "${table}" set "_status" = 'deleted' ${listed}`,
        idsOf(markedAsDeleted),
      ],
      updated.length > 0 && encodeUpdates(table, updated),
      created.length > 0 && encodeCreates(table, created),
    ];
    return statements.filter((statement) => !!statement);
  });
}
