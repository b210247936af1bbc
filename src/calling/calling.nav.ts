/*
 * Declares the navigation entries for the calling screens, each with PlaceholderScreen as its
 * component. The modals compute their headers from the route params, which carry both the state to
 * show and the callbacks for the buttons. For the new call modal, a feature flag chooses between a
 * search header and a plain title with two buttons.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { FeatureFlags, isFeatureFlagEnabled } from '../flags/featureFlags';
import { translate } from '../i18n/translate';
import { searchHeader } from '../navigation/headers/searchHeader.component';
import { PlaceholderScreen } from '../navigation/Placeholder.screen';
import { Modals, RouteNames } from '../navigation/routes';
import {
  cancelButton,
  modalEntry,
  saveButton,
  stackEntry,
  type HeaderParams,
} from '../navigation/screenEntry.component';
import { getState } from '../state/access';

/**
 * The header is drawn from these params, so a screen that wants to change it has to update its
 * params.
 */
interface Params extends HeaderParams {
  /**
   * An absent value counts as true in both headers, so the modal opens as a dialer.
   */
  isDialer?: boolean;
  /**
   * Wired to the x button of the improved header. The plain header uses cancelButton and ignores
   * it.
   */
  onBack?: () => void;
  onCancel?: () => void;
  onChangeText?: (text: string) => void;
  onClear?: () => void;
  query?: string;
  toggleDialer?: () => void;
}

/** The dialer turns into a search for the person to call, and back. */
function improvedDialerHeader({
  isDialer = true,
  toggleDialer,
  onBack,
  ...search
}: Params): StackNavigationOptions {
  // The remaining params, such as query and onChangeText, are spread first so that the fixed
  // settings after them win.
  return searchHeader({
    ...search,
    isModal: true,
    leftButtonType: 'icon',
    iconName: 'x',
    iconSize: 24,
    leftAction: onBack,
    placeholder: translate('searchByName'),
    shouldShowSearchBar: !isDialer,
    rightButtons: [
      {
        iconName: isDialer ? 'search' : 'dialer',
        iconSize: 20,
        onPress: toggleDialer,
        accessibilityLabel: translate(isDialer ? 'search' : 'tabBar.dialer'),
      },
    ],
  });
}

/**
 * The flag is read when the options are computed, not when the module loads, so the state at that
 * moment decides.
 */
export const NewPhoneCallModal = modalEntry<Params>(
  Modals.NEW_PHONE_CALL,
  () => PlaceholderScreen,
  (params) =>
    isFeatureFlagEnabled(getState(), FeatureFlags.DIALER_IMPROVED)
      ? { noSwipe: true, options: improvedDialerHeader(params) }
      : {
          title: translate('callScreen.newCall'),
          left: cancelButton(),
          right: {
            type: 'icon',
            name: params.isDialer === false ? 'dialer' : 'user_filled',
            onPress: params.toggleDialer,
          },
        },
);

/**
 * The params supply the back action, and the save button receives them whole.
 */
export const PostCallModal = modalEntry(
  Modals.POST_CALL,
  () => PlaceholderScreen,
  (params) => ({
    title: translate('postCallScreen.title'),
    left: cancelButton({ onPress: params.leftAction, backType: 'back' }),
    right: saveButton(params),
  }),
);

export const CallFTUModal = modalEntry(
  Modals.CALL_FTU,
  () => PlaceholderScreen,
  () => ({ title: translate('callFTU.title'), left: cancelButton() }),
);

/**
 * These four stack entries give no title or header options of their own.
 */
export const DialerEntry = stackEntry(RouteNames.DIALER, () => PlaceholderScreen);
export const CallDetailsEntry = stackEntry(RouteNames.CALL_DETAILS, () => PlaceholderScreen);
export const ContactCallsEntry = stackEntry(RouteNames.CONTACT_CALLS, () => PlaceholderScreen);
export const ContactCallDetailsEntry = stackEntry(RouteNames.CONTACT_CALL_DETAILS, () => PlaceholderScreen);
