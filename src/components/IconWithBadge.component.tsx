/*
 * Lays a red badge over the upper right corner of an icon. `hasBadge` alone decides whether it
 * shows; `badgeCount` chooses between a number and a dot.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, spacing, theme } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import Icon, { type IconProps } from './Icon.component';

type Props = Pick<IconProps, 'name' | 'color' | 'size'> & {
  hasBadge?: boolean;
  badgeCount?: number;
  style?: StyleProp<ViewStyle>;
};

const HIGHEST_COUNT = 99;

/**
 * A count of 99 is shown as it is and 100 becomes `99+`; 0 or less gives the dot.
 */
function Badge({ count }: { count: number }) {
  if (count <= 0) return <View style={styles.dot} />;
  return (
    <View style={styles.badge}>
      <Typography.button center maxFontScale={1} strong type="reversed">
        {count > HIGHEST_COUNT ? `${HIGHEST_COUNT}+` : count}
      </Typography.button>
    </View>
  );
}

/** An icon with a count of what is new, or a dot where there is no count. */
export default function IconWithBadge(props: Props) {
  // With the count defaulting to 0, `hasBadge` on its own is enough for a dot.
  const { name, color, size = theme.iconSize, hasBadge, badgeCount = 0, style } = props;
  return (
    <View style={[styles.container, style]}>
      <Icon color={color} name={name} size={size} />
      {hasBadge && <Badge count={badgeCount} />}
    </View>
  );
}

/**
 * Both badge styles are positioned absolutely, so they never move the icon. The right edge is
 * fixed, so a longer count widens the badge to the left, over the icon.
 */
const styles = StyleSheet.create({
  container: { minWidth: 24, height: 24, margin: 5 },
  badge: {
    position: 'absolute',
    right: -12,
    top: -6,
    minWidth: 20,
    paddingHorizontal: spacing.s0,
    borderRadius: 6,
    backgroundColor: colors.colorRed,
  },
  dot: {
    position: 'absolute',
    right: -4,
    top: -6,
    width: 10,
    height: 10,
    borderRadius: 9,
    backgroundColor: colors.colorRed,
  },
});
