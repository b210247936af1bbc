import { randomUuid } from './digest';

const KEY = 'orva-device-id';

export const getBundleId = (): string => 'com.orva.mobile.dev';

export async function getUniqueId(): Promise<string> {
  const stored = localStorage.getItem(KEY);
  if (stored) return stored;
  const created = randomUuid();
  localStorage.setItem(KEY, created);
  return created;
}
