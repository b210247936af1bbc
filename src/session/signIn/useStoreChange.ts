import { useEffect, useRef } from 'react';
import { getState, subscribe, type RootState } from '../../state/access';

/** Runs the handler whenever a store value changes, but not for its initial value. */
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
