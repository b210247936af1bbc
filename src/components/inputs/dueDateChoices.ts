/*
 * Builds the rows of a due date list and the text that the field shows for a date. Each option
 * becomes a row whose label, date and mark are worked out from one situation. A chosen row's label
 * is meant to come back as `lastLabel`, by which the row is recognised next time, while presets
 * are also recognised by their instant. The custom row is marked last, since its mark depends on
 * all the others.
 */
import { formatLayout } from '../../formatting/dateLocales';
import { formatMediumDate } from '../../formatting/dates';
import {
  addDateUnit,
  getDueDateLabel,
  getEndOfMonth,
  getNextMondayAt9,
  getTaskDueDateLabel,
  getTomorrowAt9,
  isSameDate,
} from '../../formatting/dueDates';
import { translate, type TextKey } from '../../i18n/translate';

export type DueDateType = 'date' | 'datetime';
type Preset = 'tomorrow' | 'nextWeek' | 'endOfMonth';
export type DueDateOption = { interval: 'days' | 'hours'; amount: number } | Preset | 'none' | 'custom';

export type DueDateChoice = {
  label: string;
  /** The date that the choice gives, beside its label. */
  accentText?: string;
  /**
   * The amount and interval together, such as "14days", or the option's own name.
   */
  value: string;
  isMarked: boolean;
  /** Missing for "Custom", which opens the date dialog. */
  result?: { instant: Date | null; label: string };
};

type Situation = {
  type: DueDateType;
  /**
   * Passed in rather than read from the clock, so all rows of a list count from the same instant.
   */
  now: Date;
  selected?: Date | null;
  /** The label of the last choice. */
  lastLabel?: string;
};

/**
 * Used both to offer a date and to recognise one. If two presets fall on the same minute, the
 * first in this order names the date in the field.
 */
const PRESETS: Record<Preset, { key: TextKey; at: (now: Date) => Date }> = {
  tomorrow: { key: 'dueDateOptions.tomorrow', at: getTomorrowAt9 },
  nextWeek: { key: 'dueDateOptions.nextWeek', at: getNextMondayAt9 },
  endOfMonth: { key: 'dueDateOptions.endOfMonth', at: getEndOfMonth },
};

const formatDayAndTime = (date: Date): string => formatLayout(date, 'ddd, h:mm a');

function relativeChoice(
  amount: number,
  interval: string,
  { type, now, lastLabel = '' }: Situation,
): DueDateChoice {
  const isDate = type === 'date';
  // The unit follows the type of the list: days for dates, hours for times. `interval` only
  // becomes part of the row's value.
  const instant = addDateUnit(now, amount, isDate ? 'day' : 'hour');
  // In a date list the result's label also carries the date, as in "In 14 days - Feb 12, 2024", so
  // the mark tests whether the last label contains this one. Without a last label nothing is
  // marked.
  const label = isDate ? getDueDateLabel(amount) : getTaskDueDateLabel(amount);
  return {
    label,
    accentText: isDate ? formatMediumDate(instant) : formatDayAndTime(instant),
    value: `${amount}${interval}`,
    isMarked: lastLabel.includes(label),
    result: { instant, label: isDate ? getDueDateLabel(amount, now) : label },
  };
}

/** The last day of the month, at this time of day where only days count. */
function endOfMonth({ type, now }: Situation): Date {
  const end = getEndOfMonth(now);
  // From January 29, 14:20:30, a date list gets January 31, 14:20:30, and a list with times gets
  // January 31, 9:00:30.
  if (type === 'date') end.setHours(now.getHours(), now.getMinutes());
  // The copied seconds don't disturb the preset's mark, which compares to the minute.
  end.setSeconds(now.getSeconds(), now.getMilliseconds());
  return end;
}

function presetChoice(preset: Preset, situation: Situation): DueDateChoice {
  const { now, selected, lastLabel = '' } = situation;
  const { key, at } = PRESETS[preset];
  const label = translate(key);
  const isEnd = preset === 'endOfMonth';
  // The offered date may differ from `at(now)` in its time of day. The mark is tested against
  // `at(now)`, or by the label.
  const instant = isEnd ? endOfMonth(situation) : at(now);
  const date = formatMediumDate(instant);
  return {
    label,
    accentText: isEnd ? date : formatDayAndTime(instant),
    value: preset,
    isMarked: lastLabel.includes(label) || isSameDate(selected, at(now), 'minute'),
    result: { instant, label: isEnd ? translate('dueDateOptions.endOfMonthWithDate', { date }) : label },
  };
}

function noDueDate({ selected }: Situation): DueDateChoice {
  const label = translate('tasksList.noDueDate');
  // A null instant is a result in its own right, "no date", whereas the custom row has no result
  // at all. The last label plays no part in this mark.
  return { label, value: 'none', isMarked: !selected, result: { instant: null, label } };
}

/** The rows of the choice list. A date that matches no preset marks the custom row. */
export function getDueDateChoices(options: readonly DueDateOption[], situation: Situation): DueDateChoice[] {
  const { type, selected, lastLabel } = situation;
  const choices = options.map((option) => {
    if (typeof option === 'object') return relativeChoice(option.amount, option.interval, situation);
    if (option === 'none') return noDueDate(situation);
    if (option === 'custom')
      return { label: translate('dueDateOptions.custom'), value: option, isMarked: false };
    return presetChoice(option, situation);
  });
  // In a date list a remembered label alone counts as a date, even when no `selected` is given.
  const hasDate = type === 'date' ? Boolean(lastLabel || selected) : Boolean(selected);
  // Needs the marks of all rows, so it can't be settled inside the first pass. With `now` on
  // January 29, a selected January 30, 10:00 matches no preset and gives the mark to "custom".
  const isOwnDate = hasDate && !choices.some(({ isMarked }) => isMarked);
  return choices.map((choice) => (choice.value === 'custom' ? { ...choice, isMarked: isOwnDate } : choice));
}

/** The field's text. A near date is shown as a word once the user has chosen it. */
export function getDueDateText(selected: Date, hasChosen: boolean, now: Date): string {
  const full = translate('editTaskScreen.dateSelectLabel', {
    selected: formatLayout(selected, 'ddd, MMM Do, YYYY, h:mm A'),
  });
  if (!hasChosen) return full;
  // Presets go before plain days, so next Monday at 9:00 reads "Next week" and not as a full date.
  // The time must match to the minute here.
  const preset = Object.values(PRESETS).find(({ at }) => isSameDate(selected, at(now), 'minute'));
  const days: [TextKey, Date][] = [
    ['dueDateOptions.today', now],
    ['dueDateOptions.tomorrow', addDateUnit(now, 1, 'day')],
  ];
  // Only the day counts in this second search: today at 18:05 fits no preset but still reads
  // "Today, Mon, 6:05 PM".
  const key = preset?.key ?? days.find(([, day]) => isSameDate(selected, day, 'day'))?.[0];
  return key ? `${translate(key)}, ${formatLayout(selected, 'ddd, h:mm A')}` : full;
}
