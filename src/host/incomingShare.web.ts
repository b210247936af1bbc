import { exposeControls } from './controls';
import { takeLaunchParameter } from './launchParameter';

const listeners = new Set<() => void>();
let waiting = takeLaunchParameter('share');

exposeControls('incomingShare', {
  /** Shares a text with the running app. `?share=TEXT` stands for a share that launched it. */
  send: (text: string) => {
    waiting = text;
    listeners.forEach((listener) => listener());
  },
});

export function takeSharedText(): string | null {
  const text = waiting;
  waiting = null;
  return text;
}

export function onShareReceived(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
