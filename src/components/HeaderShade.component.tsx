/*
 * Draws a strip whose shadow grows with a shared scroll position. The animated style reads that
 * position on the UI thread, so scrolling needs no render.
 */
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';
import { StyleSheet } from 'react-native';
import { colors } from '../theme/DesignSystem';
import { elevationStyle } from '../theme/elevation';

/**
 * Used as height and as negative top margin, so the strip takes no room in the layout.
 */
const HEIGHT = 50;
const FULL_OPACITY_AT = 120;
const ELEVATION = 8;

type Props = { scrollY: SharedValue<number>; isPermanent?: boolean };

/** The header's shadow over scrolled content. The strip sits just above the content, so only its shadow shows. */
export default function HeaderShade({ scrollY, isPermanent = false }: Props) {
  // At a scroll of 60 the opacity is 0.5, while the elevation has been at its full 8 since the
  // first pixel. Clamping keeps a bounce below 0 at no shadow.
  const depth = useAnimatedStyle(() => {
    const y = isPermanent ? FULL_OPACITY_AT : scrollY.value;
    return {
      opacity: interpolate(y, [0, FULL_OPACITY_AT], [0, 1], Extrapolation.CLAMP),
      elevation: interpolate(y, [0, 1], [0, ELEVATION], Extrapolation.CLAMP),
    };
  });
  return <Animated.View pointerEvents="none" style={[styles.strip, elevationStyle(ELEVATION), depth]} />;
}

const styles = StyleSheet.create({
  strip: {
    height: HEIGHT,
    marginTop: -HEIGHT,
    marginHorizontal: -10,
    flexGrow: 0,
    zIndex: 4,
    backgroundColor: colors.colorWhite,
  },
});
