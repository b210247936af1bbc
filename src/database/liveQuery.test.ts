/*
 * Runs `watchTable` against the real local database, emptied before each test, to show when it
 * reads again and when it stops delivering.
 */
import { watchTable } from './liveQuery';
import localDatabase from './localDatabase';
import { getCollection } from './recordHelpers';
import { resetRecords } from './resetRecords';

const addContact = () =>
  localDatabase.write(async () =>
    localDatabase.batch(getCollection('Contacts').prepareCreateFromDirtyRaw({})),
  );
const count = () => getCollection('Contacts').query().fetchCount();

/**
 * Polls in real time, because the watch pauses between reads. It has no limit of its own, so only
 * the test's timeout ends a vain wait.
 */
const until = async (isTrue: () => boolean) => {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 10));
};

beforeEach(resetRecords);

test('a change that comes while the table is being read is not missed', async () => {
  const answers: number[] = [];
  // The first read counts 0 and adds the contact before it returns. The change thus arrives
  // mid-read, marks the answer stale and causes a second read, which counts 1.
  const readSlowly = async () => {
    const rows = await count();
    if (rows === 0) await addContact();
    return rows;
  };
  const stop = watchTable('Contacts', readSlowly, (answer) => answers.push(answer));
  await until(() => answers.length === 2);
  stop();
  expect(answers).toEqual([0, 1]);
});

test('a failed reading does not end the watch, and nothing is delivered after its end', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const answers: number[] = [];
  const read = jest.fn(count).mockRejectedValueOnce(new Error('The file is busy'));
  const stop = watchTable('Contacts', read, (answer) => answers.push(answer));
  await until(() => read.mock.calls.length === 1);
  await addContact();
  await until(() => answers.length === 1);
  expect(answers).toEqual([1]);
  stop();
  await addContact();
  // Proves that the second contact was stored, so the unchanged answers are due to `stop`.
  expect(await count()).toBe(2);
  expect(answers).toEqual([1]);
});
