/*
 * Shows an alert as a system dialog. The chosen text finds its button again, so texts must differ
 * within one alert.
 */
import type { AlertButton } from './alert';
import { askInSystemDialog } from './systemDialog';

export type { AlertButton };

export function showAlert(title: string, message = '', buttons: AlertButton[] = [{ text: 'OK' }]): void {
  const choices = Object.fromEntries(buttons.map(({ text }) => [text, text]));
  void askInSystemDialog([title, message].filter(Boolean).join('\n\n'), choices).then((chosen) =>
    buttons.find(({ text }) => text === chosen)?.onPress?.(),
  );
}
