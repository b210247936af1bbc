type Handler = (error: unknown, isFatal: boolean) => void;

interface ErrorUtils {
  setGlobalHandler: (handler: (error: unknown, isFatal?: boolean) => void) => void;
}

/** Takes over script errors that nobody caught. Development builds keep the host's own error screen. */
export function onUncaughtError(handler: Handler): void {
  if (__DEV__) return;
  const { ErrorUtils: utils } = globalThis as unknown as { ErrorUtils: ErrorUtils };
  utils.setGlobalHandler((error, isFatal = false) => handler(error, isFatal));
}
