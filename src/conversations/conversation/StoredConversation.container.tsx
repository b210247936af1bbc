/*
 * Shows a conversation that already has a row. The participants are parsed from that row, the
 * contact is looked up by the first of them, and the loading state is read from the store under
 * the timeline id. Together they feed the header actions, the message menu and the list, while
 * `useOpenConversation` supplies the function by which the list requests older pages. The list
 * reports back whether it is empty, and the screen's banner receives that.
 */
import { useCallback, useMemo, useState } from 'react';
import { Keyboard } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { makeCall } from '../../calling/makeCall';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { showContactBottomSheet } from '../../contacts/sheets/contactInfoSheet';
import type { Contact } from '../../database/models/Contact';
import type { Timeline } from '../../database/models/Timeline';
import { FeatureFlags } from '../../flags/featureFlags';
import { useIsFeatureFlagEnabled } from '../../flags/useIsFeatureFlagEnabled';
import { toWrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { Modals } from '../../navigation/routes';
import { useReadiness } from '../../navigation/tracking/usePerformance';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { useAppSelector } from '../../state/hooks';
import type { InputSeed } from '../compose/ChatInput.component';
import type { ChatElement } from '../history/groupTimelineElements';
import { TimelineElementList } from '../history/TimelineElementList.component';
import { getParsedParticipants } from '../participants';
import { NOT_LOADED } from '../timelinesReducer';
import { isGroupId, SUPPORT } from '../timelineTypes';
import { useParticipantContact } from '../useParticipantContact';
import { ConversationScreen } from './Conversation.screen';
import { ConversationBottomSheet } from './ConversationBottomSheet.component';
import { showMessageActions } from './messageActions';
import { useOpenConversation } from './useOpenConversation';

/**
 * Serves three kinds of conversation: a group, support and a single number. The contact passed in
 * may belong to a group's first participant, which is why the group cases below disregard it.
 */
function useConversationHeader(timeline: Timeline, contact: Contact | null): void {
  const { timelineId, name } = timeline;
  const isGroup = isGroupId(timelineId);
  const isSupport = timelineId === SUPPORT;
  const trackSource = AnalyticsEvents.CONVERSATION_HEADER;
  // The flag is false from the menu button and true when `showContact` finds a single number
  // without a contact.
  const showExpandedMenu = (isHeaderTitle: boolean) => {
    Keyboard.dismiss();
    BottomSheetService.showBottomSheet({
      renderContent: (sheet) => (
        <ConversationBottomSheet
          {...sheet}
          contact={contact}
          isHeaderTitle={isHeaderTitle}
          timeline={timeline}
        />
      ),
    });
  };
  useHeaderActions({
    headerKey: name,
    headerTimelineId: timelineId,
    headerContact: isGroup ? null : contact,
    isComposing: false,
    isSupport,
    expandMenu: () => showExpandedMenu(false),
    // The id of the support conversation is a constant and not a phone number, so the number to
    // dial comes from the translations. Otherwise it is derived from the timeline id.
    handleCall: () =>
      makeCall(
        isSupport
          ? { phoneNumber: translate('supportScreen.supportNumber'), trackSource }
          : { phoneNumber: toWrittenNumber(timelineId), contact, trackSource },
      ),
    showContact: () => {
      // The group must be tested first: `contact` can hold its first participant, whose sheet
      // would open instead of the group's details. Support without a contact falls through all the
      // branches, and nothing opens.
      if (isGroup) NavigationShortcuts.showConversationDetails({ timeline });
      else if (contact)
        showContactBottomSheet({ contact, phoneNumber: toWrittenNumber(timelineId), trackSource });
      else if (!isSupport) showExpandedMenu(true);
    },
  });
}

interface Props extends InputSeed {
  timeline: Timeline;
  /** The local id of the contact that the opener meant; several may share a number. */
  contactId?: string;
}

export function StoredConversation({ timeline, contactId, ...seed }: Props) {
  const { timelineId, participants: storedParticipants } = timeline;
  // Memoized so that the array keeps its identity while the stored value is the same; otherwise
  // `onMessagePress` would be a new function on each render.
  const participants = useMemo(
    () => getParsedParticipants({ participants: storedParticipants }),
    [storedParticipants],
  );
  // The contact named by the opener goes before the one stored with the first participant, but the
  // number is the participant's in either case. An empty list yields `undefined` for both fields.
  const contact = useParticipantContact({
    id: contactId ?? participants[0]?.id,
    phoneNumber: participants[0]?.phoneNumber,
  });
  // A timeline that has no entry yet falls back to a shared constant, so the selector returns the
  // same reference each time.
  const { elementsError, elementsLoading, initialLoadOccured } = useAppSelector(
    ({ timelines }) => timelines.elementsStates[timelineId] ?? NOT_LOADED,
  );
  const isStarredElementsEnabled = useIsFeatureFlagEnabled(FeatureFlags.STARRED_ELEMENTS);
  const [isEmptyConversation, setConversationEmpty] = useState(false);
  const loadPage = useOpenConversation(timeline);
  useConversationHeader(timeline, contact);
  // The first load alone is not enough: while another load is running, the screen does not count
  // as ready.
  useReadiness(Modals.CONVERSATION, initialLoadOccured && !elementsLoading);

  // For a group, `contact` is at best the first participant's. The message menu therefore looks up
  // the author by number when a task is created.
  const onMessagePress = useCallback(
    (element: ChatElement) =>
      showMessageActions(element, { timelineId, participants, contact, isStarredElementsEnabled }),
    [timelineId, participants, contact, isStarredElementsEnabled],
  );
  // The draft is kept under the conversation's own id, the same key to which a new message moves
  // its text after the first send.
  return (
    <ConversationScreen
      {...seed}
      banner={{ isEmptyConversation, isSavedToContact: Boolean(contact), messagesLoaded: initialLoadOccured }}
      draftKey={timelineId}
      incomingContact={contact}
      isSupport={timelineId === SUPPORT}
      participants={participants}
      timelineId={timelineId}
    >
      <TimelineElementList
        contact={contact}
        elementsLoading={elementsLoading}
        hasFailed={Boolean(elementsError)}
        initialLoadOccured={initialLoadOccured}
        loadPage={loadPage}
        onMessagePress={onMessagePress}
        participants={participants}
        setConversationEmpty={setConversationEmpty}
        timeline={timeline}
      />
    </ConversationScreen>
  );
}
