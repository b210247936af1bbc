import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { FullStoryClasses } from '../analytics/FullStoryService';
import Form from '../components/Form.component';
import Input from '../components/inputs/Input.component';
import { isIOS } from '../device/appInfo';
import { translate } from '../i18n/translate';
import { NavigationService } from '../navigation/NavigationService';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { ContinueBusiness, ContinuePersonal } from './Continue.component';
import { LogInLink } from './LogInLink.component';
import { LoginType, lookupField, trimmedValue, type SignUpField } from './signUpFields';
import { ProfileType } from './signUpState';
import { isFirstNameValid, isLastNameValid, isTalonValid } from './signupValidation';

const { BUSINESS_NAME, FIRST_NAME, LAST_NAME } = LoginType;

const emptyFields = (): SignUpField[] =>
  [FIRST_NAME, LAST_NAME, BUSINESS_NAME].map((type) => ({ type, title: translate(type), value: '' }));

interface Props {
  isProvisioning?: boolean;
  profileType?: ProfileType;
  talon?: string;
  setSignupNameInfo?: (fields: SignUpField[]) => void;
}

/** Back to the password step, past this one and the profile type. */
function leaveForLogIn(): void {
  NavigationService.popTo(2);
  Analytics.trackEvent(AnalyticsEvents.LOG_IN, { source: 'Sign up name' });
}

export function SignupNameScreen({ isProvisioning, profileType, setSignupNameInfo, talon }: Props) {
  const [fields, setFields] = useState(emptyFields);
  const isPersonal = profileType === ProfileType.PERSONAL;
  const Continue = isPersonal ? ContinuePersonal : ContinueBusiness;
  const enableSignIn =
    isFirstNameValid(trimmedValue(fields, FIRST_NAME)) &&
    isLastNameValid(trimmedValue(fields, LAST_NAME)) &&
    isTalonValid(talon);

  const field = (type: LoginType) => ({
    allowFontScaling: false,
    autoCorrect: false,
    editable: !isProvisioning,
    fsClass: FullStoryClasses.MASK,
    onChangeText: (value: string) =>
      setFields((typed) => typed.map((each) => (each.type === type ? { ...each, value } : each))),
    title: lookupField(fields, type)?.title,
    value: lookupField(fields, type)?.value,
  });

  const handleSetSignupNameInfo = () => {
    setSignupNameInfo?.(fields);
    Keyboard.dismiss();
  };

  return (
    <Form padded>
      <Typography.header3Alt accessibilityRole="header" allowFontScaling={false} center style={styles.title}>
        {translate(`login.tellUsAboutYourself.${isIOS() ? 'long' : 'short'}`)}
      </Typography.header3Alt>
      <Input {...field(FIRST_NAME)} autoComplete="name" autoFocus textContentType="givenName" />
      <Input {...field(LAST_NAME)} autoComplete="name" textContentType="familyName" />
      {!isPersonal && <Input {...field(BUSINESS_NAME)} autoCapitalize="words" />}
      <Continue
        enableSignIn={enableSignIn}
        handleSetSignupNameInfo={handleSetSignupNameInfo}
        isProvisioning={isProvisioning}
      />
      <LogInLink onPress={leaveForLogIn} />
    </Form>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: spacing.s3 } });
