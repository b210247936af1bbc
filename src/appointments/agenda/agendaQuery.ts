import equal from 'fast-deep-equal';
import { useEffect, useState } from 'react';
import { watchTable } from '../../database/liveQuery';
import { selectRows } from '../../database/selectRows';
import { APPOINTMENT_TABLE_NAME } from '../../database/tables/Appointment';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';

/** An appointment with the names of its contact, as one plain row. */
export interface AgendaAppointment {
  id: string;
  appointmentId: string;
  calendarId: string | null;
  softContactId: number;
  customerReschedule: string | null;
  email: string | null;
  summary: string | null;
  location: string | null;
  startDate: string;
  endDate: string | null;
  /** The contact's local id; null if the contact is not stored. */
  contactId: string | null;
  givenName: string | null;
  middleName: string | null;
  familyName: string | null;
  cache_emailAddress: string | null;
}

const SQL = `
  select a."id", a."appointmentId", a."calendarId", a."softContactId", a."customerReschedule", a."email", a."summary",
    a."location", a."startDate", a."endDate",
    c."id" as "contactId", c."givenName", c."middleName", c."familyName", c."cache_emailAddress"
  from "${APPOINTMENT_TABLE_NAME}" as a
  left join "${CONTACT_TABLE_NAME}" as c on c."id" = a."contact_id" and c."_status" is not 'deleted'
  where a."_status" is not 'deleted' and a."startDate" is not null
  order by a."startDate", a.rowid`;

const readAgenda = () => selectRows<AgendaAppointment>(APPOINTMENT_TABLE_NAME, SQL);

/**
 * All appointments in start order; undefined until they are read. One joined query serves the whole list, so that a
 * row that scrolls into view has nothing to load.
 */
export function useAgendaAppointments(): AgendaAppointment[] | undefined {
  const [appointments, setAppointments] = useState<AgendaAppointment[]>();
  useEffect(
    () =>
      watchTable([APPOINTMENT_TABLE_NAME, CONTACT_TABLE_NAME], readAgenda, (rows) =>
        setAppointments((before) => (equal(before, rows) ? before : rows)),
      ),
    [],
  );
  return appointments;
}
