const WAIT_MS = 1000;
const MOST_WAITING = 500;

export interface EventSink {
  send(entry: object): void;
}

/**
 * Batches entries for a moment and posts them as one list. Disabled without a URL. Failed batches are dropped
 * silently.
 */
export function createEventSink(url: string, headers: Record<string, string> = {}): EventSink {
  let waiting: object[] = [];

  function flush(): void {
    const entries = waiting;
    waiting = [];
    fetch(url, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...headers },
      body: JSON.stringify(entries),
    }).catch(() => undefined);
  }

  return {
    send(entry) {
      if (!url || waiting.length >= MOST_WAITING) return;
      if (waiting.length === 0) setTimeout(flush, WAIT_MS);
      waiting.push(entry);
    },
  };
}
