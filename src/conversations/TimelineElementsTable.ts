import { Q } from '@nozbe/watermelondb';
import type { Clause } from '@nozbe/watermelondb/QueryDescription';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import type { TimelineElement } from '../database/models/TimelineElement';
import { getContentType } from '../device/mediaContentType';
import { randomUuid } from '../host/digest';
import { logError } from '../utils/logError';
import { participantsOf } from './participants';
import { parseElement } from './storedJson';
import {
  findElement,
  findTimeline,
  IS_OPTIMISTIC,
  isOptimistic,
  queryElements,
  queryTimelines,
  readStaleRows,
} from './timelineLookups';
import { mergeTimelines, writeBatch } from './timelinesMerge';
import type {
  ElementRecord,
  ElementRow,
  MediaEntry,
  MessageInput,
  SendStatus,
  TimelineId,
  TimelineParticipant,
  TimelineRecord,
} from './timelineTypes';

export { getTimelineElementsBatch, transformTimelineElement } from './timelinesMerge';

const KEPT_ELEMENTS = 100;

export const VCARD_TYPE = 'text/vcard';

/** What a conversation is created from when its first elements are written. */
const recordFor = (
  timelineId: TimelineId,
  elements: ElementRecord[],
  participants?: TimelineParticipant[] | null,
): TimelineRecord => ({
  id: timelineId,
  elements,
  participants: participants ?? participantsOf(timelineId),
  updateTime: elements[0].updateTime,
});

/** Merges elements into a conversation, which is created if it is missing. Rejects if they could not be stored. */
export async function createOrUpdateTimelineElements(
  timelineId: TimelineId,
  elements?: ElementRecord[] | null,
  participants?: TimelineParticipant[] | null,
): Promise<void> {
  if (elements?.length)
    await mergeTimelines([recordFor(timelineId, elements, participants)], { keepsStoredFields: true });
}

export async function getTimelineElementsById({
  id,
  idField,
}: {
  id?: string | null;
  idField?: string | null;
}): Promise<TimelineElement[] | null> {
  if (!id) return null;
  try {
    return await queryElements(Q.where(idField || 'id', id), Q.sortBy('createTime', Q.asc));
  } catch (error) {
    logError('Unable to read conversation elements', error);
    return null;
  }
}

async function readLatest(timelineId: TimelineId, ...conditions: Clause[]): Promise<ElementRow | null> {
  const timeline = await findTimeline(timelineId);
  if (!timeline) return null;
  const [row] = await queryElements(
    Q.where('timeline_id', timeline.id),
    ...conditions,
    Q.sortBy('createTime', Q.desc),
    Q.take(1),
  );
  return row ? { ...row._raw } : null;
}

export const getLatestTimelineElement = (timelineId: TimelineId): Promise<ElementRow | null> =>
  readLatest(timelineId);

/** Optimistic rows don't count: their time is the device's, and a fetch from there would skip what came before. */
export async function getLatestTimelineElementCreateTime(
  timelineId: TimelineId,
): Promise<string | undefined> {
  const latest = await readLatest(timelineId, Q.where('kid', Q.notEq(Q.column('timelineElementId'))));
  return latest?.createTime ? new Date(latest.createTime).toISOString().replace(/\.\d+Z$/, 'Z') : undefined;
}

function mediaEntryOf({ file, mediaPreview }: MessageInput): MediaEntry | undefined {
  const mediaSid = randomUuid();
  if (file)
    return {
      mediaSid,
      filename: file.filename,
      mediaUrl: file.uri,
      contentType: VCARD_TYPE,
      base64ImageString: file.data,
    };
  if (!mediaPreview) return undefined;
  const { ratio, type, uri } = mediaPreview;
  return { mediaSid, mediaUrl: uri, contentType: type || getContentType(uri), ratio };
}

