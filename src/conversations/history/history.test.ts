/*
 * Table tests for the helpers of the conversation history: grouping, footer state, large emojis
 * and names of copies. Grouping rows use a shorthand that toElement turns into elements, and the
 * result is printed back as text for comparison.
 */
import { asTransactionalNumber } from '../../formatting/transactionalNumber';
import { getDeliveryState } from './deliveryState';
import { groupTimelineElements, type ChatElement } from './groupTimelineElements';
import { getCopyName } from './mediaActions';
import { onlyEmojis } from './onlyEmojis';

/**
 * Without a zone the string is read as local time, which suits grouping by local day. '10:00'
 * becomes 2024-03-05T10:00, while '04T23:59:30', longer than 8 characters, brings its own day.
 */
const at = (time: string) => new Date(`2024-03-${time.length > 8 ? time : `05T${time}`}`).getTime();

/** ">" marks an outgoing message, "!" a failed one, "*" another sender. */
const toElement = (id: string): ChatElement => ({
  type: 'message',
  timelineElementId: id,
  createTime: at(id.replace(/[>!*]/g, '')),
  outgoing: id.includes('>'),
  phoneNumber: asTransactionalNumber(id.includes('*') ? '2' : '1'),
  sendStatus: id.includes('!') ? 'error' : null,
});

// In the expected text '+' joins the messages of a group, a space parts groups and ' | ' parts
// days. From 10:00:59 to 10:01:59 is 60 seconds and still joins; 61 does not.
test.each([
  ['neighbours within a minute', '10:00 10:00:59 10:01:59', null, '10:00+10:00:59+10:01:59'],
  ['61 seconds apart', '10:00 10:01:01', null, '10:01:01 10:00'],
  ['directions and senders', '10:00 >10:00 *10:00', null, '*10:00 >10:00 10:00'],
  ['a failed message', '>10:00 >!10:00:10 >10:00:20', null, '>10:00:20 >!10:00:10 >10:00'],
  ['a group over midnight', '04T09:00:00 04T23:59:30 00:00:20', null, '04T23:59:30+00:00:20 | 04T09:00:00'],
  ['the first unread incoming one', '09:00 >10:05 10:10', '10:00', '10:10 unread >10:05 09:00'],
  ['one at the read time', '10:00', '10:00', '10:00 unread'],
  ['only own messages since', '09:00 >10:05', '10:00', '>10:05 09:00'],
  [
    'a read time of yesterday',
    '04T22:00:00 >07:00 08:00',
    '04T23:00:00',
    '08:00 | unread | >07:00 | 04T22:00:00',
  ],
])('grouping: %s', (_name, ids, readTime, expected) => {
  const sections = groupTimelineElements(ids.split(' ').map(toElement), readTime ? at(readTime) : null);
  const days = sections.map(({ data }) =>
    data.map(({ messages }) => messages.map((one) => one.timelineElementId ?? 'unread').join('+')).join(' '),
  );
  expect(days.join(' | ')).toBe(expected);
  // In the last row both days come twice, because the unread line falls on the 4th between two
  // messages of the 5th; the keys must differ all the same.
  expect(new Set(sections.map(({ key }) => key)).size).toBe(sections.length);
});

// The fourth row gets the general text because the carrier's code is read from the first message,
// here one without a code.
test.each([
  [[{ sendStatus: 'error', errorStatusCode: 429 }], 'conversationScreen.error.rateLimit'],
  [[{ sendStatus: 'error', errorStatusCode: 500 }], 'conversationScreen.notSentRetry'],
  [[{ sendStatus: 'sent', deliveryErrorCode: '30006' }], 'conversationScreen.error.nonTextCapableNumber'],
  [[{}, { deliveryErrorCode: '30003' }], 'conversationScreen.notSentRetry'],
  [[{ autoResponse: true, deliveryErrorCode: '30003' }], 'autoReply'],
  [[{ sendStatus: 'sent', errorStatusCode: 403 }], 'settled'],
  [[{ sendStatus: 'pending' }], 'pending'],
])('the footer of %j', (messages, expected) => {
  const state = getDeliveryState(messages.map((fields) => ({ type: 'message', ...fields })));
  expect(state.kind === 'error' ? state.text : state.kind).toBe(expected);
});

// The first text is four graphemes, though many more code points, and so exactly at the maximum of
// 4.
test.each([
  ['👩‍👩‍👧👍🏽🇺🇸1️⃣', true],
  ['😀😀😀😀😀', false],
  ['😀 😀', false],
  ['12', false],
  ['', false],
])('"%s" is drawn large: %s', (text, expected) => {
  expect(onlyEmojis(text, 4)).toBe(expected);
});

test.each([
  [{ filename: '../../databases/orva.jpg' }, 'x-orva.jpg'],
  [{ filename: '..%2F..%2Fa b.png' }, 'x-.._2F.._2Fa_b.png'],
  [{ mediaSid: 'ME1', contentType: 'image/png' }, 'x-ME1.png'],
])('the copy of %j', (media, expected) => {
  expect(getCopyName(media, 'x')).toBe(expected);
});
