/*
 * Reads and changes the open account's business line: its deletion, auto-replies and call
 * forwarding. The settings are reached through lineDetails, which hands out the stored object, so
 * changes to it take effect in place. A deleted line has no details, so these operations answer
 * 404 until a new number is claimed.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { OperationError, type Context } from '../../context.ts';
import { noLine } from './sampleLines.ts';

type Success = Schema['Success'];
type Forwarding = Schema['CallForwardingNumber'];

const MAX_FORWARDING_NUMBERS = 5;
const AUTO_REPLIES = {
  FROM_CALL: 'fromCall',
  FROM_SMS: 'fromSms',
  SNOOZE: 'snooze',
  NIGHTLY_SNOOZE: 'nightlySnooze',
} as const;

type AutoReplyChange = { autoReplyType: keyof typeof AUTO_REPLIES; body?: string | null };

/** The settings of the open account's line. Fails when it has none. */
export function lineDetails({ account }: Context): Schema['PhoneLineDetails'] {
  const { details } = account().line;
  if (!details) throw new OperationError(404, 'The account has no business line');
  return details;
}

/** A line that rings no phone yet forwards its calls to its first confirmed trusted number. */
export function forwardToTrustedNumber(context: Context): void {
  // Runs after a number is claimed and after a trusted number is confirmed, since either can
  // happen last.
  const details = lineDetails(context);
  const trusted = context.account().line.trustedNumbers.find(({ confirmed }) => confirmed);
  // A forwarding number that is already set stays.
  if (details.callForwardNumber || !trusted) return;
  // Trusted ids are bare digits, so 15035550177 becomes +15035550177.
  const phoneNumber = `+${trusted.id}`;
  const name = trusted.name ?? 'My Phone 1';
  details.callForwardNumber = phoneNumber;
  details.callForwardingNumbers.push({ id: trusted.id, name, phoneNumber, enabled: true, priority: 1 });
}

export const lineOperations = {
  phoneNumberAccount: (_: unknown, { account }: Context): Schema['PhoneNumberAccount'] => account().line,

  /** An administrator may give the number up once. The trusted numbers stay for the next one. */
  deletePhoneAccount: (_: unknown, { account, user }: Context): Success => {
    const { phoneNumber, hasBeenDeleted, trustedNumbers } = account().line;
    if (user.role !== 'ADMIN' || !phoneNumber || hasBeenDeleted) return { success: false };
    // The flag must follow the spread, because noLine sets it to false. It also survives a later
    // claim, as newLine does not contain it, and so blocks a second deletion. Without its phone
    // number the line no longer holds that number back from searches.
    account().line = { ...noLine(), hasBeenDeleted: true, trustedNumbers };
    return { success: true };
  },

  updatePhoneAccountDetails: (_: unknown, { account }: Context): Success => ({
    success: Boolean(account().line.phoneNumber),
  }),

  enableAutoReply: ({ autoReplyType, body }: AutoReplyChange, context: Context): Success => {
    const messageId = String((context.state.lastId += 1));
    // Replaces the whole entry, so each activation gets a new message id, even with the same text.
    lineDetails(context).autoReply[AUTO_REPLIES[autoReplyType]] = { active: true, body, messageId };
    return { success: true };
  },

  disableAutoReply: ({ autoReplyType }: AutoReplyChange, context: Context): Success => {
    // Only the switch changes. The text and its message id stay stored.
    lineDetails(context).autoReply[AUTO_REPLIES[autoReplyType]].active = false;
    return { success: true };
  },

  createCallForwardingNumber: ({ name, phoneNumber }: Partial<Forwarding>, context: Context): Success => {
    const numbers = lineDetails(context).callForwardingNumbers;
    // With four numbers stored a fifth is added with priority 5; after that the answer is false.
    if (!phoneNumber || numbers.length >= MAX_FORWARDING_NUMBERS) return { success: false };
    const id = String((context.state.lastId += 1));
    numbers.push({ id, name, phoneNumber, enabled: true, priority: numbers.length + 1 });
    return { success: true };
  },

  updateCallForwardingNumber: (change: Partial<Forwarding>, context: Context): Success => {
    const stored = lineDetails(context).callForwardingNumbers.find(({ id }) => id === change.id);
    // Overwrites just the fields that the change contains. An unknown id changes nothing and gives
    // false.
    if (stored) Object.assign(stored, change);
    return { success: Boolean(stored) };
  },

  deleteCallForwardingNumber: ({ id }: Partial<Forwarding>, context: Context): Success => {
    const details = lineDetails(context);
    // An id that is not in the list leaves it as it was and still counts as success.
    details.callForwardingNumbers = details.callForwardingNumbers.filter((number) => number.id !== id);
    return { success: true };
  },
};
