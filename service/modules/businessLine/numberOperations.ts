/*
 * Searches the sample stock of phone numbers and lets an administrator claim one. Free numbers are
 * worked out for each request as the stock of an area code less the numbers that accounts hold, so
 * a claim or a deletion shows in the next search. Claiming tests the number against that same list
 * before it fills the account's line.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { OperationError, type Context } from '../../context.ts';
import { forwardToTrustedNumber } from './lineOperations.ts';
import { areaCodes, newLine, numbersOf } from './sampleLines.ts';
import type { ServiceState } from '../../state.ts';

type AvailableNumber = Schema['AvailableNumber'];
type Search = { areaCode: string; limit?: number | null; vanityQuery?: string | null };

const DEFAULT_LIMIT = 30;
/** The keypad's digit for each letter from A to Z. */
const KEYPAD = '22233344455566677778889999';
/** The length of "+1" and the area code. */
const LOCAL_START = 5;

function freeNumbers(state: ServiceState, areaCode: string): AvailableNumber[] {
  // Looks at the lines of all accounts. A line without a number adds undefined, which equals no
  // number in the stock.
  const claimed = new Set([...state.accounts.values()].map(({ line }) => line.phoneNumber));
  return numbersOf(areaCode)
    .filter((phoneNumber) => !claimed.has(phoneNumber))
    .map((phoneNumber, index) => ({
      phoneNumber,
      friendlyName: phoneNumber.replace(/^\+1(...)(...)/, '($1) $2-'),
      isFromPool: index % 2 === 0,
    }));
}

/** The numbers that hold the term, each with the term's letters in place of their digits. */
function matching(numbers: AvailableNumber[], term: string): AvailableNumber[] {
  // Expects capitals, which the caller provides. "CAKE" becomes "2253", and digits in the term
  // stay as they are.
  const digits = term.replace(/[A-Z]/g, (letter) => KEYPAD[letter.charCodeAt(0) - 'A'.charCodeAt(0)]);
  return numbers.flatMap((number) => {
    const { phoneNumber } = number;
    // Starts behind the area code, so a term cannot match there.
    const at = phoneNumber.indexOf(digits, LOCAL_START);
    if (at < 0) return [];
    // Each letter stands for one digit, so the lengths agree: +14155552253 with "CAKE" gives
    // +1415555CAKE. A term of digits alone has no such name and gets null.
    const vanityName = phoneNumber.slice(0, at) + term + phoneNumber.slice(at + term.length);
    return { ...number, vanityName: digits === term ? null : vanityName };
  });
}

export const numberOperations = {
  // The requested code comes first, then its neighbors, and the limit applies to each separately.
  // An unknown code yields an empty list of numbers.
  availableAreaCodes: ({ areaCode, limit }: Search, { state }: Context): Schema['AvailableAreaCode'][] =>
    [areaCode, ...(areaCodes[areaCode]?.nearby ?? [])].map((code) => ({
      areaCode: code,
      availableNumbers: freeNumbers(state, code).slice(0, limit ?? DEFAULT_LIMIT),
      country: areaCodes[code]?.country,
      location: areaCodes[code]?.location ?? 'NullNULL',
    })),

  /** A plain search lists from the end of the stock, so that it adds to what the area-code search returned. */
  availableNumbers: ({ areaCode, limit, vanityQuery }: Search, { state }: Context): AvailableNumber[] => {
    const count = limit ?? DEFAULT_LIMIT;
    // With 80 free numbers and the default limit, this gives the last 30, while the area-code
    // search gave the first 30.
    if (!vanityQuery) return freeNumbers(state, areaCode).slice(-count);
    const find = (code: string) => matching(freeNumbers(state, code), vanityQuery.toUpperCase());
    const found = find(areaCode);
    // Neighbors are searched only when the area code itself has no match, as with 212, which has
    // no stock.
    return (found.length > 0 ? found : (areaCodes[areaCode]?.nearby ?? []).flatMap(find)).slice(0, count);
  },

  provisionNumber: (
    { phoneNumber, vanityName }: { phoneNumber: string; vanityName?: string | null },
    context: Context,
  ): Schema['PhoneNumberAccount'] => {
    const { account, state, user } = context;
    const { line } = account();
    if (user.role !== 'ADMIN') throw new OperationError(403, 'Only an administrator can claim a number');
    // A repeated claim, after a response that was lost, succeeds.
    if (line.phoneNumber === phoneNumber) return line;
    if (line.phoneNumber) throw new OperationError(409, 'The account has a business line already');
    if (
      !freeNumbers(state, phoneNumber.slice(2, LOCAL_START)).some((free) => free.phoneNumber === phoneNumber)
    )
      throw new OperationError(409, 'The number is not available');
    // Changes the line in place and keeps its trusted numbers, which newLine does not contain. It
    // must come before the forwarding, which fails on a line without details.
    Object.assign(line, newLine(phoneNumber), { vanityName });
    forwardToTrustedNumber(context);
    return line;
  },
};
