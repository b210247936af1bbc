import { useEffect, useState } from 'react';
import { logError } from '../utils/logError';
import { sleep } from '../utils/timing';
import localDatabase from './localDatabase';
import type { TableName } from './recordTypes';

/** Throttled, because page merges occupy the database during a contact fetch. */
const PAUSE_MS = 500;

type Read<T> = () => Promise<T>;

/** Runs `read` now and whenever the table changes, one read at a time. */
export function watchTable<T>(
  table: TableName | TableName[],
  read: Read<T>,
  deliver: (result: T) => void,
): () => void {
  let isStopped = false;
  let isStale = true;
  let isReading = false;

  const readOnce = async () => {
    try {
      const value = await read();
      if (!isStopped) deliver(value);
    } catch (error) {
      logError(`Reading ${table} failed`, error);
    }
  };
  const refresh = async () => {
    if (isReading) return;
    isReading = true;
    while (isStale && !isStopped) {
      isStale = false;
      await readOnce();
      await sleep(PAUSE_MS);
    }
    isReading = false;
  };
  const stop = localDatabase.experimentalSubscribe([table].flat(), () => {
    isStale = true;
    void refresh();
  });
  void refresh();

  return () => {
    isStopped = true;
    stop();
  };
}

/** The latest result, kept while a changed query loads; undefined before the first result. */
export function useLiveQuery<T>(table: TableName, read: Read<T>): T | undefined {
  const [result, setResult] = useState<T>();
  useEffect(() => watchTable<T>(table, read, (value) => setResult(() => value)), [table, read]);
  return result;
}
