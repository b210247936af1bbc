import { defineTable, required, text } from '../columns';

export const BILL_TABLE_NAME = 'Bills';

export const BillSchema = defineTable(BILL_TABLE_NAME, {
  fileName: required(text),
  type: required(text),
  uri: required(text),
});
