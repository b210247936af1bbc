import dayjs from 'dayjs';
import { translate } from '../i18n/translate';
import { formatMediumDate } from './dates';

export const addDateUnit = (date: Date, amount: number, unit: 'day' | 'hour'): Date =>
  dayjs(date).add(amount, unit).toDate();

const at9 = (day: dayjs.Dayjs): Date => day.startOf('day').hour(9).toDate();

export const getTomorrowAt9 = (now: Date): Date => at9(dayjs(now).add(1, 'day'));

/** The last day of the month at 9:00, or its last minute if that time has passed. */
export function getEndOfMonth(now: Date): Date {
  const end = dayjs(now).endOf('month');
  const morning = at9(end);
  return morning > now ? morning : end.startOf('minute').toDate();
}

/** On a Monday this is the Monday a week later. */
export const getNextMondayAt9 = (now: Date): Date => at9(dayjs(now).add((8 - now.getDay()) % 7 || 7, 'day'));

/** Whether both lie in the same minute or day; a missing date does not. */
export const isSameDate = (date: Date | null | undefined, other: Date, unit: 'minute' | 'day'): boolean =>
  Boolean(date) && dayjs(date).isSame(other, unit);

export const getTaskDueDateLabel = (amount: number): string =>
  translate('dueDateOptions.hours', { amount, count: amount });

/** With `start` the label also names the date that many days later. */
export const getDueDateLabel = (amount: number, start?: Date): string =>
  start
    ? translate('dueDateOptions.daysWithDate', {
        amount,
        count: amount,
        date: formatMediumDate(addDateUnit(start, amount, 'day')),
      })
    : translate('dueDateOptions.days', { amount, count: amount });
