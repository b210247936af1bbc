import { Q } from '@nozbe/watermelondb';
import { useEffect, useMemo } from 'react';
import { map } from 'rxjs';
import type { Timeline } from '../database/models/Timeline';
import { getCollection } from '../database/recordHelpers';
import { TIMELINE_TABLE_NAME } from '../database/tables/Timeline';
import { useObservable } from '../database/useObservable';
import { setLauncherBadge } from '../host/launcherBadge';
import { logError } from '../utils/logError';

/** Names a conversation by its local id or, where only that is known, by the service's. */
export interface TimelineRef {
  timeline_id?: string;
  timelineId?: string;
}

const timelines = () => getCollection(TIMELINE_TABLE_NAME);

/** The row of an open conversation, kept current; null until it is found. */
export function useRecordTimeline({
  timeline_id,
  timelineId = '',
  isUserConversation = false,
}: TimelineRef & { isUserConversation?: boolean }): Timeline | null {
  const row = useMemo(() => {
    if (isUserConversation || !(timeline_id || timelineId)) return null;
    return timelines()
      .query(Q.where(timeline_id ? 'id' : 'timelineId', timeline_id || timelineId), Q.take(1))
      .observeWithColumns(['name', 'participants']);
  }, [timeline_id, timelineId, isUserConversation]);
  return useObservable(row).value?.[0] ?? null;
}

/** How many messages of the other conversations are unread; the app's icon shows the same number. */
export function useTotalUnreadCount({ timeline_id, timelineId }: TimelineRef = {}): number {
  const source = useMemo(() => {
    const isOther = (row: Timeline) =>
      row.id !== timeline_id && (!timelineId || row.timelineId !== timelineId);
    return timelines()
      .query()
      .observeWithColumns(['unreadCount'])
      .pipe(map((rows) => rows.filter(isOther).reduce((sum, row) => sum + (row.unreadCount ?? 0), 0)));
  }, [timeline_id, timelineId]);
  const total = useObservable(source).value;
  useEffect(() => {
    if (total !== undefined)
      setLauncherBadge(total).catch((error) => logError('Unable to set the badge', error));
  }, [total]);
  return total ?? 0;
}
