import type { AutoReplyType, PhoneAccount } from '../state/sessionTypes';

const types = {
  LOAD: 'LOAD_PHONE_ACCOUNT',
  LOAD_SUCCESS: 'PHONE_ACCOUNT_LOAD_SUCCESS',
  LOAD_ERROR: 'PHONE_ACCOUNT_LOAD_ERROR',
  CLEAR_ERRORS: 'PHONE_ACCOUNT_CLEAR_ERRORS',
  LOAD_INCOMING_CONTACT_ID: 'LOAD_INCOMING_CONTACT_ID',
  OBL_SET: 'OBL_SET',
  OBL_NOT_SET: 'OBL_NOT_SET',
  REMOVE_LOCAL: 'REMOVE_LOCAL_PHONE_ACCOUNT',
  UPDATE_AUTO_REPLY: 'UPDATE_AUTO_REPLY',
  UPDATE_AUTO_REPLY_ACTIVE: 'UPDATE_ACTIVE_REPLY',
  UPDATE_AUTO_REPLY_BODY: 'UPDATE_AUTO_REPLY_BODY',
  /** The text waits in its editor until the service has taken it. Without a text, none waits any more. */
  AUTO_REPLY_TYPED: 'AUTO_REPLY_TYPED',
  CREATE_CALL_FORWARDING_NUMBER: 'CREATE_CALL_FORWARDING_NUMBER',
  CREATE_CALL_FORWARDING_NUMBER_COMLPETE: 'CREATE_CALL_FORWARDING_NUMBER_COMLPETE',
  UPDATE_CALL_FORWARDING_NUMBER: 'UPDATE_CALL_FORWARDING_NUMBER',
  UPDATE_CALL_FORWARDING_NUMBER_PENDING: 'UPDATE_CALL_FORWARDING_NUMBER_PENDING',
  DELETE_CALL_FORWARDING_NUMBER: 'DELETE_CALL_FORWARDING_NUMBER',
  DELETE_CALL_FORWARDING_NUMBER_PENDING: 'DELETE_CALL_FORWARDING_NUMBER_PENDING',
  /** The service has accepted changes of the line's settings that the store shows already. */
  CHANGES_SAVED: 'LINE_CHANGES_SAVED',
  /** No change is waiting for a response any more: the store shows what the service has. */
  CHANGES_SETTLED: 'LINE_CHANGES_SETTLED',
} as const;

export type UpdateAutoReply = {
  type: typeof types.UPDATE_AUTO_REPLY;
  autoReplyType: AutoReplyType;
  active: boolean;
  body?: string | null;
};

export const PhoneAccountActions = {
  ...types,
  load: () => ({ type: types.LOAD }),
  loadSuccess: (phoneAccount: PhoneAccount | null) => ({ type: types.LOAD_SUCCESS, phoneAccount }),
  clearErrors: () => ({ type: types.CLEAR_ERRORS }),
  loadIncomingContactId: (oplIncomingContactRecordId: string) => ({
    type: types.LOAD_INCOMING_CONTACT_ID,
    oplIncomingContactRecordId,
  }),
  removeLocal: () => ({ type: types.REMOVE_LOCAL }),
  enableAutoReply: (autoReplyType: AutoReplyType, body?: string | null): UpdateAutoReply => ({
    type: types.UPDATE_AUTO_REPLY,
    active: true,
    autoReplyType,
    body,
  }),
  disableAutoReply: (autoReplyType: AutoReplyType): UpdateAutoReply => ({
    type: types.UPDATE_AUTO_REPLY,
    active: false,
    autoReplyType,
  }),
};
