import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { translate } from '../i18n/translate';

/** Reports a failed request in a snackbar whose button tries it again, once. */
export function offerRetry(message: string, retry: () => unknown): void {
  let isTaken = false;
  const retryOnce = () => {
    if (!isTaken) retry();
    isTaken = true;
  };
  SnackbarUtil.showSnackbar(message, retryOnce, undefined, 'long', translate('conversationScreen.resend'));
}
