/*
 * Serves message and call timelines, changes their read, starred and deleted states, and simulates
 * incoming texts and carrier reports. Operations find a conversation by its id or an element by
 * searching all conversations, change the stored object and then touch it. The touch matters:
 * clients poll with updatedSince, and a change without a new updateTime would not reach them.
 * Elements stay stored with relative media paths and are given the origin when they are returned.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { OperationError, type Context } from '../../context.ts';
import type { OutsideEvent, ServiceModule } from '../../serviceModule.ts';
import { nameOf, sendPush } from '../devices/pushes.ts';
import {
  addElement,
  findConversation,
  findDialledId,
  ownersOf,
  present,
  stamp,
  toDigits,
  toTimeline,
  touch,
  type Element,
} from './conversations.ts';
import { makeConversations, NEW_CUSTOMER, sampleFile } from './sampleConversations.ts';

type Id = { phoneNumber: string };
type Query = Id & { updatedSince?: string; limit?: number; pageToken?: string };

/**
 * This one object is shared by many results, so it must not be modified.
 */
const DONE = { success: true };

/**
 * The comparison includes the given moment, so a record changed at exactly that time is sent again
 * rather than lost. Without a date everything passes.
 */
const isChangedSince = (since?: string) => (record: { updateTime: string }) =>
  !since || Date.parse(record.updateTime) >= Date.parse(since);

/**
 * A deleted conversation counts as absent here, because findConversation hides it.
 */
function requireConversation({ account }: Context, id: string) {
  const conversation = findConversation(account(), id);
  if (!conversation) throw new OperationError(404, 'There is no such conversation');
  return conversation;
}

/**
 * The conversation is returned too, since callers must touch it along with the element.
 */
function requireElement({ account }: Context, id: string) {
  for (const conversation of account().conversations.values()) {
    const element = conversation.elements.find((candidate) => candidate.id === id);
    if (element) return { conversation, element };
  }
  throw new OperationError(404, 'There is no such element');
}

function markUnread(context: Context, id: string) {
  const { conversation, element } = requireElement(context, id);
  // Unread counting includes elements created at readTime, so this element and the later ones
  // become unread again, apart from outgoing and answered calls.
  conversation.readTime = element.createTime;
  touch(conversation);
  return DONE;
}

/** Removing nothing is a success too: a conversation may exist on the phone alone. */
function removeElements({ account }: Context, id: string, isRemoved: (element: Element) => boolean) {
  const conversation = findConversation(account(), id);
  if (conversation) {
    conversation.elements = conversation.elements.filter((element) => !isRemoved(element));
    // An emptied conversation stays in the map, marked as deleted, so that timelines can report
    // the removal. If calls remain after the messages are removed, the conversation stays visible.
    conversation.deleted = conversation.elements.length === 0;
    touch(conversation);
  }
  return DONE;
}

const isMessage = ({ type }: Element) => type === 'message';

function storeCard({ state }: Context, base64: string): Schema['SmsMedia'] {
  // Files take their ids from the same counter as new contacts. The stored address is a path,
  // which present completes with the origin.
  const mediaSid = String((state.lastId += 1));
  const file = new File([Buffer.from(base64, 'base64')], 'Contact.vcf', { type: 'text/vcard' });
  state.files.set(mediaSid, file);
  return { mediaSid, mediaUrl: `/obl/files/${mediaSid}`, contentType: file.type, filename: file.name };
}

function sendSmsMessage({ message }: { message: Schema['SmsMessageInput'] }, context: Context) {
  const { base64ImageString, body, kid, phoneNumber } = message;
  // Digits alone are accepted, separated by commas for a group; a plus sign or a space is refused.
  if (!/^\d+(,\d+)*$/.test(phoneNumber)) throw new OperationError(400, 'That is not a phone number');
  // An attached card replaces any media in the input.
  const mediaUrls = base64ImageString ? [storeCard(context, base64ImageString)] : message.mediaUrls;
  // A number needs more than ten digits: 19715550123 is sent and 9715550123 fails. One short
  // number makes the whole group fail. The message is stored and success returned either way, so
  // the outcome shows in its delivery status.
  const isReachable = phoneNumber.split(',').every((number) => number.length > 10);
  const delivery = isReachable
    ? { deliveryStatus: 'sent' }
    : { deliveryStatus: 'failed', deliveryErrorCode: '30005' };
  addElement(context.account(), phoneNumber, {
    outgoing: true,
    data: { message: body, kid, mediaUrls, ...delivery },
  });
  return DONE;
}

