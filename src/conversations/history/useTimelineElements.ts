/*
 * Watches the newest elements of a conversation as a growing window. Rows arrive newest first and
 * are copied; toWindow turns them round, drops duplicates and compares them with the former window
 * to mark a new arrival for animation. A new limit or conversation builds a new source without a
 * former window, so its first result animates nothing.
 */
import { Q } from '@nozbe/watermelondb';
import type { Clause } from '@nozbe/watermelondb/QueryDescription';
import { useMemo, useState } from 'react';
import { map, scan, type Observable } from 'rxjs';
import { useSteadyObservable } from '../../database/useObservable';
import { queryElements } from '../timelineLookups';
import type { LocalTimelineId } from '../timelineTypes';
import { getElementKey, type ChatElement } from './groupTimelineElements';

const WINDOW_STEP = 50;

/**
 * A change to a stored row in a column outside this list does not emit on its own.
 */
const CHANGING_COLUMNS = ['createTime', 'updateTime', 'starred', 'sendStatus', 'errorStatusCode'];

/** Copies of a conversation's elements, newest first. */
export const observeElements = (
  timeline_id: LocalTimelineId,
  ...conditions: Clause[]
): Observable<ChatElement[]> =>
  queryElements(Q.where('timeline_id', timeline_id), Q.sortBy('createTime', Q.desc), ...conditions)
    .observeWithColumns(CHANGING_COLUMNS)
    .pipe(map((rows) => rows.map(({ _raw }) => ({ ..._raw }))));

/**
 * Keeps the first copy of each id, so the order of the input decides which one stays. Set.add
 * returns the set, which is truthy and lets the element pass.
 */
export const withoutDuplicates = (elements: ChatElement[]): ChatElement[] => {
  const seen = new Set<string | undefined>();
  return elements.filter(
    ({ timelineElementId }) => !seen.has(timelineElementId) && seen.add(timelineElementId),
  );
};

interface Window {
  /** Oldest first. */
  elements: ChatElement[];
  /** Whether the database may hold older ones. */
  hasMore: boolean;
}

/**
 * Reverses newestFirst in place, so the caller must own that array. hasMore uses the count before
 * duplicates are dropped: 50 rows at limit 50 give true, 49 give false.
 */
function toWindow(newestFirst: ChatElement[], limit: number, former?: Window): Window {
  const elements = withoutDuplicates(newestFirst.reverse());
  const [newest, formerNewest] = [elements.at(-1), former?.elements.at(-1)];
  if (newest && formerNewest && getElementKey(newest) !== getElementKey(formerNewest))
    newest.shouldAnimate = true;
  return { elements, hasMore: newestFirst.length === limit };
}

/**
 * The newest elements of a conversation; undefined until they are read. `showMore` widens the window, so that
 * opening a conversation costs the same however long it is.
 */
export function useTimelineElements(timeline_id: LocalTimelineId = '') {
  const [limit, setLimit] = useState(WINDOW_STEP);
  const source = useMemo(
    () =>
      observeElements(timeline_id, Q.take(limit)).pipe(
        scan<ChatElement[], Window, undefined>((former, rows) => toWindow(rows, limit, former), undefined),
      ),
    [timeline_id, limit],
  );
  return { ...useSteadyObservable(source), showMore: () => setLimit(limit + WINDOW_STEP) };
}
