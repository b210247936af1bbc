import { useCallback, useEffect, useRef, useState } from 'react';
import { dispatch, getState, subscribe } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { AppointmentsActions } from '../AppointmentsActions';
import { filterAvailableTimes, openDateStep, react, type DateEvent } from './dateStep';

/** Runs the date step's reactions against the store, for one booking link. */
export function useDateStep(bookingLink: string, startDate?: Date | string | null) {
  const [opened] = useState(() => openDateStep(startDate, new Date()));
  const step = useRef(opened);
  const [currentDate, setCurrentDate] = useState(opened.currentDate);
  const { availableDays, availableTimes, availableTimesBookingLink, hasAvailabilityFailed } = useAppSelector(
    ({ appointments }) => appointments,
  );

  const send = useCallback(
    (event: DateEvent) => {
      const { step: next, request } = react(step.current, event, new Date());
      step.current = next;
      setCurrentDate(next.currentDate);
      if (request === 'days') dispatch(AppointmentsActions.fetchAvailableDays(next.currentDate, bookingLink));
      if (request === 'slots')
        dispatch(AppointmentsActions.fetchAvailableTimes(next.currentDate, bookingLink));
    },
    [bookingLink],
  );

  useEffect(() => {
    // Every successful fetch replaces its list, even with an equal one.
    let seen = getState().appointments;
    const unsubscribe = subscribe(() => {
      const [before, now] = [seen, getState().appointments];
      seen = now;
      if (now.availableDays !== before.availableDays) send({ kind: 'daysLoaded', days: now.availableDays });
      if (now.availableTimes !== before.availableTimes && now.availableTimesBookingLink === bookingLink) {
        send({ kind: 'slotsLoaded', slots: now.availableTimes });
      }
    });
    dispatch(AppointmentsActions.fetchAvailableDays(step.current.currentDate, bookingLink));
    return unsubscribe;
  }, [bookingLink, send]);

  const slots =
    availableTimesBookingLink === bookingLink ? filterAvailableTimes(availableTimes, currentDate) : [];
  return { availableDays, currentDate, hasFailed: hasAvailabilityFailed, send, slots };
}
