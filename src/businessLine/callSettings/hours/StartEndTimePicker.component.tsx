/*
 * Shows a start and an end time and lets the user change one of them at a time. A picked value
 * goes through `pickTime`, which keeps the start before the end, and then to `onChange`; the rows
 * keep showing the `times` prop until the parent passes new ones.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import DateTimePicker from '../../../components/inputs/DateTimePicker.component';
import ListItem from '../../../components/listItem/ListItem.component';
import { BottomSheetService } from '../../../components/overlays/BottomSheetService';
import { isIOS } from '../../../device/appInfo';
import { formatLayout } from '../../../formatting/dateLocales';
import { translate } from '../../../i18n/translate';
import { MINUTE_INTERVAL, pickTime, todayAt, type Times } from './businessHours';

const ROWS = [
  ['beginTime', 'start'],
  ['endTime', 'end'],
] as const;

/** Two rows that each open the time dialog, or on iOS a sheet whose picker reports every value at once. */
export function StartEndTimePicker({ times, onChange }: { times: Times; onChange: (times: Times) => void }) {
  // The field whose dialog is open. It stays null on iOS, where the sheet holds the picker.
  const [editing, setEditing] = useState<keyof Times | null>(null);

  const renderPicker = (field: keyof Times) => (
    <DateTimePicker
      minuteInterval={MINUTE_INTERVAL}
      mode="time"
      onValueChange={({ nativeEvent }, date) => {
        // Cleared for a dismissal as well as for a choice, or the dialog would remain rendered.
        setEditing(null);
        // An event without a timestamp counts as a dismissal and must not save the time.
        const isDismissed = nativeEvent.timestamp === undefined;
        if (!isDismissed) onChange(pickTime(times, field, dayjs(date).format('HH:mm')));
      }}
      selected={todayAt(times[field]).toDate()}
    />
  );
  const openPicker = (field: keyof Times) =>
    isIOS()
      ? BottomSheetService.showBottomSheet({
          dismissLabel: translate('done'),
          renderContent: () => renderPicker(field),
        })
      : setEditing(field);

  return (
    <>
      {ROWS.map(([field, title]) => (
        <ListItem
          description={formatLayout(todayAt(times[field]), 'h:mm a')}
          key={field}
          onPress={() => openPicker(field)}
          title={translate(title)}
        />
      ))}
      {editing && renderPicker(editing)}
    </>
  );
}
