/*
 * Connects the blocked numbers at the service with the local table that screens observe. A change
 * is confirmed by the user, sent to the service and, once accepted, written to the table, which
 * redraws the screens. The `...API` functions do the request and the write and pass errors on. The
 * functions without that suffix start them in the background and report failures themselves.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { requireField, requireNoErrors } from '../../api/requireField';
import { VTGraphQL } from '../../api/VTGraphQL';
import { BLOCKED_NUMBER_TABLE_NAME } from '../../database/tables/BlockedNumber';
import { useTableRows } from '../../database/useRows';
import { confirm } from '../../device/confirm';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import {
  formatTransactionalPhoneNumber,
  type TransactionalNumber,
  type WrittenNumber,
} from '../../formatting/transactionalNumber';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { logError } from '../../utils/logError';
import {
  blockedNumbersQuery,
  deleteBlockedNumberMutation,
  updateOrCreateBlockedNumberMutation,
} from './blockedNumbers.graphql';
import * as writer from './blockedNumbersWriter';
import { showSaveFailure } from './showSaveFailure';

export async function listBlockedNumbersAPI(): Promise<string[]> {
  // `no-cache` keeps Apollo's cache out of it, so the table is replaced with the service's current
  // list and not an earlier response.
  const response = await VTGraphQL.query({ query: blockedNumbersQuery, fetchPolicy: 'no-cache' });
  const phoneNumbers = requireField(response, 'blockedNumbers');
  await writer.setBlockedNumbers(phoneNumbers);
  return phoneNumbers;
}

export async function createBlockedNumberAPI(phoneNumber: string): Promise<string> {
  const response = await VTGraphQL.mutate({
    mutation: updateOrCreateBlockedNumberMutation,
    variables: { phoneNumber },
  });
  // Checked before the write, so a response that is rejected here leaves the table as it was.
  requireNoErrors(response);
  await writer.createBlockedNumber(phoneNumber);
  return phoneNumber;
}

/**
 * The same order as for blocking: the number stays in the table until the service has answered
 * without errors.
 */
export async function deleteBlockedNumberAPI(phoneNumber: string) {
  const response = await VTGraphQL.mutate({
    mutation: deleteBlockedNumberMutation,
    variables: { phoneNumber },
  });
  requireNoErrors(response);
  await writer.deleteBlockedNumber({ phoneNumber });
  return response.data?.deleteBlockedNumber;
}

/** Lists the numbers again too, since the change may have been made and only its response lost. */
function reportFailure(message: string, error: unknown): void {
  logError(message, error);
  showSaveFailure('blockedNumbers');
  // A failure of this listing is just logged. Reporting it through this function again would start
  // another listing each time.
  listBlockedNumbersAPI().catch((reason) => logError('Unable to list the blocked numbers', reason));
}

/** Blocking and unblocking don't wait for the service: screens observe the table. */
export async function createBlockedNumber(phoneNumber: TransactionalNumber): Promise<void> {
  // The request is not awaited, so the returned promise resolves at once and says nothing about
  // success. Errors are caught here because no caller would see them.
  createBlockedNumberAPI(phoneNumber).catch((error) => reportFailure('Unable to block a number', error));
}

export async function deleteBlockedNumber(phoneNumber: TransactionalNumber): Promise<void> {
  deleteBlockedNumberAPI(phoneNumber).catch((error) => reportFailure('Unable to unblock a number', error));
}

/**
 * Builds a prompt from its texts, its action and its event, so blocking and unblocking share the
 * same steps.
 */
const prompt =
  (
    title: TextKey,
    message: TextKey,
    action: (phoneNumber: TransactionalNumber) => Promise<void>,
    event: string,
  ) =>
  async (phoneNumber: WrittenNumber, source?: string): Promise<void> => {
    const isConfirmed = await confirm({
      title: translate(title),
      message: translate(message, { phoneNumber: formatPhoneNumber(phoneNumber) ?? '' }),
      confirmText: translate('ok'),
    });
    // A refusal ends here, with no request and no tracked event.
    if (!isConfirmed) return;
    // The user sees the formatted number, while the service and the table get the transactional
    // form. The event is tracked without waiting for the outcome, so it counts confirmed prompts
    // rather than completed changes.
    void action(formatTransactionalPhoneNumber(phoneNumber));
    Analytics.trackEvent(event, { source });
  };

export const promptCreateBlockedNumber = prompt(
  'blockedNumbersScreen.blockNumber',
  'blockedNumbersScreen.blockNumbersDescription',
  createBlockedNumber,
  AnalyticsEvents.BLOCKED_PHONE_NUMBER,
);

export const promptDeleteBlockedNumber = prompt(
  'blockedNumbersScreen.removeBlockedNumber',
  'blockedNumbersScreen.removeblockedNumberDescription',
  deleteBlockedNumber,
  AnalyticsEvents.UNBLOCKED_PHONE_NUMBER,
);

/**
 * Subscribes the calling component to the table, so it renders again after a rewrite.
 */
export function useBlockedNumbers() {
  return { blockedNumbers: useTableRows(BLOCKED_NUMBER_TABLE_NAME) };
}

/**
 * Compares strings exactly, so the number must be in the form in which the table stores it. A
 * missing number matches no row and counts as not blocked.
 */
export const isNumberBlocked = (
  blockedNumbers: readonly { phoneNumber: string }[],
  number?: TransactionalNumber | null,
): boolean => blockedNumbers.some(({ phoneNumber }) => phoneNumber === number);

export const useIsNumberBlocked = (number?: TransactionalNumber | null): boolean =>
  isNumberBlocked(useBlockedNumbers().blockedNumbers, number);
