/*
 * Connects the pure date step to the store. Store changes become events for `react`, and the
 * request that comes back becomes a fetch, whose result changes the store again until the step
 * rests. The caller sends the user's own events through the returned `send`. The step is kept
 * twice: in a ref for the next event and in state for rendering.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { dispatch, getState, subscribe } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { AppointmentsActions } from '../AppointmentsActions';
import { filterAvailableTimes, getFullDay, openDateStep, react, type DateEvent } from './dateStep';

/** Runs the date step's reactions against the store, for one booking link. */
export function useDateStep(bookingLink: string, startDate?: Date | string | null) {
  const [shown, setShown] = useState(() => openDateStep(startDate, new Date()));
  // Several events can arrive before the next render, so `send` reads the latest step here and not
  // from `shown`.
  const step = useRef(shown);
  const { currentDate } = shown;
  const isConnected = useAppSelector(({ session }) => session.isNetworkConnected);
  const { availableDays, availableTimes, availableTimesBookingLink, hasAvailabilityFailed } = useAppSelector(
    ({ appointments }) => appointments,
  );

  const send = useCallback(
    (event: DateEvent) => {
      const { step: next, request } = react(step.current, event, new Date());
      // Must precede the dispatches: a store change during a dispatch calls `send` again, which
      // has to find the new step.
      step.current = next;
      setShown(next);
      if (request === 'days') dispatch(AppointmentsActions.fetchAvailableDays(next.currentDate, bookingLink));
      if (request === 'slots')
        dispatch(AppointmentsActions.fetchAvailableTimes(next.currentDate, bookingLink));
    },
    [bookingLink],
  );

  const fetchDays = useCallback(
    () => void dispatch(AppointmentsActions.fetchAvailableDays(step.current.currentDate, bookingLink)),
    [bookingLink],
  );

  useEffect(() => {
    // Every successful fetch replaces its list, even with an equal one.
    let seen = getState().appointments;
    const unsubscribe = subscribe(() => {
      const [before, now] = [seen, getState().appointments];
      // Updated before `send`, whose dispatches can run this listener again; otherwise the same
      // change would be handled twice.
      seen = now;
      if (now.availableDays !== before.availableDays) send({ kind: 'daysLoaded', days: now.availableDays });
      if (now.availableTimes !== before.availableTimes && now.availableTimesBookingLink === bookingLink) {
        send({ kind: 'slotsLoaded', slots: now.availableTimes });
      }
    });
    // Runs after subscribing, so that no answer can slip past the listener.
    fetchDays();
    return unsubscribe;
  }, [bookingLink, fetchDays, send]);
  // Retries when the connection returns. The failure flag is read from the store and is no
  // dependency, so a failure while online does not start another fetch by itself.
  useEffect(() => {
    if (isConnected && getState().appointments.hasAvailabilityFailed) fetchDays();
  }, [fetchDays, isConnected]);

  const slots =
    availableTimesBookingLink === bookingLink ? filterAvailableTimes(availableTimes, currentDate) : [];
  return {
    availableDays,
    currentDate,
    fetchDays,
    fullDay: getFullDay(shown),
    hasFailed: hasAvailabilityFailed,
    send,
    slots,
  };
}
