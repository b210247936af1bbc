import { StyleSheet, View } from 'react-native';
import Button from '../../components/Button.component';
import { settings } from '../../config/settings';
import { openUrl } from '../../device/openUrl';
import { translate } from '../../i18n/translate';
import { MessengerPicture } from '../../static/images/linePictures';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { logError } from '../../utils/logError';
import { SHORT_WINDOW, useOpeningHeight } from '../useOpeningHeight';

function openSetupPage(): void {
  openUrl(`${settings.webApp}/communication/business-line`).catch((error) =>
    logError('Unable to open the setup page', error),
  );
}

/** Shown in place of the conversations while the account has no line. */
export const WebSetup = () => (
  <View style={styles.page}>
    <MessengerPicture height={useOpeningHeight() < SHORT_WINDOW ? 100 : 200} />
    <Typography.header4 accessibilityRole="header" center strong>
      {translate('setupNotAvailableScreen.title')}
    </Typography.header4>
    <Typography.body1 center type="subtle">
      {translate('setupNotAvailableScreen.description')}
    </Typography.body1>
    <Button
      onPress={openSetupPage}
      style={styles.button}
      text={translate('setupNotAvailableScreen.button')}
    />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.s3, padding: spacing.s3 },
  button: { width: '65%' },
});
