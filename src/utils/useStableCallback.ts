import { useCallback, useLayoutEffect, useRef } from 'react';

/**
 * An event handler that keeps its identity and calls the latest `callback`, so that memoized rows don't render again.
 */
export function useStableCallback<Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(callback);
  useLayoutEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args) => latest.current(...args), []);
}
