type Handler = (error: unknown, isFatal: boolean) => void;

/** Uncaught errors are never fatal in a browser. */
export function onUncaughtError(handler: Handler): void {
  window.addEventListener('error', ({ error }) => handler(error, false));
  window.addEventListener('unhandledrejection', ({ reason }) => handler(reason, false));
}
