import { Q } from '@nozbe/watermelondb';
import { getCollection } from './recordHelpers';
import type { TableName } from './recordTypes';

/** Plain rows of a hand-written query, for reads that are too large or too intricate for records. */
export const selectRows = async <Row>(
  table: TableName,
  sql: string,
  values: (string | number | null)[] = [],
): Promise<Row[]> => getCollection(table).query(Q.unsafeSqlQuery(sql, values)).unsafeFetchRaw();

/** The values of one column. */
export const selectColumn = async (table: TableName, column: string): Promise<unknown[]> =>
  (await selectRows<{ value: unknown }>(table, `select "${column}" as "value" from "${table}"`)).map(
    ({ value }) => value,
  );
