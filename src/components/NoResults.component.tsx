import { StyleSheet } from 'react-native';
import { translate } from '../i18n/translate';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';

/** What a list shows in place of its rows when a search found none. */
export default function NoResults({ margin }: { margin?: number }) {
  return (
    <Typography.body1 center style={margin === undefined ? styles.text : { margin }}>
      {translate('errors.noResults')}
    </Typography.body1>
  );
}

const styles = StyleSheet.create({ text: { marginTop: spacing.s3 } });
