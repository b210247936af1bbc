/*
 * Draws the heading and the general error notice of a setup step, with no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import Icon from '../../components/Icon.component';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

/**
 * Font scaling is off, so the system's text size setting leaves the title unchanged.
 */
export const StepTitle = ({ children }: { children: string }) => (
  <Typography.header7Alt accessibilityRole="header" allowFontScaling={false} center style={styles.title}>
    {children}
  </Typography.header7Alt>
);

export const GenericError = () => (
  <View role="alert" style={styles.error}>
    <Icon color={colors.colorDarkYellow} name="error" size={40} />
    <Typography.body1 center>{translate('errors.generic')}</Typography.body1>
  </View>
);

const styles = StyleSheet.create({
  title: { marginVertical: spacing.s5 },
  error: { alignItems: 'center', gap: spacing.s2, marginVertical: spacing.s3 },
});
