/*
 * Fetches conversations and their elements from the GraphQL service into the local database, and
 * deletes them in both places. Each fetch bypasses Apollo's cache, takes its field out of the
 * response and stores the records before it returns. A caller that receives a cursor can therefore
 * save it, since the rows it covers are written. Deletions go to the service first, and local rows
 * follow only when it has accepted.
 */
import { requireField } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { deleteCallLogs } from '../calling/callLogGql';
import { getState } from '../state/access';
import { deleteRemoteConversation, deleteRemoteConversations } from './conversationDeleteMutations';
import { createOrUpdateTimelineElements, getLatestTimelineElementCreateTime } from './TimelineElementsTable';
import { starredElementsQuery, timelineElementsQuery, timelineListQuery } from './timelines.graphql';
import {
  createOrUpdateTimelines,
  deleteMessages,
  deleteTimelines as deleteStoredTimelines,
} from './TimelinesTable';
import type { ElementRecord, TimelineId, TimelineRecord } from './timelineTypes';

const PAGE_SIZE = 100;

/** These queries reject when the request fails or its records can't be stored, so that no cursor moves past them. */
export async function getRemoteTimelines(updatedSince?: string): Promise<TimelineRecord[]> {
  // Without a cursor the whole list is asked for, minus deleted conversations. With one, deleted
  // conversations are included, because that is how the merge learns which stored rows to remove.
  const variables = { updatedSince, excludeDeleted: !updatedSince };
  const response = await VTGraphQL.query({ query: timelineListQuery, variables, fetchPolicy: 'no-cache' });
  const timelines = requireField(response, 'timelines');
  await createOrUpdateTimelines(timelines);
  return timelines;
}

export async function getRemoteTimelineWithElements(
  timelineId: TimelineId | null | undefined,
  updatedSince?: string,
  { pageToken }: { pageToken?: string } = {},
) {
  if (!timelineId) return null;
  // Only a fetch without a cursor is paged. fetchNewElements ignores the page token, so a limit on
  // an incremental fetch would let its cursor pass over changes that were never received.
  const variables = {
    phoneNumber: timelineId,
    updatedSince,
    pageToken,
    limit: updatedSince ? undefined : PAGE_SIZE,
  };
  const response = await VTGraphQL.query({
    query: timelineElementsQuery,
    variables,
    fetchPolicy: 'no-cache',
  });
  // Null without an error: the service has no conversation with these numbers yet.
  if (response.data?.timelineElements === null && !('statusCode' in response)) return null;
  const timeline = requireField(response, 'timelineElements');
  await createOrUpdateTimelines([timeline]);
  return { timeline, pageToken: timeline.nextPageToken };
}

/** Fetches what changed since the conversation's cursor, and returns the next cursor. */
export async function fetchNewElements(timelineId: TimelineId): Promise<string | undefined> {
  // The saved cursor comes first. After a reset it is gone, and the newest stored element's time
  // takes its place.
  const since =
    getState().timelines.sync.elements?.[timelineId]?.lastUpdated ??
    (await getLatestTimelineElementCreateTime(timelineId));
  const timeline = (await getRemoteTimelineWithElements(timelineId, since))?.timeline;
  // With since at 10:00 and a last element of 10:05, this returns 10:05 if elements came back. An
  // empty list or a null timeline leaves the cursor at 10:00.
  return (timeline?.elements?.length && timeline.lastElement?.createTime) || since;
}

export async function getStarredElements(timelineId: TimelineId): Promise<ElementRecord[]> {
  const response = await VTGraphQL.query({
    query: starredElementsQuery,
    variables: { timelineId },
    fetchPolicy: 'no-cache',
  });
  const elements = requireField(response, 'starredElements');
  await createOrUpdateTimelineElements(timelineId, elements);
  return elements;
}

export async function deleteTimeline(timelineId: TimelineId): Promise<void> {
  await deleteRemoteConversation(timelineId);
  try {
    await deleteCallLogs(timelineId);
  } catch (error) {
    // The service has already dropped the conversation, so its messages go even though the call
    // logs failed. Rethrowing skips the removal below and lets the caller report the failure.
    await deleteMessages(timelineId);
    throw error;
  }
  await deleteStoredTimelines({ ids: [timelineId], queryByTimelineId: true });
}

export async function deleteTimelines(timelineIds: TimelineId[]): Promise<void> {
  if (timelineIds.length === 0) return;
  await deleteRemoteConversations(timelineIds);
  await deleteStoredTimelines({ ids: timelineIds, queryByTimelineId: true });
  // One rejection rejects the whole call, but the other deletions already started keep running.
  await Promise.all(timelineIds.map(deleteCallLogs));
}
