import { useEffect, useState } from 'react';
import { getAppState, onAppState } from './appState';

const MINUTE_MS = 60_000;

/** The time, for a screen that stays open: renewed every minute, and when the app returns to the foreground. */
export function useCurrentTime(): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const renew = () => setNow(new Date());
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
  }, []);
  return now;
}
