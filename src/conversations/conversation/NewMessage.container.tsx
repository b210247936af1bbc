/*
 * Runs a conversation in compose mode until its first message is stored. The recipients determine
 * a timeline id, and the stored timeline, the fetched elements and the waiting draft all follow
 * from it, so a changed chip also changes the history underneath. Sending just remembers the id in
 * `sentTo`; once a stored timeline exists for that same id, the effect on `isStored` moves the
 * draft and reports the id to the opener. A `namedId` takes precedence over the derived id and
 * removes the recipient row.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { AnalyticsIdentity } from '../../analytics/AnalyticsIdentity';
import CancelableChip from '../../components/CancelableChip.component';
import type { PickedContact } from '../../contacts/pickers/pickerQueries';
import { isMobileEdition } from '../../flags/featureFlags';
import { formatContactQuery, layOutNumber } from '../../formatting/callNumbers';
import { getFullName } from '../../formatting/contactNames';
import { formatAsTyped } from '../../formatting/phoneNumbers';
import { toWrittenNumber, type TransactionalNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import type { RecordRef } from '../../navigation/routeParams';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch, getState } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { useAppSelector } from '../../state/hooks';
import { logError } from '../../utils/logError';
import type { InputSeed } from '../compose/ChatInput.component';
import { ContactQueryRow } from '../compose/ContactQueryRow.component';
import { hasAttachment, isFilled, moveDraft } from '../compose/drafts';
import { RecipientPicker } from '../compose/RecipientPicker.component';
import { useRecipients } from '../compose/useRecipients';
import { getMessageInput, getStoredInput } from '../conversationScreensReducer';
import { SendYourselfPrompt } from '../history/SendYourselfAMessage.component';
import { TimelineElementList } from '../history/TimelineElementList.component';
import { useRecordTimeline } from '../observeTimelines';
import { getTimelineIdFromParticipants } from '../participants';
import { TimelineActions } from '../TimelineActions';
import { getNonSupportTimelinesCount } from '../TimelinesTable';
import { SUPPORT, type TimelineId } from '../timelineTypes';
import { useParticipantContact } from '../useParticipantContact';
import { ConversationScreen } from './Conversation.screen';

/** On a mobile edition the invitation to a practice text ends with that text, or with the second conversation. */
async function noteFirstSend(isUserConversation: boolean): Promise<void> {
  if (!isMobileEdition(getState())) return;
  if (isUserConversation) AnalyticsIdentity.identify('SEND_YOURSELF_A_MESSAGE', AnalyticsEvents.MESSAGE_SENT);
  // The user's own conversation short-circuits the count, so the table is queried just for other
  // recipients. The comparison is with exactly 2: a first message that leaves one or three
  // conversations dispatches nothing.
  if (isUserConversation || (await getNonSupportTimelinesCount()) === 2)
    dispatch(AppActions.updateSendYourselfAMessageStep('sent'));
}

interface Props extends InputSeed {
  /** The initial recipients' numbers; `person` owns the number if there is only one. */
  numbers: TransactionalNumber[];
  person?: RecordRef | null;
  /** The conversation that the opener named but that has no row yet. Its recipients are fixed. */
  namedId?: TimelineId;
  /** The initial recipients have a draft of their own; new messages without any share one. */
  draftKey?: TimelineId;
  initialQuery: string;
  isUserConversation: boolean;
  /** Called once the first message is stored. */
  onSendNewMessage: (timelineId: TimelineId) => void;
}

