/*
 * Feeds sequences of line states to `followLineState` and compares the events that come out.
 */
import { followLineState, LineState } from './phoneTypes';

const { IDLE, RINGING, OFFHOOK } = LineState;

test.each([
  ['the state reported on registration', [IDLE], []],
  ['an outgoing call', [IDLE, OFFHOOK, OFFHOOK, IDLE], ['Offhook', 'Disconnected']],
  ['a missed call', [IDLE, RINGING, IDLE], ['Incoming', 'Missed']],
  ['an answered call', [RINGING, OFFHOOK, IDLE], ['Incoming', 'Offhook', 'Disconnected']],
  [
    'a second call during the first',
    [OFFHOOK, RINGING, OFFHOOK, IDLE],
    ['Offhook', 'Incoming', 'Disconnected'],
  ],
  ['a call that ends while another rings', [OFFHOOK, RINGING, IDLE], ['Offhook', 'Incoming', 'Disconnected']],
])('%s', (_name, states, expected) => {
  const events: string[] = [];
  // One follower takes the whole row, as it remembers the previous state: in the second-call row
  // the later OFFHOOK finds the call still on and adds nothing.
  states.forEach(followLineState((event) => events.push(event)));
  expect(events).toEqual(expected);
});
