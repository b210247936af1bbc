/*
 * Lists, writes, deletes and streams an account's contacts, all held in one map keyed by id.
 * Paging filters that map by change time and cuts a slice from it. A write checks the editor,
 * resolves the company, stores the contact and its custom values, and then emits an event that
 * contactWrites passes on to subscribers.
 */
import { on } from 'node:events';
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { OperationError, userIdOf, type Context } from '../../context.ts';
import { writeEntry } from '../../writeEntry.ts';

type Contact = Schema['Contact'];
type PageArguments = {
  limit?: number | null;
  offset?: number | null;
  pageToken?: string | null;
  updatedSince?: string | null;
  contactIds?: (number | null)[] | null;
};

const MAX_PAGE = 1000;

/** A page token names the last contact handed out, so that writes in between neither skip nor repeat one. */
const tokenAfter = ({ id }: Contact): string => Buffer.from(String(id)).toString('base64url');

/**
 * A token takes precedence over an offset. After id 1020 the page starts at the first larger id,
 * even if 1020 has since been deleted. This relies on the map holding ids in ascending order;
 * rewriting a contact keeps its place. When no larger id is left, the start is the list's length
 * and the page is empty.
 */
function startOf(changed: Contact[], { offset, pageToken }: PageArguments): number {
  if (!pageToken) return Math.max(0, offset ?? 0);
  const last = Number(Buffer.from(pageToken, 'base64url').toString());
  if (!Number.isInteger(last)) throw new OperationError(400, 'The page token is not valid');
  const next = changed.findIndex(({ id }) => id > last);
  return next === -1 ? changed.length : next;
}

function contactPage(asked: PageArguments, { account }: Context): Schema['ContactPage'] {
  const { contacts: stored } = account();
  const since = asked.updatedSince ? Date.parse(asked.updatedSince) : null;
  // The comparison is strict, and a contact without a valid lastUpdated is left out once a date is
  // given.
  const changed = [...stored.values()].filter(
    ({ lastUpdated }) => since === null || Date.parse(lastUpdated ?? '') > since,
  );
  const start = startOf(changed, asked);
  // The limit defaults to 20 and is kept between 1 and 1000: 0 becomes 1 and 5000 becomes 1000.
  const end = start + Math.min(Math.max(asked.limit ?? 20, 1), MAX_PAGE);
  const contacts = changed.slice(start, end);
  const last = contacts.at(-1);
  const hasNextPage = end < changed.length;
  // The total counts all stored contacts, not just the changed ones. Deletions are found by
  // comparison: of the ids the client names, those no longer stored are returned.
  return {
    count: contacts.length,
    totalCount: stored.size,
    contacts,
    deleted: (asked.contactIds ?? []).filter((id): id is number => id !== null && !stored.has(id)),
    pageInfo: { offset: end, hasNextPage, nextPageToken: hasNextPage && last ? tokenAfter(last) : null },
  };
}

/** A company that the client knows only by its name is looked up, and created when there is none. */
function companyOf(
  { company }: Schema['ContactInput'],
  { account, state }: Context,
): Schema['Company'] | null | undefined {
  // A company with an id, or without a name, is passed through as given.
  if (!company?.companyName || company.id) return company;
  const { companies } = account();
  return (
    companies.find(({ companyName }) => companyName === company.companyName) ??
    writeEntry(companies, company, state)
  );
}

/** Users without the right to edit all contacts may edit their own and those of nobody. */
function checkEditor({ userId }: Contact, { user }: Context): void {
  if (user.role !== 'ADMIN' && userId && userId !== userIdOf(user))
    throw new OperationError(403, 'The contact belongs to another user');
}

function writeContact({ contact }: { contact: Schema['ContactInput'] }, context: Context): Contact {
  const { account, state, user } = context;
  const { contacts, customValues, writes } = account();
  const now = new Date().toISOString();
  const stored = contact.id ? contacts.get(contact.id) : undefined;
  if (contact.id && !stored) throw new OperationError(404, 'There is no such contact');
  // The check comes before companyOf, so that a refused edit does not create a company.
  if (stored) checkEditor(stored, context);
  const { customFields, ...given } = contact;
  const owner = contact.userId ?? stored?.userId ?? userIdOf(user);
  // Later spreads win: given fields replace stored ones, and an explicit null clears a field. The
  // id, owner and dates come last, so the input cannot set lastUpdated.
  const written: Contact = {
    ...stored,
    ...given,
    ...(contact.company && { company: companyOf(contact, context) }),
    id: stored?.id ?? (state.lastId += 1),
    userId: owner,
    ownerId: owner,
    dateCreated: stored?.dateCreated ?? contact.dateCreated ?? now,
    lastUpdated: now,
  };
  contacts.set(written.id, written);
  // The given custom fields replace the contact's whole set, so values left out are dropped.
  // Without customFields the old set stays.
  if (customFields)
    customValues.set(
      written.id,
      new Map(customFields.map(({ customFieldId, value }) => [customFieldId ?? 0, value ?? ''])),
    );
  // Emitting is synchronous and comes after the map is updated, so a listener that reads the
  // account finds the new contact.
  writes.emit('contact', written);
  return written;
}

async function* contactWrites({ account }: Context): AsyncGenerator<{ contactUpdated: Contact }> {
  // Each event arrives as an array of its arguments, hence the destructuring. Listening begins
  // when the generator is first advanced; earlier writes are not replayed.
  for await (const [contact] of on(account().writes, 'contact')) yield { contactUpdated: contact as Contact };
}

export const contactOperations = {
  ContactListV2: contactPage,
  updateOrCreateContactV2: writeContact,
  deleteContacts: (
    { contactIds }: { contactIds?: (number | null)[] | null },
    { account, user }: Context,
  ): boolean => {
    if (user.role !== 'ADMIN') throw new OperationError(403, 'The user may not delete contacts');
    // Ids that are not stored are ignored, and the result is still true.
    for (const id of contactIds ?? []) if (id !== null) account().contacts.delete(id);
    return true;
  },
  contactUpdated: (_: unknown, context: Context) => contactWrites(context),
};
