/*
 * Stacks one sender's messages and calls over a shared footer, each wrapped in the entrance
 * animation. Messages go to ChatBubble with their position in the group, and other elements to
 * CallBubble. The footer sums up the whole group with one delivery state, or with a sender's name
 * and a time, and can resend a message that failed. The list must hold at least one element,
 * because its first one is read without a check.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { CallBubble } from '../../calling/bubble/CallBubble.component';
import DateTime from '../../components/DateTime.component';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import type { Contact } from '../../database/models/Contact';
import { translate } from '../../i18n/translate';
import { dispatch } from '../../state/access';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { Typography } from '../../theme/Typography';
import { getDisplayNameForPhoneNumber } from '../participants';
import { SmsActions } from '../SmsActions';
import type { TimelineParticipant } from '../timelineTypes';
import { AnimateChatBubble } from './AnimateChatBubble.component';
import { getOrder } from './bubbleLooks';
import { ChatBubble, type BubbleOptions } from './ChatBubble.component';
import { canRetry, getDeliveryState } from './deliveryState';
import { getElementKey, type ChatElement } from './groupTimelineElements';

interface Props extends BubbleOptions {
  /** Oldest first. */
  messages: ChatElement[];
  /**
   * The time for the footer's clock. It isn't derived from the messages, so the parent chooses it.
   */
  time?: number | null;
  /**
   * Used only by call bubbles. Names in the footer come from participants.
   */
  contact?: Contact | null;
  participants: readonly TimelineParticipant[];
  /**
   * Replaces the whole footer with the sender's name, so neither a time nor a delivery state is
   * shown.
   */
  showParticipantNameOnly?: boolean;
}

const Subtle = ({ children }: { children: string }) => (
  <Typography.caption type="subtle">{children}</Typography.caption>
);

/**
 * The cases are tried in order and the first match returns: name only, resending, pending,
 * auto-reply, error, and finally the plain clock. Moving one changes which text wins.
 */
function Footer({
  messages,
  participants,
  showParticipantNameOnly,
  time,
  timelineId,
  onMessagePress,
}: Props) {
  // Stands for the whole group when it comes to the sender and to retrying.
  const [first] = messages;
  if (showParticipantNameOnly)
    return (
      <Subtle>
        {first.outgoing
          ? translate('you')
          : getDisplayNameForPhoneNumber(first.phoneNumber, participants, true)}
      </Subtle>
    );

  const state = getDeliveryState(messages);
  // Built once because both the auto-reply footer and the default one place it.
  const clock = <DateTime dateTime={time} muted size={3} type="time" />;
  if (state.kind === 'resending') return <Subtle>{translate('conversationScreen.resending')}</Subtle>;
  if (state.kind === 'pending') return <Subtle>{translate('conversationScreen.sending')}</Subtle>;
  if (state.kind === 'autoReply')
    return (
      <>
        <Icon color={colors.colorGray80} name="zap" size={14} />
        <Subtle>{`${translate('autoReply.name')} ·`}</Subtle>
        {clock}
      </>
    );
  if (state.kind === 'error') {
    // The footer says "Tap to retry", so it takes that tap too.
    const isRetryOffered =
      onMessagePress && timelineId && canRetry(first) && state.text === 'conversationScreen.notSentRetry';
    // The press props are spread in only if a retry is offered. Otherwise the spread value is
    // false or undefined, which adds nothing, and the error text stays without a handler. An offer
    // needs a message callback, a timelineId, a first message that can be retried, and the text
    // that invites a tap.
    return (
      <>
        {state.isFromCarrier && <Icon color={colors.colorRed} name="info_outline" size={14} />}
        <Pressable
          hitSlop={spacing.s2}
          {...(isRetryOffered && {
            // Resends the first message, the same one that canRetry was asked about.
            onPress: () => dispatch(SmsActions.resend(first.timelineElementId ?? '', timelineId)),
            trackId: AnalyticsEvents.RESEND_MESSAGE,
            trackMeta: { source: AnalyticsEvents.CHAT_BUBBLE },
          })}
        >
          <Typography.caption type="error">{translate(state.text)}</Typography.caption>
        </Pressable>
      </>
    );
  }
  // A received message in a conversation with three participants shows the sender's name and the
  // clock. With one participant, or for an outgoing message, the clock stands alone.
  return (
    <>
      {!first.outgoing && participants.length > 1 && (
        <Typography.caption strong>
          {getDisplayNameForPhoneNumber(first.phoneNumber, participants)}
        </Typography.caption>
      )}
      {clock}
    </>
  );
}

/** The messages and calls of one sender that follow each other closely, over one footer. */
export const ChatBubbleGroup = memo(function ChatBubbleGroup(props: Props) {
  // memo compares props shallowly, so a group skips rendering only if the parent passes the same
  // messages array and callbacks again. An element changed in place inside that array would not
  // show.
  const { messages, sent, contact } = props;
  // Keys come from getElementKey, and a changed key would remount the bubble and could replay its
  // entrance. The footer has its own wrapper that follows the first message: it enters with a new
  // group but stays still when a message joins an existing one.
  return (
    <View style={[styles.group, sent ? styles.sent : styles.received]}>
      {messages.map((element, index) => (
        <AnimateChatBubble
          key={getElementKey(element)}
          outgoing={element.outgoing}
          shouldAnimate={element.shouldAnimate}
        >
          {element.type === 'message' ? (
            <ChatBubble {...props} element={element} order={getOrder(index, messages.length)} />
          ) : (
            <CallBubble
              callType={element.callType}
              contact={contact}
              phoneNumber={element.phoneNumber}
              timeline_element_id={element.id ?? ''}
              transcription={element.transcription}
              voicemailUrl={element.voicemailUrl}
            />
          )}
        </AnimateChatBubble>
      ))}
      <AnimateChatBubble outgoing={messages[0].outgoing} shouldAnimate={messages[0].shouldAnimate}>
        <View style={styles.footer}>
          <Footer {...props} />
        </View>
      </AnimateChatBubble>
    </View>
  );
});

/**
 * Because alignment is set on the group, bubbles and footer keep to the same side.
 */
const styles = StyleSheet.create({
  group: { marginHorizontal: spacing.s3, paddingTop: spacing.s3 },
  sent: { alignItems: 'flex-end' },
  received: { alignItems: 'flex-start' },
  footer: { flexDirection: 'row', alignItems: 'center', gap: spacing.s0, marginTop: spacing.s0 },
});
