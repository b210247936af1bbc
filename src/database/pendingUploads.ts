import { checkOwner, currentOwner } from '../api/requestOwner';
import { prepareToken } from '../api/tokens';
import { ANSWER_LIMIT_MS } from '../api/VTGraphQL';
import { sleep } from '../utils/timing';
import localDatabase from './localDatabase';

/** What was sent of a new record, and when. */
export type PendingUpload = {
  sentAt: string;
  fingerprint: string;
  /** Service ids of look-alike records, none of which can be the one that was sent. */
  otherIds?: number[];
};

/** By how much the clocks of the phone and the service may differ. */
const CLOCK_DIFFERENCE_MS = 24 * 60 * 60_000;

/**
 * Records the upload of a new record until its response is stored. If the response is lost, the service may have the
 * record anyway, and it must not be sent again. `fingerprint` compares content regardless of the service's
 * normalization.
 */
export const pendingUploadsFor = <Entry>(kind: string, fingerprint: (entry: Entry) => string) => {
  const prefix = `${kind}-upload-`;
  const keyOf = (key: string) => prefix + key;
  /** What this process has sent. These requests have ended before the next one for the same record starts. */
  const sentSinceStart = new Set<string>();
  const read = (key: string): Promise<PendingUpload | undefined> =>
    localDatabase.localStorage.get(keyOf(key));
  const write = (key: string, entry: Entry, otherIds?: number[]): Promise<void> =>
    localDatabase.localStorage.set(keyOf(key), {
      sentAt: new Date().toISOString(),
      fingerprint: fingerprint(entry),
      otherIds,
    });
  return {
    readAll: (): Promise<Map<string, PendingUpload>> => localDatabase.readEntries(prefix),
    read,
    write,

    /** Goes right before the request, which leaves once there is a token. What never left needs no looking for. */
    async begin(key: string, entry: Entry, otherIds?: number[]): Promise<void> {
      await prepareToken();
      sentSinceStart.add(key);
      await write(key, entry, otherIds);
    },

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
      const remainingMs = Date.parse(note.sentAt) + ANSWER_LIMIT_MS - Date.now();
      const id = await look(note);
      if (id || sentSinceStart.has(key) || remainingMs <= 0) return id;
      await sleep(Math.min(remainingMs, ANSWER_LIMIT_MS));
      checkOwner(owner);
      return look(note);
    },

    /** Rules out one more id for an upload that is pending. */
    async exclude(key: string, id: number): Promise<void> {
      const note = await localDatabase.localStorage.get<PendingUpload>(keyOf(key));
      if (note)
        await localDatabase.localStorage.set(keyOf(key), {
          ...note,
          otherIds: [...(note.otherIds ?? []), id],
        });
    },

    remove: (key: string): Promise<void> => localDatabase.localStorage.remove(keyOf(key)),
  };
};

/** The earliest time, by the service's clock, at which the pending upload can have arrived. */
export const earliestArrival = ({ sentAt }: PendingUpload): string =>
  new Date(Date.parse(sentAt) - CLOCK_DIFFERENCE_MS).toISOString();
