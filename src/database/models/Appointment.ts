import { Q } from '@nozbe/watermelondb';
import { map, of, type Observable } from 'rxjs';
import { keep, recordModel } from '../recordModel';
import { AppointmentSchema } from '../tables/Appointment';
import { APPOINTMENT_TYPE_TABLE_NAME } from '../tables/AppointmentType';
import type { AppointmentType } from './AppointmentType';

/** A booking's summary is "Cake tasting | 60 minutes", and its type's title "Cake tasting with Maya Lindqvist". */
export const getTypeName = (summary: string): string => summary.split('|')[0].trim();

export class Appointment extends recordModel(AppointmentSchema, {
  belongsTo: { Contacts: 'contact_id' },
  relations: { contact: 'Contacts' },
}) {
  /** The type that the appointment was booked from: the first part of the summary begins the type's title. */
  get appointmentType(): Observable<AppointmentType | null> {
    return keep(this, 'appointmentType', () => {
      if (!this.summary) return of(null);
      const name = Q.sanitizeLikeString(getTypeName(this.summary));
      return this.collections
        .get<AppointmentType>(APPOINTMENT_TYPE_TABLE_NAME)
        .query(Q.where('title', Q.like(`%${name} with%`)))
        .observe()
        .pipe(map(([first]) => first ?? null));
    });
  }
}
