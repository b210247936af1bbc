import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { FeatureFlags, isFeatureFlagEnabled } from '../../flags/featureFlags';
import { dispatch, getState } from '../../state/access';
import { useInterval, useTimeout } from '../../utils/timerHooks';
import { TimelineActions } from '../TimelineActions';
import type { TimelineId } from '../timelineTypes';

const POLL_MS = 30_000;
const SETTLE_MS = 1000;

/** Keeps an open conversation current and marks it read. Returns the function that requests an older page. */
export function useOpenConversation(timelineId: TimelineId): (pageToken?: string) => void {
  const navigation = useNavigation();
  const fetchElements = () => dispatch(TimelineActions.fetchElements(timelineId));
  useInterval(fetchElements, POLL_MS);
  // A conversation that is closed immediately is not marked read.
  useTimeout(() => dispatch(TimelineActions.markRead(timelineId, false)), SETTLE_MS);

  useEffect(() => {
    let reload: ReturnType<typeof setTimeout> | undefined;
    const load = () => {
      dispatch(TimelineActions.enterTimeline(timelineId));
      dispatch(TimelineActions.fetchElements(timelineId));
    };
    let hasLeft = false;
    const stopBlur = navigation.addListener('blur', () => {
      hasLeft = true;
      clearTimeout(reload);
    });
    const stopFocus = navigation.addListener('focus', () => {
      if (hasLeft) reload = setTimeout(load, SETTLE_MS);
    });
    load();
    return () => {
      stopBlur();
      stopFocus();
      clearTimeout(reload);
      dispatch(TimelineActions.exitTimeline());
    };
  }, [navigation, timelineId]);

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
