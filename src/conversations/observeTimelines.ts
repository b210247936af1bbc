import { Q } from '@nozbe/watermelondb';
import { useEffect, useState } from 'react';
import { map } from 'rxjs';
import type { Timeline } from '../database/models/Timeline';
import { getCollection } from '../database/recordHelpers';
import { TIMELINE_TABLE_NAME } from '../database/tables/Timeline';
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
  const [found, setFound] = useState<{ row: Timeline | null }>({ row: null });
  useEffect(() => {
    if (isUserConversation || !(timeline_id || timelineId)) return;
    const column = timeline_id ? 'id' : 'timelineId';
    const rows = timelines().query(Q.where(column, timeline_id || timelineId), Q.take(1));
    // A changed row is the same object: what holds it has to be a new one.
    const subscription = rows
      .observeWithColumns(['name', 'participants'])
      .subscribe(([row = null]) => setFound({ row }));
    return () => subscription.unsubscribe();
  }, [timeline_id, timelineId, isUserConversation]);
  return found.row;
}

/** How many messages of the other conversations are unread; the app's icon shows the same number. */
export function useTotalUnreadCount({ timeline_id, timelineId }: TimelineRef = {}): number {
  const [total, setTotal] = useState(0);
  useEffect(() => {
    const isOther = (row: Timeline) =>
      row.id !== timeline_id && (!timelineId || row.timelineId !== timelineId);
    const subscription = timelines()
      .query()
      .observeWithColumns(['unreadCount'])
      .pipe(map((rows) => rows.filter(isOther).reduce((sum, row) => sum + (row.unreadCount ?? 0), 0)))
      .subscribe((count) => {
        setTotal(count);
        setLauncherBadge(count).catch((error) => logError('Unable to set the badge', error));
      });
    return () => subscription.unsubscribe();
  }, [timeline_id, timelineId]);
  return total;
}
