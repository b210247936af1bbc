/*
 * Renders one e-mail form for two purposes, with isNewAccount deciding between signing up and
 * logging in. The screen stores neither the address nor the mode: typing, submitting and switching
 * go out through callbacks and return as props. Switching the mode also starts the animation whose
 * values the submit button reads. When sign-up is disabled, the switch and the tour card are left
 * out.
 */
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Button from '../../components/Button.component';
import Form from '../../components/Form.component';
import Icon from '../../components/Icon.component';
import Input from '../../components/inputs/Input.component';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { EnvBadge } from './EnvBadge.component';
import PeekCard from './PeekCard.component';
import { SubmitEmail } from './SubmitEmail.component';
import { useSigningAnimations } from './useSigningAnimations';

interface Props {
  /**
   * Shown trimmed, so a pasted address with a trailing space appears without it; null leaves the
   * input's value undefined.
   */
  username?: string | null;
  /**
   * Empty when there is no error. Its presence also changes the height of the field's container
   * from s7 to s8.
   */
  error: string;
  /**
   * While this is true, the mode switch is disabled, so the button can't change the mode during a
   * check.
   */
  isCheckingAccount: boolean;
  isNewAccount: boolean;
  isSignupEnabled: boolean;
  handleOnUpdate: (text: string) => void;
  /** Checks the address, for signing up or for logging in. */
  handleSubmit: (isSigningUp: boolean) => void;
  setIsNewAccount: (isNewAccount: boolean) => void;
}

/** The e-mail step of signing up and of logging in. */
export default function SigningScreen(props: Props) {
  const { username, error, isCheckingAccount, isNewAccount, isSignupEnabled, handleSubmit, setIsNewAccount } =
    props;
  // One set of values serves two places: this component triggers the change, and SubmitEmail turns
  // the values into label widths and opacities.
  const animations = useSigningAnimations({ isNewAccount });

  const submit = () => {
    // The button's press is dropped only in sign-up mode with sign-up disabled. Logging in passes
    // whatever the flag says.
    if (!isNewAccount || isSignupEnabled) handleSubmit(isNewAccount);
  };

  const onToggleLoginSignup = () => {
    setIsNewAccount(!isNewAccount);
    // Here isNewAccount still holds the mode being left, because the setter doesn't alter this
    // render's props. Leaving sign-up (true) is therefore tracked as LOG_IN, the mode being
    // entered.
    Analytics.trackClick(isNewAccount ? AnalyticsEvents.LOG_IN : AnalyticsEvents.SIGN_UP, {
      source: AnalyticsEvents.USER_EMAIL_SCREEN,
    });
    animations.toggleLoginSignup();
  };

  return (
    <Form padded>
      <View style={styles.badge}>
        <Icon color={colors.colorWhite} name="orva_mark" size={32} />
      </View>
      <EnvBadge />
      <View style={[styles.field, { height: error ? spacing.s8 : spacing.s7 }]}>
        <Input
          autoCapitalize="none"
          autoComplete="username"
          autoCorrect={false}
          error={error}
          keyboardType="email-address"
          noMarginVertical
          onChangeText={props.handleOnUpdate}
          onSubmitEditing={() => handleSubmit(isNewAccount)}
          placeholder={translate('login.usernamePlaceholder')}
          placeholderOnFocus
          textContentType="username"
          title={translate('email.email')}
          trackId="testid-email-input"
          value={username?.trim()}
        />
      </View>
      <SubmitEmail
        animations={animations}
        isCheckingAccount={isCheckingAccount}
        isNewAccount={isNewAccount}
        onPress={submit}
      />
      {isSignupEnabled && (
        <>
          <View style={styles.mode}>
            <Typography.body2 center strong>
              {translate(isNewAccount ? 'login.alreadyHaveAccount' : 'login.needAccount')}
            </Typography.body2>
            <Button
              bold
              borderWidth={2}
              disabled={isCheckingAccount}
              grayscale
              loading={isCheckingAccount}
              onPress={onToggleLoginSignup}
              outline
              round
              small
              text={translate(isNewAccount ? 'login.logIn' : 'login.signUp')}
            />
          </View>
          <PeekCard />
        </>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: spacing.s3, marginBottom: spacing.s2 },
  badge: {
    width: spacing.s8,
    height: spacing.s8,
    marginVertical: spacing.s5,
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    borderRadius: spacing.s6,
    backgroundColor: colors.colorGreenOrva,
  },
  mode: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
