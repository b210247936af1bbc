/*
 * Fills the shared info page with translated texts, a picture, a list of examples and a single
 * button. It does not record that it was dismissed: the button just calls `onContinue`, and the
 * owner decides what follows.
 */
import { StyleSheet, View } from 'react-native';
import Icon from '../../components/Icon.component';
import InfoPageScreen from '../../components/InfoPage.component';
import { Row } from '../../components/RowOrColumn.component';
import { translate, translateNode } from '../../i18n/translate';
import { PaymentPicture } from '../../static/images/paymentPictures';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

/**
 * The number of rows follows the translation. The texts serve as React keys, so no two examples in
 * a language may be the same.
 */
const renderExamples = () => (
  <View style={styles.examples}>
    {translateNode('invoicing.ftu.examples').map((example) => (
      <Row center="vertical" key={example}>
        <Icon color={colors.colorGreenOrva} name="checkmark_circle" size={16} />
        <Typography.body2 style={styles.example}>{example}</Typography.body2>
      </Row>
    ))}
  </View>
);

/** Takes the editor's place until it has been dismissed once. */
export const PaymentsExplainer = ({ onContinue }: { onContinue: () => void }) => (
  <InfoPageScreen
    buttons={[{ type: 'primary', text: translate('invoicing.ftu.button'), onPress: onContinue }]}
    header={translate('invoicing.ftu.title')}
    picture={<PaymentPicture />}
    renderView={renderExamples}
  />
);

/**
 * `flexShrink` lets a long example wrap beside its icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  examples: {
    gap: spacing.s2,
    paddingVertical: spacing.s3,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.colorGreenOrva,
  },
  example: { flexShrink: 1, marginLeft: spacing.s1 },
});
