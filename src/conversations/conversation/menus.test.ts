/*
 * Pins the message menu, the conversation menu and the suggested inline action in tables of inputs
 * and expected results. For the two menus the texts are joined in order, so a missing, additional
 * or moved entry fails the comparison. The inputs are reduced to a few fields, with casts where
 * the full type would ask for more.
 */
import type { Contact } from '../../database/models/Contact';
import type { Timeline } from '../../database/models/Timeline';
import { asTransactionalNumber as idOf } from '../../formatting/transactionalNumber';
import { chooseInlineAction } from '../history/InlineAction.component';
import { getMenuEntries } from './ConversationBottomSheet.component';
import { getMessageActions } from './messageActions';

const contact = { id: 'c' } as Contact;
/**
 * Media is stored as a JSON string, which `getMessageActions` parses itself.
 */
const mediaUrls = JSON.stringify([{ contentType: 'image/png' }]);
/**
 * A video is media but not an image, so it gets a star but neither of the image actions.
 */
const video = JSON.stringify([{ contentType: 'video/mp4' }]);
const timelineOf = (timelineId: string) =>
  ({ timelineId, channel: timelineId === 'support' ? 'support' : 'sms' }) as Timeline;

// The star entry follows the unread entry when there is text and comes last when there is just
// media. A failed message offers no image actions, and with status 429 it cannot be retried
// either. An empty expectation means that there is no menu at all.
test.each([
  [
    '1',
    { message: 'Hi', mediaUrls },
    'Mark as unread, Star message, Copy text, Create task from message, Save image, Share image',
  ],
  ['1', { mediaUrls, starred: true }, 'Mark as unread, Save image, Share image, Unstar message'],
  ['1', { mediaUrls: video }, 'Mark as unread, Star message'],
  ['1', { mediaUrls, outgoing: true, sendStatus: 'error' }, 'Retry, Delete'],
  ['1', { mediaUrls, outgoing: true, sendStatus: 'error', errorStatusCode: 429 }, 'Delete'],
  ['1,2', { phoneNumber: idOf('2') }, 'Add contact, Mark as unread'],
  ['1,2', { phoneNumber: idOf('1') }, 'Mark as unread'],
  ['1,2', { phoneNumber: idOf('1,2'), outgoing: true }, ''],
])('in %s the message %j offers: %s', (timelineId, fields, expected) => {
  // A `contactId` of 0 counts as no contact. In the group, the message from 2 therefore offers to
  // add one, while the message from 1, with 5, does not.
  const participants = [
    { phoneNumber: idOf('1'), contactId: 5 },
    { phoneNumber: idOf('2'), contactId: 0 },
  ];
  // The contact is left out because just the task action reads it, and no action is run here.
  const actions = getMessageActions(
    { type: 'message', ...fields },
    { timelineId: idOf(timelineId), participants, isStarredElementsEnabled: true },
  );
  expect(actions.map(({ value }) => value).join(', ')).toBe(expected);
});

// Block and task entries appear for a single number alone, and a call note also needs a contact.
test.each([
  ['1', null, 'Add contact, Starred messages, Create task, Block number, Delete conversation'],
  [
    '1',
    contact,
    'View contact, Starred messages, Create task, Add call note, Block number, Delete conversation',
  ],
  ['1,2', contact, 'View group details, View contact, Starred messages, Delete conversation'],
  ['support', null, 'View contact, Starred messages, Delete conversation'],
])('the menu of %s with the contact %j', (timelineId, known, expected) => {
  // Both flags are on and the number is not blocked in all rows, so other combinations are not
  // covered.
  const entries = getMenuEntries({
    timeline: timelineOf(timelineId),
    contact: known,
    isBlocked: false,
    isGroupMessagingEnabled: true,
    isStarredElementsEnabled: true,
  });
  expect(entries.map(({ category }) => category.label).join(', ')).toBe(expected);
});

// A follow-up silences the suggestion after an outgoing call but not after an incoming one.
// Without a contact, adding one is suggested.
test.each([
  [null, {}, false, 'addNewContact'],
  [contact, { callType: 'incoming' }, true, 'addNoteOrTask'],
  [contact, { callType: 'outgoing' }, false, 'addNoteOrTask'],
  [contact, { callType: 'outgoing' }, true, undefined],
  [contact, { autoResponse: true }, false, 'callBack'],
  [contact, {}, false, undefined],
])('with the contact %j, after %j, followed up %s: %s', (known, fields, isFollowedUp, expected) => {
  const situation = {
    contact: known,
    participants: [{}],
    timeline: timelineOf('1'),
    newest: { type: 'message', ...fields },
  };
  // Optional chaining lets the absence of an action compare equal to the expected `undefined`.
  expect(chooseInlineAction(situation, isFollowedUp)?.text).toBe(expected);
});
