/*
 * Draws the row of tab headers with a bar under the current one. It keeps no selection of its own:
 * the parent passes `index`, a press reports the pressed position through `onPress`, and the bar
 * moves only when a new `index` comes back. `tabChange` is shared with the tab bar's strip of
 * scenes, so that scenes and bar slide in step.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { colors, spacing } from '../theme/DesignSystem';
import { elevationStyle } from '../theme/elevation';
import type { RecordingProps } from '../theme/recordingAttributes';
import { useTheme } from '../theme/ThemeContext';
import { Typography } from '../theme/Typography';
import { FadeThroughContext } from './FadeThroughProvider.component';
import Pressable from './Pressable.component';

/**
 * Used for the row's fixed style and as the value that the animated style returns to after a fade.
 */
const ELEVATION = 3;

/** The timing of the scene and indicator animations. */
export const tabChange = { transitionProperty: 'transform', transitionDuration: 400 } as const;

export interface TabRoute {
  key: string;
  title: string;
  hasBadge: boolean;
  /**
   * Undefined leaves the number out, while 0 is shown.
   */
  count?: number;
}

type Props = RecordingProps & {
  routes: TabRoute[];
  index: number;
  hideCount: boolean;
  width: number;
  onPress: (index: number) => void;
};

/**
 * The title and the count share one line of text, so when room is short the end is cut off, count
 * first. The badge sits outside the label's right edge and takes no room from it.
 */
function TabLabel({
  route,
  isFocused,
  hideCount,
}: {
  route: TabRoute;
  isFocused: boolean;
  hideCount: boolean;
}) {
  const theme = useTheme();
  return (
    <View style={styles.label}>
      <Typography.body1 numberOfLines={1} type={isFocused ? 'normal' : 'subtle'}>
        {route.title}
        {!hideCount && route.count !== undefined && (
          <Typography.subtitle2 strong type="brandDark">{`  ${route.count}`}</Typography.subtitle2>
        )}
      </Typography.body1>
      {route.hasBadge && <View style={[styles.badge, { backgroundColor: theme.colors.red }]} />}
    </View>
  );
}

export default function TabRow({ routes, index, hideCount, width, onPress, ...recording }: Props) {
  // No elevation during a fade-through, or the shadow would stay behind.
  const { isCrossFading } = use(FadeThroughContext);
  // Comes last in the row's style list, so that its value wins over an elevation set before it. A
  // context without the shared value leaves the elevation at 3.
  const elevation = useAnimatedStyle(() => ({ elevation: isCrossFading?.value ? 0 : ELEVATION }));
  // The same share that `flex: 1` gives each tab: a width of 400 with 4 tabs makes 100, and index
  // 2 puts the indicator at 200. At least one route is needed; the tab bar draws a placeholder
  // instead when there are none.
  const tabWidth = width / routes.length;
  return (
    <Animated.View {...recording} role="tablist" style={[styles.row, elevationStyle(ELEVATION), elevation]}>
      {routes.map((route, i) => (
        <Pressable
          accessibilityLabel={route.title}
          accessibilityRole="tab"
          aria-selected={i === index}
          key={route.key}
          onPress={() => onPress(i)}
          style={styles.tab}
          type="highlight"
        >
          <TabLabel hideCount={hideCount} isFocused={i === index} route={route} />
        </Pressable>
      ))}
      <Animated.View
        style={[
          styles.indicator,
          { width: tabWidth, transform: [{ translateX: index * tabWidth }] },
          tabChange,
        ]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: colors.colorWhite, zIndex: 1 },
  tab: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: spacing.s1 },
  label: { flexDirection: 'row', maxWidth: '100%' },
  badge: { position: 'absolute', right: -16, width: 8, height: 8, borderRadius: 8 },
  indicator: { position: 'absolute', bottom: 0, left: 0, height: 4, backgroundColor: colors.colorGreenOrva },
});
