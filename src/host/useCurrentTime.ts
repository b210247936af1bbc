import { useEffect, useState, useSyncExternalStore } from 'react';
import { getAppState, onAppState } from './appState';

const MINUTE_MS = 60_000;

const callbacks = new Set<() => void>();
let stopClock: (() => void) | null = null;

function startClock(): () => void {
  const renew = () => callbacks.forEach((callback) => callback());
  const start = () => setInterval(renew, MINUTE_MS);
  let timer = getAppState() === 'active' ? start() : undefined;
  const stopListening = onAppState((state) => {
    clearInterval(timer);
    if (state !== 'active') return;
    renew();
    timer = start();
  });
  return () => {
    clearInterval(timer);
    stopListening();
  };
}

/**
 * Calls back every minute while the app is in the foreground, and when it returns there. All share one timer, since a
 * list has a date in each row.
 */
function onNewTime(callback: () => void): () => void {
  callbacks.add(callback);
  stopClock ??= startClock();
  return () => {
    callbacks.delete(callback);
    if (callbacks.size > 0) return;
    stopClock?.();
    stopClock = null;
  };
}

/** The time, for a screen that stays open: renewed every minute, and when the app returns to the foreground. */
export function useCurrentTime(): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => onNewTime(() => setNow(new Date())), []);
  return now;
}

const startOfToday = (): number => new Date().setHours(0, 0, 0, 0);

/** The start of today, for a text such as "Yesterday": it renders the component again when a new day begins. */
export const useToday = (): number => useSyncExternalStore(onNewTime, startOfToday);
