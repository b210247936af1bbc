import { secureStorage, type Credentials, type EntryOptions } from '../host/secureStorage';

/** Runs a function again at once when it fails, at most so many times more. */
export async function retry<T>(run: () => Promise<T>, retries: number): Promise<T> {
  try {
    return await run();
  } catch (error) {
    if (retries <= 0) throw error;
    return retry(run, retries - 1);
  }
}

const RETRIES = 2;
let previous: Promise<unknown> = Promise.resolve();

/** One after another: a write that began before a sign-out must not land after the sign-out's removal. */
function enqueueForRecord<T>(run: () => Promise<T>): Promise<T> {
  const result = previous.then(() => retry(run, RETRIES));
  previous = result.catch(() => undefined);
  return result;
}

/** The only way to the device's secure storage. */
export const KeychainService = {
  setGenericPassword: (username: string, password: string, options?: EntryOptions): Promise<boolean> =>
    enqueueForRecord(() => secureStorage.setGenericPassword(username, password, options)),
  getGenericPassword: (options?: EntryOptions): Promise<Credentials | false> =>
    enqueueForRecord(() => secureStorage.getGenericPassword(options)),
  resetGenericPassword: (options?: EntryOptions): Promise<boolean> =>
    enqueueForRecord(() => secureStorage.resetGenericPassword(options)),
};
