/** Pushes what a capability wrote on the device first. */
export type LocalDataSyncer = {
  intervals: { syncInterval: number };
  syncLocalData: () => unknown;
};

export type SyncerName = 'contacts' | 'tasks';

const syncers: Partial<Record<SyncerName, LocalDataSyncer>> = {};

/** The capabilities stand beside the sync engine and know it, not the other way round: they register themselves. */
export function registerLocalDataSyncer(name: SyncerName, syncer: LocalDataSyncer): void {
  syncers[name] = syncer;
}

export const getLocalDataSyncer = (name: SyncerName): LocalDataSyncer | undefined => syncers[name];
