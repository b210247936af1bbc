import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

/** The scroll offset as a shared value, and the scroll handler that updates it. */
export function useScrollPosition() {
  const scrollY = useSharedValue(0);
  const scrollHandler = useAnimatedScrollHandler((event) => {
    scrollY.value = event.contentOffset.y;
  });
  return { scrollY, scrollHandler };
}