/** A conversation in compose mode. If the recipients already have one, its messages show under them. */
export function NewMessage({
  numbers,
  person,
  namedId,
  draftKey: openedKey,
  initialQuery,
  isUserConversation,
  onSendNewMessage,
  ...seed
}: Props) {
  const { recipients, isFull, addParticipant, removeParticipant } = useRecipients(numbers, person);
  // The initializer runs on the first render alone, so a later change of `initialQuery` does not
  // reach the field.
  const [query, setQuery] = useState(() => layOutNumber(initialQuery));
  // Holds the id that was sent to rather than a flag, so that a send counts for those recipients
  // and no others.
  const [sentTo, setSentTo] = useState<TimelineId>();
  const timelineId = namedId ?? getTimelineIdFromParticipants(recipients);
  // Three results matter below: `undefined` renders no list, `null` lets a waiting draft be picked
  // up, and a row can complete a send.
  const timeline = useRecordTimeline({ timelineId });
  // With no recipient or with several, the hook gets `undefined` instead of an arbitrary one of
  // them.
  const contact = useParticipantContact(recipients.length === 1 ? recipients[0] : undefined);
  // A text for the chosen recipient that was begun from a record, or whose conversation a colleague has deleted.
  const hasWaitingText = useAppSelector(
    (state) => isFilled(getMessageInput(state, timelineId)) && !isFilled(getMessageInput(state)),
  );
  // Remembers the key of a draft that was picked up. When B joins A, `timelineId` changes and the
  // search below would look under the new id, but the remembered key still points to A's text.
  const [shownKey, setShownKey] = useState<TimelineId>();
  // It stays in the input when others join, and leaves with the last recipient.
  const foundKey = shownKey ?? (timeline === null && hasWaitingText ? timelineId : undefined);
  // Without recipients the key is dropped even if one was remembered, so the next recipient starts
  // a new search.
  const waitingKey = recipients.length > 0 ? foundKey : undefined;
  // Setting state while rendering makes React render again at once. The comparison is what ends
  // this: on the next pass the stored key equals the computed one.
  if (waitingKey !== shownKey) setShownKey(waitingKey);
  const draftKey = openedKey ?? waitingKey;
  const isAttached = useAppSelector((state) => hasAttachment(getStoredInput(state, draftKey)));
  const isSupport = timelineId === SUPPORT;
  useHeaderActions({
    isComposing: !namedId,
    isSupport,
    headerContact: contact,
    headerTimelineId: namedId,
    expandMenu: undefined,
    showContact: undefined,
  });

  // Nothing is fetched for the user's own conversation, because it shows a prompt in place of the
  // list.
  useEffect(() => {
    if (timelineId && !isUserConversation) dispatch(TimelineActions.fetchElements(timelineId));
  }, [isUserConversation, timelineId]);

  // An effect event sees the props and state of the latest render, so the effect that calls it can
  // depend on `isStored` alone without using an outdated draft key or callback.
  const finish = useEffectEvent(() => {
    // Not awaited, so a slow or failed count does not hold back the steps after it.
    noteFirstSend(isUserConversation).catch((error) => logError('Unable to note the first message', error));
    // What was typed before the row was stored follows the first message.
    if (draftKey !== timelineId) moveDraft(draftKey, timelineId);
    onSendNewMessage(timelineId);
  });
  // A row alone proves nothing, since the recipients may have had a conversation before this
  // message. With such a row a send completes on the next render; otherwise it waits for the row.
  // If A was sent to and B is then added, `sentTo` no longer matches and this is false.
  const isStored = Boolean(timeline) && sentTo === timelineId;
  // Depends on the flag and not on the timeline, so further updates of the row do not report the
  // conversation again.
  useEffect(() => {
    if (isStored) finish();
  }, [isStored]);

  const select = (phoneNumber: string, picked?: PickedContact) => {
    addParticipant(phoneNumber, picked);
    // An empty query also takes the picker off the screen.
    setQuery('');
  };
  const onSend = () => {
    Keyboard.dismiss();
    setSentTo(timelineId);
  };
  const header = (
    <ContactQueryRow
      isFull={isFull}
      label={translate('conversationScreen.to')}
      onChangeText={(text) => setQuery(formatContactQuery(text, query))}
      placeholder={translate(
        recipients.length > 0 ? 'conversationScreen.addPeople' : 'conversationScreen.nameOrNumber',
      )}
      query={query}
    >
      {recipients.map((recipient) => (
        <CancelableChip
          key={recipient.phoneNumber}
          onCancel={() => removeParticipant(recipient)}
          solid
          style={styles.chip}
          text={getFullName(recipient) || formatAsTyped(toWrittenNumber(recipient.phoneNumber))}
        />
      ))}
    </ContactQueryRow>
  );
  // The screen gets just the named id, which is `undefined` for an ordinary new message, while the
  // list uses the derived one. The list's key makes React mount a new list for each id, so no list
  // state passes from one set of recipients to the next.
  return (
    <ConversationScreen
      {...seed}
      draftKey={draftKey}
      header={!namedId && header}
      incomingContact={contact}
      isSupport={isSupport}
      onSend={onSend}
      participants={recipients}
      picker={query !== '' && <RecipientPicker onSelect={select} query={query} />}
      timelineId={namedId}
    >
      {isUserConversation ? (
        <SendYourselfPrompt />
      ) : (
        timeline !== undefined && (
          <TimelineElementList
            contact={contact}
            draftKey={draftKey}
            hasAttachment={isAttached}
            key={timelineId}
            participants={recipients}
            timeline={timeline}
          />
        )
      )}
    </ConversationScreen>
  );
}

const styles = StyleSheet.create({ chip: { alignSelf: 'center' } });
