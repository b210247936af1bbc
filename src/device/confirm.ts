import { showAlert } from '../host/alert';
import { translate } from '../i18n/translate';

interface Question {
  title: string;
  message: string;
  confirmText?: string;
  cancelText?: string;
}

/** Asks before something is destroyed. The dialog closes only through one of its two buttons. */
export const confirm = ({
  title,
  message,
  confirmText = translate('delete'),
  cancelText = translate('cancel'),
}: Question): Promise<boolean> =>
  new Promise((resolve) =>
    showAlert(
      title,
      message,
      [
        { text: cancelText, style: 'cancel', onPress: () => resolve(false) },
        { text: confirmText, style: 'destructive', onPress: () => resolve(true) },
      ],
      { cancelable: false },
    ),
  );
