/** Pushes what a capability wrote on the device first. */
export type LocalDataSyncer = {
  intervals: { syncInterval: number };
  syncLocalData: () => unknown;
};

export type SyncerName = 'contacts' | 'tasks';

const syncers: Partial<Record<SyncerName, LocalDataSyncer>> = {};

/**
 * The capabilities stand beside the sync engine, and it imports none of them. The shell names them before the first
 * push: a module that only registered itself would not have run by then.
 */
export function registerLocalDataSyncer(name: SyncerName, syncer: LocalDataSyncer): void {
  syncers[name] = syncer;
}

export const getLocalDataSyncer = (name: SyncerName): LocalDataSyncer | undefined => syncers[name];
