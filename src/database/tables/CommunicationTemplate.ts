/*
 * Defines the table of message templates. No column is required, so readers must allow for null
 * even in templateId.
 */
import { defineTable, text } from '../columns';

export const COMMUNICATION_TEMPLATE_TABLE_NAME = 'CommunicationTemplates';

export const CommunicationTemplateSchema = defineTable(COMMUNICATION_TEMPLATE_TABLE_NAME, {
  templateId: text,
  mediaType: text,
  templateKind: text,
  title: text,
  subject: text,
  content: text,
  updatedOn: text,
  createdOn: text,
});
