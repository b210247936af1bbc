import { useRef } from 'react';
import { logError } from './logError';

/**
 * Guards a Save against a double tap: calls are ignored while `action` runs and after it has succeeded. If it
 * resolves to false or rejects, the user can try again.
 */
export function useRunOnce<Args extends unknown[]>(
  action: (...args: Args) => Promise<boolean>,
): (...args: Args) => Promise<void> {
  const isTaken = useRef(false);
  return async (...args) => {
    if (isTaken.current) return;
    isTaken.current = true;
    isTaken.current = await action(...args).catch((error) => {
      logError('A guarded action failed', error);
      return false;
    });
  };
}
