import { mergePage } from '../database/mergePage';
import type { Merge } from '../database/merges';
import {
  batchDeleteRecord,
  getFirstRecord,
  getRecords,
  getRecordsById,
  type Id,
} from '../database/recordHelpers';
import type { TableName } from '../database/recordTypes';
import { APPOINTMENT_TABLE_NAME } from '../database/tables/Appointment';
import { APPOINTMENT_INTEGRATION_TABLE_NAME } from '../database/tables/AppointmentIntegration';
import { APPOINTMENT_TYPE_TABLE_NAME } from '../database/tables/AppointmentType';
import { logError } from '../utils/logError';
import { appointmentsMerge, appointmentTypesMerge, integrationsMerge } from './appointmentsMerge';

/**
 * With `remote` the list is the service's whole one, and rows that it lacks are removed; an empty list changes
 * nothing. A writer never rejects: the service keeps the records, and the next fetch brings them again.
 */
const writerOf =
  <Item, Name extends TableName>(merge: Merge<Item, Name>) =>
  async (items?: readonly Item[] | null, remote = false): Promise<void> => {
    if (!items?.length) return;
    try {
      await mergePage(merge, items, { missing: remote ? 'markAsDeleted' : 'keep' });
    } catch (error) {
      logError(`error storing ${merge.tableName}`, error);
    }
  };

export const createOrUpdateAppointments = writerOf(appointmentsMerge);
export const createOrUpdateAppointmentTypes = writerOf(appointmentTypesMerge);
export const createOrUpdateAppointmentIntegrations = writerOf(integrationsMerge);

export const getAppointments = () => getRecords({ tableName: APPOINTMENT_TABLE_NAME });
export const getAppointmentTypes = () => getRecords({ tableName: APPOINTMENT_TYPE_TABLE_NAME });
export const getAppointmentIntegrations = () => getRecords({ tableName: APPOINTMENT_INTEGRATION_TABLE_NAME });

export const getAppointmentTypeCount = (): Promise<number> => getAppointmentTypes().fetchCount();
export const getAppointmentIntegrationCount = (): Promise<number> =>
  getAppointmentIntegrations().fetchCount();

/** The rows whose column equals the id; without a column the row of that local id, which must exist. */
export const getAppointmentsById = async ({ id, idField }: { id: Id; idField?: string }) =>
  getRecordsById({ id, idField, tableName: APPOINTMENT_TABLE_NAME });

export async function getBookingLink(calendarId: string | null): Promise<string | null> {
  const type = await getFirstRecord({
    id: calendarId,
    idField: 'calendarId',
    tableName: APPOINTMENT_TYPE_TABLE_NAME,
  });
  return type?.bookingLink ?? null;
}

/** Destroys the rows whose column equals the id. Without `writeNow` it returns the prepared changes. */
export const deleteAppointment = (id: Id, idField?: string, writeNow = false) =>
  batchDeleteRecord({ id, idField, action: writeNow, tableName: APPOINTMENT_TABLE_NAME });
