/*
 * Greets a returning user by name and offers biometric sign-in as well as sign-in by e-mail. After
 * a short delay one flag starts the whole entrance: the logo slides down, the greeting fades in
 * and the buttons slide up. The end of the logo's movement is the cue for the automatic
 * fingerprint prompt; in other cases the user starts the check with the button.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animate, { AnimationTypes } from '../../components/Animate.component';
import Button from '../../components/Button.component';
import { Logo } from '../../components/Logo.component';
import Page from '../../components/Page.component';
import { showStatusBar } from '../../host/statusBar';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { useHasElapsed } from '../../utils/timerHooks';
import { BiometryType } from './BiometryType';

const ENTRANCE_DELAY_MS = 500;
const LOGO_SIZE = 72;

interface Props {
  userName: string;
  bioType: BiometryType;
  /**
   * Without it there is neither a biometric button nor an automatic prompt.
   */
  bioAuth?: () => void;
  /**
   * An empty text hides the biometric button, even when bioAuth is given.
   */
  signInButtonText: string;
  isLoading: boolean;
  isLoggedIn: boolean;
  showEmailSignIn: () => void;
}

/** Greets a returning user who can sign in with biometrics. */
export default function WelcomeBackScreenContainer(props: Props) {
  const { userName, bioType, bioAuth, signInButtonText, isLoading, isLoggedIn, showEmailSignIn } = props;
  const visible = useHasElapsed(ENTRANCE_DELAY_MS);

  useEffect(showStatusBar, []);

  // A fingerprint prompt opens by itself, but only while this screen is focused.
  const isFocused = useIsFocused();
  // A ref rather than state: the next call must see the change at once, and no render depends on
  // it.
  const hasArrived = useRef(false);
  const handleArrival = () => {
    // The animation reports its end once per animated value.
    if (hasArrived.current) return;
    // Set before the conditions are tested, so the first report decides. If the screen isn't
    // focused at that moment, the prompt doesn't open by itself later on.
    hasArrived.current = true;
    // Only Touch ID starts unasked; with another biometry type the user has to press the button. A
    // user who is already logged in isn't prompted.
    if (bioType === BiometryType.TOUCH_ID && !isLoggedIn && isFocused) bioAuth?.();
  };
  const entrance = { animateOnMount: false, visible };
  const title = translate('login.welcomeBack');
  // With a name, the greeting puts a comma after the title and the name on a second line; without
  // one, the title stands alone. Both buttons receive isLoading, so they show the same busy state.
  return (
    <Page padded testID="testid-welcome-back-title">
      <View style={styles.greeting}>
        <Animate {...entrance} animation={AnimationTypes.SlideDown} onAnimationComplete={handleArrival}>
          <Logo size={LOGO_SIZE} />
        </Animate>
        <Animate {...entrance} animation={AnimationTypes.Fade}>
          <Typography.header2Alt center strong>
            {userName ? `${title},\n${userName}` : title}
          </Typography.header2Alt>
        </Animate>
      </View>
      <View style={styles.buttons}>
        {bioAuth && signInButtonText ? (
          <Animate {...entrance} animation={AnimationTypes.SlideUp}>
            <Button
              disabledWithColor={isLoading}
              full
              grayscale
              loading={isLoading}
              onPress={bioAuth}
              round
              text={signInButtonText}
              trackId="Bio auth button"
            />
          </Animate>
        ) : null}
        <Animate {...entrance} animation={AnimationTypes.SlideUp}>
          <Button
            bold
            disabledWithColor={isLoading}
            full
            grayscale
            loading={isLoading}
            onPress={showEmailSignIn}
            outline
            round
            text={translate('login.signinWithEmail')}
            trackId="signinWithEmail"
          />
        </Animate>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  greeting: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: spacing.s5 },
  buttons: { flex: 1, justifyContent: 'center' },
});
