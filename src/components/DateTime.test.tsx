/*
 * Checks how the rendered date text changes as time passes, and what it shows for missing or
 * unknown input. Each test starts with fake timers at a fixed noon, so advancing them moves the
 * clock and fires the timers together.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import DateTime from './DateTime.component';

/**
 * Months count from 0, so 4 is May; the time is noon in the local time zone.
 */
const NOW = new Date(2024, 4, 14, 12).getTime();
const MINUTE = 60_000;

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

jest.mock('../host/appState', () => ({ getAppState: () => 'active', onAppState: () => () => {} }));

const shown = () => screen.getByTestId('date').props.children;

test('minutes count on without a change of properties, also in a row that first showed another date', async () => {
  // Two hours ahead, the text stays the same over two minutes; thirty minutes ahead, it must
  // change within one.
  await render(<DateTime dateTime={NOW + 120 * MINUTE} testID="date" type="relative" />);
  const before = shown();
  await act(() => jest.advanceTimersByTime(2 * MINUTE));
  expect(shown()).toBe(before);

  await screen.rerender(<DateTime dateTime={NOW + 30 * MINUTE} testID="date" type="relative" />);
  const first = shown();
  await act(() => jest.advanceTimersByTime(MINUTE));
  expect(shown()).not.toBe(first);
});

// Noon plus 20 hours is 08:00 the next day. Setting the system time fires no timers, so the extra
// minute is what lets the text update.
test('a text that was written today is from yesterday the next morning', async () => {
  await render(<DateTime dateTime={NOW} testID="date" type="past-without-todays-time" />);
  expect(shown()).toBe('Today');
  jest.setSystemTime(NOW + 20 * 60 * MINUTE);
  await act(() => jest.advanceTimersByTime(MINUTE));
  expect(shown()).toBe('Yesterday');
});

test.each([
  ['a missing date is empty', undefined, 'relative', ''],
  [
    'an unknown format is the short date',
    new Date(NOW).toISOString(),
    'no-such-format',
    DateTime.getFormatter('short')(NOW),
  ],
])('%s', async (_name, dateTime, type, text) => {
  await render(
    <Text testID="date">
      <DateTime dateTime={dateTime} isString type={type as 'short'} />
    </Text>,
  );
  expect(screen.getByTestId('date')).toHaveTextContent(text ?? '');
});
