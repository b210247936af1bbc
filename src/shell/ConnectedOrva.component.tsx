/*
 * Draws the screens and stacks over them the bottom sheet, the snackbar, a contact call and,
 * during a sign-out, the splash screen. Later siblings are drawn over earlier ones, so their order
 * matters; the snackbar's zIndex of 1 or -1 also depends on whether there is a message.
 * ConnectedOrva reads the three inputs from the store and passes them to OrvaComponent.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConnectedContactCallScreen } from '../calling/ContactCall.screen';
import BottomSheetContainer from '../components/overlays/BottomSheetContainer.component';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import Snackbar from '../components/overlays/Snackbar.component';
import { ContactActions } from '../contacts/ContactActions';
import { dispatch, type RootState } from '../state/access';
import { useAppSelector } from '../state/hooks';
import { BootstrapScreen } from './Bootstrap.screen';
import { OrvaContainer } from './OrvaContainer.component';

interface Props {
  isLoggingOut?: boolean;
  snackbarMessage?: string | null;
  contactCallScreen: RootState['contacts']['contactCallScreen'];
}

/** Every screen, and above them what may cover any of them. */
export function OrvaComponent({ isLoggingOut, snackbarMessage, contactCallScreen }: Props) {
  const isCallShown = contactCallScreen.showContactCall;

  // Acts when a call appears, not while it lasts: a sheet opened during the call doesn't run this
  // again. The check of bottomSheet skips the dismissal when no sheet is there.
  useEffect(() => {
    if (isCallShown && BottomSheetService.bottomSheet) BottomSheetService.dismissBottomSheet();
  }, [isCallShown]);

  return (
    <>
      <OrvaContainer />
      <BottomSheetContainer />
      <View pointerEvents="box-none" style={[styles.snackbar, { zIndex: snackbarMessage ? 1 : -1 }]}>
        <Snackbar />
      </View>
      {isCallShown && (
        <ConnectedContactCallScreen
          {...contactCallScreen}
          hideCallScreen={() => dispatch(ContactActions.hideCallScreen())}
        />
      )}
      {isLoggingOut && (
        <View style={StyleSheet.absoluteFill}>
          <BootstrapScreen />
        </View>
      )}
    </>
  );
}

export const ConnectedOrva = () => (
  <OrvaComponent
    contactCallScreen={useAppSelector(({ contacts }) => contacts.contactCallScreen)}
    isLoggingOut={useAppSelector(({ session }) => session.isLoggingOut)}
    snackbarMessage={useAppSelector(({ snackbar }) => snackbar.message)}
  />
);

const styles = StyleSheet.create({ snackbar: { position: 'absolute', left: 0, right: 0, bottom: 50 } });
