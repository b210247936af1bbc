/*
 * Defines the table of emails, each with a required contact_id and numeric emailId. The sent,
 * received, opened and clicked dates are text.
 */
import { defineTable, number, required, text } from '../columns';

export const EMAIL_TABLE_NAME = 'Emails';

export const EmailSchema = defineTable(EMAIL_TABLE_NAME, {
  clickedDate: text,
  emailId: required(number),
  headers: text,
  htmlContent: text,
  openedDate: text,
  plainContent: text,
  receivedDate: text,
  sentDate: text,
  sentFromAddress: text,
  sentToAddress: text,
  subject: text,
  contact_id: required(text),
});
