/*
 * Declares the navigation entries of the conversation screens, each pairing a route with a
 * function that returns its component and with its header. The conversation and its starred
 * messages compute their headers from the route's params, so new params give a new header; the
 * details screens have fixed titles.
 */
import type { NamedContact } from '../formatting/contactNames';
import { translate } from '../i18n/translate';
import { displayNameHeader } from '../navigation/headers/Header.component';
import { Modals, RouteNames } from '../navigation/routes';
import {
  backArrow,
  modalEntry,
  paramOptions,
  stackEntry,
  type HeaderParams,
  type ScreenEntry,
} from '../navigation/screenEntry.component';
import { ConversationContainer } from './conversation/Conversation.container';
import {
  conversationParticipantsHeader,
  recordConversationHeader,
  type Conversation,
} from './conversationHeader.component';
import { ConversationDetailsScreen } from './details/ConversationDetails.screen';
import { EditConversationDetailsScreen } from './details/EditConversationDetails.screen';
import { StarredElementsListContainer } from './details/StarredElementsList.container';
import { CommunicationContainer } from './list/Communication.container';
import type { TimelineId } from './timelineTypes';

interface Params extends HeaderParams, Conversation {
  isNewConversation?: boolean;
  /**
   * Leaves the slide undefined in place of 'fromRight'; it has no effect on a new message, which
   * slides in from the right regardless.
   */
  shouldDisableHorizontalTransition?: boolean;
  /** What the screen has found, beside what its opener passed. */
  headerContact?: Conversation['contact'];
  /**
   * Used only when the opener passed no timelineId, which otherwise wins.
   */
  headerTimelineId?: TimelineId;
  isComposing?: boolean;
}

/**
 * Either flag, isNewConversation or isComposing, gives the plain title for a new message, since
 * there is no conversation to name yet. Otherwise the header describes the conversation: the
 * user's own one keeps the contact that was passed, while the others take headerContact and ignore
 * contact, because ConversationHeaderTitle reads the raw record of a stored contact there.
 */
export const ConversationModal = modalEntry<Params>(
  Modals.CONVERSATION,
  () => ConversationContainer,
  (params) =>
    params.isNewConversation || params.isComposing
      ? { title: translate('communicationScreen.newMessage'), left: backArrow(), slide: 'fromRight' }
      : {
          slide: params.shouldDisableHorizontalTransition ? undefined : 'fromRight',
          options: recordConversationHeader({
            ...params,
            contact: params.isUserConversation ? params.contact : params.headerContact,
            timelineId: params.timelineId ?? params.headerTimelineId,
          }),
        },
);

export const ConversationDetailsModal = modalEntry(
  Modals.CONVERSATION_DETAILS,
  () => ConversationDetailsScreen,
  () => ({
    title: translate('conversationDetailsScreen.title'),
    left: backArrow(),
    slide: 'fromRight',
  }),
);

export const EditConversationDetailsModal = modalEntry(
  Modals.EDIT_CONVERSATION_DETAILS,
  () => EditConversationDetailsScreen,
  () => ({
    title: translate('editConversationDetailsScreen.title'),
    left: backArrow(),
    slide: 'fromRight',
  }),
);

/**
 * Passes on just the two ids and a title, so the header finds the conversation's name from its row
 * and needs no contact.
 */
export const StarredElementsModal = modalEntry<Params>(
  Modals.STARRED_CONVERSATION,
  () => StarredElementsListContainer,
  ({ timeline_id, timelineId }) => ({
    slide: 'fromRight',
    options: conversationParticipantsHeader({
      timeline_id,
      timelineId,
      title: translate('conversationScreen.starredMessages'),
    }),
  }),
);

/** The screen draws its header itself, for what it is doing. */
export const CommunicationEntry = stackEntry(
  RouteNames.COMMUNICATION,
  () => CommunicationContainer,
  'communicationScreen.communication',
  { headerTitle: () => null },
);

/**
 * Shows the same container as CommunicationEntry, but for one contact, whose name the header takes
 * from the route's params.
 */
export const ContactCommsEntry: ScreenEntry = {
  name: RouteNames.CONTACT_COMMS,
  getComponent: () => CommunicationContainer,
  options: paramOptions<{ contact: NamedContact }>(({ contact }) =>
    displayNameHeader({ contact, title: translate('messages') }),
  ),
};
