import { RESPONSE_TIMEOUT_MS } from '../api/VTGraphQL';
import { storedEntries } from '../database/storedEntries';
import { logError } from '../utils/logError';
import type { MessageInput, TimelineId } from './timelineTypes';

/** The client keys of the messages that are being sent or wait for their turn. */
const pending = new Set<string>();

/** Ends when all texts of the conversation so far have been sent or have failed. */
const lastSends = new Map<TimelineId, Promise<unknown>>();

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

export type OutgoingMessage = MessageInput & { kid: string };

interface Send {
  timelineId: TimelineId;
  kid: string;
  /** Runs at once, so that the message is shown while it waits. Nothing is sent if it gives nothing. */
  prepare: () => Promise<OutgoingMessage | null>;
  send: (message: OutgoingMessage) => Promise<boolean>;
}

/**
 * Sends one text at a time in each conversation, so that they arrive in the order in which they were written. The
 * upload of a picture or a video can take minutes, so such a message neither waits for the texts nor holds them up.
 */
export async function sendInTurn({ timelineId, kid, prepare, send }: Send): Promise<boolean> {
  const former = lastSends.get(timelineId);
  const prepared = prepare();
  const turn = prepared.then(async (message) => {
    if (!message) return false;
    if (!message.mediaPreview) await former;
    return send(message);
  });
  const ended: Promise<void> = prepared
    .then((message) => (message?.mediaPreview ? undefined : turn))
    .catch(() => undefined)
    .then(() => former)
    .then(() => {
      if (lastSends.get(timelineId) === ended) lastSends.delete(timelineId);
    });
  lastSends.set(timelineId, ended);
  pending.add(kid);
  try {
    return await turn;
  } finally {
    pending.delete(kid);
  }
}
