import { checkOwner, currentOwner } from '../api/requestOwner';
import { RESPONSE_TIMEOUT_MS } from '../api/VTGraphQL';
import { storedEntries } from '../database/storedEntries';
import { logError } from '../utils/logError';
import type { TimelineId } from './timelineTypes';

/** The client keys of the messages that are being sent or wait for their turn. */
const pending = new Set<string>();

/** Ends when all sends of the conversation so far have ended. */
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

interface Send<Prepared> {
  timelineId: TimelineId;
  kid: string;
  /** Runs at once, so that the message is shown while it waits. Nothing is sent if it gives nothing. */
  prepare: () => Promise<Prepared | null>;
  send: (prepared: Prepared) => Promise<boolean>;
}

/**
 * Sends one message at a time in each conversation, so that they arrive in the order in which they were written. One
 * whose turn comes after a sign-out or a change of account is not sent.
 */
export async function sendInTurn<Prepared>({
  timelineId,
  kid,
  prepare,
  send,
}: Send<Prepared>): Promise<boolean> {
  const owner = currentOwner();
  const former = lastSends.get(timelineId);
  const turn = Promise.all([prepare(), former]).then(([prepared]) => {
    if (prepared === null) return false;
    checkOwner(owner);
    return send(prepared);
  });
  const ended = turn.catch(() => undefined).then(() => former);
  lastSends.set(timelineId, ended);
  pending.add(kid);
  try {
    return await turn;
  } finally {
    pending.delete(kid);
    if (lastSends.get(timelineId) === ended) lastSends.delete(timelineId);
  }
}
