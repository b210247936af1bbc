/*
 * Declares the navigation entries of the learning area with PlaceholderScreen as the component of
 * each one. What differs between the entries is the route name, the header buttons, the slide
 * direction and the header options. Modals are exported one by one, while the settings screens are
 * gathered in a list.
 */
import { PlaceholderScreen } from '../navigation/Placeholder.screen';
import { Modals, RouteNames, type RouteName } from '../navigation/routes';
import {
  backArrow,
  cancelButton,
  coloredHeader,
  modalEntry,
  stackEntry,
  type ScreenEntry,
} from '../navigation/screenEntry.component';
import { colors, spacing } from '../theme/DesignSystem';

/**
 * Builds a preview that slides in from the right under a gray header. Without a second argument
 * the header gets the plain back arrow; the two communications previews pass a button that names
 * its target instead.
 */
const preview = (name: RouteName, left = backArrow()) =>
  modalEntry(
    name,
    () => PlaceholderScreen,
    () => ({ left, slide: 'fromRight', options: coloredHeader(colors.colorGray10) }),
  );

export const AppPreviewCallingModal = preview(RouteNames.APP_PREVIEW_CALLING);

export const AppPreviewMessagingModal = preview(RouteNames.APP_PREVIEW_MESSAGING);

export const AppPreviewContactsModal = preview(RouteNames.APP_PREVIEW_CONTACTS);

export const AppPreviewAutomationModal = preview(RouteNames.APP_PREVIEW_AUTOMATION);

/**
 * The header is hidden, so no header buttons are given.
 */
export const CommsPreviewModal = modalEntry(
  Modals.COMMUNICATIONS_PREVIEW,
  () => PlaceholderScreen,
  () => ({
    slide: 'fromBottom',
    options: { headerShown: false },
  }),
);

/**
 * Goes back to the communications preview by name, whatever screen came before.
 */
export const CommsPreviewCallingModal = preview(RouteNames.COMMS_PREVIEW_CALLING, {
  type: 'back-button',
  navigateTo: Modals.COMMUNICATIONS_PREVIEW,
});

export const CommsPreviewMessagingModal = preview(RouteNames.COMMS_PREVIEW_MESSAGING, {
  type: 'back-button',
  navigateTo: Modals.COMMUNICATIONS_PREVIEW,
});

/**
 * Swiping is turned off and the header gets a fixed height from the spacing scale.
 */
export const LearnBasicCardModal = modalEntry(
  Modals.LEARN_BASICS_CARD_MODAL,
  () => PlaceholderScreen,
  () => ({
    noSwipe: true,
    options: { headerStyle: { height: spacing.s7 } },
  }),
);

export const LearnMoreModal = modalEntry(
  Modals.LEARN_MORE,
  () => PlaceholderScreen,
  () => ({
    right: { type: 'icon', name: 'clear', iconSize: 30, backType: 'back' },
    options: coloredHeader(colors.colorGray10),
  }),
);

export const WhatsNewModal = modalEntry(
  Modals.WHATS_NEW,
  () => PlaceholderScreen,
  () => ({ left: cancelButton() }),
);

export const AppPreviewPeekModal = modalEntry(
  RouteNames.APP_PREVIEW_PEEK,
  () => PlaceholderScreen,
  () => ({ left: { type: 'icon', name: 'x', backType: 'back' }, slide: 'fromBottom' }),
);

/**
 * Exported by itself and also the last item of the settings list, so a change here reaches both
 * uses. The title is handed over as a text key, without a translate call here.
 */
export const LearnSupportEntry = stackEntry(
  RouteNames.LEARN_SUPPORT,
  () => PlaceholderScreen,
  'moreScreen.support',
);

/** In both settings stacks. */
export const learningSettingsScreens: ScreenEntry[] = [
  stackEntry(RouteNames.LEARN_BASICS, () => PlaceholderScreen, 'moreScreen.learning'),
  stackEntry(RouteNames.SUPPORT, () => PlaceholderScreen, 'moreScreen.learningSupport'),
  stackEntry(RouteNames.WHATS_NEW_LIST, () => PlaceholderScreen, 'moreScreen.whatsNew'),
  LearnSupportEntry,
];
