/*
 * Draws the body of a row that opens to show more below it. One shared progress value runs from 0
 * to 1 and back when the expanded flag changes, and it drives the colours of the body as well as
 * the height and opacity of the area. A height can only be animated once it is known, so the area
 * is first laid out unseen, and its measured height then sets how far the clip opens.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';
import { ListItemAnimations } from './ListItemAnimations';
import type { RowState } from './listItemState';

type Props = {
  state: RowState;
  /** Replaces the animated background colour. */
  backgroundColor?: string;
  renderExpanded: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const BACKGROUND = ['rgba(255, 255, 255, 1)', 'rgba(250, 250, 250, 1)'];
const BORDER = ['rgba(240, 240, 240, 0)', 'rgba(240, 240, 240, 1)'];

/** The body of an expandable row. The expanded area mounts when opening starts and unmounts when closing starts. */
export function ExpandableBody({ state, backgroundColor, renderExpanded, style, children }: Props) {
  const { isDeleted, isExpanded } = state;
  // Starts closed, so a row that mounts expanded still opens with the animation.
  const progress = useSharedValue(0);

  useEffect(() => {
    // A deleted row starts no further animation.
    if (!isDeleted) ListItemAnimations.toggleExpanded({ height: progress, toggled: isExpanded });
  }, [isDeleted, isExpanded, progress]);

  const colors = useAnimatedStyle(() => ({
    backgroundColor: backgroundColor ?? interpolateColor(progress.value, [0, 1], BACKGROUND),
    borderColor: interpolateColor(progress.value, [0, 1], BORDER),
  }));
  return (
    <Animated.View style={[style, isExpanded && styles.open, colors]}>
      {children}
      <ExpandedInfo isOpen={isExpanded} progress={progress} renderExpanded={renderExpanded} />
    </Animated.View>
  );
}

type InfoProps = { isOpen: boolean; progress: SharedValue<number>; renderExpanded: () => ReactNode };

/** Measured invisibly before the first opening; later openings start from that height. */
function ExpandedInfo({ isOpen, progress, renderExpanded }: InfoProps) {
  // Kept while the row is closed, because this component stays mounted and merely returns null.
  // Zero means not measured yet.
  const [height, setHeight] = useState(0);
  // With a height of 200, a progress of 0.25 shows 50.
  const clip = useAnimatedStyle(() => ({
    height: interpolate(progress.value, [0, 1], [0, height], 'clamp'),
    opacity: progress.value,
  }));
  if (!isOpen) return null;
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  if (!height) {
    return (
      <View onLayout={measure} style={styles.unseen}>
        {renderExpanded()}
      </View>
    );
  }
  // The content lies absolutely inside the clip and so keeps its full height while the clip is
  // small. It is measured here too, so content that grows later widens the clip.
  return (
    <Animated.View style={[styles.clip, clip]}>
      <View onLayout={measure} style={styles.top}>
        {renderExpanded()}
      </View>
    </Animated.View>
  );
}

/**
 * The margin of -1 makes up for the two borders of 1, so the neighbouring rows do not shift when a
 * row opens.
 */
const styles = StyleSheet.create({
  open: { borderTopWidth: 1, borderBottomWidth: 1, marginVertical: -1 },
  unseen: { position: 'absolute', left: 0, right: 0, opacity: 0 },
  clip: { width: '100%', overflow: 'hidden' },
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
});
