/*
 * Holds the GraphQL documents for listing appointment types, appointments and integrations, for
 * reading free days and times, and for booking and canceling. Each is typed by the entry of its
 * own name in the generated documents, so a renamed constant needs a matching entry there. The
 * fragments are shared by the plain and the V2 form of a list and must be interpolated into each
 * document that spreads them.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

/**
 * A field added here is requested by both type lists.
 */
const appointmentTypeFields = gql`
  fragment AppointmentTypeFields on AppointmentType {
    id
    title
    description
    location
    calendarId
    bookingLink
    durationMinutes
    locationType
  }
`;

const integrationFields = gql`
  fragment IntegrationFields on Integration {
    id
    userId
    calendarProvider
    calendarProviderAccountId
  }
`;

export const appointmentTypeListQuery: Documents['appointmentTypeListQuery'] = gql`
  {
    appointmentTypeList {
      appointmentTypes {
        ...AppointmentTypeFields
      }
    }
  }
  ${appointmentTypeFields}
`;

/**
 * Differs from the plain list by the owner's id on each type.
 */
export const appointmentTypeListV2Query: Documents['appointmentTypeListV2Query'] = gql`
  {
    appointmentTypeListV2 {
      appointmentTypes {
        ...AppointmentTypeFields
        userId
      }
    }
  }
  ${appointmentTypeFields}
`;

/**
 * All variables are optional, and the API module passes none, so its cached read and its network
 * request refer to the same cache entry. Beyond display, some fields settle uncertain outcomes:
 * start, attendee e-mail and update time identify a booking whose response was lost, and the id
 * shows whether a cancellation went through.
 */
export const appointmentListQuery: Documents['appointmentListQuery'] = gql`
  query ($contactId: Int, $interval: String, $pageSize: Int, $startFilter: String) {
    appointmentList(
      contactId: $contactId
      interval: $interval
      pageSize: $pageSize
      startFilter: $startFilter
    ) {
      appointments {
        id
        calendarId
        contactId
        description
        summary
        location
        startDate
        endDate
        updated
        customerCancel
        customerReschedule
        attendees {
          contactId
          email
        }
      }
    }
  }
`;

export const integrationListQuery: Documents['integrationListQuery'] = gql`
  {
    integrationList {
      integrations {
        ...IntegrationFields
      }
    }
  }
  ${integrationFields}
`;

/**
 * The ids travel as one text joined by commas: users 4 and 9 become "4,9".
 */
export const integrationListV2Query: Documents['integrationListV2Query'] = gql`
  query ($userIds: String) {
    integrationListV2(userIds: $userIds) {
      integrations {
        ...IntegrationFields
      }
    }
  }
  ${integrationFields}
`;

/**
 * Days carry a flag for being free.
 */
export const availableDaysQuery: Documents['availableDaysQuery'] = gql`
  query ($start: String, $bookingLink: String, $timeZone: String) {
    availableDaysList(start: $start, bookingLink: $bookingLink, timeZone: $timeZone) {
      availableDays {
        day
        isFree
      }
    }
  }
`;

/**
 * Times have no such flag. The caller compares each start with the clock and drops slots that have
 * begun.
 */
export const availableTimesQuery: Documents['availableTimesQuery'] = gql`
  query ($start: String, $bookingLink: String, $timeZone: String) {
    availableTimesList(start: $start, bookingLink: $bookingLink, timeZone: $timeZone) {
      availableTimes {
        start
        end
      }
      duration
    }
  }
`;

/**
 * The result has no fields to select, so it brings no appointment back. The caller resolves with
 * the start time it sent.
 */
export const bookAppointmentMutation: Documents['bookAppointmentMutation'] = gql`
  mutation bookAppointment($appointment: AppointmentInput, $bookingLink: String, $calendarId: String) {
    bookAppointment(appointment: $appointment, bookingLink: $bookingLink, calendarId: $calendarId)
  }
`;

/**
 * Both variables are required here, unlike in the booking. The caller therefore looks up the
 * calendar's link first and stops if there is none.
 */
export const deleteAppointmentMutation: Documents['deleteAppointmentMutation'] = gql`
  mutation DeleteAppointment($id: String!, $bookingLink: String!) {
    deleteAppointment(id: $id, bookingLink: $bookingLink)
  }
`;
