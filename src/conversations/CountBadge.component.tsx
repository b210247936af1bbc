/*
 * Draws a count in a coloured pill, red unless the caller gives another colour.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '../theme/DesignSystem';
import { colors } from '../theme/palette';
import { Typography } from '../theme/Typography';

export const CountBadge = ({ count, color = colors.colorRed }: { count: number; color?: string }) => (
  <View style={[styles.badge, { backgroundColor: color }]}>
    <Typography.caption center strong type="reversed">
      {count}
    </Typography.caption>
  </View>
);

/**
 * The radius is half the minimum height: at 20 by 20 the badge is a circle, and wider text
 * stretches it sideways into a pill.
 */
const styles = StyleSheet.create({
  badge: {
    alignSelf: 'center',
    justifyContent: 'center',
    minWidth: 20,
    minHeight: 20,
    paddingHorizontal: spacing.s0,
    borderRadius: 10,
  },
});
