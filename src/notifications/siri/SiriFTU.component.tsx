/*
 * Offers Siri in a bottom sheet and asks for the permission when the user accepts.
 * `handleSiriTracking` decides whether the sheet opens, and passes the sheet's own close function
 * to `SiriFTU`, whose button starts the request.
 */
import { StyleSheet, View } from 'react-native';
import Button from '../../components/Button.component';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { isIOS } from '../../device/appInfo';
import { checkSiriPermission, requestSiriPermission } from '../../device/devicePermissionHelpers';
import { DevicePermissions } from '../../device/DevicePermissions';
import { isOrvaPhoneSetUp } from '../../flags/lineChecks';
import { translate } from '../../i18n/translate';
import { dispatch, getState } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { SiriPhrase, SiriPicture } from './siriParts';

export function SiriFTU({ handleCloseBottomSheet }: { handleCloseBottomSheet: () => void }) {
  const enable = async () => {
    // The sheet is told to close before the permission is requested, not after the user has
    // answered.
    handleCloseBottomSheet();
    await requestSiriPermission();
    // The answer is not looked at, so this is dispatched after a refusal too, but not if the
    // request throws.
    dispatch(AppActions.setSiriFTU());
  };
  return (
    <View style={styles.sheet}>
      <SiriPicture />
      <Typography.header3 center strong>
        {translate('siri.ftu.title')}
      </Typography.header3>
      <SiriPhrase type="subtle" />
      <Button
        onPress={() => void enable()}
        style={styles.button}
        text={translate('siri.ftu.enable')}
        trackId="enable-siri"
      />
    </View>
  );
}

/** Offers the voice assistant to a user who could send messages by it and has not been asked. */
export async function handleSiriTracking(): Promise<void> {
  // These checks need only the store, so they come before the asynchronous permission check.
  if (getState().app.isSiriFtuUsed || !isOrvaPhoneSetUp()) return;
  // Any status other than `DENIED`, such as one already granted, ends the offer. The platform is
  // tested after the await, so `checkSiriPermission` must also work where the app doesn't run on
  // iOS.
  if ((await checkSiriPermission()) !== DevicePermissions.DENIED || !isIOS()) return;
  BottomSheetService.showBottomSheet({
    dismissLabel: translate('done'),
    renderContent: ({ closeBottomSheet }) => <SiriFTU handleCloseBottomSheet={closeBottomSheet} />,
  });
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: spacing.s3, paddingHorizontal: spacing.s3, paddingTop: spacing.s3 },
  button: { alignSelf: 'stretch' },
});
