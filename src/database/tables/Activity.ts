/*
 * Defines the table of activities, indexed by the contact they belong to.
 */
import { defineTable, indexed, number, required, text, transactional } from '../columns';

/**
 * Differs from the file's name; hand-written SQL must use this one.
 */
export const ACTIVITY_TABLE_NAME = 'ActivitySummary';

export const ActivitySchema = defineTable(ACTIVITY_TABLE_NAME, {
  contact_id: indexed(required(text)),
  type: text,
  body: text,
  upcoming: number,
  completed: number,
  metadata: text,
  phoneNumber: transactional,
  priority: number,
  referenceId: text,
  referenceTime: text,
  status: text,
  updateTime: text,
});
