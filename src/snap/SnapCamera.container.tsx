/*
 * Shows an introduction until the store's isSnapUsed flag is set, and the camera from then on. A
 * new photo and a picture from the library both end in cropAndShow, which measures the picture,
 * has it cropped and opens the contact form with the result's address.
 */
import { useEffect } from 'react';
import InfoPageScreen from '../components/InfoPage.component';
import {
  checkCameraPermission,
  checkPhotoLibraryPermission,
  requestCameraPermission,
  requestPhotoLibraryPermission,
} from '../device/devicePermissionHelpers';
import { DevicePermissions } from '../device/DevicePermissions';
import { MediaSelectionService } from '../device/MediaSelectionService';
import { cropPicture } from '../host/cropper';
import { getPictureSize } from '../host/picture';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { dispatch } from '../state/access';
import { AppActions } from '../state/AppActions';
import { useAppSelector } from '../state/hooks';
import { ScanCardPicture } from '../static/images/tagPictures';
import { logError } from '../utils/logError';
import { getCropTarget } from './cameraGeometry';
import SnapCameraScreen from './SnapCamera.screen';

async function cropAndShow(photo: string): Promise<void> {
  // A failed measurement is logged and has to leave size falsy, so that the check below ends the
  // call before any crop.
  const size = await getPictureSize(photo).catch((error) =>
    logError('An error occured while getting the image size', error),
  );
  if (!size) return;
  // A rejected crop is logged and not passed on, so the promise that the camera screen waits for
  // still resolves.
  try {
    NavigationShortcuts.showSnapContact({ cropUri: await cropPicture(photo, getCropTarget(size)) });
  } catch (error) {
    logError('An error occured while cropping the image', error);
  }
}

/** A picture from the library is cropped like a photo, so that the same pixel budget limits its upload. */
async function chooseFromLibrary(): Promise<void> {
  // getCropTarget has to see the picture's own size, so the picker gets no limit to shrink it to.
  const unscaled = { includeBase64: false, maxHeight: Infinity, maxWidth: Infinity };
  const picked = await MediaSelectionService.selectMedia(unscaled);
  if (picked.resolution !== 'cancel') await cropAndShow(picked.uri);
}

async function askForPermissions(): Promise<void> {
  // The camera's request is awaited before the library's check starts, so the two requests never
  // overlap.
  if ((await checkCameraPermission()) !== DevicePermissions.GRANTED) await requestCameraPermission();
  if ((await checkPhotoLibraryPermission()) !== DevicePermissions.GRANTED)
    await requestPhotoLibraryPermission();
}

export default function SnapCameraContainer() {
  const isSnapUsed = useAppSelector(({ app }) => app.isSnapUsed);
  // An effect may return only a cleanup function, so void discards the promise.
  useEffect(() => void askForPermissions(), []);
  if (isSnapUsed) return <SnapCameraScreen onLibraryPress={chooseFromLibrary} onPictureTaken={cropAndShow} />;
  return (
    <InfoPageScreen
      buttons={[
        {
          type: 'primary',
          text: translate('snap.ftuButtonText'),
          // The button doesn't navigate: the changed flag makes this component render again, then
          // with the camera.
          onPress: () => dispatch(AppActions.setSnapFTU()),
        },
      ]}
      header={translate('snap.ftuTitle')}
      marginTop={100}
      picture={<ScanCardPicture />}
      text={translate('snap.ftuDescription')}
    />
  );
}
