/*
 * Writes performance events to a local table, from which the performance saga uploads and deletes
 * them.
 */
import localDatabase from '../database/localDatabase';
import type { PerfEvent } from '../database/models/PerfEvent';
import { getState } from '../state/access';

const events = () => localDatabase.get<PerfEvent>('PerfEvents');

/** Stores an event until the next upload takes it. */
export async function createPerfEvent(data: Record<string, unknown>): Promise<void> {
  if (!data || Object.keys(data).length === 0) throw new Error('Invalid data provided');
  const now = new Date().toISOString();
  const { contacts, session } = getState();
  // These fields follow the spread, so they replace fields of the same name in data. Undefined
  // ones are left out of the JSON.
  const json = JSON.stringify({
    ...data,
    localCount: contacts.contacts?.length,
    tenantId: session.account?.legacyId,
    recordsEnabled: true,
  });
  // The database accepts a create only inside a write block.
  await localDatabase.write(async () => {
    await events().create((event) => {
      event.dateCreated = now;
      event.lastUpdated = now;
      event.isSynced = false;
      event.data = json;
    });
  }, 'createPerfEvent');
}
