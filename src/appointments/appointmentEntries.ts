import type { Schema } from '../generated/operations.generated';

export type RemoteAppointment = Partial<Omit<Schema['Appointment'], 'contactId'>> & {
  /** A push message carries it as text. */
  contactId?: number | string | null;
};

type Owned<Entry> = Partial<Omit<Entry, 'userId'>> & { userId?: number | string | null };
export type RemoteAppointmentType = Owned<Schema['AppointmentType']>;
export type RemoteIntegration = Owned<Schema['Integration']>;

export type AppointmentInput = Schema['AppointmentInput'];

export interface CanceledAppointment {
  /** The local id. */
  id: string;
  appointmentId: string;
  calendarId: string | null;
  /** The service's id of the contact. */
  contactId?: number | null;
}

/** A bookable time, with the service's date-time texts. */
export interface Slot {
  start: string;
  end: string;
  isFree: boolean;
}
