import { getState, subscribe, type RootState } from './access';

/** Resolves once the store meets the condition. */
export const untilState = (isMet: (state: RootState) => unknown): Promise<void> =>
  new Promise((resolve) => {
    const check = () => {
      if (!isMet(getState())) return;
      stop();
      resolve();
    };
    const stop = subscribe(check);
    check();
  });

/** Resolves once the persisted slices are rehydrated. Earlier changes to them are overwritten. */
export const untilRehydrated = (): Promise<void> => untilState(({ _persist }) => _persist?.rehydrated);
