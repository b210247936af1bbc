import { Q } from '@nozbe/watermelondb';
import { useEffect, useMemo, useState } from 'react';
import { of, switchMap, type Observable } from 'rxjs';
import { logError } from '../utils/logError';
import { getCollection } from './recordHelpers';
import type { RecordOf, TableName } from './recordTypes';

export interface Observed<T> {
  /** Undefined until the first emission, and after a failure. */
  value?: T;
  hasFailed: boolean;
}

const LOADING = { hasFailed: false };

/** The latest value of a memoized observable. A value of a former observable is never returned. */
export function useObservable<T>(source: Observable<T> | null): Observed<T> {
  // A changed record is the same object, so each emission is stored in a new wrapper.
  const [latest, setLatest] = useState<Observed<T> & { source: Observable<T> }>();
  useEffect(() => {
    const subscription = source?.subscribe({
      next: (value) => setLatest({ source, value, hasFailed: false }),
      error: (error) => {
        logError('A database query failed', error);
        setLatest({ source, hasFailed: true });
      },
    });
    return () => subscription?.unsubscribe();
  }, [source]);
  return latest?.source === source ? latest : LOADING;
}

/** The row with that local id, rendered again when it changes. Null if there is no such row, or no id. */
export function useRecord<Name extends TableName>(
  tableName: Name,
  id: string | null | undefined,
): Observed<RecordOf<Name> | null> {
  const source = useMemo(
    () =>
      getCollection(tableName)
        .query(Q.where('id', id ?? ''))
        .observe()
        .pipe(switchMap(([row]) => row?.observe() ?? of(null))),
    [tableName, id],
  );
  return useObservable(source as Observable<RecordOf<Name> | null>);
}

/** For a query that is refined while it is shown: the former value stays until the new one has been read. */
export function useSteadyObservable<T>(source: Observable<T> | null): T | undefined {
  const { value } = useObservable(source);
  const [former, setFormer] = useState(value);
  if (value !== undefined && value !== former) setFormer(value);
  return value ?? former;
}
