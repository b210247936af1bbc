import { Q } from '@nozbe/watermelondb';
import equal from 'fast-deep-equal';
import { refusalOf } from '../api/requireField';
import { markCallLogUnviewed } from '../calling/callLogGql';
import type { TimelineElement } from '../database/models/TimelineElement';
import { storedEntries } from '../database/storedEntries';
import { logError } from '../utils/logError';
import { parseElement } from './storedJson';
import { findTimeline, queryElements } from './timelineLookups';
import { markMessageUnread, markTimelineRead } from './timelineMutations';
import { fetchNewElements } from './timelineQueries';
import { markStoredRead, updateTimeline } from './TimelinesTable';
import type { TimelineId } from './timelineTypes';

interface UnreadElement {
  timelineElementId: string;
  elementType?: string;
  isLastIncoming?: boolean;
}

/** What the user chose last. */
type ReadMark =
  | {
      /** When the newest element was written that was read, by the service's clock. */
      readUntil: string;
    }
  | { unreadFrom: UnreadElement; former: { unreadCount: number | null; readTime: number | null } };

/** By conversation, until the service has them. */
const marks = storedEntries<ReadMark>('read-marks');

/** The conversations whose marks are being sent. */
const sending = new Set<TimelineId>();

async function send(timelineId: TimelineId, mark: ReadMark, request: () => Promise<void>): Promise<void> {
  const forget = () => marks.remove(timelineId, (stored) => equal(stored, mark));
  sending.add(timelineId);
  try {
    await request();
    await forget();
  } catch (error) {
    if (refusalOf(error)) {
      await forget();
      if ('former' in mark) await updateTimeline(timelineId, mark.former);
    }
    throw error;
  } finally {
    sending.delete(timelineId);
  }
}

const keep = (timelineId: TimelineId, mark: ReadMark): Promise<void> =>
  marks.set(timelineId, mark).catch((error) => logError('Unable to keep a read mark', error));

const markElement = (
  timelineId: TimelineId,
  { timelineElementId, elementType, isLastIncoming }: UnreadElement,
): Promise<void> => {
  const mark = elementType === 'message' ? markMessageUnread : markCallLogUnviewed;
  return mark(timelineId, timelineElementId, isLastIncoming);
};

export async function markRead(timelineId: TimelineId, shouldUpdateLocal?: boolean): Promise<void> {
  const newest = parseElement((await findTimeline(timelineId))?.lastIncomingElement);
  const mark = { readUntil: newest?.createTime ?? '' };
  await keep(timelineId, mark);
  await send(timelineId, mark, () => markTimelineRead(timelineId, shouldUpdateLocal));
}

export async function markUnread(timelineId: TimelineId, unreadFrom: UnreadElement): Promise<void> {
  const { unreadCount = null, readTime = null } = (await findTimeline(timelineId))?._raw ?? {};
  const mark = { unreadFrom, former: { unreadCount, readTime } };
  await keep(timelineId, mark);
  await send(timelineId, mark, () => markElement(timelineId, unreadFrom));
}

/** The first element after a time that counts as unread. */
async function findUnreadSince(timelineId: TimelineId, time: string): Promise<TimelineElement | undefined> {
  const [first] = await queryElements(
    Q.where('timeline_id', (await findTimeline(timelineId))?.id ?? null),
    Q.where('outgoing', false),
    Q.where('callType', Q.notEq('incoming')),
    Q.where('createTime', Q.gt(Date.parse(time) || 0)),
    Q.sortBy('createTime', Q.asc),
    Q.take(1),
  );
  return first;
}

/** What has arrived since the conversation was read stays unread. */
async function repeat(timelineId: TimelineId, mark: ReadMark): Promise<void> {
  if ('unreadFrom' in mark) return markElement(timelineId, { ...mark.unreadFrom, isLastIncoming: false });
  await fetchNewElements(timelineId);
  // The user may have read what has arrived.
  if (!equal((await marks.read())[timelineId], mark)) return;
  const next = await findUnreadSince(timelineId, mark.readUntil);
  if (next)
    return markElement(timelineId, { timelineElementId: next.timelineElementId, elementType: next.type });
  await markStoredRead(timelineId);
  await markTimelineRead(timelineId, false);
}

/** Sends the marks whose requests failed, or were cut short by the end of the process. */
export async function sendKeptMarks(): Promise<void> {
  for (const timelineId of Object.keys(await marks.read()) as TimelineId[]) {
    const { [timelineId]: mark } = await marks.read();
    if (!mark || sending.has(timelineId)) continue;
    // The service doesn't know a conversation whose only message has not been sent.
    const isKnown = Boolean((await findTimeline(timelineId))?.createTime);
    await send(timelineId, mark, async () => {
      if (isKnown) await repeat(timelineId, mark);
    }).catch((error) => logError('Unable to send a read mark', error));
  }
}
