/*
 * Puts the app's screen entries into the groups from which navigation is built: start-up, always
 * at the root, before sign-in, tabs, and the two kinds of modal. The entries mostly come from the
 * feature folders, and only the few screens of the shell itself are described here. The tests hand
 * the resulting object to connectScreens, after which routes can be looked up by name.
 */
import { signUpLineScreens } from '../../businessLine/setup/lineSetup.nav';
import {
  AppPreviewAutomationModal,
  AppPreviewCallingModal,
  AppPreviewContactsModal,
  AppPreviewMessagingModal,
  AppPreviewPeek,
  CommsPreviewCallingModal,
  CommsPreviewMessagingModal,
  CommsPreviewModal,
} from '../../learning/learning.nav';
import type { AppScreens } from '../../navigation/appScreens';
import { RouteNames, Tabs } from '../../navigation/routes';
import { stackEntry } from '../../navigation/screenEntry.component';
import { StandaloneAuthStack } from '../../navigation/StandaloneAuthStack.nav';
import { AccountListModal, HeritageModal } from '../../session/accounts/accountModals.nav';
import {
  CreatePasswordEntry,
  getPreLoginRoute,
  SigningEntry,
  WelcomeEntry,
} from '../../session/signIn/signIn.nav';
import { SegmentationScreens } from '../../signUp/segmentation/questionRoutes.nav';
import { ProfileTypeEntry, SignUpNameEntry } from '../../signUp/signUp.nav';
import { BootstrapRoute } from '../Bootstrap.container';
import { LoadingRoute } from '../Loading.container';
import { PermissionsContainer } from '../Permissions.container';
import { UnsupportedVersionScreen } from '../UnsupportedVersion.screen';
import { MODALS, PRESENTATION_MODALS } from './modalRegistry';
import {
  RootAppointmentsStack,
  RootCommunicationStack,
  RootContactsStack,
  RootDialerStack,
  RootNewNavMoreStack,
  RootPipeLineStack,
  RootSettingsOverhaul,
  RootTasksStack,
} from './tabStacks';

/**
 * Defined once, outside the getter that returns it. A component created anew on each call would be
 * a different type to React, which would remount the stack and lose its state.
 */
const PreLoginStack = () => <StandaloneAuthStack getInitialRoute={getPreLoginRoute} />;

/**
 * An entry may stand in two groups: the account list, the heritage modal and most previews are in
 * `preLogin` and also in MODALS, so they can be reached before and after sign-in. Both settings
 * tabs are listed, though an account's navigation may show just one.
 */
export const screens: AppScreens = {
  startUp: [
    stackEntry(RouteNames.ORVA_BOOTSTRAP, () => BootstrapRoute),
    stackEntry(RouteNames.ORVA_LOADING, () => LoadingRoute),
    stackEntry(RouteNames.ORVA_STANDALONE_AUTH, () => PreLoginStack),
  ],
  alwaysAtRoot: [
    stackEntry(RouteNames.PERMISSIONS, () => PermissionsContainer, 'permissionsPriming.header'),
    stackEntry(RouteNames.UNSUPPORTED_VERSION, () => UnsupportedVersionScreen, 'login.unsupported.title', {
      // Leaves the header without a back button, so it offers no way around the notice.
      headerLeft: () => null,
      headerShadowVisible: false,
      headerShown: true,
      headerTitleAlign: 'center',
      headerTitleStyle: { fontFamily: 'ErySans-Medium', fontWeight: 'normal' },
    }),
  ],
  preLogin: [
    WelcomeEntry,
    SigningEntry,
    CreatePasswordEntry,
    ProfileTypeEntry,
    SignUpNameEntry,
    ...signUpLineScreens,
    AccountListModal,
    ...SegmentationScreens,
    AppPreviewPeek,
    AppPreviewCallingModal,
    AppPreviewMessagingModal,
    AppPreviewContactsModal,
    AppPreviewAutomationModal,
    HeritageModal,
    CommsPreviewModal,
    CommsPreviewCallingModal,
    CommsPreviewMessagingModal,
  ],
  tabs: {
    [Tabs.COMMUNICATION]: RootCommunicationStack,
    [Tabs.CONTACTS]: RootContactsStack,
    [Tabs.DIALER]: RootDialerStack,
    [Tabs.PIPELINES]: RootPipeLineStack,
    [Tabs.APPOINTMENTS]: RootAppointmentsStack,
    [Tabs.TASKS]: RootTasksStack,
    [Tabs.MORE]: RootSettingsOverhaul,
    [Tabs.NEWNAVMORE]: RootNewNavMoreStack,
  },
  modals: MODALS,
  presentationModals: PRESENTATION_MODALS,
};
