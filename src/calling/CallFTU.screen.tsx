/*
 * Explains routed calls before the first one and then places the call that was asked for. The
 * call's details arrive as route parameters and go on to `makeCall` unchanged once the button is
 * pressed. The subheader appears on Android only.
 */
import { StyleSheet, View } from 'react-native';
import Button from '../components/Button.component';
import Page from '../components/Page.component';
import { isAndroid } from '../device/appInfo';
import { translate } from '../i18n/translate';
import { routeParams } from '../navigation/NavigationParameters.component';
import { NavigationService } from '../navigation/NavigationService';
import { dispatch } from '../state/access';
import { AppActions } from '../state/AppActions';
import { RoutedCallPicture } from '../static/images/callPictures';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { useRunOnce } from '../utils/useRunOnce';
import { makeCall, type OutgoingCall } from './makeCall';

/** Shown before the first routed call; places it once the user confirms. */
function CallFTU({ phoneNumber, contact, callStateConfig, trackSource }: OutgoingCall) {
  // The order matters: the introduction is recorded first, then the page closes, then the call
  // starts.
  const continueWithPhoneCall = useRunOnce(async () => {
    dispatch({ type: AppActions.FTU_CALL_ENABLED });
    // Closing before the call means that the user does not come back to this page when the call is
    // over.
    NavigationService.back();
    // `isFTU` tells `makeCall` that the call comes from this page.
    await makeCall({ phoneNumber, contact, callStateConfig, trackSource, isFTU: true });
    return true;
  });
  return (
    <Page padded style={styles.page}>
      <Typography.header3Alt center>{translate('callFTU.header')}</Typography.header3Alt>
      {isAndroid() && (
        <Typography.body1 center type="subtle">
          {translate('callFTU.subHeader')}
        </Typography.body1>
      )}
      <View style={styles.picture}>
        <RoutedCallPicture />
      </View>
      <View style={styles.button}>
        <Button full onPress={continueWithPhoneCall} text={translate('callFTU.buttonText')} />
      </View>
    </Page>
  );
}

export const CallFTUContainer = routeParams(CallFTU);

/**
 * The picture takes the height that the texts and the button leave over, which keeps the button at
 * the bottom.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.s3, paddingVertical: spacing.s5 },
  picture: { flex: 1 },
  button: { flexDirection: 'row' },
});
