import { Q, type Model, type Query } from '@nozbe/watermelondb';
import { useMemo } from 'react';
import { map } from 'rxjs';
import { getCollection } from './recordHelpers';
import type { RecordOf, TableName } from './recordTypes';
import { useObservable } from './useObservable';

const NO_ROWS: never[] = [];

/** The stored values of a query's rows, as new objects after every change. Undefined until the first result. */
export function useRows<Row extends Model>(query: Query<Row> | null | undefined): Row['_raw'][] | undefined {
  const source = useMemo(
    () =>
      query
        ?.observeWithColumns(Object.keys(query.collection.schema.columns))
        .pipe(map((rows) => rows.map(({ _raw }): Row['_raw'] => ({ ..._raw })))) ?? null,
    [query],
  );
  return useObservable(source).value;
}

/** All rows of a small table, optionally sorted by a column. Empty until the first result. */
export function useTableRows<Name extends TableName>(
  tableName: Name,
  sortBy?: string,
): RecordOf<Name>['_raw'][] {
  const query = useMemo(
    () => getCollection(tableName).query(sortBy ? [Q.sortBy(sortBy)] : []),
    [tableName, sortBy],
  );
  return useRows(query) ?? NO_ROWS;
}
