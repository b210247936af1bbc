/*
 * Keeps the trusted numbers of a line and confirms them by code. Adding a number stores a code
 * under the same digits that serve as the entry's id. Verifying compares and removes that code,
 * marks the entry as confirmed and lets the line forward calls to it.
 */
import { randomInt } from 'node:crypto';
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { OperationError, type Context } from '../../context.ts';
import { forwardToTrustedNumber } from './lineOperations.ts';

const SHORTEST_NUMBER = 10;

type Success = Schema['Success'];
type Named = { trustedNumber: string; name?: string | null; addedByCasId?: string | null };

const digitsOf = (number: string): string => number.replace(/\D/g, '');

/** By the stored digits, or by those of a North American number as people write it. */
function find(number: string, { account }: Context) {
  const { trustedNumbers } = account().line;
  const digits = digitsOf(number);
  // "(503) 555-0177" is sought as 5035550177 and then as 15035550177. The digits as given win, and
  // the result is undefined when neither is stored.
  return [digits, `1${digits}`].map((wanted) => trustedNumbers.find(({ id }) => id === wanted)).find(Boolean);
}

export const trustedNumberOperations = {
  /** Clients send the digits with the calling code, so that ten of them are a number from abroad. */
  addTrustedNumber: ({ trustedNumber, ...given }: Named, context: Context): Schema['TrustedNumber'] => {
    const id = digitsOf(trustedNumber);
    const { line } = context.account();
    if (!line.phoneNumber) throw new OperationError(404, 'The account has no business line');
    if (id.length < SHORTEST_NUMBER) throw new OperationError(400, 'This is not a mobile number');
    // The upper bound is exclusive, so the code has seven digits, 1000000 to 9999999. Adding the
    // number again replaces the code, and the earlier one stops working.
    context.account().verificationCodes.set(id, String(randomInt(1_000_000, 10_000_000)));
    const now = new Date().toISOString();
    const stored = line.trustedNumbers.find((entry) => entry.id === id);
    // A number that is already stored keeps its confirmation and its creation time.
    if (stored) return Object.assign(stored, given, { updateTime: now });
    const added = { id, ...given, confirmed: false, createTime: now, updateTime: now };
    line.trustedNumbers.push(added);
    return added;
  },

  verifyTrustedNumber: ({ trustedNumber, code }: Named & { code: string }, context: Context): Success => {
    const entry = find(trustedNumber, context);
    const codes = context.account().verificationCodes;
    // A wrong code stays stored, so the client can try again.
    if (!entry || codes.get(entry.id) !== code) return { success: false };
    // A code works once.
    codes.delete(entry.id);
    Object.assign(entry, { confirmed: true, updateTime: new Date().toISOString() });
    // Has to follow the confirmation, because only confirmed numbers are considered for
    // forwarding.
    forwardToTrustedNumber(context);
    return { success: true };
  },

  deleteTrustedNumber: ({ trustedNumber }: Named, context: Context): Success => {
    const { line } = context.account();
    const entry = find(trustedNumber, context);
    // Compares the stored objects themselves, so an unknown number removes nothing.
    line.trustedNumbers = line.trustedNumbers.filter((other) => other !== entry);
    return { success: Boolean(entry) };
  },

  updateTrustedNumberName: ({ trustedNumber, name }: Named, context: Context): Success => {
    const entry = find(trustedNumber, context);
    if (entry) Object.assign(entry, { name, updateTime: new Date().toISOString() });
    return { success: Boolean(entry) };
  },
};
