import { useEffect, useRef } from 'react';
import { getState, subscribe, type RootState } from '../../state/access';

/** Runs the handler each time a value of the store turns into another one. The first value doesn't count. */
export function useStoreChange<Value>(
  selector: (state: RootState) => Value,
  onChange: (value: Value) => void,
): void {
  const handler = useRef(onChange);
  const select = useRef(selector);
  useEffect(() => {
    handler.current = onChange;
  });
  useEffect(() => {
    let last = select.current(getState());
    return subscribe(() => {
      const value = select.current(getState());
      if (value === last) return;
      last = value;
      handler.current(value);
    });
  }, []);
}
