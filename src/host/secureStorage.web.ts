/*
 * Keeps pairs of a name and a secret in IndexedDB, encrypted with AES-GCM. The key lies in the
 * same object store as the entries, and `getKey` makes it on first use. Every database access goes
 * through `inStore`, which opens a connection for one request and closes it again, and which is
 * also where the failures set by `failNext` strike.
 */
import { exposeControls } from './controls';
import type { Credentials, EntryOptions } from './secureStorage';

export type { Credentials, EntryOptions };

const DEFAULT_SERVICE = 'default';
/**
 * The names of entries start with `credentials.`, so none can collide with this one.
 */
const KEY_NAME = 'key';
const STORE = 'entries';

type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

let failures = 0;

exposeControls('secureStorage', {
  /** Makes the next calls fail, as a key store occasionally does. */
  failNext: (times: number) => {
    // Counts database accesses, not calls of `secureStorage`: reading an existing entry takes two,
    // one for the entry and one for the key.
    failures = times;
  },
  listServices: async () =>
    (await inStore('readonly', (store) => store.getAllKeys())).filter((name) => name !== KEY_NAME),
});

function settled<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error ?? new Error('The secure storage failed'));
  });
}

async function inStore<T>(
  mode: IDBTransactionMode,
  ask: (store: IDBObjectStore) => IDBRequest<T>,
): Promise<T> {
  if (failures > 0) {
    failures -= 1;
    throw new Error('The secure storage was told to fail');
  }
  const opening = indexedDB.open('orva.secureStorage', 1);
  // Fires only while the database is being created, and before the request succeeds, so the store
  // exists by the time a transaction asks for it.
  opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
  const database = await settled(opening);
  try {
    return await settled(ask(database.transaction(STORE, mode).objectStore(STORE)));
  } finally {
    database.close();
  }
}

/** The key never leaves the browser: scripts can use it, but not read it. */
async function getKey(): Promise<CryptoKey> {
  const stored = (await inStore('readonly', (store) => store.get(KEY_NAME))) as CryptoKey | undefined;
  if (stored) return stored;
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  await inStore('readwrite', (store) => store.put(key, KEY_NAME));
  return key;
}

/** Stands in for the phone's key store: entries are encrypted before they are kept. */
export const secureStorage = {
  setGenericPassword: async (
    username: string,
    password: string,
    { service = DEFAULT_SERVICE }: EntryOptions = {},
  ): Promise<boolean> => {
    // AES-GCM must not meet the same IV twice under one key, so each write draws 12 new bytes and
    // stores them beside the data, where decryption finds them.
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = new TextEncoder().encode(JSON.stringify({ username, password }));
    const sealed: Sealed = {
      iv,
      data: await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getKey(), text),
    };
    await inStore('readwrite', (store) => store.put(sealed, `credentials.${service}`));
    return true;
  },

  getGenericPassword: async ({ service = DEFAULT_SERVICE }: EntryOptions = {}): Promise<
    Credentials | false
  > => {
    const sealed = (await inStore('readonly', (store) => store.get(`credentials.${service}`))) as
      Sealed | undefined;
    if (!sealed) return false;
    // Rejects if the data does not match the key; false is returned only for a missing entry.
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, await getKey(), sealed.data);
    return { ...(JSON.parse(new TextDecoder().decode(text)) as Omit<Credentials, 'service'>), service };
  },

  resetGenericPassword: async ({ service = DEFAULT_SERVICE }: EntryOptions = {}): Promise<boolean> => {
    // Deleting a missing entry succeeds too, so true does not mean that there was one.
    await inStore('readwrite', (store) => store.delete(`credentials.${service}`));
    return true;
  },
};
