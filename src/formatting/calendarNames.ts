/*
 * Builds the translated choices for weekdays and months, and finds the name that belongs to a
 * chosen value. The labels are translated anew at each call, not once on loading.
 */
import { translate } from '../i18n/translate';

export type SelectOption = { label: string; value: string };

/**
 * The order matters: the position gives the value, so moving a day would change what a kept "1"
 * means.
 */
const DAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'] as const;
const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

/** The days of the week, "1" for Sunday. */
export const getDays = (): SelectOption[] =>
  DAYS.map((day, index) => ({ label: translate(`days.${day}`), value: String(index + 1) }));

/** The months, "1" for January. */
export const getMonths = (): SelectOption[] =>
  MONTHS.map((month, index) => ({ label: translate(`months.${month}`), value: String(index + 1) }));

/**
 * The comparison is strict: "1" finds Sunday, while the number 1 or undefined gives an empty text.
 */
const labelOf = (options: SelectOption[], value: unknown): string =>
  options.find((option) => option.value === value)?.label ?? '';

export const getDayName = (value?: unknown): string => labelOf(getDays(), value);
export const getMonthName = (value?: unknown): string => labelOf(getMonths(), value);
