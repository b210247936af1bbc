import dayjs, { type Dayjs } from 'dayjs';
import { formatTime } from '../../../formatting/dates';
import type { TextKey } from '../../../i18n/textKeys';
import { translate } from '../../../i18n/translate';
import type { SnoozeSettings } from '../../../session/accountDetailsReducer';
import { dispatch } from '../../../state/access';
import type { NightlySnooze } from '../../../state/sessionTypes';
import { SnoozeActions } from './SnoozeActions';

const MORNING_HOUR = 8;
const MONDAY = 1;

/** Sets the hour instead of adding eight, so that it is 08:00 on the day the clocks change too. */
const morningOf = (day: Dayjs) => day.startOf('day').hour(MORNING_HOUR);

interface SnoozeWindow {
  label: TextKey;
  /** Its name in analytics. */
  duration: string;
  endFrom: (now: Dayjs) => Dayjs;
  prefix?: TextKey;
}

/** A window's index is the `endWindow` of the settings. */
export const SNOOZE_WINDOWS: SnoozeWindow[] = [
  { label: 'snooze.windows.first', duration: 'Half Hour', endFrom: (now) => now.add(30, 'minute') },
  { label: 'snooze.windows.second', duration: '1 Hour', endFrom: (now) => now.add(1, 'hour') },
  { label: 'snooze.windows.third', duration: '2 Hours', endFrom: (now) => now.add(2, 'hour') },
  {
    label: 'snooze.windows.fourth',
    duration: 'Day',
    endFrom: (now) => morningOf(now.add(1, 'day')),
    prefix: 'snooze.notifications.untilTomorrow',
  },
  {
    label: 'snooze.windows.fifth',
    duration: 'Week',
    endFrom: (now) => morningOf(now.add(8 - (now.day() || 7), 'day')),
    prefix: 'snooze.notifications.untilNextWeek',
  },
];

const describeEnd = (end: Dayjs, prefix?: TextKey): string =>
  (prefix ? translate(prefix) : '') + formatTime(end.toDate());

/** The settings of a snooze that starts now; null for an unknown window. */
export function transformSnoozeSettings(endWindow?: number | null, now = Date.now()) {
  if (typeof endWindow !== 'number' || !SNOOZE_WINDOWS[endWindow]) return null;
  const { endFrom, prefix } = SNOOZE_WINDOWS[endWindow];
  const end = endFrom(dayjs(now));
  return { utcEndTime: end.toISOString(), endTime: describeEnd(end, prefix), endWindow };
}

/** The text for an end whose window is unknown. */
export function transformSnoozeEndTime(utcEndTime?: string | null, now = Date.now()): string {
  if (!utcEndTime) return '';
  const end = dayjs(utcEndTime);
  if (end.isSame(now, 'day')) return describeEnd(end);
  if (end.day() === dayjs(now).add(1, 'day').day())
    return describeEnd(end, 'snooze.notifications.untilTomorrow');
  return describeEnd(end, end.day() === MONDAY ? 'snooze.notifications.untilNextWeek' : undefined);
}

/** On the day of the end, the text from when the window was chosen may still say "tomorrow". */
export function getEndText(settings: SnoozeSettings | null, now = Date.now()): string {
  const { endTime, utcEndTime } = settings ?? {};
  const isToday = Boolean(utcEndTime) && dayjs(utcEndTime).isSame(now, 'day');
  return (isToday ? null : endTime) ?? transformSnoozeEndTime(utcEndTime, now);
}

/** The same text can name another day: yesterday's "tomorrow at 8:00 am" is today. */
export const isSameEnd = (chosen: SnoozeSettings, stored: SnoozeSettings | null): boolean =>
  getEndText(chosen) === getEndText(stored) && dayjs(chosen.utcEndTime).isSame(stored?.utcEndTime, 'day');

/** Settings without an end count as ended. */
export const isSnoozeRunning = (settings: SnoozeSettings | null, now = Date.now()): boolean =>
  Boolean(settings?.utcEndTime) && now < Date.parse(settings?.utcEndTime ?? '');

/** Clears a snooze that has ended. Null means that none was set. */
export function checkIsSnoozeActive(settings: SnoozeSettings | null): boolean | null {
  if (!settings) return null;
  const isActive = isSnoozeRunning(settings);
  if (!isActive) dispatch({ type: SnoozeActions.REMOVE_SNOOZE_SETTINGS });
  return isActive;
}

/** From 22:00 today to 07:00 tomorrow. */
export function setDefaultNightlySnooze(now = Date.now()): NightlySnooze {
  const today = dayjs(now).startOf('day');
  return { begin: today.hour(22).toISOString(), end: today.add(1, 'day').hour(7).toISOString() };
}
