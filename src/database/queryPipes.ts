import type { Model } from '@nozbe/watermelondb';
import { catchError, map, of, type Observable } from 'rxjs';
import { logError } from '../utils/logError';
import { getRawRecord } from './recordHelpers';

type Raw<Emitted> = Emitted extends readonly (infer Row)[]
  ? Raw<Row>[]
  : Emitted extends Model
    ? Emitted['_raw']
    : Record<never, never>;

/** For a record that may be gone: the screen gets null instead of a failure. */
export const nullOnErrorPipe = <T>(source: Observable<T>): Observable<T | null> =>
  source.pipe(catchError(() => of(null)));

const copy = (record: unknown) => ({ ...getRawRecord(record as Model | null) });

/** Plain copies of the stored values: new objects at every emission, which memoised components notice. */
export const rawPipe = <Emitted>(source: Observable<Emitted>): Observable<Raw<Emitted>> =>
  source.pipe(map((emitted) => (Array.isArray(emitted) ? emitted.map(copy) : copy(emitted)) as Raw<Emitted>));

export const firstPipe = <T>(source: Observable<T[]>): Observable<T | null> =>
  source.pipe(map((list) => list[0] || null));

export const limitPipe =
  (count: number) =>
  <T>(source: Observable<T[] | null | undefined>): Observable<T[]> =>
    source.pipe(map((list) => (list ?? []).slice(0, count)));

/** Missing values count as the lowest, equal ones keep their order. */
function compare(left: unknown, right: unknown): number {
  const [a, b] = [left ?? null, right ?? null] as (string | number | null)[];
  if (a === b) return 0;
  if (a === null || b === null) return a === null ? -1 : 1;
  return a < b ? -1 : Number(a > b);
}

/** Sorts a copy: the emitted array is shared with the query's cache and with other subscribers. */
export function sortPipe(attribute: string, ascending = true) {
  return <T extends object>(source: Observable<T[] | null | undefined>): Observable<T[]> => {
    if (typeof attribute !== 'string' || !attribute) {
      logError('sortPipe needs an attribute');
      return source as Observable<T[]>;
    }
    const valueOf = (item: T) => (item as Record<string, unknown>)[attribute];
    const direction = ascending ? 1 : -1;
    return source.pipe(
      map((list) => [...(list ?? [])].sort((a, b) => direction * compare(valueOf(a), valueOf(b)))),
    );
  };
}
