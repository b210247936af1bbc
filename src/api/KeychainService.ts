import { secureStorage, type Credentials, type EntryOptions } from '../host/secureStorage';
import { Mutex } from '../utils/Mutex';

/** Retries a function immediately, at most this many times. */
export async function retry<T>(run: () => Promise<T>, retries: number): Promise<T> {
  try {
    return await run();
  } catch (error) {
    if (retries <= 0) throw error;
    return retry(run, retries - 1);
  }
}

const RETRIES = 2;
const mutex = new Mutex();

/** Serialized, so that a write begun before a sign-out can't land after the sign-out's removal. */
const enqueue = <T>(run: () => Promise<T>): Promise<T> => mutex.run(() => retry(run, RETRIES));

/** The only way to the device's secure storage. */
export const KeychainService = {
  setGenericPassword: (username: string, password: string, options?: EntryOptions): Promise<boolean> =>
    enqueue(() => secureStorage.setGenericPassword(username, password, options)),
  getGenericPassword: (options?: EntryOptions): Promise<Credentials | false> =>
    enqueue(() => secureStorage.getGenericPassword(options)),
  resetGenericPassword: (options?: EntryOptions): Promise<boolean> =>
    enqueue(() => secureStorage.resetGenericPassword(options)),
};
