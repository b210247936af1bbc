/*
 * Tests the stream operators for query results, and promiseMap. Each pipe gets a one-off source
 * from `of` or `throwError`, and firstValueFrom turns its first emission into a value to compare.
 */
import { firstValueFrom, of, throwError } from 'rxjs';
import { promiseMap } from '../utils/promiseMap';
import localDatabase from './localDatabase';
import { firstPipe, limitPipe, nullOnErrorPipe, rawPipe, sortPipe } from './queryPipes';
import { getCollection } from './recordHelpers';

afterEach(() => jest.restoreAllMocks());

const list = [{ n: 2, k: 'a' }, { n: null, k: 'b' }, { n: 1, k: 'c' }, { n: 2, k: 'd' }, { k: 'e' }];

// Ascending puts the missing values b and e first, then c with 1, then a and d with 2: "becad".
// Descending negates the comparison, so ties still keep their order: "adcbe".
test.each<[boolean | undefined, string]>([
  [undefined, 'becad'],
  [false, 'adcbe'],
])('sorting keeps equal items in order and the emitted list as it was (%p)', async (ascending, expected) => {
  const sorted = await firstValueFrom(of(list).pipe(sortPipe('n', ascending)));
  expect(sorted.map(({ k }) => k).join('')).toBe(expected);
  // An ascending sort in place would have moved b to the front.
  expect(list[0].k).toBe('a');
});

test('streams of missing records and lists', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  expect(await firstValueFrom(throwError(() => new Error('gone')).pipe(nullOnErrorPipe))).toBeNull();
  expect(await firstValueFrom(of([]).pipe(firstPipe))).toBeNull();
  expect(await firstValueFrom(of(undefined).pipe(limitPipe(3)))).toEqual([]);
  expect(await firstValueFrom(of(null).pipe(rawPipe))).toEqual({});
  // Without an attribute the source is passed through, so even the array is the same one.
  expect(await firstValueFrom(of(list).pipe(sortPipe('')))).toBe(list);
  expect(log).toHaveBeenCalledWith('sortPipe needs an attribute');
});

test('raw copies are new at each emission and do not reach the record', async () => {
  const contact = await localDatabase.write(() =>
    getCollection('Contacts').create((row) => Object.assign(row, { givenName: 'Ann' })),
  );
  const read = async () => (await firstValueFrom(of([contact]).pipe(rawPipe)))[0];
  const copy = await read();
  expect(copy).toMatchObject({ id: contact.id, givenName: 'Ann' });
  copy.givenName = 'Eve';
  expect(contact.givenName).toBe('Ann');
  expect(await read()).not.toBe(copy);
});

test('promiseMap keeps results in place and the number in flight, and runs on past a failure or a gap', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const started: number[] = [];
  const endings: (() => void)[] = [];
  // The test settles each task by hand through `endings`, so it decides the order in which they
  // finish.
  const task = (index: number) => () =>
    new Promise<number>((resolve, reject) => {
      started.push(index);
      endings[index] = () => (index === 2 ? reject(new Error('no')) : resolve(index));
    });
  const tasks = [task(0), task(1), task(2), undefined as never, task(4), task(5)];
  const result = promiseMap(tasks, 2);
  expect(started).toEqual([0, 1]);
  for (const index of [1, 5, 0, 2, 4]) {
    endings[index]();
    // Lets the promise callbacks run, since an ending exists only once its task has started.
    await new Promise(process.nextTick);
    await new Promise(process.nextTick);
  }
  // The order fits two lanes, 0-2-4 and 1-3-5: ending 1 skips the gap at 3 and starts 5, while 2
  // waits for 0.
  expect(started).toEqual([0, 1, 5, 2, 4]);
  // The failed task 2 and the gap at 3 both leave undefined in their places.
  expect(await result).toEqual([0, 1, undefined, undefined, 4, 5]);
  expect(log).toHaveBeenCalledWith('Promise map error: Error no');
  expect(await promiseMap([], 3)).toEqual([]);
});
