import { useCallback, useRef, useSyncExternalStore } from 'react';
import type { Dispatch } from 'redux';
import { connectedStore, getState, subscribe, type RootState } from './access';

/** A value of the store, kept current. The selector must return a stored value or a primitive, not a new object. */
export const useAppSelector = <Value>(selector: (state: RootState) => Value): Value =>
  useSyncExternalStore(subscribe, () => selector(getState()));

/**
 * Makes a hook from a selector that is shared or builds a new value. The hook keeps the arguments of its first render
 * for as long as the component is mounted.
 */
export function createHookFromSelector<Args extends unknown[], Value>(
  selector: (state: RootState, ...args: Args) => Value,
): (...args: Args) => Value {
  return function useSelectorValue(...args) {
    const first = useRef(args);
    const last = useRef<{ state: RootState; value: Value } | null>(null);
    // Memoized per state, because a selector may build a new list on every call.
    const read = useCallback(() => {
      const state = getState();
      if (last.current?.state !== state) last.current = { state, value: selector(state, ...first.current) };
      return last.current.value;
    }, []);
    return useSyncExternalStore(subscribe, read);
  };
}

/** The store's own dispatch, without a look-up in the component tree. */
export const useDispatch = (): Dispatch => connectedStore().dispatch;
