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

/** Without an address the client stays off. It also reports what ends the native side of the app. */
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

/** Whose app the reports that follow come from. */
export function setCrashUser(user: CrashUser): void {
  if (isOn) setUser(user);
}
