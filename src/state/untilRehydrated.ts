import { getState, subscribe } from './access';

/** Resolves once the persisted slices are rehydrated. Earlier changes to them are overwritten. */
export const untilRehydrated = (): Promise<void> =>
  new Promise((resolve) => {
    const check = () => {
      if (!getState()._persist?.rehydrated) return;
      stop();
      resolve();
    };
    const stop = subscribe(check);
    check();
  });
