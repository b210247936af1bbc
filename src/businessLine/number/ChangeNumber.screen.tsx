/*
 * Asks for a typed confirmation before the line's number is given up. The typed text is the only
 * state held here and merely unlocks the button. The deletion and its progress belong to the
 * parent, which passes them in as `resetOBLNumber` and `isBusy`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Button from '../../components/Button.component';
import Divider from '../../components/Divider.component';
import Form from '../../components/Form.component';
import Icon from '../../components/Icon.component';
import Input from '../../components/inputs/Input.component';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

export function ChangeNumberScreen({
  isBusy,
  resetOBLNumber,
}: {
  /**
   * Only shows the button as loading. The parent ignores further presses itself while it is busy.
   */
  isBusy: boolean;
  resetOBLNumber: () => void;
}) {
  // Starts empty, so the button is disabled at first. The comparison ignores case but nothing
  // else: 'Change' and 'CHANGE' unlock it, while 'change' followed by a space does not. The word
  // is fixed in the code, so the text of every language has to ask for this English word.
  const [confirmation, setConfirmation] = useState('');
  return (
    <Form>
      <Divider />
      <View style={styles.warning}>
        <Icon color={colors.colorOrange} name="error" />
        <Typography.body2 style={styles.warningText}>
          <Typography.body2 strong>{translate('changeNumberScreen.areYouSure')}</Typography.body2>{' '}
          {translate('changeNumberScreen.blurb')}
        </Typography.body2>
      </View>
      <Divider />
      <View style={styles.body}>
        <Typography.body1>{translate('changeNumberScreen.description')}</Typography.body1>
        <Input
          autoCorrect={false}
          isRequired
          onChangeText={(text) => setConfirmation(text)}
          title={translate('changeNumberScreen.confirmChange')}
          value={confirmation}
        />
        <Typography.caption strong>{translate('changeNumberScreen.fraudulentNumbers')}</Typography.caption>
        <Button
          center
          colorDestructive
          disabled={confirmation.toLowerCase() !== 'change'}
          loading={isBusy}
          onPress={resetOBLNumber}
          text={translate('changeNumberScreen.buttonConfirm')}
          trackId={AnalyticsEvents.CONFIRM_CHANGE_NUMBER}
        />
      </View>
    </Form>
  );
}

/**
 * `warningText` has to shrink, because in a row React Native would otherwise let the text run past
 * the edge instead of wrapping it beside the icon.
 */
const styles = StyleSheet.create({
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s2,
    padding: spacing.s3,
    backgroundColor: colors.colorWarning,
  },
  warningText: { flexShrink: 1 },
  body: { gap: spacing.s1, padding: spacing.s3 },
});
