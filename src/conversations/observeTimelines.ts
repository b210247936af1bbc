import { Q } from '@nozbe/watermelondb';
import { useEffect, useMemo } from 'react';
import { map, of, switchMap, type Observable } from 'rxjs';
import type { Timeline } from '../database/models/Timeline';
import { useObservable } from '../database/useObservable';
import { setLauncherBadge } from '../host/launcherBadge';
import { logError } from '../utils/logError';
import { IS_OPTIMISTIC, queryElements, queryTimelines } from './timelineLookups';
import type { ElementRow, LocalTimelineId, TimelineId, TimelineRef } from './timelineTypes';

/** The row of a conversation, again at each change; null while there is none. The local id wins unless it is stale. */
const observeTimeline = ({ timeline_id = '', timelineId }: TimelineRef): Observable<Timeline | null> =>
  queryTimelines(
    Q.or(Q.where('id', timeline_id), Q.where('timelineId', Q.oneOf(timelineId ? [timelineId] : []))),
  )
    .observe()
    .pipe(switchMap((rows) => (rows.find(({ id }) => id === timeline_id) ?? rows[0])?.observe() ?? of(null)));

/** The newest message of each conversation that was written here and that the service has not returned yet. */
export const observeOptimistic = (): Observable<Map<LocalTimelineId, ElementRow>> =>
  queryElements(IS_OPTIMISTIC, Q.sortBy('createTime', Q.asc))
    .observeWithColumns(['createTime', 'sendStatus'])
    .pipe(map((rows) => new Map(rows.map(({ _raw }) => [_raw.timeline_id, { ..._raw }]))));

/** Observes the row of an open conversation. Undefined while loading, null if there is none. */
export function useRecordTimeline({
  timeline_id,
  timelineId,
  isUserConversation = false,
}: TimelineRef & { isUserConversation?: boolean }): Timeline | null | undefined {
  const row = useMemo(
    () => (isUserConversation ? of(null) : observeTimeline({ timeline_id, timelineId })),
    [timeline_id, timelineId, isUserConversation],
  );
  return useObservable(row).value;
}

/** How many messages of the other conversations are unread; the app's icon shows the same number. */
export function useTotalUnreadCount(excludeId?: LocalTimelineId, excludeTimelineId?: TimelineId): number {
  const source = useMemo(() => {
    const isOther = (row: Timeline) =>
      row.id !== excludeId && (!excludeTimelineId || row.timelineId !== excludeTimelineId);
    return queryTimelines(Q.where('unreadCount', Q.gte(1)))
      .observeWithColumns(['unreadCount'])
      .pipe(map((rows) => rows.filter(isOther).reduce((sum, row) => sum + (row.unreadCount ?? 0), 0)));
  }, [excludeId, excludeTimelineId]);
  const total = useObservable(source).value;
  useEffect(() => {
    if (total !== undefined)
      setLauncherBadge(total).catch((error) => logError('Unable to set the badge', error));
  }, [total]);
  return total ?? 0;
}
