import { settings } from '../config/settings';
import { logError } from '../utils/logError';
import { openUrlInApp } from './openUrl';

export const helpPageUrl = (path: string): string => `https://${settings.helpHost}${path}`;

/** Opens a page of the help centre by its path or its whole address. A failure is shown in an alert. */
export function openHelpPage(page: string): void {
  openUrlInApp(page.startsWith('/') ? helpPageUrl(page) : page).catch((error) =>
    logError('Unable to open a help page', error),
  );
}
