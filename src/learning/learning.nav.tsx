/*
 * Connects the routes of the learning area with their screens and headers. Components and options
 * are given as functions, so they are looked up when the navigation asks for them and not while
 * the entries are built. Labels translated inside those functions therefore do not trigger a text
 * lookup at import, which matters because the first lookup fixes the language until the next
 * start. Modals are exported singly; the settings screens form a list.
 */
import Icon from '../components/Icon.component';
import { isIOS } from '../device/appInfo';
import { translate } from '../i18n/translate';
import type { HeaderButtonProps } from '../navigation/headers/HeaderButton.component';
import { Modals, RouteNames, type RouteName } from '../navigation/routes';
import {
  backArrow,
  cancelButton,
  coloredHeader,
  modalEntry,
  stackEntry,
  textButton,
  type ScreenEntry,
} from '../navigation/screenEntry.component';
import { colors, spacing } from '../theme/DesignSystem';
import { LearningContainer } from './cards/LearnBasics.screen';
import LearnBasicCardRoute from './lessons/LearnBasicModal.container';
import LearnSupportContainer from './support/LearnSupport.container';
import { SupportContainer } from './support/Support.container';
import LearnMore from './tips/LearnMore.screen';
import CommsPreview from './tours/CommsPreview.container';
import {
  AutomationPreview,
  CallingPreview,
  CallingPreviewEnd,
  ContactPreview,
  MessagingPreview,
  MessagingPreviewEnd,
} from './tours/Decks.container';
import PeekPreviewScreen from './tours/PeekPreview.screen';
import { WhatsNew } from './whatsNew/WhatsNew';
import { WhatsNewPage } from './whatsNew/WhatsNew.component';
import { WhatsNewList } from './whatsNew/WhatsNewList.screen';

/**
 * Gives the tour decks one common look: gray header, sliding in from the right. A deck without its
 * own left button gets the back arrow.
 */
const deck = (name: RouteName, getComponent: ScreenEntry['getComponent'], left?: HeaderButtonProps) =>
  modalEntry(name, getComponent, () => ({
    left: left ?? backArrow(),
    slide: 'fromRight',
    options: coloredHeader(colors.colorGray10),
  }));

/**
 * Shared by the two decks that belong to the communications preview, so both return to it by name
 * and not just one step back.
 */
const backToExplainer: HeaderButtonProps = { type: 'back-button', navigateTo: Modals.COMMUNICATIONS_PREVIEW };

export const AppPreviewCallingModal = deck(RouteNames.APP_PREVIEW_CALLING, () => CallingPreview);

export const AppPreviewMessagingModal = deck(RouteNames.APP_PREVIEW_MESSAGING, () => MessagingPreview);

export const AppPreviewContactsModal = deck(RouteNames.APP_PREVIEW_CONTACTS, () => ContactPreview);

export const AppPreviewAutomationModal = deck(RouteNames.APP_PREVIEW_AUTOMATION, () => AutomationPreview);

/**
 * Uses the calling deck with the End component, unlike the app preview of calling above.
 */
export const CommsPreviewCallingModal = deck(
  RouteNames.COMMS_PREVIEW_CALLING,
  () => CallingPreviewEnd,
  backToExplainer,
);

export const CommsPreviewMessagingModal = deck(
  RouteNames.COMMS_PREVIEW_MESSAGING,
  () => MessagingPreviewEnd,
  backToExplainer,
);

/**
 * Opens without a header, so the screen itself has to offer the way out.
 */
export const CommsPreviewModal = modalEntry(
  Modals.COMMUNICATIONS_PREVIEW,
  () => CommsPreview,
  () => ({ slide: 'fromBottom', options: { headerShown: false } }),
);

export const AppPreviewPeek = modalEntry(
  RouteNames.APP_PREVIEW_PEEK,
  () => PeekPreviewScreen,
  () => ({
    left: { type: 'icon', name: 'x', accessibilityLabel: translate('close'), backType: 'back' },
    slide: 'fromBottom',
    options: {
      headerTitleAlign: 'center',
      // A function in place of a string puts a heart icon where the title text would be.
      headerTitle: () => <Icon color={colors.colorGreenOrva} name="heart_filled" size={22} />,
    },
  }),
);

/**
 * Swiping is off here; both buttons at the bottom of the lesson mark the card as done before they
 * leave.
 */
export const LearnBasicCardModal = modalEntry(
  Modals.LEARN_BASICS_CARD_MODAL,
  () => LearnBasicCardRoute,
  () => ({ noSwipe: true, options: { headerStyle: { height: spacing.s7 } } }),
);

/**
 * The close button is a bare icon, so it carries a translated label for screen readers.
 */
export const LearnMoreModal = modalEntry(
  Modals.LEARN_MORE,
  () => LearnMore,
  () => ({
    right: {
      type: 'icon',
      name: 'clear',
      iconSize: 30,
      accessibilityLabel: translate('close'),
      backType: 'back',
    },
    options: coloredHeader(colors.colorGray10),
  }),
);

export const WhatsNewModal = modalEntry(
  Modals.WHATS_NEW,
  () => WhatsNewPage,
  () => {
    // Both platforms use this same object, so the news is marked as viewed whichever button is
    // pressed. The method is passed without its object and so must not rely on "this". The const
    // assertion keeps backType as the literal "back" instead of a plain string.
    const dismiss = { onPress: WhatsNew.setViewed, backType: 'back' } as const;
    // iOS gets a text link on the right, other platforms a cancel button on the left.
    return isIOS()
      ? { right: { ...textButton(translate('bottomSheet.dismiss'), dismiss), textType: 'link' } }
      : { left: cancelButton(dismiss) };
  },
);

/**
 * One object serves both as a single export and as the last entry of the settings list.
 */
export const LearnSupportEntry = stackEntry(
  RouteNames.LEARN_SUPPORT,
  () => LearnSupportContainer,
  'moreScreen.support',
);

/** In both settings stacks. */
export const learningSettingsScreens: ScreenEntry[] = [
  stackEntry(RouteNames.LEARN_BASICS, () => LearningContainer, 'moreScreen.learning'),
  stackEntry(RouteNames.SUPPORT, () => SupportContainer, 'moreScreen.learningSupport'),
  stackEntry(RouteNames.WHATS_NEW_LIST, () => WhatsNewList, 'moreScreen.whatsNew'),
  LearnSupportEntry,
];
