import { checkOwner, currentOwner } from '../api/requestOwner';
import { toServiceTime } from '../api/serviceClock';
import { prepareToken } from '../api/tokens';
import { RESPONSE_TIMEOUT_MS } from '../api/VTGraphQL';
import { sleep } from '../utils/timing';
import localDatabase from './localDatabase';

/** What was sent of a new record, and when. */
export type PendingUpload = {
  sentAt: string;
  /** By the service's clock: no older record can be the one that was sent. */
  earliestArrival: string;
  fingerprint: string;
  /** Service ids of look-alike records, none of which can be the one that was sent. */
  otherIds?: number[];
  /** Absent while the request is in flight, and for good if the app is killed then. */
  hasEnded?: boolean;
};

/** By how much the service's clock may differ from what its last response told. */
const CLOCK_DIFFERENCE_MS = 24 * 60 * 60_000;

/** For how long a request that was sent then may still arrive. */
const remainingMsOf = (sentAt: string): number =>
  Math.min(Date.parse(sentAt) + RESPONSE_TIMEOUT_MS - Date.now(), RESPONSE_TIMEOUT_MS);

/**
 * Records the upload of a new record until its response is stored. If the response is lost, the service may have the
 * record anyway, and it must not be sent again. `fingerprint` compares content regardless of the service's
 * normalization.
 */
export const pendingUploadsFor = <Entry>(kind: string, fingerprint: (entry: Entry) => string) => {
  const prefix = `${kind}-upload-`;
  const keyOf = (key: string) => prefix + key;
  const updateKeyOf = (key: string) => `${kind}-update-${key}`;
  const running = new Set<string>();
  const read = (key: string): Promise<PendingUpload | undefined> =>
    localDatabase.localStorage.get(keyOf(key));
  const write = (key: string, entry: Entry, otherIds?: number[]): Promise<void> =>
    localDatabase.localStorage.set(keyOf(key), {
      sentAt: new Date().toISOString(),
      earliestArrival: new Date(toServiceTime(Date.now()) - CLOCK_DIFFERENCE_MS).toISOString(),
      fingerprint: fingerprint(entry),
      otherIds,
    });
  const change = async (key: string, changes: (note: PendingUpload) => Partial<PendingUpload>) => {
    const note = await read(key);
    if (note) await localDatabase.localStorage.set(keyOf(key), { ...note, ...changes(note) });
  };
  return {
    readAll: (): Promise<Map<string, PendingUpload>> => localDatabase.readEntries(prefix),
    read,
    write,

    /** Sends a new record. It is noted only once there is a token: a request that was never sent needs no lookup. */
    async send<Result>(
      key: string,
      entry: Entry,
      request: () => Promise<Result>,
      otherIds?: number[],
    ): Promise<Result> {
      const owner = currentOwner();
      await prepareToken();
      // Another account may have been opened meanwhile, which must not get the record.
      checkOwner(owner);
      await write(key, entry, otherIds);
      running.add(key);
      return request().finally(() => {
        running.delete(key);
        return change(key, () => ({ hasEnded: true }));
      });
    },

    /** Whether a response may still come. The request of a process that was killed gets none. */
    isRunning: (key: string): boolean => running.has(key),

    /**
     * The service's id of a record whose upload got no response. The request of a process that was killed may still be
     * in flight, so that `look` runs once more when its time is over.
     */
    async findServiceId(
      key: string,
      look: (note: PendingUpload) => Promise<number | null>,
    ): Promise<number | null> {
      const note = await read(key);
      if (!note) return null;
      const owner = currentOwner();
      const remainingMs = remainingMsOf(note.sentAt);
      const id = await look(note);
      if (id || note.hasEnded || remainingMs <= 0) return id;
      await sleep(remainingMs);
      checkOwner(owner);
      return look(note);
    },

    /** Sends a record that the service has. The time of the request stays if the app is killed meanwhile. */
    async sendUpdate<Result>(key: string, request: () => Promise<Result>): Promise<Result> {
      const owner = currentOwner();
      await localDatabase.localStorage.set(updateKeyOf(key), new Date().toISOString());
      checkOwner(owner);
      return request().finally(() => localDatabase.localStorage.remove(updateKeyOf(key)));
    },

    /**
     * Waits while an update by a process that was killed may still arrive, which would take back a newer one. Returns
     * whether there was any.
     */
    async untilUpdated(key: string): Promise<boolean> {
      const owner = currentOwner();
      const sentAt = await localDatabase.localStorage.get<string>(updateKeyOf(key));
      const remainingMs = sentAt ? remainingMsOf(sentAt) : 0;
      if (remainingMs <= 0) return false;
      await sleep(remainingMs);
      checkOwner(owner);
      return true;
    },

    /** Rules out one more id for an upload that is pending. */
    exclude: (key: string, id: number): Promise<void> =>
      change(key, ({ otherIds = [] }) => ({ otherIds: [...otherIds, id] })),

    remove: (key: string): Promise<void> =>
      localDatabase.setEntries({ [keyOf(key)]: undefined, [updateKeyOf(key)]: undefined }),
  };
};
