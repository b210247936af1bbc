/*
 * Checks through a real store that the logger keeps plain copies of what it is given and holds on
 * to a bounded number of records.
 */
import { configureStore } from '../store/configureStore';
import { InAppLogger } from './InAppLogger';

test('a record is a storable copy: of an error its name and message, of a circular value its text', () => {
  const { store } = configureStore();
  const circular: Record<string, unknown> = {};
  circular.self = circular;
  const live = { count: 1 };
  InAppLogger.warn(
    'Failed',
    { error: Object.assign(new TypeError('No network'), { token: 'secret' }) },
    circular,
    live,
  );
  // Changes the object after it was logged; the record must still show 1.
  live.count = 2;
  expect(store.getState().logger.logs[0].data).toEqual([
    'Failed',
    { error: { name: 'TypeError', message: 'No network' } },
    '[object Object]',
    { count: 1 },
  ]);
});

test('the log keeps its newest thousand records', () => {
  const { store } = configureStore();
  // Writes 1001 records, 0 to 1000, so just number 0 falls out: newest first, 1000 leads and 1
  // ends.
  for (let number = 0; number <= 1000; number += 1) InAppLogger.info(number);
  const numbers = store.getState().logger.logs.map(({ data }) => data[0]);
  expect([numbers.length, numbers[0], numbers.at(-1)]).toEqual([1000, 1000, 1]);
});
