/** Android reports neither "Dialing" nor "Connected": a call is "Offhook" from dialling until it ends. */
export type CallEvent = 'Connected' | 'Dialing' | 'Disconnected' | 'Incoming' | 'Missed' | 'Offhook';

export const AndroidIntent = {
  /** Places the call at once. Needs the CALL_PHONE permission. */
  CALL: 'android.intent.action.CALL',
  /** Opens the phone's own dialer with the number typed in. Needs no permission. */
  DIAL: 'android.intent.action.DIAL',
} as const;
export type AndroidIntentAction = (typeof AndroidIntent)[keyof typeof AndroidIntent];

/** The values of Android's `TelephonyManager.CALL_STATE_*`. */
export const LineState = { IDLE: 0, RINGING: 1, OFFHOOK: 2 } as const;

/**
 * Turns line states into call events. The idle state that Android reports on registration ends no call, and a
 * second call that rings during the first neither restarts nor ends it.
 */
export function followLineState(listener: (event: CallEvent) => void): (state: number) => void {
  let previous: number = LineState.IDLE;
  let isInCall = false;
  return (state) => {
    if (state === previous) return;
    previous = state;
    if (state === LineState.RINGING) return listener('Incoming');
    const wasInCall = isInCall;
    isInCall = state === LineState.OFFHOOK;
    if (!isInCall) listener(wasInCall ? 'Disconnected' : 'Missed');
    else if (!wasInCall) listener('Offhook');
  };
}
