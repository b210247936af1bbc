import { translate } from '../i18n/translate';
import { PlaceholderScreen } from '../navigation/Placeholder.screen';
import { Modals, RouteNames } from '../navigation/routes';
import { backArrow, modalEntry, stackEntry, type HeaderParams } from '../navigation/screenEntry.component';
import {
  conversationParticipantsHeader,
  recordConversationHeader,
  type Conversation,
} from './conversationHeader.component';

interface Params extends HeaderParams, Conversation {
  isNewConversation?: boolean;
  shouldDisableHorizontalTransition?: boolean;
}

export const ConversationModal = modalEntry<Params>(
  Modals.CONVERSATION,
  () => PlaceholderScreen,
  (params) =>
    params.isNewConversation
      ? { title: translate('communicationScreen.newMessage'), left: backArrow(), slide: 'fromRight' }
      : {
          slide: params.shouldDisableHorizontalTransition ? undefined : 'fromRight',
          options: recordConversationHeader(params),
        },
);

export const ConversationDetailsModal = modalEntry(
  Modals.CONVERSATION_DETAILS,
  () => PlaceholderScreen,
  () => ({
    title: translate('conversationDetailsScreen.title'),
    left: backArrow(),
    slide: 'fromRight',
  }),
);

export const EditConversationDetailsModal = modalEntry(
  Modals.EDIT_CONVERSATION_DETAILS,
  () => PlaceholderScreen,
  () => ({
    title: translate('editConversationDetailsScreen.title'),
    left: backArrow(),
    slide: 'fromRight',
  }),
);

export const StarredElementsModal = modalEntry<Params>(
  Modals.STARRED_CONVERSATION,
  () => PlaceholderScreen,
  ({ timeline_id, timelineId }) => ({
    slide: 'fromRight',
    options: conversationParticipantsHeader({
      timeline_id,
      timelineId,
      title: translate('conversationScreen.starredMessages'),
    }),
  }),
);

export const CommunicationEntry = stackEntry(RouteNames.COMMUNICATION, () => PlaceholderScreen);
export const ContactCommsEntry = stackEntry(RouteNames.CONTACT_COMMS, () => PlaceholderScreen);
