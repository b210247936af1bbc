const listeners: (() => void)[] = [];

function onKeyDown({ key }: KeyboardEvent): void {
  // An open system dialog has the keys.
  if (key === 'Escape' && !document.querySelector('dialog[open]')) listeners.at(-1)?.();
}

/** Escape is the browser's back key. */
export function takeBackKey(listener: () => void): () => void {
  listeners.push(listener);
  // In the capture phase, because text fields stop their key events.
  document.addEventListener('keydown', onKeyDown, true);
  return () => void listeners.splice(listeners.lastIndexOf(listener), 1);
}
