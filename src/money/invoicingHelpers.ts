/*
 * Sorts a due date into a fixed number of days, the end of the month or a custom date, and tells
 * whether the country allows credit cards. Label and analytics name come from the same decision,
 * so they cannot disagree.
 */
import { getCountryCode } from '../formatting/currency';
import { formatMediumDate } from '../formatting/dates';
import { addDateUnit, getDueDateLabel, getEndOfMonth, isSameDate } from '../formatting/dueDates';
import { translate } from '../i18n/translate';

export const DUE_IN_DAYS = [7, 14, 30] as const;
const CARD_COUNTRIES = ['CA', 'GB', 'UK', 'US'];

type DueDate = Date | string | null | undefined;

function describeDueDate(now: Date, dueDate: DueDate): { analytic: string; label: string } {
  if (!dueDate) return { analytic: 'custom', label: translate('none') };
  const due = new Date(dueDate);
  // Day counts are tried before the end of the month: on 24 January, 31 January fits both and
  // becomes 7days.
  const days = DUE_IN_DAYS.find((amount) => isSameDate(due, addDateUnit(now, amount, 'day'), 'day'));
  if (days) return { analytic: `${days}days`, label: getDueDateLabel(days, now) };
  const date = formatMediumDate(due);
  return isSameDate(due, getEndOfMonth(now), 'day')
    ? { analytic: 'endOfMonth', label: translate('dueDateOptions.endOfMonthWithDate', { date }) }
    : { analytic: 'custom', label: date };
}

export const getInitialDueDateLabel = (now: Date, dueDate: DueDate): string =>
  describeDueDate(now, dueDate).label;

export const getInitialDateAnalytic = (now: Date, dueDate: DueDate): string =>
  describeDueDate(now, dueDate).analytic;

/**
 * A missing country code becomes an empty string, which is not in the list, so the answer is
 * false.
 */
export const isCreditCardAllowed = (): boolean => CARD_COUNTRIES.includes(getCountryCode() ?? '');
