import { currentOwner, hasLeft } from '../api/requestOwner';
import { TimelineActions } from '../conversations/TimelineActions';
import { isCallRoutingEnabled } from '../flags/lineChecks';
import { asTransactionalNumber, stripNonNumeric } from '../formatting/transactionalNumber';
import type { Schema } from '../generated/operations.generated';
import { onCallEvent } from '../host/phone';
import type { CallEvent } from '../host/phoneTypes';
import { dispatch } from '../state/access';
import { logError } from '../utils/logError';
import { createCallLog } from './callLogGql';
import { CallState, CallStatus, type CallSource, type CallStateConfig } from './callTypes';

/** The service needs a moment to add the call to its conversation. */
const FETCH_DELAY_MS = 4000;

interface PlacedCall {
  callSource: keyof typeof CallSource;
  contactId: number | null;
  from: string;
  to: string;
  isOutgoing: boolean;
  callStateHandler: CallStateConfig;
}

type FollowedCall = PlacedCall & { callStateEvents: CallEvent[]; startTime?: Date };

const CALLBACKS: Record<CallEvent, keyof CallStateConfig> = {
  [CallState.CONNECTED]: 'connected',
  [CallState.DIALING]: 'dialing',
  [CallState.DISCONNECTED]: 'disconnected',
  [CallState.INCOMING]: 'incoming',
  [CallState.MISSED]: 'missed',
  [CallState.OFFHOOK]: 'offHook',
};

/** These belong to another call, which rings during ours. */
const UNRECORDED: CallEvent[] = [CallState.INCOMING, CallState.MISSED];

const STATUS_BY_EVENTS: Record<string, string | undefined> = {
  'Dialing Connected Disconnected': CallStatus.completed,
  'Offhook Disconnected': CallStatus.completed,
  'Dialing Disconnected': CallStatus.noAnswer,
};

function toCallLog(call: FollowedCall, endTime: Date): Schema['CallLogInput'] {
  const { callSource, callStateEvents, contactId, from, isOutgoing, startTime = endTime, to } = call;
  return {
    callStatus: STATUS_BY_EVENTS[callStateEvents.join(' ')] ?? null,
    contactId,
    duration: Math.trunc((endTime.getTime() - startTime.getTime()) / 1000),
    endTime: endTime.toISOString(),
    from,
    outgoing: isOutgoing,
    source: callSource,
    startTime: startTime.toISOString(),
    to,
  };
}

/** Follows the outgoing call that was placed last, and logs it when it ends. */
class CallService {
  private unsubscribe: (() => void) | null = null;

  init(placed: PlacedCall): void {
    const numbers = { from: stripNonNumeric(placed.from), to: stripNonNumeric(placed.to) };
    const call: FollowedCall = { ...placed, ...numbers, callStateEvents: [] };
    const owner = currentOwner();
    this.stopListener();
    this.unsubscribe = onCallEvent((event) => {
      // A call that outlasts its session must not be logged in the next account.
      if (hasLeft(owner)) return this.stopListener();
      if (!UNRECORDED.includes(event)) this.setLatestEvent(call, event);
      call.callStateHandler[CALLBACKS[event]]?.();
    });
  }

  stopListener(): void {
    this.unsubscribe?.();
    this.unsubscribe = null;
  }

  private setLatestEvent(call: FollowedCall, event: CallEvent): void {
    if (event === CallState.DIALING) call.startTime = new Date();
    call.callStateEvents.push(event);
    if (event !== CallState.DISCONNECTED) return;

    this.stopListener();
    // The service finds the conversation by the digits that were dialled, too.
    const dialled = asTransactionalNumber(call.to);
    setTimeout(() => dispatch(TimelineActions.fetchElements(dialled)), FETCH_DELAY_MS);
    // The service logs a routed call itself.
    if (isCallRoutingEnabled()) return;
    createCallLog(toCallLog(call, new Date())).catch((error) =>
      logError('Unable to create the call log', error),
    );
  }
}

export default new CallService();
