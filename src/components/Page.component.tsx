/*
 * Wraps a screen's content in a themed background and, on request, in a scroll view with a header
 * shade. The scroll position is a shared value that drives the shade and is handed to the caller,
 * so the page does not render as it moves. In both forms the children go through `FieldOrder`.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View, type ScrollViewProps } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { spacing } from '../theme/DesignSystem';
import { useTheme } from '../theme/ThemeContext';
import HeaderShade from './HeaderShade.component';
import { FieldOrder } from './inputs/FieldOrder.component';
import { ScrollEventsService } from './ScrollEventsService';
import { useScrollPosition } from './useScrollPosition';

type Props = Omit<ScrollViewProps, 'onScroll'> & {
  /**
   * Without it the body is a plain view with no shade, and no scroll handler is attached.
   */
  isScrollView?: boolean;
  padded?: boolean;
  backgroundColor?: string;
  /** Gets the live scroll position, read and watched on the UI thread. */
  onScroll?: (scrollY: SharedValue<number>) => void;
  /**
   * Nothing is reported to `ScrollEventsService` unless this is set.
   */
  usedIn?: string;
  totalItems?: number;
  children?: ReactNode;
};

/** The body of a screen. */
export default function Page(props: Props) {
  const { isScrollView, padded, backgroundColor, onScroll, usedIn, totalItems, testID, style, ...others } =
    props;
  const theme = useTheme();
  const { scrollY, scrollHandler } = useScrollPosition();
  // Survives renders without causing one, so the report is sent once even if the effect runs
  // again.
  const hasReported = useRef(false);

  // `onScroll` is called when this effect runs, not for each scroll event. A function created
  // inline changes the dependencies and is called again after each render.
  useEffect(() => {
    onScroll?.(scrollY);
    if (!usedIn || hasReported.current) return;
    hasReported.current = true;
    ScrollEventsService.trackScrollEvent(scrollY.value, totalItems, usedIn);
  }, [onScroll, scrollY, totalItems, usedIn]);

  // Later entries win, so `style` can override both the background and the padding.
  const body = [
    { flex: 1, backgroundColor: backgroundColor ?? theme.components.page.backgroundColor },
    padded && styles.padded,
    style,
  ];
  const children = <FieldOrder>{props.children}</FieldOrder>;
  return (
    <View accessible={false} style={styles.page} testID={testID}>
      {isScrollView ? (
        <>
          <HeaderShade scrollY={scrollY} />
          <Animated.ScrollView
            {...others}
            accessible={false}
            keyboardShouldPersistTaps="always"
            onScroll={scrollHandler}
            style={body}
          >
            {children}
          </Animated.ScrollView>
        </>
      ) : (
        <View {...others} accessible={false} style={body}>
          {children}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  padded: { padding: spacing.s3 },
});
