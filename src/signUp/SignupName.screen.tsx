import { useRef, useState, type ComponentRef } from 'react';
import { Keyboard, StyleSheet, type TextInput } from 'react-native';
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
import { Continue } from './Continue.component';
import { LogInLink } from './LogInLink.component';
import { ProfileType } from './signUpState';

export type SignupNames = Record<'firstName' | 'lastName' | 'businessName', string>;

interface Props {
  profileType?: ProfileType;
  talon?: string;
  setSignupNameInfo?: (names: SignupNames) => void;
}

/** Back to the password step, past this one and the profile type. */
function leaveForLogIn(): void {
  NavigationService.popTo(2);
  Analytics.trackEvent(AnalyticsEvents.LOG_IN, { source: 'Sign up name' });
}

export function SignupNameScreen({ profileType, setSignupNameInfo, talon }: Props) {
  const [names, setNames] = useState<SignupNames>({ firstName: '', lastName: '', businessName: '' });
  const lastName = useRef<ComponentRef<typeof TextInput>>(null);
  const businessName = useRef<ComponentRef<typeof TextInput>>(null);
  const isPersonal = profileType === ProfileType.PERSONAL;

  const field = (name: keyof SignupNames) => ({
    allowFontScaling: false,
    autoCorrect: false,
    fsClass: FullStoryClasses.MASK,
    onChangeText: (text: string) => setNames((typed) => ({ ...typed, [name]: text })),
    title: translate(name),
    value: names[name],
  });
  const personName = { autoComplete: 'name', returnKeyType: 'next', submitBehavior: 'submit' } as const;

  const handleSetSignupNameInfo = () => {
    setSignupNameInfo?.(names);
    Keyboard.dismiss();
  };

  return (
    <Form padded>
      <Typography.header3Alt accessibilityRole="header" allowFontScaling={false} center style={styles.title}>
        {translate(`login.tellUsAboutYourself.${isIOS() ? 'long' : 'short'}`)}
      </Typography.header3Alt>
      <Input
        {...field('firstName')}
        {...personName}
        autoFocus
        onSubmitEditing={() => lastName.current?.focus()}
        textContentType="givenName"
      />
      <Input
        {...field('lastName')}
        {...personName}
        inputRef={lastName}
        onSubmitEditing={() => businessName.current?.focus()}
        textContentType="familyName"
      />
      {!isPersonal && <Input {...field('businessName')} autoCapitalize="words" inputRef={businessName} />}
      <Continue
        enableSignIn={Boolean(names.firstName.trim() && names.lastName.trim() && talon)}
        handleSetSignupNameInfo={handleSetSignupNameInfo}
        isPersonal={isPersonal}
      />
      <LogInLink onPress={leaveForLogIn} />
    </Form>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: spacing.s3 } });
