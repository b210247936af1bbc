/*
 * Keeps components up to date with the stored appointment types and with the contact behind an
 * appointment. Each hook memoizes its observable and passes it to a shared subscription hook, with
 * a constant empty value until data arrives. The contact's stream is also exported by itself, for
 * use outside a component.
 */
import { useMemo } from 'react';
import { combineLatest, map, of, switchMap } from 'rxjs';
import type { AppointmentType } from '../database/models/AppointmentType';
import type { Contact } from '../database/models/Contact';
import type { EmailAddress } from '../database/models/EmailAddress';
import type { PhoneNumber } from '../database/models/PhoneNumber';
import { nullOnErrorPipe } from '../database/queryPipes';
import { useObservable, type Observed } from '../database/useObservable';
import { getCollection } from '../database/recordHelpers';
import { CONTACT_TABLE_NAME } from '../database/tables/Contact';
import { getAppointmentTypes } from './appointmentsWriter';

/**
 * A change in one of these columns makes the list emit again. A column that a screen newly shows
 * belongs here too, or its edits may go unnoticed.
 */
const SHOWN_COLUMNS = ['title', 'location', 'locationType', 'bookingLink', 'durationMinutes'];
/**
 * One shared array keeps the reference stable between renders while nothing has been read.
 */
const NO_TYPES: AppointmentType[] = [];

/**
 * Compares the service's id, not the row's: of the ids 7, 7 and 9, the first and third rows stay.
 */
const isFirstOfItsId = (type: AppointmentType, index: number, types: AppointmentType[]) =>
  types.findIndex(({ appointmentTypeId }) => appointmentTypeId === type.appointmentTypeId) === index;

/** The account's appointment types in table order, each once. */
export function useObservedAppointmentTypes(): Observed<AppointmentType[]> {
  const source = useMemo(
    () =>
      getAppointmentTypes()
        .observeWithColumns(SHOWN_COLUMNS)
        .pipe(map((types) => types.filter(isFirstOfItsId))),
    [],
  );
  return useObservable(source);
}

/** The same, and empty until they have been read. */
export const useAppointmentTypes = (): AppointmentType[] => useObservedAppointmentTypes().value ?? NO_TYPES;

/** The contact of an appointment, with their phone numbers and e-mail addresses. */
export interface Invitee {
  /**
   * Null without a local id, and the lists are then empty.
   */
  contact: Contact | null;
  emailAddresses: EmailAddress[];
  phoneNumbers: PhoneNumber[];
}

const NOBODY: Invitee = { contact: null, emailAddresses: [], phoneNumbers: [] };

/**
 * Each new contact value replaces the subscriptions to the previous one's lists. The combined
 * value appears only when both lists have been read, so a contact is never emitted with lists
 * still pending.
 */
export const observeInvitee = (localId?: string | null) =>
  (localId ? getCollection(CONTACT_TABLE_NAME).findAndObserve(localId).pipe(nullOnErrorPipe) : of(null)).pipe(
    switchMap((contact) =>
      contact
        ? combineLatest({
            contact: of(contact),
            emailAddresses: contact.emailAddresses.observe(),
            phoneNumbers: contact.phoneNumbers.observe(),
          })
        : of(NOBODY),
    ),
  );

export function useInvitee(localId?: string | null): Invitee {
  // A different id builds a new source; the same id keeps the current one across renders.
  const source = useMemo(() => observeInvitee(localId), [localId]);
  return useObservable<Invitee>(source).value ?? NOBODY;
}
