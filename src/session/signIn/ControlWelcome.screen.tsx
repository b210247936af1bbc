import { StyleSheet, View } from 'react-native';
import Button from '../../components/Button.component';
import Page from '../../components/Page.component';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { WelcomePicture } from '../../static/images/sessionPictures';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

interface Props {
  isSignupEnabled: boolean;
  handleLoginOrSignup: (isSigningUp: boolean) => void;
}

/** The welcome screen for signed-out users. */
export function ControlWelcome({ isSignupEnabled, handleLoginOrSignup }: Props) {
  const { width, height } = useAppWindow();
  return (
    <Page padded>
      <View style={styles.picture}>
        <WelcomePicture size={Math.min(width * 0.8, height * 0.4)} />
      </View>
      <View style={styles.texts}>
        <Typography.header2Alt center strong>
          {translate('login.controlWelcome.title')}
          <Typography.header2Alt strong style={styles.slanted}>
            {translate('login.controlWelcome.titleFast')}
          </Typography.header2Alt>
        </Typography.header2Alt>
        <Typography.subtitle1 center type="subtle">
          {translate('login.controlWelcome.subtitle')}
        </Typography.subtitle1>
      </View>
      <View style={styles.buttons}>
        {isSignupEnabled && (
          <Button
            large
            onPress={() => handleLoginOrSignup(true)}
            round
            text={translate('login.signUp')}
            verticalMargin={spacing.s0}
          />
        )}
        <Button
          accessibilityLabel={translate('login.logIn')}
          large
          onPress={() => handleLoginOrSignup(false)}
          outline
          round
          testID="log-in-button"
          text={translate('login.logIn')}
          verticalMargin={spacing.s0}
        />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  // The headline face has no italic cut; the system slants it.
  slanted: { fontStyle: 'italic' },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  texts: { gap: spacing.s1, paddingBottom: spacing.s6 },
  buttons: { gap: spacing.s0, paddingBottom: spacing.s3 },
});
