/*
 * Maps action types to patches of the session state for the phone line and the appointment
 * switches. A settings change runs through showChange, which applies it to the shown details at
 * once and keeps the details from before the first change as a snapshot in savedLineDetails.
 * CHANGES_SAVED replays changes onto that snapshot, while CHANGES_SETTLED or a load that brings a
 * line drops it. Typed auto replies wait in typedReplies and leave it once a loaded line carries
 * the same text.
 */
import type { UnknownAction } from 'redux';
import { AppointmentsActions } from '../appointments/AppointmentsActions';
import { VoicemailGreetingActions } from '../businessLine/callSettings/greetings/VoicemailGreetingActions';
import { SnoozeActions } from '../businessLine/callSettings/snooze/SnoozeActions';
import { PhoneAccountActions } from '../businessLine/PhoneAccountActions';
import type { Patch } from '../state/patchReducer';
import type {
  AutoReply,
  AutoReplyType,
  CallForwardingNumber,
  PhoneAccount,
  PhoneLineDetails,
} from '../state/sessionTypes';
import { AccountDetailsActions } from './AccountDetailsActions';
import type { SessionState } from './sessionState';

/**
 * The never lets handlers with different payload types share one record; withChange casts the
 * action to match, so the payload isn't checked there.
 */
type LineChange = (details: PhoneLineDetails, action: never) => Partial<PhoneLineDetails>;

/**
 * Copies both levels, so the other reply types and the other fields of this type survive. With {
 * snooze: { body: 'Out' } } and { active: true }, snooze becomes { body: 'Out', active: true }; a
 * missing level counts as empty.
 */
const withAutoReply = ({ autoReply }: PhoneLineDetails, type: AutoReplyType, change: AutoReply) => ({
  autoReply: { ...autoReply, [type]: { ...autoReply?.[type], ...change } },
});

/** What each change of a setting does to the line's details, both to those shown and to those saved. */
const lineChanges: Record<string, LineChange> = {
  [PhoneAccountActions.UPDATE_AUTO_REPLY_ACTIVE]: (
    details,
    { autoReplyType, active }: { autoReplyType: AutoReplyType; active: boolean },
  ) => withAutoReply(details, autoReplyType, { active }),
  [PhoneAccountActions.UPDATE_AUTO_REPLY_BODY]: (
    details,
    { autoReplyType, body }: { autoReplyType: AutoReplyType; body: string },
  ) => withAutoReply(details, autoReplyType, { body }),

  // Takes the number out on the pending action, before the outcome is known. An unknown id removes
  // nothing, and a list that was never loaded stays undefined.
  [PhoneAccountActions.DELETE_CALL_FORWARDING_NUMBER_PENDING]: (
    { callForwardingNumbers },
    { id }: { id: string },
  ) => ({ callForwardingNumbers: callForwardingNumbers?.filter((number) => number.id !== id) }),
  [PhoneAccountActions.UPDATE_CALL_FORWARDING_NUMBER_PENDING]: (
    { callForwardingNumbers },
    { updatedCallForwardingNumber: change }: { updatedCallForwardingNumber: CallForwardingNumber },
  ) => {
    // For a number that isn't in the list, stored is undefined, so the filter drops nothing and
    // the change is appended as a new entry. A stored one is dropped by reference, and its merged
    // copy goes to the end.
    const numbers = callForwardingNumbers ?? [];
    const stored = numbers.find(({ id }) => id === change.id);
    return {
      callForwardingNumbers: [...numbers.filter((number) => number !== stored), { ...stored, ...change }],
    };
  },

  [SnoozeActions.UPDATE_SNOOZE_SETTINGS]: (_details, { utcEndTime }: { utcEndTime: string }) => ({
    snoozeEndTime: utcEndTime,
  }),
  [SnoozeActions.REMOVE_SNOOZE_SETTINGS]: () => ({ snoozeEndTime: null }),
  [SnoozeActions.UPDATE_NIGHTLY_SNOOZE_SETTINGS]: (
    _details,
    { nightlySnooze }: Pick<PhoneLineDetails, 'nightlySnooze'>,
  ) => ({ nightlySnooze }),
  [SnoozeActions.UPDATE_BUSINESS_HOURS_SETTINGS]: (
    _details,
    { businessHours, businessHoursType }: Pick<PhoneLineDetails, 'businessHours' | 'businessHoursType'>,
  ) => ({ businessHours, businessHoursType }),
  [VoicemailGreetingActions.UPDATE_VOICEMAIL_GREETING]: (
    _details,
    { voicemailGreetingId }: Pick<PhoneLineDetails, 'voicemailGreetingId'>,
  ) => ({ voicemailGreetingId }),
};

/**
 * Throws for a type that lineChanges lacks, so callers may pass only actions of those types.
 */
const withChange = (details: PhoneLineDetails, change: UnknownAction): PhoneLineDetails => ({
  ...details,
  ...lineChanges[change.type](details, change as never),
});

/** The typed replies without those that have arrived, perhaps without a response. */
const withoutArrived = ({ autoReply }: PhoneLineDetails, { typedReplies }: SessionState) =>
  Object.fromEntries(
    Object.entries(typedReplies).filter(([type, body]) => autoReply?.[type as AutoReplyType]?.body !== body),
  );

