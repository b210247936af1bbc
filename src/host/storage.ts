import AsyncStorage from '@react-native-async-storage/async-storage';

/** Key-value texts that survive a restart. Not for secrets: the device keeps them in clear. */
export const storage = {
  getItem: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  setItem: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  /** All of them or, after a failure or a kill, none. */
  setItems: (entries: [key: string, value: string][]): Promise<void> => AsyncStorage.multiSet(entries),
  removeItem: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
