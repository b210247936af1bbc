import { useEffect, useRef, useState } from 'react';
import type { Timeline } from '../../database/models/Timeline';
import { FeatureFlags, isFeatureFlagEnabled } from '../../flags/featureFlags';
import { useIsInSight } from '../../navigation/useIsInSight';
import { dispatch, getState } from '../../state/access';
import { logError } from '../../utils/logError';
import { useInterval, useTimeout } from '../../utils/timerHooks';
import { parseElement } from '../storedJson';
import { TimelineActions } from '../TimelineActions';
import { markStoredRead } from '../TimelinesTable';
import type { TimelineId } from '../timelineTypes';

const POLL_MS = 30_000;
const SETTLE_MS = 1000;

function load(timelineId: TimelineId): void {
  dispatch(TimelineActions.enterTimeline(timelineId));
  dispatch(TimelineActions.fetchElements(timelineId));
}

/** While the conversation is in sight, what has arrived is read, unless the user then marks it unread. */
function useReadState({ timelineId, lastIncomingElement }: Timeline, isInSight: boolean): void {
  const [isSettled, setIsSettled] = useState(false);
  if (isSettled && !isInSight) setIsSettled(false);
  const [seenId, setSeenId] = useState<string>();
  const newestId = parseElement(lastIncomingElement)?.id ?? '';

  const markRead = (readTime?: number) => {
    setSeenId(newestId);
    markStoredRead(timelineId, readTime).catch((error) => logError('Unable to mark as read', error));
    dispatch(TimelineActions.markRead(timelineId, false));
  };
  const settle = () => {
    setIsSettled(true);
    if (seenId !== undefined) load(timelineId);
    // The read time stays, and with it the line above what is new to the user.
    if (seenId !== newestId) markRead();
  };
  // A conversation that is closed immediately is not marked read.
  useTimeout(settle, isInSight && !isSettled ? SETTLE_MS : null);
  useTimeout(() => markRead(Date.now()), isSettled && seenId !== newestId ? 0 : null);
}

/** Keeps an open conversation current and marks it read. Returns the function that requests an older page. */
export function useOpenConversation(timeline: Timeline): (pageToken?: string) => void {
  const { timelineId } = timeline;
  const isInSight = useIsInSight();
  useReadState(timeline, isInSight);
  useInterval(() => dispatch(TimelineActions.fetchElements(timelineId)), isInSight ? POLL_MS : null);
  useEffect(() => {
    load(timelineId);
    return () => void dispatch(TimelineActions.exitTimeline());
  }, [timelineId]);

  const pageTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pageTimer.current), []);
  return (pageToken) => {
    clearTimeout(pageTimer.current);
    if (isFeatureFlagEnabled(getState(), FeatureFlags.CONVERSATION_CLEANUP))
      pageTimer.current = setTimeout(
        () => dispatch(TimelineActions.fetchElementPage(timelineId, pageToken)),
        SETTLE_MS,
      );
  };
}
