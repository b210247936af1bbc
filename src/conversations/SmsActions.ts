import type { UnknownAction } from 'redux';
import type { MessageInput, TimelineId } from './timelineTypes';

const types = {
  CLEAR_MESSAGE_STATES: 'CLEAR_MESSAGE_STATES',
  RESEND_MESSAGE: 'RESEND_MESSAGE',
  SEND_MESSAGE: 'SEND_MESSAGE',
  RESET_SYNC: 'RESET_SMS_SYNC',
} as const;

interface SendOptions {
  /** The draft that the message was taken from; none for the one that new messages share. */
  draftKey?: TimelineId;
  /** Dispatched when the service has taken the message. */
  onceSent?: UnknownAction;
}

export const SmsActions = {
  ...types,
  send: (message: MessageInput, options?: SendOptions) => ({ type: types.SEND_MESSAGE, message, ...options }),
  resend: (kid: string, timelineId: TimelineId) => ({
    type: types.RESEND_MESSAGE,
    message: { kid, timelineId },
  }),
};