const operations = {
  timelines: (
    { updatedSince, excludeDeleted }: { updatedSince?: string; excludeDeleted?: boolean },
    { account, origin }: Context,
  ) => {
    // The owner map is built once for all timelines, as it walks through every contact.
    const owners = ownersOf(account());
    return [...account().conversations.values()]
      .filter(
        (conversation) =>
          isChangedSince(updatedSince)(conversation) && !(excludeDeleted && conversation.deleted),
      )
      .map((conversation) => toTimeline(conversation, owners, origin));
  },
  timelineElements: (
    { phoneNumber, updatedSince, limit, pageToken }: Query,
    { account, origin }: Context,
  ) => {
    // After a call the app queries by the digits as they were dialled.
    const id = /^\d{10}$/.test(phoneNumber) ? findDialledId(account(), phoneNumber) : phoneNumber;
    const conversation = findConversation(account(), id);
    if (!conversation) return null;
    // The token is the id of the oldest element already handed out, and the slice ends just before
    // it. Without a token, or with an unknown one, paging starts from the newest.
    const end = conversation.elements.findIndex(({ id }) => id === pageToken);
    const matching = conversation.elements
      .slice(0, end < 0 ? undefined : end)
      .filter(isChangedSince(updatedSince));
    // The page is taken from the end but stays oldest first. With E1 to E5 and a limit of 2, the
    // pages are E4 and E5 with token E4, then E2 and E3 with token E2, then E1 with a null token.
    // A limit of 0 or none returns everything.
    const page = limit ? matching.slice(-limit) : matching;
    return {
      ...toTimeline(conversation, ownersOf(account()), origin),
      elements: page.map((element) => present(element, origin)),
      nextPageToken: page.length < matching.length ? page[0].id : null,
    };
  },
  starredElements: ({ timelineId }: { timelineId: string }, { account, origin }: Context) =>
    (findConversation(account(), timelineId)?.elements ?? [])
      .filter(({ starred }) => starred)
      .map((element) => present(element, origin)),
  sendSmsMessage,
  sendSmsCustomerAction: () => DONE,
  updateSmsMessage: ({ twilioSid }: { twilioSid: string }, context: Context) =>
    markUnread(context, twilioSid),
  updateCallLog: ({ callSid, meta }: { callSid: string; meta?: Schema['CallLogMeta'] }, context: Context) =>
    meta?.isUnviewed ? markUnread(context, callSid) : DONE,
  updateTimelineElement: (
    { elementId, meta }: { elementId: string; meta?: Schema['TimelineElementMeta'] },
    context: Context,
  ) => {
    const { conversation, element } = requireElement(context, elementId);
    // An explicit false removes the star; an absent value keeps the current state.
    element.starred = meta?.starred ?? element.starred;
    touch(conversation, element);
    return DONE;
  },
  updateConversation: (
    { phoneNumber, meta }: Id & { meta?: Schema['ConversationMeta'] },
    context: Context,
  ) => {
    const conversation = requireConversation(context, phoneNumber);
    conversation.name = meta?.name ?? conversation.name;
    // The new stamp is later than any given before, so elements stamped so far count as read.
    // Other unread counts are ignored.
    if (meta?.unreadCount === 0) conversation.readTime = stamp();
    touch(conversation);
    return DONE;
  },
  deleteConversation: ({ phoneNumber }: Id, context: Context) =>
    removeElements(context, phoneNumber, isMessage),
  deleteConversations: ({ ids }: { ids: string[] }, context: Context) => {
    for (const id of ids) removeElements(context, id, isMessage);
    return DONE;
  },
  // Voicemails are removed along with the calls, as anything that is not a message goes.
  deleteCallLogs: ({ phoneNumber }: Id, context: Context) =>
    removeElements(context, phoneNumber, (element) => !isMessage(element)),
};

