import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

/** How far a scroll view or list has scrolled, known on the UI thread, and the handler that keeps it so. */
export function useScrollPosition() {
  const scrollY = useSharedValue(0);
  const scrollHandler = useAnimatedScrollHandler((event) => {
    scrollY.value = event.contentOffset.y;
  });
  return { scrollY, scrollHandler };
}
