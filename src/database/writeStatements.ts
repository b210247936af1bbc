import type { AppSchema } from '@nozbe/watermelondb';
import type { BatchOperation } from '@nozbe/watermelondb/adapters/type';
import type { SqlValue } from '../host/sqlConnection';
import { groupBy } from './groupBy';

type Statement = [sql: string, values: SqlValue[]];
type Row = Record<string, SqlValue | boolean>;

const quote = (name: string) => `"${name}"`;
const plain = (value: SqlValue | boolean): SqlValue => (typeof value === 'boolean' ? Number(value) : value);

/**
 * The rows as one JSON text with an expression for each column. A column in which all rows agree, as most
 * do in a page from the service, is sent once instead.
 */
function encodeRows(names: string[], rows: Row[]): { values: SqlValue[]; expressions: string[] } {
  const [first] = rows;
  const varying = names.filter((name) => rows.some((row) => row[name] !== first[name]));
  const values: SqlValue[] = [JSON.stringify(rows.map((row) => varying.map((name) => row[name])))];
  const expressions = names.map((name) => {
    const position = varying.indexOf(name);
    return position < 0 ? `?${values.push(plain(first[name]))}` : `page.value->>${position}`;
  });
  return { values, expressions };
}

function encodeCreates(table: string, names: string[], rows: Row[]): Statement {
  const { values, expressions } = encodeRows(names, rows);
  return [
    `insert into "${table}" (${names.map(quote)}) select ${expressions} from json_each(?1) as page`,
    values,
  ];
}

function encodeUpdates(table: string, names: string[], rows: Row[]): Statement {
  const { values, expressions } = encodeRows(names, rows);
  const changes = names.map((name, index) => `${quote(name)} = ${expressions[index]}`).slice(1);
  return [
    `update "${table}" set ${changes} from json_each(?1) as page where "${table}"."id" = ${expressions[0]}`,
    values,
  ];
}

const among = (ids: string[]): SqlValue[] => [JSON.stringify(ids)];

/**
 * The statements that apply a batch: one for each table and kind of change, whatever the number of rows,
 * since a call for each row is slow on the phone and slower in the browser.
 */
export function encodeBatch(operations: BatchOperation[], schema: AppSchema): Statement[] {
  return [...groupBy(operations, ([type, table]) => `${type} ${table}`).values()].map((group): Statement => {
    const [[type, table]] = group;
    const items = group.map(([, , item]) => item);
    const names = ['id', '_status', '_changed', ...schema.tables[table].columnArray.map(({ name }) => name)];
    switch (type) {
      case 'create':
        return encodeCreates(table, names, items as unknown as Row[]);
      case 'update':
        return encodeUpdates(table, names, items as unknown as Row[]);
      case 'markAsDeleted':
        return [
          `update "${table}" set "_status" = 'deleted' where "id" in (select value from json_each(?1))`,
          among(items as string[]),
        ];
      case 'destroyPermanently':
        return [
          `delete from "${table}" where "id" in (select value from json_each(?1))`,
          among(items as string[]),
        ];
    }
  });
}
