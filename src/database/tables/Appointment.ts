/*
 * Defines the table of appointments, indexed by appointmentId.
 */
import { defineTable, flag, indexed, number, required, text } from '../columns';

export const APPOINTMENT_TABLE_NAME = 'Appointments';

/**
 * Both contact_id and softContactId are required, but the first is text and the second a number.
 */
export const AppointmentSchema = defineTable(APPOINTMENT_TABLE_NAME, {
  appointmentId: indexed(required(text)),
  contact_id: required(text),
  calendarId: text,
  email: text,
  description: text,
  summary: text,
  location: text,
  updated: text,
  softContactId: required(number),
  startDate: text,
  endDate: text,
  customerCancel: text,
  customerReschedule: text,
  isOrvaAppointment: flag,
});
