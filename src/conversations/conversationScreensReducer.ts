import type { UnknownAction } from 'redux';
import { asTransactionalNumber } from '../formatting/transactionalNumber';
import type { RootState } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import type { MessageInput, TimelineId } from './timelineTypes';

/** The drafts by conversation. All new messages share the one under the key "undefined". */
export type ConversationScreensState = Record<string, { messageInput: MessageInput } | undefined>;

const UPDATE_MESSAGE_INPUT = 'CONVERSATION_SCREEN_UPDATE_MESSAGE_INPUT';

export const updateMessageInput = (phoneNumber: TimelineId | undefined, messageInput: MessageInput) => ({
  type: UPDATE_MESSAGE_INPUT,
  phoneNumber,
  messageInput,
});

export const getStoredInput = (state: RootState, phoneNumber?: TimelineId): MessageInput | undefined =>
  state.conversationScreens[String(phoneNumber)]?.messageInput;

export const getMessageInput = (state: RootState, phoneNumber?: TimelineId): MessageInput =>
  getStoredInput(state, phoneNumber) ?? { phoneNumber: phoneNumber ?? asTransactionalNumber('') };

export function conversationScreensReducer(
  state: ConversationScreensState = {},
  action: UnknownAction,
): ConversationScreensState {
  if (action.type === SessionActions.ACCOUNT_SET_SUCCESS && action.isNewAccount) return {};
  if (action.type === SessionActions.ACCOUNT_DELETED) return {};
  if (action.type === SessionActions.USER_SET && action.belongings)
    return (action.belongings as { drafts?: ConversationScreensState }).drafts ?? {};
  if (action.type !== UPDATE_MESSAGE_INPUT) return state;
  const { phoneNumber, messageInput } = action as ReturnType<typeof updateMessageInput>;
  return { ...state, [String(phoneNumber)]: { messageInput } };
}
