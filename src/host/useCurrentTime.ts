import { useEffect, useState, useSyncExternalStore } from 'react';
import { getAppState, onAppState } from './appState';

const MINUTE_MS = 60_000;

/** Calls back every minute while the app is in the foreground, and when it returns there. */
function onNewTime(callback: () => void): () => void {
  const start = () => setInterval(callback, MINUTE_MS);
  let timer = getAppState() === 'active' ? start() : undefined;
  const stopListening = onAppState((state) => {
    clearInterval(timer);
    if (state !== 'active') return;
    callback();
    timer = start();
  });
  return () => {
    clearInterval(timer);
    stopListening();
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
