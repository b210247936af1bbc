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

/** Creates missing levels, since a line that was never loaded has none. */
const withDetails = ({ phoneAccount }: SessionState, details: Partial<PhoneLineDetails>) => ({
  phoneAccount: { ...phoneAccount, details: { ...phoneAccount?.details, ...details } },
});

const forwardingNumbers = ({ phoneAccount }: SessionState) =>
  phoneAccount?.details?.callForwardingNumbers ?? [];

function withAutoReply(state: SessionState, type: AutoReplyType, change: AutoReply) {
  const autoReply = state.phoneAccount?.details?.autoReply;
  return withDetails(state, { autoReply: { ...autoReply, [type]: { ...autoReply?.[type], ...change } } });
}

/** The session's copy of the business line and of the appointment switches, kept by other capabilities' actions. */
export const phoneAccountCases: Record<string, Patch<SessionState>> = {
  [PhoneAccountActions.LOAD_SUCCESS]: ({ phoneAccount }: { phoneAccount?: PhoneAccount | null }, state) => ({
    phoneAccount: phoneAccount ?? state.phoneAccount,
    phoneAccountLoaded: true,
    phoneAccountError: null,
  }),
  [PhoneAccountActions.LOAD_ERROR]: ({ errors }: { errors: string[] }) => ({
    errors,
    phoneAccountError: errors,
  }),
  [PhoneAccountActions.CLEAR_ERRORS]: () => ({ errors: null, phoneAccountError: null }),
  [PhoneAccountActions.REMOVE_LOCAL]: () => ({
    phoneAccount: { unregistered: true },
    phoneAccountLoaded: true,
  }),
  [PhoneAccountActions.OBL_SET]: () => ({ phoneAccountNotSet: false }),
  [PhoneAccountActions.OBL_NOT_SET]: () => ({ phoneAccountNotSet: true }),
  [PhoneAccountActions.LOAD_INCOMING_CONTACT_ID]: ({
    oplIncomingContactRecordId,
  }: Pick<SessionState, 'oplIncomingContactRecordId'>) => ({ oplIncomingContactRecordId }),

  [PhoneAccountActions.UPDATE_AUTO_REPLY_ACTIVE]: (
    { autoReplyType, active }: { autoReplyType: AutoReplyType; active: boolean },
    state,
  ) => withAutoReply(state, autoReplyType, { active }),
  [PhoneAccountActions.UPDATE_AUTO_REPLY_BODY]: (
    { autoReplyType, body }: { autoReplyType: AutoReplyType; body: string },
    state,
  ) => withAutoReply(state, autoReplyType, { body }),

  [PhoneAccountActions.DELETE_CALL_FORWARDING_NUMBER_PENDING]: ({ id }: { id: string }, state) =>
    withDetails(state, {
      callForwardingNumbers: forwardingNumbers(state).filter((number) => number.id !== id),
    }),
  [PhoneAccountActions.UPDATE_CALL_FORWARDING_NUMBER_PENDING]: (
    { updatedCallForwardingNumber: change }: { updatedCallForwardingNumber: CallForwardingNumber },
    state,
  ) => {
    const numbers = forwardingNumbers(state);
    const stored = numbers.find(({ id }) => id === change.id);
    return withDetails(state, {
      callForwardingNumbers: [...numbers.filter((number) => number !== stored), { ...stored, ...change }],
    });
  },
  [PhoneAccountActions.CREATE_CALL_FORWARDING_NUMBER_COMLPETE]: () => ({}),

  [SnoozeActions.UPDATE_BUSINESS_HOURS_SETTINGS]: (
    { businessHours, businessHoursType }: Pick<PhoneLineDetails, 'businessHours' | 'businessHoursType'>,
    state,
  ) => {
    const { confirmedHours, ...stored } = state.phoneAccount?.details ?? {};
    return withDetails(state, {
      businessHours,
      businessHoursType,
      confirmedHours: confirmedHours ?? {
        businessHours: stored.businessHours,
        businessHoursType: stored.businessHoursType,
      },
    });
  },
  [SnoozeActions.SETTINGS_CONFIRMED]: ({ details }: { details: PhoneLineDetails }, state) =>
    withDetails(state, details),
  [SnoozeActions.SETTINGS_SETTLED]: ({ details }: { details: PhoneLineDetails }, state) =>
    details.confirmedHours
      ? withDetails(state, { ...details.confirmedHours, confirmedHours: undefined })
      : {},
  [VoicemailGreetingActions.UPDATE_VOICEMAIL_GREETING_SUCCESS]: (
    { voicemailGreetingId }: Pick<PhoneLineDetails, 'voicemailGreetingId'>,
    state,
  ) => withDetails(state, { voicemailGreetingId }),

  // This action starts the integrations flow, which dispatches its pending action only after a database read.
  [AccountDetailsActions.SUCCESS]: (_action, { isAppointmentsEnabled }) => ({
    isAwaitingAppointmentTypes: !isAppointmentsEnabled,
  }),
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
