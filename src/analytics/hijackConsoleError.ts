import { reportCrash } from '../host/crashReporting';

/** Forwards the first argument of every console error to crash reporting. */
export function hijackConsoleError(): void {
  const print = console.error;
  console.error = (...entry: unknown[]) => {
    print(...entry);
    reportCrash(typeof entry[0] === 'string' ? new Error(entry[0]) : entry[0]);
  };
}
