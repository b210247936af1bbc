import type { Model, Query } from '@nozbe/watermelondb';
import { Q } from '@nozbe/watermelondb';
import type { Clause } from '@nozbe/watermelondb/QueryDescription';
import localDatabase from '../database/localDatabase';
import type { Timeline } from '../database/models/Timeline';
import type { TimelineElement } from '../database/models/TimelineElement';
import { getCollection } from '../database/recordHelpers';
import { TIMELINE_TABLE_NAME } from '../database/tables/Timeline';
import { TIMELINE_ELEMENT_TABLE_NAME } from '../database/tables/TimelineElement';
import { SUPPORT, type ElementRow, type TimelineId } from './timelineTypes';

export const queryTimelines = (...conditions: Clause[]) =>
  getCollection(TIMELINE_TABLE_NAME).query(conditions);

export const queryElements = (...conditions: Clause[]) =>
  getCollection(TIMELINE_ELEMENT_TABLE_NAME).query(conditions);

/** The row of a conversation, or null. An empty id matches nothing. */
export async function findTimeline(timelineId?: TimelineId | null): Promise<Timeline | null> {
  if (!timelineId) return null;
  const [row] = await queryTimelines(Q.where('timelineId', timelineId), Q.take(1));
  return row ?? null;
}

/** An element by the service's id or, for a sent message that the service's copy has replaced, by its client key. */
export async function findElement(elementId: string): Promise<TimelineElement | null> {
  if (!elementId) return null;
  const [byId] = await queryElements(Q.where('timelineElementId', elementId), Q.take(1));
  return byId ?? (await queryElements(Q.where('kid', elementId), Q.take(1)))[0] ?? null;
}

/** Whether the row is a message that was written here and that the service has not returned yet. */
export const isOptimistic = ({
  kid,
  timelineElementId,
}: Pick<ElementRow, 'kid' | 'timelineElementId'>): boolean => kid === timelineElementId;

/** Whether this phone may hold the only copy of the message. */
export const isUnsent = (row: TimelineElement): boolean => isOptimistic(row) && row.sendStatus !== 'sent';

export const IS_OPTIMISTIC = Q.where('kid', Q.eq(Q.column('timelineElementId')));

export const NOT_SUPPORT = Q.where('timelineId', Q.notEq(SUPPORT));

export async function getTotalUnreadCount(): Promise<number> {
  const unread = await queryTimelines(Q.where('unreadCount', Q.gte(1)), NOT_SUPPORT);
  return unread.reduce((sum, { unreadCount }) => sum + (unreadCount ?? 0), 0);
}

const STALE_AFTER_MS = 90 * 24 * 60 * 60_000;

/** Of the rows beyond the number that is always kept, those older than 90 days, the oldest first. */
export async function readStaleRows<Row extends Model>(
  query: (...conditions: Clause[]) => Query<Row>,
  timeColumn: string,
  kept: number,
): Promise<Row[]> {
  const excess = (await query().fetchCount()) - kept;
  if (excess <= 0) return [];
  const isStale = Q.where(timeColumn, Q.lte(Date.now() - STALE_AFTER_MS));
  return localDatabase.fetchUncached(query(isStale, Q.sortBy(timeColumn, Q.asc), Q.take(excess)));
}
