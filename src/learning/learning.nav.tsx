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
import LearningScreen from './cards/LearnBasics.screen';
import LearnBasicCardRoute from './lessons/LearnBasicModal.container';
import LearnSupportScreen from './support/LearnSupport.screen';
import { SupportContainer } from './support/Support.container';
import LearnMore from './tips/LearnMore.screen';
import CommsPreview from './tours/CommsPreview.container';
import type { Area } from './tours/decks';
import PeekPreviewScreen from './tours/PeekPreview.screen';
import { PreviewPage } from './tours/PreviewPage.component';
import { WhatsNew } from './whatsNew/WhatsNew';
import { WhatsNewPage } from './whatsNew/WhatsNew.component';
import { WhatsNewList } from './whatsNew/WhatsNewList.screen';

function deck(name: RouteName, area: Area, isPeekPreview = true): ScreenEntry {
  const Deck = () => <PreviewPage area={area} isPeekPreview={isPeekPreview} />;
  const left: HeaderButtonProps = isPeekPreview
    ? backArrow()
    : { type: 'back-button', navigateTo: Modals.COMMUNICATIONS_PREVIEW };
  return modalEntry(
    name,
    () => Deck,
    () => ({ left, slide: 'fromRight', options: coloredHeader(colors.colorGray10) }),
  );
}

export const AppPreviewCallingModal = deck(RouteNames.APP_PREVIEW_CALLING, 'calling');

export const AppPreviewMessagingModal = deck(RouteNames.APP_PREVIEW_MESSAGING, 'messaging');

export const AppPreviewContactsModal = deck(RouteNames.APP_PREVIEW_CONTACTS, 'contactManagement');

export const AppPreviewAutomationModal = deck(RouteNames.APP_PREVIEW_AUTOMATION, 'automation');

export const CommsPreviewCallingModal = deck(RouteNames.COMMS_PREVIEW_CALLING, 'calling', false);

export const CommsPreviewMessagingModal = deck(RouteNames.COMMS_PREVIEW_MESSAGING, 'messaging', false);

export const CommsPreviewModal = modalEntry(
  Modals.COMMUNICATIONS_PREVIEW,
  () => CommsPreview,
  () => ({ slide: 'fromBottom', options: { headerShown: false } }),
);

export const AppPreviewPeekModal = modalEntry(
  RouteNames.APP_PREVIEW_PEEK,
  () => PeekPreviewScreen,
  () => ({
    left: { type: 'icon', name: 'x', accessibilityLabel: translate('close'), backType: 'back' },
    slide: 'fromBottom',
    options: {
      headerTitleAlign: 'center',
      headerTitle: () => <Icon color={colors.colorGreenOrva} name="heart_filled" size={22} />,
    },
  }),
);

export const LearnBasicCardModal = modalEntry(
  Modals.LEARN_BASICS_CARD_MODAL,
  () => LearnBasicCardRoute,
  () => ({ noSwipe: true, options: { headerStyle: { height: spacing.s7 } } }),
);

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
    const dismiss = { onPress: WhatsNew.setViewed, backType: 'back' } as const;
    return isIOS()
      ? { right: { ...textButton(translate('bottomSheet.dismiss'), dismiss), textType: 'link' } }
      : { left: cancelButton(dismiss) };
  },
);

export const LearnSupportEntry = stackEntry(
  RouteNames.LEARN_SUPPORT,
  () => LearnSupportScreen,
  'moreScreen.support',
);

/** In both settings stacks. */
export const learningSettingsScreens: ScreenEntry[] = [
  stackEntry(RouteNames.LEARN_BASICS, () => LearningScreen, 'moreScreen.learning'),
  stackEntry(RouteNames.SUPPORT, () => SupportContainer, 'moreScreen.learningSupport'),
  stackEntry(RouteNames.WHATS_NEW_LIST, () => WhatsNewList, 'moreScreen.whatsNew'),
  LearnSupportEntry,
];
