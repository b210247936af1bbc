import { TransportError } from './links';
import { checkOwner, currentOwner } from './requestOwner';
import { isSince } from './serviceClock';

interface Creation<Created> {
  /** Names the record in all attempts, such as an id of the form in which it was typed. */
  key: string;
  /** When an earlier attempt began, by the phone's clock, if its outcome is unknown since a restart. */
  attemptedAt?: number;
  /** Creates the record. If an earlier attempt turns out to have done so, it receives that record to update it. */
  create: (arrived?: Created) => Promise<Created>;
  /** Looks for the record at the service. `isNew` tells whether a time of creation fits. */
  find: (isNew: (created: string | null | undefined) => boolean) => Promise<Created | undefined>;
}

/** The attempts whose outcome is unknown, by account and key, and how to find out. */
const unresolved = new Map<string, { startedAt: number; findCreated: () => Promise<unknown> }>();

/** Whether the service may have done what was asked: it has not refused, but there was no usable response. */
export function isOutcomeUnknown(error: unknown): boolean {
  if (!(error instanceof TransportError)) return false;
  const { statusCode = 0 } = error.networkError;
  return statusCode < 400 || statusCode >= 500;
}

/**
 * Creates a record at a service without idempotency keys. If the response is lost, it looks for the record before it
 * reports a failure. If that fails too, the next attempt with the same key looks first.
 */
export async function createOnce<Created>({
  key,
  attemptedAt,
  create,
  find,
}: Creation<Created>): Promise<Created> {
  const owner = currentOwner();
  const id = `${owner.account?.legacyId} ${key}`;
  const earlier = unresolved.get(id);
  const startedAt = earlier?.startedAt ?? attemptedAt ?? Date.now();
  const findCreated = () => find((created) => isSince(created, startedAt));
  const findEarlier = earlier?.findCreated ?? (attemptedAt ? findCreated : undefined);
  const arrived = (await findEarlier?.()) as Created | undefined;
  let created: Created | undefined;
  try {
    created = await create(arrived);
  } catch (error) {
    if (!isOutcomeUnknown(error)) throw error;
    unresolved.set(id, { startedAt, findCreated: async () => (await findCreated()) ?? arrived });
    checkOwner(owner);
    created = await findCreated().catch(() => undefined);
    if (!created) throw error;
  }
  unresolved.delete(id);
  return created;
}
