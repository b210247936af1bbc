/*
 * Asks for a date or time in a modal dialog with a native input, and reports the answer through
 * `onChange`. `MODES` holds what differs between the two: the title, the input's text format and
 * how the parsed numbers go back into a date. The outcome is decided when the dialog closes,
 * whichever way that happens.
 */
import dayjs from 'dayjs';
import type { DateTimeDialog } from './dateTimeDialog';
import { CARD, CHOICE, makeDialog } from './systemDialog';

export type { DateTimeDialog, DateTimeEvent } from './dateTimeDialog';

const FIELD =
  'display:block;box-sizing:border-box;width:100%;height:48px;margin:16px 0;font:inherit;text-align:center';

const MODES = {
  date: {
    title: 'Select date',
    format: 'YYYY-MM-DD',
    // `Date` counts months from 0, so "03" becomes 2. The time of day stays that of the original
    // value.
    apply: (date: Date, [year, month, day]: number[]) => date.setFullYear(year, month - 1, day),
  },
  time: {
    title: 'Select time',
    format: 'HH:mm',
    apply: (date: Date, [hours, minutes]: number[]) => date.setHours(hours, minutes, 0, 0),
  },
};

function startAt({ mode, value, minuteInterval = 1 }: DateTimeDialog): string {
  const start = new Date(value);
  // Rounds down to a time on offer, as the input's step check would refuse others: with an
  // interval of 15, 10:44 becomes 10:30.
  start.setMinutes(Math.floor(start.getMinutes() / minuteInterval) * minuteInterval);
  return dayjs(start).format(MODES[mode].format);
}

/** Emulates the phone's dialogs with the browser's own inputs. */
export function openDateTimeDialog(request: DateTimeDialog): () => void {
  const { mode, value, minuteInterval = 1, onChange } = request;
  const { title, apply } = MODES[mode];
  const dialog = makeDialog(title);
  const form = dialog.appendChild(document.createElement('form'));
  form.method = 'dialog';
  form.style.cssText = CARD;
  form.append(title);

  const field = form.appendChild(document.createElement('input'));
  field.type = mode;
  field.required = true;
  // The step of a time input is in seconds, so 15 minutes become "900".
  field.step = mode === 'time' ? String(minuteInterval * 60) : '';
  field.value = startAt(request);
  field.style.cssText = FIELD;
  field.setAttribute('aria-label', title);

  for (const [answer, text] of Object.entries({ set: 'OK', dismissed: 'Cancel' })) {
    const button = form.appendChild(document.createElement('button'));
    button.style.cssText = CHOICE;
    button.value = answer;
    button.textContent = text;
    // Cancel must work even when the required field has been emptied.
    button.formNoValidate = answer !== 'set';
  }

  dialog.onclose = () => {
    dialog.remove();
    if (dialog.returnValue !== 'set') {
      onChange({ nativeEvent: {} }, value);
      return;
    }
    // Works on a copy, so the caller's `value` stays unchanged. "09:30" is split into 9 and 30.
    const date = new Date(value);
    apply(date, field.value.split(/[-:]/).map(Number));
    onChange({ nativeEvent: { timestamp: date.getTime() } }, date);
  };
  document.body.append(dialog);
  dialog.showModal();
  return () => {
    // Detached first, so that closing from the caller's side reports nothing.
    dialog.onclose = null;
    dialog.remove();
  };
}
