import { StyleSheet, View } from 'react-native';
import { translate } from '../i18n/translate';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';

/** The footer of a sign-up step, for users who have an account. */
export const LogInLink = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.footer}>
    <Typography.body2 center>{translate('login.alreadyHaveAccount')}</Typography.body2>
    <Typography.body2
      accessibilityRole="link"
      center
      onPress={onPress}
      strong
      style={styles.link}
      type="link"
    >
      {translate('login.logIn')}
    </Typography.body2>
  </View>
);

const styles = StyleSheet.create({
  footer: { flex: 1, justifyContent: 'flex-end' },
  link: { paddingVertical: spacing.s2 },
});
