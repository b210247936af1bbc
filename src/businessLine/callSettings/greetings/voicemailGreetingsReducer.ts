/*
 * Keeps the greeting list, the progress of its requests and the row of a running upload. Handlers
 * return only the fields that they change. The load, choice, rename and delete requests go through
 * pending and then success or failure with their own pair of flags, but they share one error list,
 * which the start of any of them empties.
 */
import { patchReducer } from '../../../state/patchReducer';
import { SessionActions } from '../../../state/SessionActions';
import { TEMPORARY_GREETING_ID, type VoicemailGreetingRecord } from './greetingList';
import {
  VoicemailGreetingActions as Actions,
  type GreetingRename,
  type NewGreeting,
} from './VoicemailGreetingActions';

const initial = {
  data: [] as VoicemailGreetingRecord[],
  loading: false,
  loaded: false,
  updating: false,
  updated: false,
  updatingName: false,
  updatedName: false,
  deleting: false,
  deleted: false,
  errors: [] as string[],
  tempVoicemailGreeting: null as VoicemailGreetingRecord[] | null,
};

export type VoicemailGreetingsState = typeof initial;

type Failure = { errors: string[] };

export const voicemailGreetingsReducer = patchReducer(initial, {
  // The old data stays during a reload, so the rows do not vanish; only the loaded flag drops
  // until the answer is in.
  [Actions.LIST_VOICEMAIL_GREETINGS_PENDING]: () => ({ errors: [], loading: true, loaded: false }),
  [Actions.LIST_VOICEMAIL_GREETINGS_SUCCESS]: (
    action: { voicemailGreetings: { voicemailGreetings: VoicemailGreetingRecord[] } },
    state,
  ) => {
    // Lengths are compared with the list before this one: going from two greetings to three ends
    // the temporary row, while a second answer with two keeps it.
    const data = [...action.voicemailGreetings.voicemailGreetings];
    // If the list has grown, it contains the uploaded greeting, so the temporary row is dropped.
    const tempVoicemailGreeting = data.length > state.data.length ? null : state.tempVoicemailGreeting;
    return { data, tempVoicemailGreeting, errors: [], loading: false, loaded: true };
  },
  [Actions.LIST_VOICEMAIL_GREETINGS_FAIL]: ({ errors }: Failure) => ({
    errors,
    loading: false,
    loaded: false,
  }),

  [Actions.UPDATE_VOICEMAIL_GREETING_PENDING]: () => ({ errors: [], updating: true, updated: false }),
  // The chosen id is not stored here, since the preferred greeting belongs to the phone line.
  [Actions.UPDATE_VOICEMAIL_GREETING_SUCCESS]: () => ({ errors: [], updating: false, updated: true }),
  [Actions.UPDATE_VOICEMAIL_GREETING_FAIL]: ({ errors }: Failure) => ({
    errors,
    updating: false,
    updated: false,
  }),

  [Actions.UPDATE_VOICEMAIL_GREETING_NAME_PENDING]: () => ({
    errors: [],
    updatingName: true,
    updatedName: false,
  }),
  // The name is replaced in place, so the row is right before the next list arrives. An id that is
  // not listed changes nothing.
  [Actions.UPDATE_VOICEMAIL_GREETING_NAME_SUCCESS]: (
    { voicemailGreetingId, voicemailGreetingName: name }: GreetingRename,
    { data },
  ) => ({
    data: data.map((greeting) => (greeting.id === voicemailGreetingId ? { ...greeting, name } : greeting)),
    errors: [],
    updatingName: false,
    updatedName: true,
  }),
  [Actions.UPDATE_VOICEMAIL_GREETING_NAME_FAIL]: ({ errors }: Failure) => ({
    errors,
    updatingName: false,
    updatedName: false,
  }),

  [Actions.DELETE_VOICEMAIL_GREETING_PENDING]: () => ({ errors: [], deleting: true, deleted: false }),
  // The greeting stays in the data until the list that follows the deletion replaces it.
  [Actions.DELETE_VOICEMAIL_GREETING_SUCCESS]: () => ({ errors: [], deleting: false, deleted: true }),
  [Actions.DELETE_VOICEMAIL_GREETING_FAIL]: ({ errors }: Failure) => ({
    errors,
    deleting: false,
    deleted: false,
  }),

  // There is one temporary row at most, so a second upload takes over the row of the first. The
  // address of the take is kept in it because the upload saga uses it to tell whether the row is
  // still its own.
  [Actions.ADD_TEMPORARY_VOICEMAIL_GREETING]: ({ fileUrl, name, duration }: NewGreeting) => ({
    tempVoicemailGreeting: [{ id: TEMPORARY_GREETING_ID, name, duration, file: { url: fileUrl } }],
  }),
  [Actions.CLEAR_TEMPORARY_VOICEMAIL_GREETING]: () => ({ tempVoicemailGreeting: null }),

  // A sign-out cancels pending requests, and greetings must not carry over to another account.
  [SessionActions.ACCOUNT_SET_SUCCESS]: ({ isNewAccount }: { isNewAccount?: boolean }, { data }) => ({
    ...initial,
    data: isNewAccount ? [] : data,
  }),
});
