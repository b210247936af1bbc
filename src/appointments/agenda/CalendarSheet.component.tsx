/*
 * Shows a calendar that marks the days with appointments, and reports a pressed date to whoever
 * opened the sheet. The marks come from the same live query as the agenda, so they follow changes
 * in the database.
 */
import { useMemo, useState } from 'react';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import type { DayType } from '../calendar/calendarGrid';
import { CalendarList } from '../calendar/CalendarList.component';
import { useAgendaAppointments } from './agendaQuery';

/**
 * Applies in both directions: a year back and a year ahead.
 */
const RANGE_MONTHS = 12;

interface Props {
  /** Today, if there is none. */
  selectedDate?: Date;
  onSelect: (date: Date) => void;
  closeBottomSheet: () => void;
}

/** Picks the agenda's date. The Today link leaves the sheet open, so the sheet keeps the selection too. */
export function CalendarSheet({ selectedDate, onSelect, closeBottomSheet }: Props) {
  const [currentDate, setCurrentDate] = useState(() => selectedDate ?? new Date());
  const appointments = useAgendaAppointments();
  // Undefined until the appointments are read, so the calendar opens without marks instead of
  // waiting for them.
  const markedDates = useMemo(
    () => appointments?.map(({ startDate }) => new Date(startDate)),
    [appointments],
  );

  const select = (date: Date, _type: DayType, isToday: boolean) => {
    setCurrentDate(date);
    onSelect(date);
    if (!isToday) closeBottomSheet();
  };

  return (
    <CalendarList
      areCalendarNavIconsVisible
      currentDate={currentDate}
      futureScrollRange={RANGE_MONTHS}
      initialNumToRender={1}
      markedDates={markedDates}
      onDayPress={select}
      previousScrollRange={RANGE_MONTHS}
      trackSource={AnalyticsEvents.APPOINTMENTS}
    />
  );
}
