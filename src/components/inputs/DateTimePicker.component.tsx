import { useEffect, useEffectEvent } from 'react';
import { openDateTimeDialog, type DateTimeDialog, type DateTimeEvent } from '../../host/dateTimeDialog';

export const DateMode = { DATE: 'date', TIME: 'time', DATE_TIME: 'datetime' } as const;

type Props = {
  mode: (typeof DateMode)[keyof typeof DateMode];
  minuteInterval?: DateTimeDialog['minuteInterval'];
  /** Now by default. */
  selected?: Date | null;
  onValueChange: (event: DateTimeEvent, date: Date) => void;
};

/** The system's picker, open while this is mounted. For a date and a time, render one after the other. */
export default function DateTimePicker({ mode, minuteInterval, selected, onValueChange }: Props): null {
  const open = useEffectEvent(() =>
    openDateTimeDialog({
      mode: mode === DateMode.TIME ? 'time' : 'date',
      minuteInterval,
      value: selected ?? new Date(),
      onChange: onValueChange,
    }),
  );
  useEffect(() => open(), [mode]);
  return null;
}
