import { APPLICATION_ID } from '../config/applicationId';
import { showAlert } from '../host/alert';
import * as host from '../host/linking';
import { translate } from '../i18n/translate';
import { isIOS } from './appInfo';

/** Opens a URL outside the app. On failure it shows an alert and rejects once that is dismissed. */
export async function openUrl(url: string): Promise<void> {
  try {
    await host.openUrl(url);
  } catch {
    await new Promise<void>((resolve) =>
      showAlert(
        translate('linkUtil.errorTitle'),
        translate('linkUtil.errorDescription'),
        [{ text: translate('ok'), onPress: resolve }],
        { cancelable: false },
      ),
    );
    // The host's own error may quote the address, and with it a token.
    throw new Error(translate('linkUtil.errorDescription'));
  }
}

/** There is no in-app browser on Android, so the URL opens outside the app. */
export const openUrlInApp = openUrl;

/** Searches the device's map app for a text that is already percent-encoded. A failure shows no alert. */
export const openMap = (query: string): Promise<void> =>
  host.openUrl(`${isIOS() ? 'maps' : 'geo'}:0,0?q=${query}`);

const STORE_PAGE = `market://details?id=${APPLICATION_ID}`;

/** Opens the app's store page. A failure shows an alert. */
export function openAppStore(): void {
  openUrl(STORE_PAGE).catch(() => undefined);
}
