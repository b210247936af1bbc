import { defineTable, required, text } from '../columns';

export const BILL_TABLE_NAME = 'Bills';

/** Part of the schema; nothing reads or writes it. */
export const BillSchema = defineTable(BILL_TABLE_NAME, {
  fileName: required(text),
  type: required(text),
  uri: required(text),
});
