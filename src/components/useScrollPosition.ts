import { useEffect, useEffectEvent } from 'react';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { ScrollEventsService } from './ScrollEventsService';

/** The scroll offset as a shared value, and the scroll handler that updates it. */
export function useScrollPosition() {
  const scrollY = useSharedValue(0);
  const scrollHandler = useAnimatedScrollHandler((event) => {
    scrollY.value = event.contentOffset.y;
  });
  return { scrollY, scrollHandler };
}

/** Reports a list to the scroll-events service once, when it mounts at its top. */
export function useReportListOpened(listName: string | undefined, itemCount: number | undefined): void {
  const report = useEffectEvent(() => ScrollEventsService.trackScrollEvent(0, itemCount, listName));
  useEffect(() => report(), []);
}
