/*
 * Declares events whose JSON data and two dates are required, with a flag for their sync state.
 */
import { defineTable, flag, required, text } from '../columns';

export const PERF_EVENT_TABLE_NAME = 'PerfEvents';

export const PerfEventSchema = defineTable(PERF_EVENT_TABLE_NAME, {
  // JSON text.
  data: required(text),
  isSynced: flag,
  dateCreated: required(text),
  lastUpdated: required(text),
});
