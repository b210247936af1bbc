/*
 * Reads, changes, deletes and prunes the stored conversations together with the elements that
 * belong to them. A callback given to writeBatch first awaits the reads it needs, then returns a
 * synchronous function that records updates and removals on a page. Where a conversation is
 * removed, its elements go in the same batch, so none stay behind without a parent. Changes to the
 * unread state go through updateTimeline and are followed by a refresh of the badge.
 */
import { Q } from '@nozbe/watermelondb';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import type { Values } from '../database/merges';
import type { Timeline } from '../database/models/Timeline';
import { updateBadgeCount } from '../notifications/updateBadgeCount';
import { logError } from '../utils/logError';
import { getParsedParticipants } from './participants';
import { parseElement } from './storedJson';
import {
  findElement,
  findTimeline,
  IS_OPTIMISTIC,
  isUnsent,
  NOT_SUPPORT,
  queryElements,
  queryTimelines,
  readStaleRows,
} from './timelineLookups';
import { buildSearchableString, mergeTimelines, readElementsOf, writeBatch } from './timelinesMerge';
import type { TimelineId, TimelineRecord } from './timelineTypes';

export { getTotalUnreadCount } from './timelineLookups';

const KEPT_TIMELINES = 500;

/** Rejects if the records could not be stored. */
export async function createOrUpdateTimelines(records?: readonly TimelineRecord[] | null): Promise<void> {
  if (records?.length) await mergeTimelines(records);
}

/** Changes some columns of a stored conversation. It never creates one, so a deleted conversation stays deleted. */
export const updateTimeline = (
  timelineId: TimelineId,
  values: Values<'Timelines'> & { name?: string },
): Promise<void> =>
  writeBatch('updating a conversation', async () => {
    const row = await findTimeline(timelineId);
    return (page) => {
      if (!row) return;
      // Rebuilt on each update, even one that touches only the unread count. A name in the values
      // wins over the stored one, and an empty string counts as given because ?? passes over null
      // and undefined alone.
      const searchableString = buildSearchableString(
        timelineId,
        values.name ?? row.name,
        getParsedParticipants(row),
      );
      page.update(row, { ...values, searchableString });
    };
  });

export async function getTimelineById({
  id,
  idField,
}: {
  id?: string | null;
  idField?: string | null;
}): Promise<Timeline | null> {
  if (!id) return null;
  try {
    // An empty or missing idField falls back to the id column. No order is requested, so if
    // several rows match another column, which one comes back is not defined here.
    const [row] = await queryTimelines(Q.where(idField || 'id', id), Q.take(1));
    return row ?? null;
  } catch (error) {
    logError('Unable to read a conversation', error);
    return null;
  }
}

interface Matching {
  queryByTimelineId?: boolean;
}

export const deleteTimelines = ({ ids, queryByTimelineId }: Matching & { ids: string[] }): Promise<void> =>
  writeBatch('deleting conversations', async () => {
    // The ids are database ids by default and values of the timelineId column when the flag is
    // set. An id that matches no row is passed over.
    const rows = await queryTimelines(Q.where(queryByTimelineId ? 'timelineId' : 'id', Q.oneOf(ids)));
    const elements = await readElementsOf(rows);
    return (page) => page.remove([...rows, ...elements]);
  });

export const deleteTimeline = ({ id, ...matching }: Matching & { id: string }): Promise<void> =>
  deleteTimelines({ ids: [id], ...matching });

/** Deletes a conversation's messages, but not its calls. The next fetch brings its new last element. */
export const deleteMessages = (timelineId: TimelineId): Promise<void> =>
  writeBatch('deleting messages', async () => {
    const timeline = await findTimeline(timelineId);
    const elements = timeline ? await readElementsOf([timeline]) : [];
    return (page) => page.remove(elements.filter(({ type }) => type === 'message'));
  });

export const deleteAllTimelinesAndElements = (): Promise<void> =>
  writeBatch('deleting all conversations', async () => {
    const rows = [...(await queryTimelines()), ...(await queryElements())];
    return (page) => page.remove(rows);
  });

