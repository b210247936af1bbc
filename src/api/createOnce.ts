import { TransportError } from './links';
import { checkOwner, currentOwner } from './requestOwner';
import { isSince } from './serviceClock';

interface Creation<Created> {
  /** Names the record through all tries, such as an id of the form in which it was typed. */
  key: string;
  /** Creates the record. If an earlier try turns out to have done so, it receives that record to update it. */
  create: (arrived?: Created) => Promise<Created>;
  /** Looks for the record at the service. `isNew` tells whether a time of creation fits. */
  find: (isNew: (created: string | null | undefined) => boolean) => Promise<Created | undefined>;
}

/** The tries whose outcome is unknown, by the key of the creation, and how to find out. */
const unresolved = new Map<string, { startedAt: number; look: () => Promise<unknown> }>();

/** Whether the service may have done what was asked: it has not refused, but there was no usable response. */
function isOutcomeUnknown(error: unknown): boolean {
  if (!(error instanceof TransportError)) return false;
  const { statusCode = 0 } = error.networkError;
  return statusCode < 400 || statusCode >= 500;
}

/**
 * Creates a record at a service that takes no key against repeated requests. If the response is lost, it looks for
 * the record before it reports a failure. If that fails too, the next try with the same key looks first.
 */
export async function createOnce<Created>({ key, create, find }: Creation<Created>): Promise<Created> {
  const owner = currentOwner();
  const earlier = unresolved.get(key);
  const arrived = (await earlier?.look()) as Created | undefined;
  const startedAt = earlier?.startedAt ?? Date.now();
  const look = () => find((created) => isSince(created, startedAt));
  let created: Created | undefined;
  try {
    created = await create(arrived);
  } catch (error) {
    if (!isOutcomeUnknown(error)) throw error;
    unresolved.set(key, { startedAt, look: async () => (await look()) ?? arrived });
    checkOwner(owner);
    created = await look().catch(() => undefined);
    if (!created) throw error;
  }
  unresolved.delete(key);
  return created;
}
