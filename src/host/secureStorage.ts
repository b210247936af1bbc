import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

export type Credentials = { username: string; password: string; service: string };

/** Names the entry; without a service it is the default one. */
export type EntryOptions = { service?: string };

const DEFAULT_SERVICE = 'default';
const keyOf = (service: string): string => `credentials.${service}`;

/** Pairs of a name and a secret, encrypted by the phone's key store. */
export const secureStorage = {
  setGenericPassword: async (
    username: string,
    password: string,
    { service = DEFAULT_SERVICE }: EntryOptions = {},
  ): Promise<boolean> => {
    await setItemAsync(keyOf(service), JSON.stringify({ username, password }));
    return true;
  },

  getGenericPassword: async ({ service = DEFAULT_SERVICE }: EntryOptions = {}): Promise<
    Credentials | false
  > => {
    const entry = await getItemAsync(keyOf(service));
    return entry === null ? false : { ...(JSON.parse(entry) as Omit<Credentials, 'service'>), service };
  },

  resetGenericPassword: async ({ service = DEFAULT_SERVICE }: EntryOptions = {}): Promise<boolean> => {
    await deleteItemAsync(keyOf(service));
    return true;
  },
};
