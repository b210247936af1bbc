/*
 * Identifies the browser like an installed app: the bundle id is fixed, and a random device id is
 * created on first request and kept until the storage is cleared.
 */
import { APPLICATION_ID } from '../config/applicationId';
import { randomUuid } from './digest';

const KEY = 'orva-device-id';

export const getBundleId = (): string => `${APPLICATION_ID}.dev`;

export async function getUniqueId(): Promise<string> {
  const stored = localStorage.getItem(KEY);
  if (stored) return stored;
  const created = randomUuid();
  localStorage.setItem(KEY, created);
  return created;
}
