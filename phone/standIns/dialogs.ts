/*
 * Keeps the open alert and the open picker in memory instead of drawing them, so that a test can
 * read and answer them. The app opens them through the registered modules; the returned controls
 * then call the app's callback or settle its promise. There is one slot for an alert and one
 * shared by all four pickers.
 */
import type { Android } from '../runtime/Android.ts';

const BUTTON_KEYS = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };

type Alert = { title: string; message: string } & Partial<Record<keyof typeof BUTTON_KEYS, string>>;
type OnAction = (action: string, key?: number) => void;

/** The system's alerts and its date and time pickers. */
export function installDialogs({ modules }: Android) {
  let alert: { content: Alert; onAction: OnAction } | null = null;
  let closePicker: ((result: object) => void) | null = null;

  modules.turbo('DialogManagerAndroid', {
    getConstants: () => ({ ...BUTTON_KEYS, buttonClicked: 'buttonClicked', dismissed: 'dismissed' }),
    showAlert(content: Alert, _onError: unknown, onAction: OnAction) {
      alert = { content, onAction };
    },
  });

  function answerPicker(result: object): void {
    // Does nothing when no picker is open, so a late dismissal is harmless.
    closePicker?.(result);
    closePicker = null;
  }
  const dismissPicker = () => answerPicker({ action: 'dismissedAction' });
  for (const name of ['RNCDatePicker', 'RNCTimePicker', 'RNCMaterialDatePicker', 'RNCMaterialTimePicker'])
    modules.turbo(name, {
      open: () => new Promise((resolve) => (closePicker = resolve)),
      dismiss: dismissPicker,
    });

  return {
    /** The title, message and button texts of the open alert. */
    get alertTexts(): string[] {
      // The content can also hold values that aren't text, such as flags; these and empty texts
      // are left out.
      return Object.values(alert?.content ?? {}).filter((text) => typeof text === 'string' && text !== '');
    },
    /** Returns false when no open alert has such a button. */
    pressAlertButton(text: string): boolean {
      // Finds the button by its label: if `buttonNegative` is "Cancel", pressing "Cancel" reports
      // key -2.
      const button = Object.entries(BUTTON_KEYS).find(
        ([name]) => alert?.content[name as keyof Alert] === text,
      );
      if (!alert || !button) return false;
      alert.onAction('buttonClicked', button[1]);
      alert = null;
      return true;
    },
    get isPickerOpen() {
      return closePicker !== null;
    },
    // The offset is in minutes east of UTC, the opposite sign of `getTimezoneOffset`: at UTC+2
    // that gives -120, so 120 is sent.
    pick: (date: Date) =>
      answerPicker({
        action: 'dateSetAction',
        timestamp: date.getTime(),
        utcOffset: -date.getTimezoneOffset(),
      }),
    dismissPicker,
  };
}
