/*
 * Records calls as timeline elements and reports them as activity and pushes. The operations log
 * calls the app places or reports, while the outside events go through receiveCall, which logs the
 * call and then sends two pushes. Both routes end in addCall, so the calls share conversations
 * with the messages of the same number. For a contact's card, summarize reads those elements back.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { Context } from '../../context.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import { nameOf, sendPush } from '../devices/pushes.ts';
import {
  addElement,
  findConversation,
  findDialledId,
  ownersOf,
  toDigits,
  type Element,
} from '../conversations/conversations.ts';
import { NEW_CUSTOMER } from '../conversations/sampleConversations.ts';

const ROUTING_NUMBER = '+19715550100';

const SUMMARIES: Record<string, string> = {
  incoming: 'Incoming call',
  missed: 'Missed call',
  outgoing: 'Outgoing call',
  voicemail: 'Voicemail',
};

/**
 * Missed, incoming and outgoing calls share the type 'call_log' and differ by data.callType; a
 * voicemail has its own type. Neither is 'message', which is how calls are told apart from texts.
 */
function addCall({ account }: Context, id: string, data: Element['data']): Element {
  const type = data.callType === 'voicemail' ? 'voicemail' : 'call_log';
  return addElement(account(), id, { type, outgoing: data.callType === 'outgoing', data });
}

const operations = {
  // No phone network reports back to this service, so it logs the call when the route is made.
  createOutboundCallRoute(
    { outboundNumber }: { outboundNumber: string },
    context: Context,
  ): Schema['OutboundCallRoute'] {
    const { id } = addCall(context, outboundNumber, { callType: 'outgoing', duration: 0 });
    return { id, outboundNumber, routingNumber: ROUTING_NUMBER };
  },
  createCallLog({ callLog }: { callLog: Schema['CallLogInput'] }, context: Context): Schema['CallLog'] {
    const { duration, from, outgoing, to } = callLog;
    // The other party is the callee of an outgoing call and the caller otherwise. Its digits are
    // kept if a conversation or contact already has them; if not, ten digits such as 9715550123
    // are filed under 19715550123.
    const { id } = addCall(context, findDialledId(context.account(), (outgoing ? to : from) ?? ''), {
      callType: outgoing ? 'outgoing' : 'incoming',
      duration,
    });
    // The new element's id overrides any callSid in the input, because updateCallLog later finds
    // the call by that id.
    return { ...callLog, callSid: id };
  },
  callReceived: () => ({ success: true }),
};

/** The card shows the newest call with any of the contact's numbers. */
function summarize({ phoneNumbers }: Schema['Contact'], { account }: Context): Schema['Activity'][] {
  // The set merges numbers that reduce to the same digits, so that a conversation's calls are not
  // counted twice.
  const numbers = new Set(phoneNumbers?.map((phone) => toDigits(phone?.number)));
  const calls = [...numbers]
    .flatMap((number) => findConversation(account(), number)?.elements ?? [])
    .filter(({ type }) => type !== 'message')
    .sort((a, b) => b.createTime.localeCompare(a.createTime));
  // Without calls the slice is empty and no card is returned. The completed count covers the calls
  // of all the contact's numbers, not just the one shown.
  return calls.slice(0, 1).map(({ createTime, data, phoneNumber }) => ({
    type: 'CALLS',
    body: SUMMARIES[data.callType ?? ''],
    completed: calls.length,
    metadata: data.callType === 'outgoing' ? 'Placed' : 'Received',
    phoneNumber,
    referenceTime: createTime,
    status: data.callType,
  }));
}

const location = 'Portland, OR';

/**
 * The keys also limit what receiveCall accepts: an outgoing call has no push type and does not
 * compile.
 */
const PUSH_TYPES = { incoming: 'incoming', missed: 'callMissed', voicemail: 'voicemail' } as const;

/** A call from outside: a silent push while it rings, and a shown one for its outcome. */
function receiveCall(
  context: Context,
  number: string,
  data: Element['data'] & { callType: keyof typeof PUSH_TYPES },
): void {
  // The same normalised digits serve the owner lookup, the conversation id and both pushes, so
  // they must be computed first.
  const from = toDigits(number);
  const caller = ownersOf(context.account()).get(from);
  // The call is logged before the pushes because the first one carries the new element's id.
  const { id } = addCall(context, from, { ...data, location });
  const names = { first_name: caller?.givenName, last_name: caller?.familyName };
  sendPush(context, 'incomingCallStarted', { ...names, from, call_sid: id });
  // An unknown caller has no contact, so the digits stand in for the name.
  const shown = { title: SUMMARIES[data.callType], body: nameOf(caller) || from };
  sendPush(context, PUSH_TYPES[data.callType], { from, contact_id: caller?.id }, shown);
}

export const callingModule: ServiceModule = {
  operations,
  activity: summarize,
  outside: {
    'A call is answered': {
      fields: { from: NEW_CUSTOMER },
      run: ({ from }, context) => receiveCall(context, from, { callType: 'incoming', duration: 95 }),
    },
    'A call is missed': {
      fields: { from: NEW_CUSTOMER },
      run: ({ from }, context) => receiveCall(context, from, { callType: 'missed', duration: 0 }),
    },
    'A voicemail is left': {
      fields: {
        from: NEW_CUSTOMER,
        transcription: 'Hi, is it too late to order a cake for Saturday? Please call me back.',
        recording: '/media/voicemail.m4a',
      },
      run: ({ from, recording, transcription }, context) =>
        receiveCall(context, from, {
          callType: 'voicemail',
          duration: 12,
          mediaUrl: recording,
          transcription,
        }),
    },
  },
};
