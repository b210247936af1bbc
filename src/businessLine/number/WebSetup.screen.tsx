/*
 * Fills the place of the conversations with a picture, a short text and one button. An admin who
 * has given up the number goes on to choose a new one in the app, and everybody else is sent to
 * the setup page on the web.
 */
import { StyleSheet, View } from 'react-native';
import Button from '../../components/Button.component';
import { settings } from '../../config/settings';
import { openUrl } from '../../device/openUrl';
import { hasGivenUpNumber } from '../../flags/lineChecks';
import { translate } from '../../i18n/translate';
import { getIsAdmin } from '../../session/sessionSelectors';
import { useAppSelector } from '../../state/hooks';
import { MessengerPicture } from '../../static/images/linePictures';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { logError } from '../../utils/logError';
import { SHORT_WINDOW, useOpeningHeight } from '../useOpeningHeight';
import { chooseNewNumber } from './chooseNewNumber';

/**
 * A failure is only logged, and the user stays on this screen and can press again.
 */
function openSetupPage(): void {
  openUrl(`${settings.webApp}/communication/business-line`).catch((error) =>
    logError('Unable to open the setup page', error),
  );
}

/** Shown in place of the conversations while the account has no line. */
export function WebSetup() {
  // A first line is set up on the web. Whoever gave up the number was about to choose another one here.
  const canChooseNumber = useAppSelector((state) => getIsAdmin(state) && hasGivenUpNumber());
  // Picks the title, description and button label together, so both groups of texts need these
  // three keys.
  const texts = canChooseNumber ? 'numberGivenUpScreen' : 'setupNotAvailableScreen';
  // The hook sits inside the markup but runs on each render, as hooks must. A height of exactly
  // SHORT_WINDOW still gets the large picture.
  return (
    <View style={styles.page}>
      <MessengerPicture height={useOpeningHeight() < SHORT_WINDOW ? 100 : 200} />
      <Typography.header4 accessibilityRole="header" center strong>
        {translate(`${texts}.title`)}
      </Typography.header4>
      <Typography.body1 center type="subtle">
        {translate(`${texts}.description`)}
      </Typography.body1>
      <Button
        onPress={canChooseNumber ? chooseNewNumber : openSetupPage}
        style={styles.button}
        text={translate(`${texts}.button`)}
      />
    </View>
  );
}

/**
 * `flex: 1` gives the page the full height, within which its content is centred.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.s3, padding: spacing.s3 },
  button: { width: '65%' },
});
