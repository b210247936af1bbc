/*
 * Holds the texts that are not yet safely in the database, in one record with two kinds of entry.
 * Drafts are keyed by conversation and change with updateMessageInput; messages on their way out
 * are keyed by client key, enter with holdMessage and leave with releaseMessage. Changes of the
 * account or user empty or replace the whole record.
 */
import type { UnknownAction } from 'redux';
import { asTransactionalNumber } from '../formatting/transactionalNumber';
import type { RootState } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import type { MessageInput, TimelineId } from './timelineTypes';

/**
 * The drafts by conversation. New messages that were begun without a recipient share the one under the key "undefined".
 * A message that has left its draft stays here under its client key until its row is stored, so that the end of the
 * process can't lose it.
 */
export type ConversationScreensState = Record<
  string,
  { messageInput: MessageInput; isOutgoing?: boolean } | undefined
>;

const UPDATE_MESSAGE_INPUT = 'CONVERSATION_SCREEN_UPDATE_MESSAGE_INPUT';
const HOLD_MESSAGE = 'CONVERSATION_SCREEN_HOLD_MESSAGE';
const RELEASE_MESSAGE = 'CONVERSATION_SCREEN_RELEASE_MESSAGE';

export const updateMessageInput = (phoneNumber: TimelineId | undefined, messageInput: MessageInput) => ({
  type: UPDATE_MESSAGE_INPUT,
  phoneNumber,
  messageInput,
});

export const holdMessage = (kid: string, messageInput: MessageInput) => ({
  type: HOLD_MESSAGE,
  kid,
  messageInput,
});

export const releaseMessage = (kid: string) => ({ type: RELEASE_MESSAGE, kid });

export const getStoredInput = (state: RootState, phoneNumber?: TimelineId): MessageInput | undefined =>
  state.conversationScreens[String(phoneNumber)]?.messageInput;

/**
 * Makes a new empty input on each call while there is no draft, so two results can differ by
 * reference without any change in the state.
 */
export const getMessageInput = (state: RootState, phoneNumber?: TimelineId): MessageInput =>
  getStoredInput(state, phoneNumber) ?? { phoneNumber: phoneNumber ?? asTransactionalNumber('') };

export function conversationScreensReducer(
  state: ConversationScreensState = {},
  action: UnknownAction,
): ConversationScreensState {
  // Setting an account that is not new falls through to the end and keeps the drafts.
  if (action.type === SessionActions.ACCOUNT_SET_SUCCESS && action.isNewAccount) return {};
  if (action.type === SessionActions.ACCOUNT_DELETED) return {};
  // The drafts among the belongings replace the whole record, and belongings without drafts empty
  // it. Without belongings the action changes nothing.
  if (action.type === SessionActions.USER_SET && action.belongings)
    return (action.belongings as { drafts?: ConversationScreensState }).drafts ?? {};
  if (action.type === HOLD_MESSAGE) {
    const { kid, messageInput } = action as ReturnType<typeof holdMessage>;
    // The mark tells this entry from a draft, as both kinds lie in the same record.
    return { ...state, [kid]: { messageInput, isOutgoing: true } };
  }
  if (action.type === RELEASE_MESSAGE) {
    const { [(action as ReturnType<typeof releaseMessage>).kid]: _released, ...others } = state;
    return others;
  }
  if (action.type !== UPDATE_MESSAGE_INPUT) return state;
  const { phoneNumber, messageInput } = action as ReturnType<typeof updateMessageInput>;
  return { ...state, [String(phoneNumber)]: { messageInput } };
}
