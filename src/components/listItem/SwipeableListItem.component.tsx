import { Children, createContext, memo, use, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import ReanimatedSwipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { FullStoryService } from '../../analytics/FullStoryService';
import { useStableCallback } from '../../utils/useStableCallback';
import { LIST_ITEM_SWIPEABLE_BUTTON_WIDTH } from './ListItemSwipeableButton.component';

export interface SwipeProps {
  rightButtons?: ReactNode[];
  renderRightButtons?: () => ReactNode;
  onSwipe?: () => void;
  /** The record's id, in lists that recycle rows: a row that was swiped open closes when it gets another record. */
  recyclingKey?: string;
}

type Props = SwipeProps & { children: ReactNode; onDrag: () => void };

/**
 * The gestures and animated views cost more to render than the row inside them. The row and its buttons therefore
 * bypass them through this context.
 */
const Content = createContext<{ row?: ReactNode; buttons?: ReactNode }>({});
const Row = () => use(Content).row;
const Buttons = () => Children.toArray(use(Content).buttons);

function SwipeActions({ progress, reveal }: { progress: SharedValue<number>; reveal: () => void }) {
  // Hidden behind a closed row: at fractional pixel ratios their colour would show along its edges.
  const visibility = useAnimatedStyle(() => ({ opacity: progress.value === 0 ? 0 : 1 }));
  return (
    // The keyboard reaches the buttons without a swipe, so focusing one opens the row.
    <Animated.View onFocus={() => progress.value === 0 && reveal()} style={[styles.actions, visibility]}>
      <Buttons />
    </Animated.View>
  );
}

const Gestures = memo(function Gestures(props: Record<'onDrag' | 'onOpening' | 'onOpen', () => void>) {
  return (
    <ReanimatedSwipeable
      leftThreshold={25}
      onSwipeableCloseStartDrag={props.onDrag}
      onSwipeableOpen={props.onOpen}
      onSwipeableOpenStartDrag={props.onDrag}
      onSwipeableWillOpen={props.onOpening}
      renderRightActions={(progress, _translation, { openRight }) => (
        <SwipeActions progress={progress} reveal={openRight} />
      )}
      rightThreshold={LIST_ITEM_SWIPEABLE_BUTTON_WIDTH}
    >
      <Row />
    </ReanimatedSwipeable>
  );
});

/** Wraps a row so that a swipe uncovers its buttons. */
export default function SwipeableListItem(props: Props) {
  const { children, recyclingKey, renderRightButtons, rightButtons } = props;
  // Only a row that was opened is mounted anew for its next record.
  const [{ openedKey, mounts }, setSwipe] = useState<{ openedKey?: string; mounts: number }>({ mounts: 0 });
  if (openedKey !== undefined && openedKey !== recyclingKey) setSwipe({ mounts: mounts + 1 });

  const onDrag = useStableCallback(props.onDrag);
  const onOpening = useStableCallback(() => setSwipe({ openedKey: recyclingKey, mounts }));
  const onOpen = useStableCallback(() => {
    props.onSwipe?.();
    void FullStoryService.event('Swipe - list item', {});
  });

  if (!rightButtons && !renderRightButtons) return children;
  return (
    <Content value={{ row: children, buttons: renderRightButtons?.() ?? rightButtons }}>
      <Gestures key={mounts} onDrag={onDrag} onOpen={onOpen} onOpening={onOpening} />
    </Content>
  );
}

const styles = StyleSheet.create({ actions: { flexDirection: 'row' } });
