/*
 * Defines the table of calendar integrations; only integrationId is required, and it is indexed
 * for lookups.
 */
import { defineTable, indexed, required, text } from '../columns';

export const APPOINTMENT_INTEGRATION_TABLE_NAME = 'AppointmentIntegrations';

export const AppointmentIntegrationSchema = defineTable(APPOINTMENT_INTEGRATION_TABLE_NAME, {
  integrationId: indexed(required(text)),
  calendarProvider: text,
  calendarProviderAccountId: text,
  user: text,
});
