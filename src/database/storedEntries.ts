import { Mutex } from '../utils/Mutex';
import localDatabase from './localDatabase';

/** Small entries by id that survive a restart, and that a change of account removes. */
export function storedEntries<Entry>(name: string) {
  const mutex = new Mutex();
  const read = async (): Promise<Record<string, Entry>> => (await localDatabase.localStorage.get(name)) ?? {};
  return {
    read,
    set: (id: string, entry: Entry): Promise<void> =>
      mutex.run(async () => localDatabase.localStorage.set(name, { ...(await read()), [id]: entry })),
    /** Resolves with the entry, or with undefined if another call has removed it or it is not the one that is meant. */
    remove: (id: string, isMeant: (entry: Entry) => boolean = () => true): Promise<Entry | undefined> =>
      mutex.run(async () => {
        const { [id]: removed, ...others }: Record<string, Entry | undefined> = await read();
        if (!removed || !isMeant(removed)) return undefined;
        await localDatabase.localStorage.set(name, others);
        return removed;
      }),
  };
}
