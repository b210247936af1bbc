/*
 * Renders rows in sections with an animated `SectionList` under a header shade. Scrolling goes
 * through an animated handler and a shared value, so it causes no render by itself. An effect
 * after each render compares that value with the last reported one and passes changes on to
 * `ScrollEventsService`. The measured width and the row count of the first section set the bottom
 * padding.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import {
  DeviceEventEmitter,
  Keyboard,
  SectionList,
  StyleSheet,
  View,
  type SectionListData,
  type SectionListProps,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import HeaderShade from './HeaderShade.component';
import NoResults from './NoResults.component';
import { ScrollEventsService } from './ScrollEventsService';
import { useScrollPosition } from './useScrollPosition';

/**
 * Assumed for each row when padding: at a width of 400, 3 rows take 216 and add 184 of padding,
 * while 6 rows take 432 and add none.
 */
const ROW_HEIGHT = 72;
/** Room for floating controls, so that the last row can scroll clear of them. */
const FLOATING_HEIGHT = 75;

type Section<Row> = {
  data: readonly Row[];
  title?: string;
  renderHeader?: (section: { title?: string; data: readonly Row[] }) => ReactNode;
  renderFooter?: () => ReactNode;
};

type Props<Row> = Omit<SectionListProps<Row, Section<Row>>, 'sections'> & {
  sections: Section<Row>[];
  /** Shows the shade whatever the scroll position. */
  hasPermanentElevation?: boolean;
  /** One of `ScrollListNames`. */
  usedIn?: string;
  /**
   * Called here and handed to the list as an element. A new function on each render therefore
   * updates the header instead of mounting it again.
   */
  renderListHeader?: () => ReactNode;
  renderListFooter?: () => ReactNode;
};

// The animated list loses the row type.
const AnimatedSectionList = Animated.createAnimatedComponent(SectionList) as unknown as typeof SectionList;

/** Pads a short list so that it still scrolls. */
export const getListPadding = (width: number, rowCount: number) => ({
  paddingTop: spacing.s0,
  paddingBottom: FLOATING_HEIGHT + Math.max(0, width - ROW_HEIGHT * rowCount) + spacing.s0,
});

/**
 * A section's own `renderHeader` wins and is called even without rows. A plain title is dropped
 * when its section is empty, so it does not stand alone.
 */
function SectionHeader<Row>({ section }: { section: SectionListData<Row, Section<Row>> }) {
  const { title, data, renderHeader } = section;
  if (renderHeader) return renderHeader({ title, data });
  if (!title || data.length === 0) return null;
  return (
    <Typography.subtitle2 accessibilityRole="header" style={styles.title} type="subtle">
      {title}
    </Typography.subtitle2>
  );
}

/** A list in sections that fills a screen. */
export default function ListPage<Row>(props: Props<Row>) {
  // What remains in `list` is spread after the defaults, so a caller's value replaces the one set
  // here.
  const { sections, hasPermanentElevation, usedIn, renderListHeader, renderListFooter, ...list } = props;
  // Zero until the first layout, which leaves only the floating room and the spacing as bottom
  // padding.
  const [width, setWidth] = useState(0);
  // Counted once, on the first render; later reports send that number.
  const [itemCount] = useState(() => sections.reduce((sum, { data }) => sum + data.length, 0));
  const { scrollY, scrollHandler } = useScrollPosition();

  // Reported after every render, the earliest that the script thread learns of scrolling. The first report registers
  // the list.
  const reportedY = useRef<number>(undefined);
  useEffect(() => {
    const y = scrollY.value;
    // Renders that did not follow a scroll end here, so a position is not reported twice in a row.
    if (y === reportedY.current) return;
    // Has to be read before the next line overwrites the ref. The first report sends 0 in place of
    // the item count.
    const isFirst = reportedY.current === undefined;
    reportedY.current = y;
    DeviceEventEmitter.emit('recenterAll');
    ScrollEventsService.trackScrollEvent(y, isFirst ? 0 : itemCount, usedIn);
  });

  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.page}>
      <HeaderShade isPermanent={hasPermanentElevation} scrollY={scrollY} />
      <AnimatedSectionList
        ListEmptyComponent={NoResults}
        ListFooterComponent={renderListFooter && <View>{renderListFooter()}</View>}
        ListHeaderComponent={renderListHeader && <View>{renderListHeader()}</View>}
        contentContainerStyle={getListPadding(width, sections[0]?.data.length ?? 0)}
        initialNumToRender={20}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="always"
        onScroll={scrollHandler}
        onScrollBeginDrag={Keyboard.dismiss}
        removeClippedSubviews
        renderSectionFooter={({ section }) => <>{section.renderFooter?.()}</>}
        renderSectionHeader={SectionHeader}
        scrollEventThrottle={1}
        sections={sections}
        stickySectionHeadersEnabled={false}
        {...list}
      />
    </View>
  );
}

/**
 * Clipping hides the shade's strip, which lies above the top edge, and leaves the shadow it casts
 * inside.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  title: { marginLeft: spacing.s3 },
});
