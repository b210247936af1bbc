import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { TransactionalNumber } from '../../../src/formatting/transactionalNumber.ts';
import type { AccountData } from '../../state.ts';

export type Element = Schema['TimelineElement'];

export interface Conversation {
  id: TransactionalNumber;
  name: string;
  deleted: boolean;
  createTime: string;
  updateTime: string;
  readTime: string;
  /** Oldest first. */
  elements: Element[];
}

declare module '../../state.ts' {
  interface AccountData {
    conversations: Map<string, Conversation>;
  }
}

type Account = Pick<AccountData, 'conversations'>;

let lastTime = 0;
let lastElementId = 0;

/** A strictly increasing timestamp: clients accept a record only if its `updateTime` is later than theirs. */
export function stamp(): string {
  lastTime = Math.max(Date.now(), lastTime + 1);
  return new Date(lastTime).toISOString();
}

const asId = (id: string) => id as TransactionalNumber;

/** The id of a number's conversation: its digits with the country code, which a North American number may lack. */
export function toDigits(number?: string | null): TransactionalNumber {
  const [main] = (number ?? '').split(/ext|x|poste|分机|分機|(?<=\d\s*)#/i);
  const digits = main.replace(/\D/g, '');
  const isComplete = main.includes('+') || digits.length !== 10;
  return asId(isComplete ? digits : `1${digits}`);
}

export function findConversation({ conversations }: Account, id?: string | null): Conversation | undefined {
  const conversation = conversations.get(id ?? '');
  return conversation?.deleted ? undefined : conversation;
}

/** For the digits of a dialled number, which the app sends without a plus and perhaps without the country code. */
export const findDialledId = (account: AccountData, digits: string): string =>
  findConversation(account, digits) || ownersOf(account).has(asId(digits)) ? digits : toDigits(digits);

export function touch(conversation: Conversation, element?: Element): void {
  conversation.updateTime = stamp();
  if (element) element.updateTime = conversation.updateTime;
}

/** Appends a message, a call or a voicemail, and creates the conversation if there is none. */
export function addElement(
  account: Account,
  id: string,
  fields: Partial<Element> & Pick<Element, 'data'>,
): Element {
  const time = fields.createTime ?? stamp();
  const element: Element = {
    id: `E${(lastElementId += 1)}`,
    type: 'message',
    createTime: time,
    updateTime: time,
    outgoing: false,
    starred: false,
    phoneNumber: id,
    ...fields,
  };
  const readTime = new Date(Date.parse(time) - 1).toISOString();
  const conversation = findConversation(account, id) ?? {
    id: asId(id),
    name: '',
    deleted: false,
    createTime: time,
    updateTime: time,
    readTime,
    elements: [],
  };
  conversation.elements.push(element);
  conversation.updateTime = time;
  account.conversations.set(id, conversation);
  return element;
}

/** An answered call does not count as unread. */
const countsAsUnread = ({ outgoing, data }: Element): boolean => !outgoing && data.callType !== 'incoming';

/** Sample files are stored by their path; a phone needs the whole address. */
export function present(element: Element, origin: string): Element {
  const absolute = (url?: string | null) => (url?.startsWith('/') ? origin + url : url);
  const { data } = element;
  const mediaUrls = data.mediaUrls?.map((media) => ({ ...media, mediaUrl: absolute(media.mediaUrl) }));
  return { ...element, data: { ...data, mediaUrls, mediaUrl: absolute(data.mediaUrl) } };
}

/** The first contact that has each number. */
export function ownersOf({ contacts }: AccountData): Map<TransactionalNumber, Schema['Contact']> {
  const pairs = [...contacts.values()].flatMap((contact) =>
    (contact.phoneNumbers ?? []).map((phone) => [toDigits(phone?.number), contact] as const),
  );
  return new Map(pairs.reverse());
}

export function toTimeline(
  { elements, ...conversation }: Conversation,
  owners: ReturnType<typeof ownersOf>,
  origin: string,
): Schema['Timeline'] {
  const last = elements.at(-1);
  const lastIncoming = elements.findLast(({ outgoing }) => !outgoing);
  return {
    ...conversation,
    channel: conversation.id === 'support' ? 'support' : 'sms',
    participants: conversation.id.split(',').map((phoneNumber) => {
      const owner = owners.get(asId(phoneNumber));
      return {
        phoneNumber,
        contactId: owner?.id ?? 0,
        firstName: owner?.givenName,
        lastName: owner?.familyName,
      };
    }),
    unreadCount: elements.filter(
      (element) => countsAsUnread(element) && element.createTime >= conversation.readTime,
    ).length,
    starredCount: elements.filter(({ starred }) => starred).length,
    lastElement: last && present(last, origin),
    lastIncomingElement: lastIncoming && present(lastIncoming, origin),
    lastElementAutoReplied: last?.data.autoResponse ?? false,
  };
}
