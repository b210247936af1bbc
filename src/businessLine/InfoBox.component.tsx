/*
 * Lays out a grey rounded row with an info icon at the start and the caller's content beside it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Icon from '../components/Icon.component';
import { colors, spacing } from '../theme/DesignSystem';

/** A grey note with an info icon. */
export const InfoBox = ({ children, iconSize = 20 }: { children: ReactNode; iconSize?: number }) => (
  <View style={styles.box}>
    <Icon name="info" size={iconSize} />
    <View style={styles.text}>{children}</View>
  </View>
);

/**
 * `flex: 1` gives the content the width that the icon leaves, so long text wraps inside the box.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: spacing.s2,
    marginTop: spacing.s2,
    padding: spacing.s3,
    borderRadius: 10,
    backgroundColor: colors.colorGray10,
  },
  text: { flex: 1, gap: spacing.s0 },
});