/**
 * Each raw record is copied, so a caller can change the top-level fields of the result without
 * touching the models.
 */
export const getRawTimelines = async () => (await queryTimelines()).map(({ _raw }) => ({ ..._raw }));

export const getNonSupportTimelinesCount = (): Promise<number> => queryTimelines(NOT_SUPPORT).fetchCount();

/** The count moves only with the star: a fetch may have brought both from the service already. */
export const starElement = ({
  timelineId,
  elementId,
  starred,
}: {
  timelineId: TimelineId;
  elementId: string;
  starred: boolean;
}): Promise<void> =>
  writeBatch('starring an element', async () => {
    const element = await findElement(elementId);
    const timeline = await findTimeline(timelineId);
    return (page) => {
      // Repeating a call with the same value changes neither row, so one star is not counted
      // twice.
      if (!element || Boolean(element.starred) === starred) return;
      page.update(element, { starred });
      // A missing count is taken as 0, so the first star makes it 1; from 3, removing a star
      // leaves 2.
      if (timeline)
        page.update(timeline, { starredCount: (timeline.starredCount ?? 0) + (starred ? 1 : -1) });
    };
  });

/** Without a read time the line above what was unread stays. */
export async function markStoredRead(timelineId: TimelineId, readTime?: number): Promise<void> {
  // Awaited first, so that the zero count is stored before the badge is refreshed.
  await updateTimeline(timelineId, { unreadCount: 0, readTime });
  await updateBadgeCount();
}

async function readUnreadState(timelineId: TimelineId, elementId: string, isLastIncoming: boolean) {
  if (isLastIncoming) {
    // The copy kept on the conversation is enough here, so no element is queried and exactly one
    // unread is counted. Without such a copy the result is falsy and updateReadTime changes
    // nothing.
    const last = parseElement((await findTimeline(timelineId))?.lastIncomingElement);
    return last && { unreadCount: 1, readTime: last.createTime };
  }
  const element = (await findElement(elementId))?._raw;
  if (!element) return null;
  // The chosen element is included in the count. With incoming messages at times 10, 20 and 30,
  // choosing the one at 20 gives 2 unread and a read time of 20.
  const unreadCount = await queryElements(
    Q.where('timeline_id', element.timeline_id),
    Q.where('outgoing', false),
    Q.where('callType', Q.notEq('incoming')),
    Q.where('createTime', Q.gte(element.createTime ?? 0)),
  ).fetchCount();
  return { unreadCount, readTime: element.createTime };
}

/** Marks the conversation unread from that element on. */
export async function updateReadTime(
  timelineId: TimelineId,
  elementId: string,
  isLastIncoming = false,
): Promise<void> {
  const unread = await readUnreadState(timelineId, elementId, isLastIncoming);
  if (unread) await updateTimeline(timelineId, unread);
  await updateBadgeCount();
}

/** Removes the oldest stale conversations until 500 are left. One that holds an unsent message stays. */
export async function cleanupStaleTimelines(): Promise<void> {
  // Declared outside the batch so that the tracking call below can see what was removed.
  let stale: Timeline[] = [];
  await writeBatch('cleaning up conversations', async () => {
    const candidates = await readStaleRows(queryTimelines, 'lastElementCreateTime', KEPT_TIMELINES);
    const unsent = candidates.length > 0 ? (await queryElements(IS_OPTIMISTIC)).filter(isUnsent) : [];
    // Kept conversations are not replaced by other candidates, so more than 500 can remain after a
    // run.
    stale = candidates.filter(({ id }) => !unsent.some(({ _raw }) => _raw.timeline_id === id));
    const elements = await readElementsOf(stale);
    return (page) => page.remove([...stale, ...elements], 'markAsDeleted');
  });
  if (stale.length > 0) Analytics.trackDev(`${AnalyticsEvents.CONVERSATION} ${AnalyticsEvents.ARCHIVE}`);
}
