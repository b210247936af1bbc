import { reportCrash } from '../host/crashReporting';
import { restartApp } from '../host/restart';
import { onUncaughtError } from '../host/uncaughtErrors';

const RESTART_DELAY_MS = 2000;

const tellsSomething = (error: unknown): boolean => {
  const { message, name } = (error ?? {}) as Partial<Error>;
  return Boolean(message || name);
};

/** After a fatal error is reported, the app restarts. */
function handleUncaughtError(error: unknown, isFatal: boolean): void {
  if (tellsSomething(error))
    reportCrash(error, { level: isFatal ? 'fatal' : 'error', source: 'js-interceptor' });
  if (isFatal) setTimeout(restartApp, RESTART_DELAY_MS);
}

export const installErrorHandlers = (): void => onUncaughtError(handleUncaughtError);
