import { useCallback, useRef, useSyncExternalStore } from 'react';
import type { Dispatch } from 'redux';
import { connectedStore, getState, subscribe, type RootState } from './access';

/** A value of the store, kept current. The selector must return a stored value or a primitive, not a new object. */
export const useAppSelector = <Value>(selector: (state: RootState) => Value): Value =>
  useSyncExternalStore(subscribe, () => selector(getState()));

/**
 * For selectors that several folders share, or that build a value. Makes a hook that keeps a selector's value current while the component is mounted. The arguments of the
 * first draw count for the component's whole life.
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
