/*
 * Shows a static hint about line items: an icon beside a subtle, translated caption in a grey
 * rounded box. The caption has flex 1, so it takes the width that the icon leaves and a long
 * translation wraps inside the box.
 */
import { StyleSheet } from 'react-native';
import Icon from '../../components/Icon.component';
import { Row } from '../../components/RowOrColumn.component';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

export const LineItemsInfo = () => (
  <Row style={styles.box}>
    <Icon name="details" size={24} />
    <Typography.caption style={styles.text} type="subtle">
      {translate('invoicing.lineItemsInfo')}
    </Typography.caption>
  </Row>
);

const styles = StyleSheet.create({
  box: {
    marginVertical: spacing.s3,
    padding: spacing.s3,
    borderRadius: 10,
    backgroundColor: colors.colorGray10,
  },
  text: { flex: 1, marginLeft: spacing.s2 },
});