/**
 * Writes the optimistic row of a message that is about to be sent, and returns it. Rejects if it could not be stored.
 * The conversation's id is not formatted again: a foreign number of ten digits would become another person's.
 */
export async function storeOutgoingMessage(
  input: MessageInput & { kid?: string },
): Promise<ElementRecord & { id: string }> {
  const { body, kid = randomUuid(), participants, phoneNumber: timelineId } = input;
  const now = new Date().toISOString();
  const media = mediaEntryOf(input);
  const element = {
    id: kid,
    kid,
    type: 'message',
    message: body,
    mediaUrls: media && JSON.stringify([media]),
    outgoing: true,
    phoneNumber: timelineId,
    createTime: now,
    updateTime: now,
    sendStatus: 'pending',
  };
  // Without a last element a new conversation would not be listed, and its first message could not be sent again.
  const record = { ...recordFor(timelineId, [element], participants), lastElement: element };
  await mergeTimelines([record], { keepsStoredFields: true });
  return element;
}

/**
 * Only updates. Once the service's copy has replaced the optimistic row, the message is sent whatever the request's
 * outcome was.
 */
export const updateMessageStatus = (
  _timelineId: TimelineId,
  elementId: string,
  sendStatus: SendStatus,
  moveToNow = false,
  errorStatusCode?: number,
): Promise<void> =>
  writeBatch('updating a send status', async () => {
    const row = await findElement(elementId);
    return (page) => {
      if (row && isOptimistic(row))
        page.update(row, { sendStatus, errorStatusCode, createTime: moveToNow ? Date.now() : undefined });
      else if (row) page.update(row, { sendStatus: 'sent' });
    };
  });

/** Marks as failed the sends that the end of the process cut short; they would otherwise never end. */
export const failInterruptedSends = (isRunning: (kid: string) => boolean): Promise<void> =>
  writeBatch('failing interrupted sends', async () => {
    const unsettled = await queryElements(
      IS_OPTIMISTIC,
      Q.or(Q.where('sendStatus', null), Q.where('sendStatus', Q.oneOf(['pending', 'resending']))),
    );
    return (page) => {
      for (const row of unsettled)
        if (!isRunning(row.timelineElementId)) page.update(row, { sendStatus: 'error' });
    };
  });

export async function deleteTimelineElementsById(
  ids?: string[] | null,
  queryByTimelineElementId = false,
): Promise<void> {
  if (!ids?.length) return logError('No ids provided to delete from the database');
  await writeBatch('deleting elements', async () => {
    const rows = await queryElements(
      Q.where(queryByTimelineElementId ? 'timelineElementId' : 'id', Q.oneOf(ids)),
    );
    const timelines = await queryTimelines(Q.where('id', Q.oneOf(rows.map(({ _raw }) => _raw.timeline_id))));
    return (page) => {
      page.remove(rows, 'markAsDeleted');
      // A conversation that the service doesn't know is listed by its message alone.
      for (const timeline of timelines) {
        const last = parseElement(timeline.lastElement);
        if (rows.some(({ timelineElementId }) => timelineElementId === last?.id))
          page.update(timeline, { lastElement: null, lastElementCreateTime: null });
      }
    };
  });
}

/** Removes each conversation's oldest stale elements until 100 are left. */
export async function cleanupStaleTimelineElements(): Promise<void> {
  let stale: TimelineElement[] = [];
  await writeBatch('cleaning up elements', async () => {
    const lists = (await queryTimelines().fetchIds()).map((id) =>
      readStaleRows(
        (...conditions) => queryElements(Q.where('timeline_id', id), ...conditions),
        'createTime',
        KEPT_ELEMENTS,
      ),
    );
    stale = (await Promise.all(lists)).flat();
    return (page) => page.remove(stale, 'markAsDeleted');
  });
  if (stale.length > 0) Analytics.trackDev(eventName(AnalyticsEvents.MESSAGE, AnalyticsEvents.ARCHIVE));
}
