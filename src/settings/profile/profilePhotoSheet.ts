/*
 * Offers the ways to change the profile photo in a bottom sheet and hands the result to the caller
 * through `setPhoto`. Nothing is uploaded here: the new path and data stay with the form until it
 * is saved. Taking and choosing a photo share `pick`, which also sorts their failures, while
 * removal just sets both values to null.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { BottomSheetService, type SheetAction } from '../../components/overlays/BottomSheetService';
import { showPermissionPlaceholder } from '../../components/PermissionPlaceholder.component';
import { MediaSelectionService } from '../../device/MediaSelectionService';
import type { CroppedImage } from '../../host/mediaPickerTypes';
import { translate } from '../../i18n/translate';
import { describeError, logError } from '../../utils/logError';

const { AVATAR_REMOVE_PHOTO, AVATAR_SELECT_IMAGE, AVATAR_TAKE_PHOTO, CANCEL, EDIT_DETAILS, USER_PROFILE } =
  AnalyticsEvents;
const SIZE = { maxWidth: 300, maxHeight: 300 };
/** The explainer is a sheet too, and must not open while this one closes. */
const EXPLAINER_DELAY_MS = 500;

export interface ProfilePhoto {
  path?: string | null;
  /** Base64. Absent while the photo is unchanged, null once it is removed. */
  data?: string | null;
}

export const trackProfileClick = (name: string): void =>
  Analytics.trackClick(eventName(USER_PROFILE, EDIT_DETAILS, name));

export function showProfilePhotoSheet(photo: ProfilePhoto, setPhoto: (photo: ProfilePhoto) => void): void {
  // The photo changes only after a picture has come back, so a cancelled or failed attempt leaves
  // the current one in place. Errors are told apart by their message, and the order matters: one
  // that mentions both 'cancel' and 'access' counts as a cancellation. `permission` does not
  // request anything; it selects the explainer to show.
  async function pick(
    click: string,
    open: () => Promise<CroppedImage>,
    permission: 'cameraAndStorage' | 'photoLibrary',
  ) {
    trackProfileClick(click);
    try {
      const { path, data } = await open();
      setPhoto({ path, data });
    } catch (error) {
      const message = describeError(error);
      if (/cancel/i.test(message)) Analytics.trackClick(eventName(click, CANCEL));
      else if (/permission|access/i.test(message))
        setTimeout(() => showPermissionPlaceholder(permission), EXPLAINER_DELAY_MS);
      else logError('Unable to pick a profile photo', error);
    }
  }

  const remove: SheetAction = {
    value: translate('delete'),
    iconName: 'trash',
    action: () => {
      trackProfileClick(AVATAR_REMOVE_PHOTO);
      // Null marks a removal. Left undefined, `data` would read as an unchanged photo, and saving
      // would skip it.
      setPhoto({ path: null, data: null });
    },
  };
  // Delete is offered only while there is a path, so it is gone when the sheet is opened again
  // after a removal.
  const items: SheetAction[] = [
    {
      value: translate('mediaSelection.takePhoto'),
      iconName: 'camera',
      action: () =>
        pick(AVATAR_TAKE_PHOTO, () => MediaSelectionService.takePhotoAndCrop(SIZE), 'cameraAndStorage'),
    },
    {
      value: translate('mediaSelection.chooseFromLibrary'),
      iconName: 'media_selection',
      action: () =>
        pick(AVATAR_SELECT_IMAGE, () => MediaSelectionService.selectMediaAndCrop(SIZE), 'photoLibrary'),
    },
    ...(photo.path ? [remove] : []),
  ];
  BottomSheetService.showBottomSheet({ actionList: { items, closeAfter: true } });
}
