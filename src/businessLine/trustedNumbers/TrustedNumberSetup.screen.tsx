/*
 * Draws the number field with its submit button, an error and a link to the help text. It keeps
 * neither the number nor the request state: both come in as props, and edits and presses go out
 * through `handleChangeText` and `submit`. The field and button appear after a short delay, in a
 * row that already has its final height. The help text opens in a bottom sheet over the form.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Button from '../../components/Button.component';
import Divider from '../../components/Divider.component';
import Form from '../../components/Form.component';
import Icon from '../../components/Icon.component';
import PhoneField from '../../components/inputs/PhoneField.component';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography, VTText } from '../../theme/Typography';
import { useHasElapsed } from '../../utils/timerHooks';
import { showKeyboardDelay } from '../setup/setupConstants';
import { StepTitle } from '../setup/stepParts.component';

interface Props {
  trustedNumber: string;
  /**
   * Already translated; null leaves the alert out.
   */
  error: string | null;
  /**
   * Puts the button in its loading state while the code is requested.
   */
  pending: boolean;
  /**
   * Set while the typed text is not a valid phone number, so it applies to the empty field at the
   * start as well.
   */
  disabled: boolean;
  /**
   * True picks the text `trustedNumberSetup.description`, false
   * `trustedNumberSetup.descriptionNoSetup`.
   */
  isDuringSetup: boolean;
  handleChangeText: (text: string) => void;
  submit: () => void;
}

/**
 * The second explanation is nested in the text element of the others, so the bold part flows
 * within one paragraph instead of starting its own line. `styles` is defined further down, which
 * works because it is read at rendering, after the module has loaded.
 */
const TrustedNumberFAQ = () => (
  <View style={styles.faq}>
    <Typography.body1 accessibilityRole="header" center strong>
      {translate('trustedNumberSetup.faq.title')}
    </Typography.body1>
    <Divider />
    <Typography.body1 style={styles.explanation}>
      {translate('trustedNumberSetup.faq.explanation1')}
      <Typography.body1 strong>{translate('trustedNumberSetup.faq.explanation2')}</Typography.body1>
      {translate('trustedNumberSetup.faq.explanation3')}
    </Typography.body1>
  </View>
);

function showHelp(): void {
  // The focused field usually has the keyboard open, which would compete with the sheet for the
  // bottom of the window.
  Keyboard.dismiss();
  BottomSheetService.showBottomSheet({
    dismissLabel: translate('close'),
    renderContent: () => <TrustedNumberFAQ />,
  });
}

export function TrustedNumberSetupScreen(props: Props) {
  // The field focuses itself when it mounts, which raises the keyboard. Mounting it late therefore
  // delays the keyboard as well; rendering it at once would bring the keyboard up immediately.
  const isFieldShown = useHasElapsed(showKeyboardDelay);
  return (
    <Form padded>
      <StepTitle>{translate('trustedNumberSetup.title')}</StepTitle>
      <VTText center muted>
        {translate(`trustedNumberSetup.${props.isDuringSetup ? 'description' : 'descriptionNoSetup'}`)}
      </VTText>
      <View style={styles.row}>
        {isFieldShown && (
          <>
            <PhoneField
              accessibilityLabel={translate('trustedNumberSetup.placeholder')}
              autoComplete="tel"
              autoFocus
              inputFontSize={18}
              onChangeText={props.handleChangeText}
              placeholder={translate('trustedNumberSetup.placeholder')}
              style={styles.field}
              textContentType="telephoneNumber"
              value={props.trustedNumber}
            />
            <Button
              disabled={props.disabled}
              grayscale
              loading={props.pending}
              onPress={props.submit}
              round
              text={translate('trustedNumberSetup.submit')}
            />
          </>
        )}
      </View>
      <VTText center muted size={2}>
        {translate('trustedNumberSetup.moreDescription')}
      </VTText>
      {props.error && (
        <Typography.body2 center role="alert" style={styles.error} type="error">
          {props.error}
        </Typography.body2>
      )}
      <Pressable
        accessibilityLabel={translate('trustedNumberSetup.faq.buttonText')}
        onPress={showHelp}
        style={styles.help}
        trackId={AnalyticsEvents.TRUSTED_SETUP}
        trackMeta={{ source: AnalyticsEvents.FAQ }}
      >
        <Icon color={colors.colorLink} name="help-circle" size={25} />
        <Typography.body2 type="link">{translate('trustedNumberSetup.faq.buttonText')}</Typography.body2>
      </Pressable>
    </Form>
  );
}

/**
 * The row's fixed height of 94 reserves the place of the delayed field, so the texts below do not
 * move when it appears. The field is 54 high and centered, which leaves 20 above and below. The
 * automatic top margin of `help` takes up the free height and pushes the link down.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.s2, height: 94 },
  field: { width: 189, height: 54 },
  error: { marginTop: spacing.s3 },
  help: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: spacing.s1,
    marginTop: 'auto',
    padding: spacing.s2,
  },
  faq: { gap: spacing.s3, padding: spacing.s3 },
  explanation: { lineHeight: 24 },
});
