import { reloadAppAsync } from 'expo';

/** Loads and starts the app's scripts afresh. */
export const restartApp = (): void => {
  void reloadAppAsync();
};
