import type { UnknownAction } from 'redux';
import { isOutcomeUnknown } from '../api/createOnce';
import type { RemoteAppointment } from '../appointments/appointmentEntries';
import { AppointmentsActions } from '../appointments/AppointmentsActions';
import { createOrUpdateAppointments, getAppointmentsById } from '../appointments/appointmentsWriter';
import { ContactActions } from '../contacts/ContactActions';
import type { ContactEntry } from '../contacts/contactEntries';
import { createOrUpdateContacts, getContactById } from '../contacts/contactsWriter';
import { TimelineActions } from '../conversations/TimelineActions';
import { findTimeline } from '../conversations/timelineLookups';
import type { TransactionalNumber } from '../formatting/transactionalNumber';
import { InvoiceActions } from '../money/InvoiceActions';
import { getInvoiceById as fetchInvoice } from '../money/invoicesApi';
import type { MoneyKind, RemoteInvoice, RemoteQuote } from '../money/moneyTypes';
import {
  createOrUpdateInvoices,
  createOrUpdateQuotes,
  getInvoiceById,
  getQuoteById,
} from '../money/moneyWriter';
import { QuoteActions } from '../money/QuoteActions';
import { getQuoteById as fetchQuote } from '../money/quotesApi';
import type { RecordRef } from '../navigation/routeParams';
import { Modals, RouteNames, Tabs, type RouteName } from '../navigation/routes';
import { dispatch } from '../state/access';
import { TaskActions } from '../tasks/TaskActions';
import { getTaskById, mergeRemoteTasks, type RemoteTask } from '../tasks/tasksWriter';
import { logError } from '../utils/logError';
import { withTimeLimit } from '../utils/timing';

/** What a notification's handler, which has checked it, or a screen hands over beside a link. */
export interface LinkPayload {
  appointment?: RemoteAppointment;
  contact?: ContactEntry;
  invoice?: RemoteInvoice;
  quote?: RemoteQuote;
  task?: RemoteTask;
  contactId?: number;
  message?: string;
  phoneNumber?: string;
  query?: string;
}

export interface LinkTarget {
  route: RouteName;
  params?: object;
}

interface StoredKind<Copy> {
  find: () => Promise<RecordRef | null | undefined>;
  store: (copies: Copy[]) => Promise<unknown>;
  /** Fetches the record itself, to replace the copy. */
  refresh: UnknownAction;
}

/** How long a link waits for the service to confirm what its push says. */
const CONFIRMATION_LIMIT_MS = 5000;

/**
 * The stored row of a record, or else a row made from the payload's copy. The refresh removes the copy if the service
 * has no such record.
 */
async function findOrStore<Copy>(copy: Copy | undefined, { find, store, refresh }: StoredKind<Copy>) {
  const stored = await find();
  if (stored) return stored;
  if (copy) await store([copy]).catch((error) => logError("Unable to store a link's record", error));
  dispatch(refresh);
  return find();
}

/**
 * The stored row of an invoice or quote, or else the service's own. Whether something was paid or accepted is not
 * believed on the word of a push, so its copy only stands in while the service can't be reached.
 */
async function findOrConfirm<Copy>(
  copy: Copy | undefined,
  { find, store, refresh, fetch }: StoredKind<Copy> & { fetch: () => Promise<unknown> },
) {
  const stored = await find();
  if (stored || !copy) {
    dispatch(refresh);
    return stored;
  }
  try {
    await withTimeLimit(fetch(), CONFIRMATION_LIMIT_MS, () => undefined);
  } catch (error) {
    logError('Unable to confirm what a push says', error);
    if (isOutcomeUnknown(error)) await store([copy]);
  }
  return find();
}

export const findContact = async (id?: number | null) =>
  id ? getContactById({ id, idField: 'contactId' }) : null;

/** The payload's contact comes from the service. Written as a local change, it would be uploaded. */
const findOrStoreContact = (id: number, { contact }: LinkPayload) =>
  findOrStore(contact, {
    find: () => findContact(id),
    store: (contacts) => createOrUpdateContacts(contacts, 'remote'),
    refresh: ContactActions.refresh(),
  });

const CONTACTS: LinkTarget = { route: RouteNames.CONTACTS };

export async function toContact(id: number, payload: LinkPayload): Promise<LinkTarget> {
  const contact = await findOrStoreContact(id, payload);
  if (contact)
    return { route: RouteNames.CONTACT_RECORD, params: { kid: contact.id, isFromPushNotification: true } };
  logError(`Cannot deep link to local contact ${id}`);
  return CONTACTS;
}

export async function toAppointment(id: string, payload: LinkPayload): Promise<LinkTarget> {
  // A client who books for the first time is not stored yet either.
  if (typeof payload.contact?.id === 'number') await findOrStoreContact(payload.contact.id, payload);
  const appointment = await findOrStore(payload.appointment, {
    find: async () => (await getAppointmentsById({ id, idField: 'appointmentId' }))[0],
    store: createOrUpdateAppointments,
    refresh: AppointmentsActions.fetch(true),
  });
  if (!appointment) return CONTACTS;
  return {
    route: RouteNames.CONTACT_APPOINTMENT_DETAILS,
    params: { id: appointment.id, isFromPushNotification: true },
  };
}

async function toMoney(
  type: MoneyKind,
  record?: RecordRef | null,
  contactId?: number | null,
): Promise<LinkTarget> {
  const contact = await findContact(contactId);
  if (!record || !contact) return CONTACTS;
  return {
    route: RouteNames.CONTACT_MONEY_DETAIL,
    params: { moneyId: record.id, contactId: contact.id, type },
  };
}

export async function toInvoice(id: number, { invoice }: LinkPayload): Promise<LinkTarget> {
  const row = await findOrConfirm(invoice, {
    find: () => getInvoiceById({ id, idField: 'invoiceId' }),
    store: createOrUpdateInvoices,
    refresh: InvoiceActions.fetchById(id),
    fetch: () => fetchInvoice(id),
  });
  return toMoney('invoice', row, invoice?.contactId);
}

export async function toQuote(id: number, { quote }: LinkPayload): Promise<LinkTarget> {
  const row = await findOrConfirm(quote, {
    find: () => getQuoteById({ id, idField: 'quoteId' }),
    store: createOrUpdateQuotes,
    refresh: QuoteActions.fetchById(id),
    fetch: () => fetchQuote(id),
  });
  return toMoney('quote', row, quote?.contactId);
}

export async function toTask(id: number, { task }: LinkPayload): Promise<LinkTarget> {
  const row = await findOrStore(task, {
    find: () => getTaskById(id),
    store: mergeRemoteTasks,
    refresh: TaskActions.refresh(),
  });
  return row ? { route: Modals.EDIT_TASK, params: { id: row.id } } : { route: Tabs.TASKS };
}

export async function toCallLog(timelineId: TransactionalNumber): Promise<LinkTarget> {
  const timeline = await findTimeline(timelineId);
  dispatch(TimelineActions.refresh());
  dispatch(TimelineActions.fetchElements(timelineId));
  return timeline
    ? { route: Modals.CONVERSATION, params: { timeline_id: timeline.id, timelineId } }
    : { route: Tabs.COMMUNICATION };
}
