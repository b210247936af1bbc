/*
 * Draws the code step from its props and keeps no state: each change of the text goes up through
 * handleChangeText and comes back as code. While pending is set, the field, the button and the
 * resend link are all off, so the code on display stays the one being checked. The field carries
 * the one-time-code hints for Android and iOS, which let the system offer the code from a text
 * message.
 */
import { StyleSheet } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import Button from '../../components/Button.component';
import Form from '../../components/Form.component';
import Input from '../../components/inputs/Input.component';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { StepTitle } from '../setup/stepParts.component';

interface Props {
  code: string;
  /**
   * Says only that the code is too short; the button adds pending by itself.
   */
  disabled: boolean;
  pending: boolean;
  /**
   * False while a new code is being requested or the resend lock is on.
   */
  resendActive: boolean;
  handleChangeText: (text: string) => void;
  resendCode: () => void;
  submit: () => void;
}

export function TrustedNumberCodeVerificationScreen(props: Props) {
  const { pending } = props;
  // One value drives both the press and the colour, so the two cannot disagree.
  const canResend = props.resendActive && !pending;
  const { colors } = useTheme();
  return (
    <Form padded>
      <StepTitle>{translate('trustedNumberCodeVerification.title')}</StepTitle>
      <Input
        accessibilityLabel={translate('trustedNumberSetup.code')}
        allowFontScaling={false}
        autoComplete="sms-otp"
        autoFocus
        center
        editable={!pending}
        fsClass={FullStoryClasses.MASK}
        inputFontSize={24}
        keyboardType="number-pad"
        onChangeText={(text) => props.handleChangeText(text)}
        style={styles.field}
        textContentType="oneTimeCode"
        value={props.code}
      />
      <Button
        disabled={props.disabled || pending}
        grayscale
        loading={pending}
        onPress={props.submit}
        round
        text={translate('trustedNumberCodeVerification.submit')}
      />
      <Pressable disabled={!canResend} onPress={props.resendCode} style={styles.resend}>
        <Typography.body1 color={canResend ? colors.primary : Typography.colors.subtle}>
          {translate('trustedNumberCodeVerification.resendCode')}
        </Typography.body1>
      </Pressable>
    </Form>
  );
}

const styles = StyleSheet.create({
  field: { alignSelf: 'center', width: 140, height: 60 },
  resend: { alignSelf: 'center', padding: spacing.s2 },
});
