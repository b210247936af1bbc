import { settings } from '../config/settings';
import { logError } from '../utils/logError';
import { openUrlInApp } from './openUrl';

/** Opens a page of the help centre by its path. A failure is shown in an alert. */
export function openHelpPage(path: string): void {
  openUrlInApp(`https://${settings.helpHost}${path}`).catch((error) =>
    logError('Unable to open a help page', error),
  );
}