/** Creates missing levels, since a line that was never loaded has none. */
const showChange: Patch<SessionState> = (change, { phoneAccount, savedLineDetails }) => {
  // After two changes, first active from false to true and then a new body, savedLineDetails still
  // holds active false and the old body, because a snapshot is taken only where there is none.
  const details = phoneAccount?.details ?? {};
  return {
    phoneAccount: { ...phoneAccount, details: withChange(details, change) },
    savedLineDetails: savedLineDetails ?? details,
  };
};

/** The session's copy of the business line and of the appointment switches, kept by other capabilities' actions. */
export const phoneAccountCases: Record<string, Patch<SessionState>> = {
  // An answer without a line still counts as loaded, but keeps the known line, the snapshot and
  // the typed replies. A typed 'Back at 5' goes once the loaded body is exactly 'Back at 5'; a
  // different body leaves it in place.
  [PhoneAccountActions.LOAD_SUCCESS]: ({ phoneAccount }: { phoneAccount?: PhoneAccount | null }, state) => ({
    phoneAccount: phoneAccount ?? state.phoneAccount,
    phoneAccountLoaded: true,
    phoneAccountError: null,
    ...(phoneAccount && { savedLineDetails: null }),
    ...(phoneAccount?.details && { typedReplies: withoutArrived(phoneAccount.details, state) }),
  }),
  [PhoneAccountActions.LOAD_ERROR]: ({ errors }: { errors: string[] }) => ({
    errors,
    phoneAccountError: errors,
  }),
  [PhoneAccountActions.CLEAR_ERRORS]: () => ({ errors: null, phoneAccountError: null }),
  [PhoneAccountActions.REMOVE_LOCAL]: () => ({
    phoneAccount: { unregistered: true },
    savedLineDetails: null,
    typedReplies: {},
    phoneAccountLoaded: true,
  }),
  [PhoneAccountActions.OBL_SET]: () => ({ phoneAccountNotSet: false }),
  [PhoneAccountActions.OBL_NOT_SET]: () => ({ phoneAccountNotSet: true }),
  [PhoneAccountActions.LOAD_INCOMING_CONTACT_ID]: ({
    oplIncomingContactRecordId,
  }: Pick<SessionState, 'oplIncomingContactRecordId'>) => ({ oplIncomingContactRecordId }),

  ...Object.fromEntries(Object.keys(lineChanges).map((type) => [type, showChange])),
  // Applies the changes in their order, so a later one wins where two touch the same field.
  // Without a snapshot the value stays null, and the shown details are not touched.
  [PhoneAccountActions.CHANGES_SAVED]: ({ changes }: { changes: UnknownAction[] }, { savedLineDetails }) => ({
    savedLineDetails: savedLineDetails && changes.reduce(withChange, savedLineDetails),
  }),
  // Given details replace the shown ones as a whole, without a merge; null leaves the shown ones
  // as they are.
  [PhoneAccountActions.CHANGES_SETTLED]: (
    { details }: { details: PhoneLineDetails | null },
    { phoneAccount },
  ) => ({ savedLineDetails: null, ...(details && { phoneAccount: { ...phoneAccount, details } }) }),
  [PhoneAccountActions.AUTO_REPLY_TYPED]: (
    { autoReplyType, body }: { autoReplyType: AutoReplyType; body?: string },
    { typedReplies },
  ) => ({ typedReplies: { ...typedReplies, [autoReplyType]: body } }),

  // This action starts the integrations flow, which dispatches its pending action only after a database read.
  [AccountDetailsActions.SUCCESS]: (_action, { isAppointmentsEnabled }) => ({
    isAwaitingAppointmentTypes: !isAppointmentsEnabled,
  }),
  // An explicit false wins over a filled types list, because ?? falls back only on null or
  // undefined. With neither a flag nor types, appointments are disabled and the types are still
  // awaited.
  [AppointmentsActions.LIST_INTEGRATIONS_PENDING]: ({ isAppointmentsEnabled, types }: AppointmentAnswer) => ({
    isAppointmentsEnabled: isAppointmentsEnabled ?? hasEntries(types),
    isAwaitingAppointmentTypes: !(isAppointmentsEnabled ?? hasEntries(types)),
  }),
  [AppointmentsActions.LIST_INTEGRATIONS_SUCCESS]: ({
    isAwaitingAppointmentTypes,
    integrations,
  }: AppointmentAnswer) => ({
    isAwaitingAppointmentTypes: isAwaitingAppointmentTypes ?? hasEntries(integrations),
  }),
  [AppointmentsActions.LIST_TYPES_REMOTE_SUCCESS]: ({ isAppointmentsEnabled, types }: AppointmentAnswer) => ({
    isAppointmentsEnabled: isAppointmentsEnabled ?? hasEntries(types),
    isAwaitingAppointmentTypes: false,
  }),
};

interface AppointmentAnswer {
  isAppointmentsEnabled?: boolean;
  isAwaitingAppointmentTypes?: boolean;
  types?: unknown[];
  integrations?: unknown[];
}

const hasEntries = (list?: unknown[]): boolean => Boolean(list?.length);
