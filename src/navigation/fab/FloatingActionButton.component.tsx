/*
 * Draws a round add button, raised and in the theme's primary colour, near the bottom right corner
 * of its parent. What a press does is left to the caller, while the tracking name is fixed and the
 * caller may add tracking data.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import ElevationAndroid from '../../components/Elevation.component';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { colors, spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';

/**
 * Rounds the button fully as long as its sides are no longer than 200. The elevation wrapper gets
 * the same radius, so that its outline follows the button's.
 */
const ROUND = 100;

interface Props {
  onPress: () => void;
  /** The button's position. */
  trackMeta?: Record<string, unknown>;
}

/** The round button in the corner of the tab roots. */
export const FloatingActionButton = memo(function FloatingActionButton({ onPress, trackMeta }: Props) {
  const { primary } = useTheme().colors;
  return (
    <View style={styles.anchor}>
      <View style={styles.place}>
        <ElevationAndroid backgroundColor={primary} borderRadius={ROUND} z={3}>
          <Pressable
            accessibilityLabel={AnalyticsEvents.FAB}
            hitSlop={{ top: 10 }}
            onPress={onPress}
            style={[styles.button, { backgroundColor: primary }]}
            trackId={AnalyticsEvents.FAB}
            trackMeta={trackMeta}
          >
            <Icon color={colors.colorWhite} name="add" size={30} />
          </Pressable>
        </ElevationAndroid>
      </View>
    </View>
  );
});

/**
 * The anchor is a box of 1 by 1 that the button overflows up and to the left, so overflow has to
 * stay visible. Both levels are offset by spacing.s3, which puts the button two such steps from
 * the parent's right and bottom edges.
 */
const styles = StyleSheet.create({
  anchor: {
    position: 'absolute',
    right: spacing.s3,
    bottom: spacing.s3,
    width: 1,
    height: 1,
    overflow: 'visible',
  },
  place: { position: 'absolute', right: spacing.s3, bottom: spacing.s3 },
  button: {
    width: spacing.s7,
    height: spacing.s7,
    borderRadius: ROUND,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
