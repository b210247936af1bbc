/*
 * Reduces a group of messages to one footer state and decides whether a failed message may be sent
 * again. The checks in getDeliveryState run in a fixed order and the first match wins, so one
 * message being resent hides another's error.
 */
import type { TextKey } from '../../i18n/textKeys';
import { RATE_LIMITED } from '../sendFailures';
import type { ChatElement } from './groupTimelineElements';

export const MessageDeliveryErrorCode = {
  UNREACHABLE_DESTINATION_HANDSET: '30003',
  UNKNOWN_DESTINATION_HANDSET: '30005',
  LANDLINE_UNREACHABLE_CARRIER: '30006',
} as const;

const CARRIER_ERRORS = new Map<unknown, TextKey>([
  [MessageDeliveryErrorCode.UNREACHABLE_DESTINATION_HANDSET, 'conversationScreen.error.invalidNumber'],
  [MessageDeliveryErrorCode.UNKNOWN_DESTINATION_HANDSET, 'conversationScreen.error.invalidNumber'],
  [MessageDeliveryErrorCode.LANDLINE_UNREACHABLE_CARRIER, 'conversationScreen.error.nonTextCapableNumber'],
]);

const REFUSALS = new Map<unknown, TextKey>([
  [403, 'conversationScreen.error.unverified'],
  [RATE_LIMITED, 'conversationScreen.error.rateLimit'],
]);

/**
 * A message that failed only through deliveryErrorCode, with sendStatus 'sent', gives false here.
 */
export const canRetry = ({ sendStatus, errorStatusCode }: ChatElement): boolean =>
  sendStatus === 'error' && errorStatusCode !== RATE_LIMITED;

export type DeliveryState =
  | { kind: 'autoReply' | 'resending' | 'pending' | 'settled' }
  | { kind: 'error'; text: TextKey; isFromCarrier: boolean };

/** The delivery state that a group's footer shows. */
export function getDeliveryState(messages: ChatElement[]): DeliveryState {
  if (messages.some(({ autoResponse }) => autoResponse)) return { kind: 'autoReply' };
  if (messages.some(({ sendStatus }) => sendStatus === 'resending')) return { kind: 'resending' };
  if (messages.some(({ sendStatus }) => sendStatus === 'pending')) return { kind: 'pending' };
  if (!messages.some(({ sendStatus, deliveryErrorCode }) => sendStatus === 'error' || deliveryErrorCode))
    return { kind: 'settled' };
  // An empty group has returned 'settled' by now, so messages[0] exists. The carrier's code comes
  // from that first message, the refusal from the first message with an errorStatusCode; if
  // neither is found, the general retry text remains.
  const carrierError = CARRIER_ERRORS.get(messages[0].deliveryErrorCode);
  const refusal = REFUSALS.get(messages.find(({ errorStatusCode }) => errorStatusCode)?.errorStatusCode);
  return {
    kind: 'error',
    text: carrierError ?? refusal ?? 'conversationScreen.notSentRetry',
    isFromCarrier: Boolean(carrierError),
  };
}
