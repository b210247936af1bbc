/*
 * Declares quotes, where the contact id is required text while the quote's own id is an indexed,
 * required number.
 */
import { defineTable, indexed, number, required, text } from '../columns';

export const QUOTE_TABLE_NAME = 'Quotes';

export const QuoteSchema = defineTable(QUOTE_TABLE_NAME, {
  quoteId: indexed(required(number)),
  contact_id: required(text),
  dateCreated: text,
  lastUpdated: text,
  notes: text,
  quoteDate: text,
  status: text,
  terms: text,
  title: text,
  total: number,
});
