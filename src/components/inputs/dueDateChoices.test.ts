/*
 * Checks the dates that the due date choices give, the row marked when the list opens again, and
 * the text of the field. A fixed Monday serves as `now`, which lets the expected dates be written
 * out. The language comes from a mock, so one test can load the module afresh in another language.
 */
import { formatTimeLocales } from '../../formatting/dates';
import { getDueDateChoices, getDueDateText, type DueDateOption } from './dueDateChoices';

/**
 * Jest moves `jest.mock` above the other code and lets its factory use only outside variables
 * whose names begin with `mock`. It is read at each call, so a test can change it.
 */
let mockLanguage = 'en';
jest.mock('../../host/localization', () => ({ getLanguage: () => mockLanguage }));

const task: DueDateOption[] = [
  'none',
  { interval: 'hours', amount: 1 },
  'tomorrow',
  'nextWeek',
  'endOfMonth',
  'custom',
];
const invoice: DueDateOption[] = [
  { interval: 'days', amount: 7 },
  { interval: 'days', amount: 14 },
  'endOfMonth',
  'custom',
];
// A Monday.
const now = new Date(2024, 0, 29, 14, 20, 30);
/**
 * Returns a list, so a second marked row fails a test as surely as a missing one.
 */
const marked = (choices: { isMarked: boolean; value: string }[]) =>
  choices.filter(({ isMarked }) => isMarked).map(({ value }) => value);

beforeAll(formatTimeLocales);

// An added hour keeps the 30 seconds of `now`, and "tomorrow" and "nextWeek" fall on 9:00:00. The
// end of the month takes its seconds from `now`, hence 9:00:30.
test.each([
  ['1hours', new Date(2024, 0, 29, 15, 20, 30)],
  ['tomorrow', new Date(2024, 0, 30, 9)],
  ['nextWeek', new Date(2024, 1, 5, 9)],
  ['endOfMonth', new Date(2024, 0, 31, 9, 0, 30)],
  ['none', null],
])('a task due "%s"', (value, instant) => {
  const choice = getDueDateChoices(task, { type: 'datetime', now }).find((one) => one.value === value);
  expect(choice?.result?.instant).toEqual(instant);
});

test('the last day of a month is its own end, and an invoice keeps the time of day', () => {
  const lastDay = new Date(2024, 1, 29, 14, 20);
  const [, , end] = getDueDateChoices(invoice, { type: 'date', now: lastDay });
  expect(end.result).toEqual({ instant: lastDay, label: 'End of the month - Feb 29, 2024' });
});

test('a task for the last day of the month is not due in the past', () => {
  const dueAt = (hour: number) => {
    const situation = { type: 'datetime', now: new Date(2024, 0, 31, hour) } as const;
    return getDueDateChoices(['endOfMonth'], situation)[0].result?.instant;
  };
  // At 8:00 the usual 9:00 is still ahead. At 10:00 it has passed, so the last minute of the day
  // is taken.
  expect([dueAt(8), dueAt(10)]).toEqual([new Date(2024, 0, 31, 9), new Date(2024, 0, 31, 23, 59)]);
});

test('a choice is marked when the list opens again', () => {
  const { label: lastLabel, instant } = getDueDateChoices(invoice, { type: 'date', now })[1].result!;
  expect(lastLabel).toBe('In 14 days - Feb 12, 2024');
  expect(instant).toEqual(new Date(2024, 1, 12, 14, 20, 30));
  // The label of the result comes back as `lastLabel`. Each row looks for its own shorter label in
  // it, so only the 14-day row is found in "In 14 days - Feb 12, 2024".
  expect(marked(getDueDateChoices(invoice, { type: 'date', now, lastLabel }))).toEqual(['14days']);
});

// Presets are compared to the minute, so 9:00:59 still counts as tomorrow at 9:00. Tomorrow at
// 10:00 fits no row, which leaves the mark to "custom".
test.each([
  ['none', null, undefined],
  ['tomorrow', new Date(2024, 0, 30, 9, 0, 59), undefined],
  ['custom', new Date(2024, 0, 30, 10), 'Jan 30, 2024'],
])('%s is the one mark', (value, selected, lastLabel) => {
  expect(marked(getDueDateChoices(task, { type: 'datetime', now, selected, lastLabel }))).toEqual([value]);
});

test.each(['es', 'fr', 'zh'])('a relative choice is the one mark in %s too', (language) => {
  mockLanguage = language;
  // Loads the module and its imports again, so nothing kept from loading them in English is
  // reused.
  jest.isolateModules(() => {
    const translated = jest.requireActual<{ getDueDateChoices: typeof getDueDateChoices }>(
      './dueDateChoices',
    );
    const { result } = translated.getDueDateChoices(task, { type: 'datetime', now })[1];
    const situation = { type: 'datetime', now, selected: result?.instant, lastLabel: result?.label } as const;
    // Proves that the language took effect. Otherwise the mark below could pass on English labels
    // alone.
    expect(result?.label).not.toBe('In 1 hour');
    expect(marked(translated.getDueDateChoices(task, situation))).toEqual(['1hours']);
  });
});

// The first and last rows hold the same instant: only a date the user has chosen is shown as a
// word.
test.each([
  ['tomorrow at 9', new Date(2024, 0, 30, 9), true, 'Tomorrow, Tue, 9:00 AM'],
  ['next Monday at 9', new Date(2024, 1, 5, 9), true, 'Next week, Mon, 9:00 AM'],
  ['later today', new Date(2024, 0, 29, 18, 5), true, 'Today, Mon, 6:05 PM'],
  ['any other day', new Date(2024, 1, 6, 9), true, 'Tue, Feb 6th, 2024, 9:00 AM'],
  ['a stored date', new Date(2024, 0, 30, 9), false, 'Tue, Jan 30th, 2024, 9:00 AM'],
])('%s reads in the field', (_name, selected, hasChosen, expected) => {
  expect(getDueDateText(selected, hasChosen, now)).toBe(expected);
});
