import { logError } from '../utils/logError';
import { TransportError } from './links';
import { checkOwner, currentOwner } from './requestOwner';
import { isSince } from './serviceClock';

/** Whether a record at the service can be the new one, by its time of creation and its id. */
export type IsNew = (created: string | null | undefined, id?: unknown) => boolean;

interface Creation<Created> {
  /** Names the record in all attempts, such as an id of the form in which it was typed. */
  key: string;
  /** When an earlier attempt began, by the phone's clock, if its outcome is unknown since a restart. */
  attemptedAt?: number;
  /** Creates the record. If an earlier attempt turns out to have done so, it receives that record to update it. */
  create: (arrived?: Created) => Promise<Created>;
  /** The service's ids of the records that are on the phone: an equal one may have been created just before. */
  readKnown?: () => Promise<Iterable<unknown>>;
  /** Looks for the record at the service. */
  find: (isNew: IsNew) => Promise<Created | undefined>;
}

/** The attempts whose outcome is unknown, by account and key, and how to find out. */
const unresolved = new Map<string, { isNew: IsNew; findCreated: () => Promise<unknown> }>();

async function recognizeNew({
  attemptedAt,
  readKnown = async () => [],
}: Pick<Creation<unknown>, 'attemptedAt' | 'readKnown'>): Promise<IsNew> {
  const startedAt = attemptedAt ?? Date.now();
  const readIds = () =>
    readKnown().catch((error) => {
      logError('Unable to read which records are known', error);
      return [];
    });
  // Since an attempt before a restart the phone may have fetched the new record itself.
  const known = new Set(attemptedAt ? [] : await readIds());
  return (created, id) => isSince(created, startedAt) && !known.has(id);
}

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
export async function createOnce<Created>(creation: Creation<Created>): Promise<Created> {
  const { attemptedAt, create, find, key } = creation;
  const owner = currentOwner();
  const id = `${owner.account?.legacyId} ${key}`;
  const earlier = unresolved.get(id);
  const isNew = earlier?.isNew ?? (await recognizeNew(creation));
  const findCreated = () => find(isNew);
  const findEarlier = earlier?.findCreated ?? (attemptedAt ? findCreated : undefined);
  const arrived = (await findEarlier?.()) as Created | undefined;
  checkOwner(owner);
  let created: Created | undefined;
  try {
    created = await create(arrived);
  } catch (error) {
    if (!isOutcomeUnknown(error)) throw error;
    unresolved.set(id, { isNew, findCreated: async () => (await findCreated()) ?? arrived });
    checkOwner(owner);
    // A change of the record can be repeated, while the look-up wouldn't tell whether this one has arrived.
    if (arrived) throw error;
    created = await findCreated().catch(() => undefined);
    if (!created) throw error;
  }
  unresolved.delete(id);
  return created;
}
