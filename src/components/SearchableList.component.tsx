/*
 * Shows `data` as an animated list, or else a loading placeholder, a no-results page or nothing.
 * Rows come first: if there are any, `isLoaded` is not consulted. The hooks run before this
 * choice, so the pull indicator and scroll position outlive a switch between the views. The scroll
 * handler feeds the scroll position, from which `HeaderShade` is drawn, and the refresh control is
 * shared by the list and the no-results page.
 */
import { useEffect, type ReactNode } from 'react';
import { DeviceEventEmitter, Keyboard, ScrollView, StyleSheet, View, type FlatListProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { RefreshControl } from '../host/refreshControl';
import { colors, spacing } from '../theme/DesignSystem';
import Divider from './Divider.component';
import HeaderShade from './HeaderShade.component';
import LoadingPlaceholder from './LoadingPlaceholder.component';
import NoResults from './NoResults.component';
import { CONTACTS, type PlaceholderLayout } from './PlaceholderLayouts';
import { usePullIndicator } from './usePullIndicator';
import { useReportListOpened, useScrollPosition } from './useScrollPosition';

type Props<Row> = Pick<FlatListProps<Row>, 'extraData' | 'keyExtractor' | 'renderItem'> & {
  data: readonly Row[];
  /** Saves the list from measuring its rows. */
  listItemHeight?: number;
  hasDividers?: boolean;
  /**
   * Matters only with `hasDividers`.
   */
  leftPaddedDivider?: boolean;
  isLoaded?: boolean;
  /** The search field has the focus. */
  isFocused?: boolean;
  query?: string;
  isRefreshing?: boolean;
  onRefresh?: () => void;
  loadingPlaceholder?: PlaceholderLayout;
  renderListHeader?: FlatListProps<Row>['ListHeaderComponent'];
  /** One of `ScrollListNames`. */
  usedIn?: string;
};

/**
 * Both dividers are defined outside the component to keep their identity; a new function on each
 * render would make React remount every separator.
 */
const NarrowDivider = () => <Divider style={styles.narrowDivider} />;
const WideDivider = () => <Divider style={styles.wideDivider} />;

/** A list with loading, no-results and empty states. */
export function SearchableList<Row>(props: Props<Row>): ReactNode {
  const { data, query = '', listItemHeight, onRefresh, usedIn } = props;
  const [isPulled, setIsPulled] = usePullIndicator(Boolean(props.isRefreshing));
  const { scrollY, scrollHandler } = useScrollPosition();

  useReportListOpened(usedIn, data.length);
  // Runs once, after the first render. `void` keeps the result of `emit` from being returned to
  // React as a clean-up function.
  useEffect(() => void DeviceEventEmitter.emit('recenterAll'), []);

  const refresh = () => {
    // Starts the indicator at the pull itself, since `isRefreshing` may turn true only later or
    // not in the same render.
    setIsPulled(true);
    onRefresh?.();
  };
  // Without a refresh handler the indicator would spin forever.
  const refreshControl = onRefresh && <RefreshControl onRefresh={refresh} refreshing={isPulled} />;

  if (data.length > 0) {
    // While the search field has the focus and fewer than two characters are typed, a veil covers
    // the rows. A given `listItemHeight` lets the list compute positions: with 60, row 3 starts at
    // 180.
    return (
      <View style={styles.page}>
        {props.isFocused && query.length < 2 && <ScrollView style={styles.veil} />}
        <HeaderShade scrollY={scrollY} />
        <Animated.FlatList
          ItemSeparatorComponent={
            props.hasDividers ? (props.leftPaddedDivider ? NarrowDivider : WideDivider) : undefined
          }
          ListHeaderComponent={props.renderListHeader}
          contentContainerStyle={styles.content}
          data={data}
          extraData={props.extraData}
          getItemLayout={
            listItemHeight
              ? (_data, index) => ({ length: listItemHeight, offset: listItemHeight * index, index })
              : undefined
          }
          initialNumToRender={10}
          keyExtractor={props.keyExtractor}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="always"
          onScroll={scrollHandler}
          onScrollBeginDrag={Keyboard.dismiss}
          refreshControl={refreshControl}
          renderItem={props.renderItem}
          scrollEventThrottle={1}
          windowSize={21}
        />
      </View>
    );
  }
  // An empty list that is not loaded counts as loading, whatever the query is.
  if (!props.isLoaded) return <LoadingPlaceholder type={props.loadingPlaceholder ?? CONTACTS} />;
  // Loaded, empty and not searched: there is nothing to report as not found.
  if (!query) return null;
  // A scroll view, though the content does not need scrolling, because the pull to refresh needs
  // one to hang on.
  return (
    <ScrollView contentContainerStyle={styles.full} refreshControl={refreshControl}>
      <NoResults margin={spacing.s6} />
    </ScrollView>
  );
}

/**
 * The suffix `e6` is the alpha channel, 230 of 255 or about 90%, so `colorWhite` has to be a
 * six-digit hex colour.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  veil: { position: 'absolute', inset: 0, zIndex: 1, backgroundColor: `${colors.colorWhite}e6` },
  content: { paddingTop: spacing.s1, paddingBottom: 1.5 * spacing.s7 },
  full: { height: '100%' },
  narrowDivider: { marginLeft: 70, marginRight: spacing.s3 },
  wideDivider: { marginHorizontal: spacing.s3 },
});
