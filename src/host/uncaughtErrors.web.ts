type Handler = (error: unknown, isFatal: boolean) => void;

/** A page goes on after an error that nobody caught: none is fatal. */
export function onUncaughtError(handler: Handler): void {
  window.addEventListener('error', ({ error }) => handler(error, false));
  window.addEventListener('unhandledrejection', ({ reason }) => handler(reason, false));
}
