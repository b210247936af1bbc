/*
 * Shows a set of scenes as one wide strip that slides sideways below a row of tabs. `chosen` holds
 * the last requested index and `visited` the indexes whose scenes may be built. A press on a tab
 * and a scene's `jumpTo` both go through `switchTo`, which updates the two and then reports the
 * change. A scene that was built stays mounted when another tab is chosen, so its state survives.
 */
import { memo, startTransition, useState, type ComponentType, type ReactElement } from 'react';
import { StyleSheet, View, type RefreshControlProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { hiddenScene } from '../host/hiddenScene';
import { useAppWindow } from '../host/useAppWindow';
import { recordingAttributes, type RecordingProps } from '../theme/recordingAttributes';
import LoadingPlaceholder from './LoadingPlaceholder.component';
import Page from './Page.component';
import { CONTACTS } from './PlaceholderLayouts';
import TabRow, { tabChange, type TabRoute } from './TabRow.component';

type SceneProps = Record<string, unknown>;

export interface Tab {
  /** Defaults to the title. */
  key?: string;
  /**
   * Doubles as the key when `key` is absent or empty. Titles must then differ, since React and
   * `jumpTo` both tell tabs apart by the key.
   */
  title: string;
  component: ComponentType<SceneProps>;
  props?: SceneProps & { count?: number; renderRefreshControl?: () => ReactElement<RefreshControlProps> };
  hasBadge?: boolean;
  /** The component scrolls, so that it can leave out rows that are out of sight. */
  isScrollable?: boolean;
}

type Props = RecordingProps &
  SceneProps & {
    tabs?: Tab[];
    /** Without counts a scene does its own scrolling; with them it is wrapped in a scrolling page unless it scrolls. */
    hideCount?: boolean;
    /**
     * Builds the scenes right away instead of at the first visit to their tab.
     */
    shouldDisableLazyLoad?: boolean;
    onIndexChange?: (index: number) => void;
    trackSource?: string;
  };

const tabsToRoutes = (tabs: Tab[]): TabRoute[] =>
  tabs.map(({ key, title, hasBadge, props }) => ({
    key: key || title,
    title,
    hasBadge: Boolean(hasBadge),
    count: props?.count,
  }));

function Scene({ tab, hideCount, sceneProps }: { tab?: Tab; hideCount: boolean; sceneProps: SceneProps }) {
  const Content = tab?.component;
  if (!Content) return null;
  // The tab's own props are spread last, so they win over what the bar passes to its scenes.
  if (hideCount || tab.isScrollable) return <Content {...sceneProps} {...tab.props} />;
  // The page takes over the scrolling and the refresh control. `shouldHideRefresh` comes last so
  // that a tab's props can't undo it.
  return (
    <Page
      isScrollView
      refreshControl={tab.props?.renderRefreshControl?.()}
      showsVerticalScrollIndicator={false}
      snapToInterval={100}
    >
      <View style={styles.tallScene}>
        <Content {...sceneProps} {...tab.props} shouldHideRefresh />
      </View>
    </Page>
  );
}

/** Several screens side by side under a row of tabs. */
function TabBar(props: Props) {
  const { tabs = [], hideCount = false, shouldDisableLazyLoad = false, onIndexChange, trackSource } = props;
  const { width } = useAppWindow();
  const [chosen, setChosen] = useState(0);
  // Starts with the tab shown at mount. Indexes are added without a check for duplicates, as the
  // list is only asked whether it includes one.
  const [visited, setVisited] = useState([0]);
  const routes = tabsToRoutes(tabs);
  // This return has to stay below the hooks, which React needs in the same order with and without
  // tabs.
  if (routes.length === 0) return <LoadingPlaceholder type={CONTACTS} />;

  // `chosen` may point past the end after the list shrinks: with `chosen` at 4 and 3 tabs left,
  // the index is 2.
  const index = Math.min(chosen, routes.length - 1);
  const switchTo = (next: number) => {
    // Ends a press on the current tab, and also the -1 that `jumpTo` passes on for an unknown key,
    // before state or analytics are touched.
    if (next === index || !routes[next]) return;
    setChosen(next);
    // The placeholder slides in while the scene is being built.
    startTransition(() => setVisited((before) => [...before, next]));
    onIndexChange?.(next);
    Analytics.trackClick(eventName(trackSource, AnalyticsEvents.TAB, routes[next].title));
  };
  const sceneProps = {
    ...props,
    jumpTo: (key: string) => switchTo(routes.findIndex((route) => route.key === key)),
  };

  // The strip is as wide as its scenes together and moves left by one window width per index: at a
  // width of 400, index 2 of 3 tabs gives a strip of 1200 shifted by -800.
  return (
    <View style={styles.container}>
      <TabRow
        {...recordingAttributes(props)}
        hideCount={hideCount}
        index={index}
        onPress={switchTo}
        routes={routes}
        width={width}
      />
      <View style={styles.scenes}>
        <Animated.View
          style={[
            styles.strip,
            { width: width * routes.length, transform: [{ translateX: -index * width }] },
            tabChange,
          ]}
        >
          {routes.map((route, i) => (
            <View
              key={route.key}
              {...(i !== index && hiddenScene)}
              style={[{ width }, i !== index && hiddenScene.style]}
            >
              {shouldDisableLazyLoad || visited.includes(i) ? (
                <Scene hideCount={hideCount} sceneProps={sceneProps} tab={tabs[i]} />
              ) : (
                <LoadingPlaceholder type={CONTACTS} />
              )}
            </View>
          ))}
        </Animated.View>
      </View>
    </View>
  );
}

export default memo(TabBar);

const styles = StyleSheet.create({
  container: { flex: 1 },
  scenes: { flex: 1, overflow: 'hidden' },
  strip: { flex: 1, flexDirection: 'row' },
  tallScene: { minHeight: 800 },
});
