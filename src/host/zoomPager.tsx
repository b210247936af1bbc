import { useCallback, useLayoutEffect, useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Gallery, type GalleryRefType, type VerticalPullOptions } from 'react-native-zoom-toolkit';

const DISMISS_DISTANCE = 100;

type Props<Item> = {
  items: Item[];
  initialIndex?: number;
  /** The element is laid out in a view of the pager's size. */
  renderItem: (item: Item, index: number) => ReactElement;
  onIndexChange?: (index: number) => void;
  onTap?: () => void;
  /** The user dragged or flicked a page down while it was not zoomed. A long flick may report twice. */
  onSwipeDown?: () => void;
  testID?: string;
};

/** Pages that fill their parent, with pinch and double-tap zoom. */
export function ZoomPager<Item>(props: Props<Item>) {
  const { items, initialIndex, renderItem, testID } = props;
  const [size, setSize] = useState<{ width: number; height: number }>();

  // The gallery rebuilds its gestures whenever a callback changes, which would interrupt a running one.
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });
  const handleIndexChange = useCallback((index: number) => latest.current.onIndexChange?.(index), []);
  const handleTap = useCallback(() => latest.current.onTap?.(), []);
  const handleSwipeDown = useCallback(() => latest.current.onSwipeDown?.(), []);

  // After the release the gallery reports every frame of the way back.
  const wasReleased = useSharedValue(false);
  const handlePull = useCallback(
    ({ translateY, released }: VerticalPullOptions) => {
      'worklet';
      if (released && !wasReleased.get() && translateY > DISMISS_DISTANCE) scheduleOnRN(handleSwipeDown);
      wasReleased.set(released);
    },
    [handleSwipeDown, wasReleased],
  );

  // The gallery recognises a pull by its starting velocity. A browser often reports none, and a plain pan follows.
  const gallery = useRef<GalleryRefType>(null);
  const handlePanEnd = useCallback(
    ({ translationX, translationY }: { translationX: number; translationY: number }) => {
      const isDownward = translationY > Math.max(DISMISS_DISTANCE, Math.abs(translationX));
      if (isDownward && gallery.current?.getState().scale === 1) handleSwipeDown();
    },
    [handleSwipeDown],
  );

  // A quick pan ends as a swipe, without `onPanEnd`.
  const handleSwipe = useCallback(
    (direction: string) => {
      if (direction === 'down' && gallery.current?.getState().scale === 1) handleSwipeDown();
    },
    [handleSwipeDown],
  );

  return (
    // A modal is a window of its own on Android, which the app's gesture root does not reach.
    <GestureHandlerRootView
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
      style={styles.fill}
      testID={testID}
    >
      {size && (
        <Gallery
          ref={gallery}
          data={items}
          initialIndex={initialIndex}
          onIndexChange={handleIndexChange}
          onPanEnd={handlePanEnd}
          onSwipe={handleSwipe}
          onTap={handleTap}
          onVerticalPull={handlePull}
          renderItem={(item, index) => <View style={size}>{renderItem(item, index)}</View>}
          tapOnEdgeToItem={false}
          windowSize={3}
        />
      )}
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
