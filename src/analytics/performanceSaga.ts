/*
 * Uploads the stored performance events when a sync action arrives and removes them from the local
 * table afterwards. Errors are logged inside sync, so they don't end the saga that listens for
 * further actions.
 */
import { Q } from '@nozbe/watermelondb';
import { call, throttle } from 'redux-saga/effects';
import localDatabase from '../database/localDatabase';
import type { PerfEvent } from '../database/models/PerfEvent';
import { batchDeleteRecords } from '../database/recordHelpers';
import { logError } from '../utils/logError';
import { HoneycombClient } from './HoneycombClient';
import { PerformanceEventActions } from './PerformanceEventActions';

const UPLOAD_PAUSE_MS = 1000;

/**
 * Oldest first, so the batch is sent in the order in which the events were created.
 */
export const getPerfEvents = () =>
  localDatabase.get<PerfEvent>('PerfEvents').query(Q.sortBy('dateCreated', Q.asc)).fetch();

export const deletePerfEvents = ({ ids }: { ids: string[] }) =>
  batchDeleteRecords({ ids, action: true, tableName: 'PerfEvents' });

const report = (rows: PerfEvent[]): Promise<void> =>
  HoneycombClient.sendHoneycombEvents(
    rows.map(({ data, dateCreated }) => ({ time: dateCreated, data: JSON.parse(data) })),
  );

/** Uploads all stored events as one batch. Rejected events stay for the next upload. */
async function sync(): Promise<void> {
  try {
    const rows = await getPerfEvents();
    if (rows.length === 0) return;
    await report(rows);
    // Runs only after the report succeeded. It deletes just the rows that were read, so events
    // stored during the upload stay for the next one.
    await deletePerfEvents({ ids: rows.map(({ id }) => id) });
  } catch (error) {
    logError('Performance events', error);
  }
}

export const PerformanceServiceRecords = { report, sync };

export function* syncPerfEventsSaga() {
  yield call(PerformanceServiceRecords.sync);
}

export function* performanceSaga() {
  // The first action uploads at once. Of those arriving during the pause, only the latest is kept
  // and handled after it: three quick actions give two uploads.
  yield throttle(UPLOAD_PAUSE_MS, PerformanceEventActions.SYNC, syncPerfEventsSaga);
}
