import { useEffect, useEffectEvent, useState } from 'react';

/** Calls the latest `callback` once after the delay. A null delay cancels it, another one restarts it. */
export function useTimeout(callback: () => void, delayMs: number | null): void {
  const fire = useEffectEvent(callback);
  useEffect(() => {
    if (delayMs === null) return;
    const timer = setTimeout(() => fire(), delayMs);
    return () => clearTimeout(timer);
  }, [delayMs]);
}

/** Calls the latest `callback` repeatedly. A null interval stops it. */
export function useInterval(callback: () => void, intervalMs: number | null): void {
  const fire = useEffectEvent(callback);
  useEffect(() => {
    if (intervalMs === null) return;
    const timer = setInterval(() => fire(), intervalMs);
    return () => clearInterval(timer);
  }, [intervalMs]);
}

/** True once the component has been mounted for that long. */
export function useHasElapsed(durationMs: number): boolean {
  const [hasElapsed, setHasElapsed] = useState(false);
  useTimeout(() => setHasElapsed(true), durationMs);
  return hasElapsed;
}
