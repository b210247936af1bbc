import { init, withScope, captureException } from '@sentry/react-native';

export interface CrashScope {
  level?: 'fatal' | 'error';
  /** Which handler caught it. */
  source?: string;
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
