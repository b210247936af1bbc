import { captureException, init, setUser, withScope } from '@sentry/react-native';

export interface CrashScope {
  level?: 'fatal' | 'error';
  /** Which handler caught it. */
  source?: string;
}

export interface CrashUser {
  id?: string;
  email?: string;
  extra?: Record<string, string>;
}

let isOn = false;

/** Disabled without a DSN. It also reports native crashes. */
export function startCrashReporting(dsn: string): void {
  if (!dsn) return;
  init({ dsn });
  isOn = true;
}

export function reportCrash(error: unknown, { level, source }: CrashScope = {}): void {
  if (!isOn) return;
  withScope((scope) => {
    if (level) scope.setLevel(level);
    if (source) scope.setTag('source', source);
    captureException(error);
  });
}

/** Attaches the user to later reports. */
export function setCrashUser(user: CrashUser): void {
  if (isOn) setUser(user);
}
