/*
 * Shows a full page with a heading, a picture and a button that opens the older product's store
 * listing. Nothing here leads on into the app: the back key signs the user out. The sagas ask for
 * it when an account has neither the access flag nor isSpaApp.
 */
import { StyleSheet, View } from 'react-native';
import Button from '../../components/Button.component';
import Page from '../../components/Page.component';
import { settings } from '../../config/settings';
import { openUrl } from '../../device/openUrl';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { UserGatePicture } from '../../static/images/sessionPictures';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { logError } from '../../utils/logError';
import { useSignOutByBackKey } from './signOutToLeave';

/**
 * The button doesn't wait for the promise, so a failure must be caught here or it would become an
 * unhandled rejection. The user just stays on the page.
 */
const goToHeritage = () =>
  openUrl(settings.heritageStoreListing).catch((error) =>
    logError('Unable to open the store listing', error),
  );

/** Turns away a user whose account belongs with the older product. */
export function Heritage() {
  // Read through a hook so that the picture follows the window's size: a width of 400 gives a
  // picture of 280.
  const { width } = useAppWindow();
  useSignOutByBackKey();

  return (
    <Page padded>
      <View style={styles.texts}>
        <Typography.header4 center strong>
          {translate('heritageModal.header')}
        </Typography.header4>
        <Typography.body1 center type="subtle">
          {translate('heritageModal.description')}
        </Typography.body1>
      </View>
      <View style={styles.picture}>
        <UserGatePicture size={width * 0.7} />
      </View>
      <Button center large onPress={goToHeritage} text={translate('heritageModal.downloadHeritageButton')} />
    </Page>
  );
}

/**
 * The picture's flex takes all the height that the texts leave, which pushes the button to the
 * bottom.
 */
const styles = StyleSheet.create({
  texts: { gap: spacing.s2, paddingTop: spacing.s3 },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
