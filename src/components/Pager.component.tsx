/*
 * Measures the scroll view first and then renders the pages at exactly that size, which paging
 * relies on. Swipes and dot presses both move the scroll view, and its scroll events set `index`.
 * That index marks the current dot and hides the other pages from accessibility.
 */
import { Children, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewInstance } from 'react-native';
import { translate } from '../i18n/translate';
import { colors, spacing } from '../theme/DesignSystem';
import Pressable from './Pressable.component';

const DOT_SIZE = 8;

type Props = {
  /** One child per page. */
  children?: ReactNode;
  initialIndex?: number;
  testID?: string;
};

/** Pages that fill their parent and are swiped sideways, without looping, above a row of dots. */
export default function Pager({ children, initialIndex = 0, testID }: Props) {
  // `toArray` drops null and false, so a conditional child leaves neither a blank page nor a dot.
  const pages = Children.toArray(children);
  const scrollView = useRef<ScrollViewInstance>(null);
  // Until the first layout sets this, no page is rendered and scroll events are ignored.
  const [size, setSize] = useState<{ width: number; height: number }>();
  // With 3 pages, 5 becomes 2 and −1 becomes 0. Without pages the upper bound is −1, and the outer
  // `max` brings it back to 0.
  const [index, setIndex] = useState(() => Math.max(0, Math.min(initialIndex, pages.length - 1)));
  // At a width of 400, page 2 lies at 800; in the other direction an offset of 590 is 1.475 pages
  // and rounds to 1. The jump without animation on a content size change shows the initial page
  // once the pages exist, and keeps the current one when the width changes.
  const scrollTo = (page: number, animated: boolean) =>
    scrollView.current?.scrollTo({ x: page * (size?.width ?? 0), animated });

  return (
    <View style={styles.fill} testID={testID}>
      <ScrollView
        ref={scrollView}
        horizontal
        onContentSizeChange={() => scrollTo(index, false)}
        onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
        onScroll={({ nativeEvent }) => size && setIndex(Math.round(nativeEvent.contentOffset.x / size.width))}
        pagingEnabled
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        style={styles.fill}
      >
        {size &&
          Children.map(pages, (page, position) => (
            <View aria-hidden={position !== index} style={size}>
              {page}
            </View>
          ))}
      </ScrollView>
      <View style={styles.dots}>
        {pages.map((_page, position) => (
          <Pressable
            key={position}
            accessibilityLabel={translate('pager.page', { index: position + 1, count: pages.length })}
            aria-selected={position === index}
            onPress={() => scrollTo(position, true)}
            role="tab"
            style={styles.dotArea}
          >
            <View style={[styles.dot, position === index && styles.currentDot]} />
          </Pressable>
        ))}
      </View>
    </View>
  );
}

/**
 * Half a dot of padding on each side puts 8 between neighbouring dots and makes the area to press
 * larger than the dot.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  dotArea: { paddingHorizontal: DOT_SIZE / 2, paddingVertical: spacing.s2 },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    opacity: 0.4,
    backgroundColor: colors.colorGray40,
  },
  currentDot: { backgroundColor: colors.colorGray60 },
});
