import { getState, subscribe } from './access';

/** Resolves once the stored slices are back. What is dispatched to them earlier is overwritten. */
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
