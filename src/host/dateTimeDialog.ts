import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { logError } from '../utils/logError';

/** Without a timestamp the dialog was dismissed. */
export type DateTimeEvent = { nativeEvent: { timestamp?: number } };

export type DateTimeDialog = {
  mode: 'date' | 'time';
  value: Date;
  /** Minutes between the times on offer. */
  minuteInterval?: 1 | 2 | 3 | 4 | 5 | 6 | 10 | 12 | 15 | 20 | 30;
  onChange: (event: DateTimeEvent, date: Date) => void;
};

/** Opens the system's date or time dialog. The returned function closes it without a result. */
export function openDateTimeDialog({ mode, value, minuteInterval, onChange }: DateTimeDialog): () => void {
  let isWanted = true;
  const report = (event: DateTimeEvent, date: Date) => {
    if (isWanted) onChange(event, date);
    isWanted = false;
  };
  DateTimePickerAndroid.open({
    mode,
    value,
    minuteInterval,
    display: 'default',
    onValueChange: report,
    onDismiss: () => report({ nativeEvent: {} }, value),
    onError: (error) => {
      logError('openDateTimeDialog', error);
      report({ nativeEvent: {} }, value);
    },
  });
  return () => {
    if (isWanted) void DateTimePickerAndroid.dismiss(mode);
    isWanted = false;
  };
}
