/*
 * Builds the conversations an account starts with, as a map from conversation id to conversation.
 * The samples are tables of lines dated in minutes before `now`, and their senders are positions
 * in the conversation's list of numbers. `makeConversations` picks numbers from the account's
 * contacts, passes them to the bakery samples, and turns the lines into elements through
 * `addElement`. The name and read time follow once a conversation's lines are in. The support
 * conversation needs no contact, so it is made for every account.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { AccountData } from '../../state.ts';
import { addElement, ownersOf, toDigits, type Conversation, type Element } from './conversations.ts';

/** Minutes ago; the sender, as a place among the conversation's numbers; the text; whatever else the element has. */
type Line = [ago: number, from: number, text: string, more?: Element['data'] & { starred?: boolean }];
/**
 * `numbers` may hold undefined when the account has fewer contacts than the samples ask for.
 * `readAgo` is in minutes, like the times of the lines, and counts as 0 when left out, which means
 * read up to now.
 */
type Sample = { numbers: (string | undefined)[]; name?: string; readAgo?: number; lines: Line[] };

/**
 * Not a place in `numbers`: looking up index -1 gives undefined, so the phone number of an
 * outgoing element falls back to the conversation's id.
 */
const SHOP = -1;
/**
 * The unit is the minute, so `DAY` is 1440 and `3 * DAY - 9` is nine minutes after `3 * DAY`.
 */
const HOUR = 60;
const DAY = 24 * HOUR;

/** Numbers that belong to no contact. */
export const NEW_CUSTOMER = toDigits('15035550231');
const LANDLINE = '15035550232';
const CALLER = '15035550233';

export const sampleFile = (filename: string, contentType: string): Schema['SmsMedia'] => ({
  mediaSid: `ME-${filename}`,
  mediaUrl: `/media/${filename}`,
  contentType,
  filename,
});

/**
 * Wraps one file in the `mediaUrls` list, so that the result can stand as the last part of a
 * `Line` and be spread into the element's data.
 */
const attach = (filename: string, contentType = 'image/jpeg') => ({
  mediaUrls: [sampleFile(filename, contentType)],
});

/** A café that has ordered every morning for months: more than two pages of history. */
const standingOrder = (): Line[] =>
  Array.from({ length: 130 }, (_, index): Line[] => {
    // Runs from 132 days ago at index 0 to 3 days ago at index 129, so the lines come oldest
    // first. With the reply six minutes after each order, that makes 260 elements.
    const ago = (132 - index) * DAY;
    // Varies between 8 and 16 without randomness, so the history is the same on each start: index
    // 0 gives 8 loaves, index 1 gives 15, index 2 gives 13.
    const loaves = 8 + ((index * 7) % 9);
    return [
      [ago, 0, `Order ${index + 1}: ${loaves} sourdough and ${2 * loaves} croissants, please.`],
      [ago - 6, SHOP, 'Got it. They will be at your door by 7.'],
    ];
  }).flat();

// prettier-ignore
const bakerySamples = ([bride, office, cafe, regular, parent, teacher]: string[]): Sample[] => [
  { numbers: [bride], readAgo: 30, lines: [
    [3 * DAY, 0, 'Hi! Do you still have June 14 free for a wedding cake?'],
    [3 * DAY - 9, SHOP, 'We do, congratulations! How many guests are you expecting?'],
    [3 * DAY - 15, 0, 'About 80. Two of them have a nut allergy.', { starred: true }],
    [3 * DAY - 15.5, 0, 'Something like this would be perfect', attach('cake.jpg')],
    [2 * DAY, SHOP, '', { callType: 'outgoing', duration: 245 }],
    [DAY, SHOP, 'Here is one we made last month', attach('cake.mp4', 'video/mp4')],
    [DAY - 4, 0, '😍😍'],
    [DAY - 8, SHOP, 'The flavors and prices are at www.example.com/cakes', { starred: true }],
    [12, 0, 'This is our florist, she will bring the flowers for the top', attach('florist.vcf', 'text/vcard')],
    [11.5, 0, 'Can we come for a tasting on Saturday?'],
  ] },
  { numbers: [NEW_CUSTOMER], readAgo: 2 * HOUR, lines: [[47, 0, 'Do you have any gluten-free bread today?']] },
  { numbers: [parent, teacher, '15035550234'], name: 'School bake sale', lines: [
    [2 * DAY, 0, 'Could the bakery help with the bake sale again this year?'],
    [2 * DAY - 20, SHOP, 'Of course. How about 60 cookies and 4 sheet cakes?'],
    [2 * DAY - 32, 1, 'That would be wonderful, thank you!'],
    [5 * HOUR, 2, 'I can pick everything up on Friday at 8.'],
  ] },
  { numbers: [office], lines: [
    [DAY + 3 * HOUR, 0, 'Please send the invoice for the breakfast to accounts@example.com, or call me at 503-555-0235.'],
    [DAY + 2 * HOUR, SHOP, 'Will do. These just came out of the oven', attach('bread.jpg')],
    [DAY + HOUR, 0, '', attach('storefront.jpg')],
    [DAY + HOUR - 2, SHOP, 'Yes, that is our door. Ring twice before 7.'],
  ] },
  { numbers: [regular], lines: [
    [DAY + 9 * HOUR, 0, '', { callType: 'missed', duration: 0, location: 'Portland, OR' }],
    [DAY + 9 * HOUR - 1, SHOP, 'Sorry we missed your call! Our hands are in the dough. Text us and we will get back to you.', { autoResponse: true }],
  ] },
  { numbers: [cafe], lines: standingOrder() },
  { numbers: [CALLER], lines: [
    [4 * DAY, 0, '', { callType: 'voicemail', duration: 12, location: 'Portland, OR', mediaUrl: '/media/voicemail.m4a', transcription: 'Hi, I would like to order two dozen cinnamon rolls for Sunday. Please call me back.', transcriptionConfidence: 0.92 }],
  ] },
  { numbers: [LANDLINE], lines: [
    [6 * DAY, SHOP, 'Your birthday cake is ready for pickup.', { deliveryStatus: 'undelivered', deliveryErrorCode: '30006' }],
  ] },
  { numbers: [bride, office], lines: [
    [12 * DAY, SHOP, 'We are closed next Monday while the big oven is serviced.'],
    [12 * DAY - 30, 1, 'Thanks for the heads-up.'],
  ] },
];

