import { SafeAreaProviderCompat } from '@react-navigation/elements';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import BottomSheetContainer from '../components/overlays/BottomSheetContainer.component';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import Snackbar from '../components/overlays/Snackbar.component';
import { OrvaContainer } from '../navigation/Navigator.nav';
import { createHookFromSelector } from '../state/hooks';
import { laterServices } from './laterServices';

/** What the host passes when it starts the app: on Android with the intent that launched it. */
export interface LaunchOptions {
  intent?: object;
}

const useSnackbarMessage = createHookFromSelector(({ snackbar }) => snackbar.message ?? null);
const useIsCallShown = createHookFromSelector(
  ({ contacts }) => contacts.contactCallScreen.showContactCall ?? false,
);

/** Every screen, and above them what may cover any of them. */
export function ConnectedOrva({ launchOptions }: { launchOptions?: LaunchOptions }) {
  const snackbarMessage = useSnackbarMessage();
  const isCallShown = useIsCallShown();
  const intent = launchOptions?.intent;

  useEffect(() => laterServices.setLaunchIntent(intent), [intent]);
  useEffect(() => {
    if (isCallShown && BottomSheetService.bottomSheet) BottomSheetService.dismissBottomSheet();
  }, [isCallShown]);

  return (
    <SafeAreaProviderCompat>
      <OrvaContainer />
      <BottomSheetContainer />
      <View pointerEvents="box-none" style={[styles.snackbar, { zIndex: snackbarMessage ? 1 : -1 }]}>
        <Snackbar />
      </View>
    </SafeAreaProviderCompat>
  );
}

const styles = StyleSheet.create({ snackbar: { position: 'absolute', left: 0, right: 0, bottom: 50 } });
