import { defineTable, required, text } from '../columns';

export const BLOCKED_NUMBER_TABLE_NAME = 'BlockedNumbers';

export const BlockedNumberSchema = defineTable(BLOCKED_NUMBER_TABLE_NAME, {
  phoneNumber: required(text),
});
