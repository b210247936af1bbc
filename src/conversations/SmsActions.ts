import type { UnknownAction } from 'redux';
import type { MessageInput, TimelineId } from './timelineTypes';

const types = {
  CLEAR_MESSAGE_STATES: 'CLEAR_MESSAGE_STATES',
  RESEND_MESSAGE: 'RESEND_MESSAGE',
  SEND_MESSAGE: 'SEND_MESSAGE',
  RESET_SYNC: 'RESET_SMS_SYNC',
} as const;

export const SmsActions = {
  ...types,
  /** `onceSent` is dispatched when the service has taken the message. */
  send: (message: MessageInput, onceSent?: UnknownAction) => ({
    type: types.SEND_MESSAGE,
    message,
    onceSent,
  }),
  resend: (kid: string, timelineId: TimelineId) => ({
    type: types.RESEND_MESSAGE,
    message: { kid, timelineId },
  }),
};
