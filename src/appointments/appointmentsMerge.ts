/*
 * Tells the database merge how the service's appointments, types and integrations become rows: the
 * key that matches a remote item to a stored row, the columns to write and the parent row to link.
 * Appointments hang on a contact and skip the write when nothing has changed; types and
 * integrations share the `owner` link to a user.
 */
import type { Merge } from '../database/merges';
import { APPOINTMENT_TABLE_NAME } from '../database/tables/Appointment';
import { APPOINTMENT_INTEGRATION_TABLE_NAME } from '../database/tables/AppointmentIntegration';
import { APPOINTMENT_TYPE_TABLE_NAME } from '../database/tables/AppointmentType';
import { CONTACT_TABLE_NAME } from '../database/tables/Contact';
import { USER_TABLE_NAME } from '../database/tables/Users';
import type { RemoteAppointment, RemoteAppointmentType, RemoteIntegration } from './appointmentEntries';

/**
 * 0 stands for no contact: '42' gives 42, while null, undefined and text without leading digits
 * give NaN and so 0.
 */
const contactIdOf = ({ contactId }: RemoteAppointment): number => Number.parseInt(String(contactId), 10) || 0;

/**
 * Absent fields become null, since the comparison in `appointmentsMerge` is strict and undefined
 * would never equal a stored null.
 */
const appointmentColumns = (appointment: RemoteAppointment) => ({
  appointmentId: appointment.id,
  calendarId: appointment.calendarId ?? null,
  customerCancel: appointment.customerCancel ?? null,
  customerReschedule: appointment.customerReschedule ?? null,
  description: appointment.description ?? null,
  email: appointment.attendees?.[0]?.email ?? null,
  endDate: appointment.endDate ?? null,
  isOrvaAppointment: appointment.attendees?.some(({ contactId }) => Number(contactId) > 0) ?? null,
  location: appointment.location ?? null,
  softContactId: contactIdOf(appointment),
  startDate: appointment.startDate ?? null,
  summary: appointment.summary ?? null,
  updated: appointment.updated ?? null,
});

export const appointmentsMerge: Merge<RemoteAppointment, 'Appointments'> = {
  tableName: APPOINTMENT_TABLE_NAME,
  idField: 'appointmentId',
  keyOf: ({ id }) => id,
  // Every fetch brings the whole list, of which little has changed.
  values: (appointment, stored) => {
    const columns = appointmentColumns(appointment);
    // A row without its contact link counts as changed while `softContactId` is set. With 42 there
    // and the contact not yet stored, the next fetch tries the link again although all columns are
    // equal.
    const isUnchanged =
      stored !== null &&
      Boolean(stored.contact.id || !columns.softContactId) &&
      Object.entries(columns).every(([column, value]) => stored._getRaw(column) === value);
    return isUnchanged ? null : columns;
  },
  parents: [{ tableName: CONTACT_TABLE_NAME, idField: 'contactId', column: 'contact_id', idOf: contactIdOf }],
};

/** The service names an owner by the user's `casId`. Until the users are stored, a placeholder stands in. */
const owner = {
  tableName: USER_TABLE_NAME,
  idField: 'casId',
  column: 'user',
  // '7' gives 7; null, 0 and text that is no number give null, which means no owner.
  idOf: ({ userId }: { userId?: number | string | null }) => Number(userId) || null,
  whenNone: 'clear',
  whenMissing: (userId: number) => ({ userId }),
} as const;

export const appointmentTypesMerge: Merge<RemoteAppointmentType, 'AppointmentTypes'> = {
  tableName: APPOINTMENT_TYPE_TABLE_NAME,
  idField: 'appointmentTypeId',
  keyOf: ({ id }) => id,
  // `userId` is kept out of the columns because the `owner` parent turns it into a link.
  values: ({ id, userId: _userId, ...columns }) => ({ ...columns, appointmentTypeId: id }),
  parents: [owner],
};

export const integrationsMerge: Merge<RemoteIntegration, 'AppointmentIntegrations'> = {
  tableName: APPOINTMENT_INTEGRATION_TABLE_NAME,
  idField: 'integrationId',
  keyOf: ({ id }) => id,
  values: ({ id, userId: _userId, ...columns }) => ({ ...columns, integrationId: id }),
  parents: [owner],
};
