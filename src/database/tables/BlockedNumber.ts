/*
 * Defines the table of blocked numbers, whose single column is required.
 */
import { defineTable, required, transactional } from '../columns';

export const BLOCKED_NUMBER_TABLE_NAME = 'BlockedNumbers';

export const BlockedNumberSchema = defineTable(BLOCKED_NUMBER_TABLE_NAME, {
  phoneNumber: required(transactional),
});
