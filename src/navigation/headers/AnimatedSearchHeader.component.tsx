/*
 * Slides a header between its title row and its search bar. The props choose a destination, an
 * effect animates one shared position towards it, and a progress from 0 to 1 is derived from that
 * position. All the animated styles read this progress, so the title, the buttons and the search
 * bar stay in step. Both rows remain mounted throughout and are only moved and faded.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import SegmentButtons from '../../components/SegmentButtons.component';
import { ifIOS } from '../../device/appInfo';
import { useAppWindow } from '../../host/useAppWindow';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { ExtraHeaderButton, HeaderSearchBar, type SearchHeaderProps } from './searchHeaderParts';

export const EDIT_DEST = 0;
export const TITLE_DEST = 50;
export const SEARCH_DEST = 100;
/**
 * Interpolation needs its input range in rising order, so the three stops must keep their order if
 * their values change.
 */
export const DEFAULT_INPUT_RANGE = [EDIT_DEST, TITLE_DEST, SEARCH_DEST];

const SLIDE = { duration: 400, easing: Easing.out(Easing.exp) };

/**
 * Search wins when both flags are set.
 */
function destinationOf({ shouldShowSearchBar, shouldShowTitle }: SearchHeaderProps): number {
  if (shouldShowSearchBar) return SEARCH_DEST;
  return shouldShowTitle ? TITLE_DEST : EDIT_DEST;
}

/** The search header of iOS: the search bar slides in from the right and pushes the title row out. */
export function AnimatedSearchHeader(props: SearchHeaderProps) {
  const { width } = useAppWindow();
  const theme = useTheme();
  const destination = destinationOf(props);
  // Starts at the edit stop whatever the props say, so a header that mounts with its search bar
  // open still slides it in.
  const position = useSharedValue(EDIT_DEST);
  useEffect(() => position.set(withTiming(destination, SLIDE)), [destination, position]);

  // The edit and title stops both give 0 and therefore look the same. Movement happens only
  // between 50 and 100: a position of 75 gives a progress of 0.5.
  const progress = useDerivedValue(() => interpolate(position.value, DEFAULT_INPUT_RANGE, [0, 0, 1]));
  const inset = spacing.s2;
  const titleRowStyle = useAnimatedStyle(() => ({
    opacity: 1 - progress.value,
    bottom: inset * progress.value,
  }));
  // At a width of 400 and a progress of 0.5, the title stands 200 to the left, the buttons 50 to
  // the right, and the search bar still has 200 to go at half opacity.
  const titleStyle = useAnimatedStyle(() => ({ transform: [{ translateX: -width * progress.value }] }));
  const buttonsStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: (width / 4) * progress.value }],
  }));
  const searchStyle = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ translateX: width * (1 - progress.value) }],
  }));

  // The title row lies over the search bar through its zIndex and stays there when faded out. It
  // has to stop taking touches while the search shows, or it would catch those meant for the bar.
  return (
    <View style={[styles.header, { backgroundColor: theme.colors.white, paddingTop: ifIOS(inset, 0) }]}>
      <Animated.View
        pointerEvents={props.shouldShowSearchBar ? 'none' : 'auto'}
        style={[styles.titleRow, { width }, titleRowStyle]}
      >
        <Animated.View style={[{ width: width / 2 }, titleStyle]}>
          <Typography.tabHeader allowFontScaling={false} center>
            {props.title}
          </Typography.tabHeader>
        </Animated.View>
        <Animated.View style={[{ width: width / 7 }, titleStyle]}>
          <ExtraHeaderButton {...props} />
        </Animated.View>
        <Animated.View style={[styles.buttons, { width: width / 4 }, buttonsStyle]}>
          <SegmentButtons buttons={props.rightButtons} />
        </Animated.View>
      </Animated.View>
      <Animated.View style={searchStyle}>
        <HeaderSearchBar {...props} />
      </Animated.View>
    </View>
  );
}

/**
 * The title row is positioned absolutely and adds no height, so the header is as tall as the
 * search bar and its padding. Hiding the overflow cuts off whatever has slid past the edges.
 */
const styles = StyleSheet.create({
  header: { width: '100%', overflow: 'hidden' },
  titleRow: {
    position: 'absolute',
    top: spacing.s2,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end' },
});
