/*
 * Changes conversations both in the local tables and at the service: read state, unread messages
 * and names. Local changes are made without waiting for the response, and errors reach the caller.
 * Only a rename takes its local change back here.
 */
import { PendingChanges } from '../api/PendingChanges';
import { requireNoErrors } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import type { Schema } from '../generated/operations.generated';
import { findTimeline } from './timelineLookups';
import { updateConversationMutation, updateSmsMessageMutation } from './timelines.graphql';
import { markStoredRead, updateReadTime, updateTimeline } from './TimelinesTable';
import type { TimelineId } from './timelineTypes';

export async function markMessageUnread(
  timelineId: TimelineId,
  twilioSid: string,
  isLastIncoming = false,
): Promise<void> {
  const variables = { phoneNumber: timelineId, twilioSid, meta: { unread: true } };
  // The row changes while the request runs. `markUnread` restores the former count and read time
  // if the service refuses.
  const [, response] = await Promise.all([
    updateReadTime(timelineId, twilioSid, isLastIncoming),
    VTGraphQL.mutate({ mutation: updateSmsMessageMutation, variables }),
  ]);
  requireNoErrors(response);
}

async function updateConversation(phoneNumber: TimelineId, meta: Schema['ConversationMeta']): Promise<void> {
  requireNoErrors(
    await VTGraphQL.mutate({ mutation: updateConversationMutation, variables: { phoneNumber, meta } }),
  );
}

export async function markTimelineRead(timelineId: TimelineId, shouldUpdateLocal = true): Promise<void> {
  if (shouldUpdateLocal) await markStoredRead(timelineId, Date.now());
  await updateConversation(timelineId, { unreadCount: 0 });
}

const renamings = new PendingChanges();

/** The names that the service has, of the conversations that are being renamed. */
const savedNames = new Map<TimelineId, string>();

/** Shows the name at once, and takes it back if the service refuses it. */
export async function updateConversationName(timelineId: TimelineId, name: string): Promise<void> {
  const former = (await findTimeline(timelineId))?.name ?? '';
  await updateTimeline(timelineId, { name, readTime: Date.now() });
  // Only the first of overlapping renames records the former name, since a later one would find an
  // unconfirmed name in the row. From A to B to C, with B accepted and C refused, the row returns
  // to B; with both refused, to A.
  if (!savedNames.has(timelineId)) savedNames.set(timelineId, former);
  const { error, isLast } = await renamings.save(() => updateConversation(timelineId, { name }));
  // Read before the map is cleared, as the rollback below needs it.
  const saved = savedNames.get(timelineId);
  if (isLast) savedNames.clear();
  else if (!error) savedNames.set(timelineId, name);
  if (!error) return;
  // Another name was chosen or fetched meanwhile unless the refused one still stands.
  if ((await findTimeline(timelineId))?.name === name) await updateTimeline(timelineId, { name: saved });
  throw error;
}
