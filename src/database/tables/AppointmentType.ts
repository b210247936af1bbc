/*
 * Defines the table of bookable appointment types, looked up by the indexed appointmentTypeId; the
 * length is held in minutes.
 */
import { defineTable, indexed, number, required, text } from '../columns';

export const APPOINTMENT_TYPE_TABLE_NAME = 'AppointmentTypes';

export const AppointmentTypeSchema = defineTable(APPOINTMENT_TYPE_TABLE_NAME, {
  appointmentTypeId: indexed(required(text)),
  title: text,
  description: text,
  location: text,
  calendarId: text,
  bookingLink: text,
  durationMinutes: number,
  locationType: text,
  user: text,
});
