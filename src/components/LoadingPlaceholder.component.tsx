/*
 * Draws grey blocks in the shape of a given layout: one row per section, with an avatar or icon
 * beside a column of header and line bars. Each block finds its own distance from the window's
 * left edge and shifts its copy of the shimmer back by it, so the copies look like one band
 * crossing the screen. With reduced motion the blocks stay plain.
 */
import { memo, useRef, useState } from 'react';
import { StyleSheet, View, type HostInstance, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useAppWindow } from '../host/useAppWindow';
import { spacing } from '../theme/DesignSystem';
import { placeholderColors, type PlaceholderLayout } from './PlaceholderLayouts';

/**
 * The sweep starts this far left of the window, so the band enters from out of sight.
 */
const SHIMMER_WIDTH = 150;

type Props = {
  type: PlaceholderLayout;
  customContainerPadding?: number;
  /** The bars start at the row's edge. */
  customCardPadding?: boolean;
  /**
   * Centres the header bars and, like `customCardPadding`, removes the gap after the avatar.
   */
  isCentered?: boolean;
  /**
   * Widens that gap; it has no effect where one of the two props above has removed it.
   */
  isListItem?: boolean;
};

/** A grey block with its slice of the shimmer that sweeps across the screen. */
function Block({ style }: { style: StyleProp<ViewStyle> }) {
  const ref = useRef<HostInstance>(null);
  const [left, setLeft] = useState(0);
  // Measured positions count from the whole window, so the app window's own `x` is subtracted: a
  // block measured at 120 in a window that starts at 20 gets a `left` of 100.
  const { x: windowLeft, width } = useAppWindow();
  const isStill = useReducedMotion();
  // The negative `left` cancels the block's offset, so `translateX` works in window coordinates.
  // In a block at 100 the band appears once the translation passes −50, in a block at 0 right
  // after −150. Duration and linear timing must be equal in all blocks, or the pieces would drift
  // apart.
  const sweep = {
    left: -left,
    animationName: {
      from: { transform: [{ translateX: -SHIMMER_WIDTH }] },
      to: { transform: [{ translateX: width }] },
    },
    animationDuration: 1500,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as const;
  return (
    <View
      onLayout={() => ref.current?.measureInWindow((x) => setLeft(Math.round(x - windowLeft)))}
      ref={ref}
      style={[styles.block, style]}
    >
      {!isStill && <Animated.View style={[styles.shimmer, sweep]} />}
    </View>
  );
}

/** A skeleton of the content that is loading. */
function LoadingPlaceholder(props: Props) {
  const { type, customContainerPadding = spacing.s5, customCardPadding, isCentered, isListItem } = props;
  const gap = isListItem ? spacing.s5 : spacing.s3;
  const paddingLeft = customCardPadding || isCentered ? 0 : gap;
  // The layout's own container style comes last, so it can override the padding from the props.
  return (
    <View aria-busy style={[styles.container, { padding: customContainerPadding }, type.container]}>
      {type.sections.map((section, row) => (
        <View key={row} style={[styles.row, section]}>
          <Block style={type.icon ? [styles.icon, type.icon] : [styles.avatar, type.avatar]} />
          <View style={[styles.paragraph, { paddingLeft }]}>
            {type.headers.map((header, i) => (
              <Block key={`header-${i}`} style={[styles.header, isCentered && styles.centered, header]} />
            ))}
            {type.lines.map((line, i) => (
              <Block key={`line-${i}`} style={[styles.line, line]} />
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

export default memo(LoadingPlaceholder);

/**
 * `overflow` on the block cuts the band to the block's outline; without it the full band would
 * show between the bars.
 */
const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
  block: { overflow: 'hidden', backgroundColor: placeholderColors.block },
  shimmer: {
    position: 'absolute',
    height: '100%',
    width: SHIMMER_WIDTH,
    backgroundImage: placeholderColors.shimmer,
  },
  row: { flexDirection: 'row', paddingTop: spacing.s2 },
  avatar: { alignSelf: 'flex-start', borderRadius: 5 },
  icon: { alignSelf: 'flex-start', paddingRight: spacing.s6 },
  paragraph: { flex: 1, paddingTop: 2, alignItems: 'center', justifyContent: 'center' },
  header: { alignSelf: 'flex-start', width: '100%', height: spacing.s3, borderRadius: 5 },
  centered: { alignSelf: 'center' },
  line: {
    alignSelf: 'flex-start',
    width: '100%',
    height: spacing.s1,
    marginTop: spacing.s2,
    borderRadius: 5,
  },
});
