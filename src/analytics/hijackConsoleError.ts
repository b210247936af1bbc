import { reportCrash } from '../host/crashReporting';

/** From now on every entry of the error log also reaches crash reporting, by its first argument. */
export function hijackConsoleError(): void {
  const print = console.error;
  console.error = (...entry: unknown[]) => {
    print(...entry);
    reportCrash(typeof entry[0] === 'string' ? new Error(entry[0]) : entry[0]);
  };
}
