import { checkOwner, currentOwner } from '../api/requestOwner';
import type { TimelineId } from './timelineTypes';

/** The client keys of the messages that are being sent or wait for their turn. */
const pending = new Set<string>();

/** Ends when all sends of the conversation so far have ended. */
const lastSends = new Map<TimelineId, Promise<unknown>>();

export const isSending = (kid: string): boolean => pending.has(kid);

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
