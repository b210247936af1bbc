/*
 * Renders the message composer and sends what it holds. The draft lives in the store under
 * draftKey: typing, attaching and cancelling change it there, and the component renders again from
 * the stored value. A payment link is held apart from the draft, coming from the props and hidden
 * by local state once it is sent or cancelled. Sending reads the draft afresh, dispatches the
 * message, empties the draft and then tells the opener.
 */
import { useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Animate from '../../components/Animate.component';
import Button from '../../components/Button.component';
import ButtonWithIcon from '../../components/ButtonWithIcon.component';
import Pressable from '../../components/Pressable.component';
import type { Contact } from '../../database/models/Contact';
import { growingField } from '../../host/growingField';
import { translate } from '../../i18n/translate';
import { InvoiceActions } from '../../money/InvoiceActions';
import { getMoneyIcon } from '../../money/moneyIcons';
import { dispatch, getState } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { spacing, theme, tokens } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { recordingAttributes } from '../../theme/recordingAttributes';
import { useTheme } from '../../theme/ThemeContext';
import { maxFontScale } from '../../theme/Typography';
import { getMessageInput, getStoredInput, updateMessageInput } from '../conversationScreensReducer';
import { SmsActions } from '../SmsActions';
import type { TimelineId, TimelineParticipant } from '../timelineTypes';
import { ChatInputActionButtons, type TextSelection } from './ChatInputActionButtons.component';
import { ChatMediaPreview } from './ChatMediaPreview.component';
import { ChatVCardPreview } from './ChatVCardPreview.component';
import { addressDraft, changeDraft, hasAttachment } from './drafts';

const MAX_HEIGHT = 140;

export interface PaymentData {
  url: string;
  /** The chip's text. */
  filename: string;
  /**
   * Lets the invoice be marked as sent along with the message. Without it the link is sent as
   * plain text and no invoice changes.
   */
  invoiceId?: string | number | null;
}

/** What an opener adds to the input beside the draft. */
export interface InputSeed {
  isVCFBeaconEnabled?: boolean;
  paymentData?: PaymentData | null;
}

interface Props extends InputSeed {
  /** None for a new message, whose recipients can still change. */
  timelineId?: TimelineId;
  /** None for a new message that was begun without a recipient. */
  draftKey?: TimelineId;
  participants: readonly TimelineParticipant[];
  incomingContact?: Contact | null;
  /**
   * The opener's own reason to block sending. The composer adds its own: a read-only channel, or
   * nothing to send.
   */
  isSendDisabled: boolean;
  isDisabledForSupportChannel?: boolean;
  onSend?: () => void;
}

/** The draft is read from the store, not from a render: a second tap finds it empty. */
function sendDraft(
  { timelineId, draftKey, participants, incomingContact: contact }: Props,
  payment?: PaymentData | null,
): void {
  const message = addressDraft(getMessageInput(getState(), draftKey), {
    timelineId,
    participants,
    contact,
  });
  if (payment) {
    // The link goes on its own line below the trimmed text. A body of " Thanks " gives "Thanks", a
    // line break and the link; a blank body is filtered out, leaving the link alone without an
    // empty first line.
    const body = [message.body?.trim(), payment.url].filter(Boolean).join('\n');
    // Handed to the send as onceSent instead of being dispatched here, so the invoice is not
    // marked merely because the button was pressed. It needs both an invoice id and a contact; the
    // id may arrive as a string, hence the conversion.
    const markSent =
      payment.invoiceId && contact
        ? InvoiceActions.setInvoiceToSent(Number(payment.invoiceId), { contactId: contact.contactId })
        : undefined;
    dispatch(SmsActions.send({ ...message, body }, { draftKey, onceSent: markSent }));
  } else dispatch(SmsActions.send(message, { draftKey }));
  // Runs after the send has been dispatched with its own message object, so clearing the draft
  // does not empty what is being sent. The other fields of the addressed message are written back
  // and stay with the draft.
  dispatch(updateMessageInput(draftKey, { ...message, body: '', file: undefined, mediaPreview: undefined }));
  Analytics.trackClick(AnalyticsEvents.SEND_MESSAGE);
}

function SendButton({
  isRound,
  disabled,
  onPress,
}: {
  isRound: boolean;
  disabled: boolean;
  onPress: () => void;
}) {
  const { primary } = useTheme().colors;
  const label = translate('conversationScreen.send');
  // Plain text gets the labelled button. With an attachment or a payment link the round arrow
  // slides in instead, and its label is kept for screen readers.
  if (!isRound)
    return (
      <Button
        disabled={disabled}
        onPress={onPress}
        small
        testID="conversationScreen.send"
        text={label}
        verticalMargin={spacing.s1}
      />
    );
  return (
    <Animate animation="slideLeft">
      <ButtonWithIcon
        accessibilityLabel={label}
        backgroundColor={disabled ? colors.colorGray20 : primary}
        disabled={disabled}
        iconColor={colors.colorWhite}
        iconSize={16}
        name="arrow_up"
        onPress={onPress}
        size={50}
        testID="conversation-attachment-send-button"
      />
    </Animate>
  );
}

/** The composer. Only it observes the draft, so typing renders nothing else. */
export function ChatInput(props: Props) {
  const {
    timelineId,
    draftKey,
    participants,
    incomingContact,
    paymentData,
    isDisabledForSupportChannel: isReadOnly = false,
  } = props;
  const draft = useAppSelector((state) => getStoredInput(state, draftKey));
  // A conversation may have no stored draft yet. The empty default keeps the text field controlled
  // from its first render.
  const { body = '', file, mediaPreview } = draft ?? {};
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  // A ref and not state, because the selection is needed only when an action button is pressed;
  // moving the cursor then causes no render.
  const selection = useRef<TextSelection>({ start: 0, end: 0 });
  // The link that was sent or cancelled; the route keeps naming it.
  const [settledPayment, setSettledPayment] = useState<PaymentData | null>();
  // Compared by identity, so a settled link stays hidden while the same object is passed in, and a
  // new object shows its chip again even if its contents are equal.
  const payment = paymentData === settledPayment ? null : paymentData;

  const send = () => {
    // Uses the payment of this render, which is why it comes before the link is settled. The
    // opener's onSend runs last, when the draft has already been cleared.
    sendDraft(props, payment);
    setSettledPayment(paymentData);
    props.onSend?.();
  };
  // A payment link counts as an attachment here: it disables the action buttons, selects the round
  // send button and allows sending with an empty body.
  const isAttached = hasAttachment(draft) || Boolean(payment);
  // Only an attachment in the draft removes the hint. With a payment link alone the field still
  // invites a message, since text can accompany the link.
  const placeholder = hasAttachment(draft) ? '' : translate('conversationScreen.message');
  return (
    <Pressable
      accessibilityRole="none"
      accessible={false}
      onPress={() => field.current?.focus()}
      style={styles.input}
      tabIndex={-1}
    >
      <ChatVCardPreview
        onCancelPress={() => changeDraft(draftKey, { file: undefined })}
        vCardPreview={file}
      />
      <ChatVCardPreview
        iconColor={colors.colorBlack}
        iconName={getMoneyIcon('invoice')}
        onCancelPress={() => setSettledPayment(payment)}
        text={payment?.filename}
      />
      <TextInput
        {...recordingAttributes({ fsClass: 'fs-mask' }, 'message')}
        accessibilityLabel="message"
        maxFontSizeMultiplier={maxFontScale}
        multiline
        onChangeText={(text) => changeDraft(draftKey, { body: text })}
        onSelectionChange={({ nativeEvent }) => (selection.current = nativeEvent.selection)}
        placeholder={isReadOnly ? translate('conversationScreen.disabledSupport') : placeholder}
        placeholderTextColor={theme.textColorMuted}
        readOnly={isReadOnly || Boolean(mediaPreview)}
        ref={field}
        style={[styles.field, growingField]}
        testID="message"
        value={body}
      />
      <ChatMediaPreview
        mediaPreview={mediaPreview}
        onCancelPress={() => changeDraft(draftKey, { mediaPreview: undefined })}
      />
      <View style={styles.buttons}>
        <ChatInputActionButtons
          contact={incomingContact}
          draftKey={draftKey}
          getSelection={() => selection.current}
          isDisabled={isAttached || isReadOnly}
          isVCFBeaconEnabled={props.isVCFBeaconEnabled}
          participants={participants}
          timelineId={timelineId}
        />
        <SendButton
          disabled={props.isSendDisabled || isReadOnly || !(isAttached || body)}
          isRound={isAttached}
          onPress={send}
        />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  input: {
    paddingHorizontal: spacing.s1,
    paddingBottom: spacing.s0,
    borderTopWidth: 1,
    borderTopColor: theme.dividerColor,
  },
  field: {
    maxHeight: MAX_HEIGHT,
    paddingHorizontal: spacing.s1,
    paddingTop: spacing.s2,
    paddingBottom: spacing.s0,
    color: theme.inputTextColor,
    fontFamily: theme.fontFamily,
    fontSize: Number(tokens.fontSizeMd),
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  buttons: { flexDirection: 'row', alignItems: 'center', minHeight: 50, paddingRight: spacing.s1 },
});
