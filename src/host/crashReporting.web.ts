import { exposeControls } from './controls';
import type { CrashScope, CrashUser } from './crashReporting';

export type { CrashScope, CrashUser };

const KEPT = 100;

/** What a phone would have sent, for tests and people at the console. */
const reports: (CrashScope & { message: string })[] = [];
exposeControls('crashReporting', { reports });

export const startCrashReporting = (_dsn: string): void => {};

export function reportCrash(error: unknown, scope: CrashScope = {}): void {
  reports.push({ message: error instanceof Error ? error.message : String(error), ...scope });
  if (reports.length > KEPT) reports.shift();
}

/** Reports stay in the browser, so they need no user. */
export const setCrashUser = (_user: CrashUser): void => {};
