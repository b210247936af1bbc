/*
 * Lays out buttons in a row under a thin divider line, and supplies a button preset to put in it.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing, theme } from '../theme/DesignSystem';
import { colors } from '../theme/palette';
import ButtonWithIcon from './ButtonWithIcon.component';

export const ActionBar = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>{children}</View>
);

/**
 * The caller's props are spread last, so they override the transparent background, the icon colour
 * and the size. Placed before the defaults, they would lose to them.
 */
export const BarButton = (props: ComponentProps<typeof ButtonWithIcon>) => (
  <ButtonWithIcon backgroundColor="transparent" iconColor={colors.colorGray110} size={35} {...props} />
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s2,
    paddingHorizontal: spacing.s2,
    paddingVertical: spacing.s1,
    borderTopWidth: 1,
    borderTopColor: theme.dividerColor,
  },
});
