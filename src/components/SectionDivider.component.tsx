/*
 * Draws a grey band between two dividers, with an optional caption in it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import Divider from './Divider.component';

/** The grey band between two groups of rows, with a caption if one is given. */
export default function SectionDivider({
  description,
  center,
}: {
  /**
   * Without a caption the band stays, held open by its minimum height of 16; a longer caption
   * makes it grow.
   */
  description?: ReactNode;
  /**
   * Affects the caption's text alone.
   */
  center?: boolean;
}) {
  return (
    <>
      <Divider />
      <View style={styles.band}>
        {description ? (
          <Typography.body2 center={center} style={styles.description} type="subtle">
            {description}
          </Typography.body2>
        ) : null}
      </View>
      <Divider />
    </>
  );
}

/**
 * The band's own padding is vertical; the caption brings the horizontal one, so the grey still
 * reaches both edges.
 */
const styles = StyleSheet.create({
  band: { minHeight: 16, paddingVertical: spacing.s0, backgroundColor: colors.colorGray10 },
  description: { paddingHorizontal: spacing.s3, paddingVertical: spacing.s0 },
});
