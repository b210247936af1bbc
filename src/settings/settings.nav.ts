/*
 * Declares the screens and modals of the settings for the navigators: a route name, a function
 * that gives the component, and the header's options. The settings screen has two entries, one for
 * each navigation layout, and settingsScreens holds what can be opened from either. The two modals
 * take their header buttons' state from the route's params, which is how a form inside can
 * influence the header above it.
 */
import { translate } from '../i18n/translate';
import { Modals, RouteNames } from '../navigation/routes';
import {
  cancelButton,
  doneButton,
  modalEntry,
  paramOptions,
  saveOrDoneButton,
  stackEntry,
  type ScreenEntry,
} from '../navigation/screenEntry.component';
import { AboutContainer } from './About.container';
import { DeleteAppContainer } from './deleteAccount/DeleteApp.container';
import { DesktopAccessScreen } from './DesktopAccess.screen';
import { ConnectedFeedbackFormContainer } from './feedback/FeedbackForm.container';
import { MessagingSettings } from './MessagingSettings.container';
import { NewNavMore } from './NewNavMore.screen';
import { CurrentUserDetailsContainer } from './profile/CurrentUserDetails.container';
import { EditCurrentUserDetailsContainer } from './profile/EditCurrentUserDetails.container';
import { renderEditProfileButton } from './profile/editProfileButton';
import { settingsUserHeader } from './settingsUserHeader.component';
import { SettingsV2 } from './SettingsV2.screen';
import { ShareOrvaScreen } from './ShareOrva.screen';

/**
 * The params are spread after disabled, so the button starts disabled and stays so until the
 * params say otherwise. With the order reversed, the form could not enable it. The cancel button
 * likewise takes its action from the params.
 */
export const EditCurrentUserDetailsModal = modalEntry(
  Modals.EDIT_CURRENT_USER_DETAILS,
  () => EditCurrentUserDetailsContainer,
  (params) => ({
    title: translate('editProfile'),
    left: cancelButton({ onPress: params.leftAction, backType: 'back' }),
    right: saveOrDoneButton({ disabled: true, ...params }, 'back'),
  }),
);

/**
 * The done button follows the same rule as in the profile's modal, but cancelling here needs
 * nothing from the params.
 */
export const FeedbackFormModal = modalEntry(
  Modals.FEEDBACK_FORM,
  () => ConnectedFeedbackFormContainer,
  (params) => ({
    title: translate('moreScreen.feedback'),
    left: cancelButton(),
    right: doneButton({ disabled: true, ...params }, 'back'),
  }),
);

/** The first screen of the settings tab. */
export const SettingsEntry: ScreenEntry = {
  name: RouteNames.SETTINGS,
  // The import is read when the function is called, not while this module loads.
  getComponent: () => SettingsV2,
  options: paramOptions(settingsUserHeader),
};

/** The same screen above the hub of the new navigation, which has the user's header already. */
export const SettingsUnderMoreEntry: ScreenEntry = {
  name: RouteNames.SETTINGS,
  // The route name is that of SettingsEntry too, so navigating by name works in either layout. The
  // two entries belong in different stacks.
  getComponent: () => SettingsV2,
  // Being a function, this translates the title when the options are asked for instead of once at
  // load.
  options: () => ({ title: translate('tabBar.settings') }),
};

/** The first screen of the new navigation's last tab. It draws its header itself. */
export const NewNavMoreEntry: ScreenEntry = {
  name: RouteNames.NEW_NAV_MORE,
  getComponent: () => NewNavMore,
  options: () => ({ title: translate('tabBar.newNavMore') }),
};

/** In both settings stacks. */
export const settingsScreens: ScreenEntry[] = [
  stackEntry(RouteNames.CURRENT_USER_DETAILS, () => CurrentUserDetailsContainer, 'profileInfo', {
    headerRight: renderEditProfileButton,
  }),
  stackEntry(RouteNames.DELETE_APP, () => DeleteAppContainer, 'deleteAppScreen.title'),
  stackEntry(RouteNames.DESKTOP_ACCESS, () => DesktopAccessScreen, 'moreScreen.desktopAccess'),
  stackEntry(
    RouteNames.MESSAGING_SETTINGS,
    () => MessagingSettings,
    'moreScreen.settingsList.messaging.title',
  ),
  stackEntry(RouteNames.SHARE_ORVA, () => ShareOrvaScreen, 'moreScreen.shareOrva'),
  stackEntry(RouteNames.ABOUT, () => AboutContainer, 'moreScreen.about'),
];
