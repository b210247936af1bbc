import { RESPONSE_TIMEOUT_MS } from '../api/VTGraphQL';
import { storedEntries } from '../database/storedEntries';
import { logError } from '../utils/logError';
import type { MessageInput, TimelineId } from './timelineTypes';

export type OutgoingMessage = MessageInput & { kid: string };

interface Pending {
  timelineId: TimelineId;
  prepared: Promise<OutgoingMessage | null>;
  sent: Promise<boolean>;
}

/** The messages that are being sent or wait for their turn, by client key. */
const pending = new Map<string, Pending>();

export const isSending = (kid: string): boolean => pending.has(kid);

/** When each running request left, by client key. One that a killed process has left behind may still arrive. */
const requestTimes = storedEntries<number>('message-requests');

export async function noteRequest<Result>(kid: string, request: () => Promise<Result>): Promise<Result> {
  const logFailure = (error: unknown) => logError('Unable to note the request of a message', error);
  await requestTimes.set(kid, Date.now()).catch(logFailure);
  try {
    return await request();
  } finally {
    await requestTimes.remove(kid).catch(logFailure);
  }
}

/** The time from which on no earlier request of the message can arrive any more. */
export async function getLastArrival(kid: string): Promise<number> {
  const sentAt = (await requestTimes.read())[kid] ?? -Infinity;
  return Math.min(sentAt, Date.now()) + RESPONSE_TIMEOUT_MS;
}

interface Send {
  timelineId: TimelineId;
  kid: string;
  /** Runs at once, so that the message is shown while it waits. Nothing is sent if it gives nothing. */
  prepare: () => Promise<OutgoingMessage | null>;
  send: (message: OutgoingMessage) => Promise<boolean>;
}

const hasMedia = (message: OutgoingMessage | null): boolean => Boolean(message?.mediaPreview);

/**
 * Sends one text at a time in each conversation, so that they arrive in the order in which they were written, and
 * likewise one picture or video. Their uploads can take minutes, so texts and pictures don't wait for each other.
 */
export async function sendInTurn({ timelineId, kid, prepare, send }: Send): Promise<boolean> {
  const earlier = [...pending.values()].filter((other) => other.timelineId === timelineId);
  const prepared = prepare();
  const sent = prepared.then(async (message) => {
    if (!message) return false;
    const waitFor = async (other: Pending) =>
      hasMedia(await other.prepared) === hasMedia(message) && (await other.sent);
    await Promise.allSettled(earlier.map(waitFor));
    return send(message);
  });
  pending.set(kid, { timelineId, prepared, sent });
  try {
    return await sent;
  } finally {
    pending.delete(kid);
  }
}
