import dayjs from 'dayjs';
import { useState } from 'react';
import DateTimePicker from '../../../components/inputs/DateTimePicker.component';
import ListItem from '../../../components/listItem/ListItem.component';
import { formatLayout } from '../../../formatting/dateLocales';
import { translate } from '../../../i18n/translate';
import { MINUTE_INTERVAL, pickTime, todayAt, type Times } from './businessHours';

const ROWS = [
  ['beginTime', 'start'],
  ['endTime', 'end'],
] as const;

/** Two rows that each open the time dialog. */
export function StartEndTimePicker({ times, onChange }: { times: Times; onChange: (times: Times) => void }) {
  const [editing, setEditing] = useState<keyof Times | null>(null);
  return (
    <>
      {ROWS.map(([field, title]) => (
        <ListItem
          description={formatLayout(todayAt(times[field]), 'h:mm a')}
          key={field}
          onPress={() => setEditing(field)}
          title={translate(title)}
        />
      ))}
      {editing && (
        <DateTimePicker
          minuteInterval={MINUTE_INTERVAL}
          mode="time"
          onValueChange={({ nativeEvent }, date) => {
            setEditing(null);
            const isDismissed = nativeEvent.timestamp === undefined;
            if (!isDismissed) onChange(pickTime(times, editing, dayjs(date).format('HH:mm')));
          }}
          selected={todayAt(times[editing]).toDate()}
        />
      )}
    </>
  );
}
