import { requireField } from '../api/requireField';
import { VTGraphQL, type GraphQLResponse } from '../api/VTGraphQL';
import type { Schema } from '../generated/operations.generated';
import { dispatch, getState } from '../state/access';
import { SentMeanwhile } from '../sync/SentMeanwhile';
import { logError } from '../utils/logError';
import { ContactActions } from './ContactActions';
import { contactListQuery, contactsApiContactListQuery } from './contacts.graphql';
import type { ContactsCursor } from './contactsReducer';
import { deleteContactsById, getContactIds, getEditedContactIds, mergeContacts } from './contactsWriter';

/** The first page is small, so that it arrives fast; later pages grow to the last size. */
export const PAGE_SIZES = [20, 40, 80, 160, 320, 500, 1000];

const TOKEN_REPEATED =
  'nextPageToken cannot be the same as the current pageToken. Verify that the pageToken parameter is correct, and not snake_case.';

/** The phone's clock may be ahead of the service's by this much without a change being missed. */
export const OVERLAP_MS = 60 * 60_000;

type Page = { ContactListV2?: Partial<Schema['ContactPage']> | null };
type Request = { limit: number; updatedSince?: string | null; contactIds?: (number | null)[] };

/** The contacts uploaded from this device during a fetch. */
export const sentContacts = new SentMeanwhile();

const accountId = () => getState().session.account?.legacyId;

/** Requests a page by its token if the service gave one, else by offset. */
function requestPage(
  request: Request,
  { pageToken, offset, page }: ContactsCursor,
): Promise<GraphQLResponse<Page>> {
  // Skip the cache, which would only keep a second copy of all contacts.
  const fetchPolicy = 'no-cache';
  if (pageToken) {
    return VTGraphQL.query({
      query: contactsApiContactListQuery,
      variables: { ...request, pageToken },
      fetchPolicy,
    });
  }
  const variables = { ...request, offset: offset ?? 0 };
  return VTGraphQL.query({ query: contactListQuery, variables, fetchPolicy, context: { important: !page } });
}

/** The cursor after a page. */
function placeAfter(
  cursor: ContactsCursor,
  { pageInfo, totalCount }: Partial<Schema['ContactPage']>,
): ContactsCursor {
  const { hasNextPage, offset, nextPageToken = null } = pageInfo ?? {};
  const { wasRefused: _, pageToken = null, page = 0, ...fetch } = cursor;
  const isRepeated = typeof offset !== 'number' && nextPageToken === pageToken;
  if (isRepeated) logError(TOKEN_REPEATED, `${nextPageToken}, ${pageToken}`);
  return {
    ...fetch,
    hasNextPage,
    pageToken: isRepeated ? null : nextPageToken,
    offset,
    page: page + 1,
    totalCount,
  };
}

/** Whether there are more pages. A repeated cursor would cause an endless loop. */
export function goesOn(next: ContactsCursor, previous: ContactsCursor): boolean {
  if (!next.hasNextPage && !next.pageToken) return false;
  if (next.pageToken === previous.pageToken && next.offset === previous.offset) {
    throw new Error('The list of contacts does not go on');
  }
  return true;
}

/** Queues both writes together, so that an account change can only reset the tables after them. */
const mergeList = ({ contacts, deleted }: Partial<Schema['ContactPage']>, sent: ReadonlySet<number>) =>
  Promise.all([
    mergeContacts(
      (contacts ?? []).filter(({ id }) => !sent.has(id)).map((contact) => ({ ...contact, isCurrent: true })),
      'remote',
    ),
    deleted?.length && deleteContactsById({ ids: deleted, queryByContactId: true }),
  ]);

async function fetchPage(
  sent: ReadonlySet<number>,
  cursor: ContactsCursor,
  updatedSince?: string | null,
): Promise<ContactsCursor> {
  const { page = 0, wasRefused } = cursor;
  const account = accountId();
  const limit = PAGE_SIZES[Math.min(page, PAGE_SIZES.length - 1)];
  const changes = updatedSince ? { updatedSince, contactIds: await getContactIds() } : {};
  const response = await requestPage({ limit, ...changes }, cursor);
  if (accountId() !== account) throw new Error('The account was changed while its contacts came');

  if (!response.data?.ContactListV2 && page > 0) {
    // A cursor that is rejected again, as an expired one is, would block all later contacts forever.
    const pagination = wasRefused ? {} : { ...cursor, wasRefused: true };
    dispatch({ type: ContactActions.UPDATE_PAGINATION, pagination });
  }
  const list = requireField(response, 'ContactListV2');
  await mergeList(list, sent);
  // Only the first page has the count. Since then, deletions on this phone may have lowered it.
  const totalCount = page > 0 ? getState().contacts.sync.remoteCount : list.totalCount;
  const pagination = placeAfter(cursor, { ...list, totalCount });
  if (accountId() === account) dispatch({ type: ContactActions.UPDATE_PAGINATION, pagination });
  return pagination;
}

/**
 * Merges the contacts that changed since a time, apart from the regular fetch and its cursor. It goes on to the last
 * page unless it finds what it was asked for.
 */
export async function fetchChangesSince(
  updatedSince: string,
  isFound: () => boolean = () => false,
): Promise<void> {
  const fetchNext = (cursor: ContactsCursor) =>
    sentContacts.during(async (sent) => {
      // All ids of a large account would take longer than the upload. The regular fetch sends them.
      const request = { limit: PAGE_SIZES.at(-1)!, updatedSince, contactIds: await getEditedContactIds() };
      const list = requireField(await requestPage(request, cursor), 'ContactListV2');
      await mergeList(list, sent);
      return placeAfter(cursor, list);
    });
  let [place, next]: ContactsCursor[] = [{}, {}];
  do {
    place = next;
    next = await fetchNext(place);
  } while (!isFound() && goesOn(next, place));
}

/**
 * Fetches and merges one page, and returns the next cursor. The cursor is stored after the page, so an app killed in
 * between fetches the page again and never skips it.
 */
export const getRemoteContacts = (
  updatedSince?: string | null,
  cursor: ContactsCursor = {},
): Promise<ContactsCursor> => sentContacts.during((sent) => fetchPage(sent, cursor, updatedSince));
