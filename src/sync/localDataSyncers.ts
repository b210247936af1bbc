/** Pushes what a capability wrote on the device first. */
export type LocalDataSyncer = {
  intervals: { syncInterval: number };
  syncLocalData: () => unknown;
};

export type SyncerName = 'contacts' | 'tasks';

const syncers: Partial<Record<SyncerName, LocalDataSyncer>> = {};

/**
 * The sync engine imports no capability. The shell registers them before the first push, because a lazily loaded
 * module couldn't register itself in time.
 */
export function registerLocalDataSyncer(name: SyncerName, syncer: LocalDataSyncer): void {
  syncers[name] = syncer;
}

export const getLocalDataSyncer = (name: SyncerName): LocalDataSyncer | undefined => syncers[name];
