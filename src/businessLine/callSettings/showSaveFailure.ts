import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import type { NodeAt } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';

type Failure = keyof NodeAt<'settingsBusinessLine.failures'>;

/** Most settings are sent after their screen has closed, so a failure is reported in a snackbar. */
export function showSaveFailure(failure: Failure): void {
  SnackbarUtil.showSnackbar(
    translate(`settingsBusinessLine.failures.${failure}`),
    undefined,
    undefined,
    'long',
  );
}
