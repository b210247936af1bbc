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
  return {
    readAll: (): Promise<Map<string, PendingUpload>> => localDatabase.readEntries(prefix),

    read: (key: string): Promise<PendingUpload | undefined> => localDatabase.localStorage.get(keyOf(key)),

    write: (key: string, entry: Entry, otherIds?: number[]): Promise<void> =>
      localDatabase.localStorage.set(keyOf(key), {
        sentAt: new Date().toISOString(),
        fingerprint: fingerprint(entry),
        otherIds,
      }),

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
