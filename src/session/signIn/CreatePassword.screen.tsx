/*
 * Lets a new user choose a password and accept the terms before the sign-up moves on. Both the
 * keyboard's submit key and the button open the terms in a bottom sheet. Accepting there stashes
 * the terms and then offers the password to the provisioning callback; only a password it accepts
 * leads on to the profile type selection. The typed text is local state and reaches that callback
 * only at this point.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import Button from '../../components/Button.component';
import Form from '../../components/Form.component';
import Icon from '../../components/Icon.component';
import Input from '../../components/inputs/Input.component';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { LogInLink } from '../../signUp/LogInLink.component';
import { checkPasswordRequirements, type PasswordRequirement } from '../../signUp/signupValidation';
import type { AppActions } from '../../state/AppActions';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { ACCEPTED_TERMS_VERSION_WITH_ORVA } from '../legalTerms';
import { TermsDialog } from './TermsDialog.component';

interface Props {
  username?: string;
  /** Returns whether the password was accepted. */
  setProvisionPassword: (password: string) => boolean;
  stashTermsInfo: (...terms: Parameters<typeof AppActions.stashTermsInfo>) => void;
}

/**
 * Announced to screen readers as a checkbox, though it can't be pressed: its state follows from
 * the typed text alone.
 */
function PasswordRule({ label, checked }: PasswordRequirement) {
  const { colors } = useTheme();
  return (
    <View accessibilityRole="checkbox" accessibilityState={{ checked }} style={styles.rule}>
      <Icon color={checked ? colors.secondary : colors.gray60} name="circle_checkmark" size={12} />
      <Typography.caption>{label}</Typography.caption>
    </View>
  );
}

function goBack(): void {
  NavigationService.back();
  Analytics.trackEvent(AnalyticsEvents.LOG_IN, { source: AnalyticsEvents.CREATE_PASSWORD });
}

/** The first step of a sign-up: a password, then the terms. */
export function CreatePasswordScreen({ username, setProvisionPassword, stashTermsInfo }: Props) {
  const { colors } = useTheme();
  const [password, setPassword] = useState('');
  const [passwordVisible, setPasswordVisible] = useState(false);
  // Derived on each render rather than stored, so the rule marks and the button's disabled state
  // can't drift from the text in the field.
  const requirements = checkPasswordRequirements(password);

  const handleContinue = () => {
    // A refused password ends the step here, with no navigation and no success event.
    if (!setProvisionPassword(password)) return;
    NavigationShortcuts.showProfileTypeSelect();
    Analytics.trackEvent(eventName(AnalyticsEvents.CREATE_PASSWORD, AnalyticsEvents.SUCCESS));
  };

  const handleAcceptTerms = () => {
    // Comes before handleContinue so that the accepted version is already stashed when the next
    // screen is requested.
    stashTermsInfo({ hasAcceptedTOS: true, acceptedVersion: ACCEPTED_TERMS_VERSION_WITH_ORVA });
    handleContinue();
  };

  const handleOpenTerms = () => {
    // The field has autofocus, so the keyboard is usually up at this point and would compete with
    // the sheet for the lower part of the screen.
    Keyboard.dismiss();
    BottomSheetService.showBottomSheet({
      hideDismissButton: true,
      // The sheet supplies its own close function. TermsDialog calls it before handleAcceptTerms,
      // so closing is requested ahead of the navigation.
      renderContent: ({ closeBottomSheet }) => (
        <TermsDialog
          closeBottomSheet={closeBottomSheet}
          darkButton
          handleAcceptTerms={handleAcceptTerms}
          trackSource={`${AnalyticsEvents.CREATE_PASSWORD} ${AnalyticsEvents.BOTTOM_SHEET}`}
        />
      ),
    });
  };

  // The field carries the FullStory exclusion class to keep the password out of session capture.
  // The button stays disabled while some rule is unmet: with two of three rules checked, some()
  // still finds the third.
  return (
    <Form padded>
      <Typography.header3Alt center strong>
        {translate('login.createAPassword')}
      </Typography.header3Alt>
      <Typography.body1 center>{translate('login.forNewOrvaAccount')}</Typography.body1>
      <Typography.body1 center strong>
        {username}
      </Typography.body1>
      <Input
        autoFocus
        fsClass={FullStoryClasses.EXCLUDE}
        iconAction={() => setPasswordVisible(!passwordVisible)}
        iconColor={colors.primary}
        iconName={passwordVisible ? 'visible' : 'not_visible'}
        onChangeText={setPassword}
        onSubmitEditing={handleOpenTerms}
        secureTextEntry={!passwordVisible}
        style={styles.input}
        textContentType="none"
        title={translate('createPassword')}
        trackId="create-password-input"
        value={password}
      />
      {requirements.map((requirement) => (
        <PasswordRule {...requirement} key={requirement.key} />
      ))}
      <View style={styles.continue}>
        <Button
          disabled={requirements.some(({ checked }) => !checked)}
          full
          onPress={handleOpenTerms}
          round
          text={translate('continue')}
        />
      </View>
      <LogInLink onPress={goBack} />
    </Form>
  );
}

const styles = StyleSheet.create({
  input: { minHeight: 48, marginTop: spacing.s5 },
  rule: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1, paddingVertical: spacing.s0 },
  continue: { flexDirection: 'row', marginTop: spacing.s3 },
});
