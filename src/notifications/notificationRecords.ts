/*
 * Turns the loosely typed fields of a push payload into task, appointment, contact, quote and
 * invoice records. Values from the payload pass through the payloadFields readers, so one of the
 * wrong type becomes undefined instead of raising an error, and a half-broken payload still gives
 * a record. Quotes and invoices share one base, and their status comes from the caller, not from
 * the payload.
 */
import { getSummaryTitleWithDuration } from '../appointments/appointmentHelpers';
import type { ContactEntry } from '../contacts/contactEntries';
import { formatCurrency } from '../formatting/currency';
import type { RemoteInvoice, RemoteQuote } from '../money/moneyTypes';
import { asAmount, asDate, asId, asList, asText, type Fields } from './payloadFields';

// The copies of records that pushes carry. They stand in until the record itself has been fetched.

export const transformTaskNotificationToTask = (task: Fields) => ({
  id: asId(task.id),
  title: asText(task.title),
  description: asText(task.description),
  dueDate: asDate(task.due_date),
});

export function transformAppointmentNotificationToAppointment(appointment: Fields) {
  // asList drops entries that are not objects, so [null, { email: 'a' }] yields the second one
  // here.
  const attendee = asList(appointment.attendees)?.[0];
  const period = { startDate: asDate(appointment.start), endDate: asDate(appointment.end) };
  // A text id stays as it is and the number 5003 becomes '5003'. The result has exactly one
  // attendee even for an empty list, then with an undefined email.
  return {
    ...period,
    id: asText(appointment.id) ?? asId(appointment.id)?.toString(),
    attendees: [{ email: asText(attendee?.email) }],
    contactId: asId(attendee?.contactId),
    description: asText(appointment.description),
    location: asText(appointment.location),
    summary: getSummaryTitleWithDuration({ ...period, summary: asText(appointment.summary) }),
  };
}

export function transformAppointmentAttendeeToContact(attendee: Fields): ContactEntry {
  const email = asText(attendee.email);
  return {
    id: asId(attendee.contactId),
    givenName: asText(attendee.displayName),
    emailAddresses: email ? [{ email, field: 'EMAIL1' }] : undefined,
  };
}

export const transformLeadNotificationToContact = (lead: Fields): ContactEntry => ({
  id: asId(lead.id),
  givenName: asText(lead.givenName),
  familyName: asText(lead.familyName),
  emailAddresses: asList(lead.emailAddresses)?.map(({ email, field }) => ({
    email: asText(email),
    field: asText(field),
  })),
  phoneNumbers: asList(lead.phoneNumbers)?.map(({ number, field, type }) => ({
    number: asText(number),
    field: asText(field),
    type: asText(type),
  })),
});

/**
 * The formatted total doubles as the title. A total sent as text, such as '5', is not converted
 * and ends up undefined.
 */
const toMoneyRecord = ({ id, contactId, total }: Fields, status: string) => ({
  id: asId(id),
  contactId: asId(contactId),
  title: formatCurrency(asAmount(total)),
  total: asAmount(total),
  status,
});

/**
 * Unlike an invoice's dueDate, a missing or unreadable sentDate becomes an empty text, not
 * undefined.
 */
export const transformQuoteNotificationToQuote = (quote: Fields, status: string): RemoteQuote => ({
  ...toMoneyRecord(quote, status),
  quoteDate: asDate(quote.sentDate) ?? '',
});

export const transformInvoiceNotificationToInvoice = (invoice: Fields, status: string): RemoteInvoice => ({
  ...toMoneyRecord(invoice, status),
  dueDate: asDate(invoice.dueDate),
  totalDue: asAmount(invoice.totalDue),
  items: [],
  payments: [],
});