const support: Sample = {
  numbers: ['support'],
  lines: [
    [30 * DAY, 0, 'Welcome to Orva! Your conversations with clients will look like this one.'],
    [
      30 * DAY - 0.5,
      0,
      'Tap a message to copy it or make a task from it, or @@orva://tasks/new@add a task now@@.',
    ],
  ],
};

/**
 * A voicemail keeps its own type, other call types such as `missed` or `outgoing` share
 * `call_log`, and a line without a call type is a text message.
 */
const typeOf = (callType?: string | null) =>
  callType === 'voicemail' ? 'voicemail' : callType ? 'call_log' : 'message';

export function makeConversations(account: AccountData, now: Date): Map<string, Conversation> {
  // Fractions of a minute are fine: 11.5 becomes 11 minutes and 30 seconds before `now`.
  const at = (minutesAgo: number) => new Date(now.getTime() - minutesAgo * 60_000).toISOString();
  const owners = ownersOf(account);
  // Takes a contact's first number, and only if `owners` maps that number back to this same
  // contact. A number shared by two contacts therefore can't appear twice and give two samples the
  // same conversation id. Contacts without a usable number are dropped, so places in this list are
  // not places among the contacts.
  const mainNumbers = [...account.contacts.values()].flatMap((contact) => {
    const number = toDigits(contact.phoneNumbers?.[0]?.number);
    return number && owners.get(number) === contact ? [number] : [];
  });
  // The bakery samples destructure the first six numbers by position; a place beyond the end of
  // the list comes out undefined and is caught in the loop below.
  const samples = account.account.legacyId === 'harborbakery' ? bakerySamples(mainNumbers) : [];
  const conversations = new Map<string, Conversation>();
  for (const { numbers, name = '', readAgo = 0, lines } of [support, ...samples]) {
    // A very small account has too few contacts for all samples.
    if (numbers.includes(undefined)) continue;
    // Sorting makes the id independent of the order in which the numbers are listed. It works on a
    // copy because `sort` changes its array, and `from` still has to index `numbers` in the
    // sample's own order.
    const id = [...numbers].sort().join(',');
    // `starred` is taken out here because it belongs on the element itself, while the rest goes
    // into the element's `data`.
    for (const [ago, from, text, { starred = false, ...data } = {}] of lines) {
      const type = typeOf(data.callType);
      const outgoing = from === SHOP;
      // For calls and voicemails this is false, and spreading false adds nothing, so their empty
      // text is left out. Since `data` is spread after it, a sample can override the status: the
      // birthday cake line ends as `undelivered` instead of `delivered`.
      const message = type === 'message' && { message: text, deliveryStatus: outgoing ? 'delivered' : null };
      addElement({ conversations }, id, {
        type,
        createTime: at(ago),
        outgoing,
        starred,
        phoneNumber: numbers[from] ?? id,
        data: { ...message, ...data },
      });
    }
    // Must come after the loop over the lines, because nothing but `addElement` has been given the
    // map to fill. In the wedding sample `readAgo` is 30, so the lines from 12 and 11.5 minutes
    // ago are newer than the read time.
    Object.assign(conversations.get(id) ?? {}, { name, readTime: at(readAgo) });
  }
  return conversations;
}