/** With several numbers in `from`, the first one writes to that group. */
function receive(context: Context, from: string, data: Element['data']): void {
  const numbers = from.split(',').map(toDigits);
  // Sorting gives a group one id whatever the order of its numbers. The copy keeps numbers[0] as
  // the writer: '+19715550123,+15035550100' is filed under '15035550100,19715550123' but comes
  // from 19715550123.
  const id = [...numbers].sort().join(',');
  addElement(context.account(), id, { phoneNumber: numbers[0], data });
  const title = nameOf(ownersOf(context.account()).get(numbers[0])) || numbers[0];
  const sms = { contact_number: numbers[0], conversation_id: id };
  sendPush(context, 'smsMessage', sms, { title, body: data.message || 'Sent a picture' });
}

const outside: Record<string, OutsideEvent> = {
  'A text arrives': {
    fields: { from: NEW_CUSTOMER, text: 'Could I pick it up at 4 instead?' },
    run: ({ from, text }, context) => receive(context, from, { message: text }),
  },
  'A picture arrives': {
    fields: { from: NEW_CUSTOMER, text: '' },
    run: ({ from, text }, context) =>
      receive(context, from, { message: text, mediaUrls: [sampleFile('cake.jpg', 'image/jpeg')] }),
  },
  'The carrier reports on the last message sent': {
    fields: { status: 'undelivered', errorCode: '30006' },
    run: ({ status, errorCode }, context) => {
      // Elements are sorted by creation time, newest first, across all conversations. The objects
      // are the stored ones, so the assignment below changes the timeline itself.
      const [last] = [...context.account().conversations.values()]
        .flatMap(({ elements }) => elements.filter((element) => element.outgoing && isMessage(element)))
        .sort((a, b) => b.createTime.localeCompare(a.createTime));
      if (!last) return 'No message has been sent';
      // An empty error code becomes null and clears an earlier one.
      Object.assign(last.data, { deliveryStatus: status, deliveryErrorCode: errorCode || null });
      touch(requireElement(context, last.id).conversation, last);
      return undefined;
    },
  },
};

/** The card of the contact's record: the newest message of its one-to-one conversations. */
function summarize({ phoneNumbers }: Schema['Contact'], { account }: Context): Schema['Activity'][] {
  // Lookup is by single number, so group conversations, whose ids hold commas, are not found. The
  // set keeps one conversation from being counted twice.
  const numbers = new Set(phoneNumbers?.map((phone) => toDigits(phone?.number)));
  const messages = [...numbers]
    .flatMap((number) => findConversation(account(), number) ?? [])
    .flatMap(({ id, elements, readTime }) =>
      elements.filter(isMessage).map((element) => ({
        ...element,
        id,
        isUnread: !element.outgoing && element.createTime >= readTime,
      })),
    )
    .sort((a, b) => b.createTime.localeCompare(a.createTime));
  const [newest] = messages;
  if (!newest) return [];
  // Unread messages are reported as upcoming and the rest as completed: five messages with two
  // unread give 2 and 3. The newest entry's id is the conversation's, which replaced the element's
  // own id above and so serves as the phone number.
  const upcoming = messages.filter(({ isUnread }) => isUnread).length;
  return [
    {
      type: 'MESSAGES',
      body: newest.data.message || 'Attachment',
      metadata: newest.outgoing ? 'Sent' : 'Received',
      phoneNumber: newest.id,
      referenceTime: newest.createTime,
      upcoming,
      completed: messages.length - upcoming,
    },
  ];
}

export const conversationsModule: ServiceModule = {
  operations,
  activity: summarize,
  outside,
  seed: (account, { now }) => ({ conversations: makeConversations(account, now) }),
};
