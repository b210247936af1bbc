/*
 * Turns the route's parameters into either a stored conversation or a new message. The lookup
 * comes first: until it answers, an empty page is shown, and its result decides which of the two
 * is mounted. Both the component key and the draft key are derived from the parameters, and an
 * effect writes any prepared text or card into that draft once the lookup is done. After the first
 * message is sent, the route parameters are replaced, which leads the same screen to the stored
 * conversation.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Page from '../../components/Page.component';
import { asTransactionalNumber, toWrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import type { RouteParams } from '../../navigation/routeParams';
import type { Modals } from '../../navigation/routes';
import { setParams } from '../../navigation/setParams';
import type { InputSeed, PaymentData } from '../compose/ChatInput.component';
import { offerText } from '../compose/drafts';
import { loadVCard } from '../compose/loadVCard';
import { useRecordTimeline } from '../observeTimelines';
import { SUPPORT } from '../timelineTypes';
import { NewMessage } from './NewMessage.container';
import { StoredConversation } from './StoredConversation.container';

type Params = RouteParams[typeof Modals.CONVERSATION];

/**
 * Parameters that the first message has consumed; they must not be applied to the stored conversation's draft
 * again.
 */
const SENT: Params = {
  isNewConversation: false,
  isUserConversation: false,
  isSendingVCF: false,
  message: '',
  paymentData: null,
  shouldShowBeacon: false,
  timeline_id: undefined,
};

function Conversation(params: Params) {
  const {
    channel,
    contact,
    isFromContactDetails,
    isNewConversation,
    isUserConversation = false,
    timeline_id,
  } = params;
  const navigation = useNavigation();
  // An explicit `timelineId` wins. The support channel stands in for it only if neither kind of id
  // was given.
  const timelineId = params.timelineId ?? (channel === SUPPORT && !timeline_id ? SUPPORT : undefined);
  // A new conversation passes no ids to the lookup, because its `timeline_id` is a number and not
  // the id of a row.
  const timeline = useRecordTimeline({
    ...(!isNewConversation && { timeline_id, timelineId }),
    isUserConversation,
  });
  const initialMessage = isUserConversation
    ? translate('communicationScreen.sendYourselfAMessage.initialMessage')
    : params.message;
  const seed: InputSeed = {
    isVCFBeaconEnabled: params.shouldShowBeacon,
    paymentData: params.paymentData as PaymentData | null,
  };
  // A link or a notification may switch the open screen to another recipient; no state may carry over.
  const key = JSON.stringify([timeline_id, timelineId, seed, initialMessage, params.isSendingVCF]);
  // An empty id becomes undefined, so that later fallbacks with `??` work.
  const namedId = (!isNewConversation && timelineId) || undefined;
  // In a new conversation `timeline_id` holds a number.
  const typed = asTransactionalNumber((isNewConversation && timeline_id) || '');
  // The stored row's id comes first, then the named one. A typed number counts only when coming
  // from contact details; otherwise the key stays undefined, which is the shared new-message
  // draft, and the number becomes the initial query instead.
  const draftKey = timeline?.timelineId ?? namedId ?? ((isFromContactDetails && typed) || undefined);

  // Once per opening: when the row appears later, the text may have been changed or sent.
  const fillDraft = useEffectEvent(() => {
    // The text goes in before the card, so `loadVCard` finds a body and adds no introduction of
    // its own.
    const takeBack = initialMessage ? offerText(draftKey, initialMessage) : undefined;
    if (params.isSendingVCF) loadVCard(draftKey, AnalyticsEvents.CONVERSATION);
    return takeBack;
  });
  // Undefined means that the lookup is still running; another falsy value means that there is no
  // row.
  const isLookedUp = timeline !== undefined;
  // The function from `offerText` becomes the effect's cleanup, so an untouched text is taken back
  // on leaving or when the key changes. `fillDraft` is an effect event: it reads the latest values
  // without making the effect run again when, for example, `draftKey` changes.
  useEffect(() => (isLookedUp ? fillDraft() : undefined), [isLookedUp, key]);

  if (!isLookedUp) return <Page />;
  // The key forces a fresh mount when the parameters change.
  if (timeline) return <StoredConversation {...seed} contactId={contact?.id} key={key} timeline={timeline} />;

  return (
    <NewMessage
      {...seed}
      draftKey={draftKey}
      initialQuery={draftKey ? '' : toWrittenNumber(typed)}
      isUserConversation={isUserConversation}
      key={key}
      namedId={namedId}
      numbers={draftKey ? draftKey.split(',').map(asTransactionalNumber) : []}
      onSendNewMessage={(id) =>
        setParams(navigation)({
          ...SENT,
          contact: id === draftKey ? contact : null,
          phoneNumber: id,
          timelineId: id,
        })()
      }
      person={contact}
    />
  );
}

/** Every way into a conversation ends here. */
export const ConversationContainer = routeParams(Conversation);
