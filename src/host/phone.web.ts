/*
 * Simulates the phone app in a browser as a modal dialog over the app. `call` holds the one call
 * in progress; `setStatus` redraws the dialog for it and reports the line state to the followers,
 * which turn it into call events. An intent or `ring` opens the dialog and puts the app in the
 * background, and `hangUp` undoes both and settles the intent's promise.
 */
import { setAppState } from './appState.web';
import { exposeControls } from './controls';
import { checkPermission } from './permissions.web';
import {
  followLineState,
  LineState,
  AndroidIntent,
  type CallEvent,
  type AndroidIntentAction,
} from './phoneTypes';
import { appendButton, appendElement, CHOICE, makeDialog } from './systemDialog';

type Status = 'Dialer' | 'Calling' | 'Incoming call' | 'Connected';

/**
 * Calling and Connected share a state, so answering an outgoing call gives the listeners no
 * further event.
 */
const LINE_STATES: Record<Status, number> = {
  Dialer: LineState.IDLE,
  Calling: LineState.OFFHOOK,
  'Incoming call': LineState.RINGING,
  Connected: LineState.OFFHOOK,
};
const SCREEN = 'width:280px;color:#fff;font:18px/1.5 sans-serif;text-align:center;overflow-wrap:anywhere';

const followers = new Set<(state: number) => void>();
let call: { number: string; status: Status; dialog: HTMLDialogElement; onEnd: () => void } | null = null;

const reportLineState = (state: number) => followers.forEach((follow) => follow(state));

function setStatus(status: Status): void {
  if (!call) return;
  call.status = status;
  call.dialog.replaceChildren();
  const screen = appendElement(call.dialog, 'div', SCREEN);
  appendElement(screen, 'div', '', status);
  appendElement(screen, 'div', 'font-size:32px;margin-bottom:160px', call.number);
  if (status === 'Dialer') appendButton(screen, 'Call', () => setStatus('Calling'));
  else if (status !== 'Connected') appendButton(screen, 'Answer', answer);
  appendButton(screen, status === 'Dialer' ? 'Close' : 'Hang up', hangUp, `${CHOICE};background:#ffb4ab`);
  reportLineState(LINE_STATES[status]);
}

const answer = (): void => setStatus('Connected');

function hangUp(): void {
  // The dialog's close handler and its button both lead here; once `call` is null, a second run
  // does nothing.
  if (!call) return;
  const { dialog, onEnd } = call;
  call = null;
  dialog.remove();
  reportLineState(LineState.IDLE);
  setAppState('active');
  onEnd();
}

/** The phone app covers ours until the call ends. */
function showPhoneApp(number: string, status: Status, onEnd = () => {}): void {
  if (call) throw new Error('The phone is busy');
  const dialog = makeDialog('Phone');
  dialog.style.background = '#1f2a37';
  // Closing the dialog with Escape hangs up too.
  dialog.onclose = hangUp;
  document.body.append(dialog);
  dialog.showModal();
  // Must precede `setStatus`, which returns at once without a call.
  call = { number, status, dialog, onEnd };
  setAppState('background');
  setStatus(status);
}

const phone = {
  /** Every intent that the phone app has accepted. */
  intents: [] as { action: AndroidIntentAction; url: string }[],
  /** Set it to make intents fail, as on a device without a phone app. */
  refusesIntents: false,
  isProximityEnabled: false,
  getCall: () => call && { number: call.number, status: call.status },
  ring: (number: string) => showPhoneApp(number, 'Incoming call'),
  answer,
  hangUp,
};
exposeControls('phone', phone);

export function onCallEvent(listener: (event: CallEvent) => void): () => void {
  // Each listener gets its own follower, which remembers the previous state for it.
  const follow = followLineState(listener);
  followers.add(follow);
  return () => void followers.delete(follow);
}

export async function openAndroidIntent(action: AndroidIntentAction, url: string): Promise<void> {
  const isCall = action === AndroidIntent.CALL;
  if (phone.refusesIntents) throw new Error('No activity found to handle the intent');
  if (isCall && (await checkPermission('CALL_PHONE')) !== 'granted') throw new Error('Permission denied');
  // Resolves through `onEnd` when the user hangs up or closes the dialer. If a call is on,
  // `showPhoneApp` throws inside the executor: the promise rejects and the intent is not recorded.
  await new Promise<void>((resolve) => {
    // `tel:%2A100` is shown as `*100`.
    showPhoneApp(decodeURIComponent(url.replace(/^tel:/, '')), isCall ? 'Calling' : 'Dialer', resolve);
    phone.intents.push({ action, url });
  });
}

export function setProximityEnabled(enabled: boolean): void {
  phone.isProximityEnabled = enabled;
}
